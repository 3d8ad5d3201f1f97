/// <summary>Sets the player's league right after the group in which the server has put him. It rests until somebody switches it on.</summary>
public static class LeaderboardV2CurLeagueFix
{
    public static bool ShouldTryFix;

    public static void EnsureCurLeagueIsRealLeague(LeaderboardV2SyncData syncData)
    {
        if (!ShouldTryFix || string.IsNullOrEmpty(syncData.bucketId.Data))
            return;
        var (known, real) = (syncData.CurLeagueId, syncData.bucketId.Data.Split('-')[^1]);
        if (known == real)
            return;
        TempAnalyticHelper.SendTempAnalytic("rsl_cur_league_fix", known, real);
        syncData.CurLeagueId = real;
        syncData.Flush(null);
    }
}
