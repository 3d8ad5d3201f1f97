/// <summary>The card of an event with one quest: how far it is, and what it pays.</summary>
public interface IHubEventQuestDisplayView : IHubOptInCardView
{
    void UpdateReward(string rewardId);

    void UpdateProgressMeter(int current, int target);

    void SetQuest(string title, string task);
}

public class HubEventQuestDisplayView : HubOptInCardView, IHubEventQuestDisplayView
{
    public SingleRewardView? RewardView;
    public ProgressMeterController? ProgressMeter;

    public Label? Title;
    public Label? Description;

    public void UpdateReward(string rewardId) => RewardView.ShowReward(rewardId);

    public void UpdateProgressMeter(int current, int target) => ProgressMeter.OrNull()?.AnimateProgressBar(current, target, 0, true, true);

    public void SetQuest(string title, string task)
    {
        Title.OrNull()?.Text = Text.Inst.TranslateIfContains(title);
        Description.OrNull()?.Text = task;
    }
}

public sealed class HubEventQuestDisplayController(IAnnouncementCfgCollection announcementCollection, IQuestDisplaySnapshotManager questSnapshotManager,
    IEventHubMessenger eventHubMessenger, IEventHubFeatureConfig hubFeatureConfig, IGoalSyncNamespace goalSyncNamespace, IDIPSCfg dipsCfg,
    HubEventQuestDisplayButtonController buttonController, IEventHubTicker ticker, ITimeUtils timeUtils, IEventHubAnalytics analytics,
    IGameStateMachine gameStateMachine, ITextWrapper allText, ITimerTextUtils timerTextUtils, ILorvaneApp lorvaneApp)
    : SingleQuestEventCardController<IHubEventQuestDisplayView>(announcementCollection, questSnapshotManager, eventHubMessenger, hubFeatureConfig,
        goalSyncNamespace, dipsCfg, ticker, timeUtils, analytics, gameStateMachine, allText, timerTextUtils, lorvaneApp)
{
    protected override void UpdateVisualsOnView(IEventQuestHubConfig config)
    {
        _view!.UpdateProgressImage(config.ProgressImageUrl);
        _view.SetQuest(questSnapshot!.infoBubbleTitle, questSnapshot.questTitle);
        _view.UpdateReward(questSnapshot.rewardId);
        _view.UpdateProgressMeter(Math.Min(questSnapshot.current, questSnapshot.target), questSnapshot.target);
    }

    protected override void InitAndUpdateButtonController()
    {
        buttonController.Init(questSnapshot, _view!, this);
        buttonController.Update();
    }

    protected override void UpdateButtons() => buttonController.Update();

    protected override void _OnEventInProgressInited(IEventQuestHubConfig config)
    {
    }

    protected override void OnCenteringChanged(bool isCentered)
    {
        base.OnCenteringChanged(isCentered);
        if (isCentered)
            GiveUpIfMissed();
    }

    protected override void ViewDestroyed()
    {
        base.ViewDestroyed();
        buttonController.ViewDestroyed();
    }
}

public sealed class HubEventQuestDisplayButtonController(ILorvaneApp lorvaneApp, QuestRewardGiver rewards, IGameStateMachine gameStateMachine,
    IEventHubProgressController progressScreen, IEventHubAnalytics eventHubAnalytics, IEventHubMessenger hubMessenger, IProgressionRide progressionRide,
    IEventHubFeatureConfig eventHubFeatureConfig, IZuvsTreasure zuvsTreasure, IEventHubMainController mainScreen, IEndOfWorldManager endOfWorldManager)
    : HubCardButtonControllerBase<IHubEventQuestDisplayView>(lorvaneApp, gameStateMachine, progressScreen, eventHubAnalytics, hubMessenger, progressionRide,
        eventHubFeatureConfig, zuvsTreasure, mainScreen, endOfWorldManager)
{
    private bool IsOpen => snapshot is { isComplete: false } && !IsQuestExpired();

    public override void Update() => UpdateSharedButtons();

    protected override bool ShouldShowGoButton() => IsOpen && IsOnEventHubMain;

    protected override bool ShouldShowContinueButton() => IsOpen && IsOnProgressScreen;

    protected override bool ShouldShowCollectButton() => snapshot?.isComplete == true;

    protected override bool ShouldShowDismissButton() => snapshot is { isComplete: false } && IsQuestExpired() || snapshot is { isComplete: true, isRewarded: true };

    protected override void OnCollectClicked()
    {
        if (snapshot is not { isComplete: true } quest)
            return;
        if (quest.GetTimedGoalData()?.IsRewarded == true)
        {
            view.Dismiss();
            return;
        }
        if (!rewards.TryGive(quest, view.Dismiss, null))
            return;
        if (progressionRide.IsCurrentRide(quest.goalId))
            progressionRide.ClearRide();
    }
}
