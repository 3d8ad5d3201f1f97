/// <summary>Runs the older way of a task, the newer one, or both.</summary>
public interface IMigrationExperimentService
{
    void TryRunTrial<T>(string trialName, Action control, Action test) where T : class;

    IMigrationTrial? GetCurrentTrial<T>() where T : class;

    T? GetExperiment<T>() where T : class;
}

public sealed class MigrationExperimentService(IMigrationTestingConfig? injectedConfig = null) : IMigrationExperimentService
{
    private readonly Dictionary<Type, IMigrationExperiment> experimentLookup = [];

    public static IMigrationExperimentService Inst => Locator.Inst.GetRequiredService<IMigrationExperimentService>();

    /// <summary>
    /// Looked up on each use, so a configuration that appears later takes effect. An injected one
    /// wins over the global one.
    /// </summary>
    private IMigrationTestingConfig? Config => injectedConfig ?? MigrationTestingConfig.Inst;

    public static void TryRunTrialFromLocator<T>(string trialName, Action control, Action test) where T : class =>
        Inst.TryRunTrial<T>(trialName, control, test);

    /// <summary>
    /// The key is T, so every lookup must name the same type. Registering again for T replaces the
    /// earlier experiment.
    /// </summary>
    public void RegisterExperiment<T>(IMigrationExperiment experiment) where T : class => experimentLookup[typeof(T)] = experiment;

    public IMigrationExperiment? GetExperiment(Type type) => experimentLookup.GetValueOrDefault(type);

    /// <summary>
    /// The cast throws if the experiment registered for T does not implement T.
    /// </summary>
    public T? GetExperiment<T>() where T : class => (T?)GetExperiment(typeof(T));

    public IMigrationTrial? GetCurrentTrial<T>() where T : class => GetExperiment(typeof(T))?.Current;

    /// <summary>While one trial runs, whatever it sends goes the older way.</summary>
    public void TryRunTrial<T>(string trialName, Action control, Action test) where T : class
    {
        if (GetExperiment(typeof(T)) is not { } experiment)
        {
            Log.Error($"[MigrationExperiment] No Experiment for type {typeof(T).Name}");
            control();
            return;
        }
        // RunNewVersion runs only the test action. RunTrial starts a trial if the experiment is
        // idle; if one is already running, only the control action runs, as a second trial would
        // throw. Every other state runs only the control action.
        var state = StateOf(experiment, trialName);
        if (state == TrialState.RunNewVersion)
            test();
        else if (state == TrialState.RunTrial && experiment.Current == null)
            experiment.RunTrial(trialName, control, test);
        else
            control();
    }

    private TrialState StateOf(IMigrationExperiment experiment, string trialName)
    {
        try
        {
            // The experiment's own default applies when there is no configuration. A lookup that
            // throws gives Disabled instead, so a broken configuration leads to the older way even
            // for experiments that default to the new one.
            return Config?.GetTrialState(experiment.Name, trialName) ?? experiment.ConfigTrialStateIfNoConfig;
        }
        catch (Exception exception)
        {
            HOKU.Error("No state for a migration trial", HOKU.Topic.ANALYTICS, exception);
            return TrialState.Disabled;
        }
    }
}
