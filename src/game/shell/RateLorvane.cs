/// <summary>Asks the player to rate the game.</summary>
[NotBuilt]
public partial class RateLorvane : Component
{
    public CoroutineHandle? RateApp(int level) => null;
}

public partial class RateAppConfig : ValidatedScriptableObject
{
    public static RateAppConfig? Inst => LorvaneGlobals.Inst?.rateAppConfig;

    /// <summary>The prompt comes as a campaign's pop-up instead.</summary>
    public bool showAsDip;
}
