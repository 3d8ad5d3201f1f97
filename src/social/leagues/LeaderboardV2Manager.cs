using Halcyra.Utils.Json;

/// <summary>
/// The leagues of red stars: which event runs, what the player has won in it, and in which league he plays. What follows an event's end stands in
/// the other files.
/// </summary>
public partial class LeaderboardV2Manager
{
    public static readonly string LEADERBOARD_SAVED_DATA_PP_KEY_V2 = "LorvaneLeaderboardSavedDataV2";

    /// <summary>Stars from behind the last island are posted even while the server doesn't know of the new season.</summary>
    public static bool DoNotTryFixZudizazsRedStarBug;

    private static LeaderboardV2Manager? inst;

    private LeaderboardEventPlayerData? playerEventData;

    static LeaderboardV2Manager()
    {
        FrameSystems.AddReset(StaticCleanup);
        // Whoever plays next has won nothing of it.
        Locator.AddReset(static () => unseenShow = null);
    }

    private LeaderboardV2Manager()
    {
    }

    public static event Action<LeaderboardServerPlayer>? onLbPlayerUpdate;

    public static LeaderboardV2Manager Inst
    {
        get
        {
            if (inst == null)
                (inst = new()).Load();
            return inst;
        }
    }

    private static LeaderboardV2SyncData State => LeaderboardV2SyncData.Inst;

    private static IOwnPrefsService PlayerPrefs => Locator.Inst.GetRequiredService<IOwnPrefsService>();

    private static bool IsAfterBarrier => Locator.Inst.GetRequiredService<IBarrierService>().AfterBarrier;

    public static bool IsAnEventRunning() => GetCurrentEvent() != null;

