/// <summary>Introduces the sanctuary's button on the map, once in a run of the program.</summary>
public interface IAnimalSanctuaryHudFtueSpawner
{
    bool IsFtueAvailable();

    /// <summary>Whether it was shown.</summary>
    bool TryToShowHudFtue();
}
