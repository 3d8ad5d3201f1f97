/// <summary>The wheels that offers turn.</summary>
public interface ISpinTheWheelFeatureConfigSO
{
    bool IsEnabled { get; }

    SpinTheWheelConfig[] SpinTheWheelConfigs { get; }
}

/// <inheritdoc cref="ISpinTheWheelFeatureConfigSO"/>
public class SpinTheWheelFeatureConfig : DataAsset, ISpinTheWheelFeatureConfigSO
{
    /// <summary>Where a wheel's purchases say they come from.</summary>
    public const string ORIGIN = "wheelspin";

    public bool isEnabled;
    public SpinTheWheelConfig[] spinTheWheelConfigs = [];

    public bool IsEnabled => isEnabled;

    public SpinTheWheelConfig[] SpinTheWheelConfigs => spinTheWheelConfigs;
}

/// <summary>One wheel. Each slice is a reward of two parts: the coins that every spin brings, and the slice's own.</summary>
[Serializable]
public partial class SpinTheWheelConfig
{
    /// <summary>By it announcements name their wheel.</summary>
    public string id = "";
    public string bundleName = "";

    /// <summary>What the wheel is sold as.</summary>
    public string specialOfferGroupId = "";

    /// <summary>One for each slice.</summary>
    public string[] rewardIds = [];

    /// <summary>Which slices have their amount in brighter colours; those that are missing don't.</summary>
    public bool[] sliceHighlightSettings = [];

    /// <summary>Writes a chance, {0}, in percent.</summary>
    public string oddsPercentFormat = "{0}";

    /// <summary>A text or its key; {0} is what every spin brings.</summary>
    public string contentStringKey = "";
    public string backgroundImgUrl = "";

    /// <summary>The background while it turns too fast to be seen.</summary>
    public string blurImgUrl = "";

    public bool IsValid => !string.IsNullOrEmpty(id);

    /// <summary>Stays as it is, whatever the live configuration brings meanwhile.</summary>
    public SpinTheWheelConfig DeepCopy()
    {
        var copy = (SpinTheWheelConfig)MemberwiseClone();
        (copy.rewardIds, copy.sliceHighlightSettings) = ([.. rewardIds], [.. sliceHighlightSettings]);
        return copy;
    }

    /// <summary>Whether the slice that a purchase was made for still holds the same.</summary>
    public bool IsPurchaseRecoveryRewardValid(string? rewardId, int rewardIndex) => !string.IsNullOrEmpty(rewardId)
        && string.Equals(rewardIds.ElementAtOrDefault(rewardIndex), rewardId, StringComparison.OrdinalIgnoreCase);
}
