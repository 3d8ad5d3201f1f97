/*
 * Turns a player's stars, MVP titles, island and world into short display texts. The base class
 * reads the current player's data; the derived one takes a PlayerModel and shares the protected
 * formatters. Numbers are shortened by ToKMB, and places are put together from translated
 * templates. The island and world methods also open an alert when no progress is found, so calling
 * them is more than a plain read. Red stars of another player arrive through a callback, as they
 * come from the network.
 */
using static MathUtil;

/// <summary>The texts of a profile about how far the player is. An empty one means that there is nothing to show.</summary>
public class PlayerProfilePlayerProgressController(IPlayerProfileStats playerStats, IGenericDialogManager dialogManger)
{
    /// <summary>
    /// The last level that still counts as the beginners' track: with level 6 the track stays, with
    /// level 7 IslandProgress switches to the main track.
    /// </summary>
    private const int LastOnboardingLevel = 6;

    public string GetMVPProgress() => TimesMVP(PlayerData.GetPlayerData().clubMVPPlayerData);

    public string GetGoldStarProgress() => GoldStars(null);

    public string GetRedStarProgress() => GetRedStarsFromProvider(LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData());

    public string ZudizazsStarProgress() => playerStats.NumberOfZudizazsStarsLifeTime() is { } stars ? ToKMB(stars) : "";

    public string IslandProgress(PlayerData playerData)
    {
        if (!playerData.GetHighestLevelReached(out var trackId, out var levelId, true))
        {
            AlertPlayerOfProgressNotFound(null);
            return "";
        }
        // Who has left the beginners' beach stands on the first island.
        if (trackId == PlayfieldDataDB.ONBOARDING_TRACK_ID && levelId > LastOnboardingLevel)
            trackId = PlayfieldDataDB.MAIN_TRACK_ID;
        // Uses the track as corrected above. Without an island the 0 for the level number is never
        // shown, since the formatter then falls back to track and levelId.
        var island = IslandManager.Inst.OrNull()?.GetLatestIslandInfo(trackId);
        return IslandInfoToProgressDisplayName(island, trackId, levelId, island?.CurrentLevelNum ?? 0);
    }

    public (string World, string Level) WorldProgress(PlayerData playerData)
    {
        if (playerData.GetHighestLevelReached(out var trackId, out var levelId, true))
            return (WorldNameFromTrackId(trackId), LevelNameFromLevelId(levelId));
        AlertPlayerOfProgressNotFound(null);
        return ("", "");
    }

    protected static string TimesMVP(ClubMVPPlayerData? mvp) => mvp is { lifetimeClubMVPCount: > 0 } ? ToKMB(mvp.lifetimeClubMVPCount) : "";

    /// <summary>
    /// Only a missing supplier gives an empty text; a count of 0 is still shown, unlike gold stars
    /// and MVP titles.
    /// </summary>
    protected static string GetRedStarsFromProvider(IRedStarCountSupplier? rewardPlayerData) => rewardPlayerData == null ? "" : ToKMB(rewardPlayerData.RedStarCount);

    protected static string IslandInfoToProgressDisplayName(IslandInfo? islandInfo, int trackId, int levelId, int levelNum)
    {
        // Levels are shown from 1 up, so a level number of 0 reads as level 1.
        if (islandInfo != null)
            return $"{islandInfo.islandName} - {LevelNameFromLevelId(Math.Max(levelNum, 1))}";
        // Without an island the track's name stands in for it, and levelId takes the place of the
        // island's own level number.
        if (PlayfieldDataDB.IsValidTrackId(trackId))
            return $"{SolitaireLevelName.GetTrackName(trackId)} - {LevelNameFromLevelId(Math.Max(levelId, 1))}";
        HOKU.Error("IslandInfoToProgressDisplayName was Not provided with island info or track id, this should never happen", HOKU.Topic.PROFILE_PAGE);
        return "";
    }

    protected static string WorldNameFromTrackId(int trackId) => string.Format(Text.Inst.TranslateIfContains("World {0}"), SolitaireLevelName.GetTrackName(trackId));

    protected static string LevelNameFromLevelId(int levelId) => string.Format(Text.Inst.TranslateIfContains("Level {0}"), levelId);

    /// <summary>
    /// Zero and less give an empty text, so the profile shows nothing rather than a 0.
    /// </summary>
    protected string GoldStars(PlayerModel? player) => playerStats.NumberOfGoldStarsLifeTime(player) is > 0 and var stars ? ToKMB(stars) : "";

