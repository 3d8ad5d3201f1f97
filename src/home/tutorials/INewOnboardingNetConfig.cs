public interface INewOnboardingNetConfig
{
    bool UseNewOnboarding { get; }

    bool UseNewStartingIsland { get; }

    bool UseNewOnboardingV3 { get; }
}

/// <summary>Which of the onboarding's roads the backend has switched on.</summary>
[NotBuilt]
public partial class NewOnboardingNetConfig : ExperimentQueryableNetConfig, INewOnboardingNetConfig
{
    public bool UseNewOnboarding { get; private set; }

    public bool UseNewStartingIsland { get; private set; }

    public bool UseNewOnboardingV3 { get; private set; }

    public override ConfigureResult ApplyConfiguration(IReadOnlyDictionary<string, object?>? data) => default;
}
