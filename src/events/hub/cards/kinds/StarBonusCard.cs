/// <summary>
/// Shows progress towards the next star reward on a hub card and chooses the button under it. The
/// card controller fills the meter when its view is registered and again at each refresh. The
/// button controller compares the same star count and target, so that meter and button agree. Both
/// clicks end in the same call on the star button, and a collect also hands over a callback that
/// refreshes the card.
/// </summary>
public class StarBonusCardView : NonGoalCardView;

/// <summary>The gold stars on their way to the next star chest.</summary>
public sealed class StarBonusCardController(IAnnouncementCfgCollection announcementCollection, IEventHubMessenger eventHubMessenger,
    IEventHubFeatureConfig hubFeatureConfig, IDIPSCfg dipsCfg, IEventHubTicker ticker, ITimeUtils timeUtils, IEventHubAnalytics analytics,
    IGameStateMachine gameStateMachine, ITextWrapper allText, ITimerTextUtils timerTextUtils, ILorvaneApp lorvaneApp,
    StarBonusCardButtonController buttonController, IStarRewardsSpecialEventConfig eventCfg, IStarRewardsConfig starRewards, IStarBonusStatsSyncData stars)
    : NonGoalEventCardController<INonGoalCardView>(announcementCollection, eventHubMessenger, hubFeatureConfig, dipsCfg, ticker, timeUtils, analytics,
        gameStateMachine, allText, timerTextUtils, lorvaneApp, buttonController)
{
    public override string AnalyticId => "star_bonus";

    public override void Refresh()
    {
        base.Refresh();
        UpdateProgressMeter();
    }

    /// <summary>
    /// Null stands for an event without an end.
    /// </summary>
    protected override void SetEndDate() => endDate = eventCfg.HasEventEndDate() ? eventCfg.GetEventEndDate() : null;

    protected override string GetCardImageUrl() => eventCfg.GetEventCenterCardUrl(StarBonusBashEventCardVersion.VERSION_1);

    protected override void ViewRegistered()
    {
        base.ViewRegistered();
        UpdateProgressMeter();
    }

    private void UpdateProgressMeter()
    {
        // Without a current reward there is no target, and the meter keeps what it last showed.
        // With one, the view must already be registered.
        if (starRewards.GetCurrentStarReward(true) is { } reward)
            _view!.UpdateProgressMeter(stars.GoldStarCount, reward.TargetStarCount);
    }
}

public sealed class StarBonusCardButtonController(ILorvaneApp lorvaneApp, IGameStateMachine gameStateMachine, IEventHubProgressController progressScreen,
    IEventHubAnalytics eventHubAnalytics, IEventHubMessenger hubMessenger, IProgressionRide progressionRide, IEventHubFeatureConfig eventHubFeatureConfig,
    IEventHubMainController mainScreen, IStarRewardsHudButtonController starButton, IStarRewardsConfig starRewards, IStarBonusStatsSyncData stars,
    IZuvsTreasure zuvsTreasure, IEndOfWorldManager endOfWorldManager)
    : NonGoalEventCardButtonController<INonGoalCardView>(lorvaneApp, gameStateMachine, progressScreen, eventHubAnalytics, hubMessenger, progressionRide,
        eventHubFeatureConfig, mainScreen, zuvsTreasure, endOfWorldManager)
{
    /// <summary>
    /// With a target of 500, 499 stars give false and 500 give true. Without a current reward it is
    /// false.
    /// </summary>
    private bool IsReadyToCollect => starRewards.GetCurrentStarReward(true) is { } reward && stars.GoldStarCount >= reward.TargetStarCount;

    /// <summary>
    /// Go gives way once the target is reached, so it is not shown together with Collect.
    /// </summary>
    protected override bool ShouldShowGoButton() => base.ShouldShowGoButton() && !IsReadyToCollect;

    protected override bool ShouldShowCollectButton() => inited && IsReadyToCollect;

    protected override void OnGoButtonClicked()
    {
        base.OnGoButtonClicked();
        // The hub screen is left before the star button takes over, and no callback is passed.
        mainScreen.ExitScreen("star_bonus");
        starButton.ClaimPreReqRewardOrShowFtue(null, null, null);
    }

    protected override void OnCollectClicked()
    {
        base.OnCollectClicked();
        // The card controller is looked up when the callback runs, not at the click, so a card
        // that is gone by then is skipped.
        starButton.ClaimPreReqRewardOrShowFtue(() => nonGoalEventCardController?.Refresh(), null, null);
    }
}
