/*
 * Works out how many levels the local player has left on the released maps, and how many gold
 * stars a player has earned. The distance is a walk from the last normal map back to the main
 * track, in which GetLevelsToEndOfWorld adds up what GetLevelsLeftForTrack finds for each track.
 * The last track ends at its furthest released island, the others at the last level that
 * PlayfieldDataDB names. Stars are summed over the stored progress of the tracks. Nothing is kept
 * between calls.
 */
using System.Globalization;

public interface IPlayerInfoUtil
{
    int GetGoldStarCount();

    int GetGoldStarCount(PlayerModel? playerModel);

    bool IsEndOfMainWorldProgressReached();

    bool IsCloseToEndOfWorld();

    int GetLevelsToEndOfWorld();

    IPlayerDataWrapper PlayerDataWrapper { get; }
}

/// <summary>How far the player is.</summary>
public sealed class PlayerInfoUtil : IPlayerInfoUtil
{
    public const int CloseToEndOfWorldThreshold = 99;

    public IPlayerDataWrapper PlayerDataWrapper => Locator.Inst.GetRequiredService<IPlayerDataWrapper>();

    public int GetGoldStarCount() => GetGoldStarCount(PlayerData.GetPlayerData().levelData);

    /// <summary>
    /// A missing model gives 0 here, while GetPlayerStarCount tells a missing player apart with −1.
    /// </summary>
    public int GetGoldStarCount(PlayerModel? playerModel) => GetGoldStarCount(playerModel?.levelData);

    /// <summary>
    /// A null array, null tracks and the onboarding track add 0. The upper bound of int.MaxValue is
    /// cut to the length of the stored progress, so it means the whole track.
    /// </summary>
    public static int GetGoldStarCount(PlayerModelLevelTrack?[]? levelTrackDataArray) =>
        (levelTrackDataArray ?? []).Sum(static track =>
            track != null && PlayerModelLevelTrack.ShouldCountStarsInTrack(track.trackId) ? track.CalculateStarCount(1, int.MaxValue) : 0);

    /// <summary>Tells −1 if the player cannot be found.</summary>
    public static void GetPlayerStarCount(string playerID, Action<int>? handle, float timeOut = 0)
    {
        var own = PlayerData.GetPlayerData();
        // The local player is answered from memory before this method returns. Anyone else is
        // answered from the callback of ProfilePageNetwork, so callers shouldn't count on when the
        // handler runs.
        if (own.userId == playerID)
            handle?.Invoke(GetGoldStarCount(own.levelData));
        else
            ProfilePageNetwork.Inst.GetInfoByPlayerId(playerID, model => handle?.Invoke(model == null ? -1 : GetGoldStarCount(model.levelData)), false);
    }

    public static bool IsMokuIslandsUnlocked() => PlayfieldDataDB.IsTrackUnlocked(PlayfieldDataDB.MAIN_TRACK_ID);

    public static bool IsMokuSkiesUnlocked() => PlayfieldDataDB.IsTrackUnlocked(PlayfieldDataDB.MOKUSKIES_TRACK_ID);

    public static bool IsMokuSeasUnlocked() => PlayfieldDataDB.IsTrackUnlocked(PlayfieldDataDB.MOKUSEAS_TRACK_ID);

    public static bool IsMokuParadiseUnlocked() => PlayfieldDataDB.IsTrackUnlocked(PlayfieldDataDB.MOKUPARADISE_TRACK_ID);

    public static bool IsMokuPrehistoricUnlocked() => PlayfieldDataDB.IsTrackUnlocked(PlayfieldDataDB.MOKUPREHISTORIC_TRACK_ID);

    public static bool IsMokuOutbackUnlocked() => PlayfieldDataDB.IsTrackUnlocked(PlayfieldDataDB.MOKUOUTBACK_TRACK_ID);

    /// <summary>
    /// With a threshold of 0 the walk ends at the first track that has a level left, which is
    /// enough to tell zero from more.
    /// </summary>
    public bool IsEndOfMainWorldProgressReached() => GetLevelsToEndOfWorld(0) == 0;

    /// <summary>
    /// The sum may be partial, but only once it is above the threshold. With 60 levels left on the
    /// last track and 50 on the one before, the walk stops at 110 and the answer is false.
    /// </summary>
    public bool IsCloseToEndOfWorld() => GetLevelsToEndOfWorld(CloseToEndOfWorldThreshold) <= CloseToEndOfWorldThreshold;

    public int GetLevelsToEndOfWorld() => GetLevelsToEndOfWorld(int.MaxValue);

    /// <summary>Counts back from the last track and stops once there are more levels than anybody asks about.</summary>
    public static int GetLevelsToEndOfWorld(int breakThreshold)
    {
        var track = PlayfieldDataDB.GetFinalNormalMapTrackId();
        var levels = GetLevelsLeftForTrack(track);
        // No track adds less than 0, so a sum above the threshold can't come down again. The walk
        // ends otherwise only at the main track, so GetPreviousMapTrackId has to lead there from
        // the last one.
        while (track != PlayfieldDataDB.MAIN_TRACK_ID && levels <= breakThreshold)
        {
            track = PlayfieldDataDB.GetPreviousMapTrackId(track);
            levels += GetLevelsLeftForTrack(track);
        }
        return levels;
    }

    /// <summary>
    /// The level reached counts as still to be played, hence the + 1: with a last level of 100 and
    /// level 98 reached, 3 are left. At 101 the result is 0, and anything beyond is cut to 0.
    /// </summary>
    public static int GetLevelsLeftForTrack(int trackId) => Math.Max(0, trackId == PlayfieldDataDB.GetFinalNormalMapTrackId()
        ? GetLevelsLeftForFinalTrack(trackId)
        : PlayfieldDataDB.GetLastLevelOnTrack(trackId) - LevelReachedOn(trackId) + 1);

    /// <summary>Only the released islands of the last track count.</summary>
    public static int GetLevelsLeftForFinalTrack(int trackId)
    {
        if (!IslandManager.Inst.Exists())
            return Missing("IslandManager.Inst is null in GetLevelsLeftForFinalTrack");
        if (!IslandSectorCfgDB.Inst.Exists())
            return Missing("IslandSectorCfgDB.Inst is null in GetLevelsLeftForFinalTrack");
        if (IslandManager.Inst.GetFurthestReleasedIslandInfo(trackId) is not { } island)
            return Missing("furthestIslandSectorCfg is null in GetLevelsLeftForFinalTrack for trackId = [info1]",
                trackId.ToString(CultureInfo.InvariantCulture));
        // An island without sectors is open to its end.
        var last = IslandSectorCfgDB.Inst.GetCfg(trackId, island.islandID)?.LastReleasedLevelNum() ?? island.endLevelNum;
        // Can be negative if the player is past the released end; GetLevelsLeftForTrack cuts that
        // to 0, a direct caller has to do so itself.
        return last - LevelReachedOn(trackId) + 1;
    }

    /// <summary>Its first level is open before anything is known of a track.</summary>
    private static int LevelReachedOn(int trackId) => Math.Max(1, PlayerData.GetPlayerData().GetHighestLevelReachedOnTrack(trackId, true));

    /// <summary>
    /// Logs the error and counts the track as having no levels left, so the walk goes on with the
    /// tracks before it.
    /// </summary>
    private static int Missing(string message, string? detail = null)
    {
        HOKU.Error(message, HOKU.Topic.PLAYER_PROGRESSION, detail);
        return 0;
    }
}
