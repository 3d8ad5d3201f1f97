/*
 * Keeps the price on a card button up to date. The base class starts UpdatePrice at its first step
 * and whenever the program resumes; the sequence waits for the bottom bar, then takes either the
 * dialog's token price or the display price of the store product. The two subclasses supply the
 * dialog, the product id, the button and what to report when something is missing.
 */
using System.Collections;

/// <summary>Writes the price of a card onto its button, and again when the program comes back.</summary>
public abstract class CardPriceUpdater : Component
{
    /// <summary>
    /// Keeps a resume that comes before the first step from starting an update too early.
    /// </summary>
    private bool initialized;
    private CoroutineHandle? coro;

    protected abstract UpsellCardDialog? Dialog { get; }

    protected abstract string? StoreProductId { get; }

    protected abstract InGameCardButton ButtonOf(HudBottomController bar);

    protected abstract void TellMissingDialog();

    protected abstract void TellMissingProduct(string? productId);

    protected override void OnFirstStep()
    {
        initialized = true;
        StartUpdate();
    }

    protected override void OnAppPause(bool paused)
    {
        if (!paused && initialized)
            StartUpdate();
    }

    private void StartUpdate()
    {
        // An earlier update may still be waiting for the bar or the products; stopping it leaves
        // one sequence to write the price.
        coro?.Stop();
        coro = UpdateMgr.Inst.StartSequence(GameObject, UpdatePrice(), SequenceType.RealTime);
    }

    private IEnumerator UpdatePrice()
    {
        while (!HudBottomController.Inst.Exists())
            yield return null;
        if (!Dialog.Exists())
        {
            TellMissingDialog();
            yield break;
        }
        // A token price comes from the dialog itself, so it is shown without waiting for the
        // store's products.
        if (Dialog.useTokenPrice)
        {
            Show(PriceHelper.AbbreviatePrice(Dialog.Price));
            yield break;
        }
        while (!IAPProducts.CanGetProduct)
            yield return null;
        if (IAPProducts.GetProduct(StoreProductId) is { } product)
            Show(product.DisplayPrice);
        else
            TellMissingProduct(StoreProductId);
    }

    private void Show(string price)
    {
        // Looked up again, as the bar may have gone while the sequence waited for the products.
        if (HudBottomController.Inst is { } bar && bar.Exists())
            ButtonOf(bar).UpdatePrice(price);
    }
}

public sealed class WildcardPriceUpdater : CardPriceUpdater
{
    protected override UpsellCardDialog? Dialog => LorvaneUpsellWildDialog.Inst;

    /// <summary>
    /// UpdatePrice reads this only after it has found the dialog, which is why the instance is
    /// taken as present.
    /// </summary>
    protected override string? StoreProductId => LorvaneUpsellWildDialog.Inst!.wildCardProductId;

    protected override InGameCardButton ButtonOf(HudBottomController bar) => bar.wildGrp;

    protected override void TellMissingDialog() => HOKU.Error("upsell dialog is missing", HOKU.Topic.SOLITAIRE_GAME);

    protected override void TellMissingProduct(string? productId) => HOKU.Error("There is no matching product", HOKU.Topic.SOLITAIRE_GAME);
}

public sealed class VolcanoCardPriceUpdater : CardPriceUpdater
{
    protected override UpsellCardDialog? Dialog => LorvaneUpsellVolcanoDialog.Inst;

    protected override string? StoreProductId => LorvaneVexoApp.GetBoostPrefixId() + LorvaneUpsellVolcanoDialog.VolcanoCardProductId;

    protected override InGameCardButton ButtonOf(HudBottomController bar) => bar.volcanoGrp;

    /// <summary>Tables without volcano cards need none.</summary>
    protected override void TellMissingDialog()
    {
    }

    protected override void TellMissingProduct(string? productId) =>
        HOKU.Error($" VolcanoCardPriceUpdater => there is no matching product: {productId}", HOKU.Topic.SOLITAIRE_GAME);
}
