/*
 * Checks the keys by which GameEnvironment describes a run, such as device, build, display,
 * timing, experiments and services, and the callbacks sent when they change. The constructor
 * registers the services it draws on, with a ConfigMgr that lets a test announce configurations
 * itself and a window whose size can be changed. Keys are queried as expressions within a group,
 * and some changes show only after the host has been stepped.
 */
using Jorn.V1_1.Networking;

namespace Tests.Framework;

public sealed class EnvironmentTests : IDisposable
{
    private readonly HeadlessWindow window = new(1280, 720);
    private readonly ConfigMgr configuration = new();
    private readonly GameHost host;

    public EnvironmentTests() => host = new GameHost(
        services =>
        {
            services.AddFactory<INetConfigMgr>(_ => configuration);
            services.AddFactory(static _ => ApplicationEvents.Create(EngineDebugLogger.Inst));
            services.AddFactory<IConfigAssetService>(static _ => new ConfigAssetService());
            services.AddFactory(static _ => Neutral.Of<IEngineSceneManager>());
            services.AddFactory(static _ => Neutral.Of<IVexoAppInfo>());
            services.AddFactory(static _ => Neutral.Of<IPlatformCategoryDetector>());
            // Nothing is built yet at this point; the thread test relies on being the first to ask
            // for it.
            services.AddFactory(static _ => new Lighthouse());
        },
        window);

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_run_knows_its_device_build_and_display()
    {
        var environment = GameEnvironment.Inst;
        Assert.Same(environment, GameEnvironment.Inst);
        Assert.True(environment.CheckAreInEnvironment("android&device&(decent|crappy)", GameEnvironment.platformKey));
        // The version counts as one whole key: v12.7.2 is present, but its beginning v12 is not.
        Assert.True(environment.CheckAreInEnvironment("v12.7.2&Lorvane&!v12", GameEnvironment.buildKey));
        Assert.True(environment.CheckAreInEnvironment("landscape&standardMinus", GameEnvironment.displayKey));
        // The global group sees the keys of the other groups together, here from environment,
        // platform, display and timing.
        Assert.True(environment.CheckAreInEnvironment("prod&android&standardRes&OnAwake", GameEnvironment.globalKey));
        // Locked groups are those that stay fixed during the run; display is missing from them
        // because the window may still change.
        Assert.Equal(["platform", "environment", "defines", "build"], environment.GetGroupKeys().Where(environment.IsEnvironmentLocked));

        (window.Width, window.Height) = (1080, 1920);
        // The new size is noticed in the next frame. The old keys have to go as well, in the
        // display group and in the global one.
        host.Step();
        Assert.True(environment.CheckAreInEnvironment("portrait&hiRes&!landscape", GameEnvironment.displayKey));
        Assert.True(environment.CheckAreInEnvironment("portrait&!landscape", GameEnvironment.globalKey));

        GameEnvironment.StaticCleanup();
        var next = GameEnvironment.Inst;
        host.Step();
        Assert.Same(next, GameEnvironment.Inst);
        // The cleaned-up environment must have unsubscribed, or it would be counted here beside
        // its successor.
        Assert.Equal(1, configuration.Listeners);
    }

    [Fact]
    public void Moments_last_until_the_next_frame_and_ranges_until_their_end()
    {
        // A signal without an environment is dropped and must not create one as a side effect.
        GameEnvironment.SignalCustomTimingEvent("too early");
        Assert.Null(SceneManager.FindComponent<GameEnvironment>());

        var timing = GameEnvironment.Inst.GetEnvironment(GameEnvironment.timingKey);
        // Lets moments from start-up, such as OnAwake, run out before the test counts its own.
        host.Step(3);
        var heard = 0;
        // Counts only calls during which the key is already visible, so a callback sent before the
        // update would not help.
        GameEnvironment.Inst.AddChangeCallback(() => heard += timing.CheckIsInEnvironment("at_barrier") ? 1 : 0, GameEnvironment.timingKey);
        GameEnvironment.SignalCustomTimingEvent("at_barrier");
        GameEnvironment.EnterCustomTimingRange("after_barrier");
        Assert.True(heard > 0);
        Assert.True(timing.CheckAreInEnvironment("at_barrier&after_barrier"));
        // The moment fades without being ended, while the range stays until ExitCustomTimingRange.
        host.Step(2);
        Assert.True(timing.CheckAreInEnvironment("!at_barrier&after_barrier"));
        GameEnvironment.ExitCustomTimingRange("after_barrier");
        Assert.Equal("", timing.GetCurrentKeys("|"));
    }

