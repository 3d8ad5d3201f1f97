/*
 * Runs the game's live-ops services against a backend in the same process, so that tests can
 * publish sheets, move the clock and watch what is applied. The constructor writes the sheets,
 * starts the backend and then the game. Requests from the game pass through Way, which can cut the
 * connection, change the payload and count the answers. Tests usually call Download first, then
 * GoTo or Pass, and read Feature; Restart replaces the game but keeps backend and stored data.
 * Lamp and FeatureConfig are targets for the rows, and TestBuild describes the app to a cache that
 * is tested alone.
 */
using System.Text;
using Jorn.V1_1.LiveOpsFramework;
using Jorn.V1_1.LiveOpsFramework.Api;
using Kivu.Utils.Threading;
using Server;
using Tests.Data;
using Tests.Framework;

namespace Tests.Config;

/// <summary>The game's own services over a backend in the same process that publishes one set of sheets.</summary>
internal sealed class LiveOpsHost : IDisposable
{
    private readonly string configuration = Directory.CreateTempSubdirectory().FullName;
    /// <summary>
    /// Outlives Restart, so what one game stored is there for the next.
    /// </summary>
    private readonly string data = Directory.CreateTempSubdirectory().FullName;
    private readonly BackendFixture backend;
    private GameHost game;

    public LiveOpsHost(string sheets, TimeProvider? time = null)
    {
        // The sheets are on disk before the backend is created over this folder, and the backend
        // exists before Start, which reads its keys.
        Directory.CreateDirectory(Path.Combine(configuration, "liveops"));
        File.WriteAllText(Path.Combine(configuration, "liveops", "test.json"), sheets);
        backend = new BackendFixture(configuration, time: time);
        game = Start();
    }

    /// <summary>
    /// Set by an initializer, so it is there when the constructor calls Start. It is the game's
    /// clock only; the backend gets its time from the constructor's argument.
    /// </summary>
    public TestClock Clock { get; } = new();

    public FeatureConfig Feature { get; private set; } = null!;

    /// <summary>What happens to the payload on its way.</summary>
    public Func<string, string>? Line { get; set; }

    public bool IsOffline { get; set; }

    public int Requests { get; private set; }

    /// <summary>The answers that brought something new.</summary>
    public int Payloads { get; private set; }

    public ILiveOpsSystem LiveOps => Locator.Inst.GetRequiredService<ILiveOpsSystem>();

    public IEnumerable<string> Exceptions => game.Exceptions;

    /// <summary>
    /// Waits until the system is initialized, so a test whose payload is to be refused must call
    /// StartDownloadData and Pass instead.
    /// </summary>
    public void Download()
    {
        LiveOps.StartDownloadData(false);
        game.StepUntil(() => LiveOps.IsInitialized);
    }

    /// <summary>Sets the clock and gives the game a minute and a bit to notice, and the time it takes to apply what is due.</summary>
    public void GoTo(string time)
    {
        Clock.Now = DateTime.SpecifyKind(DateTime.Parse(time, System.Globalization.CultureInfo.InvariantCulture), DateTimeKind.Utc);
        Pass(65);
        // The first download notifies without applying again, which puts the notifications one
        // ahead. A new round makes the counts equal until its own notification is logged: 1 > 0
        // holds, 1 > 1 waits, 2 > 1 goes on.
        game.StepUntil(() => CountLogged("NotifyFeaturesOfLiveOpsUpdate") > CountLogged("Re-apply liveops"));
    }

    /// <summary>
    /// Ten steps make one second of the game, so GoTo's 65 seconds are 650 steps. Clock isn't moved
    /// here.
    /// </summary>
    public void Pass(int seconds)
    {
        for (var i = 0; i < seconds * 10; i++)
        {
            game.Step();
            // Checking and storing happen beside the game.
            if (i % 10 == 0)
                Thread.Sleep(1);
        }
    }

    public void Restart()
    {
        // The old game is gone before the new one starts on the same folder. Feature is a new
        // object with its authored values afterwards, while Requests and Payloads count on.
        game.Dispose();
        game = Start();
    }

    public void Dispose()
    {
        // The game goes first, as it still uses the backend and the folders. The static handler is
        // replaced before the backend is disposed, so that no later request ends there.
        game.Dispose();
        NetworkDoor.Handler = new RealNetwork();
        backend.Dispose();
        TestFolder.Remove(configuration);
        TestFolder.Remove(data);
    }

    private int CountLogged(string beginning)
    {
        // Entries can be added from other threads, and counting must not run into a change of the
        // list.
        lock (game.Entries)
            return game.Entries.Count(entry => entry.Message.StartsWith(beginning, StringComparison.Ordinal));
    }

