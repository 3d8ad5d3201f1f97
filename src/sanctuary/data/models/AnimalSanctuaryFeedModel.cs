public interface IAnimalSanctuaryFeedModel
{
    string AnimalId { get; }
}

/// <summary>One animal's share of a meal, as it is sent.</summary>
public class AnimalSanctuaryFeedModel : IAnimalSanctuaryFeedModel
{
    public string animalId = "";
    public string foodType = nameof(AnimalSanctuaryInventoryModel.InventoryType.kibbles);
    public int amount = 1;

    public string AnimalId => animalId;
}
