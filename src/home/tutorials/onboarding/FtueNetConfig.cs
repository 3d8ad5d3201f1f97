namespace LorvaneGame.FTUE;

public interface IFtueNetConfig
{
    bool UseNewOnboardingSequenceAndPf { get; }

    string OnboardingLevel1Pf { get; }

    string OnboardingLevel2Pf { get; }
}

/// <summary>What the backend says of a new player's first games.</summary>
public class FtueNetConfig : BaseNetConfig, IFtueNetConfig
{
    public const string CONFIGKEY = "ftueConfig";

    private const string FirstLayout = "PF_LVL001";
    private const string SecondLayout = "PF_LVL002";

    public bool UseNewOnboardingSequenceAndPf { get; private set; }

    public string OnboardingLevel1Pf { get; private set; } = FirstLayout;

    public string OnboardingLevel2Pf { get; private set; } = SecondLayout;

    public override ConfigureResult ApplyConfiguration(IReadOnlyDictionary<string, object?>? data)
    {
        if (HasConfig(data, out var cfg))
            ExtractConfig(cfg);
        else
            SetToDefaultValues();
        return ConfigureResult.ConfigurationModified;
    }

    public static bool HasConfig(IReadOnlyDictionary<string, object?>? data, out IReadOnlyDictionary<string, object?>? cfg) =>
        TryGetSubConfig(data, CONFIGKEY, out cfg) && cfg != null;

    public void SetToDefaultValues() => ExtractConfig(null);

    private void ExtractConfig(IReadOnlyDictionary<string, object?>? cfg)
    {
        UseNewOnboardingSequenceAndPf = ExtractValue(cfg, nameof(UseNewOnboardingSequenceAndPf), false);
        OnboardingLevel1Pf = ExtractValue(cfg, nameof(OnboardingLevel1Pf), FirstLayout);
        OnboardingLevel2Pf = ExtractValue(cfg, nameof(OnboardingLevel2Pf), SecondLayout);
    }
}
