/*
 * Runs the prize wheel's full screen: it shows the free or the golden wheel, starts spins and
 * plays the way out. The paid spin's controller reaches it through Inst, and it passes a spin to
 * the matching spinner, raises an event, and tells its own controller when a prize is claimed. An
 * instance gets a controller and bound buttons only if it wins the claim on Sole in OnCreated.
 * Leaving goes through OnExit, whose sequence ends in the exit click, while CloseView hides the
 * screen at once.
 */
using System.Collections;
using static WheelV2ProgressionState;

public interface IWheelV2MainView : IFullScreenView
{
    bool IsActiveAndEnabled { get; }

    void Show(Action? finishedShowingCallback);

    void Show(WheelV2ProgressionState progressionState);

    /// <summary>
    /// Has no effect before the view has its controller, so set it on a created view and before
    /// Show, as the spawner does.
    /// </summary>
    void SetOnViewClosedCallback(Action? action);

    /// <param name="rewardId">The index of the slice.</param>
    /// <param name="onSpinSequenceFinished">Runs when the wheel has stopped and was cheered.</param>
    void StartFreeSpin(int rewardId, Action? onSpinSequenceFinished);

    void OnFreeSpinRestart();

    void OnFreeSpinRewardClaimed();

    /// <inheritdoc cref="StartFreeSpin"/>
    void StartPaidSpin(int rewardId, Action? onSpinSequenceFinished);

    void OnPaidSpinRewardClaimed();

    void CloseView();

    void OnExit();

    void ClickExitButton();
}

/// <summary>The prize wheel's screen: a free wheel, and then a golden one for money.</summary>
[CanUnloadPrefabInstance]
public class WheelV2MainView : AwaitedScreenView, IWheelV2MainView
{
    public BetterButton? goButton;
    public BetterButton? infoButton;
    public BetterButton? continueButton;
    public BetterButton? exitButton;
    public BetterButton? openExitButton;

    /// <summary>Leaves without another question.</summary>
    public BetterButton? declineButton;
    public GameObject? freeCelebrationGroup;
    public GameObject? freeJackpotCelebrationGroup;
    public GameObject? paidCelebrationGroup;
    public GameObject? paidJackpotCelebrationGroup;
    public WheelV2SpinReadyBaseView? freeSpinReadyView;
    public WheelV2SpinReadyBaseView? paidSpinReadyView;

    public EventCallback onTransitionToPaidWheel = new();
    public EventCallback onFreeSpinRestart = new();
    public EventCallback onFreeSpinStart = new();
    public EventCallback onPaidSpinStart = new();
    public EventCallback onRewardClaimed = new();
    public EventCallback onExit = new();
    public EventCallback onClose = new();
    public EventCallback onStartFromStateFreeSpinAvailable = new();
    public EventCallback onStartFromStatePremiumSpinOffering = new();
    public EventCallback onStartFromStatePremiumRewardsAvailable = new();

    public WheelV2WheelSpinner? freeWheelSpinner;
    public WheelV2WheelSpinner? paidWheelSpinner;

    /// <summary>
    /// Stays null in an instance that does not win the claim in OnCreated, which is why the public
    /// methods reach it with a null check.
    /// </summary>
    private IWheelV2MainController? _controller;
    /// <summary>
    /// Set by the open button and cleared only by the continue button; ClickExitButton reads it to
    /// choose which of the two to press.
    /// </summary>
    private bool _exitPanelOpened;

    public static IWheelV2MainView? Inst => Sole<WheelV2MainView>.Inst;

    protected override GameStateMachine.State GameState => GameStateMachine.State.WheelV2;

    public static void LoadAndCall(Action<WheelV2MainView?> action, bool callOnFailure, bool activityIndicator) =>
        Sole<WheelV2MainView>.Use(action, callOnFailure, activityIndicator);

    public override void Show(Action? finishedShowingCallback)
    {
        base.Show(finishedShowingCallback);
        onStartFromStateFreeSpinAvailable.Invoke();
    }

    public void Show(WheelV2ProgressionState progressionState)
    {
        Show();
        if (progressionState is PremiumSpinOfferingNotShown or PremiumRewardsAvailable)
            onStartFromStatePremiumSpinOffering.Invoke();
        else
            onStartFromStateFreeSpinAvailable.Invoke();
        if (progressionState == PremiumRewardsAvailable)
            onStartFromStatePremiumRewardsAvailable.Invoke();
    }

    public void SetOnViewClosedCallback(Action? action) => _controller?.SetOnViewClosedCallback(action);

