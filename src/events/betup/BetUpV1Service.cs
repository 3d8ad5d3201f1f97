using static LorvaneActiveGameInfo;

/// <summary>Raised bets in the levels of a seasonal event: entry, undo, more cards and the event's points all grow with them.</summary>
public sealed class BetUpV1Service(IBetUpV1CfgDBWrapper _eventDB, IBetUpSyncNamespace _syncData, IGameModeManager _gameModeMgr, ITimeUtils _timeUtils)
    : IBetUpV1Service, IPredictableFeature
{
    private MultiplierTier? _selectedMultiplierTier;

    public bool IsFeatureEnabled => _eventDB.IsEnabled;

    public bool ShouldMultiplyCoins => Current?.multiplyCoins == true;

    private BetUpV1Event? Current => _eventDB.IsEnabled ? Array.Find(_eventDB.GetAllEvents(), static one => one.IsActive()) : null;

    public BetupTheme GetTheme(IBetupEvent? betupEvent) => BetUpServiceSelector.ThemeOf(betupEvent);

    public IBetupEvent? GetCurEventFromCalendar() => Current;

    public IBetupEvent? GetSoonEventFromCalendar(IPredictableFeatureLeeway? leeway) =>
        _eventDB.IsEnabled ? Array.Find(_eventDB.GetAllEvents(), one => one.IsActiveSoon(leeway?.Time ?? TimeSpan.Zero)) : null;

    public bool IsFeatureActiveOrWillBeSoon(IPredictableFeatureLeeway? leeway) => GetSoonEventFromCalendar(leeway) != null;

    public MultiplierTier[] GetMultiplierTiers(string multiplierTierId) => _eventDB.GetMultiplierTiers(multiplierTierId);

    public int GetCurMultiplier() => CanShowBetup() ? Math.Max(1, _selectedMultiplierTier?.multiplier ?? 1) : 1;

    public void SetSeletedMultiplierTier(int tier)
    {
        if (Current is { } current && GetMultiplierTiers(current.multiplierTierId).ElementAtOrDefault(tier - 1) is { } chosen)
            _selectedMultiplierTier = chosen;
    }

    public bool CanShowBetup() =>
        _gameModeMgr.GetGameTypeFromGameMode() == LorvaneGameType.SeasonalEvent && Current is { id.Length: > 0 } current && current.id == _syncData.OptInEventId;

    public void OptInCurEvent()
    {
        if (Current is not { id.Length: > 0 } current || current.id == _syncData.OptInEventId)
            return;
        _syncData.SetOptInEvent(current.id);
        _syncData.SetOptInTime(_timeUtils.NowUTC);
    }

    public void TriggerBetupDips()
    {
        if (Current is not { dipsCampaignId.Length: > 0 } current)
            return;
        DIPSCfg.Inst?.GetCampaignByID(current.dipsCampaignId)?.TriggerPopup(DIPSTriggerType.NONE, false, false, true);
        OptInCurEvent();
    }

    public string GetBetupMultiplierForAnalytics() => CanShowBetup() ? $"betup{GetCurMultiplier()}" : "";

    public void SetPlayTime() => _syncData.SetLastPlayedTime(_timeUtils.NowUTC);

    public bool IsLongEnoughSinceLastPlayed(TimeSpan timeSpan) => _timeUtils.NowUTC - _syncData.LastPlayedTimeUtc > timeSpan;
}
