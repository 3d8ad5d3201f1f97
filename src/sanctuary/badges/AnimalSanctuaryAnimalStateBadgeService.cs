/*
 * Decides whether an animal's happiness or feeding state has changed since the player last saw it.
 * Each state is turned into a text of animal id and current value, and it counts as seen while
 * exactly that text is in the matching SeenTexts set. Any change of value makes a new text, so the
 * state becomes unseen without anything being reset. SetAnimalStatesSeen rebuilds both sets from
 * the animals given and the rest of the sanctuary, then saves once for both.
 */
using Animals = System.Collections.Generic.IReadOnlyList<IAnimalSanctuaryAnimalModel>;

/// <inheritdoc cref="IAnimalSanctuaryAnimalStateBadgeService"/>
public sealed class AnimalSanctuaryAnimalStateBadgeService(IOwnPrefsService playerPrefs, IAnimalSanctuaryManager _manager, ICustomLogger logger)
    : IAnimalSanctuaryAnimalStateBadgeService
{
    private const string HAPPINESS_BADGE_KEY = "as_happiness_states";
    private const string FEEDING_BADGE_KEY = "as_feeding_states";

    private readonly SeenTexts _happinessStates = new(playerPrefs, logger, HAPPINESS_BADGE_KEY);
    private readonly SeenTexts _feedingStates = new(playerPrefs, logger, FEEDING_BADGE_KEY);

    public void SetAnimalStatesSeen(Animals animals)
    {
        var others = (_manager.GetSanctuary()?.Habitats.Values ?? []).SelectMany(static habitat => habitat.Animals)
            .ExceptBy(animals.Select(static animal => animal.AnimalId), static animal => animal.AnimalId).ToArray();
        // The list is complete before Replace clears the set, so the seen checks still work on the
        // old texts. Other animals are kept only if their present state was seen, so a change not
        // yet looked at stays unseen.
        _happinessStates.Replace([.. animals.Select(MoodOf), .. others.Where(IsAnimalHappinessStateSeen).Select(MoodOf)]);
        _feedingStates.Replace([.. animals.Select(HungerOf), .. others.Where(IsAnimalFeedingStateSeen).Select(HungerOf)]);
        playerPrefs.Save();
    }

    public bool HasUnseenAnimalHappinessState(Animals animals) => animals.Any(animal => !IsAnimalHappinessStateSeen(animal));

    public bool HasUnseenAnimalFeedingState(Animals animals) => animals.Any(animal => !IsAnimalFeedingStateSeen(animal));

    /// <summary>
    /// A null animal counts as not seen.
    /// </summary>
    public bool IsAnimalHappinessStateSeen(IAnimalSanctuaryAnimalModel? animal) => animal != null && _happinessStates.Contains(MoodOf(animal));

    public bool IsAnimalFeedingStateSeen(IAnimalSanctuaryAnimalModel? animal) => animal != null && _feedingStates.Contains(HungerOf(animal));

    private static string MoodOf(IAnimalSanctuaryAnimalModel animal) => $"{animal.AnimalId}|{animal.Happiness}";

    /// <summary>
    /// An animal with id a7 gives "a7|True" while it is out of its feeding cooldown and "a7|False"
    /// during it, so each switch makes the state unseen again.
    /// </summary>
    private string HungerOf(IAnimalSanctuaryAnimalModel animal) => $"{animal.AnimalId}|{_manager.NotInFeedCooldown(animal)}";
}
