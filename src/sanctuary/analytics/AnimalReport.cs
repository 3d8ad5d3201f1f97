/// <summary>The reports that describe an animal.</summary>
public delegate void AnimalReport(string habitatType, float growthProgress, string animalId, string animalName, string gender, string age, string rarity,
    string happiness, float happinessPercent, double feedCooldown);

/// <summary>
/// Spreads an animal over the ten values of an AnimalReport, so a caller can pass a method such as
/// ClickAnimal as the report. The feed cooldown comes from the manager and happinessPercent from
/// HappinessDecayProgress; a null age falls back to the model's.
/// </summary>
public static class AnimalReportExtensions
{
    /// <param name="age">Stands in place of the animal's own.</param>
    public static void ReportTo(this IAnimalSanctuaryAnimalModel animal, AnimalReport report, IAnimalSanctuaryManager manager, string? age = null) => report(
        animal.HabitatType, animal.GrowthProgress, animal.AnimalId, animal.AnimalName, animal.Gender.ToString(), age ?? animal.Age.ToString(),
        animal.AnimalRarity.ToString(), animal.Happiness.ToString(), animal.HappinessDecayProgress, manager.GetFeedCooldownInSeconds(animal));
}
