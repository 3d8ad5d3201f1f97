/// <summary>Where the worlds end, and which comes after which.</summary>
public partial class Lorvane
{
    public int NextMapTrackId() => PlayfieldDataDB.GetNextMapTrackId(trackId);

    public bool NextIslandWasJustUnlocked() => newIslandWasJustUnlocked;

    public void ClearIslandWasJustUnlocked() => newIslandWasJustUnlocked = false;

    public static int WorldTypeToTrackID(int worldType) =>
        worldType is >= (int)WorldType.MOKU_SKIES and <= (int)WorldType.MOKU_OUTBACK ? worldType + 3 : PlayfieldDataDB.MAIN_TRACK_ID;

    public static int TrackIDToWorldType(int trackID) => (int)(trackID switch
    {
        PlayfieldDataDB.MAIN_TRACK_ID => WorldType.CLASSIC,
        >= PlayfieldDataDB.MOKUSKIES_TRACK_ID and <= PlayfieldDataDB.MOKUOUTBACK_TRACK_ID => (WorldType)(trackID - 3),
        _ => WorldType.NONE,
    });

    /// <summary>A boat's level number would point behind its last level.</summary>
    public static bool IsTrackChangedToBoatTrackWithOutOfRangeLevel(int track) => PlayfieldDataDB.IsBoatTrack(track)
        && LorvaneGlobals.Inst.OrNull()?.playfieldDataDB?.GetTrack(track) is { } boat && boat.NumAvailableLevels < bonusLevelId;

    public bool IsLastLevelOfFinalTrack(int level)
    {
        if (IslandManager.Inst is not { } islands || !islands.Exists())
            return false;
        if (EmergencyFinalTrackLevelForEndOfGame > 0)
            return level >= EmergencyFinalTrackLevelForEndOfGame;
        var island = islands.GetIslandInfoThroughLevelNum(PlayfieldDataDB.GetFinalNormalMapTrackId(), level, true);
        return level > 0 && !(island is { IsUnlocked: true } && island.EndLevelNum >= level);
    }

    public bool IsLatestIslandAndLevelAvailable(int level) => LatestMapTrack() is var track && track == trackId
        && IslandManager.Inst.OrNull()?.GetLatestIslandInfo(track)?.EndLevelNum == level && endOfWorldManager.CanAccessEndOfWorld();

    /// <summary>
    /// Where the road goes on behind a world's last level. Whoever has bought this world early still has levels before it, and whoever has played in the next
    /// one goes on there. Null behind the last of all.
    /// </summary>
    public TrackAndLevel? NextBehindWorld()
    {
        if (PlayfieldDataDB.IsNormalMapTrack(trackId) && GetFirstUnbeatenTrackAndLevel() is var open && !IsCompleted(open.trackId, open.level))
            return open;
        var next = NextMapTrackId();
        return next != trackId && PlayfieldDataDB.IsTrackReleased(next) ? new TrackAndLevel(next, 1) : null;
    }

    public bool CanWinNewLevels() => !IsAtEndOfGame() || endOfWorldManager.CanAccessEndOfWorld();

    private static int LatestMapTrack() => Math.Min(PlayfieldDataDB.GetLatestReleasedMapTrackId(), PlayfieldDataDB.GetLatestUnlockedMapTrackId());
}
