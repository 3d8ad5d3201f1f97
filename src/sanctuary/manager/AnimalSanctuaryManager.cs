/*
 * Answers the game's questions about habitats, levels, animals, rescue missions and inventory. It
 * keeps no copy of the sanctuary: each answer is worked out afresh from what the data service
 * holds, mostly through GetSanctuary, Habitats and GetHabitat, which turn missing data into null
 * or an empty sequence. Changes announced by the data service are passed on to this manager's own
 * listeners from construction until Dispose. Time-based answers compare UTC moments with the time
 * service.
 */
using AdultRarity = AnimalSanctuaryAnimalModel.AdultRarity;
using HabitatState = AnimalSanctuaryHabitatModel.AnimalHabitatState;
using InventoryType = AnimalSanctuaryInventoryModel.InventoryType;
using State = GameStateMachine.State;

/// <inheritdoc cref="IAnimalSanctuaryManager"/>
public sealed partial class AnimalSanctuaryManager : IAnimalSanctuaryManager, IDisposable
{
    private readonly IAnimalSanctuaryAssetBundleService _bundleService;
    private readonly IAnimalSanctuaryDataService _dataService;
    private readonly ITimeUtils _timeUtils;
    private readonly IAnimalSanctuaryFTUEService _ftue;
    private readonly IAnimalSanctuaryAnalytics _analytics;
    private readonly IGameStateMachine _gameStateMachine;
    private readonly IOwnPrefsService _playerPrefsService;
    private Action? onDataChanged;

    public AnimalSanctuaryManager(IAnimalSanctuaryDataService dataService, ITimeUtils timeUtils, IAnimalSanctuaryAssetBundleService bundleService,
        IAnimalSanctuaryFTUEService ftue, IAnimalSanctuaryAnalytics analytics, IGameStateMachine gameStateMachine, IOwnPrefsService playerPrefsService)
    {
        (_dataService, _timeUtils, _bundleService, _ftue) = (dataService, timeUtils, bundleService, ftue);
        (_analytics, _gameStateMachine, _playerPrefsService) = (analytics, gameStateMachine, playerPrefsService);
        // Undone in Dispose; until then the data service's event keeps a reference to this
        // manager.
        _dataService.OnDataChanged += RaiseDataChanged;
    }

    public event Action? OnDataChanged
    {
        add
        {
            onDataChanged += value;
            // Only the new listener is called, and from within the subscription itself, so it must
            // be ready before it subscribes.
            if (GetSanctuary() != null)
                value?.Invoke();
        }
        remove => onDataChanged -= value;
    }

    public enum MissionState
    {
        CollectingResources = 0,
        ReadyToRescue = 1,
        RescueInProgress = 2,
        ReadyToAdoptAnimal = 3,
        MaxAnimalsReached = 4,
    }

    public bool FeatureEnabled => _dataService.FeatureEnabled();

    /// <summary>
    /// Empty while nothing is loaded, which makes sums 0, Any false and All true in the methods
    /// below.
    /// </summary>
    private IEnumerable<IAnimalSanctuaryHabitatModel> Habitats => GetSanctuary()?.Habitats.Values ?? [];

    public void Dispose() => _dataService.OnDataChanged -= RaiseDataChanged;

    public IAnimalSanctuaryModel? GetSanctuary() => _dataService.GetAnimalSanctuary();

    /// <summary>
    /// The id is null on a first load. With the feature off, the callback gets null and false
    /// before this returns.
    /// </summary>
    public void LoadAnimalSanctuary(string source, Action<IAnimalSanctuaryModel?, bool>? callback)
    {
        if (FeatureEnabled)
            _dataService.LoadAnimalSanctuary(GetSanctuary()?.SanctuaryId, source, callback);
        else
            callback?.Invoke(null, false);
    }

    /// <summary>
    /// Null is caught first because a dictionary lookup would throw on it.
    /// </summary>
    public IAnimalSanctuaryHabitatModel? GetHabitat(string? habitatType) =>
        string.IsNullOrEmpty(habitatType) ? null : GetSanctuary()?.Habitats.GetValueOrDefault(habitatType);