    private GameHost Start()
    {
        // The folder is set before the game is created, so that it finds what an earlier one
        // stored there.
        Application.DataFolder = data;
        var started = new GameHost(factory =>
        {
            var own = new FirstCounts(factory);
            own.AddFactory<ICurrentTimeService>(_ => Clock);
            own.AddFactory(static _ => Neutral.Of<ILiveOpsAnalytics>());
            // Install comes after the two factories above: FirstCounts lets the first registration
            // of a type win, so the test's clock and analytics stay.
            new LorvaneFactory().Install(own);
        });
        // The handler and both keys must be in place before the network is initialized, or it
        // would start without this backend.
        NetworkDoor.Handler = new Way(this);
        DeploymentSettings.Inst.serverPublicKey = backend.Backend.Keys.PublicKeyXml;
        DeploymentSettings.Inst.requestSigningKey = backend.Backend.Keys.SigningKey;
        Locator.Inst.GetRequiredService<IIntegratedNetwork>().Initialize();
        Feature = DataAsset.Create<FeatureConfig>();
        // Rows find their target by this name in "context".
        Feature.Name = "Feature";
        return started;
    }

    private sealed class Way(LiveOpsHost owner) : DelegatingHandler(new BackendDoor(owner.backend.Backend) { InStep = true })
    {
        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            if (owner.IsOffline)
                throw new HttpRequestException("No connection");
            // Being offline throws before this, so Requests counts only what the backend has
            // answered.
            var response = await base.SendAsync(request, cancellationToken).ConfigureAwait(false);
            if (!request.RequestUri!.AbsolutePath.EndsWith("liveops/compressed", StringComparison.Ordinal))
                return response;
            owner.Requests++;
            owner.Payloads += response.IsSuccessStatusCode ? 1 : 0;
            if (owner.Line is { } line)
            {
                var payload = await response.Content.ReadAsStringAsync(cancellationToken).ConfigureAwait(false);
                // Only the content is exchanged. Status and response headers stay, so a changed
                // payload still arrives as a successful answer.
                response.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(line(payload)));
            }
            return response;
        }
    }

    /// <summary>Lets a test answer for services that the composition root registers later.</summary>
    private sealed class FirstCounts(IServiceFactory inner) : IServiceFactory
    {
        /// <summary>
        /// These three count as registered from the start, so registrations of them that come
        /// through here are dropped.
        /// </summary>
        private readonly HashSet<Type> known = [typeof(IRealTimeService), typeof(IJobManagerService), typeof(IUpdateMgrService)];

        public ITypedFactory<T> AddFactory<T>(Func<IServiceDiscovery, T> creator) where T : class =>
            known.Add(typeof(T)) ? inner.AddFactory(creator) : new Ignored<T>();
    }

    /// <summary>
    /// Returned for a registration that lost. It returns itself, so chained calls go on working,
    /// and the creator is never called.
    /// </summary>
    private sealed class Ignored<T> : ITypedFactory<T> where T : class
    {
        public ITypedFactory<T> OnTearDown(Action<T> tearDownFunc) => this;

        public ITypedFactory<T> NeverTearDown() => this;
    }
}

internal sealed class TestBuild : ILiveOpsConfiguration
{
    public string Url => "";

    public string PublicKeyXml { get; set; } = "";

    public Version CurrentAppVersion { get; set; } = new(12, 7, 2);

    public IReadOnlyDictionary<string, string> GetEnvironmentParams() =>
        new Dictionary<string, string> { ["platform"] = "desktop", ["environment"] = "production" };
}

public sealed class Lamp : Component
{
    public static string allOf = "iron";
    /// <summary>
    /// The lamp created last, kept across tests because it is static. A row can reach it by an
    /// expression.
    /// </summary>
    public static Lamp? newest;

    public int glow;
    public List<string> colours = [];

    public Lamp Itself => this;

    /// <summary>
    /// Throws if there is no object of that name.
    /// </summary>
    public static Lamp Find(string name) => SceneManager.AllObjects(true).First(found => found.Name == name).GetComponent<Lamp>()!;

    protected internal override void OnCreated() => newest = this;
}

/// <summary>
/// The initial values are what a test sees while no row applies: closed, price 10, title "Old" and
/// no offers.
/// </summary>
public sealed class FeatureConfig : DataAsset, ILiveOpsUpdateNotifications
{
    public bool open;
    public int price = 10;
    public string title = "Old";
    public Offer[] offers = [];
    public int updates;

    public void LiveOpsUpdated() => updates++;

    public sealed class Offer
    {
        public string id = "";
        public int price;
    }
}
