/// <summary>
/// Puts the slices of one wheel on screen and passes spins and the info panel on to its controller.
/// A subclass makes the controller in SetUpController; OnCreated then reads sprites and amounts
/// once into the caches, and the wheel, the chance panel and the best prize are filled from these.
/// Slice 0 counts as the best prize, so the order of the slices in the config matters.
/// </summary>
public interface IWheelV2SpinReadyBaseView : IFullScreenView
{
    void Show();

    void CloseView();

    void StartWheelSpin();

    void ClickInfoExitButton();

    void InfoPanelOpened();

    void InfoPanelClosed();

    bool IsSpinning { get; }
}

/// <summary>One face of the wheel with its prizes, and a panel that tells the chance of each. It lives within the wheel's screen and has no panel.</summary>
public abstract class WheelV2SpinReadyBaseView : FullScreenView, IWheelV2SpinReadyBaseView
{
    public BetterButton? infoExitButton;
    public WheelV2RewardView? wheelSliceRewardView;
    public WheelV2RewardView? rewardChanceView;

    /// <summary>The best prize once more, beside the wheel.</summary>
    public Image? bestPrizeImage;
    public Label? bestPrizeText;

    public bool IsSpinning => Controller?.IsWheelSpinning ?? false;

    protected IWheelV2SpinReadyBaseController? Controller { get; set; }

    protected FastList<Sprite?> CachedRewardSprites { get; private set; } = new(0);

    protected FastList<int> CachedRewardAmounts { get; private set; } = new(0);

    protected override GameStateMachine.State GameState => GameStateMachine.State.WheelV2;

    public abstract void CloseView();

    public void StartWheelSpin() => Controller?.StartWheelSpin();

    public void ClickInfoExitButton() => infoExitButton.OrNull()?.Press();

    public void InfoPanelOpened() => Controller?.InfoPanelOpened();

    public void InfoPanelClosed() => Controller?.InfoPanelClosed();

    protected abstract void SetUpController();

    protected override void OnCreated()
    {
        base.OnCreated();
        // Everything below reads from the controller or the caches, so this has to come first, and
        // the caches before the Init calls.
        if (Controller == null)
            SetUpController();
        CachedRewardSprites = Controller!.GetRewardSpritesFromConfig();
        CachedRewardAmounts = Controller.GetRewardAmountsFromConfig();
        InitWheelSliceRewardView();
        InitRewardOddsView();
        ShowBestPrize(bestPrizeImage, bestPrizeText);
        ExitClicked += CloseView;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ExitClicked -= CloseView;
        // Gives back the back button in case the info panel is still open.
        Controller?.OnViewClosed();
    }

    protected virtual void InitWheelSliceRewardView() => Fill(wheelSliceRewardView);

    protected virtual void InitRewardOddsView()
    {
        Fill(rewardChanceView);
        // The chance panel gets the odds on top of the sprites and amounts, already turned into
        // text such as 25%.
        rewardChanceView?.InitializeRewardOdds([.. Controller!.GetRewardOddsFromConfig().Select(Controller.ConvertConfigOddsToPercentage)]);
    }

    protected void ShowBestPrize(Image? image, Label? text)
    {
        // With no slices the picture and text keep what they had; reading index 0 needs at least
        // one entry in both lists.
        if (CachedRewardSprites.Count == 0 || CachedRewardAmounts.Count == 0)
            return;
        image?.Sprite = CachedRewardSprites[0];
        text?.Text = OfferRewards.AddNumberSuffix(CachedRewardAmounts[0]);
    }

    private void Fill(WheelV2RewardView? view)
    {
        view?.InitializeRewardSprites(CachedRewardSprites);
        view?.InitializeRewardTexts([.. CachedRewardAmounts.Select(OfferRewards.AddNumberSuffix)]);
    }
}

/// <summary>The pictures, amounts and chances of the slices.</summary>
public class WheelV2RewardView : MokuBarRewardView
{
    /// <summary>
    /// Can stay empty in a view without chances, such as the one on the wheel, which is given only
    /// sprites and amounts.
    /// </summary>
    [OptionalReference]
    public Label[] rewardOddText = [];

    public void InitializeRewardTexts(IReadOnlyList<string> amounts) => Fill(rewardQuantityText, amounts, static (text, amount) => text.Text = amount);

    public void InitializeRewardOdds(IReadOnlyList<string> odds) => Fill(rewardOddText, odds, static (text, odd) => text.Text = odd);
}
