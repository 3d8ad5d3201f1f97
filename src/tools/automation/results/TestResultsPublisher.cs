/*
 * Defines how test results are reported and writes a text summary of a session. For each test,
 * PublishSuccess or PublishError checks whether files may be written, gives the filename the
 * publisher's extension and hands over to WriteSuccess or WriteError. SessionSummaryPublisher only
 * remembers the filename there and writes its file in Finish, so Finish has to come after the
 * tests have been published.
 */
using System.Text;

namespace Brontal.Quorrel;

public class TestResultSummary
{
    public string TestName { get; set; } = "";

    /// <summary>
    /// Added to NumberOfFailures, this gives the number of runs in the summary.
    /// </summary>
    public int NumberOfSuccesses { get; set; }

    public int NumberOfFailures { get; set; }

    public string? SummaryMessage { get; set; }

    public DateTime EndTime { get; set; }

    /// <summary>The test that contains this one, if any.</summary>
    public string? ParentName { get; set; }
}

public interface ITestResultsPublisher
{
    void PublishSuccess(string testName, float elapsedTime, string? outputFilename, List<string> logMessages, string? parentName);

    void PublishError(string testName, float elapsedTime, string error, string? outputFilename, List<string> logMessages, string? parentName);

    void Shutdown(List<string> logMessages);

    void Finish(List<TestResultSummary> summaries, List<string> logMessages);
}

/// <summary>Writes files, but not while the program's own tests run it.</summary>
public abstract class TestResultsPublisher : ITestResultsPublisher
{
    /// <summary>
    /// Static, so it holds for all publishers at once and overrules the check of the command line.
    /// </summary>
    public static bool ForceWrite { get; set; }

    protected abstract string FileExtension { get; }

    /// <summary>
    /// Worked out on each call, so a change of ForceWrite counts from the next result on. The
    /// option is matched with its exact case.
    /// </summary>
    private static bool MayWrite => ForceWrite || !Environment.CommandLine.Contains("-runTests");

    public virtual void PublishSuccess(string testName, float elapsedTime, string? outputFilename, List<string> logMessages, string? parentName)
    {
        // With the extension ".txt", "out/result.xml" becomes "out/result.txt". A null filename
        // stays null, so WriteSuccess has to cope with that.
        if (MayWrite)
            WriteSuccess(testName, elapsedTime, Path.ChangeExtension(outputFilename, FileExtension), logMessages, parentName);
    }

    public virtual void PublishError(
        string testName, float elapsedTime, string error, string? outputFilename, List<string> logMessages, string? parentName)
    {
        if (MayWrite)
            WriteError(testName, elapsedTime, error, Path.ChangeExtension(outputFilename, FileExtension), logMessages, parentName);
    }

    public virtual void Shutdown(List<string> logMessages)
    {
    }

    /// <summary>
    /// Isn't guarded by MayWrite, so an override that writes has to see to that itself.
    /// </summary>
    public virtual void Finish(List<TestResultSummary> summaries, List<string> logMessages)
    {
    }

    /// <summary>
    /// Reached from PublishSuccess only when writing is allowed, with the extension already in
    /// place.
    /// </summary>
    protected abstract void WriteSuccess(string testName, float elapsedTime, string? outputFilename, List<string> logMessages, string? parentName);

    protected abstract void WriteError(
        string testName, float elapsedTime, string error, string? outputFilename, List<string> logMessages, string? parentName);
}

/// <summary>Writes a line for each test when all have ended.</summary>
public class SessionSummaryPublisher : TestResultsPublisher
{
    /// <summary>
    /// Each published test replaces it, so the summary goes to the filename of the last one.
    /// </summary>
    private string? filename;

    protected override string FileExtension => ".txt";

    public override void Finish(List<TestResultSummary> summaries, List<string> logMessages)
    {
        // Still null if writing wasn't allowed or nothing was published, and null too if the last
        // test had no output filename. No file is written then.
        if (filename != null)
            File.WriteAllText(filename, Describe(summaries));
    }

    protected override void WriteSuccess(string testName, float elapsedTime, string? outputFilename, List<string> logMessages, string? parentName) =>
        filename = outputFilename;

    protected override void WriteError(
        string testName, float elapsedTime, string error, string? outputFilename, List<string> logMessages, string? parentName) =>
        filename = outputFilename;

    private static string Describe(List<TestResultSummary> summaries)
    {
        var text = new StringBuilder();
        foreach (var summary in summaries)
        {
            // A contained test is set in by one tab, however deep it lies; its message gets one
            // more.
            var indent = string.IsNullOrEmpty(summary.ParentName) ? "" : "\t";
            var runs = summary.NumberOfSuccesses + summary.NumberOfFailures;
            // Three successes and one failure give 3 / 4 * 100 = 75. The cast comes before the
            // division, which would otherwise be done in whole numbers and give 0. Without
            // failures the answer is 100 straight away, which also avoids 0 / 0 for a test without
            // runs.
            var percentage = summary.NumberOfFailures == 0 ? 100 : (float)summary.NumberOfSuccesses / runs * 100;
            text.Append($"{indent}{summary.TestName} {summary.NumberOfSuccesses}/{runs} ({percentage:n0} %) passed\n");
            if (summary.SummaryMessage != null)
                text.Append($"{indent}\t{summary.SummaryMessage}\n");
        }
        return text.ToString();
    }
}
