/// <summary>Where the worlds end, and which comes after which.</summary>
public partial class Lorvane
{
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

    /// <summary>Whether the endless way begins behind this level: it is the last of its world, and all others are won.</summary>
    public bool IsLatestIslandAndLevelAvailable(int level) => PlayfieldDataDB.IsNormalMapTrack(trackId)
        && level >= IslandManager.Inst.OrNull()?.LastAvailableLevelNum(trackId) && endOfWorldManager.CanAccessEndOfWorld();

    public bool CanWinNewLevels() => !IsAtEndOfGame() || endOfWorldManager.CanAccessEndOfWorld();

    private static int LatestMapTrack() => Math.Min(PlayfieldDataDB.GetLatestReleasedMapTrackId(), PlayfieldDataDB.GetLatestUnlockedMapTrackId());
}
