/// <summary>The whole sanctuary, as it is after the request. Also a refusal carries it.</summary>
public class AnimalSanctuaryNetworkResponse : ZOZMetaDataModel
{
    public AnimalSanctuaryModel? sanctuary;
    public bool success;
}

public class AnimalSanctuaryInventoryResponse : ZOZMetaDataModel
{
    public AnimalSanctuaryInventoryModel? inventory;
    public bool success;
    public string? errorMessage;
}

public class AnimalSanctuaryReleasedAnimalsResponse : ZOZMetaDataModel
{
    public List<AnimalSanctuaryAnimalModel>? releasedAnimals;
    public bool success;
    public string? errorMessage;
}
