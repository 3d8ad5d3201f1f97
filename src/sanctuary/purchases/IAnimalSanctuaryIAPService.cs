/// <summary>
/// Sees to it that what was paid for arrives: a note is written before the payment, and goes when the backend has confirmed. The flag in each callback
/// says whether it has.
/// </summary>
public interface IAnimalSanctuaryIAPService
{
    void CheckAndCompletePendingSanctuaryPurchasesOnForceQuits();

    /// <summary>
    /// Before anything is paid: completes an earlier payment for the same. False if there was none, null if nobody answers; then nothing may be paid
    /// now.
    /// </summary>
    void FinishAnimalPurchase(string? sanctuaryId, string? animalId, Action<bool?> callback);

    /// <inheritdoc cref="FinishAnimalPurchase"/>
    void FinishDecoPurchase(IAnimalSanctuaryDecoModel deco, string? sanctuaryId, Action<bool?> callback);

    void StartAnimalPurchase(string? sanctuaryId, string? animalId);

    void ConfirmAnimalPurchase(IPurchaseHandle purchase, Action<bool>? callback);

    void StartDecoIAPPurchase(string? sanctuaryId, string? habitatId, string? slotId, string? decoId);

    void ConfirmDecoIAPPurchase(IPurchaseHandle purchase, Action<bool>? callback);

    void StartDecoPawsPurchase(IAnimalSanctuaryDecoModel? deco, string? sanctuaryId);

    void ConfirmDecoPawsPurchase(Action<bool>? callback);

    /// <summary>The payment was refused, so nothing may follow it.</summary>
    void ForgetDecoPawsPurchase();

    void GiveFreeAnimal(string? sanctuaryId, string? animalId, Action<bool>? callback);
}
