using System.Collections;

/// <inheritdoc cref="BetupV2MainController"/>
[CanUnloadPrefabInstance]
public class BetupV2MainView : BetupV2ScreenView, IBetupV2MainView
{
    private const float CountingDelay = 1.5f;
    private const float Tick = 0.1f;

    /// <summary>The balloon has long gone by then.</summary>
    private const float LongestEnter = 5;

    public Label? totalPointsTxt;
    public BetupV2MainMeterView? meterView;
    public GameObject? nextTable;
    public Label? islandName;
    public Image? islandImg;

    private BetupV2MainController _controller = null!;
    private BackButtonGuard? enterGuard;
    private CoroutineHandle? counting;

    public static BetupV2MainView? Inst => Sole<BetupV2MainView>.Inst;

    protected override GameStateMachine.State GameState => GameStateMachine.State.BetUpV2Main;

    protected override bool CanBeTouched => enterGuard == null;

    public static void LoadAndCall(Action<BetupV2MainView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<BetupV2MainView>.Use(action, callOnFailure, activityIndicator);

    public void ClearSource() => Source = "";

    public void SetRewardsMeter(float meterBefore, float meterAfter, List<BetupV2Reward> rewards, bool overview) =>
        meterView?.Build(rewards, meterBefore, meterAfter, overview);

    public void SetPointsEarned(int beforePoints, int afterPoints)
    {
        Write(beforePoints);
        counting?.StopIncludingAllWaitHandles();
        counting = UpdateMgr.Inst.StartSequence(GameObject, Count());

        IEnumerator Count()
        {
            yield return CountingDelay;
            yield return CountingText.Run(Write, beforePoints, afterPoints, 1, 1);
        }

        void Write(int points) => totalPointsTxt?.Text = points.Grouped();
    }

    public void ShowLocation(IslandInfo? island)
    {
        nextTable?.SetActive(island != null);
        islandName?.Text = island?.islandName ?? "";
        islandImg?.Sprite = island?.islandSprite;
    }

    /// <summary>A prize without a mark on the mast is paid all the same.</summary>
    public void PlayRewardCollected(int rewardPoints, Action onFinish)
    {
        if (meterView?.GetRewardViewByPoints(rewardPoints) is { } prize)
            prize.PlayCheckmark(onFinish);
        else
            onFinish();
    }

    /// <summary>The balloon takes the player along, and the screen goes with it.</summary>
    public void PlayEnterIslandAnim()
    {
        enterGuard = new BackButtonGuard(HardwareEventUtils, $"{ScreenKey}.Enter");
        enterGuard.Pause();
        AnimatorHelper.PlayAnimation(PanelAnimator, "Enter");
        UpdateMgr.Inst.StartSequence(GameObject, Leave());

        IEnumerator Leave()
        {
            for (var time = 0f; time < LongestEnter && !AnimatorHelper.IsAnimationStatePlaying(PanelAnimator, "EnterEnd"); time += Tick)
                yield return Tick;
            UnloadPrefabInstance();
        }
    }

    /// <summary>Wired to the parrot.</summary>
    public void OnClickInfo()
    {
        if (CanBeTouched)
            _controller.OnClickInfoButton("button");
    }

    /// <summary>Wired to the cross.</summary>
    public void OnClickExit()
    {
        if (CanBeTouched)
            OnExitClicked();
    }

    protected override void PressButton() => _controller.OnClickGreenButton();

    protected override void RefreshLater() => _controller.Refresh();

    protected override void OnStoryEnded() => _controller.OnClickInfoButton("initial");

    protected override void OnCreated()
    {
        if (!Sole<BetupV2MainView>.Claim(this))
            return;
        base.OnCreated();
        MainCanvas?.WorldCamera = Camera.Main;
        var service = Services.Of<IBetUpService>().GetBetUpV2()!;
        _controller = new BetupV2MainController(service, new BetupV2LevelLoader(service, Services.Of<IGameModeManager>()), Services.Of<ITimeUtils>(),
            new RewardClaimCenterWrapper(), Services.Of<IGenericDialogManager>(), Services.Of<IUiFullScreenManager>(), HardwareEventUtils);
        _controller.RegisterView(this);
    }

    protected override void OnDestroyed()
    {
        if (!Sole<BetupV2MainView>.Leave(this))
            return;
        enterGuard?.Release();
        base.OnDestroyed();
    }
}
