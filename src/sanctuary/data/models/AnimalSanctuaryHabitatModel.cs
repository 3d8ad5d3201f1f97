public interface IAnimalSanctuaryHabitatModel
{
    string HabitatId { get; }

    string HabitatType { get; }

    /// <summary>Counts from 1.</summary>
    int HabitatLevel { get; }

    int MaxAnimals { get; }

    int ReleasedAnimals { get; }

    AnimalSanctuaryHabitatModel.AnimalHabitatState HabitatState { get; }

    /// <summary>All that are offered, by the slot that they are for.</summary>
    IReadOnlyDictionary<string, List<IAnimalSanctuaryDecoModel>> Decos { get; }

    IReadOnlyList<IAnimalSanctuaryAnimalModel> Animals { get; }

    /// <summary>What each level opens.</summary>
    IReadOnlyDictionary<int, IAnimalSanctuaryHabitatUnlockModel> UnlockConfigs { get; }

    /// <summary>By the name of the rarity.</summary>
    IReadOnlyDictionary<string, IAnimalSanctuaryHabitatBenefitsModel> AnimalBenefitsConfigs { get; }

    IAnimalReturnRewards? DisplayRewards { get; }

    IAnimalHabitatLevelingModel? LevelingConfig { get; }

    /// <summary>All that was ever earned.</summary>
    int XpBalance { get; }

    /// <summary>The habitat that has to grow to <see cref="OpensAtLevel"/> before this one opens.</summary>
    string? OpensAfter { get; }

    int OpensAtLevel { get; }
}

/// <summary>A place for one kind of animals.</summary>
public class AnimalSanctuaryHabitatModel : IAnimalSanctuaryHabitatModel
{
    public string id = "";
    public string habitatType = "";
    public int habitatLevel;
    public string? habitatState;
    public List<AnimalSanctuaryHabitatUnlockModel>? unlockConfigs;
    public List<AnimalSanctuaryHabitatBenefitsModel>? animalBenefitsConfigs;
    public Dictionary<string, List<AnimalSanctuaryDecoModel>>? decoSlots;
    public Dictionary<string, AnimalSanctuaryAnimalModel>? animals;
    public int maxAnimals;
    public int releaseCount;
    public AnimalReturnRewards? displayRewards;
    public AnimalHabitatLevelingModel? levelingConfig;
    public int xpBalance;
    public string? opensAfter;
    public int opensAtLevel;

    private IReadOnlyDictionary<int, IAnimalSanctuaryHabitatUnlockModel>? _unlockConfigs;
    private IReadOnlyDictionary<string, IAnimalSanctuaryHabitatBenefitsModel>? _animalBenefitsConfigs;
    private IReadOnlyDictionary<string, List<IAnimalSanctuaryDecoModel>>? _decos;
    private IReadOnlyList<IAnimalSanctuaryAnimalModel>? _animals;

    public enum AnimalHabitatState
    {
        Locked = 0,
        Unlocked = 1,
        ComingSoon = 2,
    }

    public string HabitatId => id;

    public string HabitatType => habitatType;

    public int HabitatLevel => habitatLevel;

    public int MaxAnimals => maxAnimals;

    public int ReleasedAnimals => releaseCount;

    public AnimalHabitatState HabitatState => AnimalSanctuaryViews.Named(habitatState, AnimalHabitatState.Locked);

    public IReadOnlyDictionary<string, List<IAnimalSanctuaryDecoModel>> Decos =>
        _decos ??= AnimalSanctuaryViews.Map(decoSlots, static slot => slot.ToList<IAnimalSanctuaryDecoModel>());

    public IReadOnlyList<IAnimalSanctuaryAnimalModel> Animals => _animals ??= [.. animals?.Values ?? Enumerable.Empty<AnimalSanctuaryAnimalModel>()];

    public IReadOnlyDictionary<int, IAnimalSanctuaryHabitatUnlockModel> UnlockConfigs => _unlockConfigs ??=
        AnimalSanctuaryViews.Map<AnimalSanctuaryHabitatUnlockModel, int, IAnimalSanctuaryHabitatUnlockModel>(unlockConfigs, static one => one.habitatLevel);

    public IReadOnlyDictionary<string, IAnimalSanctuaryHabitatBenefitsModel> AnimalBenefitsConfigs => _animalBenefitsConfigs ??=
        AnimalSanctuaryViews.Map<AnimalSanctuaryHabitatBenefitsModel, string, IAnimalSanctuaryHabitatBenefitsModel>(animalBenefitsConfigs, static one => one.adultRarity);

    public IAnimalReturnRewards? DisplayRewards => displayRewards;

    public IAnimalHabitatLevelingModel? LevelingConfig => levelingConfig;

    public int XpBalance => xpBalance;

    public string? OpensAfter => opensAfter;

    public int OpensAtLevel => opensAtLevel;
}
