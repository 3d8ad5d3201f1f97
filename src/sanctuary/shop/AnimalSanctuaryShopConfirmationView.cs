/*
 * Asks for a last yes and then trades paws for kibbles. Init stores the offer and shows the view;
 * a tap on the purchase button leads through PurchaseByPaws, which checks the paws, to Ask, which
 * sends the update. Ask runs under a claim in ClaimBook, which stays open as long as no answer has
 * come. HearOfLastPurchase takes up such a claim again when the shop lists the offer.
 */
using System.Collections;
using System.Globalization;
using static AnimalSanctuaryInventoryModel;

/// <summary>Asks before paws are spent on food.</summary>
public class AnimalSanctuaryShopConfirmationView : Component
{
    /// <summary>
    /// Handed to ClickPause as the time between two accepted taps.
    /// </summary>
    private const float GuardSeconds = 3;

    public Animator? animator;
    public Label? confirmationTitle;
    public Label? confirmationDesc;

    /// <summary>Shows the price.</summary>
    public Label? confirmationButton;
    public Image? confirmKibbleImage;

    private IAnimalSanctuaryShopItemConfig _shopItemConfig = null!;
    private IAnimalSanctuaryManager _manager = null!;
    private IAnimalSanctuaryUtils _utils = null!;
    private string _habitatType = "";
    private ClickPause purchases = null!;
    /// <summary>
    /// Covers the whole request, however long it takes. With an answer after 5 seconds, a tap at
    /// second 4 is past the pause of 3 and is held back by this flag alone.
    /// </summary>
    private bool isPaying;

    private static IAnimalSanctuaryAnalytics AnimalAnalytics => Services.Of<IAnimalSanctuaryAnalytics>();

    public void Init(IAnimalSanctuaryShopItemConfig shopItemConfig, IAnimalSanctuaryManager manager, IAnimalSanctuaryUtils utils, Sprite? kibbleSprite,
        string habitatType)
    {
        (_shopItemConfig, _manager, _utils, _habitatType) = (shopItemConfig, manager, utils, habitatType);
        // Everything from here on reads the offer, and WithAmount takes it from the field, so the
        // fields are filled first.
        confirmationButton.OrNull()?.Text = shopItemConfig.PawsToPurchase.ToString(CultureInfo.InvariantCulture);
        confirmationTitle.OrNull()?.Text = WithAmount("as_kibbleshop_confirm_title");
        confirmationDesc.OrNull()?.Text = WithAmount("as_kibbleshop_confirm_desc");
        confirmKibbleImage.OrNull()?.Sprite = kibbleSprite;
        Show();
    }

    /// <summary>
    /// Whoever heard nothing of his last purchase hears now what it brought. One that the backend doesn't know is empty this time, and stays refused.
    /// </summary>
    public static void HearOfLastPurchase(IAnimalSanctuaryShopItemConfig offer, IAnimalSanctuaryManager manager, Sprite? sprite)
    {
        // An offer without an open claim ends here, so opening the shop sends a request just for
        // those still waiting. The empty payload moves no paws or kibbles of its own.
        if (ClaimBook.Inst.IsUnanswered(ClaimFor(offer)))
            Ask(offer, manager, sprite, [], static _ => { });
    }

    public void Show()
    {
        GameObject.SetActive(true);
        AnimatorHelper.PlayAnimation(animator, "show");
    }

    /// <summary>
    /// The object stays active while the animation plays; WaitForExit switches it off afterwards.
    /// </summary>
    public void Hide()
    {
        AnimatorHelper.PlayAnimation(animator, "hide");
        UpdateMgr.Inst.StartSequence(GameObject, WaitForExit());
    }

    /// <summary>Wired to its button.</summary>
    public void OnExitClicked() => Hide();

    /// <inheritdoc cref="OnExitClicked"/>
    public void OnPurchaseClicked()
    {
        // While a purchase is running, TryClick isn't asked at all, so such a tap doesn't use up
        // the pause.
        if (isPaying || !purchases.TryClick())
            return;
        PurchaseByPaws();
        AnimalAnalytics.ConfirmToPurchaseKibbles(_habitatType, Count(InventoryType.kibbles), Count(InventoryType.paws), _shopItemConfig.Id,
            _shopItemConfig.PawsToPurchase);
    }

    protected override void OnCreated() => purchases = new ClickPause(Services.Of<IUpdateMgrService>(), GuardSeconds);

    private int Count(InventoryType item) => _manager.GetInventory(item.ToString());

