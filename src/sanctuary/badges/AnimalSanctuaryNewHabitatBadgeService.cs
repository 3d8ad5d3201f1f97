/// <inheritdoc cref="IAnimalSanctuaryNewHabitatBadgeService"/>
public sealed class AnimalSanctuaryNewHabitatBadgeService(IOwnPrefsService playerPrefs, ICustomLogger logger) : IAnimalSanctuaryNewHabitatBadgeService
{
    private const string BADGE_KEY = "as_habitats_seen";

    private readonly SeenTexts _habitatsSeen = new(playerPrefs, logger, BADGE_KEY);

    /// <summary>
    /// Stays false until the first unlocked habitat has been marked, since only those enter the
    /// set.
    /// </summary>
    public bool IsInitialized() => !_habitatsSeen.IsEmpty;

    /// <summary>
    /// Goes by id alone, so a habitat once seen stays seen whatever its state becomes later.
    /// </summary>
    public bool IsHabitatSeen(IAnimalSanctuaryHabitatModel habitat) => _habitatsSeen.Contains(habitat.HabitatId);

    public bool HasUnseenHabitats(IReadOnlyList<IAnimalSanctuaryHabitatModel> habitats) => habitats.Any(habitat => !IsHabitatSeen(habitat));

    public void SetHabitatSeen(IAnimalSanctuaryHabitatModel? habitat)
    {
        // The pattern also fails for null. A habitat that is not unlocked is not remembered, so it
        // still counts as unseen when it opens; the unchanged set is then simply written again.
        if (habitat is { HabitatState: AnimalSanctuaryHabitatModel.AnimalHabitatState.Unlocked })
            _habitatsSeen.Add(habitat.HabitatId);
        _habitatsSeen.Write();
        playerPrefs.Save();
    }
}
