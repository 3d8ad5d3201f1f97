using System.Collections;

/// <summary>The button that skips the celebration of a won game, and the counting of the results with it.</summary>
public class SkipWinSequenceBtnController : Component
{
    [Stored]
    private Canvas? canvas;

    [Stored]
    private GameObject? panel;

    private CoroutineHandle? showing;

    public static SkipWinSequenceBtnController? Inst { get; protected set; }

    /// <summary>From the tap until the next game's end.</summary>
    public bool ShouldSkipWinSequence { get; set; }

    public void Show()
    {
        ShouldSkipWinSequence = false;
        showing = UpdateMgr.Inst.StartSequence(GameObject, DoShow());
        Report("show");
    }

    /// <summary>Also a button that was still to come.</summary>
    public void Hide()
    {
        showing?.Stop();
        panel.OrNull()?.SetActive(false);
    }

    public void OnClickSkip()
    {
        ShouldSkipWinSequence = true;
        Hide();
        Report("clicked");
    }

    protected override void OnCreated()
    {
        Inst = this;
        canvas.OrNull()?.Root.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }

    private static void Report(string value) => Services.Of<IUIAnalyticHelper>().SendLegacyUIEvent("tap_to_skip", value);

    private IEnumerator DoShow()
    {
        yield return 0.3f;
        panel.OrNull()?.SetActive(true);
    }
}
