/// <summary>What the player does goes on to those who ask the backend.</summary>
public sealed partial class AnimalSanctuaryManager
{
    /// <summary>
    /// Passed on without asking FeatureEnabled or GetMissionState, so a caller who wants those
    /// rules applied has to consult them first.
    /// </summary>
    public void StartRescue(string? sanctuaryId, Action<IAnimalSanctuaryRescueMissionModel?, bool>? callback) => _dataService.StartRescue(sanctuaryId, callback);

    public void CollectAnimal(string? sanctuaryId, Action<IAnimalSanctuaryRescueMissionModel?, bool>? callback) =>
        _dataService.CollectAnimal(sanctuaryId, callback);

    /// <summary>
    /// Answers with the rescue mission, as StartRescue and CollectAnimal do, and not with the whole
    /// sanctuary.
    /// </summary>
    public void ConfirmPurchaseAnimal(string? sanctuaryId, string? animalId, Action<IAnimalSanctuaryRescueMissionModel?, bool>? callback) =>
        _dataService.ConfirmPurchaseAnimal(sanctuaryId, animalId, callback);

    public void SetSeenRescueAnimalPopup(string? sanctuaryId, string? missionId, bool seenPopup,
        Action<IAnimalSanctuaryRescueMissionModel?, bool>? callback) => _dataService.SetSeenRescueAnimalPopup(sanctuaryId, missionId, seenPopup, callback);

    public void SetAnimalName(string? sanctuaryId, string? animalId, string? animalName, Action<IAnimalSanctuaryModel?, bool>? callback) =>
        _dataService.ChangeAnimalName(sanctuaryId, animalId, animalName, callback);

    public void FeedAnimal(string? sanctuaryId, List<IAnimalSanctuaryFeedModel> food, Action<IAnimalSanctuaryModel?, bool>? callback) =>
        _dataService.FeedAnimal(sanctuaryId, food, callback);

    /// <summary>
    /// Takes a habitat id, while lookups such as GetHabitat and GetAnimal take a habitat type.
    /// Nothing here turns one into the other.
    /// </summary>
    public void ReleaseAnimal(string? sanctuaryId, string? habitatId, string? animalId, Action<IAnimalSanctuaryModel?, bool>? callback) =>
        _dataService.ReleaseAnimal(sanctuaryId, habitatId, animalId, callback);

    /// <summary>
    /// The list arrives through the callback from the data service; GetAnimal, by contrast,
    /// searches the animals of the loaded habitats.
    /// </summary>
    public void GetReleasedAnimals(string? sanctuaryId, string? habitatId, Action<IReadOnlyList<IAnimalSanctuaryAnimalModel>?, bool>? callback) =>
        _dataService.GetReleasedAnimals(sanctuaryId, habitatId, callback);

    public void SetDeco(string? sanctuaryId, string? habitatId, string? slotId, string? decoId, Action<IAnimalSanctuaryModel?, bool>? callback) =>
        _dataService.SetDeco(sanctuaryId, habitatId, slotId, decoId, callback);

    public void ConfirmPurchaseDeco(string? sanctuaryId, string? habitatId, string? slotId, string? decoId, Action<IAnimalSanctuaryModel?, bool>? callback) =>
        _dataService.ConfirmPurchaseDeco(sanctuaryId, habitatId, slotId, decoId, callback);

    /// <summary>
    /// Asks the data service and answers through the callback. The overload with an item id reads
    /// the loaded sanctuary instead and returns a count at once.
    /// </summary>
    public void GetInventory(string? sanctuaryId, Action<IAnimalSanctuaryInventoryModel?, bool>? callback) => _dataService.GetInventory(sanctuaryId, callback);

    /// <summary>
    /// Callback and source change places on the way to the data service, so keep an eye on the
    /// order when editing either signature. A null requestId is passed on as it is.
    /// </summary>
    public void UpdateInventory(string? sanctuaryId, Dictionary<string, int> deltas, Action<IAnimalSanctuaryInventoryModel?, bool>? callback, string source,
        string? requestId = null) => _dataService.UpdateInventory(sanctuaryId, deltas, source, callback, requestId);

    /// <summary>
    /// Reports a single item with its amount, where UpdateInventory takes a dictionary of changes.
    /// </summary>
    public void PostInventoryEarned(string? sanctuaryId, string itemId, int amount, string source, Action<IAnimalSanctuaryInventoryModel?, bool>? callback) =>
        _dataService.PostInventoryEarned(sanctuaryId, itemId, amount, source, callback);

    /// <summary>
    /// Unlike PostInventoryEarned, this answers with the sanctuary model, the one that carries the
    /// decorations of each habitat.
    /// </summary>
    public void PostDecoEarned(string decoString, string? sanctuaryId, string? habitatId, string? slotId, string? decoId,
        Action<IAnimalSanctuaryModel?, bool>? callback) => _dataService.PostDecoEarned(decoString, sanctuaryId, habitatId, slotId, decoId, callback);
}
