/// <inheritdoc cref="BetupV2ScreenController{T}"/>
public abstract class BetupV2ScreenView : AwaitedScreenView, IBetupV2ScreenView
{
    /// <summary>By then the next screen has come, or the prize is shown.</summary>
    private const float SpamGuard = 3;

    public Label? timerTxt;
    public Label? buttonTxt;
    public BetterButton? button;
    public Image? buttonImg;
    public Sprite? green;
    public Sprite? grey;

    public string Source { get; protected set; } = "";

    public void Show(string source)
    {
        Source = source;
        Show();
    }

    public void SetTimerText(string remainingTime) => timerTxt?.Text = remainingTime;

    public void SetButtonText(string text) => buttonTxt?.Text = text;

    public void SetButtonState(bool active)
    {
        button?.Interactable = active;
        buttonImg?.Sprite = active ? green : grey;
    }

    /// <summary>The characters stand before the screen's own scenery.</summary>
    public void ShowStory()
    {
        AnimatorHelper.PlayAnimation(PanelAnimator, "Story", waitToEnableAnimator: true);
        StorySequenceView.LoadAndCall(story => story.Show(StoryType.BetupV2, () =>
        {
            if (!this.Exists())
                return;
            AnimatorHelper.PlayAnimation(PanelAnimator, "Show", normalizedTime: 0);
            OnStoryEnded();
        }, false), false, true);
    }

    public void HideStory() => StorySequenceView.Inst.OrNull()?.Hide();

    /// <summary>Wired to the large button.</summary>
    public void OnClickGreenButton()
    {
        if (!CanBeTouched || button is not { Interactable: true })
            return;
        SetButtonState(false);
        UpdateMgr.Inst.DelayedCall(SpamGuard, () =>
        {
            if (this.Exists() && IsShowing() && !IsGoingExit)
                RefreshLater();
        });
        PressButton();
    }

    protected virtual bool CanBeTouched => true;

    protected abstract void PressButton();

    protected abstract void RefreshLater();

    protected virtual void OnStoryEnded()
    {
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        RunShowFinishedCallbackOnce();
    }
}
