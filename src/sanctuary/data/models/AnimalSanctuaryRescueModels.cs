/// <summary>
/// Holds the state of a running rescue and the price of starting one, each as a plain record behind
/// a read-only interface. The mission carries its end time, its product and the animal, while a
/// resource pairs an item id with an amount. The properties pass the fields on unchanged, so a
/// later change to a field shows at once.
/// </summary>
public interface IAnimalSanctuaryRescueMissionModel
{
    string MissionId { get; }

    /// <summary>The product that ends the wait.</summary>
    string ProductId { get; }

    IAnimalSanctuaryAnimalModel? Animal { get; }

    DateTime RescueDoneTimeUTC { get; }

    bool SeenRescuePopup { get; }
}

/// <summary>An animal is being searched for.</summary>
public class AnimalSanctuaryRescueMissionModel : IAnimalSanctuaryRescueMissionModel
{
    public string missionId = "";
    /// <summary>
    /// Stays at DateTime.MinValue when nothing sets it, which any comparison with the current time
    /// takes as long past.
    /// </summary>
    public DateTime rescueDoneTimeUTC;
    public string productId = "";
    public AnimalSanctuaryAnimalModel? animal;
    public bool seenRescuePopup;

    public string MissionId => missionId;

    public string ProductId => productId;

    public IAnimalSanctuaryAnimalModel? Animal => animal;

    public DateTime RescueDoneTimeUTC => rescueDoneTimeUTC;

    public bool SeenRescuePopup => seenRescuePopup;
}

public interface IAnimalSanctuaryRescueResourceModel
{
    string ResourceId { get; }

    int RequiredAmount { get; }
}

/// <summary>How much of one item a rescue needs.</summary>
public class AnimalSanctuaryRescueResourceModel : IAnimalSanctuaryRescueResourceModel
{
    public string resourceType = "";
    public int requiredAmount;

    public string ResourceId => resourceType;

    public int RequiredAmount => requiredAmount;
}
