/// <inheritdoc cref="IAnimalStateHandler"/>
public sealed class AnimalStateHandler : IAnimalStateHandler
{
    /// <summary>
    /// Requests are not stored: a view that subscribes after a trigger does not learn of it and
    /// needs its initial state from Init.
    /// </summary>
    public event Action<string>? HabitatIdle;

    public event Action<string>? OnFed;

    public event Action<string>? OnGrow;

    public event Action<string>? OnJustGrew;

    public event Action<string>? OnRarityReveal;

    public event Action<string>? OnHighlighted;

    public event Action<string>? OnStatsInfoPopup;

    public event Action<string>? OnRescued;

    public event Action<string>? OnNamingAnimal;

    public event Action<string>? OnNamingAnimalConfirm;

    public event Action<string>? OnReadyForReturn;

    public event Action<string>? OnReturnPopup;

    public event Action<string>? OnReleased;

    /// <summary>
    /// Subscribers run one after another before the trigger returns, and an exception in one keeps
    /// the later ones from being called. With no subscribers the call does nothing.
    /// </summary>
    public void TriggerHabitatIdle(string animalId) => HabitatIdle?.Invoke(animalId);

    /// <summary>
    /// After this one AnimalStateController goes back to HabitatIdle when the animation ends, so
    /// the caller need not trigger idle as well.
    /// </summary>
    public void TriggerOnFedState(string animalId) => OnFed?.Invoke(animalId);

    public void TriggerOnGrowState(string animalId) => OnGrow?.Invoke(animalId);

    public void TriggerOnJustGrewState(string animalId) => OnJustGrew?.Invoke(animalId);

    public void TriggerOnRarityRevealState(string animalId) => OnRarityReveal?.Invoke(animalId);

    public void TriggerOnHighlightedState(string animalId) => OnHighlighted?.Invoke(animalId);

    public void TriggerOnStatsInfoPopupState(string animalId) => OnStatsInfoPopup?.Invoke(animalId);

    public void TriggerOnRescuedState(string animalId) => OnRescued?.Invoke(animalId);

    public void TriggerOnNamingAnimalState(string animalId) => OnNamingAnimal?.Invoke(animalId);

    public void TriggerOnNamingAnimalConfirmState(string animalId) => OnNamingAnimalConfirm?.Invoke(animalId);

    public void TriggerOnReadyForReturnState(string animalId) => OnReadyForReturn?.Invoke(animalId);

    public void TriggerOnReturnPopupState(string animalId) => OnReturnPopup?.Invoke(animalId);

    /// <summary>
    /// The id is passed on unchecked; an id that no controller holds simply changes nothing.
    /// </summary>
    public void TriggerOnReleasedState(string animalId) => OnReleased?.Invoke(animalId);
}
