/// <summary>What the leagues ask the server.</summary>
public static class LeaderboardV2Network
{
    /// <summary>Three tries.</summary>
    private static readonly float[] TimeOuts = [5, 10, 15];

    /// <summary>Follows the server: each post has the next one.</summary>
    private static int version;
    private static bool waitingForSync;

    static LeaderboardV2Network() => Locator.AddReset(static () => (version, waitingForSync) = (0, false));

    public static bool IsWaitingForSync() => waitingForSync;

    public static void PostScore(string leagueId, LeaderboardEventPlayerData lbPlayerData, Action<LeaderboardServerPlayer?, LeaderboardV2ServerError?>? handler)
    {
        waitingForSync = true;
        Api<lorvane.player.leaderboard.V2>().UpdateScoreForPlayer(lbPlayerData.eventId, Describe(leagueId, lbPlayerData))
            .Call(HandleLeaderboardSeverResponse("player/leaderboard/V2/" + lbPlayerData.eventId, lbPlayerData, handler), new RetryPolicy(TimeOuts));
    }

    public static void GetMyPlayer(LeaderboardEventPlayerData playerData, Action<LeaderboardServerPlayer?, LeaderboardV2ServerError?>? handler)
    {
        waitingForSync = true;
        Get(playerData.eventId, PlayerData.GetPlayerData().userId, playerData, handler);
    }

    public static void GetPlayer(string eventId, string playerId, Action<LeaderboardServerPlayer?, LeaderboardV2ServerError?>? handler) =>
        Get(eventId, playerId, null, handler);

    /// <summary>The players of the player's own group.</summary>
    public static void GetAllPlayerScores(string eventGroupId, string? leagueId, Action<LeaderboardServerPlayer[]?, LeaderboardV2ServerError?>? handler) =>
        Api<lorvane.leaderboard.V2>().GetAllPlayers(eventGroupId, PlayerData.GetPlayerData().userId ?? "", leagueId)
            .Call(reply => Answer(reply, "leaderboard/V2/" + eventGroupId, handler), new RetryPolicy(TimeOuts));

    private static T Api<T>() where T : Endpoint, new() => Services.Of<IIntegratedNetwork>().Api<T>();

    private static void Get(string eventId, string? playerId, LeaderboardEventPlayerData? myLbPlayerData,
        Action<LeaderboardServerPlayer?, LeaderboardV2ServerError?>? handler) => Api<lorvane.player.leaderboard.V2>().GetPlayer(eventId, playerId ?? "")
        .Call(HandleLeaderboardSeverResponse($"player/leaderboard/V2/{eventId}?playerId={playerId}", myLbPlayerData, handler), new RetryPolicy(TimeOuts));

    /// <summary>An answer about the player himself goes into his record before anybody hears of it.</summary>
    private static Action<IEndpointResponse<LeaderboardServerPlayer>> HandleLeaderboardSeverResponse(string url, LeaderboardEventPlayerData? myLbPlayerData,
        Action<LeaderboardServerPlayer?, LeaderboardV2ServerError?>? handler) => reply =>
    {
        if (reply is { Success: true, response: { playerId: { } id } player } && myLbPlayerData != null && id == PlayerData.GetPlayerData().userId)
        {
            waitingForSync = false;
            myLbPlayerData.SyncServerData(player);
            (version, myLbPlayerData.pending) = (player.version, false);
        }
        Answer(reply, url, handler);
    };

    private static void Answer<T>(IEndpointResponse<T>? reply, string url, Action<T?, LeaderboardV2ServerError?>? handler) where T : class
    {
        if (reply is { Success: true })
        {
            handler?.Invoke(reply.response, null);
            return;
        }
        var error = new LeaderboardV2ServerError { errorMsg = reply == null ? "null response" : reply.Exception?.Message ?? "" };
        HOKU.Error($"[LB V2] Error:{error.errorMsg} for {url}", HOKU.Topic.LEADERBOARD_V2);
        handler?.Invoke(null, error);
    }

    private static UpdateScoreRequest Describe(string leagueId, LeaderboardEventPlayerData data)
    {
        var (player, hasBooster) = (PlayerData.GetPlayerData(), data.IsRsbActiveForLevel() || data.pending);
        var week = LeaderboardV2EventDB.Inst?.GetEventById(data.eventId);
        return new UpdateScoreRequest
        {
            startDate = SecondsOf(week?.Start), endDate = SecondsOf(week?.End), eventGroupId = data.eventId, leagueId = leagueId,
            playerId = player.userId, pointsEarned = data.scoreDelta, facebookId = Services.Of<IFacebookService>().SafeUserId,
            displayName = player.playerName, picId = player.picId, redStarBooster = hasBooster ? RedStarBoosterConfig.Inst?.rsbMultiplier ?? 0 : 0,
            redStarBoosterTimestamp = hasBooster ? data.redStarBoosterTimeStamp : 0,
            jsonData = LeaderboardV2EventDB.Inst is { leaderboardAnalyticsEnabled: true } ? Report(data, player.GetCoins()) : null,
            levelData = data.levelData, endOfWorldLevelData = data.endOfWorldLevelData, resetEndOfWorldLevelData = data.resetEndOfWorldLevelData,
            version = ++version,
        };
    }

    private static long SecondsOf(DateTime? time) => time is { } known ? (known - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerSecond : 0;

    private static Dictionary<string, object> Report(LeaderboardEventPlayerData data, long coins)
    {
        if (data.tokensStart == 0)
            data.tokensStart = coins;
        return new()
        {
            ["eventSpent"] = data.eventSpent, ["appVersion"] = Services.Of<IVexoAppInfo>().AppVersion.ToString(), ["platform"] = "android",
            ["tokenBalance"] = coins, ["tokenHistory"] = "", ["tokensStart"] = data.tokensStart, ["numGamesPlayed"] = data.numGamesPlayed,
            ["numRsbUsed"] = data.numRsbUsed,
        };
    }
}
