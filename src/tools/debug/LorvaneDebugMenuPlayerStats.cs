#if DEBUG
using System.Globalization;

/// <summary>How much the player plays, as the backend last worked it out.</summary>
public sealed class LorvaneDebugMenuPlayerStats
{
    /// <summary>A refresh has changed the numbers on purpose.</summary>
    public event Action? OnStatChangePush;

    public PlayerStatsData? PlayerStats { get; private set; }

    public string PlayerActivenessPercent { get; private set; } = "";

    public List<int> MovingAvgWindow { get; private set; } = [];

    public bool IsNewClubPlayer { get; private set; }

    public long PlayerMMR { get; private set; }

    public int PlayerMaxLeagueId { get; private set; } = -1;

    public DateTime LastDayDate { get; private set; }

    public void Refresh(Action<PlayerNetwork.Result>? handler = null, bool getPlayerAvgGamesStats = true, bool resetPlayerMovingAverage = false,
        int debugGamesPlayedCount = 0, int debugDaysToAdvance = 0)
    {
        var changeRequested = debugGamesPlayedCount != 0 || debugDaysToAdvance != 0 || resetPlayerMovingAverage;
        PlayerNetwork.Inst.Debug_PostPlayerMovingAverage(Finish, getPlayerAvgGamesStats, resetPlayerMovingAverage, debugGamesPlayedCount, debugDaysToAdvance);

        void Finish(PlayerNetwork.Result result)
        {
            if (result == PlayerNetwork.Result.SUCCESS && Read(PlayerData.GetPlayerData().playerStatsData) && changeRequested)
                OnStatChangePush?.Invoke();
            handler?.Invoke(result);
        }
    }

    /// <summary>False if there are none. The share of active days is cut to two decimals in the player's record, too.</summary>
    internal bool Read(PlayerStatsData? stats)
    {
        PlayerStats = stats;
        if (stats == null)
            return false;
        if (DateTime.TryParse(stats.lastWindowDay, CultureInfo.InvariantCulture, out var day))
            LastDayDate = day;
        // In decimals, as 0.29 times 100 is less than 29 otherwise.
        stats.playerActivenessPercent = (double)(Math.Truncate((decimal)stats.playerActivenessPercent * 100) / 100);
        PlayerActivenessPercent = $"{stats.playerActivenessPercent}";
        MovingAvgWindow = stats.movingAvgGamesWindow ?? [];
        (IsNewClubPlayer, PlayerMMR, PlayerMaxLeagueId) = (stats.isNewClubPlayer, stats.playerMMROfLastTwoEvents, stats.playerMaxleagueId);
        return true;
    }
}
#endif
