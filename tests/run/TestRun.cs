using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using Xunit.Abstractions;

namespace Tests;

/// <summary>
/// Runs all tests, or those with one of the words in their names, in a few processes, for one engine runs in each at a time. Whoever is free
/// takes the next test, and those that took longest the last time come first.
/// </summary>
internal sealed class TestRun(string[] words)
{
    private const string Times = "artifacts/test-times.txt";

    /// <summary>Some are asked to take long.</summary>
    private static readonly TimeSpan Patience =
        TimeSpan.FromMinutes(int.TryParse(Environment.GetEnvironmentVariable("TEST_MINUTES"), out var minutes) ? minutes : 5);

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-run").FullName;
    private readonly ConcurrentDictionary<string, double> times = ReadTimes();
    private readonly ConcurrentQueue<(int Number, ITestCase Case)> waiting = [];
    private readonly Dictionary<TestOutcome, int> results = [];

    public int Run()
    {
        var tests = TestList.Find().Index().Where(test => words.Length == 0 || words.Any(word => TestList.NameOf(test.Item).Contains(word, StringComparison.OrdinalIgnoreCase)));
        foreach (var test in tests.OrderByDescending(test => times.GetValueOrDefault(test.Item.DisplayName, double.MaxValue)))
            waiting.Enqueue(test);
        var processes = Math.Clamp(Environment.ProcessorCount / 2, 1, Math.Clamp(waiting.Count, 1, 4));
        Task.WaitAll(Enumerable.Range(0, processes).Select(_ => Task.Factory.StartNew(Serve, TaskCreationOptions.LongRunning)));
        TestFolder.Remove(folder);
        File.WriteAllLines(Times, times.OrderByDescending(static time => time.Value).Select(static time => FormattableString.Invariant($"{time.Value:0.000} {time.Key}")));

        var (passed, failed) = (results.GetValueOrDefault(TestOutcome.Passed), results.GetValueOrDefault(TestOutcome.Failed));
        Console.WriteLine($"{passed} passed, {failed} failed, {results.GetValueOrDefault(TestOutcome.Skipped)} skipped");
        return failed == 0 && results.Count > 0 ? 0 : 1;
    }

    /// <summary>Another run may be writing them, or was stopped over it.</summary>
    private static ConcurrentDictionary<string, double> ReadTimes()
    {
        var times = new ConcurrentDictionary<string, double>();
        foreach (var line in File.Exists(Times) ? File.ReadAllLines(Times) : [])
            if (line.Split(' ', 2) is [var seconds, var name] && double.TryParse(seconds, CultureInfo.InvariantCulture, out var time))
                times[name] = time;
        return times;
    }

    /// <summary>A process that a test has broken is followed by another.</summary>
    private void Serve()
    {
        using var screen = VirtualScreen.Open();
        while (!waiting.IsEmpty)
        {
            using var worker = StartWorker(screen);
            var complaints = new ConcurrentQueue<string>();
            worker.ErrorDataReceived += (_, line) => complaints.Enqueue(line.Data ?? "");
            worker.BeginErrorReadLine();
            var (name, isWell) = ("", true);
            while (isWell && waiting.TryDequeue(out var test))
                isWell = Run(test.Number, name = test.Case.DisplayName, worker, complaints);
            End(worker);
            if (isWell && worker.ExitCode != 0)
                Count(new TestReport(TestOutcome.Failed, name, $"What it left behind broke the process.\n{string.Join('\n', complaints.Take(20))}"));
        }
    }

    private Process StartWorker(VirtualScreen? screen)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, [typeof(TestRun).Assembly.Location, "work"])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment = { ["TMPDIR"] = folder, ["TMP"] = folder },
        };
        if (screen != null)
            start.Environment["DISPLAY"] = screen.Display;
        return Process.Start(start)!;
    }

    private static void End(Process worker)
    {
        worker.StandardInput.Close();
        if (!worker.WaitForExit(TimeSpan.FromSeconds(60)))
            worker.Kill(true);
        worker.WaitForExit();
    }

    /// <summary>Whether the process can go on.</summary>
    private bool Run(int number, string name, Process worker, ConcurrentQueue<string> complaints)
    {
        var (start, hangs) = (Stopwatch.GetTimestamp(), false);
        using var timer = new Timer(_ => worker.Kill(hangs = true), null, Patience, Timeout.InfiniteTimeSpan);
        complaints.Clear();
        Ask(worker, number);
        while (worker.StandardOutput.ReadLine() is { } line)
        {
            if (TestReport.Read(line) is not { } report)
                continue;
            if (report.Outcome == TestOutcome.Done)
            {
                times[name] = Stopwatch.GetElapsedTime(start).TotalSeconds;
                return true;
            }
            Count(report);
        }
        worker.WaitForExit(TimeSpan.FromSeconds(30));
        Count(new TestReport(TestOutcome.Failed, name, hangs
            ? $"It did not end within {Patience.TotalMinutes} minutes."
            : $"It ended the process with code {worker.ExitCode}.\n{string.Join('\n', complaints.Take(20))}"));
        return false;
    }

    private static void Ask(Process worker, int number)
    {
        try
        {
            worker.StandardInput.WriteLine(number);
        }
        catch (IOException)
        {
            // It has ended since the last test, and reading will tell.
        }
    }

    private void Count(TestReport report)
    {
        lock (results)
        {
            results[report.Outcome] = results.GetValueOrDefault(report.Outcome) + 1;
            if (report.Outcome == TestOutcome.Failed || report.Outcome == TestOutcome.Passed && words.Length > 0 && report.Text.Length > 0)
                Console.WriteLine($"{report.Outcome} {report.Name}\n{report.Text.Trim()}\n");
        }
    }
}
