/// <summary>
/// Lets a slot's controller be tied to a panel for confirming or cancelling a decoration, with
/// price, paws icon and the two buttons switched separately, so a free choice needs no price.
/// </summary>
public interface IAnimalDecoConfirmationView
{
    Transform transform { get; }

    GameObject gameObject { get; }

    void Init(IAnimalSanctuaryDecoModel? model, IAnimalHabitatDecoSlotController slotController);

    void SetPriceText(string text);

    void SetConfirmationText(string text);

    void EnablePawsIcon();

    void DisablePawsIcon();

    void EnablePriceGroup();

    void DisablePriceGroup();

    void EnableConfirmButton();

    void DisableConfirmButton();

    void EnableCancelButton();

    void DisableCancelButton();

    void Hide();

    void EnableButtonsWithDelay(float delay);
}
