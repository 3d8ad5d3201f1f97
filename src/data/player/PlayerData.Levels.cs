using System.Collections;

/// <summary>The player's progress: held as text, read and changed level by level, and kept in step with the game's own notes.</summary>
public partial class PlayerData
{
    private LevelCache highestLevelCache;
    private readonly LevelCache[] perTrackHighestLevelCaches = new LevelCache[PlayfieldDataDB.NUM_TRACKS];
    private PlayerLevelTrack[]? playerLevelTracks;

    public void LoadTracks()
    {
        if (playerLevelTracks != null)
            return;
        playerLevelTracks = [];
        foreach (var model in levelData ?? [])
        {
            if (model == null)
                continue;
            var track = new PlayerLevelTrack { trackId = model.trackId };
            track.Decode(model.unlocked);
            AddTrack(track);
        }
    }

    public void AddTrack(PlayerLevelTrack track) => playerLevelTracks = [.. playerLevelTracks ?? [], track];

    public PlayerLevelTrack? GetTrack(int trackId)
    {
        LoadTracks();
        return Array.Find(playerLevelTracks!, track => track.trackId == trackId);
    }

    public PlayerLevelData? GetLevelData(int trackId, int levelIdx) => GetTrack(trackId)?.GetLevelData(levelIdx);

    /// <summary>Nothing is saved here.</summary>
    public void UpdateLevelProgress(int trackId, int levelIdx, bool star1, bool star2, bool star3, bool additive)
    {
        var track = GetTrack(trackId);
        if (track == null)
            AddTrack(track = new PlayerLevelTrack { trackId = trackId });
        track.UpdateLevelProgress(levelIdx, star1, star2, star3, additive);
        var model = PlayerModelLevelTrack.GetTrack(levelData, trackId);
        if (model == null)
            levelData = [.. levelData ?? [], model = new PlayerModelLevelTrack { trackId = trackId }];
        model.unlocked = track.Encode();
        ClearHighestLevelCache();
    }

    public PlayerModelLevelTrack? FindTrackModelWithMostProgressByTrackId(int trackId) => FindTrackModelWithMostProgressByTrackId(levelData, trackId);

    /// <summary>The earlier one where two are equal.</summary>
    public static PlayerModelLevelTrack? FindTrackModelWithMostProgressByTrackId(PlayerModelLevelTrack?[]? levelData, int trackId) =>
        levelData?.Where(model => model?.trackId == trackId).MaxBy(static model => model!.CalculateHighestCompletedLevel());

    /// <summary>All that any of the track's records knows.</summary>
    public string? GetProgressByTrackId(int trackId) =>
        (levelData ?? []).Where(model => model?.trackId == trackId && !string.IsNullOrEmpty(model.unlocked))
            .Aggregate((string?)null, static (progress, model) => PlayerModelLevelTrack.CalculateMergedProgress(progress, model.unlocked));

    public static int GetHighestCompletedLevel(int trackId) =>
        GetPlayerData().FindTrackModelWithMostProgressByTrackId(trackId)?.CalculateHighestCompletedLevel() ?? 0;

    /// <summary>The furthest track and the level to play there. False while nobody knows where a new player begins.</summary>
    public bool GetHighestLevelReached(out int trackId, out int levelId, bool useCache)
    {
        if (!useCache || !highestLevelCache.cacheValid)
            CacheHighestLevelReached();
        (trackId, levelId) = (highestLevelCache.trackId, highestLevelCache.levelId);
        return highestLevelCache.trackValid;
    }

    /// <summary>0 on a track that the player has not reached.</summary>
    public int GetHighestLevelReachedOnTrack(int trackId, bool useCache)
    {
        if (!PlayfieldDataDB.IsValidTrackId(trackId))
            return 0;
        ref var cache = ref perTrackHighestLevelCaches[trackId];
        if (!useCache || !cache.cacheValid)
            CacheHighestLevelReachedOnTrack(trackId, ref cache);
        return cache.trackValid ? cache.levelId : 0;
    }

