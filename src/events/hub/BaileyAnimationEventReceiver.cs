/*
 * Turns the end of the guide's flight into a speech bubble. DoneFlyingIn starts a short wait,
 * after which the controller decides which bubble is due and calls back into this component
 * through IBaileySpeechBubbleView. Both Show methods first collect the bubble display, the anchor
 * and the canvas in CanShow, and do nothing if the display or the anchor is missing.
 */
using System.Collections;

/// <summary>Hears from the guide's animations, and shows what the guide says.</summary>
public class BaileyAnimationEventReceiver : Component, IBaileySpeechBubbleView
{
    private const float BreathSeconds = 0.25f;

    [OptionalReference]
    public GameObject? SpeechBubbleLocation;

    [OptionalReference]
    public EventCenterWelcomeTooltip? eventCenterWelcomeTooltip;
    public float BubbleDuration;

    private BaileySpeechBubbleController? _controller;

    /// <summary>
    /// Built at first use and then kept, so the services it needs must be available by the time
    /// somebody first reads it.
    /// </summary>
    public BaileySpeechBubbleController Controller => _controller ??= new BaileySpeechBubbleController(
        this, Services.Of<IGameStateMachine>(), Services.Of<IEventHubFeatureConfig>(), new LorvaneAppProxy());

    public void DoneFlyingIn()
    {
        if (SpeechBubbleLocation.Exists())
            UpdateMgr.Inst.StartSequence(Speak());
    }

    public void ShowEventsAndQuestsBubble()
    {
        if (CanShow(out var bubbles, out var place, out var canvas))
            bubbles.DisplayEventCenterWelcomeBubble(eventCenterWelcomeTooltip.OrNull()?.EventsAndQuestMessage, place, canvas, Vector3.zero,
                InfoBubbleBase.anchorPoints.BottomCenter, 0);
    }

    public void ShowQuestsOnlyBubble()
    {
        if (CanShow(out var bubbles, out var place, out var canvas))
            bubbles.DisplayEventCenterQuestTutorialBubble(eventCenterWelcomeTooltip.OrNull()?.QuestMessage, place, canvas, Vector3.zero,
                InfoBubbleBase.anchorPoints.BottomCenter, BubbleDuration);
    }

    protected override void OnDestroyed()
    {
        Destroy(eventCenterWelcomeTooltip.OrNull()?.EventsAndQuestMessage);
        Destroy(eventCenterWelcomeTooltip.OrNull()?.QuestMessage);
    }

    private IEnumerator Speak()
    {
        yield return BreathSeconds;
        // The component may have been destroyed during the wait, so it is checked again before the
        // controller is used.
        if (this.Exists())
            Controller.CheckToShowSpeechBubble();
    }

    private bool CanShow(out InfoBubbleUIController bubbles, out Transform place, out Canvas? canvas)
    {
        // The "!" only quiets the compiler: this and the anchor may be null, so callers may use
        // them only after a result of true. The canvas is not part of that check and may be null
        // even then.
        bubbles = InfoBubbleUIController.Inst!;
        place = SpeechBubbleLocation.OrNull()?.Transform!;
        canvas = GetComponentInParent<Canvas>();
        return bubbles.Exists() && place.Exists();
    }
}