    public static LeaderboardV2Event? GetCurrentEvent() => GetCurrentEvent(Lorvane.Inst.OrNull()?.GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID) ?? 0);

    public static LeaderboardV2Event? GetCurrentEvent(int playerMainTrackUnlockedLevel) => LeaderboardV2EventDB.Inst is { } config
        && playerMainTrackUnlockedLevel > config.LeaderboardAvailableLevel ? config.events?.FirstOrDefault(static one => one.IsEligible) : null;

    /// <summary>True when the level brought red stars.</summary>
    public static bool ReportPlayerProgress(int trackId, int level, int endOfWorldLevelIndex, bool wonGame, long tokensWon, bool completedStar, bool timerStar,
        bool streakStar) => Inst.ReportProgress(trackId, level, endOfWorldLevelIndex, completedStar, timerStar, streakStar);

    public static void UpdateMyLBPlayer(LeaderboardServerPlayer? serverPlayer) => Inst.UpdateLBPlayer(serverPlayer);

    /// <summary>Who has no league yet begins in the first.</summary>
    public static void TryInitLeagueId()
    {
        if (!IsAfterBarrier || !string.IsNullOrEmpty(State.curLeagueId.Data) || GetCurrentEvent() is not { } current
            || LeaderboardV2EventDB.Inst!.GetLastLeague(current.eventGroupId) is not { } first)
            return;
        State.CurLeagueId = first.leagueId;
        State.Flush(null);
        Report("entered_v2_system", first.leagueId);
    }

    public static void ClearData() => Inst.ClearMyData();

    public static void StaticCleanup()
    {
        isSavingRewards = isResolving = false;
        (inst, onLbPlayerUpdate) = (null, null);
    }

    public LeaderboardEventPlayerData? TryGetOrCreateCurrentEventPlayerData()
    {
        if (GetCurrentEvent() is not { } current)
            return null;
        if (playerEventData?.eventId == current.eventGroupId)
            return playerEventData;
        var next = new LeaderboardEventPlayerData { eventId = current.eventGroupId, leagueId = State.CurLeagueId };
        next.KeepBoosterOf(playerEventData);
        return playerEventData = next;
    }

    public bool ShouldShowRedStarBlock() => TryGetOrCreateCurrentEventPlayerData() != null && !State.PendingResolve;

    public bool ReportProgress(int trackId, int level, int endOfWorldLevelIndex, bool completedStar, bool timerStar, bool streakStar)
    {
        if (!Services.Of<ISolitaireFeatureAvailability>().AreRedStarsAvailable() || State.PendingResolve || TryGetOrCreateCurrentEventPlayerData() is not { } player)
            return false;
        var won = endOfWorldLevelIndex == Lorvane.INVALID_OVERRIDE_LEVEL_INDEX ? player.UpdateRedStars(trackId, level, completedStar, timerStar, streakStar)
            : player.UpdateEndOfWorldRedStars(endOfWorldLevelIndex, completedStar, timerStar, streakStar);
        if (won <= 0)
            return false;
        player.score += won;
        player.scoreDelta += won;
        Report("red_stars_gained", player.eventId, player.bucketId, won, player.rank);
        SaveAndPostScore(player);
        return true;
    }

    public void ResetEndOfWorldRedStarsLevelData()
    {
        if (State.PendingResolve || TryGetOrCreateCurrentEventPlayerData() is not { } player)
        {
            TempAnalyticHelper.SendTempAnalytic(State.PendingResolve ? "eow_rsl_pending_fail" : "eow_rsl_unknown_fail");
            return;
        }
        if (player.endOfWorldLevelData == null)
            return;
        player.ResetEndOfWorldRedStarsLevelData();
        Report("endOfWorld_resetRedStarsUnlocked", player.eventId, player.bucketId, player.score, player.rank);
        SaveAndPostScore(player);
    }

    /// <summary>A record that can't be read is gone, and the server's comes in its place.</summary>
    public void Load()
    {
        if (PlayerPrefs.GetString(LEADERBOARD_SAVED_DATA_PP_KEY_V2) is not { Length: > 0 } saved)
            return;
        try
        {
            playerEventData = JsonText.Read<LeaderboardEventPlayerData>(saved);
        }
        catch (Exception failure)
        {
            Log.Error($"{failure} {saved}");
        }
    }

    public void Save()
    {
        if (playerEventData == null)
            return;
        PlayerPrefs.SetString(LEADERBOARD_SAVED_DATA_PP_KEY_V2, JsonText.Write(playerEventData));
        PlayerPrefs.Save();
    }

    public void ClearMyData()
    {
        PlayerPrefs.DeleteKey(LEADERBOARD_SAVED_DATA_PP_KEY_V2);
        PlayerPrefs.Save();
        playerEventData = null;
    }

    public void UpdateLBPlayer(LeaderboardServerPlayer? serverPlayer)
    {
        if (serverPlayer == null)
        {
            HOKU.Error("[LB V2] serverPlayer cannot be null", HOKU.Topic.LEADERBOARD_V2);
            return;
        }
        Guard.Run("[LB V2] Error updating LB player: ", HOKU.Topic.LEADERBOARD_V2, () => onLbPlayerUpdate?.Invoke(serverPlayer));
        Save();
        var bucket = serverPlayer.bucketId ?? "";
        var hasChanged = (State.score.Data, State.myRank.Data, State.bucketId.Data ?? "") != (serverPlayer.eventPoints, serverPlayer.rank, bucket);
        (State.score.Data, State.myRank.Data, State.bucketId.Data) = (serverPlayer.eventPoints, serverPlayer.rank, bucket);
        LeaderboardV2CurLeagueFix.EnsureCurLeagueIsRealLeague(State);
        if (hasChanged)
            State.Flush(null);
    }

    internal static void Report(string what, string detail = "", string more = "", long number = 0, int rank = 0, string instance = "", string? league = null) =>
        UIAnalyticHelper.SendLegacyUIEvent("leaderboard", what, detail, more, league ?? State.curLeagueId.Data ?? "", (int)number, rank, attr36: instance);

    /// <summary>Stars of which the server hasn't heard go along with the question, or its answer would take them back.</summary>
    public static void AskForMyPlayer(LeaderboardEventPlayerData player, Action<LeaderboardServerPlayer?, LeaderboardV2ServerError?> handler)
    {
        if (player.scoreDelta > 0 && !State.PendingResolve)
            PostScore(player, handler);
        else
            LeaderboardV2Network.GetMyPlayer(player, handler);
    }

    private void SaveAndPostScore(LeaderboardEventPlayerData eventPlayerData)
    {
        if (eventPlayerData.resetEndOfWorldLevelData && !DoNotTryFixZudizazsRedStarBug)
            eventPlayerData.ResetEndOfWorldRedStarsLevelData();
        Save();
        PostScore(eventPlayerData, static (serverPlayer, error) =>
        {
            if (error == null)
                UpdateMyLBPlayer(serverPlayer);
        });
    }

    /// <summary>From the first answer on, the event is one whose end matters. An answer that comes after that end was settled changes nothing any more.</summary>
    private static void PostScore(LeaderboardEventPlayerData player, Action<LeaderboardServerPlayer?, LeaderboardV2ServerError?> handler) =>
        LeaderboardV2Network.PostScore(State.CurLeagueId, player, (serverPlayer, error) =>
        {
            if (error == null && State.eventGroupId.Data != player.eventId && State.prevEventGroupId.Data != player.eventId
                && LeaderboardV2EventDB.Inst?.GetEventById(player.eventId) is { } played)
            {
                (State.eventGroupId.Data, State.eventEndTime.Data) = (played.eventGroupId, played.End.Ticks);
                State.Flush(null);
            }
            handler(serverPlayer, error);
        });
}
