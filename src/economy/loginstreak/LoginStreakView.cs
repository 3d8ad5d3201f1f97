using System.Collections;
using System.Globalization;

/// <summary>
/// The daily gift: crates on a belt, one for each day, and the dog who stands on today's. The server pays as soon as the screen opens, so whatever
/// closes it takes nothing away.
/// </summary>
[CanUnloadPrefabInstance]
public partial class LoginStreakView : UIBaseController, ILoginStreakView
{
    public const string postErrorTitle = "SORRY!";
    public const string postErrorMessage =
        "We had a problem checking you in for your reward, Please come back later today to collect and keep your streak active!";

    private const float LoadingPatience = 3;

    public static LoginStreakView? Inst => Sole<LoginStreakView>.Inst;
    public static bool TriggerDipsOnHideFinished = true;

    /// <summary>What brings up offers once the screen has gone.</summary>
    public static DIPSTriggerType DipsTriggerAfterHide = DIPSTriggerType.NONE;
    public static Action? OnLoginStreakViewHide;

    public static float unloadDelaySeconds = 2;

    public Label? recordStreak_text;

    /// <summary>In the order of the belt, which runs from right to left.</summary>
    public LoginStreakBonusItem[] dailyBonusItemControllers = [];
    public SpinFXTimed[] rotaters = [];
    public GameObject? nextCollectTimeObj;
    public Label? nextCollectTimeText_tmp;
    public Label? future_milestoneDay_text;
    public Label? future_milestoneDay_rewardText;
    public SingleRewardView? milestoneRewardView;
    public GameObject? collectButtonObj;
    public Animator? beltAnimator;
    public GameObject? zuvObj;
    public Animator? zuvAnimationPlayer;
    public Transform block1Transform = null!;
    public Transform block2Transform = null!;
    public Transform block3Transform = null!;
    public Transform block4Transform = null!;
    public Transform block2ZuvTransform = null!;
    public LoginStreakBonusItem? block1ItemCtrl;
    public LoginStreakBonusItem? block2ItemCtrl;
    public LoginStreakBonusItem? block3ItemCtrl;
    public GameObject? missedRewardsTxtObj;
    public GameObject? startDustFx;
    public GameObject? infoBubble;

    private LoginStreakController loginStreakController = null!;
    private LoginStreakRewardVisuals loginStreakRewardVisuals = null!;
    private ClickLock collecting = null!;
    private CoroutineHandle? unloadCoro;
    private bool succesPostOnShow;

    /// <summary>The day as it was when the screen came. Once its reward is claimed, the controller knows it as an old one.</summary>
    private StreakType dayType;

    public enum BlockType
    {
        FIRST = 0,
        SECOND = 1,
        THIRD = 2,
        FOURTH = 3,
    }

    private bool IsNewBonusDayView => dayType == StreakType.NEW_BONUS_DAY;

    private BetterButton? CollectButton => collectButtonObj.OrNull()?.GetComponent<BetterButton>();

    public static bool IsViewShowing() => Inst.OrNull()?.IsShowing() == true;

    public static void RegisterViewHideAction(Action callback) => OnLoginStreakViewHide = callback;

    public static void LoadAndCall(Action<LoginStreakView?> action, bool callOnFailure, bool activityIndicator) =>
        Sole<LoginStreakView>.Use(action, callOnFailure, activityIndicator);

    /// <param name="action">Answers with what is to be waited for.</param>
    public static IEnumerator DoLoadAndCall(Func<LoginStreakView?, CoroutineHandle?> action, bool callOnFailure, bool activityIndicator)
    {
        var isLoaded = false;
        CoroutineHandle? waited = null;
        PrefabInstance.UseType<LoginStreakView>(static () => Inst.Exists(), () =>
        {
            isLoaded = true;
            if (Inst.Exists() || callOnFailure)
                waited = action(Inst.OrNull());
        }, true, activityIndicator);
        for (var elapsed = 0f; !isLoaded && elapsed < LoadingPatience; elapsed += Clock.RealDelta)
            yield return null;
        yield return waited;
    }

    public bool IsShowing() => panel is { ActiveInHierarchy: true };

    public void OnCollectButtonClick() => loginStreakController.OnCollectButtonClick();

