/// <summary>How this game is known to the maker's accounts, and by which addresses it hears from them.</summary>
public sealed class BrontalIdConfig : DataAsset
{
    public string ClientId = "";

    /// <summary>Addresses that begin with it lead back into the game.</summary>
    public string MobileAuthUrlScheme = "";

    private static BrontalIdConfig? current;

    public static BrontalIdConfig Current => current ?? throw new InvalidOperationException("The maker's accounts are not configured yet");

    /// <summary>Hears of every sign-in.</summary>
    public static IAnalytics Analytics { get; set; } = new StandardAnalytics();

    public static void Initialize(BrontalIdConfig config) => current = config;
}
