/// <summary>All that the player keeps for animals. The backend owns it; each of its answers replaces the whole.</summary>
public interface IAnimalSanctuaryModel
{
    string? SanctuaryId { get; }

    /// <summary>By their type.</summary>
    IReadOnlyDictionary<string, IAnimalSanctuaryHabitatModel> Habitats { get; }

    IAnimalSanctuaryRescueMissionModel? RescueMission { get; }

    /// <summary>What the next rescue needs, by item.</summary>
    IReadOnlyDictionary<string, IAnimalSanctuaryRescueResourceModel> RescueResources { get; }

    IReadOnlyDictionary<string, int> Inventory { get; }
}

/// <inheritdoc cref="IAnimalSanctuaryModel"/>
public class AnimalSanctuaryModel : IAnimalSanctuaryModel
{
    public string? id;
    public Dictionary<string, AnimalSanctuaryHabitatModel>? habitats;
    public AnimalSanctuaryRescueMissionModel? rescueMission;
    public Dictionary<string, AnimalSanctuaryRescueResourceModel>? rescueResources;
    public AnimalSanctuaryInventoryModel? inventory;

    /// <summary>
    /// Filled at the first read of Habitats and kept from then on, so a later change to habitats
    /// does not show; new data needs a new model.
    /// </summary>
    private IReadOnlyDictionary<string, IAnimalSanctuaryHabitatModel>? _habitats;
    private IReadOnlyDictionary<string, IAnimalSanctuaryRescueResourceModel>? _rescueResources;

    public string? SanctuaryId => id;

    /// <summary>
    /// Takes only the values of habitats and keys them anew by habitatType, so an entry stored
    /// under "7" whose type is "forest" is found under "forest". Null gives an empty map.
    /// </summary>
    public IReadOnlyDictionary<string, IAnimalSanctuaryHabitatModel> Habitats =>
        _habitats ??= AnimalSanctuaryViews.Map<AnimalSanctuaryHabitatModel, string, IAnimalSanctuaryHabitatModel>(habitats?.Values, static one => one.habitatType);

    public IAnimalSanctuaryRescueMissionModel? RescueMission => rescueMission;

    /// <summary>
    /// Keeps the keys of the source dictionary, unlike Habitats, and is likewise built once.
    /// </summary>
    public IReadOnlyDictionary<string, IAnimalSanctuaryRescueResourceModel> RescueResources =>
        _rescueResources ??= AnimalSanctuaryViews.Map<AnimalSanctuaryRescueResourceModel, IAnimalSanctuaryRescueResourceModel>(rescueResources, static one => one);

    /// <summary>
    /// A missing inventory is replaced by an empty one that stays in the field, so readers get an
    /// empty dictionary instead of null.
    /// </summary>
    public IReadOnlyDictionary<string, int> Inventory => (inventory ??= new AnimalSanctuaryInventoryModel()).Items;
}