    [Fact]
    public void Experiments_count_once_their_configuration_has_come()
    {
        var experiments = new Experiments();
        var environment = GameEnvironment.Inst;
        experiments.Configure(null, ConfiguredState.DefaultValues);
        configuration.Announce(experiments, true);
        // As long as only default values are there, neither the key nor its negation holds. A
        // missing answer is therefore not the same as not being in the group.
        Assert.False(environment.CheckAreInEnvironment("shop:B|!shop:B", GameEnvironment.experimentsKey));

        var changes = 0;
        environment.AddChangeCallback(() => changes++, GameEnvironment.experimentsKey);
        // The section was announced before, so its change of state alone must reach the watchers,
        // once and without a second announcement.
        experiments.Configure(null, ConfiguredState.ServerValues);
        Assert.Equal(1, changes);
        Assert.True(environment.CheckAreInEnvironment("shop:B&!shop:A", GameEnvironment.experimentsKey));

        // Withdrawing the section takes its keys away again, although its state still says server
        // values.
        configuration.Announce(experiments, false);
        Assert.False(environment.CheckAreInEnvironment("shop:B", GameEnvironment.experimentsKey));
    }

    [Fact]
    public void Watchers_hear_on_the_main_thread_of_what_another_has_built()
    {
        _ = new VexoApplication(new DesktopPlatform());
        var environment = GameEnvironment.Inst;
        var heardOn = new HashSet<Thread>();
        environment.AddChangeCallback(() => heardOn.Add(Thread.CurrentThread), GameEnvironment.servicesKey);
        var services = Locator.Inst;
        // Asks for the service on another thread, through a locator fetched on the main one. After
        // Join it has certainly been built, but the news may still be on its way.
        var builder = new Thread(() => services.GetService<Lighthouse>());
        builder.Start();
        builder.Join();
        // Gives the news up to 100 rounds of two steps and a short sleep, and stops at the first
        // callback. If none comes, the assertion below fails instead of the test hanging.
        for (var patience = 100; patience > 0 && heardOn.Count == 0; patience--)
        {
            host.Step(2);
            Thread.Sleep(10);
        }
        // The set holds every thread that ran the callback, so a call on the builder's thread
        // would fail here as well.
        Assert.Same(Thread.CurrentThread, Assert.Single(heardOn));
        Assert.True(environment.CheckAreInEnvironment(nameof(Lighthouse), GameEnvironment.servicesKey));
    }

    private sealed class Lighthouse;

    private sealed class Experiments : BaseNetConfig, IUserExperiments
    {
        /// <summary>
        /// Only group B of shop is joined, while IsExperimentKnown knows shop as a whole. That is
        /// why !shop:A can be true: the experiment is known and the group is another.
        /// </summary>
        public bool IsInExperiment(string experiment, string group) => (experiment, group) == ("shop", "B");

        public bool IsExperimentKnown(string experiment) => experiment == "shop";

        public override ConfigureResult ApplyConfiguration(IReadOnlyDictionary<string, object?>? data) => ConfigureResult.ConfigurationModified;
    }

    private sealed class ConfigMgr : INetConfigMgr
    {
        public event Action<BaseNetConfig, bool>? OnConfigurationAvailable;

        /// <summary>
        /// An event without subscribers is null, which counts as 0.
        /// </summary>
        public int Listeners => OnConfigurationAvailable?.GetInvocationList().Length ?? 0;

        public NetConfigsStatus Status => NetConfigsStatus.READY;

        public void Announce(BaseNetConfig section, bool available) => OnConfigurationAvailable?.Invoke(section, available);

        public T GetConfiguration<T>() where T : BaseNetConfig, new() => new();

        public CoroutineHandle WaitForConfig<T>(bool allowUsingCachedConfig, bool canShowTimeoutPopup) where T : BaseNetConfig, new() =>
            CoroutineHandle.COMPLETEDCOROUTINE;

        public void RefreshConfiguration()
        {
        }

        public void ConditionallyRefreshIfUserIDChanged()
        {
        }

        public Dictionary<string, object?> CollectIdentifiers() => [];
    }
}
