/// <summary>The buttons of a bingo's card. One at a time leads on: to the next level, to a prize, or away.</summary>
public abstract class BaseBingoEventCardButtonController<TView>(
    ILorvaneApp lorvaneApp, IGameStateMachine gameStateMachine, IEventHubProgressController progressScreen, IEventHubAnalytics eventHubAnalytics,
    IEventHubMessenger hubMessenger, IProgressionRide progressionRide, IEventHubFeatureConfig eventHubFeatureConfig, IEventHubMainController mainScreen,
    IZuvsTreasure zuvsTreasure, IEndOfWorldManager endOfWorldManager, IBaseBingoEventManager manager, IBaseBingoProgressionController progression,
    IBaseBingoSyncDataService syncData, IBaseBingoEventAnalytics bingoAnalytics)
    : NonGoalEventCardButtonController<TView>(lorvaneApp, gameStateMachine, progressScreen, eventHubAnalytics, hubMessenger, progressionRide,
        eventHubFeatureConfig, mainScreen, zuvsTreasure, endOfWorldManager) where TView : class, IBaseBingoEventCardView
{
    protected override void OnInit()
    {
        hubMessenger.AboutToChangeHubVisibility += UpdateOnAboutToChangeHubVisibility;
        Update();
    }

    protected override void OnViewDestroyed() => hubMessenger.AboutToChangeHubVisibility -= UpdateOnAboutToChangeHubVisibility;

    protected override bool ShouldShowInfoButton() => true;

    protected override bool ShouldShowGoButton() => base.ShouldShowGoButton() && !ShouldShowCollectButton() && !ShouldShowDismissButton();

    protected override bool ShouldShowCollectButton() => progression.IsRewardReadyToCollect() && !progression.AreAllRewardsClaimed();

    protected override bool ShouldShowDismissButton() =>
        cardController?.IsExpired == true && !progression.IsRewardReadyToCollect() || progression.AreAllRewardsClaimed();

    protected override void OnInfoClicked() => manager.ShowThreePanelFtue();

    protected override void OnCollectClicked() => progression.PlayClaimRewardSequence();

    protected override void OnDismissClicked()
    {
        syncData.ResetEventData();
        view.Dismiss();
    }

    protected override void OnGoButtonClicked()
    {
        if (lorvaneApp.CanWinNewLevels())
        {
            GoToNextEventLevel(lorvaneApp.GetFirstUnbeatenTrackAndLevel(), "", null);
        }
        else
        {
            progression.StartRide();
            if (progression.GetNextTrackAndLevel() is { } next)
                GoToNextEventLevel(next, "", null);
        }
        bingoAnalytics.SendGoToAnalytic();
    }

    protected override void OnCenteringChanged(bool isCentered)
    {
        base.OnCenteringChanged(isCentered);
        if (isCentered)
            Update();
    }

    private void UpdateOnAboutToChangeHubVisibility(bool willBeVisible)
    {
        if (willBeVisible)
            Update();
    }
}

public sealed class BingoEventCardButtonController(
    ILorvaneApp lorvaneApp, IGameStateMachine gameStateMachine, IEventHubProgressController progressScreen, IEventHubAnalytics eventHubAnalytics,
    IEventHubMessenger hubMessenger, IProgressionRide progressionRide, IEventHubFeatureConfig eventHubFeatureConfig, IEventHubMainController mainScreen,
    IZuvsTreasure zuvsTreasure, IEndOfWorldManager endOfWorldManager, IBingoEventManager manager, IBingoProgressionController progression,
    IBingoSyncDataService syncData, IBingoEventAnalytics bingoAnalytics)
    : BaseBingoEventCardButtonController<IBingoEventCardView>(lorvaneApp, gameStateMachine, progressScreen, eventHubAnalytics, hubMessenger, progressionRide,
        eventHubFeatureConfig, mainScreen, zuvsTreasure, endOfWorldManager, manager, progression, syncData, bingoAnalytics);

public sealed class BingoV2EventCardButtonController(
    ILorvaneApp lorvaneApp, IGameStateMachine gameStateMachine, IEventHubProgressController progressScreen, IEventHubAnalytics eventHubAnalytics,
    IEventHubMessenger hubMessenger, IProgressionRide progressionRide, IEventHubFeatureConfig eventHubFeatureConfig, IEventHubMainController mainScreen,
    IZuvsTreasure zuvsTreasure, IEndOfWorldManager endOfWorldManager, IBingoV2EventManager manager, IBingoV2ProgressionController progression,
    IBingoV2SyncDataService syncData, IBingoV2EventAnalytics bingoAnalytics)
    : BaseBingoEventCardButtonController<IBingoV2EventCardView>(lorvaneApp, gameStateMachine, progressScreen, eventHubAnalytics, hubMessenger, progressionRide,
        eventHubFeatureConfig, mainScreen, zuvsTreasure, endOfWorldManager, manager, progression, syncData, bingoAnalytics);
