/// <summary>
/// Holds the one copy of the sanctuary that the game has, asks the backend for each action and takes over its answers. The flag in each callback says
/// whether the backend agreed.
/// </summary>
public interface IAnimalSanctuaryDataService
{
    bool FeatureEnabled();

    void LoadAnimalSanctuary(string? sanctuaryId, string source, Action<IAnimalSanctuaryModel?, bool>? callback);

    /// <summary>Null until the first answer.</summary>
    IAnimalSanctuaryModel? GetAnimalSanctuary();

    void StartRescue(string? sanctuaryId, Action<IAnimalSanctuaryRescueMissionModel?, bool>? callback);

    void CollectAnimal(string? sanctuaryId, Action<IAnimalSanctuaryRescueMissionModel?, bool>? callback);

    void GetReleasedAnimals(string? sanctuaryId, string? habitatId, Action<IReadOnlyList<IAnimalSanctuaryAnimalModel>?, bool>? callback);

    void ConfirmPurchaseAnimal(string? sanctuaryId, string? animalId, Action<IAnimalSanctuaryRescueMissionModel?, bool>? callback);

    void SetDeco(string? sanctuaryId, string? habitatId, string? slotId, string? decoId, Action<IAnimalSanctuaryModel?, bool>? callback);

    void ConfirmPurchaseDeco(string? sanctuaryId, string? habitatId, string? slotId, string? decoId, Action<IAnimalSanctuaryModel?, bool>? callback);

    void ChangeAnimalName(string? sanctuaryId, string? animalId, string? animalName, Action<IAnimalSanctuaryModel?, bool>? callback);

    void FeedAnimal(string? sanctuaryId, List<IAnimalSanctuaryFeedModel> feed, Action<IAnimalSanctuaryModel?, bool>? callback);

    void ReleaseAnimal(string? sanctuaryId, string? habitatId, string? animalId, Action<IAnimalSanctuaryModel?, bool>? callback);

    void GetInventory(string? sanctuaryId, Action<IAnimalSanctuaryInventoryModel?, bool>? callback);

    /// <inheritdoc cref="IAnimalSanctuaryManager.UpdateInventory"/>
    void UpdateInventory(string? sanctuaryId, Dictionary<string, int> deltas, string source, Action<IAnimalSanctuaryInventoryModel?, bool>? callback,
        string? requestId = null);

    /// <summary>What was earned is kept on the device until the backend has it.</summary>
    void PostInventoryEarned(string? sanctuaryId, string itemId, int amount, string source, Action<IAnimalSanctuaryInventoryModel?, bool>? callback);

    /// <inheritdoc cref="PostInventoryEarned"/>
    void PostDecoEarned(string decoString, string? sanctuaryId, string? habitatId, string? slotId, string? decoId,
        Action<IAnimalSanctuaryModel?, bool>? callback);

    void SetSeenRescueAnimalPopup(string? sanctuaryId, string? missionId, bool seenPopup, Action<IAnimalSanctuaryRescueMissionModel?, bool>? callback);

    IRewardVisualCfgEntry GetResourceCfgById(string resourceId);

    IAnimalSanctuaryShopItemConfig[] GetAnimalSanctuaryShopItemConfig();

    /// <summary>Who begins to listen while a sanctuary is loaded hears at once.</summary>
    event Action? OnDataChanged;
}