    public HabitatState GetHabitatState(string? habitatType) => GetHabitat(habitatType)?.HabitatState ?? HabitatState.Locked;

    /// <summary>
    /// At level 3 this gives 4 if an unlock config exists for 4, or else 3. A missing habitat gives
    /// 1.
    /// </summary>
    public int GetNextHabitatLevel(string? habitatType) => GetHabitat(habitatType) is { } habitat
        ? habitat.HabitatLevel + (habitat.UnlockConfigs.ContainsKey(habitat.HabitatLevel + 1) ? 1 : 0)
        : 1;

    /// <summary>
    /// An unknown habitat compares null with 1, and so has not reached its maximum.
    /// </summary>
    public bool ReachedMaxLevel(string? habitatType) => GetHabitat(habitatType)?.HabitatLevel == GetNextHabitatLevel(habitatType);

    public int GetHabitatConfigByLevel(string? habitatType, int habitatLevel) =>
        GetHabitat(habitatType) is not { } habitat ? 0 : habitat.UnlockConfigs.ContainsKey(habitatLevel) ? habitatLevel : habitat.HabitatLevel;

    public IAnimalSanctuaryHabitatUnlockModel? GetUnlockConfig(string? habitatType, int level) =>
        GetHabitat(habitatType)?.UnlockConfigs.GetValueOrDefault(level);

    public IAnimalSanctuaryHabitatBenefitsModel? GetHabitatRewardByAnimalRarity(string? habitatType, string? animalRarity) =>
        GetHabitat(habitatType)?.AnimalBenefitsConfigs.GetValueOrDefault(animalRarity ?? "");

    /// <summary>
    /// 0 if no level lists the slot, since the default pair has 0 as its key.
    /// </summary>
    public int GetUnlockLevelForAnimalSlot(string? habitatType, string? slotId) =>
        GetHabitat(habitatType)?.UnlockConfigs.FirstOrDefault(level => level.Value.EnabledAnimalSlots.Contains(slotId)).Key ?? 0;

    /// <summary>
    /// Level 1 is at index 0. A level outside the list, 0 included, gives 0.
    /// </summary>
    public int GetXpRequiredForHabitatLevel(string? habitatType, int curLevel) =>
        GetHabitat(habitatType)?.LevelingConfig?.LevelUpXp.ElementAtOrDefault(curLevel - 1) ?? 0;

    /// <summary>
    /// With thresholds of 100 and 250, a balance of 175 at level 2 gives (175 - 100) / (250 - 100)
    /// = 0.5.
    /// </summary>
    public float GetHabitatLevelProgress(string? habitatType)
    {
        if (GetHabitat(habitatType) is not { } habitat)
            return 0;
        var level = habitat.HabitatLevel;
        // Level 1 has no threshold below it, and at the highest level progress is measured from 0
        // as well.
        var floor = level < 2 || ReachedMaxLevel(habitatType) ? 0 : GetXpRequiredForHabitatLevel(habitatType, level - 1);
        var ceiling = GetXpRequiredForHabitatLevel(habitatType, level);
        // Equal bounds would divide by zero; the cast keeps the division from being cut to a whole
        // number.
        return ceiling == floor ? 0 : (habitat.XpBalance - floor) / (float)(ceiling - floor);
    }

    public int GetAnimalXpByRarity(string? habitatType, AdultRarity adultRarity)
    {
        var leveling = GetHabitat(habitatType)?.LevelingConfig;
        // The outer fallback covers a missing habitat or leveling config, the last arm any other
        // rarity.
        return adultRarity switch
        {
            AdultRarity.common => leveling?.ReleaseCommonGainHabitatXp,
            AdultRarity.uncommon => leveling?.ReleaseUncommonGainHabitatXp,
            AdultRarity.rare => leveling?.ReleaseRareGainHabitatXp,
            _ => 0,
        } ?? 0;
    }

    /// <summary>
    /// Locked habitats don't hold this back, and with no sanctuary loaded it is true.
    /// </summary>
    public bool GetMaxLevelHabitatsReached() => Habitats.All(habitat => habitat.HabitatState == HabitatState.Locked || ReachedMaxLevel(habitat.HabitatType));

