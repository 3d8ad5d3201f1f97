/// <summary>The switches of the clubs' leagues.</summary>
public class ClubLeaguesFeatureConfig : DataAsset
{
    /// <summary>Leagues count.</summary>
    public bool isEnabled;

    /// <summary>Players see them.</summary>
    public bool isVisible;

    public int localNotificationCooldownHours;

    public static ClubLeaguesFeatureConfig? Inst => LorvaneGlobals.Inst?.clubLeaguesFeatureConfig;

    public static bool AreLeaguesOn => Inst is { isEnabled: true, isVisible: true };
}
