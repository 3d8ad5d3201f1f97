using static LorvaneActiveGameInfo;

/// <summary>Raised bets, in whatever event: one of its tiers is chosen before a game and stays chosen for the next. A new event begins with a single entry.</summary>
public abstract class BetUpServiceBase<T>(IGameModeManager gameModeMgr) : IBetUpBase, IPredictableFeature where T : BetUpEvent
{
    private MultiplierTier? _selectedMultiplierTier;
    private T? lastActive;

    public abstract bool IsFeatureEnabled { get; }

    /// <summary>None while the feature is off.</summary>
    protected abstract IEnumerable<T> Calendar { get; }

    protected bool IsGameTypeOfEvent => IsOwnGameType(gameModeMgr.GetGameTypeFromGameMode());

    private bool IsInPaidGame => IsGameTypeOfEvent && Services.Of<ILorvaneApp>().IsGameEntryCostPaid();

    public BetupTheme GetTheme(IBetupEvent? betupEvent) =>
        nameof(BetupTheme.AnimalSanctuary).Equals(betupEvent?.ThemeId, StringComparison.OrdinalIgnoreCase) ? BetupTheme.AnimalSanctuary : BetupTheme.Default;

    public IBetupEvent? GetCurEventFromCalendar() => FindCurrent();

    public IBetupEvent? GetSoonEventFromCalendar(IPredictableFeatureLeeway? leeway) =>
        Calendar.FirstOrDefault(one => one.IsActiveSoon(leeway?.Time ?? TimeSpan.Zero) && IsLevelNear(one, leeway));

    public bool IsFeatureActiveOrWillBeSoon(IPredictableFeatureLeeway? leeway) => GetSoonEventFromCalendar(leeway) != null;

    public abstract MultiplierTier[] GetMultiplierTiers(string multiplierTierId);

    public int GetCurMultiplier() => CanShowBetup() ? Math.Max(1, _selectedMultiplierTier?.multiplier ?? 1) : 1;

    public void SetSeletedMultiplierTier(int tier)
    {
        if (FindCurrent() is { } current && GetMultiplierTiers(current.multiplierTierId).ElementAtOrDefault(tier - 1) is { } chosen)
            _selectedMultiplierTier = chosen;
    }

    public abstract bool CanShowBetup();

    public abstract void OptInCurEvent();

    public abstract void TriggerBetupDips();

    public string GetBetupMultiplierForAnalytics() => CanShowBetup() ? $"betup{GetCurMultiplier()}" : "";

    /// <summary>
    /// The first one that runs; a new one forgets the bet of the one before. A game that was paid for is played to its end as it was begun, though the
    /// event may end before.
    /// </summary>
    protected T? FindCurrent()
    {
        if (Calendar.FirstOrDefault(one => one.IsActive() && HasReachedLevel(one)) is not { } active)
            return IsInPaidGame ? lastActive : null;
        if (active.id != lastActive?.id && !IsInPaidGame)
            _selectedMultiplierTier = null;
        return lastActive = active;
    }

    protected abstract bool IsOwnGameType(LorvaneGameType gameType);

    protected virtual bool HasReachedLevel(T betUpEvent) => true;

    protected virtual bool IsLevelNear(T betUpEvent, IPredictableFeatureLeeway? leeway) => true;
}