    public int GetTotalAnimals() => Habitats.Sum(static habitat => habitat.Animals.Count);

    /// <summary>
    /// Compares totals over all habitats: 3 of 5 and 5 of 5 make 8 of 10, so there is room.
    /// </summary>
    public bool CheckRoomForMoreAnimals() => GetTotalAnimals() < Habitats.Sum(static habitat => habitat.MaxAnimals);

    public int GetTotalAnimalsForHabitatType(string? habitatType) => GetHabitat(habitatType)?.Animals.Count ?? 0;

    public int GetTotalAnimalsForFeeding(string? habitatType) => GetHabitat(habitatType)?.Animals.Count(NotInFeedCooldown) ?? 0;

    public IAnimalSanctuaryAnimalModel? GetAnimal(string? habitatType, string? animalId) =>
        GetHabitat(habitatType)?.Animals.FirstOrDefault(animal => animal.AnimalId == animalId);

    /// <summary>
    /// The very moment the cooldown ends already counts as over.
    /// </summary>
    public bool NotInFeedCooldown(IAnimalSanctuaryAnimalModel animal) => animal.FeedCooldownEndUTC <= _timeUtils.NowUTC;

    public double GetFeedCooldownInSeconds(IAnimalSanctuaryAnimalModel animal) =>
        Math.Max(0, (animal.FeedCooldownEndUTC - _timeUtils.NowUTC).TotalSeconds);

    public IAnimalSanctuaryRescueMissionModel? GetRescueMission() => GetSanctuary()?.RescueMission;

    public TimeSpan GetRescueMissionTimeLeft() => GetRescueMission() is { } mission ? mission.RescueDoneTimeUTC - _timeUtils.NowUTC : TimeSpan.Zero;

    public int GetInventory(string itemId) => GetSanctuary()?.Inventory.GetValueOrDefault(itemId) ?? 0;

    public bool HasInventory(string itemId) => GetInventory(itemId) > 0;

    /// <summary>
    /// The key is the enum member's name, so renaming that member would change which entry is
    /// looked up. False if there is no such entry.
    /// </summary>
    public bool CheckCratesReady() =>
        GetSanctuary()?.RescueResources.GetValueOrDefault(nameof(InventoryType.crates)) is { } crates && IsReady(nameof(InventoryType.crates), crates);

    /// <summary>
    /// The count is checked because All would be true for an empty set of requirements.
    /// </summary>
    public bool ResourcesReady() => GetSanctuary()?.RescueResources is { Count: > 0 } resources && resources.All(one => IsReady(one.Key, one.Value));

    /// <summary>
    /// The order decides: a running mission hides everything else, and a lack of room outranks
    /// resources. With every habitat full and all resources gathered, the answer is
    /// MaxAnimalsReached, as it is when no habitats are loaded.
    /// </summary>
    public MissionState GetMissionState()
    {
        if (GetRescueMission() is { } mission)
            return mission.RescueDoneTimeUTC <= _timeUtils.NowUTC ? MissionState.ReadyToAdoptAnimal : MissionState.RescueInProgress;
        return !Habitats.Any(static habitat => habitat.Animals.Count < habitat.MaxAnimals) ? MissionState.MaxAnimalsReached
            : ResourcesReady() ? MissionState.ReadyToRescue
            : MissionState.CollectingResources;
    }

    public bool IsInAnimalHabitatState() => _gameStateMachine.GetState() == State.AnimalHabitat;

    public bool IsInAnimalSanctuaryState() => _gameStateMachine.GetState() == State.AnimalSanctuary;

    public bool IsInAnimalReturnState() => _gameStateMachine.GetState() == State.AnimalReturn;

    public bool IsInEventHubMainState() => _gameStateMachine.GetState() == State.EventHubMain;

    /// <summary>
    /// A named method, so that Dispose can remove the same handler the constructor added.
    /// </summary>
    private void RaiseDataChanged() => onDataChanged?.Invoke();

    /// <summary>
    /// Having exactly the required amount is enough: 10 of 10 is ready, 9 is not.
    /// </summary>
    private bool IsReady(string itemId, IAnimalSanctuaryRescueResourceModel resource) => GetInventory(itemId) >= resource.RequiredAmount;
}