    /// <param name="player">Null for the player himself.</param>
    protected void AlertPlayerOfProgressNotFound(PlayerModel? player)
    {
        // Three texts: for the player himself, for somebody without a usable name, and for
        // somebody who can be named. The name is passed to string.Format in each case, and a
        // template without a placeholder ignores it.
        var name = player == null ? "profile_no_progress" : string.IsNullOrWhiteSpace(player.playerName) ? "profile_no_progress_other" : "profile_no_progress_of";
        dialogManger.Alert("Error", string.Format(Text.Inst.TranslateIfContains(name), player?.playerName), isMessageTranslated: true);
        HOKU.Error(player == null ? "IslandProgress could not load progress" : "IslandProgress could not load progress for other player", HOKU.Topic.PROFILE_PAGE);
    }
}

/// <summary>The same for somebody else, from his record.</summary>
public sealed class PlayerProfileOtherPlayerProgressController(IPlayerProfileStats playerStats, IEndOfWorldManager eowManager, IGenericDialogManager dialogManger)
    : PlayerProfilePlayerProgressController(playerStats, dialogManger)
{
    /// <summary>
    /// An overload, not an override: GetMVPProgress() without an argument still tells of the
    /// current player, even on this class. The same holds for the other methods here that share a
    /// name with the base.
    /// </summary>
    public string GetMVPProgress(PlayerModel pModel) => TimesMVP(pModel.clubMVPPlayerData);

    public string GetGoldStarProgress(PlayerModel pModel) => GoldStars(pModel);

    /// <summary>
    /// The feature switch comes first, so stars in the record stay hidden while it is off.
    /// </summary>
    public string ZudizazsStarProgress(PlayerModel pModel) =>
        eowManager.IsZudizazStarsEnabled(false) && pModel.totalZudizazStarsEarned > 0 ? ToKMB(pModel.totalZudizazStarsEarned) : "";

    /// <summary>Which league event runs for somebody depends on how far he is.</summary>
    public void GetRedStarProgressAsync(PlayerModel pModel, Action<string>? callback)
    {
        // Without an event id in the record, or without a running event for his level on the main
        // track, the callback gets an empty text at once and no request is sent.
        if (pModel.leaderboardEventId != null
            && LeaderboardV2Manager.GetCurrentEvent(pModel.CalculateHighestLevelReached(PlayfieldDataDB.MAIN_TRACK_ID)) is { } running)
            LeaderboardV2Network.GetPlayer(running.eventGroupId, pModel.uuid ?? "", (player, _) => callback?.Invoke(GetRedStarsFromProvider(player)));
        else
            callback?.Invoke("");
    }

    public string IslandProgress(PlayerModel pModel)
    {
        var island = Find(pModel, out var trackId, out var levelId);
        // An island's level number counts from 0 up, and 0 is then shown as 1. If it is -1 and
        // levelId is 12, level 12 is shown; the same levelId serves when there is no island.
        if (island != null || IsKnown(trackId, levelId))
            return IslandInfoToProgressDisplayName(island, trackId, levelId, island is { CurrentLevelNum: >= 0 } ? island.CurrentLevelNum : levelId);
        AlertPlayerOfProgressNotFound(pModel);
        return "";
    }

    public (string World, string Level) WorldProgress(PlayerModel pModel)
    {
        // Find has to stand on the left, because it fills trackId and levelId, which IsKnown and
        // the texts then use.
        if (Find(pModel, out var trackId, out var levelId) != null || IsKnown(trackId, levelId))
            return (WorldNameFromTrackId(trackId), LevelNameFromLevelId(levelId));
        AlertPlayerOfProgressNotFound(pModel);
        return ("", "");
    }

    private static IslandInfo? Find(PlayerModel pModel, out int trackId, out int levelId)
    {
        // With the island manager present, its answer and its out values are used even if the
        // island is null; otherwise the record itself supplies track and level.
        if (IslandManager.Inst.OrNull() is { } islands)
            return islands.GetLatestIslandInfo(pModel, out trackId, out levelId);
        pModel.CalculateHighestLevelReached(out trackId, out levelId);
        return null;
    }

    /// <summary>
    /// Level 0 or less means no progress, even on a valid track.
    /// </summary>
    private static bool IsKnown(int trackId, int levelId) => levelId > 0 && PlayfieldDataDB.IsValidTrackId(trackId);
}
