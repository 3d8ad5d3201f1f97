using System.Text.Json;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Tests;

internal enum TestOutcome
{
    Passed,
    Failed,
    Skipped,
    /// <summary>No test: the case has ended.</summary>
    Done,
}

/// <summary>What a worker says about a test, as a line among whatever else the tests print.</summary>
internal sealed record TestReport(TestOutcome Outcome, string Name = "", string Text = "")
{
    private const string Mark = "\u0001report ";

    public static TestReport? From(IMessageSinkMessage message) => message switch
    {
        ITestPassed passed => new(TestOutcome.Passed, passed.Test.DisplayName, passed.Output),
        ITestSkipped skipped => new(TestOutcome.Skipped, skipped.Test.DisplayName, skipped.Reason),
        IFailureInformation failure => new(
            TestOutcome.Failed,
            (message as ITestMessage)?.Test.DisplayName ?? (message as ITestCaseMessage)?.TestCase.DisplayName ?? "the run",
            $"{ExceptionUtility.CombineMessages(failure)}\n{ExceptionUtility.CombineStackTraces(failure)}\n{(message as ITestResultMessage)?.Output}"),
        _ => null,
    };

    public static TestReport? Read(string line) =>
        line.IndexOf(Mark, StringComparison.Ordinal) is >= 0 and var at ? JsonSerializer.Deserialize<TestReport>(line[(at + Mark.Length)..]) : null;

    public string Write() => Mark + JsonSerializer.Serialize(this);
}
