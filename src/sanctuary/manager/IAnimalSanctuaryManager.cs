/// <summary>
/// The sanctuary, as the rest of the game knows it: its rules, and the actions of the player. Habitats are named by their type. What isn't there
/// counts as none.
/// </summary>
public interface IAnimalSanctuaryManager
{
    bool FeatureEnabled { get; }

    /// <summary>Whether the next quest may be one for the animals.</summary>
    bool AllowToSpawnSanctuaryQuest(bool logError);

    void LoadAnimalSanctuary(string source, Action<IAnimalSanctuaryModel?, bool>? callback);

    AnimalSanctuaryHabitatModel.AnimalHabitatState GetHabitatState(string? habitatType);

    IAnimalSanctuaryModel? GetSanctuary();

    int GetTotalAnimals();

    int GetTotalAnimalsForHabitatType(string? habitatType);

    /// <summary>How many are hungry.</summary>
    int GetTotalAnimalsForFeeding(string? habitatType);

    int GetTotalAnimalsForBonusClubPoints();

    IAnimalSanctuaryAnimalModel? GetAnimal(string? habitatType, string? animalId);

    void GetReleasedAnimals(string? sanctuaryId, string? habitatId, Action<IReadOnlyList<IAnimalSanctuaryAnimalModel>?, bool>? callback);

    IAnimalSanctuaryHabitatModel? GetHabitat(string? habitatType);

    /// <summary>The share of the present level.</summary>
    float GetHabitatLevelProgress(string? habitatType);

    /// <summary>The balance at which the level is complete.</summary>
    int GetXpRequiredForHabitatLevel(string? habitatType, int curLevel);

    int GetAnimalXpByRarity(string? habitatType, AnimalSanctuaryAnimalModel.AdultRarity adultRarity);

    IReadOnlyList<IAnimalSanctuaryDecoModel>? GetDecosForSlot(string? habitatType, string? slotId);

    List<IAnimalSanctuaryDecoModel>? GetDecosForSlotWithoutDefault(string? habitatType, string? slotId);

    IAnimalSanctuaryRescueMissionModel? GetRescueMission();

    void SetSeenRescueAnimalPopup(string? sanctuaryId, string? missionId, bool seenPopup, Action<IAnimalSanctuaryRescueMissionModel?, bool>? callback);

    AnimalSanctuaryManager.MissionState GetMissionState();

    /// <summary>Negative once the animal has been found.</summary>
    TimeSpan GetRescueMissionTimeLeft();

    /// <summary>The player's choice, or else the default.</summary>
    IAnimalSanctuaryDecoModel? GetCurrentDecoForSlot(string? habitatType, string? slotId);

    IAnimalSanctuaryDecoModel? GetSpecificDeco(string? decoId, string? habitatType, string? slotId);

    IAnimalSanctuaryShopItemConfig[] GetAnimalSanctuaryShopItemConfig();

    /// <summary>The present level where no other follows.</summary>
    int GetNextHabitatLevel(string? habitatType);

    /// <summary>The level itself where something is written for it, or else the present one.</summary>
    int GetHabitatConfigByLevel(string? habitatType, int habitatLevel);

    bool ReachedMaxLevel(string? habitatType);

    IAnimalSanctuaryHabitatUnlockModel? GetUnlockConfig(string? habitatType, int level);

    IAnimalSanctuaryHabitatBenefitsModel? GetHabitatRewardByAnimalRarity(string? habitatType, string? animalRarity);

    int GetUnlockLevelForAnimalSlot(string? habitatType, string? slotId);

    bool NotInFeedCooldown(IAnimalSanctuaryAnimalModel animal);

    double GetFeedCooldownInSeconds(IAnimalSanctuaryAnimalModel animal);

    bool ResourcesReady();

    bool CheckCratesReady();

    bool CheckRoomForMoreAnimals();

    void StartRescue(string? sanctuaryId, Action<IAnimalSanctuaryRescueMissionModel?, bool>? callback);

    void CollectAnimal(string? sanctuaryId, Action<IAnimalSanctuaryRescueMissionModel?, bool>? callback);

    void ConfirmPurchaseAnimal(string? sanctuaryId, string? animalId, Action<IAnimalSanctuaryRescueMissionModel?, bool>? callback);

    void SetAnimalName(string? sanctuaryId, string? animalId, string? animalName, Action<IAnimalSanctuaryModel?, bool>? callback);

    void FeedAnimal(string? sanctuaryId, List<IAnimalSanctuaryFeedModel> food, Action<IAnimalSanctuaryModel?, bool>? callback);

    void ReleaseAnimal(string? sanctuaryId, string? habitatId, string? animalId, Action<IAnimalSanctuaryModel?, bool>? callback);

    void SetDeco(string? sanctuaryId, string? habitatId, string? slotId, string? decoId, Action<IAnimalSanctuaryModel?, bool>? callback);

    void ConfirmPurchaseDeco(string? sanctuaryId, string? habitatId, string? slotId, string? decoId, Action<IAnimalSanctuaryModel?, bool>? callback);

    bool GetMaxLevelHabitatsReached();

    int GetBonusClubPointsConfig(IAnimalSanctuaryAnimalModel animal);

    /// <summary>What thriving animals add to the club points of each game.</summary>
    int GetBonusClubPoints();

    bool IsBonusClubPointsAllowed(IAnimalSanctuaryAnimalModel animal);

    int GetAnimalsWithBonusByHabitat(string? habitatType);

    int GetBonusClubPointsByHabitat(string? habitatType);

    IRewardVisualCfgEntry GetResourceCfgById(string id);

    int GetInventory(string itemId);

    bool HasInventory(string itemId);

    void GetInventory(string? sanctuaryId, Action<IAnimalSanctuaryInventoryModel?, bool>? callback);

    /// <param name="requestId">Of a change that may have been sent before, without an answer.</param>
    void UpdateInventory(string? sanctuaryId, Dictionary<string, int> deltas, Action<IAnimalSanctuaryInventoryModel?, bool>? callback, string source,
        string? requestId = null);

    void PostInventoryEarned(string? sanctuaryId, string itemId, int amount, string source, Action<IAnimalSanctuaryInventoryModel?, bool>? callback);

    void PostDecoEarned(string decoString, string? sanctuaryId, string? habitatId, string? slotId, string? decoId,
        Action<IAnimalSanctuaryModel?, bool>? callback);

    /// <summary>Who begins to listen while a sanctuary is loaded hears at once.</summary>
    event Action? OnDataChanged;

    /// <summary>The callback gets none where the template is missing.</summary>
    void GetDecoPrefab(IAnimalSanctuaryDecoModel deco, Action<AnimalHabitatDecoView?>? callback);

    /// <inheritdoc cref="GetDecoPrefab"/>
    void GetDecoIconPrefab(IAnimalSanctuaryDecoModel deco, Action<AnimalSanctuaryDecoIconView?>? callback);

    /// <inheritdoc cref="GetDecoPrefab"/>
    void GetAnimalPrefab(IAnimalSanctuaryAnimalModel animal, Action<AnimalView?>? callback);

    void UnloadAllBundles();

    void UnloadDecoSlot(IAnimalSanctuaryDecoModel deco);

    void UnloadDecoIcons(IAnimalSanctuaryDecoModel deco);

    void UnloadAnimalSlot(IAnimalSanctuaryAnimalModel animal);

    void SendInventoryStateAnalytic();

    bool IsInAnimalHabitatState();

    bool IsInAnimalSanctuaryState();

    bool IsInAnimalReturnState();

    bool IsInEventHubMainState();
}
