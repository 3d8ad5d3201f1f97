[NotBuilt("store ids, guest names")]
public partial class LorvaneVexoApp
{
    private const string BoostPrefix = "vexolorvane";

    /// <summary>Stands before a store product's own id, without a separator.</summary>
    public static string GetBoostPrefixId() => BoostPrefix;

    public static string GetBoostPrefixIdForAnroid() => BoostPrefix;

    public static string GetBoostPrefixIdForIos() => BoostPrefix + "2";

    public static Version GetAppVerion() => new(12, 7, 2);
}
