/// <summary>The kinds of tracks, their order as worlds of the map, and which are open.</summary>
public partial class PlayfieldDataDB
{
    /// <summary>How the player comes to them: first those away from the map, then the worlds.</summary>
    private static readonly int[] ProgressionOrder =
    [
        MOKU_TRACK_ID, ZUV_TRACK_ID, EXPERT_TRACK_ID, ONBOARDING_TRACK_ID, MAIN_TRACK_ID, MOKUSKIES_TRACK_ID, MOKUSEAS_TRACK_ID,
        MOKUPARADISE_TRACK_ID, MOKUPREHISTORIC_TRACK_ID, MOKUOUTBACK_TRACK_ID,
    ];

    public static bool IsValidTrackId(int trackId) => trackId is >= 0 and < NUM_TRACKS;

    /// <summary>
    /// The onboarding track is on the map but is no normal map track, so the walks over the worlds
    /// leave it out.
    /// </summary>
    public static bool IsMapTrack(int trackId) => IsNormalMapTrack(trackId) || trackId == ONBOARDING_TRACK_ID;

    public static bool IsNormalMapTrack(int trackId) => trackId is MAIN_TRACK_ID or MOKUSKIES_TRACK_ID || IsMapTrackWithIslandSectors(trackId);

    public static bool IsZuvsTreasureTrack(int trackId) => IsNormalMapTrack(trackId);

    public static bool IsMapTrackWithIslandSectors(int trackId) =>
        trackId is MOKUSEAS_TRACK_ID or MOKUPARADISE_TRACK_ID or MOKUPREHISTORIC_TRACK_ID or MOKUOUTBACK_TRACK_ID;

    public static bool IsBriefcaseTrack(int trackId) => IsExpertTrack(trackId) || IsBoatTrack(trackId);

    public static bool IsExpertTrack(int trackId) => trackId == EXPERT_TRACK_ID;

    public static bool IsBoatTrack(int trackId) => trackId is MOKU_TRACK_ID or ZUV_TRACK_ID;

    /// <summary>
    /// A track counts as released when the island of its first level is known and not marked as
    /// coming soon. Without an island manager no track is released.
    /// </summary>
    public static bool IsTrackReleased(int trackId) => IslandManager.Inst.OrNull()?.TryGetIslandInfo(trackId, 1) is { comingSoon: false };

    public static int GetFirstMapTrackId() => LorvaneOnboardingConfig.IsActiveNewIntroIsland() ? ONBOARDING_TRACK_ID : MAIN_TRACK_ID;

    /// <summary>
    /// From the onboarding track the way leads to the main track, and from the final released track
    /// it leads back to itself. Ids that are no normal map tracks are stepped over, so 0 is
    /// followed by 4.
    /// </summary>
    public static int GetNextMapTrackId(int trackId)
    {
        if (trackId == ONBOARDING_TRACK_ID)
            return MAIN_TRACK_ID;
        if (!IsNormalMapTrack(trackId))
            return Unsupported(nameof(GetNextMapTrackId), trackId);
        if (trackId == MOKUPARADISE_TRACK_ID && IsTrackReleased(MOKUPREHISTORIC_TRACK_ID))
            return MOKUPREHISTORIC_TRACK_ID;
        // The final track bounds the search. A track at or beyond it is returned unchanged.
        var last = GetFinalNormalMapTrackId();
        while (trackId < last && !IsNormalMapTrack(++trackId))
        {
        }
        return trackId;
    }

    public static int GetPreviousMapTrackId(int trackId)
    {
        if (trackId == ONBOARDING_TRACK_ID)
            return ONBOARDING_TRACK_ID;
        if (!IsNormalMapTrack(trackId))
            return Unsupported(nameof(GetPreviousMapTrackId), trackId);
        // Goes down past ids that are no normal map tracks: 8 leads to 6, and 4 leads to 0. The
        // main track is its own predecessor, which ends the search.
        while (trackId > MAIN_TRACK_ID && !IsNormalMapTrack(--trackId))
        {
        }
        return trackId;
    }

    /// <summary>
    /// The search runs from the highest world down and stops at the first released one, so an
    /// unreleased world below it does not matter. If none is released, the result is the main
    /// track.
    /// </summary>
    public static int GetFinalNormalMapTrackId() => LastMapTrack(IsTrackReleased);

    public static int GetLatestReleasedMapTrackId() => GetFinalNormalMapTrackId();

    /// <summary>
    /// Not a pure query: testing whether a track is unlocked can store that in the player's flags.
    /// </summary>
    public static int GetLatestUnlockedMapTrackId() => LastMapTrack(IsTrackUnlocked);

    public static int[] GetNormalMapTracksAscending(bool unlockedTracksOnly) =>
        Walk(MAIN_TRACK_ID, GetFinalNormalMapTrackId(), GetNextMapTrackId, unlockedTracksOnly);

    public static int[] GetNormalMapTracksDescending(bool unlockedTracksOnly) =>
        Walk(GetFinalNormalMapTrackId(), MAIN_TRACK_ID, GetPreviousMapTrackId, unlockedTracksOnly);

