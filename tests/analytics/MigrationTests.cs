/*
 * Checks how the migration service runs an older way, a newer way or both, and how the resulting
 * events are compared. The test class is itself the configuration and the receiver of results: the
 * service asks GetTrialState, which returns state, and reports to HandleResults, which fills
 * results. So a test sets state before it calls Run. The comparer is tested apart, on records with
 * a single field.
 */
namespace Tests.Analytics;

/// <summary>The same task done the older and the newer way, and compared.</summary>
public sealed class MigrationTests : IMigrationTestingConfig, IMigrationResultsHandler
{
    /// <summary>
    /// xUnit makes a new instance for each case, so this list, the results and the state start
    /// afresh.
    /// </summary>
    private readonly List<string> done = [];
    private readonly MigrationExperimentService service;
    private readonly AnalyticsMigrationExperiment experiment;
    private MigrationTrialResults? results;
    private TrialState state;

    public MigrationTests()
    {
        service = new MigrationExperimentService(this);
        experiment = new AnalyticsMigrationExperiment(this);
        service.RegisterExperiment<IAnalyticsMigrationExperiment>(experiment);
    }

    [Theory]
    [InlineData(TrialState.Disabled, "old")]
    [InlineData(TrialState.RunNewVersion, "new")]
    [InlineData(TrialState.RunTrial, "old new")]
    public void TheConfigurationChoosesTheWay(TrialState state, string expected)
    {
        this.state = state;
        Run(() => done.Add("old"), () => done.Add("new"));
        Assert.Equal(expected, string.Join(' ', done));
    }

    [Fact]
    public void ATrialEndsWhenItsLastResultArrives()
    {
        state = TrialState.RunTrial;
        var late = new Dictionary<string, object?> { ["action"] = "late" };
        Run(
            () =>
            {
                // This entry is the one on the control side, and the tagged event below the one on
                // the test side; together they give the 1 and 1 at the end.
                experiment.AddDailyAnalyticsTrackerEvent("key", false);
                // What one way sends meanwhile goes the older way only.
                Run(() => done.Add("inner old"), () => done.Add("inner new"));
            },
            () =>
            {
                Assert.False(experiment.ShouldRecordDailyAnalytics());
                experiment.TagEventDataForFuture(late);
            });
        Assert.Equal(["inner old"], done);
        // Both ways have returned, but the tagged event is still open, so there is no result yet.
        Assert.Null(results);
        Assert.False(experiment.ShouldSendEventDataToReporter(late));
        experiment.CompleteTaggedAnalyticEventData(late);
        Assert.Equal((1, 1, 0), (results!.ControlEntries.Count, results.TestEntries.Count, experiment.NumDanglingTags));
    }

    /// <summary>
    /// The type may differ if the value reads the same, as with 3 and "3". A gap of 0.000001 passes
    /// and one of 0.1 does not. For attr60 the rows let V2 become V3 but not lose "EC", and a uuid
    /// may differ altogether.
    /// </summary>
    [Theory]
    [InlineData("attr40", 3, "3", true)]
    [InlineData("value_int", 1, 1L, true)]
    [InlineData("value_varchar2", 2.5, "2.500001", true)]
    [InlineData("value_varchar2", 2.5, "2.6", false)]
    [InlineData("attr36", 0.1f, "0.1", true)]
    [InlineData("attr60", "EC, V2", "EC, V3", true)]
    [InlineData("attr60", "EC, V2", "V3", false)]
    [InlineData("uuid", "a", "b", true)]
    public void SomeDifferencesAreMeant(string key, object control, object test, bool isMatch) => Assert.Equal(isMatch,
        new AnalyticsMigrationResultComparer().Compare(Entry(key, control), Entry(key, test)).Matched);

    /// <summary>
    /// Ignores the names, so the inner trial is told RunTrial too; that it goes only the older way
    /// is the service's own doing.
    /// </summary>
    TrialState IMigrationTestingConfig.GetTrialState(string experimentName, string trialName) => state;

    void IMigrationResultsHandler.HandleResults(MigrationTrialResults trialResults) => results = trialResults;

    private static DictionaryEntry Entry(string key, object value) => new("", new Dictionary<string, object?> { [key] = value });

    private void Run(Action older, Action newer) => service.TryRunTrial<IAnalyticsMigrationExperiment>("trial", older, newer);
}
