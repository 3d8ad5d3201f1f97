/*
 * Shows a story text in a panel and runs a callback once the panel has closed. On creation the
 * view registers with LorvaneStoryFtueController, whose TriggerStoryFtue then calls
 * SetStoryTextAndShowUI; the rest happens in the show and hide hooks. The back button is paused
 * while the panel opens, closes it once it is open, and is given up when hiding starts.
 */
using System.Collections;

/// <summary>A bit of the islands' story, in a game or after it.</summary>
public class LorvaneStoryFtueView : UIBaseController
{
    private static readonly string BACK_EVENT_CONTEXT = "lorvane_story_ftue_view";

    private const float ZuvDelay = 0.3f;

    public Label storyText = null!;

    /// <summary>Marks where the story happens.</summary>
    public GameObject Zuv = null!;

    private IHardwareEventUtils hardwareEventUtils = null!;
    private bool canShowZuv;
    private Action? viewShown;

    /// <param name="callback">Runs when the panel has closed.</param>
    public void SetStoryTextAndShowUI(string text, Action? callback, bool showZuv)
    {
        storyText.Text = text;
        (viewShown, canShowZuv) = (callback, showZuv);
        Show();
    }

    public void HandleBackButtonPressedEvent() => Hide();

    protected override void OnCreated()
    {
        Locator.Inst.GetRequiredService<LorvaneStoryFtueController>().RegisterView(this);
        hardwareEventUtils = Locator.Inst.GetRequiredService<IHardwareEventUtils>();
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        hardwareEventUtils.PauseBackButton(BACK_EVENT_CONTEXT);
        UpdateMgr.Inst.StartSequence(GameObject, ShowZuv());
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        hardwareEventUtils.ResumeBackButton(BACK_EVENT_CONTEXT);
        hardwareEventUtils.RegisterBackButtonEvent(BACK_EVENT_CONTEXT, HandleBackButtonPressedEvent);
    }

    protected override void OnDidStartHide()
    {
        hardwareEventUtils.UnregisterBackButtonEvent(BACK_EVENT_CONTEXT, HandleBackButtonPressedEvent);
        base.OnDidStartHide();
    }

    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        Zuv.SetActive(false);
        // The field is emptied before the call, because the callback may open the next story, and
        // its new callback must not be wiped out.
        var callback = viewShown;
        viewShown = null;
        callback?.Invoke();
    }

    /// <summary>
    /// Takes back the pause from OnDidStartShow, under the same context, when the show is broken
    /// off.
    /// </summary>
    protected override void OnInterruptShow()
    {
        base.OnInterruptShow();
        hardwareEventUtils.ResumeBackButton(BACK_EVENT_CONTEXT);
    }

    private IEnumerator ShowZuv()
    {
        yield return ZuvDelay;
        Zuv.SetActive(canShowZuv);
    }
}
