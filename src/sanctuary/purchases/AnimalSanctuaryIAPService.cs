/*
 * Keeps a JSON note of a begun purchase in the player prefs until the backend has taken it. There
 * is one key for each kind of purchase, and a list for unfinished notes that a newer purchase
 * pushed aside. The Start methods write a note, the Confirm methods lead to Complete, which sends
 * it and then deletes it. The Finish methods belong before a new payment, and the check for force
 * quits sends again whatever is left. Answers from Send have three values: true for taken, false
 * for refused, null for no answer.
 */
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

    private static readonly string[] Keys = [AS_DECO_PURCHASE, AS_DECO_PURCHASE_PAWS, AS_ANIMAL_PURCHASE];

    public void CheckAndCompletePendingSanctuaryPurchasesOnForceQuits()
    {
        // Notes are left untouched while the feature is off, so they can still be sent once it is
        // on.
        if (!_cfgDb.FeatureEnabled())
            return;
        foreach (var key in Keys)
            Complete(key, null);
        foreach (var earlier in EarlierPurchases())
            Send(earlier, isTaken =>
            {
                // The list is read anew when the answer comes, because other answers may have
                // shortened it since. Each read creates new objects, so entries are compared by
                // their JSON text and not by reference.
                if (isTaken == true)
                    StoreEarlier(EarlierPurchases().FindAll(other => JsonText.Write(other) != JsonText.Write(earlier)));
            });
    }

    public void FinishAnimalPurchase(string? sanctuaryId, string? animalId, Action<bool?> callback) =>
        Finish(new PurchaseData { sanctuaryId = sanctuaryId, animalId = animalId }, callback);

    public void FinishDecoPurchase(IAnimalSanctuaryDecoModel deco, string? sanctuaryId, Action<bool?> callback) =>
        Finish(Describe(deco, sanctuaryId), callback);

    public void StartAnimalPurchase(string? sanctuaryId, string? animalId) =>
        Note(AS_ANIMAL_PURCHASE, new PurchaseData { sanctuaryId = sanctuaryId, animalId = animalId });

    public void ConfirmAnimalPurchase(IPurchaseHandle purchase, Action<bool>? callback) => CompleteIfAwarded(purchase, AS_ANIMAL_PURCHASE, callback);

    public void StartDecoIAPPurchase(string? sanctuaryId, string? habitatId, string? slotId, string? decoId) =>
        Note(AS_DECO_PURCHASE, new PurchaseData { sanctuaryId = sanctuaryId, habitatId = habitatId, slotId = slotId, decoId = decoId });

    public void ConfirmDecoIAPPurchase(IPurchaseHandle purchase, Action<bool>? callback) => CompleteIfAwarded(purchase, AS_DECO_PURCHASE, callback);

    public void StartDecoPawsPurchase(IAnimalSanctuaryDecoModel? deco, string? sanctuaryId) => Note(AS_DECO_PURCHASE_PAWS, Describe(deco, sanctuaryId));

    public void ConfirmDecoPawsPurchase(Action<bool>? callback) => Complete(AS_DECO_PURCHASE_PAWS, callback);

    public void ForgetDecoPawsPurchase() => Forget(AS_DECO_PURCHASE_PAWS);

    public void GiveFreeAnimal(string? sanctuaryId, string? animalId, Action<bool>? callback) =>
        _manager.ConfirmPurchaseAnimal(sanctuaryId, animalId, (_, success) => callback?.Invoke(success));

    /// <summary>
    /// Without a decoration the note holds just the sanctuary, with all other ids null.
    /// </summary>
    private static PurchaseData Describe(IAnimalSanctuaryDecoModel? deco, string? sanctuaryId) =>
        new() { sanctuaryId = sanctuaryId, habitatId = deco?.HabitatId, slotId = deco?.SlotId, decoId = deco?.DecoId };

    /// <summary>The backend learns of payments from the player's own records, so these go first.</summary>
    private void Finish(PurchaseData wanted, Action<bool?> callback)
    {
        // Nothing like it was noted, so there is no earlier payment to complete. The callback gets
        // false at once, without any request.
        if (!Keys.Select(Read<PurchaseData>).Concat(EarlierPurchases()).Any(wanted.IsLike))
        {
            callback(false);
            return;
        }
        LorvaneIAPSyncNamespace.Inst.Flush((isTold, _) =>
        {
            // Without the payment records the backend could refuse a purchase that was in fact
            // paid. The answer is therefore null, which forbids a new payment, and not false,
            // which would allow one.
            if (!isTold)
            {
                callback(null);
                return;
            }
            // What is wanted now is sent, not the old note. If animal A was noted and never
            // arrived, and the player now wants animal B, the request names B and A's note is
            // deleted with it.
            Send(wanted, isTaken =>
            {
                if (isTaken == true)
                    ForgetAllLike(wanted);
                callback(isTaken);
            });
        });
    }

    private void ForgetAllLike(PurchaseData purchase)
    {
        foreach (var key in Keys)
            if (purchase.IsLike(Read<PurchaseData>(key)))
                Forget(key);
        // Writes back the earlier purchases that differ; if none are left, the key goes too.
        StoreEarlier(EarlierPurchases().FindAll(earlier => !purchase.IsLike(earlier)));
    }

    private void Note(string key, PurchaseData purchase)
    {
        // The key has room for one note. If decoration A is still noted when B begins, A moves to
        // the list before B overwrites it. Starting A again just replaces its note, and so does
        // one animal after another, since IsLike holds between any two animals.
        if (Read<PurchaseData>(key) is { } unfinished && !purchase.IsLike(unfinished))
            StoreEarlier([.. EarlierPurchases(), unfinished]);
        Store(key, purchase);
    }

    private List<PurchaseData> EarlierPurchases() => Read<List<PurchaseData>>(AS_EARLIER_PURCHASES) ?? [];

    private void StoreEarlier(List<PurchaseData> purchases)
    {
        // An empty list is stored as no key at all, which EarlierPurchases reads back as an empty
        // list.
        if (purchases.Count == 0)
            Forget(AS_EARLIER_PURCHASES);
        else
            Store(AS_EARLIER_PURCHASES, purchases);
    }

    private void Store(string key, object record)
    {
        _playerPrefs.SetString(key, JsonText.Write(record));
        // Saved at once, because the note has to outlive a program that is killed during the
        // payment.
        _playerPrefs.Save();
    }

    private void Forget(string key)
    {
        _playerPrefs.DeleteKey(key);
        _playerPrefs.Save();
    }

    private void CompleteIfAwarded(IPurchaseHandle purchase, string key, Action<bool>? callback)
    {
        // A purchase that isn't awarded may still be pending, so its note goes only when the
        // purchase has failed. In both cases the callback gets false.
        if (!purchase.IsAwarded)
        {
            if (purchase.Failed)
                Forget(key);
            callback?.Invoke(false);
        }
        // Whoever was told first of the purchase may have completed it.
        else if (_playerPrefs.HasKey(key))
            Complete(key, callback);
        else
            callback?.Invoke(true);
    }

    private void Complete(string key, Action<bool>? callback)
    {
        // The text is remembered so that the answer can tell whether the key still holds the same
        // note. If a new purchase has replaced it by then, the new note must stay.
        var text = _playerPrefs.GetString(key);
        if (Read<PurchaseData>(key) is not { } purchase)
        {
            callback?.Invoke(false);
            return;
        }
        Send(purchase, isTaken =>
        {
            // Paws that the backend refuses were never paid; what the store sells may still be on its way. Another purchase may have begun meanwhile.
            if ((isTaken == true || isTaken == false && key == AS_DECO_PURCHASE_PAWS) && _playerPrefs.GetString(key) == text)
                Forget(key);
            callback?.Invoke(isTaken == true);
        });
    }

    /// <summary>The callback gets null when no answer came.</summary>
    private void Send(PurchaseData purchase, Action<bool?> callback)
    {
        // The animal id alone decides which request is made, so notes for decorations have to
        // leave it null.
        if (purchase.animalId != null)
            _manager.ConfirmPurchaseAnimal(purchase.sanctuaryId, purchase.animalId, Answer);
        else
            _manager.ConfirmPurchaseDeco(purchase.sanctuaryId, purchase.habitatId, purchase.slotId, purchase.decoId, Answer);

        // A failure with a model is a refusal (false), a failure without one counts as no answer
        // (null). Callers rely on the difference: after null the note stays for another try.
        void Answer(object? model, bool success) => callback(success ? true : model == null ? null : false);
    }

    /// <summary>
    /// Gives null for a missing or empty entry. One that isn't valid JSON is logged and deleted, so
    /// it can't fail again at every start.
    /// </summary>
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

    /// <summary>
    /// An animal's note fills sanctuaryId and animalId; a decoration's fills the other ids and
    /// leaves animalId null. Send and IsLike tell the two kinds apart by that.
    /// </summary>
    private sealed class PurchaseData
    {
        public string? sanctuaryId;
        public string? habitatId;
        public string? slotId;
        public string? decoId;
        public string? animalId;

        /// <summary>An animal that came by itself leaves its payment to the next.</summary>
        public bool IsLike(PurchaseData? other) => other != null && (animalId != null ? other.animalId != null
            : (habitatId, slotId, decoId) == (other.habitatId, other.slotId, other.decoId) && other.animalId == null);
    }
}
