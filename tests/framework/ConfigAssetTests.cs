/*
 * Exercises the lookup of configuration assets, the version text built from the build settings,
 * and the moment at which a feature may see its configuration. The constructor puts a real
 * ConfigAssetService and a hand-driven Barrier into the host, and the tests reach them through the
 * Locator or through the barrier field. Each test gets its own host, which Dispose takes down.
 */
using Jorn.V1_1.LiveOpsFramework.Api;

namespace Tests.Framework;

public sealed class ConfigAssetTests : IDisposable
{
    private readonly Barrier barrier = new();
    private readonly GameHost host;

    public ConfigAssetTests() => host = new GameHost(services =>
    {
        services.AddFactory<IBarrierService>(_ => barrier);
        services.AddFactory<IConfigAssetService>(static _ => new ConfigAssetService());
    });

    public void Dispose() => host.Dispose();

    [Fact]
    public void Assets_are_found_by_type_and_made_where_none_is()
    {
        var service = Locator.Inst.GetRequiredService<IConfigAssetService>();
        var build = BuildSettingsInfoAsset.Inst!;
        Assert.Same(build, Resources.Load<BuildSettingsInfoAsset>("config/build_settings"));
        Assert.Contains(build, service.GetAll<GenericConfigAsset>());

        // A plain Get gives null for a type without an asset. With true as second argument it
        // makes one, named after the type, and keeps it: the later calls return the same object
        // and GetAll lists it once.
        Assert.Null(service.Get<TideConfig>());
        var made = service.Get<TideConfig>(null, true)!;
        Assert.Equal(nameof(TideConfig), made.Name);
        Assert.Same(made, service.Get<TideConfig>(null, true));
        Assert.Same(made, Assert.Single(service.GetAll<TideConfig>()));

        service.GetAll(typeof(string));
        // Asking twice for a type that is no configuration asset must warn once, not once per
        // call.
        service.GetAll(typeof(string));
        Assert.Single(host.Entries, static entry => entry.Type == LogType.Warning);
    }

    [Theory]
    [InlineData("12.7.2", 345, "12.7.2.345")]
    [InlineData("12.7.2", -1, "12.7.2")]
    [InlineData("12.7", 3, "12.7.0.3")]
    [InlineData("12", -1, "12.0.0")]
    [InlineData("", -1, "0.0.0")]
    public void The_version_takes_the_revision_as_fourth_number(string written, int revision, string version) =>
        Assert.Equal(version, new BuildSettingsInfoAsset { bundleVersion = written, svnRevision = revision }.Version.ToString());

    [Fact]
    public void A_feature_sees_its_configuration_only_after_the_barrier()
    {
        var tides = new TideConfigWrapper();
        Assert.False(tides.IsLoaded(true));
        barrier.AfterBarrier = true;
        // Passing the barrier is not enough while the asset is null; both conditions must hold.
        Assert.False(tides.IsLoaded(true));
        tides.Asset = DataAsset.Create<TideConfig>();
        Assert.True(tides.IsLoaded(true));
        // The wrapper still holds a reference to the destroyed object, so IsLoaded has to treat a
        // destroyed asset like a missing one.
        EngineObject.DestroyNow(tides.Asset);
        Assert.False(tides.IsLoaded(false));
    }

    private sealed class TideConfig : GenericConfigAsset;

    private sealed class TideConfigWrapper : LiveOpsScriptableObjectConfigWrapper<TideConfig>
    {
        public TideConfig? Asset { get; set; }

        protected override TideConfig? GlobalConfigObject => Asset;
    }

    /// <summary>
    /// Only AfterBarrier steers the tests. Subscribers to the event are dropped, and
    /// RunAfterBarrier calls its action at once whatever AfterBarrier says.
    /// </summary>
    private sealed class Barrier : IBarrierService
    {
        public event Action? OnAfterBarrier
        {
            add { }
            remove { }
        }

        public bool AfterBarrier { get; set; }

        public bool BarrierTimeoutsEnabled { get; set; }

        public int FramesAfterBarrier => -1;

        public float SecondsAfterBarrier => -1;

        public void RunAfterBarrier(Action action, bool earlyPriorityOrder = false) => action();

        object? IBarrierService.Barrier(float timeout, string timeoutMessage, bool userCanSkip, Func<bool> isNotReady, string skipMsg,
            bool logTimeoutAsError, string barrierName) => null;

        public CoroutineHandle WaitForBarriers(Lorvane.ZozWaitSyncState waitForZozState, ILiveOpsSystem liveOpsSystem) =>
            CoroutineHandle.COMPLETEDCOROUTINE;
    }
}