    /// <summary>Once for each showing, and not before the dog has arrived.</summary>
    public void StartCollectButtonSequence()
    {
        if (CollectButton is not { Interactable: true, GameObject.ActiveInHierarchy: true } || !collecting.TryLock())
            return;
        loginStreakController.RemoveEventForBackButtonToCollect();
        loginStreakController.PauseBackButton();
        UpdateMgr.Inst.StartSequence(GameObject, DoCollectButtonSequence());
    }

    public void UpdateNextCollectTimer(LoginStreakModel? model)
    {
        if (model is { nextCollectTime: >= 1 })
            UpdateMgr.Inst.StartSequence(GameObject, DoCountDown(DateTimeOffset.FromUnixTimeSeconds(model.nextCollectTime).UtcDateTime));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<LoginStreakView>.Claim(this))
            return;
        MainCanvas?.WorldCamera = Camera.Main;
        loginStreakController = Locator.Inst.GetRequiredService<LoginStreakController>();
        loginStreakRewardVisuals = Locator.Inst.GetRequiredService<LoginStreakRewardVisuals>();
        loginStreakController.RegisterView(this);
        collecting = new ClickLock(CollectButton);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (Sole<LoginStreakView>.Leave(this))
            loginStreakController.UnregisterView();
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        collecting.Unlock();
        InitializeLoginStreak();
        unloadCoro?.Stop();
        loginStreakController.OnDidStartShow();
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        loginStreakController.OnDidFinishShow();
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        Services.Of<ILorvaneNotificationOptInManager>().TryTriggerOptInDialog("login_streak");
    }

    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        // A chest that opens after the screen brings up the offers itself.
        if (TriggerDipsOnHideFinished && !isChestOpening)
            DIPSCfg.Inst?.Trigger(DipsTriggerAfterHide, "", "", false, null);
        OnLoginStreakViewHide?.Invoke();
        loginStreakController.OnDidFinishHide();
    }

    protected override void UnloadPrefabInstance()
    {
        GameObject.SetActive(false);
        unloadCoro = UpdateMgr.Inst.DelayedCall(unloadDelaySeconds, base.UnloadPrefabInstance);
    }

    private void InitializeLoginStreak()
    {
        if (loginStreakController.LoginStreakModel is not { bonusDays: { } days } model)
        {
            HOKU.Error("LoginStreakView => InitializeLoginStreak => LoginStreak Model is Null", HOKU.Topic.LOGIN_STREAK);
            Hide();
            return;
        }
        isChestOpening = false;
        ShowNextMilestone(days.LastOrDefault());
        recordStreak_text.OrNull()?.Text = model.recordStreak.ToString(CultureInfo.InvariantCulture);
        dayType = loginStreakController.BonusDayType;
        if (IsNewBonusDayView)
            InitializeNewBonusDay(model);
        else if (dayType == StreakType.MISSED_BONUS_DAY)
            InitializeMissedBonusDay(model);
        SendEvent("show", model.recordStreak);
        succesPostOnShow = false;
        loginStreakController.SendNetworkPostForRewardCollect(success => succesPostOnShow |= success);
    }

    private void ShowNextMilestone(LoginStreakDay? day)
    {
        if (day == null)
            return;
        future_milestoneDay_text.OrNull()?.Text = day.day.ToString(CultureInfo.InvariantCulture);
        if (loginStreakController.GetRewardItemForRewardId(day) is not { } reward)
            return;
        future_milestoneDay_rewardText.OrNull()?.Text = reward.DisplayText(useIcon: false, useItemName: true, hideAmountIf1: true);
        milestoneRewardView.OrNull()?.SetReward(reward, RewardMaterialSetting.Normal);
    }

    private void SendEvent(string name, int record)
    {
        var day = loginStreakController.CurrentBonusStreakDay;
        UIAnalyticHelper.SendLegacyUIEvent("login_streak", name, day?.day.ToString(CultureInfo.InvariantCulture),
            loginStreakController.GetRewardTextForRewardId(day) ?? "", dayType.ToString(), record, 0,
            day?.isMilestone == true ? "milestoneDay" : "normalDay");
    }

    private IEnumerator DoCountDown(DateTime end)
    {
        nextCollectTimeObj.OrNull()?.SetActive(true);
        while (Inst.Exists())
        {
            var left = CurrentTime.Now() - end;
            nextCollectTimeText_tmp.OrNull()?.Text = $"{Math.Abs(left.Hours)}:{Math.Abs(left.Minutes):00}:{Math.Abs(left.Seconds):00}";
            yield return 1f;
        }
    }
}
