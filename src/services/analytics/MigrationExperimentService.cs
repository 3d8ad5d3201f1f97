public interface IAnalyticsMigrationExperiment;

/// <summary>Runs the older way of a task, the newer one, or both.</summary>
[GameService]
public interface IMigrationExperimentService
{
    void TryRunTrial<T>(string trialName, Action control, Action test);
}

/// <summary>Until the experiments are built, the older way runs.</summary>
[NotBuilt]
public partial class MigrationExperimentService
{
    public static void TryRunTrialFromLocator<T>(string trialName, Action control, Action test) => control();
}
