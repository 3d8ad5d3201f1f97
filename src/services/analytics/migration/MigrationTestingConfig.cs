public enum TrialState
{
    Disabled = 0,
    RunTrial = 1,
    RunNewVersion = 2,
}

public interface IMigrationTestingConfig
{
    TrialState GetTrialState(string experimentName, string trialName);
}

/// <summary>Which kinds of events go out in the newer form, in the older one, or in both to be compared.</summary>
public class MigrationTestingConfig : DataAsset, IMigrationTestingConfig
{
    public string[] enabledExperiments = [];
    public string[] enabledTrials = [];
    public string[] trialsToRunNewVersionFor = [];
    public string migrationTestContext = "";
    public bool useV3ForMigrationAnalytics;

    public static MigrationTestingConfig? Inst => LorvaneGlobals.Inst?.migrationTestingConfig;

    public TrialState GetTrialState(string experimentName, string trialName) =>
        !enabledExperiments.Contains(experimentName) ? TrialState.Disabled
        : trialsToRunNewVersionFor.Contains(trialName) ? TrialState.RunNewVersion
        : enabledTrials.Contains(trialName) ? TrialState.RunTrial
        : TrialState.Disabled;
}
