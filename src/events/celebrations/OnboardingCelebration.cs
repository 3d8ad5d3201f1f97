/// <summary>
/// Celebrates the end of onboarding and names up to two rewards. The spawner starts the shared show
/// sequence with ShowRewards as its callback, which runs right after the view's Show call, finds
/// the rewards through the onboarding config and hands them to the view's labels. The view makes
/// the controller that handles the back button and the show and close reports, and sends a separate
/// FTUE event when its show has finished.
/// </summary>
public interface IOnboardingCelebrationView : IIslandCelebrationView;

public interface IOnboardingCelebrationAnalytics
{
    void SendShowEvent();

    void SendCloseEvent();
}

public class OnboardingCelebrationAnalytics : IOnboardingCelebrationAnalytics
{
    private const string UI_NAME = "celebration_onboarding";

    public void SendShowEvent() => UIAnalyticHelper.SendLegacyUIEvent(UI_NAME, "show");

    public void SendCloseEvent() => UIAnalyticHelper.SendLegacyUIEvent(UI_NAME, "close");
}

/// <summary>The end of the island on which new players begin, with what they get for it.</summary>
[CanUnloadPrefabInstance]
public class OnboardingCelebrationView : IslandCelebrationView, IOnboardingCelebrationView
{
    public static OnboardingCelebrationView? Inst => Sole<OnboardingCelebrationView>.Inst;

    /// <summary>How the same template looks at the end of any other island.</summary>
    [OptionalReference]
    public GameObject? regularIslandCompletePanel;
    public Label? onboardingRewardTextOne;
    public Label? onboardingRewardTextTwo;

    public static void LoadAndCall(Action<OnboardingCelebrationView?> action, bool callOnFailure, bool activityIndicator) =>
        Sole<OnboardingCelebrationView>.Use(action, callOnFailure, activityIndicator);

    public void SetRewardTextForOnboardingIslandCompletion(List<RewardItem> rewards)
    {
        // Zip pairs by position and stops at the shorter side: with one reward only the first
        // label is written and the second keeps its text, and a third reward would be dropped.
        foreach (var (text, reward) in new[] { onboardingRewardTextOne, onboardingRewardTextTwo }.Zip(rewards))
            text.OrNull()?.Text = reward.DisplayText(useIcon: false, useItemName: true);
    }

    protected override IslandCelebrationController NewController() => new OnboardingCelebrationController(this,
        Services.Of<IUiFullScreenManager>(), HardwareEventUtils, Services.Of<IOnboardingCelebrationAnalytics>());

    protected override void OnCreated()
    {
        if (!Sole<OnboardingCelebrationView>.Claim(this))
            return;
        // The template serves both kinds of island, so the regular panel is switched off here, and
        // only by the instance that won the claim.
        regularIslandCompletePanel.OrNull()?.SetActive(false);
        base.OnCreated();
    }

    protected override void OnDidFinishShow()
    {
        // Sent in addition to the controller's show report, which goes out earlier, when the show
        // starts. Without an onboarding config the timer id is sent as an empty text.
        FTUEAnalyticHelper.SendEventForParams(new OnboardingIslandCompleteCelebrationShowFTUEEventParams(
            LorvaneOnboardingConfig.Inst?.introIslandCompleteFreeplayTimerId ?? ""));
        base.OnDidFinishShow();
    }
}

public class OnboardingCelebrationController(IOnboardingCelebrationView view, IUiFullScreenManager uiPerformanceManager,
    IHardwareEventUtils hardwareUtils, IOnboardingCelebrationAnalytics _analytics)
    : IslandCelebrationController(view, BACK_EVENT_CONTEXT, uiPerformanceManager, hardwareUtils)
{
    public const string BACK_EVENT_CONTEXT = "onboarding_celebration";

    protected override void SendShowEvent() => _analytics.SendShowEvent();

    protected override void SendCloseEvent() => _analytics.SendCloseEvent();
}

public class OnboardingCelebrationSpawner(IUpdateMgrService updateMgr) : IslandCelebrationSpawner<OnboardingCelebrationView>(updateMgr)
{
    /// <summary>
    /// Asks no feature flag and returns a handle each time, so whether to celebrate has to be
    /// decided before this call.
    /// </summary>
    public CoroutineHandle ShowOnboardingCelebrationView() => StartShowing(ShowRewards);

    protected override void LoadAndCall(Action<OnboardingCelebrationView?> action, bool callOnFailure, bool activityIndicator) =>
        OnboardingCelebrationView.LoadAndCall(action, callOnFailure, activityIndicator);

    private static void ShowRewards(OnboardingCelebrationView view)
    {
        // The order of the ids sets the labels: the freeplay timer first, the coins second. Each
        // id gives at most its first reward, and an id without rewards leaves no gap, so if the
        // timer has none the coins move up to the first label. Without a config the labels keep
        // their text.
        if (LorvaneOnboardingConfig.Inst is { } onboarding)
            view.SetRewardTextForOnboardingIslandCompletion([.. new[] { onboarding.introIslandCompleteFreeplayTimerId, onboarding.introIslandCompletionCoinRewardId }
                .SelectMany(static id => RewardCfgDB.Inst.GetRewards(id, unwrapRandomItems: true).Take(1))]);
    }
}
