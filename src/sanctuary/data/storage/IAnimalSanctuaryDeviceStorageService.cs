/// <summary>What was earned and the backend does not have yet, and what the player last saw of a habitat.</summary>
public interface IAnimalSanctuaryDeviceStorageService
{
    AnimalSanctuaryInventoryEarnedStorage? GetInventoryEarnedFromStorage();

    void StoreInventoryEarned(string itemId, int amount, string? source);

    void ClearAllInventoryEarned();

    /// <summary>Puts what was earned since the last time into requests of its own, and gives all that have no answer yet.</summary>
    IReadOnlyDictionary<string, AnimalSanctuaryInventoryEarnedStorage.Post> GetInventoryPosts();

    void ClearInventoryPost(string requestId);

    bool HasPendingInventory();

    AnimalSanctuaryDecosEarnedStorage? GetDecosEarnedFromStorage();

    void StoreDecoEarned(string decoString, string? sanctuaryId, string? habitatId, string? slotId, string? decoId);

    void ClearDecoEarned(string decoString);

    void ClearAllDecosEarned();

    bool HasPendingDecos();

    void StoreXp(int xp);

    void StoreSeenHabitatLevel(string habitatType, int level);

    /// <summary>0 before the first visit.</summary>
    int LastHabitatLevel(string habitatType);

    int LastHabitatXp();

    void ClearGeneralStorage();
}
