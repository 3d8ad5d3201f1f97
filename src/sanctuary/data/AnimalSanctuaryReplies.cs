[NotBuilt]
public partial class AnimalSanctuaryNetworkResponse : ZOZMetaDataModel
{
    public bool success;
}

[NotBuilt]
public partial class AnimalSanctuaryReleasedAnimalsResponse : ZOZMetaDataModel
{
    public bool success;
    public string errorMessage = "";
}

[NotBuilt]
public partial class AnimalSanctuaryInventoryResponse : ZOZMetaDataModel
{
    public bool success;
    public string errorMessage = "";
}
