/*
 * Brings the shrine's screen in and out behind clouds and ties the machine, the like panel and the
 * shop button to its showing. TryShow starts DoEnter; while that waits, OnDidStartShow sets up and
 * opens the machine, and OnDidFinishShow lets play begin. Hide starts DoLeave, which goes the
 * other way. The flags inShowTransition and isLeaving, with the machine's isDropping, keep
 * entering, leaving and dropping from overlapping.
 */
using System.Collections;

/// <summary>The shrine's screen. It comes and goes behind clouds, and stays while a medallion falls.</summary>
public class TreasureShrineUIController : FullScreenView
{
    public const string SCREEN_KEY = "treasure_shrine";

    public TreasureShrineMachine? tsMachine;
    public TreasureShrineCongrats? likeWinner;
    public ShopButton? shopButton;

    /// <summary>
    /// Set by Hide and cleared by DoLeave once the screen is hidden, so a second press can't start
    /// a second leave.
    /// </summary>
    private bool isLeaving;

    public static TreasureShrineUIController? Inst => Sole<TreasureShrineUIController>.Inst;

    public override string ScreenKey => SCREEN_KEY;

    protected override GameStateMachine.State GameState => GameStateMachine.State.TreasureShrine;

    protected override string BackButtonContext => "TreasureShrine";

    /// <summary>From the first cloud on.</summary>
    public bool inShowTransition { get; private set; }

    public bool IsShowingOrInShowTransition() => inShowTransition || IsShowing();

    public void TryShow()
    {
        if (IsShowingOrInShowTransition())
            return;
        // Set before the sequence starts, so another TryShow returns even before the first cloud.
        inShowTransition = true;
        UpdateMgr.Inst.StartSequence(DoEnter());
    }

    /// <summary>Wired to the exit, and what the back button does.</summary>
    public override void Hide()
    {
        if (tsMachine!.isDropping || isLeaving || !IsShowing() || inShowTransition)
            return;
        isLeaving = true;
        UpdateMgr.Inst.StartSequence(GameObject, DoLeave());
    }

    /// <summary>Wired to the shop's button.</summary>
    public void OnBuy()
    {
        if (!tsMachine!.isDropping)
            VexoHud.Inst.OrNull()?.OnClickBuyButton();
    }

    protected override void OnCreated()
    {
        if (!Sole<TreasureShrineUIController>.Claim(this))
            return;
        base.OnCreated();
        MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed()
    {
        Sole<TreasureShrineUIController>.Leave(this);
        base.OnDestroyed();
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        tsMachine!.InitMachine();
        UpdateMgr.Inst.StartSequence(tsMachine.GameObject, tsMachine.OpenMachine());
        likeWinner!.Show();
        shopButton!.Refresh();
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        tsMachine!.OnReadyToPlay();
        Services.Of<IUiFullScreenManager>().FullScreenFinishedShowing(SCREEN_KEY);
    }

    private IEnumerator DoEnter()
    {
        yield return TransitionManager.TransitionIn(TransType.CLOUDS, 0);
        yield return WaitShow();
        // Cleared before the clouds part, so Hide is accepted from here on, provided IsShowing
        // holds.
        inShowTransition = false;
        yield return TransitionManager.TransitionOut(0);
    }

    private IEnumerator DoLeave()
    {
        PauseBackButton();
        AnimatorHelper.PlayAnimation(PanelAnimator, "hack_hide");
        likeWinner!.Hide();
        // The machine finishes closing before the clouds come, so the player sees it close.
        yield return UpdateMgr.Inst.StartSequence(tsMachine!.GameObject, tsMachine.CloseMachine());
        yield return TransitionManager.TransitionIn(TransType.CLOUDS, 0);
        Services.Of<IUiFullScreenManager>().FullScreenDidStartHide(SCREEN_KEY, null);
        yield return WaitHide();
        isLeaving = false;
        ResumeBackButton();
        // DoUncover is static and runs without this GameObject as its owner, so parting the clouds
        // needs nothing of the hidden screen.
        UpdateMgr.Inst.StartSequence(DoUncover());
    }

    private static IEnumerator DoUncover()
    {
        yield return TransitionManager.TransitionOut(0);
    }
}
