/// <inheritdoc cref="BetupV2AnimalSanctuaryMainController"/>
[CanUnloadPrefabInstance]
public class BetupV2AnimalSanctuaryMainView : BetupV2ScreenView, IBetupV2AnimalSanctuaryMainView
{
    public BetupV2AnimalSanctuaryRewardView? meterView;

    private BetupV2AnimalSanctuaryMainController _controller = null!;

    protected override GameStateMachine.State GameState => GameStateMachine.State.BetUpV2AnimalSanctuaryMain;

    public static void LoadAndCall(Action<BetupV2AnimalSanctuaryMainView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<BetupV2AnimalSanctuaryMainView>.Use(action, callOnFailure, activityIndicator);

    public void SetRewardsMeter(List<BetupV2AnimalReward> rewards) => meterView?.CreateRewardMeter(rewards);

    public void MoveJeep(int lastSeenPoints, int totalPoints) => meterView?.MoveJeep(lastSeenPoints, totalPoints);

    protected override void PressButton() => _controller.OnClickGreenButton();

    protected override void RefreshLater() => _controller.Refresh();

    protected override void OnCreated()
    {
        if (!Sole<BetupV2AnimalSanctuaryMainView>.Claim(this))
            return;
        base.OnCreated();
        MainCanvas?.WorldCamera = Camera.Main;
        var service = Services.Of<IBetUpService>().GetBetUpV2()!;
        _controller = new BetupV2AnimalSanctuaryMainController(service, new BetupV2AnimalSanctuaryLevelLoader(service, Services.Of<IGameModeManager>()),
            Services.Of<ITimeUtils>(), new RewardClaimCenterWrapper(), Services.Of<IGenericDialogManager>(), Services.Of<ICardGraphicsSideloadingController>(),
            Services.Of<IUiFullScreenManager>(), HardwareEventUtils, Services.Of<IGameStateMachine>());
        _controller.RegisterView(this);
    }

    protected override void OnDestroyed()
    {
        if (Sole<BetupV2AnimalSanctuaryMainView>.Leave(this))
            base.OnDestroyed();
    }
}
