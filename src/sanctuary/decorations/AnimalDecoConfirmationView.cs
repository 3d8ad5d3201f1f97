/*
 * Shows the question whether to keep a tried decoration, with its price if it has one. The view
 * passes clicks to the slot controller, while its own controller chooses the text, icon and price
 * through the view's small setters. OnCreated makes that controller, so it must have run before
 * Init or EnableButtonsWithDelay is called. A price in paws is known at once; a store price is
 * filled in later by a sequence.
 */
using System.Collections;
using System.Globalization;

public interface IAnimalDecoConfirmationController
{
    void Init(IAnimalSanctuaryDecoModel? model);

    void EnableButtonsWithDelay(float delay);
}

/// <summary>Asks whether a decoration that is being tried shall stay, and says what it costs.</summary>
public class AnimalDecoConfirmationView : Component, IAnimalDecoConfirmationView
{
    public GameObject? priceGroup;
    public Label? priceText;
    public Label? confirmationText;
    public GameObject? pawsIcon;
    public BetterButton? confirmBtn;
    public BetterButton? cancelBtn;

    private AnimalDecoConfirmationController _controller = null!;
    /// <summary>
    /// Null until Init, so a click before that does nothing.
    /// </summary>
    private IAnimalHabitatDecoSlotController? _slotController;

    public Transform transform => Transform;

    public GameObject gameObject => GameObject;

    public void Init(IAnimalSanctuaryDecoModel? model, IAnimalHabitatDecoSlotController slotController)
    {
        // Set before the controller looks at the model, so the buttons still reach the slot when
        // the model is null and the controller returns early.
        _slotController = slotController;
        _controller.Init(model);
    }

    /// <summary>Wired to its button.</summary>
    public void OnClickConfirm() => _slotController?.ConfirmDecoSelection();

    /// <inheritdoc cref="OnClickConfirm"/>
    public void OnClickCancel() => _slotController?.CancelDecoSelection();

    /// <summary>
    /// Does nothing when no label is assigned, and the other setters treat their parts the same
    /// way, so a layout may leave some out.
    /// </summary>
    public void SetPriceText(string text) => priceText.OrNull()?.Text = text;

    public void SetConfirmationText(string text) => confirmationText.OrNull()?.Text = text;

    public void EnablePawsIcon() => pawsIcon.OrNull()?.SetActive(true);

    public void DisablePawsIcon() => pawsIcon.OrNull()?.SetActive(false);

    public void EnablePriceGroup() => priceGroup.OrNull()?.SetActive(true);

    public void DisablePriceGroup() => priceGroup.OrNull()?.SetActive(false);

    public void EnableConfirmButton() => confirmBtn.OrNull()?.Interactable = true;

    public void DisableConfirmButton() => confirmBtn.OrNull()?.Interactable = false;

    public void EnableCancelButton() => cancelBtn.OrNull()?.Interactable = true;

    public void DisableCancelButton() => cancelBtn.OrNull()?.Interactable = false;

    public void EnableButtonsWithDelay(float delay) => _controller.EnableButtonsWithDelay(delay);

    public void Hide()
    {
        if (this.Exists())
            Destroy(GameObject);
    }

    protected override void OnCreated() => _controller = Services.Make<AnimalDecoConfirmationController>(this);
}

public sealed class AnimalDecoConfirmationController(IAnimalDecoConfirmationView view, ITextWrapper text, IAnimalSanctuaryUtils animalUtils,
    IUpdateMgrService updateMgr, ICustomLogger logger) : IAnimalDecoConfirmationController
{
    public void Init(IAnimalSanctuaryDecoModel? model)
    {
        if (model == null)
        {
            logger.ErrorLog("AnimalDecoConfirmationController.Init() - deco model is null");
            return;
        }
        // Paws are checked first, so a decoration that can be bought both ways shows its price in
        // paws. ConfirmDecoSelection keeps the same order, and the two must agree or the player
        // pays otherwise than shown.
        var (byPaws, byStore) = (animalUtils.IsDecoPurchasableByPaws(model), animalUtils.IsDecoPurchasableByIAP(model));
        view.SetConfirmationText(text.TranslateIfContains(byPaws || byStore ? "as_deco_buy" : "as_deco_place", []));
        if (byPaws)
        {
            view.EnablePriceGroup();
            view.EnablePawsIcon();
            // The invariant culture keeps the number's form independent of the device's language.
            view.SetPriceText(model.PawsToPurchase.ToString(CultureInfo.InvariantCulture));
        }
        else if (byStore)
        {
            view.EnablePriceGroup();
            view.DisablePawsIcon();
            // The price group is already visible here, but its label keeps its former text until
            // the sequence has the product.
            updateMgr.StartSequence(view.gameObject, SetDecoPrice(model));
        }
        else
            view.DisablePriceGroup();
    }

    public void EnableButtonsWithDelay(float delay) => updateMgr.StartSequence(view.gameObject, EnableButtons(delay));

    private IEnumerator SetDecoPrice(IAnimalSanctuaryDecoModel model)
    {
        // Asks again at each step of the sequence until products can be looked up; there is no
        // time limit.
        while (!IAPProducts.CanGetProduct)
            yield return null;
        if (IAPProducts.GetProduct(model.ProductId) is { } product)
            view.SetPriceText(product.DisplayPrice);
        else
            logger.ErrorLog("AnimalDecoConfirmationController.SetDecoPrice No price found matching product ID " + model.ProductId);
    }

    private IEnumerator EnableButtons(float delay)
    {
        // The enabling is handed over before the delay is yielded. Placed after the delay as
        // ordinary code, it would not run if the sequence were stopped during the wait.
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            view.EnableConfirmButton();
            view.EnableCancelButton();
        });
        yield return delay;
    }
}
