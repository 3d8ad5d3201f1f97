/// <summary>The button with the progress of a bingo, in the size and look that the game leaves room for.</summary>
public partial class HudBottomController
{
    [OptionalReference]
    public InGameBingoButton? LargeBingoButton;

    [OptionalReference]
    public InGameBingoButton? SmallBingoButton;

    [OptionalReference]
    public InGameBingoButton? LargeBingoV2Button;

    [OptionalReference]
    public InGameBingoButton? SmallBingoV2Button;

    /// <summary>
    /// True only once a button was really shown; OnClick_BingoInfoBubble relies on it to know that
    /// CurrentBingoButton is set.
    /// </summary>
    private bool showBingoProgressButton;

    public InGameBingoButton? CurrentBingoButton { get; private set; }

    /// <summary>
    /// Asked anew each time, also when there is no game; then it passes null.
    /// </summary>
    private static bool IsSecondBingo =>
        Services.Of<IBingoV2EventManager>().IsEligibleToShowInGameBingoProgress(Lorvane.Inst.OrNull()?.GetCurrentLSD());

    public void ShowBingoProgressButton()
    {
        if (AreEventsOff)
            return;
        BingoInfoBubbleView.LoadAndCall(view =>
        {
            // The button is picked when the view has loaded, not when the load is asked for. If
            // either is missing, nothing is shown.
            if (!view.Exists() || PickBingoButton() is not { } button || !button.Exists())
                return;
            InfoBubbleUIController.Inst.OrNull()?.SetupInfoBubble(view.Transform);
            // Remembered so that hiding and clicks reach the button that was shown, even if
            // PickBingoButton would choose another by then.
            CurrentBingoButton = button;
            button.bingoProgressButton.OrNull()?.SetActive(true);
            button.bingoProgressAnim.OrNull()?.Play("Show");
            showBingoProgressButton = true;
        }, false, false);
    }

    public void HideBingoProgressButton()
    {
        if (CurrentBingoButton.Exists())
        {
            CurrentBingoButton.bingoProgressAnim.OrNull()?.Play("Hide");
            CurrentBingoButton.bingoProgressButton.OrNull()?.SetActive(false);
            showBingoProgressButton = false;
            // A button hidden while its bubble is open would otherwise come back disabled.
            ToggleBingoInfoBtn(true);
        }
        // Runs even if no button was ever shown, because the view may be loaded without one.
        BingoInfoBubbleView.Unload();
    }

    public void ToggleBingoInfoBtn(bool flag) => CurrentBingoButton.OrNull()?.bingoInfoButton.OrNull()?.Enabled = flag;

    public void OnClick_BingoInfoBubble()
    {
        if (!Services.Of<IEventHubFeatureConfig>().InGameEventInfoEnabled() || !showBingoProgressButton)
            return;
        // Blocks a second click until the callback turns the button on again.
        ToggleBingoInfoBtn(false);
        CurrentBingoButton!.bingoInfoBubbleCaller!.CheckAndShowEventInfoForBingo(BubbleSource, () =>
        {
            ToggleBingoInfoBtn(true);
            if (IsSecondBingo)
                Services.Of<IBingoV2EventAnalytics>().SendBingoInGameButtonClickAnalytic();
            else
                Services.Of<IBingoEventAnalytics>().SendBingoInGameButtonClickAnalytic();
        });
    }

    /// <summary>
    /// The first value picks the size, as the counter of the scavenger hunt leaves room only for a
    /// small button. The second picks the kind of bingo: a hunt with the second bingo gives
    /// SmallBingoV2Button.
    /// </summary>
    private InGameBingoButton? PickBingoButton() => (Services.Of<IInGameProgressCounterScavengerHuntSource>().ShouldShowProgressCounter(), IsSecondBingo) switch
    {
        (true, true) => SmallBingoV2Button,
        (true, false) => SmallBingoButton,
        (false, true) => LargeBingoV2Button,
        (false, false) => LargeBingoButton,
    };
}
