using System.Runtime.CompilerServices;
using Reply = AnimalSanctuaryNetworkResponse;

/// <summary>
/// What the player does. Each answer takes the place of all that the game knew, and goes to whoever asked. Without one he gets nothing: only a
/// refusal comes with what is there.
/// </summary>
public sealed partial class AnimalSanctuaryDataService
{
    public void StartRescue(string? sanctuaryId, Action<IAnimalSanctuaryRescueMissionModel?, bool>? callback) =>
        _network.StartRescueMission(sanctuaryId, UserId, Mission(sanctuaryId, callback));

    public void CollectAnimal(string? sanctuaryId, Action<IAnimalSanctuaryRescueMissionModel?, bool>? callback) =>
        _network.CollectAnimal(sanctuaryId, UserId, Mission(sanctuaryId, callback));

    public void ConfirmPurchaseAnimal(string? sanctuaryId, string? animalId, Action<IAnimalSanctuaryRescueMissionModel?, bool>? callback) =>
        _network.ConfirmPurchaseAnimal(sanctuaryId, UserId, animalId, Mission(sanctuaryId, callback));

    public void SetSeenRescueAnimalPopup(string? sanctuaryId, string? missionId, bool seenPopup,
        Action<IAnimalSanctuaryRescueMissionModel?, bool>? callback) =>
        _network.SetSeenRescueAnimalPopup(sanctuaryId, UserId, missionId, seenPopup, Mission(sanctuaryId, callback));

    public void SetDeco(string? sanctuaryId, string? habitatId, string? slotId, string? decoId, Action<IAnimalSanctuaryModel?, bool>? callback) =>
        _network.SetDeco(sanctuaryId, UserId, habitatId, slotId, decoId, Whole(sanctuaryId, callback));

    public void ConfirmPurchaseDeco(string? sanctuaryId, string? habitatId, string? slotId, string? decoId, Action<IAnimalSanctuaryModel?, bool>? callback) =>
        _network.ConfirmPurchaseDeco(sanctuaryId, UserId, habitatId, slotId, decoId, Whole(sanctuaryId, callback));

    public void ChangeAnimalName(string? sanctuaryId, string? animalId, string? animalName, Action<IAnimalSanctuaryModel?, bool>? callback) =>
        _network.ChangeAnimalName(sanctuaryId, animalId, animalName, UserId, Whole(sanctuaryId, callback));

    public void FeedAnimal(string? sanctuaryId, List<IAnimalSanctuaryFeedModel> feed, Action<IAnimalSanctuaryModel?, bool>? callback) =>
        _network.FeedAnimal(sanctuaryId, UserId, feed, Whole(sanctuaryId, callback));

    public void ReleaseAnimal(string? sanctuaryId, string? habitatId, string? animalId, Action<IAnimalSanctuaryModel?, bool>? callback) =>
        _network.ReleaseAnimal(sanctuaryId, UserId, habitatId, animalId, Whole(sanctuaryId, callback));

    public void GetReleasedAnimals(string? sanctuaryId, string? habitatId, Action<IReadOnlyList<IAnimalSanctuaryAnimalModel>?, bool>? callback) =>
        _network.GetReleasedAnimals(sanctuaryId, UserId, habitatId, (reply, success) =>
            callback?.Invoke(success ? reply?.releasedAnimals ?? [] : null, success));

    private Action<Reply?, bool> Mission(string? sanctuaryId, Action<IAnimalSanctuaryRescueMissionModel?, bool>? callback,
        [CallerMemberName] string operation = "") => TakeOver(sanctuaryId, (model, success) => callback?.Invoke(model?.rescueMission, success), operation);

    private Action<Reply?, bool> Whole(string? sanctuaryId, Action<IAnimalSanctuaryModel?, bool>? callback, [CallerMemberName] string operation = "") =>
        TakeOver(sanctuaryId, (model, success) => callback?.Invoke(model, success), operation);

    private Action<Reply?, bool> TakeOver(string? sanctuaryId, Action<AnimalSanctuaryModel?, bool> then, string operation) => (reply, success) =>
    {
        ProcessResponse(sanctuaryId, reply, success, true, $"{Name}.{operation}()");
        then(reply?.sanctuary, success);
    };
}
