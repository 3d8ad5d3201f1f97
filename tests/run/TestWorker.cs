using System.Globalization;

namespace Tests;

/// <summary>Runs the tests whose numbers it reads, one after the other, and reports on each.</summary>
internal static class TestWorker
{
    public static int Run()
    {
        using var reports = TextWriter.Synchronized(Console.Out);
        var tests = TestList.Find();
        while (Console.ReadLine() is { } number)
        {
            TestList.Run(tests[int.Parse(number, CultureInfo.InvariantCulture)], message =>
            {
                if (TestReport.From(message) is { } report)
                    reports.WriteLine(report.Write());
            });
            // What a test has done to a table or a level is no other test's.
            Resources.UnloadAll();
            reports.WriteLine(new TestReport(TestOutcome.Done).Write());
        }
        return 0;
    }
}
