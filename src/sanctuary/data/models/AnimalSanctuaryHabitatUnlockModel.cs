/// <summary>
/// Exposes the animal limit, zones, decoration slots and animal slots of one habitat level as
/// read-only properties over public fields that can still be set.
/// </summary>
public interface IAnimalSanctuaryHabitatUnlockModel
{
    int MaxAnimals { get; }

    int HabitatLevel { get; }

    IReadOnlyList<string> EnabledZones { get; }

    IReadOnlyList<string> EnabledDecoSlots { get; }

    IReadOnlyList<string> EnabledAnimalSlots { get; }
}

/// <summary>What one level of a habitat adds to those before it.</summary>
public class AnimalSanctuaryHabitatUnlockModel : IAnimalSanctuaryHabitatUnlockModel
{
    public int maxAnimals;
    public int habitatLevel;
    public List<string>? enabledZones;
    public List<string>? decoSlots;
    public List<string>? animalLocators;

    public int MaxAnimals => maxAnimals;

    public int HabitatLevel => habitatLevel;

    /// <summary>
    /// A null list is replaced by an empty one that stays in the field, so readers get no null; the
    /// wrapper is live and shows later changes to that list.
    /// </summary>
    public IReadOnlyList<string> EnabledZones => (enabledZones ??= []).AsReadOnly();

    public IReadOnlyList<string> EnabledDecoSlots => (decoSlots ??= []).AsReadOnly();

    public IReadOnlyList<string> EnabledAnimalSlots => (animalLocators ??= []).AsReadOnly();
}
