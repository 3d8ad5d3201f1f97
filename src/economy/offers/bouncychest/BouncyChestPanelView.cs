using System.Collections;

public interface IBouncyChestPanelView : IMonobehaviorView
{
    event Action? OnInit;

    IReadOnlyList<Image> RewardImages { get; }

    IReadOnlyList<Label> RewardTexts { get; }

    BetterButton BuyButton { get; }

    BetterButton ExitButton { get; }

    void SetBuyButtonPriceText(string? text);

    void ClosePanel();

    void ClickExitButton();
}

/// <summary>What is in the bouncy chest, and for how much.</summary>
public class BouncyChestPanelView : MonobehaviorView, IBouncyChestPanelView
{
    public BetterButton? buyButton;
    public BetterButton? exitButton;
    public Label? buyButtonText;
    public Image[] rewardImages = [];
    public Label[] rewardTexts = [];

    private BouncyChestPanelController? controller;

    public event Action? OnInit;

    public static BouncyChestPanelView? Inst => Sole<BouncyChestPanelView>.Inst;

    public IReadOnlyList<Image> RewardImages => rewardImages;

    public IReadOnlyList<Label> RewardTexts => rewardTexts;

    public BetterButton BuyButton => buyButton!;

    public BetterButton ExitButton => exitButton!;

    public static void LoadAndCall(Action<BouncyChestPanelView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<BouncyChestPanelView>.Use(action, callOnFailure, activityIndicator);

    public void OnClickBuy() => controller!.PurchaseBouncyChest();

    public void OnClickExit() => controller!.OnExit();

    public void SetBuyButtonPriceText(string? text) => buyButtonText!.Text = text ?? "";

    public void ClickExitButton() => exitButton!.Press();

    /// <summary>Called by the animation.</summary>
    public void OnEnterHide()
    {
    }

    /// <inheritdoc cref="OnEnterHide"/>
    public void OnFinishHide() => ClosePanel();

    public void ClosePanel() => UpdateMgr.Inst.StartSequence(DoClose());

    protected override void OnCreated()
    {
        if (Sole<BouncyChestPanelView>.Claim(this))
            base.OnCreated();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        OnInit?.Invoke();
    }

    protected override void OnDestroyed()
    {
        Sole<BouncyChestPanelView>.Leave(this);
        base.OnDestroyed();
    }

    protected override void RegisterController()
    {
        controller ??= new BouncyChestPanelController(Get<IBouncyChestManager>(), Get<IBouncyChestPurchaseController>(), Get<IBouncyChestAnalytics>(),
            Get<IRewardCfgDB>(), Get<IRewardVisualCfg>(), Get<IUpdateMgrService>(), Get<IHardwareEventUtils>());
        controller.RegisterView(this);
    }

    private static T Get<T>() where T : class => Locator.Inst.GetRequiredService<T>();

    private IEnumerator DoClose()
    {
        yield return null;
        if (this.Exists())
            PrefabInstance.UnloadInstance(this);
    }
}

public interface IBouncyChestPanelController
{
    void PurchaseBouncyChest();

    void OnExit();
}

public sealed class BouncyChestPanelController(IBouncyChestManager manager, IBouncyChestPurchaseController purchases, IBouncyChestAnalytics analytics,
    IRewardCfgDB rewardCfgDB, IRewardVisualCfg visuals, IUpdateMgrService updateMgr, IHardwareEventUtils hardwareEventUtils)
    : MonobehaviorViewController<IBouncyChestPanelView>, IBouncyChestPanelController
{
    private const string SCREEN_KEY = "BouncyChestPanel";
    private const float PriceCheck = 0.1f;

    private readonly BackButtonGuard backButton = new(hardwareEventUtils, SCREEN_KEY);
    private ClickLock? clickLock;

    public void PurchaseBouncyChest()
    {
        if (!clickLock!.TryLock())
            return;
        if (purchases.StartPurchaseFlow() is { } purchase)
            purchase.onStopped += OnPurchaseEnded;
        else
            clickLock.Unlock();
    }

    public void OnExit() => analytics.SendExitClickAnalytic();

    protected override void ViewRegistered()
    {
        clickLock = new ClickLock(_view!.BuyButton, _view.ExitButton);
        _view.OnInit += ShowOffer;
        purchases.OnRewardPayoutStartedEvent += _view.ClosePanel;
        backButton.Listen(_view.ClickExitButton);
        ShowOffer();
    }

    protected override void ViewDestroyed()
    {
        _view!.OnInit -= ShowOffer;
        purchases.OnRewardPayoutStartedEvent -= _view.ClosePanel;
        backButton.Release();
    }

    /// <summary>Who was told that the offer is over doesn't see its price again.</summary>
    private void OnPurchaseEnded()
    {
        clickLock!.Unlock();
        if (!_destroyed && manager.BouncyChestRemainingTime == 0)
            _view!.ClickExitButton();
    }

    private void ShowOffer()
    {
        var rewards = rewardCfgDB.GetIRewards(manager.BouncyChestRewardId ?? "", false).OrderBy(static reward => reward.GetRewardType() switch
        {
            RewardType.VOLCANO_CARD => 1,
            RewardType.WILD => 2,
            _ => int.MaxValue,
        }).ThenBy(static reward => reward.GetRewardType()).ToList();
        for (var slot = 0; slot < _view!.RewardImages.Count; slot++)
        {
            _view.RewardImages[slot].GameObject.SetActive(slot < rewards.Count);
            _view.RewardTexts[slot].Text = slot < rewards.Count ? OfferRewards.AddNumberSuffix(rewards[slot].GetAmount()) : "";
            if (slot < rewards.Count)
                _view.RewardImages[slot].Sprite = visuals.GetConfig(rewards[slot])?.Sprite;
        }
        updateMgr.StartSequence(DoShowPrice());
    }

    private IEnumerator DoShowPrice()
    {
        if (SpecialOfferProductGroups.Inst.GetProductGroupById(manager.SpecialOfferGroupId) is not { } group)
            yield break;
        _view!.SetBuyButtonPriceText(group.defaultPriceText);
        group.UpdatePrice();
        while (!group.UpdatedPriceText())
            yield return PriceCheck;
        if (!_destroyed)
            _view!.SetBuyButtonPriceText(group.GetPriceText());
    }
}
