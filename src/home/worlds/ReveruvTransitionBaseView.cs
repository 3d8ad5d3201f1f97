public interface IReveruvTransitionBaseView
{
    void Show(Action? finishedShowingCallback);

    void CloseView();
}

/// <summary>The flight over the clouds from one world to the next. What comes after it closes it.</summary>
public abstract class ReveruvTransitionBaseView : AwaitedScreenView, IReveruvTransitionBaseView
{
    public static readonly string REVERUV_TRANSITION_ANIM_KEY = "reveruv_transition";

    /// <summary>The camera sees nearer things while the plane flies.</summary>
    private const float NearInFlight = 1;
    private const float NearOnGround = 2;

    protected ReveruvTransitionController? _controller;

    public override string ScreenKey => ReveruvTransitionController.BACK_EVENT_CONTEXT;

    protected override GameStateMachine.State GameState => GameStateMachine.State.WorldTransition;

    public override void Show(Action? finishedShowingCallback)
    {
        base.Show(finishedShowingCallback);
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
        RunShowFinishedCallbackOnce();
        base.OnDidFinishShow();
    }

    private static void SetNearPlane(float distance) => Camera.Main?.NearPlane = distance;
}
