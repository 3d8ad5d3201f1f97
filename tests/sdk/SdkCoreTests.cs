/*
 * Covers the parts on which the rest of the SDK rests: retry delays, the background worker,
 * locale, funnel, storage paths and package start. Each test has its own GameHost, whose frames
 * drive the routines started on BrontalPlatform. Where a routine waits between attempts, the test
 * has to step the host before it looks at the outcome.
 */
using System.Collections;
using Brontal;
using Tests.Framework;
using Retries = Brontal.RetryPolicy;

namespace Tests.Sdk;

public sealed class SdkCoreTests : IDisposable
{
    private readonly GameHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>
    /// Each array holds the delays in seconds for retries 0, 1, 2 and so on. The exponential ones
    /// are powers of e times the base, so the fourth, about 20, is cut to 10. FastFirst only sets
    /// the first to 0 and does not shift the others: 0.5 times e is still 1.359. The scale of 2
    /// applies to the fixed sequence but not to the 5 seconds after it. Linear starts at one base
    /// delay, polynomial at 0.
    /// </summary>
    public static TheoryData<Retries, double[]> Delays => new()
    {
        { new Retries(BackOffStrategies.Exponential) { MaxDelay = TimeSpan.FromSeconds(10) }, [1, 2.7182818, 7.3890561, 10, 10] },
        { new Retries(BackOffStrategies.Exponential) { FastFirst = true, BaseDelay = TimeSpan.FromSeconds(0.5) }, [0, 1.3591409, 3.6945280] },
        { new Retries(BackOffStrategies.Fixed) { Sequence = [TimeSpan.FromSeconds(2), TimeSpan.FromSeconds(5)], ScaleFactor = 2 }, [4, 10, 5, 5] },
        { new Retries(BackOffStrategies.Polinomial) { BaseDelay = TimeSpan.FromSeconds(90), Exponent = 1 }, [0, 30, 60, 90] },
        { new Retries(BackOffStrategies.Polinomial) { BaseDelay = TimeSpan.FromSeconds(50), Exponent = 9, MaxDelay = TimeSpan.FromHours(1) }, [0, 3600, 3600] },
        { new Retries(BackOffStrategies.Linear) { BaseDelay = TimeSpan.FromSeconds(3) }, [3, 6, 9] },
    };

    [Theory]
    [MemberData(nameof(Delays))]
    public void Each_strategy_waits_its_own_way(Retries policy, double[] seconds) =>
        Assert.Equal(seconds, seconds.Select((_, retry) => Math.Round(policy.DelayTime(retry).TotalSeconds, 7)));

    [Fact]
    public void Chance_only_lengthens_a_delay_and_no_delay_is_too_long_for_the_clock()
    {
        var policy = new Retries(BackOffStrategies.Linear) { BaseDelay = TimeSpan.FromSeconds(4), JitterFactor = 0.5 };
        // A base of 4 with a jitter of 0.5 may add up to 2 seconds. A hundred draws make a value
        // out of range likely to show.
        Assert.All(Enumerable.Range(0, 100), _ => Assert.InRange(policy.DelayTime(0).TotalSeconds, 4, 6));
        // e to the power of 1000 is infinite as a double, and TimeSpan.FromSeconds would throw on
        // it.
        Assert.Equal(TimeSpan.MaxValue, new Retries(BackOffStrategies.Exponential).DelayTime(1000));
    }

    /// <summary>
    /// Three retries come on top of the first attempt, which makes four. The failure callback runs
    /// once after the last attempt, not after each.
    /// </summary>
    [Theory]
    [InlineData(RoutineResult.ERROR_RETRAYABLE, 4, 1)]
    [InlineData(RoutineResult.ERROR_NO_RETRAYABLE, 1, 1)]
    [InlineData(RoutineResult.OK, 1, 0)]
    public void A_routine_is_tried_again_as_long_as_it_may_be(RoutineResult result, int attempts, int failures)
    {
        var (tried, failed) = (0, 0);
        var engine = new RetryEngine(new Retries(BackOffStrategies.Linear) { MaxRetries = 3 });
        var routine = BrontalPlatform.Instance.StartRoutine(engine.RunRoutine(Try, () => failed++));
        host.Step(100);
        Assert.Equal((attempts, failures, false), (tried, failed, routine.IsRunning));

        IEnumerator Try(Action<RoutineResult> tell)
        {
            tried++;
            tell(result);
            yield break;
        }
    }

