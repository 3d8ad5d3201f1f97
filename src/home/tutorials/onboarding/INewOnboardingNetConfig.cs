public interface INewOnboardingNetConfig
{
    bool UseNewOnboarding { get; }

    bool UseNewStartingIsland { get; }

    bool UseNewOnboardingV3 { get; }
}

/// <summary>Which of the onboarding's roads the backend has switched on.</summary>
public class NewOnboardingNetConfig : ExperimentQueryableNetConfig, INewOnboardingNetConfig
{
    private const string Section = "newOnboardingConfig";

    public bool UseNewOnboarding { get; private set; }

    public bool UseNewStartingIsland { get; private set; }

    public bool UseNewOnboardingV3 { get; private set; }

    /// <summary>Without a section of its own, all is off.</summary>
    public override ConfigureResult ApplyConfiguration(IReadOnlyDictionary<string, object?>? data)
    {
        TryGetSubConfig(data, Section, out var section);
        UseNewOnboarding = ExtractValue(section, nameof(UseNewOnboarding), false);
        UseNewStartingIsland = ExtractValue(section, nameof(UseNewStartingIsland), false);
        UseNewOnboardingV3 = ExtractValue(section, nameof(UseNewOnboardingV3), false);
        return ConfigureResult.ConfigurationModified;
    }

    public void SetToDefaultValues() => ApplyConfiguration(null);
}
