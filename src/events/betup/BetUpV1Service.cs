using static LorvaneActiveGameInfo;

/// <summary>Raised bets in the levels of a seasonal event: entry, undo, more cards and the event's points all grow with them.</summary>
public sealed class BetUpV1Service(IBetUpV1CfgDBWrapper _eventDB, IBetUpSyncNamespace _syncData, IGameModeManager gameModeMgr, ITimeUtils _timeUtils)
    : BetUpServiceBase<BetUpV1Event>(gameModeMgr), IBetUpV1Service
{
    public override bool IsFeatureEnabled => _eventDB.IsEnabled;

    public bool ShouldMultiplyCoins => FindCurrent()?.multiplyCoins == true;

    protected override IEnumerable<BetUpV1Event> Calendar => _eventDB.IsEnabled ? _eventDB.GetAllEvents() : [];

    public override MultiplierTier[] GetMultiplierTiers(string multiplierTierId) => _eventDB.GetMultiplierTiers(multiplierTierId);

    public override bool CanShowBetup() => IsGameTypeOfEvent && FindCurrent() is { id.Length: > 0 } current && current.id == _syncData.OptInEventId;

    public override void OptInCurEvent()
    {
        if (FindCurrent() is not { id.Length: > 0 } current || current.id == _syncData.OptInEventId)
            return;
        _syncData.SetOptInEvent(current.id);
        _syncData.SetOptInTime(_timeUtils.NowUTC);
    }

    public override void TriggerBetupDips()
    {
        if (FindCurrent() is not { dipsCampaignId.Length: > 0 } current)
            return;
        DIPSCfg.Inst?.GetCampaignByID(current.dipsCampaignId)?.TriggerPopup(DIPSTriggerType.NONE, false, false, true);
        OptInCurEvent();
    }

    public void SetPlayTime() => _syncData.SetLastPlayedTime(_timeUtils.NowUTC);

    public bool IsLongEnoughSinceLastPlayed(TimeSpan timeSpan) => _timeUtils.NowUTC - _syncData.LastPlayedTimeUtc > timeSpan;

    protected override bool IsOwnGameType(LorvaneGameType gameType) => gameType == LorvaneGameType.SeasonalEvent;
}
