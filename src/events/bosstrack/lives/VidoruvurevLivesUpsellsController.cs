using System.Collections;
using System.Globalization;
using static VidoruvurevAnalytics;

/// <summary>Sells all hearts at once to a player who has none left.</summary>
public interface IVidoruvurevLivesUpsellsController
{
    event Action? OnLivesUpsellsPurchased;

    void OnExitButtonClicked();

    void OnPurchaseButtonClicked();

    void LoadAndShowLivesUpsellsView();
}

/// <inheritdoc cref="IVidoruvurevLivesUpsellsController"/>
public sealed class VidoruvurevLivesUpsellsController(IVidoruvurevAnalytics analytics, IVidoruvurevSyncNamespace syncNamespace,
    IVidoruvurevDbWrapper dbWrapper, ILorvaneApp app, IStoreInventory inventory, IGenericDialogManager dialogs, IUpdateMgrService updateMgr,
    ICustomLogger logger) : IVidoruvurevLivesUpsellsController
{
    private const string LIVES_UPSELL_SOURCE = "vidoruvurev_lives_upsells";
    private const string INLINE_COINS_SPRITE_TAG = "<sprite name=\"coin\">";
    private const string INLINE_GEMS_SPRITE_TAG = "<sprite name=\"gem\">";
    private const float TimeToRejoice = 0.5f;

    private int purchaseCost;

    public event Action? OnLivesUpsellsPurchased;

    private static VidoruvurevLivesUpsellsView? View => Sole<VidoruvurevLivesUpsellsView>.Inst;

    public void LoadAndShowLivesUpsellsView()
    {
        if (View == null)
            Sole<VidoruvurevLivesUpsellsView>.Use(_ => SetupAndShowView());
    }

    public void OnExitButtonClicked()
    {
        if (View == null)
        {
            Complain(nameof(OnExitButtonClicked), "view");
            return;
        }
        analytics.SendOutOfLivesEvent(DialogEventType.Cancel, purchaseCost);
        PrefabInstance.UnloadInstance(View);
    }

    public void OnPurchaseButtonClicked()
    {
        if (View is not { } view || dbWrapper.GetActiveEventGeneralConfig() is not { } rules)
        {
            Complain(nameof(OnPurchaseButtonClicked), View == null ? "view" : "general config");
            return;
        }
        // Nobody pays for an event that is over, or for hearts that came back meanwhile.
        if (syncNamespace.HasCurrentEventExpired() || syncNamespace.HasLivesRemaining())
        {
            ExitView();
            return;
        }
        view.TogglePurchaseButtonInteractable(false);
        analytics.SendOutOfLivesEvent(DialogEventType.Confirm, purchaseCost);
        purchaseCost = GetPrice(rules);
        if (!TryPay(rules.LivesRefillItem))
        {
            analytics.SendLivesPaidRefilledEvent(false, purchaseCost);
            ExitView();
            return;
        }
        // What is paid is there, whether or not the player waits for the hearts to fly.
        syncNamespace.IncrementNumBoughtLivesUpsells();
        syncNamespace.RefillAllLives();
        syncNamespace.ResetLivesTimer();
        syncNamespace.Flush();
        analytics.SendLivesPaidRefilledEvent(true, purchaseCost);
        view.DoHeartBurstFlyOver(() =>
        {
            OnLivesUpsellsPurchased?.Invoke();
            updateMgr.StartSequence(DoExitLater());
        });
    }

    private static void ExitView() => PrefabInstance.UnloadInstance(View);

    private static IEnumerator DoExitLater()
    {
        yield return TimeToRejoice;
        ExitView();
    }

    private int GetPrice(IVidoruvurevGeneralConfig rules) =>
        rules.LivesRefillCost + rules.LivesScaleIncreaseCost * syncNamespace.NumBoughtLivesUpsells;

    private void SetupAndShowView()
    {
        if (View is not { } view || dbWrapper.GetActiveEventGeneralConfig() is not { } rules)
        {
            Complain("SetupView", View == null ? "view" : "general config");
            return;
        }
        purchaseCost = GetPrice(rules);
        var sign = rules.LivesRefillItem == VidoruvurevLivesRefillItem.Coins ? INLINE_COINS_SPRITE_TAG : INLINE_GEMS_SPRITE_TAG;
        view.SetButtonText(string.Format(CultureInfo.InvariantCulture, "{0} {1:N0}", sign, purchaseCost));
        analytics.SendOutOfLivesEvent(DialogEventType.Show, purchaseCost);
        view.ShowView();
    }

    /// <summary>Who lacks the means is told so.</summary>
    private bool TryPay(VidoruvurevLivesRefillItem currency)
    {
        if (currency == VidoruvurevLivesRefillItem.Coins)
        {
            if (!app.UserCanWager(purchaseCost, LIVES_UPSELL_SOURCE))
                return false;
            InGamePurchase.Pay(purchaseCost, purchaseCost, LIVES_UPSELL_SOURCE, null, default, true);
            return true;
        }
        if (inventory.GetInventoryCountForRewardType(RewardType.GEM) < purchaseCost)
        {
            dialogs.Alert("title_notEnoughGems", "content_notEnoughGems");
            return false;
        }
        inventory.ApplyDeltaForRewardType(RewardType.GEM, -purchaseCost, LIVES_UPSELL_SOURCE, true, "", "", "", false);
        return true;
    }

    private void Complain(string operation, string what) =>
        logger.ErrorLog($"VidoruvurevLivesUpsellsController.{operation}() - {what} is null");
}

/// <inheritdoc cref="IVidoruvurevLivesUpsellsController"/>
[CanUnloadPrefabInstance]
public class VidoruvurevLivesUpsellsView : Component
{
    public GameObject? panelGO;
    public BetterButton? exitButton;
    public BetterButton? purchaseButton;
    public Label? buttonText;
    public TokenFlyOver? heartFly;
    public Transform? heartFlyTarget;

    private BackButtonGuard? backButton;
    private IVidoruvurevLivesUpsellsController? controller;

    public void SetButtonText(string text) => buttonText!.Text = text;

    public void ShowView() => panelGO!.SetActive(true);

    public void TogglePurchaseButtonInteractable(bool isInteractable)
    {
        purchaseButton!.Interactable = isInteractable;
        exitButton!.Interactable = isInteractable;
    }

    public void DoHeartBurstFlyOver(Action animCompleteCallback) =>
        heartFly!.Fly(heartFlyTarget, null, false, null, false, false, null, null, animCompleteCallback);

    /// <summary>Wired to the buttons.</summary>
    public void ExitButtonClicked()
    {
        if (!exitButton!.Interactable)
            return;
        exitButton.Interactable = false;
        controller!.OnExitButtonClicked();
    }

    public void PurchaseButtonClicked() => controller!.OnPurchaseButtonClicked();

    protected override void OnCreated()
    {
        if (!Sole<VidoruvurevLivesUpsellsView>.Claim(this))
            return;
        controller = Locator.Inst.GetRequiredService<IVidoruvurevLivesUpsellsController>();
        backButton = new BackButtonGuard(Locator.Inst.GetRequiredService<IHardwareEventUtils>(), nameof(VidoruvurevLivesUpsellsView));
        backButton.Listen(ExitButtonClicked);
    }

    protected override void OnDestroyed()
    {
        Sole<VidoruvurevLivesUpsellsView>.Leave(this);
        backButton?.Release();
    }
}
