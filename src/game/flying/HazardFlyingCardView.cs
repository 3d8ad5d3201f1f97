/*
 * Shows and hides the flyers of a flying card, plays their sound and lets the card hover.
 * EnableFlyingCardGOs has to come first, as it sets Card and looks for the hover effect; the
 * controller receives this view and works it through the interface made for it. The animations
 * report through HazardFlyingCardFlyersAnimCallbackHandler, and their reports stop the sound,
 * start the hover or put the flyers back. Disabling the component ends the hover and drops the
 * controller, and the next use makes a new one.
 */
using System.Collections;

/// <summary>The little flyers that hold a flying card up. They come when it turns up and leave it when it is cleared.</summary>
public partial class HazardFlyingCardView : Component, IHazardFlyingCardView, IHazardFlyingCardView_ForController,
    IHazardFlyingCardView_ForAnimCallbackHandler
{
    private const float SfxFade = 0.25f;

    public FlyAway[] flyAwayComponents = [];
    public int flyersAnimLayer;
    public Animator? flyersVisibilityAnimator;
    public HazardFlyingCardFlyersAnimCallbackHandler? flyersAnimCallbackHandler;
    public string flyersHideAnimName = "Hide";
    public string flyersHideIdleAnimName = "Exit";
    public string flyersShowAnimName = "Show";
    public string flyersShowIdleAnimName = "Idle";
    public string flyersMoveSfxName = "";
    public float flyersMoveSfxVolume = 1;
    public float flyersMoveSfxPitch = 1;

    /// <summary>Seconds in which a card that no longer hovers comes to rest.</summary>
    public float moveToInitialPositionTime = 0.2f;

    private HazardFlyingCardController? controller;
    private OscillateFX? hover;
    private CoroutineHandle? settling;

    public Card? Card { get; private set; }

    public Card[] LastCardsCoveredByThisCard { get; set; } = [];

    private HazardFlyingCardController Controller
    {
        // Each access hands this view to the callback handler again, so animation reports get
        // through once the controller has been used. The controller is made on first use, and anew
        // after OnDisabled has dropped it.
        get
        {
            flyersAnimCallbackHandler.OrNull()?.SetView(this);
            return controller ??= new HazardFlyingCardController(this, Services.Of<IHazardFlyingService>(), Services.Of<ILorvaneApp>());
        }
    }

    public void EnableFlyingCardGOs(Card card, bool enable)
    {
        Card = card;
        FindHover(card);
        Controller.EnableFlyingCardGOs(GameObject, enable);
    }

    public void FlipToFaceDown() => Controller.FlipToFaceDown();

    public void PlayFlyingCardHazardDisplay() => Controller.PlayFlyingCardHazardDisplay();

    public void PlayFlyersSfx() => Services.Of<IJukeboxWrapper>().PlaySFXLoop(flyersMoveSfxName, flyersMoveSfxVolume, flyersMoveSfxPitch);

    public void StopFlyersSfx() => Services.Of<IJukeboxWrapper>().FadeOutSFX(flyersMoveSfxName, SfxFade);

    /// <summary>In the order in which they fly.</summary>
    public int CompareTo(IHazardFlyingCardView? other) => Card!.CompareTo(other?.Card);

    public void SetCardFlyersHide()
    {
        // The flyers take their fly-away positions from Card before the state plays, so Card must
        // be set. The looped sound begun here ends when the animation reports OnFlyersStartHiding.
        foreach (var flyer in flyAwayComponents)
            flyer.SetFlyAwayPosition(Card!);
        PlayFlyersSfx();
        Play(flyersHideAnimName);
    }

    public void SetCardFlyersHideIdle() => Play(flyersHideIdleAnimName);

    public void SetCardFlyersShow() => Play(flyersShowAnimName);

    public void SetCardFlyersShowIdle(bool isFromUndo)
    {
        // An undo can come before OnFlyersHideFinish has put the flyers back, so that is done here
        // first.
        if (isFromUndo)
            ResetFlyers();
        Play(flyersShowIdleAnimName);
    }

    public void SetFlyingOscillateFxEnabled()
    {
        if (!hover.Exists())
            return;
        // A settling still under way would go on pulling the card to its rest position while it
        // hovers.
        settling?.Stop();
        hover.Enabled = true;
    }

    public void SetFlyingOscillateFxDisabled()
    {
        // A hover that is already off is left alone, so a second call, such as the one from
        // OnDisabled, does not start the settling over.
        if (!hover.Exists() || !hover.Enabled)
            return;
        hover.Enabled = false;
        UpdateMgr.Inst.StartSequence(ref settling, Settle(hover));
    }

    public void OnFlyersStartHiding() => StopFlyersSfx();

    public void OnFlyersShowFinish() => SetFlyingOscillateFxEnabled();

    public void OnFlyersHideFinish() => ResetFlyers();

    protected override void OnDisabled()
    {
        SetFlyingOscillateFxDisabled();
        // Reads the field, since the Controller property would make a controller just to
        // unregister it.
        controller?.UnregisterForCardEvents();
        controller = null;
        ResetFlyers();
    }

    /// <summary>
    /// Moves from wherever the hover stopped to its initial local position. With 0.2 seconds and
    /// frames of 0.1, the card is halfway after the first frame and at rest after the second.
    /// UpdateMgr runs the sequence, so the transform may go in the meantime, which ends the loop.
    /// </summary>
    private IEnumerator Settle(OscillateFX hovering)
    {
        var (place, rest) = (hovering.Transform, hovering.InitialLocalPos);
        var start = place.LocalPosition;
        for (var elapsed = 0f; elapsed < moveToInitialPositionTime && place.Exists();)
        {
            elapsed += Clock.Delta;
            place.LocalPosition = Vector3.Slerp(start, rest, elapsed / moveToInitialPositionTime);
            yield return null;
        }
    }

    /// <summary>What hovers takes the flyers with it.</summary>
    private void FindHover(Card card)
    {
        if (hover.Exists())
            return;
        hover = card.GameObject.GetComponentInChildren<OscillateFX>(true);
        // The grandparent of this transform goes below the hovering one and keeps its local
        // placement; if either parent is missing, nothing is moved.
        if (hover.Exists() && Transform.Parent?.Parent is { } holders)
            holders.SetParent(hover.Transform, false);
    }

    private void ResetFlyers()
    {
        foreach (var flyer in flyAwayComponents)
            flyer.Reset();
    }

    private void Play(string state) => AnimatorHelper.PlayAnimation(flyersVisibilityAnimator, state, flyersAnimLayer, waitToEnableAnimator: true);
}

/// <summary>Passes on what the flyers' animations report.</summary>
public class HazardFlyingCardFlyersAnimCallbackHandler : Component
{
    /// <summary>
    /// Null until the view's Controller is first used; reports before that are dropped.
    /// </summary>
    private IHazardFlyingCardView_ForAnimCallbackHandler? view;

    public void SetView(IHazardFlyingCardView_ForAnimCallbackHandler view) => this.view = view;

    public void OnFlyersStartHiding() => view?.OnFlyersStartHiding();

    public void OnFlyersShowFinish() => view?.OnFlyersShowFinish();

    public void OnFlyersHideFinish() => view?.OnFlyersHideFinish();
}