    public void StartFreeSpin(int rewardId, Action? onSpinSequenceFinished)
    {
        const int smallestPrize = WheelV2SyncDataService.WheelSlices;
        Celebrate(rewardId, freeCelebrationGroup, freeJackpotCelebrationGroup, paidCelebrationGroup, paidJackpotCelebrationGroup);
        // Slice 8, the highest index, keeps the group active but turns its children off, so a free
        // spin on it shows none of them; any other index turns them on again after an earlier
        // spin.
        foreach (var child in freeCelebrationGroup.OrNull()?.Transform.Children ?? [])
            child.GameObject.SetActive(rewardId != smallestPrize);
        freeWheelSpinner?.StartSpinning(rewardId, onSpinSequenceFinished);
        onFreeSpinStart.Invoke();
    }

    public void OnFreeSpinRestart() => onFreeSpinRestart.Invoke();

    public void OnFreeSpinRewardClaimed()
    {
        onTransitionToPaidWheel.Invoke();
        _controller?.OnFreeSpinRewardClaimed();
    }

    public void StartPaidSpin(int rewardId, Action? onSpinSequenceFinished)
    {
        Celebrate(rewardId, paidCelebrationGroup, paidJackpotCelebrationGroup, freeCelebrationGroup, freeJackpotCelebrationGroup);
        paidWheelSpinner?.StartSpinning(rewardId, onSpinSequenceFinished);
        onPaidSpinStart.Invoke();
    }

    public void OnPaidSpinRewardClaimed()
    {
        onRewardClaimed.Invoke();
        _controller?.OnPaidSpinRewardClaimed();
    }

    public void CloseView() => Hide();

    public void OnExit()
    {
        onExit.Invoke();
        // The sequence is only created here and handed over; it is the controller's to run, and
        // without a controller it does not start.
        _controller?.OnExit(DoExit());
    }

    /// <summary>Back opens the question whether to leave, and answers it with staying.</summary>
    public void ClickExitButton() => (_exitPanelOpened ? continueButton : openExitButton).OrNull()?.Press();

    protected override void OnCreated()
    {
        base.OnCreated();
        // A second instance stops here, before it has a controller, buttons or the ExitClicked
        // handler.
        if (!Sole<WheelV2MainView>.Claim(this))
            return;
        _controller = CreateController();
        Bind(goButton, _controller.OnLetsGoButton);
        Bind(infoButton, OpenInfo);
        Bind(openExitButton, () => _exitPanelOpened = true);
        Bind(continueButton, () =>
        {
            _exitPanelOpened = false;
            _controller.OnContinueButton();
        });
        Bind(exitButton, _controller.OnExitButton);
        Bind(declineButton, () =>
        {
            _controller.OnExitButton();
            OnExit();
        });
        ExitClicked += CloseView;
        MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ExitClicked -= CloseView;
        // Hiding reports the close in OnDidFinishHide already, so a screen that is hidden and then
        // destroyed reports it twice, and the controller has to bear that.
        if (Sole<WheelV2MainView>.Leave(this))
            _controller?.OnViewClosed();
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        _controller?.OnViewShow();
    }

    protected override void OnDidFinishShow()
    {
        RunShowFinishedCallbackOnce();
        base.OnDidFinishShow();
    }

    protected override void OnDidFinishHide()
    {
        _controller?.OnViewClosed();
        base.OnDidFinishHide();
    }

    private WheelV2MainController CreateController() => Services.Make<WheelV2MainController>(this, HardwareEventUtils, Jukebox.InstNoCreate);

    private void OpenInfo()
    {
        _controller!.OnInfoButton();
        // Only the face that is active takes the back button, so that back presses the exit button
        // of the info panel the player sees.
        foreach (var view in new[] { freeSpinReadyView, paidSpinReadyView })
            if (view.Exists() && view.IsActiveAndEnabled)
                view.InfoPanelOpened();
    }

    /// <summary>What comes next begins while the wheel still goes.</summary>
    private IEnumerator DoExit()
    {
        // The close callback runs before the exit click: after a wait of 1.1 come the callback and
        // onClose, and the click follows 0.9 later, 2.0 in all.
        yield return 1.1f;
        _controller!.CallOnCloseCallback(PreviousGameState);
        onClose.Invoke();
        yield return 0.9f;
        OnExitClicked();
    }

    private static void Bind(BetterButton? button, Action action) => button?.onClicked.Add(action);

    /// <summary>
    /// Sets all four groups on each spin, so nothing of an earlier spin stays on. Index 0 is the
    /// jackpot: a free spin on 0 turns on the free jackpot group alone, and one on 3 the usual free
    /// group alone.
    /// </summary>
    private static void Celebrate(int rewardId, GameObject? usual, GameObject? jackpot, params ReadOnlySpan<GameObject?> others)
    {
        foreach (var group in others)
            group.OrNull()?.SetActive(false);
        usual.OrNull()?.SetActive(rewardId != 0);
        jackpot.OrNull()?.SetActive(rewardId == 0);
    }
}
