/*
 * Declares the requests that the sanctuary can make to its backend. Nothing is returned directly:
 * the outcome comes through an optional callback. A null reply means that no usable answer came,
 * so the change may or may not have happened, while a reply with a false flag is a refusal.
 * Callers that pay or earn something must tell these two apart.
 */
using Reply = AnimalSanctuaryNetworkResponse;

/// <summary>One operation for each request of the sanctuary. The answer may be missing; the flag says whether the backend agreed.</summary>
public interface IAnimalSanctuaryNetworkService
{
    void Get(string? userId, string source, Action<Reply?, bool>? callback);

    void StartRescueMission(string? sanctuaryId, string? userId, Action<Reply?, bool>? callback);

    void CollectAnimal(string? sanctuaryId, string? userId, Action<Reply?, bool>? callback);

    void ConfirmPurchaseAnimal(string? sanctuaryId, string? userId, string? animalId, Action<Reply?, bool>? callback);

    void SetDeco(string? sanctuaryId, string? userId, string? habitatId, string? slotId, string? decoId, Action<Reply?, bool>? callback);

    void ConfirmPurchaseDeco(string? sanctuaryId, string? userId, string? habitatId, string? slotId, string? decoId, Action<Reply?, bool>? callback);

    /// <summary>
    /// The user id comes last here, after the animal's id and name, unlike in the other requests;
    /// all are strings, so the compiler does not notice a swap.
    /// </summary>
    void ChangeAnimalName(string? sanctuaryId, string? animalId, string? animalName, string? userId, Action<Reply?, bool>? callback);

    void FeedAnimal(string? sanctuaryId, string? userId, IList<IAnimalSanctuaryFeedModel> food, Action<Reply?, bool>? callback);

    void ReleaseAnimal(string? sanctuaryId, string? userId, string? habitatId, string? animalId, Action<Reply?, bool>? callback);

    void GetReleasedAnimals(string? sanctuaryId, string? userId, string? habitatId, Action<AnimalSanctuaryReleasedAnimalsResponse?, bool>? callback);

    /// <summary>
    /// Answers with the purse alone, not with the whole sanctuary.
    /// </summary>
    void GetInventory(string? sanctuaryId, string? userId, Action<AnimalSanctuaryInventoryResponse?, bool>? callback);

    /// <param name="requestId">Of a change that was sent before, without an answer.</param>
    void UpdateInventory(string? sanctuaryId, string? userId, Dictionary<string, int> deltas, string source,
        Action<AnimalSanctuaryInventoryResponse?, bool>? callback, string? requestId = null);

    void SetSeenRescueAnimalPopup(string? sanctuaryId, string? userId, string? missionId, bool seenPopup, Action<Reply?, bool>? callback);
}
