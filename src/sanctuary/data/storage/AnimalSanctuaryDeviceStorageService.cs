/// <inheritdoc cref="IAnimalSanctuaryDeviceStorageService"/>
public sealed class AnimalSanctuaryDeviceStorageService(IOwnPrefsService playerPrefs) : IAnimalSanctuaryDeviceStorageService
{
    /// <summary>
    /// Each record has its own key, so clearing one leaves the others alone. A changed key would no
    /// longer find what devices have already stored under the old one.
    /// </summary>
    private const string DECO_STORAGE_KEY = "animal-sanctuary-earned-decos.data";
    private const string INVENTORY_STORAGE_KEY = "animal-sanctuary-inventory.data";
    private const string GENERAL_STORAGE_KEY = "animal-sanctuary-general.data";

    private readonly StoredRecord<AnimalSanctuaryDecosEarnedStorage> _decos = new(playerPrefs, DECO_STORAGE_KEY, "AnimalSanctuaryEarnedDecosStorageService");
    private readonly StoredRecord<AnimalSanctuaryInventoryEarnedStorage> _inventory =
        new(playerPrefs, INVENTORY_STORAGE_KEY, "AnimalSanctuaryEarnedInventoryStorageService");
    private readonly StoredRecord<AnimalSanctuaryGeneralStorage> _general = new(playerPrefs, GENERAL_STORAGE_KEY, "AnimalSanctuaryGeneralStorageService");

    /// <summary>
    /// Gives the cached record itself. Changes made directly to it are not saved and are lost at
    /// the next Change, which reads the stored text again.
    /// </summary>
    public AnimalSanctuaryInventoryEarnedStorage? GetInventoryEarnedFromStorage() => _inventory.GetFromStorage();

    /// <summary>
    /// Amounts add up by source and item: 2 crates and then 3 from the same source make 5.
    /// </summary>
    public void StoreInventoryEarned(string itemId, int amount, string? source) => _inventory.Change(record => record.Add(source, itemId, amount));

    public void ClearAllInventoryEarned() => _inventory.ClearAll();

    public IReadOnlyDictionary<string, AnimalSanctuaryInventoryEarnedStorage.Post> GetInventoryPosts()
    {
        // The new request ids are saved before anyone can send them. After a restart the same
        // posts come back under the same ids, so a repeated request can be recognised.
        _inventory.Change(static record => record.MakePosts());
        // Cannot be null here, since Change has just put a record into the cache.
        return GetInventoryEarnedFromStorage()!.posts;
    }

    /// <summary>
    /// To be called only once the backend has answered for this id; until then the post must stay
    /// so that it can be sent again.
    /// </summary>
    public void ClearInventoryPost(string requestId) => _inventory.Change(record => record.posts.Remove(requestId));

    /// <summary>
    /// Counts posts still without an answer as well as earnings not yet put into a post; no record
    /// means nothing is pending.
    /// </summary>
    public bool HasPendingInventory() => GetInventoryEarnedFromStorage() is { IsEmpty: false };

    public AnimalSanctuaryDecosEarnedStorage? GetDecosEarnedFromStorage() => _decos.GetFromStorage();

    public void StoreDecoEarned(string decoString, string? sanctuaryId, string? habitatId, string? slotId, string? decoId) =>
        _decos.Change(record => record.Add(decoString, sanctuaryId, habitatId, slotId, decoId));

    public void ClearDecoEarned(string decoString) => _decos.Change(record => record.Remove(decoString));

    public void ClearAllDecosEarned() => _decos.ClearAll();

    /// <summary>
    /// Without a record the comparison is null &gt; 0, which is false.
    /// </summary>
    public bool HasPendingDecos() => GetDecosEarnedFromStorage()?.decos.Count > 0;

    public void StoreXp(int xp) => _general.Change(record => record.StoreXp(xp));

    public void StoreSeenHabitatLevel(string habitatType, int level) => _general.Change(record => record.StoreSeenHabitatLevel(habitatType, level));

    public int LastHabitatLevel(string habitatType) => _general.GetFromStorage()?.LastHabitatLevel(habitatType) ?? 0;

    public int LastHabitatXp() => _general.GetFromStorage()?.xpEarned ?? 0;

    public void ClearGeneralStorage() => _general.ClearAll();
}
