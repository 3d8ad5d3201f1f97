/// <summary>What an animal expresses.</summary>
public enum AnimalCharacterState
{
    /// <summary>
    /// The state that ResetCharacter records; IAnimalStateHandler has no event that asks for it.
    /// </summary>
    Default = 0,
    OnRescued = 1,
    OnNamingAnimal = 2,
    OnNamingAnimalConfirm = 3,
    OnFed = 4,
    OnGrow = 5,
    OnJustGrew = 6,
    OnRarityReveal = 7,
    OnReturnPopup = 8,
    OnReadyForReturn = 9,
    OnReleased = 10,
    OnHighlighted = 11,
    OnStatsInfoPopup = 12,
    HabitatIdle = 13,
}