    private string WithAmount(string key) => string.Format(CultureInfo.InvariantCulture, Text.Inst.TranslateIfContains(key), _shopItemConfig.Amount);

    private void PurchaseByPaws()
    {
        // Exactly enough is enough: with a price of 10, 10 paws go on and 9 lead to the hint about
        // paws. Nothing has been sent at this point and isPaying is still false.
        if (Count(InventoryType.paws) < _shopItemConfig.PawsToPurchase)
        {
            Hide();
            _utils.ShowAnimalSanctuaryPaws_FTUE(null);
            return;
        }
        // Copied so the alert uses the services of this purchase, even if Init has replaced the
        // field before the answer comes.
        var utils = _utils;
        isPaying = true;
        Ask(_shopItemConfig, _manager, confirmKibbleImage.OrNull()?.Sprite, GetPayload(_shopItemConfig), isPaid =>
        {
            // Cleared first and for each outcome, so that a failed purchase can be tried again.
            isPaying = false;
            // Both false and null count as not paid: false means the update was refused, null that
            // no answer came, and each has its own text.
            if (isPaid != true)
                utils.ShowAlert("error", isPaid == null ? "as_network_error" : "as_failed_to_update_inventory", null);
            // The shop may have been left during the request. The alert above is shown all the
            // same; only hiding needs the view.
            if (this.Exists())
                Hide();
        });
    }

    /// <summary>
    /// The same for each try of one player at one offer, which is how an unanswered purchase is
    /// found again. Offer "small" and user 42 give "small for paws, 42".
    /// </summary>
    private static string ClaimFor(IAnimalSanctuaryShopItemConfig offer) => $"{offer.Id} for paws, {PlayerData.GetPlayerData().userId}";

    /// <param name="answer">Gets null when no answer came.</param>
    private static void Ask(IAnimalSanctuaryShopItemConfig offer, IAnimalSanctuaryManager manager, Sprite? sprite, Dictionary<string, int> payload,
        Action<bool?> answer)
    {
        var claim = ClaimFor(offer);
        // The claim is closed by any answer, also a refusal, because Close is evaluated before
        // success. The celebration needs both, so a claim that Close no longer accepts isn't
        // celebrated again.
        ClaimBook.Inst.Ask(claim, number => manager.UpdateInventory(manager.GetSanctuary()?.SanctuaryId, payload, (purse, success) =>
        {
            // Without an answer the paws may be gone, and then the next try or visit brings what they bought.
            if (purse != null && ClaimBook.Inst.Close(claim) && success)
                SpawnPurchaseCelebration([CreateShopReward(offer)], sprite, null);
            // No purse means no answer, whatever success says, and becomes null so the caller can
            // tell it from a refusal.
            answer(purse == null ? null : success);
        }, "kibble_shop", number));
    }

    /// <summary>
    /// Price and goods go out in one update, so neither is sent without the other. An offer of 50
    /// kibbles for 10 paws gives paws -10 and kibbles 50.
    /// </summary>
    private static Dictionary<string, int> GetPayload(IAnimalSanctuaryShopItemConfig bought) => new()
    {
        [nameof(InventoryType.paws)] = -bought.PawsToPurchase, [bought.InventoryType] = bought.Amount,
    };

    /// <summary>
    /// Built from the offer and not from the answer, so the celebration shows the amount that was
    /// advertised.
    /// </summary>
    private static RewardItem CreateShopReward(IAnimalSanctuaryShopItemConfig bought) =>
        new() { rewardType = RewardType.ANIMAL_SANCTUARY_INVENTORY, rewardSubtype = bought.InventoryType, amount = bought.Amount };

    private static void SpawnPurchaseCelebration(List<RewardItem> rewards, Sprite? sprite, Action? onHide) =>
        AnimalSanctuaryPurchaseCelebrationView.LoadAndCall(view => view.OrNull()?.ShowUI(new AnimalSanctuaryPurchaseCelebrationData
        {
            titleText = Text.Inst.TranslateIfContains("as_kibbleshop_celebration_title"), rewardSprite = sprite, rewards = rewards, onStartHide = onHide,
        }), false, true);

    private IEnumerator WaitForExit()
    {
        // Queued ahead of the wait, so the view is switched off even if the sequence is stopped.
        // It is deactivated and not destroyed, because the next offer uses it again.
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            if (this.Exists())
                GameObject.SetActive(false);
        });
        // Ends at the state "exit" on layer 0, or at once when there is no animator.
        while (animator.Exists() && !animator.StateOn(0).Is("exit"))
            yield return null;
    }
}