    /// <summary>Unknown tracks come first.</summary>
    public static int CompareTrackIdsByProgressionOrder(int trackIdA, int trackIdB)
    {
        // An unknown id has the index -1 and so sorts before the known ones; two unknown ids are
        // compared by number. The expert track at index 2 comes before the main track at index 4,
        // although its id is higher.
        var (a, b) = (Array.IndexOf(ProgressionOrder, trackIdA), Array.IndexOf(ProgressionOrder, trackIdB));
        return a < 0 && b < 0 ? trackIdA.CompareTo(trackIdB) : a.CompareTo(b);
    }

    public static bool IsTrackUnlocked(int trackId)
    {
        if (trackId == MAIN_TRACK_ID)
            return IsMokuIslandsUnlocked();
        // Being released comes first: a track that is not released stays closed even if the
        // player's flags already hold it as unlocked.
        if (!IsTrackReleased(trackId))
            return false;
        var flags = FlagInventory.Inst;
        // The stored flag is asked first. The other two tests set it when they succeed, so later
        // calls can stop there.
        return flags.IsTrackUnlocked(trackId) || IsFirstLevelOnTrackCompleted(trackId, flags) || IsTrackPurchased(trackId, flags);
    }

    /// <summary>Holds back whoever is still on the onboarding's islands.</summary>
    public static bool IsMokuIslandsUnlocked()
    {
        var net = Services.Of<INetConfigMgr>().GetConfiguration<NewOnboardingNetConfig>();
        // The main track is open at once unless both settings of the new onboarding are on or the
        // player has an active onboarding state.
        if (net is not { UseNewOnboardingV3: true, UseNewStartingIsland: true } && LorvaneOnboardingConfig.Inst?.HasActiveOnboardingStateInPlayerData() != true)
            return true;
        if (!PlayerData.GetPlayerData().GetHighestLevelReached(out var trackId, out var levelId, true))
            return false;
        // On the onboarding track the player must be past its last level: with 20 levels, 21 opens
        // the main track and 20 does not. On another track its place in ProgressionOrder decides,
        // so a main track level opens it and an expert level does not.
        return trackId == ONBOARDING_TRACK_ID
            ? levelId > GetLastLevelOnTrack(ONBOARDING_TRACK_ID)
            : CompareTrackIdsByProgressionOrder(trackId, ONBOARDING_TRACK_ID) > 0;
    }

    /// <summary>Once found, it is kept with the player's flags.</summary>
    public static bool IsFirstLevelOnTrackCompleted(int trackId, FlagInventory flagInventory) =>
        IsCompleted(trackId, 1) && Unlock(trackId, flagInventory);

    /// <summary>
    /// No payment is looked up here. The track opens when the level that its purchase configuration
    /// names for free unlocking is completed; without a configuration the answer is false.
    /// </summary>
    public static bool IsTrackPurchased(int trackId, FlagInventory flagInventory) =>
        LorvaneWorldPurchaseConfigDB.Inst?.GetWorldPurchaseConfigByTrack(trackId) is { } world
        && IsCompleted(world.worldUnlockedForFreeTrackId, world.worldUnlockedForFreeLevel) && Unlock(trackId, flagInventory);

    internal static bool IsCompleted(int trackId, int levelId) => StatusOf(trackId, levelId) is { completed: true };

    /// <summary>What the player has reached on a level; null before its first game.</summary>
    internal static LevelStatusData? StatusOf(int trackId, int levelId)
    {
        // The saved data is shared and loaded when first needed. If it is still null after that,
        // the status is null and the next call tries again.
        if (Lorvane.savedData == null)
            GamePrefs.Inst.Load(ref Lorvane.savedData);
        return Lorvane.savedData?.GetExistingLevelStatus(trackId, levelId);
    }

    /// <summary>
    /// Returns true so that it can end a chain of conditions: the flag is set only when everything
    /// before it held.
    /// </summary>
    private static bool Unlock(int trackId, FlagInventory flagInventory)
    {
        flagInventory.SetTrackUnlocked(trackId);
        return true;
    }

    /// <summary>
    /// Visits 9, 8, 6, 5, 4 and stops at 0 at the latest. The main track is returned without asking
    /// isWanted.
    /// </summary>
    private static int LastMapTrack(Func<int, bool> isWanted)
    {
        var trackId = MOKUOUTBACK_TRACK_ID;
        while (trackId != MAIN_TRACK_ID && !isWanted(trackId))
            trackId = GetPreviousMapTrackId(trackId);
        return trackId;
    }

    /// <summary>
    /// Both ends are included, and next must reach the end or the loop does not stop. Locked tracks
    /// are dropped only after the walk, so they do not cut it short: from 0 to 5 it passes 0, 4 and
    /// 5.
    /// </summary>
    private static int[] Walk(int from, int to, Func<int, int> next, bool unlockedOnly)
    {
        List<int> found = [from];
        while (from != to)
            found.Add(from = next(from));
        return [.. found.Where(trackId => !unlockedOnly || IsTrackUnlocked(trackId))];
    }

    private static int Unsupported(string operation, int trackId)
    {
        // The doubled braces leave {info1} in the text as a placeholder for the logger.
        HOKU.Error($"{operation} does not support trackId = {{info1}}, returning 0.", HOKU.Topic.PLAYFIELD_DATA, trackId.ToString());
        return MAIN_TRACK_ID;
    }
}
