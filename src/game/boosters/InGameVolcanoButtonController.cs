/*
 * Runs the volcano button: it shows the count or the price, and a tap plays an owned card, buys
 * one through the dialog or opens the shop. OnVolcanoButtonClicked chooses the way; where the shop
 * isn't used, StartBuyVolcano both plays and sells. Playing ends in FlipVolcanoCardWhenAble, which
 * waits until purchase dialogs have closed. Each time the button is shown, a sequence also waits
 * for the game to begin and then runs the guide's lesson.
 */
using System.Collections;

/// <summary>The button that plays or sells a volcano card.</summary>
public class InGameVolcanoButtonController : InGameCardButton
{
    /// <summary>A volcano show is running.</summary>
    public static bool volcanoSequenceActive;

    public Label volcanoCountTextUI = null!;
    public BetterButton volcanoBtn = null!;

    /// <summary>
    /// Lets one purchase or play run at a time; further taps meanwhile end at once in DoBuyVolcano.
    /// </summary>
    private bool buyVolcanoInProgress;
    private CoroutineHandle? lesson;

    protected override string StoreId => ShopV3ConfigDB.Inst.IN_GAME_VOLC_STORE_ID;

    private static int Owned => StoreInventory.Inst.GetInventoryCountForRewardType(RewardType.VOLCANO_CARD);

    public void Refresh()
    {
        // Read once, so banner and counter agree: 0 shows the sale and hides the counter, 3 hides
        // the sale and writes "3".
        var count = Owned;
        ShowSale(count == 0);
        counterObj.SetActive(count != 0);
        if (count != 0)
            volcanoCountTextUI.Text = count.ToString();
    }

    public void EnableClick() => volcanoBtn.Interactable = true;

    public void DisableClick() => volcanoBtn.Interactable = false;

    public bool HasVolcanoCards() => Owned > 0;

    public void OnVolcanoButtonClicked()
    {
        PlayerData.GetPlayerData().shopPlayerData?.UpdateVolcanoClickCount();
        // Asked after the tap is counted and kept for the whole tap, so the refresh below can't
        // change which way it goes.
        var usesShop = UsesShop;
        Refresh();
        // By now the tap is counted and the button redrawn, even if the game takes no volcano at
        // the moment.
        if (Lorvane.Inst is not { } game || !game.UserCanUseVolcano())
            return;
        if (!usesShop)
        {
            ReportTap();
            StartBuyVolcano();
        }
        else if (HasVolcanoCards())
        {
            // A boomerang that waits for a target is called back before the volcano card is
            // played.
            CalmBoomerang();
            UpdateMgr.Inst.StartSequence(FlipVolcanoCardWhenAble());
        }
        else
            OpenShop(InGameShopTypes.volcano);
    }

    public void StartBuyVolcano() => UpdateMgr.Inst.StartSequence(GameObject, DoBuyVolcano());

    /// <summary>Waits for a purchase that still shows its dialog.</summary>
    public IEnumerator FlipVolcanoCardWhenAble()
    {
        while (LorvaneIAPExtensions.IsGenericOrVIPDialogOpen(false))
            yield return null;
        Lorvane.Inst.OrNull()?.FlipNextVolcanoCard();
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        Refresh();
        // The button may be shown again while the last sequence still waits for the game; without
        // this the lesson would start twice.
        lesson?.Stop();
        lesson = UpdateMgr.Inst.StartSequence(GameObject, TeachAtTable());
    }

    /// <summary>The button comes during the deal, and after it an event may still play its scene.</summary>
    private IEnumerator TeachAtTable()
    {
        while (Lorvane.Inst is not { isPlayingGame: true })
            yield return null;
        ShowAndProgressTutorial();
    }

    /// <summary>Plays a card that the player owns, or else sells one.</summary>
    private IEnumerator DoBuyVolcano()
    {
        if (buyVolcanoInProgress || !Lorvane.Inst.Exists())
            yield break;
        buyVolcanoInProgress = true;
        // Runs after success and failure alike. If the flag stayed set after an error, every later
        // tap would be ignored.
        yield return new RunAfterCurrentCoroutine(error =>
        {
            buyVolcanoInProgress = false;
            if (error != null)
                HOKU.Warn($"DoBuyVolcano failed. {error.Message}");
        });
        yield return HasVolcanoCards() ? FlipVolcanoCardWhenAble() : TryToBuyVolcano();
    }

    private IEnumerator TryToBuyVolcano()
    {
        if (LorvaneUpsellVolcanoDialog.Inst is not { } dialog || !dialog.Exists())
            yield break;
        dialog.skipConfirmationDialog = true;
        // Puts the confirmation back for other purchases, however this one ends.
        yield return new RunAfterCurrentCoroutine(_ => dialog.skipConfirmationDialog = false);
        // A sequence can't return a value, so BuyVolcano reports through this object.
        var result = new UpsellCardDialog.Result();
        yield return dialog.BuyVolcano(result);
        // A bought card isn't played here; it stays on the button until the next tap.
        if (result.success)
            ShowBought();
    }

    /// <summary>The guide explains the card the first time that the button is there, and lends the first two.</summary>
    private void ShowAndProgressTutorial()
    {
        const string category = "VOLCANO_CARD", gift = "volcano_card_b";
        if (LorvaneOnboardingConfig.IsNewOnboardingPath() || Services.Of<ILorvaneFtueController>().CheckShow(category) is not { } entry)
            return;
        if (entry.id == gift)
        {
            // Lends two cards if the flag isn't set yet or the player has none: with the flag set,
            // a player with 1 card gets nothing and one with 0 gets 2. The flag is set further
            // down, so it has to be read here first.
            if (!FlagInventory.Inst.VolcanoCardTutorialSeen || !HasVolcanoCards())
                StoreInventory.Inst.ApplyVolcanoDelta(2, "tutorial", true);
            // The count may have just risen from 0, and the button would otherwise still offer a
            // sale.
            Refresh();
        }
        FlagInventory.Inst.VolcanoCardTutorialSeen = true;
        LorvaneFtueView.LoadAndCall(view => view?.ShowWithCfg(entry, ZivoDialogClickHandler, GameObject, "volcano_card"), false, true);
        if (entry.id == gift)
            UpdateMgr.Inst.StartSequence(GameObject, LorvaneFtueSequenceController.Advise(entry));

        void ZivoDialogClickHandler(LorvaneFtueCfgDB.LorvaneFtueCfg shown, object? extraData)
        {
            // The guide can outlive the button, and then there is nothing left to teach.
            if (!this.Exists())
                return;
            LorvaneFtueView.Inst.OrNull()?.Hide();
            // Asks for the next entry, and so on with each tap until CheckShow has none left.
            ShowAndProgressTutorial();
        }
    }
}