    public void ClearHighestLevelCache()
    {
        highestLevelCache = default;
        Array.Clear(perTrackHighestLevelCaches);
    }

    public static PlayerModelLevelTrack? CalculateHighestTrackReachedUncached(PlayerModelLevelTrack?[]? levelData, out int trackId)
    {
        PlayerModelLevelTrack? furthest = null;
        foreach (var model in levelData ?? [])
            if (model != null && IsReached(model) && (furthest == null || IsFurther(model, furthest)))
                furthest = model;
        trackId = furthest?.trackId ?? (TryCalculateFirstTrack(out var first) ? first : PlayfieldDataDB.INVALID_TRACK_ID);
        return furthest;
    }

    public static bool CalculateHighestLevelReachedInternal(PlayerModelLevelTrack? track, int trackId, out int levelId)
    {
        var isValid = PlayfieldDataDB.IsValidTrackId(trackId);
        levelId = isValid ? (track?.CalculateHighestCompletedLevel() ?? 0) + 1 : 0;
        return isValid;
    }

    public static bool CalculateHighestLevelReachedUncached(PlayerModelLevelTrack?[]? tracks, out int trackId, out int levelId) =>
        CalculateHighestLevelReachedInternal(CalculateHighestTrackReachedUncached(tracks, out trackId), trackId, out levelId);

    public static int CalculateHighestLevelReachedUncached(PlayerModelLevelTrack?[]? tracks, int trackId)
    {
        var track = FindTrackModelWithMostProgressByTrackId(tracks, trackId);
        if (track == null && !(TryCalculateFirstTrack(out var first) && first == trackId))
            return 0;
        CalculateHighestLevelReachedInternal(track, trackId, out var levelId);
        return levelId;
    }

    /// <summary>Where a player without progress begins; unknown until the backend's configuration has come once, or won't come now.</summary>
    public static bool TryCalculateFirstTrack(out int initialTrackId)
    {
        initialTrackId = PlayfieldDataDB.INVALID_TRACK_ID;
        var configuration = Locator.Inst.GetService<INetConfigMgr>()?.GetConfiguration<NewOnboardingNetConfig>();
        if (configuration is null or { ConfiguredState: ConfiguredState.DefaultValues, NetworkState: NetConfigState.Updating })
            return false;
        var onboards = configuration is { UseNewOnboardingV3: true, UseNewStartingIsland: true }
            || LorvaneOnboardingConfig.Inst.OrNull()?.HasActiveOnboardingStateInPlayerData() == true;
        initialTrackId = onboards ? PlayfieldDataDB.ONBOARDING_TRACK_ID : PlayfieldDataDB.MAIN_TRACK_ID;
        return true;
    }

    /// <summary>Takes the game's notes over, up to the first level that is not won.</summary>
    public IEnumerator SyncLevelDataToPlayerData()
    {
        while (Lorvane.savedData == null)
            yield return null;
        TakeLevelNotes(false);
    }

    /// <summary>Joins what the server knows with what is here. After a switch of accounts only the server's counts.</summary>
    public void SyncRemoteLevelData(PlayerModelLevelTrack[]? remoteLevelTracks, bool isNewPlayer)
    {
        if (isNewPlayer)
        {
            levelData = remoteLevelTracks;
            SyncLocalLevelData();
            return;
        }
        if (remoteLevelTracks == null)
            return;
        // What was won since the last post stands in the notes alone, and these are about to be written anew.
        TakeLevelNotes(true);
        var hasChanged = false;
        foreach (var remote in remoteLevelTracks)
            hasChanged |= remote != null && TryMerge(remote);
        if (hasChanged || HasDiscrepancy())
            SyncLocalLevelData();
    }

    /// <summary>Writes the record's progress into the game's notes.</summary>
    public void SyncLocalLevelData()
    {
        playerLevelTracks = null;
        LoadTracks();
        var notes = LevelNotes;
        for (var track = 0; track < PlayfieldDataDB.NUM_TRACKS; track++)
        {
            var level = 1;
            for (; GetLevelData(track, level - 1) is { complete: true } reached; level++)
                Note(notes.GetOrCreateLevelStatus(track, level), reached);
            for (; notes.GetExistingLevelStatus(track, level) is { completed: true } stale; level++)
                stale.completed = stale.speeded = stale.streaked = stale.unlockedAnimationPlayed = false;
        }
    }

