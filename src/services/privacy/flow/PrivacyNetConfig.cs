/// <summary>
/// Tells the consent flows which laws to skip, which form variant to use and which version of the
/// terms counts. PrivacyNetConfig starts from defaults and takes new values from the
/// "privacyConfig" section. Both ways go through Read, which sets the properties anew, so a key
/// missing from a later section returns to its default instead of keeping its former value.
/// </summary>
public interface IPrivacyNetConfig
{
    bool SkipGDPR { get; }

    bool SkipCCPA { get; }

    bool SkipROW { get; }

    bool SkipTOS { get; }

    /// <summary>Consents to an older version have to be asked for anew.</summary>
    int VersionOfTermsAndPrivacyPolicy { get; }

    bool StreamlineCCPA { get; }

    bool StreamlineROW { get; }

    bool StreamlineTOS { get; }

    bool StreamlineGDPR { get; }

    bool BrontalCCPA { get; }

    bool BrontalROW { get; }

    bool BrontalTOS { get; }

    bool BrontalGDPR { get; }
}

/// <summary>Which consents are asked for, and by which form.</summary>
public class PrivacyNetConfig : BaseNetConfig, IPrivacyNetConfig
{
    public const string CONFIGKEY = "privacyConfig";
    /// <summary>
    /// PrivacyConsentProcess compares this with the version in the player's record: at 3, a record
    /// of 1 is out of date, while its basic check lets a record of 2 pass.
    /// </summary>
    public const int DefaultTosVersion = 3;

    public PrivacyNetConfig() => SetToDefaultValues();

    public bool SkipGDPR { get; private set; }

    public bool SkipCCPA { get; private set; }

    public bool SkipROW { get; private set; }

    public bool SkipTOS { get; private set; }

    public int VersionOfTermsAndPrivacyPolicy { get; private set; }

    public bool StreamlineCCPA { get; private set; }

    public bool StreamlineROW { get; private set; }

    public bool StreamlineTOS { get; private set; }

    public bool StreamlineGDPR { get; private set; }

    public bool BrontalCCPA { get; private set; }

    public bool BrontalROW { get; private set; }

    public bool BrontalTOS { get; private set; }

    public bool BrontalGDPR { get; private set; }

    public void SetToDefaultValues() => Read(new Dictionary<string, object?>());

    public override ConfigureResult ApplyConfiguration(IReadOnlyDictionary<string, object?>? data)
    {
        TryGetSubConfig(data, CONFIGKEY, out var section);
        // A null section is read as an empty one, so a configuration without it resets everything
        // to the defaults.
        Read(section ?? new Dictionary<string, object?>());
        return ConfigureResult.ConfigurationModified;
    }

    /// <summary>
    /// The keys are the property names, so renaming a property also changes the key looked up in
    /// the configuration.
    /// </summary>
    private void Read(IReadOnlyDictionary<string, object?> section)
    {
        SkipGDPR = ExtractValue(section, nameof(SkipGDPR), false);
        SkipCCPA = ExtractValue(section, nameof(SkipCCPA), false);
        SkipROW = ExtractValue(section, nameof(SkipROW), false);
        SkipTOS = ExtractValue(section, nameof(SkipTOS), false);
        VersionOfTermsAndPrivacyPolicy = ExtractValue(section, nameof(VersionOfTermsAndPrivacyPolicy), DefaultTosVersion);
        StreamlineCCPA = ExtractValue(section, nameof(StreamlineCCPA), false);
        StreamlineROW = ExtractValue(section, nameof(StreamlineROW), false);
        StreamlineTOS = ExtractValue(section, nameof(StreamlineTOS), false);
        StreamlineGDPR = ExtractValue(section, nameof(StreamlineGDPR), false);
        // The Brontal switches are on unless configured otherwise. ConsentViewController takes
        // that mode before the streamlined one when both are reported.
        BrontalCCPA = ExtractValue(section, nameof(BrontalCCPA), true);
        BrontalROW = ExtractValue(section, nameof(BrontalROW), true);
        BrontalTOS = ExtractValue(section, nameof(BrontalTOS), true);
        BrontalGDPR = ExtractValue(section, nameof(BrontalGDPR), true);
    }
}

public static class IPrivacyNetConfigExtensions
{
    /// <summary>
    /// A type without a switch of its own, such as Unknown, gives false and so is not skipped.
    /// </summary>
    public static bool IsConfiguredToSkipFlow(this IPrivacyNetConfig config, PrivacyFlowType type) => type switch
    {
        PrivacyFlowType.CCPA => config.SkipCCPA,
        PrivacyFlowType.GDPR => config.SkipGDPR,
        PrivacyFlowType.ROW => config.SkipROW,
        PrivacyFlowType.TOS => config.SkipTOS,
        _ => false,
    };
}