    [Fact]
    public void The_worker_keeps_order_and_leaves_behind_what_takes_too_long()
    {
        var worker = new BackgroundWork(new EngineFacade(BrontalPlatform.Instance));
        using var forever = new ManualResetEventSlim();
        var done = new List<string>();
        // This work ignores its limit and stays blocked. After 20 ms the worker reports the
        // excess, then the end, and moves on without it.
        worker.ScheduleBackgroundWork("slow", _ => forever.Wait(), () => Add("slow ended"), () => Add("slow exceeded"), 20);
        // This one waits on its token and so keeps the worker busy until the shutdown, which is
        // why the work behind it has no turn.
        worker.ScheduleBackgroundWork("heeds", limit => limit.WaitHandle.WaitOne(), onTimeExceeded: () => Add("never"), maxTimeMilliseconds: 10_000);
        worker.ScheduleBackgroundWork("broken", _ => throw new InvalidOperationException("{0}"), () => Add("broken ended"));
        worker.Start();
        host.StepUntil(() => done.Contains("slow ended"));
        Assert.Equal(["slow exceeded", "slow ended"], done);
        // What runs hears of the end, and the rest never begins.
        worker.GracefulShutdown();
        // Releases the thread that is still blocked in "slow" before the event is disposed.
        forever.Set();

        void Add(string what)
        {
            lock (done)
                done.Add(what);
        }
    }

    [Fact]
    public void Only_a_language_with_its_country_is_a_locale()
    {
        var locale = new GameLocaleProvider();
        locale.GameLocaleChanged("de_AT");
        // The last one matters because "$" in a .NET pattern also matches before a final line
        // break. A refused value leaves the earlier locale in place.
        foreach (var wrong in new[] { "de-AT", "deutsch", "", "de_AT\n" })
            locale.GameLocaleChanged(wrong);
        Assert.Equal("de_AT", locale.GameLocale);
    }

    [Fact]
    public void A_screen_belongs_to_the_way_on_which_it_was_met()
    {
        var funnel = new Brontal.Analytics.FunnelTrackingApi { ScreenName = "too early" };
        funnel.StartFunnel("shop");
        Assert.Null(funnel.ScreenName);
        funnel.ScreenName = "shelf";
        // An empty name starts nothing: funnel and screen both stay. Starting "shop" again does
        // clear the screen, although the name is the same.
        funnel.StartFunnel("");
        Assert.Equal(("shop", "shelf"), (funnel.FunnelName, funnel.ScreenName));
        funnel.StartFunnel("shop");
        Assert.Null(funnel.ScreenName);
    }

    [Fact]
    public void No_path_leaves_its_mount_point()
    {
        var folder = Directory.CreateTempSubdirectory("mount").FullName;
        var mount = new MountPoint(Path.Combine(folder, "abc"));
        mount.WriteAllText("inside/kept.txt", "kept");
        mount.WriteAllText("top.txt", "top");
        Assert.Equal(["top.txt"], mount.GetFiles(""));
        // The 7 is the 4 characters of "kept" and the 3 of "top". A backslash works as a separator
        // too.
        Assert.Equal(("kept", 7L), (mount.ReadAllText("inside\\kept.txt"), mount.UsedStorage));
        // "abc2" begins like the mount's own folder, so a plain comparison of prefixes would let
        // it pass. An absolute path is refused even when it points inside.
        foreach (var path in new[] { "../abc2/x", "inside/../../x", Path.Combine(folder, "abc", "top.txt") })
            Assert.Throws<IOException>(() => mount.WriteAllText(path, "out"));
        Directory.Delete(folder, true);
    }

    [Fact]
    public void Packages_start_by_priority_and_a_broken_one_stops_nobody()
    {
        var started = new List<string>();
        // Registering "late" again replaces the first entry and puts it behind "later", which has
        // the same priority.
        foreach (var (priority, name) in new[] { (5, "late"), (1, "broken"), (5, "later"), (5, "late") })
            BrontalSdkPackageSetupRepository.RegisterPackage(new Package(new BrontalSdkPackage(priority, "", name, "1.0"), started));
        // No frame is stepped here, so Init has to finish within StartRoutine.
        BrontalPlatform.Instance.StartRoutine(BrontalSdkPackageSetupRepository.Init());
        Assert.Equal(["later", "late"], started);
        Assert.Equal("""{"broken":"1.0","later":"1.0","late":"1.0"}""", BrontalSdkPackageSetupRepository.GetPackages());
        Assert.Contains(host.Entries, static entry => entry.Message == "[BRONTAL-SDK] Error while doing the init of broken with error: it is");
    }

    private sealed class Package(BrontalSdkPackage package, List<string> started) : GenericSdkPackageSetup(package)
    {
        /// <summary>
        /// The exception is thrown while the argument is evaluated, so a broken package never
        /// reaches the list.
        /// </summary>
        public override void Init() => started.Add(GetPackage().ShortName == "broken" ? throw new InvalidOperationException("it is") : GetPackage().ShortName);
    }
}
