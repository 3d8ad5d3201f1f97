// The booster that doubles the red stars.
public partial class LeaderboardEventPlayerData
{
    private bool _rsbActiveForLevel;

    private static bool IsImprovedPreGame => LorvanePreGame.Inst.OrNull() is { preGameImprovement: true };

    public bool IsRedStarBoosterActive() => redStarBoosterTimeStamp >= CurrentTime.Now().Ticks;

    public TimeSpan GetRedStarBoosterTimeRemaining() => new(redStarBoosterTimeStamp - CurrentTime.Now().Ticks);

    /// <summary>It counts through the level that it began with.</summary>
    public bool IsRsbActiveForLevel() => IsRedStarBoosterActive() || _rsbActiveForLevel;

    public bool IsRsbIndicatorActiveForPregame() =>
        IsRedStarBoosterActive() && RedStarBoosterConfig.Inst is { enableRsbIndicatorOnPregame: true } && IsImprovedPreGame;

    public void SetRsbStatusOnLevelStart() =>
        _rsbActiveForLevel = RedStarBoosterConfig.Inst is { setRsbStatusOnLevelStart: true } && IsImprovedPreGame && IsRedStarBoosterActive();

    public void ResetRsbStatusOnLevelQuit() => _rsbActiveForLevel = false;

    /// <summary>A booster runs on when a new week begins, even in the middle of a level.</summary>
    public void KeepBoosterOf(LeaderboardEventPlayerData? before)
    {
        if (before != null)
            (redStarBoosterTimeStamp, _rsbActiveForLevel) = (before.redStarBoosterTimeStamp, before._rsbActiveForLevel);
    }

    /// <summary>Begins or extends the booster, and tells the server. That may hear of it only at the next visit.</summary>
    /// <param name="isFromLoginStreak">As long as the timer that came with it runs.</param>
    public int AddRedStarBoosterTime(bool isFromLoginStreak)
    {
        numRsbUsed++;
        var duration = RedStarBoosterConfig.Inst?.rsbDuration ?? 0;
        var minutes = isFromLoginStreak ? Math.Max(0, (int)TimerSyncData.Inst.redStarBoosterTimer.TimeRemaining.TotalMinutes) : duration;
        redStarBoosterTimeStamp = Math.Max(redStarBoosterTimeStamp, CurrentTime.Now().Ticks) + minutes * TimeSpan.TicksPerMinute;
        LeaderboardV2Manager.Inst.Save();
        if (!LeaderboardV2SyncData.Inst.PendingResolve && LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData() is { } current)
            LeaderboardV2Network.PostScore(LeaderboardV2SyncData.Inst.CurLeagueId, current, static (player, error) =>
            {
                if (error == null)
                    LeaderboardV2Manager.UpdateMyLBPlayer(player);
            });
        return duration;
    }
}
