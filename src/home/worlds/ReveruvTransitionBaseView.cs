public interface IReveruvTransitionBaseView
{
    void Show(Action? finishedShowingCallback);

    void CloseView();
}

/// <summary>The flight over the clouds from one world to the next. What comes after it closes it.</summary>
public abstract class ReveruvTransitionBaseView : FullScreenView, IReveruvTransitionBaseView
{
    public static readonly string REVERUV_TRANSITION_ANIM_KEY = "reveruv_transition";

    /// <summary>The camera sees nearer things while the plane flies.</summary>
    private const float NearInFlight = 1;
    private const float NearOnGround = 2;

    protected ReveruvTransitionController? _controller;
    private Action? finishedShowingCallback;

    public override string ScreenKey => ReveruvTransitionController.BACK_EVENT_CONTEXT;

    protected override GameStateMachine.State GameState => GameStateMachine.State.WorldTransition;

    public void Show(Action? finishedShowingCallback)
    {
        this.finishedShowingCallback = finishedShowingCallback;
        Show();
        AnimatorHelper.PlayAnimation(PanelAnimator, REVERUV_TRANSITION_ANIM_KEY);
    }

    public void CloseView()
    {
        SetNearPlane(NearOnGround);
        Hide();
    }

    protected override void OnDidStartShow()
    {
        SetNearPlane(NearInFlight);
        base.OnDidStartShow();
        _controller?.OnViewShow();
    }

    protected override void OnDidFinishShow()
    {
        SetNearPlane(NearOnGround);
        finishedShowingCallback?.Invoke();
        base.OnDidFinishShow();
    }

    private static void SetNearPlane(float distance) => Camera.Main?.NearPlane = distance;
}
