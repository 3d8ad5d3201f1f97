[NotBuilt]
public partial class PlayerProfileEventStatNetworkResponse : ZOZMetaDataModel
{
    /// <summary>
    /// Starts as an empty string, so a new instance holds no null here.
    /// </summary>
    public string error = "";
}
