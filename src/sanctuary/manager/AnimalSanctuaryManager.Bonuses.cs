/*
 * Works out the club points that animals add and decides whether quests may involve the sanctuary.
 * IsBonusClubPointsAllowed is the shared filter: BonusOf sums and ThrivingIn counts the animals
 * that pass it, for one habitat or over all loaded ones. The quest check reads the guide's
 * progress first and falls back on a stored count of visits.
 */
using Age = AnimalSanctuaryAnimalModel.AnimalAge;
using Happiness = AnimalSanctuaryAnimalModel.AnimalHappiness;

/// <summary>What thriving animals do for the player's club, and when quests may be about animals.</summary>
public sealed partial class AnimalSanctuaryManager
{
    /// <summary>How often the player has entered, as far as it matters here.</summary>
    public const string ENTERED_COUNT_KEY = "entered_animal_sanctuary_count";
    private const int EnoughVisits = 2;

    /// <summary>
    /// Strictly above happy, so the order of the enum's values matters and an animal that is just
    /// happy earns nothing.
    /// </summary>
    public bool IsBonusClubPointsAllowed(IAnimalSanctuaryAnimalModel animal) => animal.Happiness > Happiness.happy;

    /// <summary>
    /// Doesn't look at happiness; BonusOf filters before it sums.
    /// </summary>
    public int GetBonusClubPointsConfig(IAnimalSanctuaryAnimalModel animal) =>
        animal.Age == Age.adult ? animal.ClubPointBonusAdult : animal.ClubPointBonusPreAdult;

    public int GetBonusClubPoints() => Habitats.Sum(BonusOf);

    public int GetTotalAnimalsForBonusClubPoints() => Habitats.Sum(ThrivingIn);

    public int GetBonusClubPointsByHabitat(string? habitatType) => BonusOf(GetHabitat(habitatType));

    public int GetAnimalsWithBonusByHabitat(string? habitatType) => ThrivingIn(GetHabitat(habitatType));

    public bool AllowToSpawnSanctuaryQuest(bool logError)
    {
        if (!FeatureEnabled)
            return false;
        if (_ftue.IsFtueCategoryFinished(AnimalSanctuaryFTUEService.FTUE_CATEGORY_RESCUE_WELCOME_ANIMAL)
            || _ftue.IsFtueCategoryStarted(AnimalSanctuaryFTUEService.FTUE_CATEGORY_EVENT_CENTER_HUD)
            || _ftue.IsFtueCategoryFinished(AnimalSanctuaryFTUEService.FTUE_CATEGORY_EVENT_CENTER_HUD))
            return true;
        // Reached only when the lessons don't permit quests: one visit is refused, two are enough.
        if (_playerPrefsService.GetInt(ENTERED_COUNT_KEY) < EnoughVisits)
            return false;
        if (logError)
            HOKU.Error("AnimalSanctuaryManager.AllowToSpawnSanctuaryQuest() - fail-safe for ftues not working correctly -> spawn sanctuary quest regardless of ftue progress",
                HOKU.Topic.ANIMAL_SANCTUARY);
        return true;
    }

    /// <summary>
    /// Two thriving adults worth 3 each and a younger one worth 1 give 7; a missing habitat gives
    /// 0.
    /// </summary>
    private int BonusOf(IAnimalSanctuaryHabitatModel? habitat) => habitat?.Animals.Where(IsBonusClubPointsAllowed).Sum(GetBonusClubPointsConfig) ?? 0;

    private int ThrivingIn(IAnimalSanctuaryHabitatModel? habitat) => habitat?.Animals.Count(IsBonusClubPointsAllowed) ?? 0;
}
