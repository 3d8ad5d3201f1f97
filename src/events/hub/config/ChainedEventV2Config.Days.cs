public partial class ChainedEventV2Config
{
    /// <summary>A started day counts whole.</summary>
    private int DaysLeft => (int)Math.Ceiling(GetRemainingTime().TotalDays);

    public string GetCurrentDayNumForAnalytic()
    {
        // One event more than a board has places shares the last day.
        var days = Events.Length is MAX_EVENTS_TYPE_ONE + 1 or MAX_EVENTS_TYPE_TWO + 1 ? Events.Length - 1 : Events.Length;
        return $" DAY {days - GetRemainingTime().Days}";
    }

    public bool HasPassedEventTimeForStarBonus()
    {
        if (GetRemainingTime() <= TimeSpan.Zero)
            return true;
        var types = ChainedEventsSyncService.Inst.GetEventTypes();
        var place = types.IndexOf(ChainedEventType.Starbonus);
        return types.Count - DaysLeft >= (place < 0 ? types.Count : place + 1);
    }

    /// <summary>Whether the first chest can still be reached.</summary>
    public bool IsEventEligibleForCardCreation() =>
        eventCompleteRewardIndexes is [var first, ..] && (first < 0 || DaysLeft + (HasFollowerOn(DaysLeft) ? 1 : 0) >= first);

    public bool IsEligibleForNewPlayerFlow() =>
        LorvaneOnboardingConfig.Inst is not { } onboarding || !LorvaneOnboardingConfig.IsNewOnboardingPath()
        || Services.Of<ILorvaneApp>().GetUnlockedLevel(0) >= onboarding.dipsFilterMaxLevel;

    /// <summary>Whether steps that need an earlier event begin on a day, counted from the end. Treasure and star days share one.</summary>
    private bool HasFollowerOn(int daysToEnd)
    {
        var (day, hasShared) = (0, false);
        foreach (var one in Events.Reverse())
        {
            var shares = one.eventType is ChainedEventType.Zuvday or ChainedEventType.Starbonus;
            if (!shares || !hasShared)
                day++;
            hasShared |= shares;
            if (one.eventType == ChainedEventType.Sequential && day == daysToEnd && !string.IsNullOrEmpty(one.prereqEventId))
                return true;
        }
        return false;
    }
}
