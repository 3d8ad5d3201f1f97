using System.Diagnostics;
using System.Globalization;
using Desktop;
using Engine;
using Tests.Road;

namespace Bench;

internal static class Program
{
    private const string StartUpOption = "--start-up";
    private const int WarmUpFrames = 400;
    private const int Frames = 600;
    private const int PatienceInFrames = 6000;
    private const int SecondsAtTable = 14;

    private static readonly IBenchScene[] Scenes = [new TurnedSprites(), new MovingCards(), new RunningSequences(), new GameTable(), new AnimalPark()];

    /// <summary>What is measured alone, and only when somebody asks for it.</summary>
    private static readonly (string Option, string Tells, Func<int> Run)[] Single =
    [
        (StartUpOption, "the start of a new player, up to the first dealt level", StartUp),
        ("--road", "how long the ways between the screens take", RoadWatch.Run),
        ("--home", "what the fullest home screen and its table cost", HomeScreen.Run),
        ("--islands", "what each island and the chart of all cost", AllIslands.Run),
        ("--hub", "what ten events in the hub cost", TenBoats.Run),
        ("--inbox", "what 500 letters cost", LongInbox.Run),
        ("--chat", "what 50 messages with reactions cost", LongChat.Run),
        ("--strip", "what the way behind the last island costs", LongStrip.Run),
        ("--race", "what five boats cost on the sea of the club race", RaceSea.Run),
        ("--points", "what 384 points cost that fly within a second", FlyingPoints.Run),
        ("--clubs", "how long a club takes that nobody has looked into for a month", ClubMonth.Run),
        ("--sync", "how long player and documents take to come into step with the backend", Sync),
        ("--deals", "how long the search for a deal takes", Deals),
        ("--events", "what it costs to report more events than a player brings about in days", Events),
    ];

    private static int Main(string[] arguments)
    {
        if (arguments is [var option, ..])
            return Single.FirstOrDefault(one => one.Option == option).Run is { } run ? run() : Help();
        Font.Default = Pictures.Letters();
        var hasDisplay = HasDisplay();
        Console.WriteLine(Row("scene", "ms a frame", "worst", hasDisplay ? "with window" : "", "calls", "corners", "bytes a frame"));
        Log.Sink = static _ => { };
        foreach (var scene in Scenes)
            Measure(scene, hasDisplay);
        Console.WriteLine();
        Sync();
        Deals();
        Events();
        Console.WriteLine("With a window the time includes the painting, if the machine has no graphics card.");
        Console.WriteLine(hasDisplay ? RunStartUp() : "no display: neither start-up nor window were measured");
        return 0;
    }

    private static int Help()
    {
        Console.WriteLine("Alone it measures the cost of a frame, draw calls, garbage, start-up and memory. With an option:");
        foreach (var (option, tells, _) in Single)
            Console.WriteLine($"{option,-11} {tells}");
        return 0;
    }

    /// <summary>All own work first without a window, then with one, which adds the calls to the graphics card.</summary>
    private static void Measure(IBenchScene scene, bool hasDisplay)
    {
        var alone = new List<double>();
        long allocated;
        using (var host = new Host(new HeadlessWindow()))
        {
            scene.Build();
            for (var frame = 0; frame < WarmUpFrames; frame++)
                StepOnce(scene, host, frame);
            allocated = GC.GetAllocatedBytesForCurrentThread();
            alone.Capacity = Frames;
            for (var frame = 0; frame < Frames; frame++)
                alone.Add(StepOnce(scene, host, frame));
            allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        }
        var (calls, corners) = (Drawing.Frame.Batches.Length, Drawing.Frame.Corners.Length);
        Console.WriteLine(Row(
            scene.Name, Number(alone.Average()), Number(alone.Max()), hasDisplay ? Number(InWindow(scene)) : "",
            $"{calls}", $"{corners:n0}", $"{allocated / Frames:n0}"));
    }

