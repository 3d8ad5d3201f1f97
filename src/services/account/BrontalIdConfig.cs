/// <summary>The settings of the player's identity at the maker's own account service.</summary>
[NotBuilt("signing in")]
public partial class BrontalIdConfig : DataAsset
{
    /// <summary>Hears of every sign-in.</summary>
    public static IAnalytics Analytics { get; set; } = new StandardAnalytics();

    public static void Initialize(BrontalIdConfig config)
    {
    }
}

public interface IAnalytics
{
    string GameUserId { get; set; }
}

[NotBuilt("the events")]
public sealed partial class StandardAnalytics : IAnalytics
{
    public string GameUserId { get; set; } = "";

    public static void Install() => BrontalIdConfig.Analytics = new StandardAnalytics();
}
