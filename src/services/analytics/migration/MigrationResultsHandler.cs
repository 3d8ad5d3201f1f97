/*
 * Turns the entries collected by a trial into log lines and analytics events. HandleResults
 * filters both sides, groups them by context and compares each group position by position through
 * the comparer. Every mismatch is reported, while a group without any is logged and only sampled
 * for sending. MigrationAnalytics then picks the older or newer event form from the configuration,
 * apart from notes, which have only the newer form.
 */
using System.Globalization;
using Halcyra.Utils.Json;
using LorvaneEvents;

public interface IMigrationResultsHandler
{
    void HandleResults(MigrationTrialResults trialResults);
}

/// <summary>Reports each difference that a trial showed, and now and then that there was none.</summary>
public sealed class MigrationResultsHandler(IMigrationExperimentResultComparer comparer) : IMigrationResultsHandler
{
    public const float MATCH_EVENT_SEND_RATE = 0.05f;

    public void HandleResults(MigrationTrialResults trialResults)
    {
        var control = comparer.FilterResults(trialResults.ControlEntries).ToList();
        var test = comparer.FilterResults(trialResults.TestEntries).ToList();
        // Grouping first means that the order between contexts does not matter: control A, B
        // against test B, A still compares A with A. A match is therefore reported for each
        // context, and a trial without entries reports nothing.
        foreach (var context in control.Concat(test).Select(static entry => entry.GetContext()).Distinct())
            Compare(trialResults, control.FindAll(entry => entry.GetContext() == context), test.FindAll(entry => entry.GetContext() == context));
    }

    private void Compare(MigrationTrialResults trial, List<IResultEntry> control, List<IResultEntry> test)
    {
        var hasMatched = true;
        // Runs to the end of the longer list, so with 3 control and 2 test entries index 2 is
        // compared with null and reported as missing. Pairing is by position only: one extra entry
        // at the front shifts all that follow.
        for (var i = 0; i < Math.Max(control.Count, test.Count); i++)
        {
            var result = comparer.Compare(control.ElementAtOrDefault(i), test.ElementAtOrDefault(i));
            if (result.Matched)
                continue;
            hasMatched = false;
            ReportMismatch(trial, i, result);
        }
        // Only when every pair in this context matched.
        if (hasMatched)
            ReportMatch(trial);
    }

    private void ReportMismatch(MigrationTrialResults trial, int index, ComparisonResults result)
    {
        Log.Info($"[MigrationExperiment] MismatchDetected: {result.Message}");
        Log.Info($"[MigrationExperiment] FullData: {JsonText.Write(result.AsData())}");
        Log.Info($"[MigrationExperiment] DiffData: {result.DataDiff}");
        MigrationAnalytics.SendMismatchEvent(new MigrationExperimentMismatchEventParams(comparer.Version, trial.ExperimentName, trial.TrialName,
            trial.ResultId, index, result.Message, result.ControlData, result.TestData, result.DataDiff));
    }

    private void ReportMatch(MigrationTrialResults trial)
    {
        Log.Info($"[MigrationExperiment] Matched: {trial.ExperimentName} {trial.TrialName} {trial.ResultId}");
        // NextSingle lies from 0 up to but not including 1, so about one match in 20 is sent. The
        // rate goes with the event, so the true number of matches can be estimated.
        if (Random.Shared.NextSingle() < MATCH_EVENT_SEND_RATE)
            MigrationAnalytics.SendMatchEvent(new MigrationExperimentMatchEventParams(comparer.Version, trial.ExperimentName, trial.TrialName,
                trial.ResultId, MATCH_EVENT_SEND_RATE.ToString(CultureInfo.CurrentCulture)));
    }
}

/// <summary>Sends what became of trials, in the form that the configuration asks for.</summary>
public static class MigrationAnalytics
{
    private const bool DEFAULT_USE_V3 = false;

    /// <summary>
    /// Read anew for each event, so a change of configuration applies at once. Without a
    /// configuration the older form is used.
    /// </summary>
    public static bool UseV3 => MigrationTestingConfig.Inst?.useV3ForMigrationAnalytics ?? DEFAULT_USE_V3;

    /// <summary>
    /// Resolved only when used, so the older form works even where LorvaneAnalyticsV3 is not
    /// registered.
    /// </summary>
    private static EventDefinitions.MigrationEventSet Events => LorvaneAnalyticsV3.LocatorInst.Events.Migration;

    public static void SendMatchEvent(MigrationExperimentMatchEventParams match)
    {
        if (UseV3)
            Events.MigrationExperimentMatchEvent.Send(match);
        else
            LorvaneAnalyticsV2.SendMigrationExperimentMatchEvent(match.experimentName, match.trialName, match.resultId, (int)match.comparerVersion);
    }

    public static void SendMismatchEvent(MigrationExperimentMismatchEventParams mismatch)
    {
        if (UseV3)
            Events.MigrationExperimentMismatchEvent.Send(mismatch);
        else
            LorvaneAnalyticsV2.SendMigrationExperimentMismatchEvent("mismatch", mismatch.experimentName, mismatch.trialName, mismatch.resultId,
                (int)mismatch.resultIndex, mismatch.mismatchDescription, mismatch.controlData, mismatch.testData, mismatch.dataDiff,
                (int)mismatch.comparerVersion);
    }

    /// <summary>
    /// Does not ask UseV3, so LorvaneAnalyticsV3 has to be registered before any note is sent.
    /// </summary>
    public static void SendMigrationNote(MigrationExperimentNoteEventParams note) => Events.MigrationExperimentNoteEvent.Send(note);

    /// <summary>
    /// The parameters are all strings and come in a different order than in the event, where the
    /// names are first and the message last. A mix-up would compile.
    /// </summary>
    public static void SendMigrationNote(string category, string message, string tag1, string tag2, string experimentName, string trialName) =>
        SendMigrationNote(new MigrationExperimentNoteEventParams(experimentName, trialName, category, tag1, tag2, message));
}
