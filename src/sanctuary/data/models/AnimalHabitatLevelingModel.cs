public interface IAnimalHabitatLevelingModel
{
    /// <summary>The balance at which each level is complete, from the first on.</summary>
    IReadOnlyList<int> LevelUpXp { get; }

    int ReleaseCommonGainHabitatXp { get; }

    int ReleaseUncommonGainHabitatXp { get; }

    int ReleaseRareGainHabitatXp { get; }
}

/// <summary>How a habitat grows.</summary>
public class AnimalHabitatLevelingModel : IAnimalHabitatLevelingModel
{
    public List<int>? levelUpXp;
    public int releaseCommonGainHabitatXp;
    public int releaseUncommonGainHabitatXp;
    public int releaseRareGainHabitatXp;

    private IReadOnlyList<int>? _levelUpXp;

    public IReadOnlyList<int> LevelUpXp => _levelUpXp ??= [.. levelUpXp ?? []];

    public int ReleaseCommonGainHabitatXp => releaseCommonGainHabitatXp;

    public int ReleaseUncommonGainHabitatXp => releaseUncommonGainHabitatXp;

    public int ReleaseRareGainHabitatXp => releaseRareGainHabitatXp;
}