    private static double StepOnce(IBenchScene scene, Host host, int frame)
    {
        var start = Stopwatch.GetTimestamp();
        scene.Step(frame);
        host.Step();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private static double InWindow(IBenchScene scene)
    {
        var window = new RaylibWindow("Benchmark");
        using var host = new Host(window);
        var fresh = (IBenchScene)Activator.CreateInstance(scene.GetType())!;
        fresh.Build();
        var total = 0.0;
        for (var frame = 0; frame < 180; frame++)
        {
            var seconds = window.NextFrame();
            fresh.Step(frame);
            host.Step(seconds);
            if (frame >= 60)
                total += window.Cost.Work.TotalMilliseconds;
        }
        return total / 120;
    }

    /// <summary>The program as a new player has it, up to the first dealt level. Runs in a process of its own.</summary>
    private static int StartUp()
    {
        Log.Sink = static _ => { };
        var folder = Directory.CreateTempSubdirectory("lorvane-bench").FullName;
        Application.DataFolder = folder;
        RaylibWindow window = null!;
        var opened = 0.0;
        using (var game = new RunningGame(Options.Parse(["--seed", "1", "--mute"]), Open))
        {
            // The first frame comes before the first scene.
            game.Host.Step(window.NextFrame());
            game.Host.Step(window.NextFrame());
            var drawn = SinceProcessStart();
            var (slowest, firstCard, answered, frames, work) = (TimeSpan.Zero, 0.0, 0.0, 0, 0.0);
            for (var frame = 0; frame < PatienceInFrames && Lorvane.Inst is not { isPlayingGame: true, dealing: false }; frame++)
            {
                game.Host.Step(window.NextFrame());
                if (FirstQuestions.Next is { } answer)
                {
                    answer.Press();
                    answered = SinceProcessStart();
                }
                slowest = window.Cost.Work > slowest ? window.Cost.Work : slowest;
                if (firstCard == 0 && HasCard())
                    (firstCard, frames, work) = (SinceProcessStart(), Clock.Frame, FrameReport.Milliseconds());
            }
            Console.WriteLine($"start-up: window after {opened:0} ms, first picture after {drawn:0} ms, first card after "
                + $"{firstCard / 1000:0.00} s and {frames} frames, which is {(firstCard - answered) / 1000:0.00} s after the answer to the first questions and "
                + $"{work / 1000:0.00} s of this thread's work, first level dealt after {SinceProcessStart() / 1000:0.00} s; slowest frame in between: {slowest.TotalMilliseconds:0} ms");
            for (var seconds = 0f; seconds < SecondsAtTable;)
            {
                var passed = window.NextFrame();
                game.Host.Step(passed);
                seconds += passed;
            }
            Console.WriteLine($"memory after {SecondsAtTable} s at the table: {Environment.WorkingSet >> 20} MB, of it {window.TextureSize >> 20} MB of "
                + "textures, which a graphics card would hold");
        }
        Directory.Delete(folder, true);
        return 0;

        RaylibWindow Open()
        {
            window = new RaylibWindow("Start-up");
            opened = SinceProcessStart();
            return window;
        }
    }

    private static bool HasCard()
    {
        var cards = Lorvane.Inst?.coreGame.PlayfieldCards().GetAllCards();
        return cards is { Count: > 0 } && cards[0].GameObject.ActiveInHierarchy;
    }

    private static int Sync()
    {
        var (milliseconds, frames) = SessionSync.Measure();
        Console.WriteLine($"sync of player and documents: {Number(milliseconds)} ms of work in {frames} frames, {Number(frames * 1000 / 60.0)} ms at 60 a second");
        return 0;
    }

    private static int Deals()
    {
        Console.WriteLine(DealSearch.Measure(0.5f));
        return 0;
    }

    private static int Events()
    {
        Console.WriteLine(EventFlood.Measure());
        return 0;
    }

    private static string RunStartUp()
    {
        using var run = Process.Start(new ProcessStartInfo("dotnet", [typeof(Program).Assembly.Location, StartUpOption]) { RedirectStandardOutput = true })!;
        return run.StandardOutput.ReadToEnd().TrimEnd();
    }

    private static double SinceProcessStart() => (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds;

    private static bool HasDisplay() =>
        !OperatingSystem.IsLinux() || !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"));

    private static string Row(string name, params string[] figures) =>
        name.PadRight(32) + string.Concat(figures.Where(figure => figure != "").Select(figure => figure.PadLeft(14)));

    private static string Number(double milliseconds) => milliseconds.ToString("0.00", CultureInfo.InvariantCulture);
}
