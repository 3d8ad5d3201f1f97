public sealed class LorvaneVexoApp : IVexoAppInfo
{
    private const string BoostPrefix = "vexolorvane";

    public string ProductName => "Lorvane Solitaire";

    public string AppPrefixId => "Lorvane";

    public string BoostPrefixId => BoostPrefix;

    public Version AppVersion => GetAppVerion();

    public string IosPlatformId => DeploymentSettings.Inst.appleStoreId;

    public string GameKeyword => "vexo_lorvane";

    public string AppRegKey => "ws_lorvane";

    public string GuestUserPrefix => DeploymentSettings.Inst.guestUserPrefix;

    /// <summary>Stands before a store product's own id, without a separator.</summary>
    public static string GetBoostPrefixId() => BoostPrefix;

    public static string GetBoostPrefixIdForAnroid() => BoostPrefix;

    public static string GetBoostPrefixIdForIos() => BoostPrefix + "2";

    public static Version GetAppVerion() => new(12, 7, 2);
}
