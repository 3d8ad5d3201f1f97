/// <summary>What the farewell of an animal shows.</summary>
public interface IAnimalHabitatToReturnScreenParams
{
    IAnimalSanctuaryAnimalModel AnimalModel { get; }

    /// <summary>
    /// Together with the level after and the two progress values, this matches what
    /// SetLevelProgressWithAnim of the level meter takes.
    /// </summary>
    int HabitatLevelBefore { get; }

    int HabitatLevelAfter { get; }

    float HabitatProgressBeforeRelease { get; }

    float HabitatProgressAfterRelease { get; }

    /// <summary>
    /// May be null, so whoever shows the rewards has to cope with none.
    /// </summary>
    IAnimalReturnRewards? DisplayRewards { get; }

    /// <summary>What the purse held before the gifts.</summary>
    long CoinsBefore { get; }
}

/// <inheritdoc cref="IAnimalHabitatToReturnScreenParams"/>
public sealed class AnimalHabitatToReturnScreenParams(IAnimalSanctuaryAnimalModel animalModel, int habitatLevelBefore, int habitatLevelAfter,
    float habitatProgressBeforeRelease, float habitatProgressAfterRelease, IAnimalReturnRewards? displayRewards, long coinsBefore)
    : IAnimalHabitatToReturnScreenParams
{
    /// <summary>
    /// Like the other properties it is set once, unchecked, on construction. The numbers therefore
    /// stay as they were handed in, while the model is a shared reference whose own contents may
    /// still change.
    /// </summary>
    public IAnimalSanctuaryAnimalModel AnimalModel { get; } = animalModel;

    public int HabitatLevelBefore { get; } = habitatLevelBefore;

    public int HabitatLevelAfter { get; } = habitatLevelAfter;

    public float HabitatProgressBeforeRelease { get; } = habitatProgressBeforeRelease;

    public float HabitatProgressAfterRelease { get; } = habitatProgressAfterRelease;

    public IAnimalReturnRewards? DisplayRewards { get; } = displayRewards;

    public long CoinsBefore { get; } = coinsBefore;
}
