/// <summary>Tells all pictures of an animal what it is to do; each request names the animal by its id.</summary>
public interface IAnimalStateHandler
{
    /// <summary>
    /// Subscribers get the id and nothing else, and must compare it with their own animal, as
    /// AnimalStateController.Enter does.
    /// </summary>
    event Action<string>? HabitatIdle;

    event Action<string>? OnFed;

    event Action<string>? OnGrow;

    event Action<string>? OnJustGrew;

    event Action<string>? OnRarityReveal;

    event Action<string>? OnHighlighted;

    event Action<string>? OnStatsInfoPopup;

    /// <summary>
    /// Raises the matching event, as the other triggers do. A new state needs an enum value, an
    /// event, a trigger, and a subscription and removal in AnimalStateController; it shows on
    /// animals whose view lists an info for it.
    /// </summary>
    void TriggerHabitatIdle(string animalId);

    void TriggerOnFedState(string animalId);

    void TriggerOnGrowState(string animalId);

    void TriggerOnJustGrewState(string animalId);

    void TriggerOnRarityRevealState(string animalId);

    void TriggerOnHighlightedState(string animalId);

    void TriggerOnStatsInfoPopupState(string animalId);

    event Action<string>? OnRescued;

    event Action<string>? OnNamingAnimal;

    event Action<string>? OnNamingAnimalConfirm;

    event Action<string>? OnReadyForReturn;

    event Action<string>? OnReturnPopup;

    event Action<string>? OnReleased;

    void TriggerOnRescuedState(string animalId);

    void TriggerOnNamingAnimalState(string animalId);

    void TriggerOnNamingAnimalConfirmState(string animalId);

    void TriggerOnReadyForReturnState(string animalId);

    void TriggerOnReturnPopupState(string animalId);

    void TriggerOnReleasedState(string animalId);
}
