using System.Text.Json;
using Halcyra.Utils.Json;

/// <inheritdoc cref="IAnimalSanctuaryIAPService"/>
public sealed class AnimalSanctuaryIAPService(IAnimalSanctuaryManager _manager, IOwnPrefsService _playerPrefs, IAnimalSanctuaryCfgDbWrapper _cfgDb)
    : IAnimalSanctuaryIAPService
{
    private const string AS_DECO_PURCHASE = "as_deco_purchase";
    private const string AS_DECO_PURCHASE_PAWS = "as_deco_purchase_paws";
    private const string AS_ANIMAL_PURCHASE = "as_animal_purchase";

    /// <summary>Purchases that a newer one found unfinished.</summary>
    private const string AS_EARLIER_PURCHASES = "as_earlier_purchases";

    public void CheckAndCompletePendingSanctuaryPurchasesOnForceQuits()
    {
        if (!_cfgDb.FeatureEnabled())
            return;
        Complete(AS_DECO_PURCHASE, null);
        Complete(AS_DECO_PURCHASE_PAWS, success =>
        {
            // What the backend refuses was never paid.
            if (!success && _manager.GetSanctuary() != null)
                ForgetDecoPawsPurchase();
        });
        Complete(AS_ANIMAL_PURCHASE, null);
        foreach (var earlier in EarlierPurchases())
            Send(earlier, success =>
            {
                if (success)
                    StoreEarlier(EarlierPurchases().FindAll(other => JsonText.Write(other) != JsonText.Write(earlier)));
            });
    }

    public void StartAnimalPurchase(string? sanctuaryId, string? animalId) =>
        Note(AS_ANIMAL_PURCHASE, new PurchaseData { sanctuaryId = sanctuaryId, animalId = animalId });

    public void ConfirmAnimalPurchase(IPurchaseHandle purchase, Action<bool>? callback) => CompleteIfAwarded(purchase, AS_ANIMAL_PURCHASE, callback);

    public void StartDecoIAPPurchase(string? sanctuaryId, string? habitatId, string? slotId, string? decoId) =>
        Note(AS_DECO_PURCHASE, new PurchaseData { sanctuaryId = sanctuaryId, habitatId = habitatId, slotId = slotId, decoId = decoId });

    public void ConfirmDecoIAPPurchase(IPurchaseHandle purchase, Action<bool>? callback) => CompleteIfAwarded(purchase, AS_DECO_PURCHASE, callback);

    public void StartDecoPawsPurchase(IAnimalSanctuaryDecoModel? deco, string? sanctuaryId) => Note(AS_DECO_PURCHASE_PAWS,
        new PurchaseData { sanctuaryId = sanctuaryId, habitatId = deco?.HabitatId, slotId = deco?.SlotId, decoId = deco?.DecoId });

    public void ConfirmDecoPawsPurchase(Action<bool>? callback) => Complete(AS_DECO_PURCHASE_PAWS, callback);

    public void ForgetDecoPawsPurchase() => Forget(AS_DECO_PURCHASE_PAWS);

    public void GiveFreeAnimal(string? sanctuaryId, string? animalId, Action<bool>? callback) =>
        _manager.ConfirmPurchaseAnimal(sanctuaryId, animalId, (_, success) => callback?.Invoke(success));

    private void Note(string key, PurchaseData purchase)
    {
        if (Read<PurchaseData>(key) is { } unfinished)
            StoreEarlier([.. EarlierPurchases(), unfinished]);
        Store(key, purchase);
    }

    private List<PurchaseData> EarlierPurchases() => Read<List<PurchaseData>>(AS_EARLIER_PURCHASES) ?? [];

    private void StoreEarlier(List<PurchaseData> purchases)
    {
        if (purchases.Count == 0)
            Forget(AS_EARLIER_PURCHASES);
        else
            Store(AS_EARLIER_PURCHASES, purchases);
    }

    private void Store(string key, object record)
    {
        _playerPrefs.SetString(key, JsonText.Write(record));
        _playerPrefs.Save();
    }

    private void Forget(string key)
    {
        _playerPrefs.DeleteKey(key);
        _playerPrefs.Save();
    }

    private void CompleteIfAwarded(IPurchaseHandle purchase, string key, Action<bool>? callback)
    {
        if (purchase.IsAwarded)
        {
            Complete(key, callback);
            return;
        }
        if (purchase.Failed)
            Forget(key);
        callback?.Invoke(false);
    }

    private void Complete(string key, Action<bool>? callback)
    {
        var text = _playerPrefs.GetString(key);
        if (Read<PurchaseData>(key) is not { } purchase)
        {
            callback?.Invoke(false);
            return;
        }
        Send(purchase, success =>
        {
            // Another purchase may have begun meanwhile.
            if (success && _playerPrefs.GetString(key) == text)
                Forget(key);
            callback?.Invoke(success);
        });
    }

    private void Send(PurchaseData purchase, Action<bool> callback)
    {
        if (purchase.animalId != null)
            _manager.ConfirmPurchaseAnimal(purchase.sanctuaryId, purchase.animalId, (_, success) => callback(success));
        else
            _manager.ConfirmPurchaseDeco(purchase.sanctuaryId, purchase.habitatId, purchase.slotId, purchase.decoId, (_, success) => callback(success));
    }

    private T? Read<T>(string key) where T : class
    {
        try
        {
            return _playerPrefs.GetString(key) is { Length: > 0 } text ? JsonText.Read<T>(text) : null;
        }
        catch (JsonException e)
        {
            HOKU.Error("AnimalSanctuaryIAPService could not read " + key, HOKU.Topic.ANIMAL_SANCTUARY, e);
            Forget(key);
            return null;
        }
    }

    private sealed class PurchaseData
    {
        public string? sanctuaryId;
        public string? habitatId;
        public string? slotId;
        public string? decoId;
        public string? animalId;
    }
}