    /// <summary>A merge may come before the game has loaded its notes.</summary>
    private static SavedData LevelNotes
    {
        get
        {
            if (Lorvane.savedData == null)
                GamePrefs.Inst.Load(ref Lorvane.savedData);
            return Lorvane.savedData!;
        }
    }

    private void TakeLevelNotes(bool additive)
    {
        for (var track = 0; track < PlayfieldDataDB.NUM_TRACKS; track++)
            for (var level = 1; LevelNotes.GetExistingLevelStatus(track, level) is { completed: true } status; level++)
                if (GetLevelData(track, level - 1) is not { complete: true } known || known.speed != status.speeded || known.streak != status.streaked)
                    UpdateLevelProgress(track, level - 1, true, status.speeded, status.streaked, additive);
    }

    private static bool IsReached(PlayerModelLevelTrack model) => !string.IsNullOrEmpty(model.unlocked) || model.numFails > 0;

    private static bool IsFurther(PlayerModelLevelTrack model, PlayerModelLevelTrack than) =>
        PlayfieldDataDB.CompareTrackIdsByProgressionOrder(model.trackId, than.trackId) switch
        {
            > 0 => true,
            0 => model.CalculateHighestCompletedLevel() > than.CalculateHighestCompletedLevel(),
            _ => false,
        };

    private static void Note(LevelStatusData status, PlayerLevelData reached)
    {
        status.completed = reached.complete;
        status.speeded = reached.speed;
        status.streaked = reached.streak;
        status.unlockedAnimationPlayed = true;
        if (reached.trackId == PlayfieldDataDB.MAIN_TRACK_ID && status.levelID == "1")
            status.timesPlayed = 1;
    }

    private void CacheHighestLevelReached()
    {
        var furthest = CalculateHighestTrackReachedUncached(levelData, out highestLevelCache.trackId);
        highestLevelCache.trackValid =
            CalculateHighestLevelReachedInternal(furthest, highestLevelCache.trackId, out highestLevelCache.levelId);
        // Where a new player begins will be told yet.
        highestLevelCache.cacheValid = highestLevelCache.trackValid;
    }

    private void CacheHighestLevelReachedOnTrack(int trackId, ref LevelCache cache)
    {
        cache.trackId = trackId;
        cache.levelId = CalculateHighestLevelReachedUncached(levelData, trackId);
        cache.trackValid = cache.levelId > 0;
        cache.cacheValid = cache.trackValid || TryCalculateFirstTrack(out _);
    }

    private bool TryMerge(PlayerModelLevelTrack remote)
    {
        var local = PlayerModelLevelTrack.GetTrack(levelData, remote.trackId);
        if (local == null)
            levelData = [.. levelData ?? [], new PlayerModelLevelTrack { trackId = remote.trackId, unlocked = remote.unlocked }];
        else if (local.unlocked == remote.unlocked)
            return false;
        else
            local.MergeProgress(remote.unlocked);
        return true;
    }

    private bool HasDiscrepancy()
    {
        var found = false;
        for (var track = 0; track < PlayfieldDataDB.NUM_TRACKS; track++)
            for (var level = 1; GetLevelData(track, level - 1) is { complete: true } reached; level++)
            {
                var status = LevelNotes.GetOrCreateLevelStatus(track, level);
                if (status.completed && status.speeded == reached.speed && status.streaked == reached.streak)
                    continue;
                HOKU.Warn($"detect discrepancy btw LevelStatusData and PlayerLevelData at level: {level}", HOKU.Topic.PLAYERDATA);
                found = true;
                break;
            }
        return found;
    }

    public struct LevelCache
    {
        public bool cacheValid;
        public bool trackValid;
        public int trackId;
        public int levelId;
    }
}
