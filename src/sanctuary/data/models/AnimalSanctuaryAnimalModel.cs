using System.Reflection;

public interface IAnimalSanctuaryAnimalModel
{
    string AnimalId { get; }

    string HabitatId { get; }

    string AnimalName { get; }

    string HabitatType { get; }

    /// <summary>The player learns of it when the animal is grown.</summary>
    AnimalSanctuaryAnimalModel.AdultRarity AnimalRarity { get; }

    AnimalSanctuaryAnimalModel.AnimalGender Gender { get; }

    AnimalSanctuaryAnimalModel.AnimalAge Age { get; }

    /// <summary>The share of the way to the next age.</summary>
    float GrowthProgress { get; }

    int ClubPointBonusPreAdult { get; }

    int ClubPointBonusAdult { get; }

    AnimalSanctuaryAnimalModel.AnimalHappiness Happiness { get; }

    /// <summary>The share of the present step of happiness that has gone.</summary>
    float HappinessDecayProgress { get; }

    DateTime ReleasedDate { get; }

    bool ReadyToRelease { get; }

    DateTime FeedCooldownEndUTC { get; }
}

/// <summary>An animal in a habitat, on its way there, or long back in the wild.</summary>
public class AnimalSanctuaryAnimalModel : IAnimalSanctuaryAnimalModel, ICloneable
{
    public string id = "";
    public string habitatId = "";
    public string habitatType = "";
    public string animalName = "";
    public string? age;
    public string? gender;
    public string? happiness;
    public float happinessDecayProgress;
    public string? adultRarity;
    public int thrivingPreAdultClubPointReward;
    public int thrivingAdultClubPointReward;
    public float growthProgress;
    public bool readyToRelease;
    public DateTime releasedDate;
    public DateTime feedCooldownEndUTC;

    private static readonly FieldInfo[] Fields =
        typeof(AnimalSanctuaryAnimalModel).GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);

    public enum AnimalAge
    {
        baby = 0,
        child = 1,
        teen = 2,
        adult = 3,
    }

    public enum AnimalGender
    {
        male = 0,
        female = 1,
    }

    public enum AnimalHappiness
    {
        content = 0,
        happy = 1,
        thriving = 2,
    }

    public enum AdultRarity
    {
        common = 0,
        uncommon = 1,
        rare = 2,
    }

    public string AnimalId => id;

    public string HabitatId => habitatId;

    /// <summary>Whose keeper left before he had thought of a name has one all the same.</summary>
    public string AnimalName => string.IsNullOrEmpty(animalName) ? AnimalNames.Of(this) : animalName;

    public string HabitatType => habitatType;

    public AdultRarity AnimalRarity => AnimalSanctuaryViews.Named(adultRarity, AdultRarity.common);

    public AnimalGender Gender => AnimalSanctuaryViews.Named(gender, AnimalGender.female);

    public AnimalAge Age => AnimalSanctuaryViews.Named(age, AnimalAge.baby);

    public float GrowthProgress => growthProgress;

    public int ClubPointBonusPreAdult => thrivingPreAdultClubPointReward;

    public int ClubPointBonusAdult => thrivingAdultClubPointReward;

    public AnimalHappiness Happiness => AnimalSanctuaryViews.Named(happiness, AnimalHappiness.content);

    public float HappinessDecayProgress => happinessDecayProgress;

    public DateTime ReleasedDate => releasedDate;

    public bool ReadyToRelease => readyToRelease;

    public DateTime FeedCooldownEndUTC => feedCooldownEndUTC;

    /// <summary>Whether nothing changed from one answer to the next.</summary>
    public static bool CompareFields(IAnimalSanctuaryAnimalModel? a, IAnimalSanctuaryAnimalModel? b) =>
        a is AnimalSanctuaryAnimalModel && b is AnimalSanctuaryAnimalModel && Array.TrueForAll(Fields, field => Equals(field.GetValue(a), field.GetValue(b)));

    public object Clone() => MemberwiseClone();
}
