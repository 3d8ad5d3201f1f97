/*
 * Runs the game's data layer against a real backend while the test decides which requests or
 * replies get lost. The game asks Network for an endpoint and gets Line, whose calls become a
 * Sending; that one consults Trouble or Weather, asks the backend at once and lets UpdateMgr
 * deliver the answer some time later. Nothing is therefore answered until the test steps frames.
 * Folder and backend belong to DataHost and outlive a restart, while the GameHost is replaced.
 */
using Halcyra.Utils.Json;
using LorvaneGame.Network;
using Tests.Framework;

namespace Tests.Data;

/// <summary>The game's data over a real backend, through a line that can lose what it carries.</summary>
internal sealed class DataHost : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly BackendFixture backend = new();
    private GameHost host;

    public DataHost()
    {
        // The host has to run before PlayerData is used. The new owner is saved and settled here,
        // so that a later restart finds the same player on disk.
        host = Start();
        Owner = (string)backend.SignUp()["uuid"]!;
        PlayerData.GetPlayerData().SetUserId(Owner);
        PlayerData.GetPlayerData().Save();
        Settle();
    }

    public string Owner { get; }

    /// <summary>
    /// Meets one request: the next one sent takes it and sets it back to None.
    /// </summary>
    public Trouble Trouble { get; set; }

    /// <summary>What happens to each request that has no trouble of its own, and after how many seconds its caller hears of it.</summary>
    public Func<(Trouble Trouble, float Delay)>? Weather { get; set; }

    public TestClock Clock { get; } = new();

    public void Step(int frames = 1) => host.Step(frames);

    /// <summary>Lets the store write and all requests end.</summary>
    public void Settle()
    {
        // Several rounds, because an answer can bring about new writes and requests, which need
        // frames and a flush of their own.
        for (var i = 0; i < 5; i++)
        {
            host.Step(3);
            GamePrefs.Inst.UrgentlyPerformAnyPendingFlushes();
        }
    }

    /// <summary>Until the line has met its trouble.</summary>
    public void StepUntilSent()
    {
        // Sending sets Trouble back to None, which ends the wait. The limit of 100 frames keeps a
        // test from hanging when nothing is sent.
        for (var i = 0; i < 100 && Trouble != Trouble.None; i++)
        {
            host.Step();
            Thread.Sleep(1);
        }
    }

    /// <summary>What was not written is gone.</summary>
    public void KillAndRestart()
    {
        host.Dispose();
        // The new host gets the same folder and backend, so it meets what the old one had written
        // and what the server had accepted.
        host = Start();
    }

    public void Dispose()
    {
        // The host uses both the backend and the folder, so it is closed before they go.
        host.Dispose();
        backend.Dispose();
        TestFolder.Remove(folder);
    }

    private GameHost Start()
    {
        // A static setting, to be in place before the new host starts to read and write its data.
        Application.DataFolder = folder;
        return new GameHost(factory =>
        {
            // The network, clock and preferences that these tests depend on are registered first;
            // RegisterMissing then fills in the rest.
            var services = new StandInFactory(factory);
            services.AddFactory<IIntegratedNetwork>(_ => new Network(new Line(this)));
            services.AddFactory<ICurrentTimeService>(_ => Clock);
            services.Add<IOwnPrefsService, OwnPrefsService>();
            services.RegisterMissing();
        });
    }

    private T Ask<T>(string method, string path, object? body)
    {
        // The body is written and the answer read with the game's own JSON code, so its format is
        // tested against the backend too.
        var json = body == null ? null : System.Text.Json.Nodes.JsonNode.Parse(JsonText.Write(body));
        return JsonText.Read<T>((method == "GET" ? backend.Get(path) : backend.Post(path, json!)).ToJsonString())!;
    }

    private sealed class Network(Line line) : IIntegratedNetwork
    {
        public bool IsReady => true;

        public INetworkStatusDetector NetworkStatusDetector => Neutral.Of<INetworkStatusDetector>();

        public IWebRequestFactory WebRequestFactory => Neutral.Of<IWebRequestFactory>();

        public void Initialize()
        {
        }

        /// <summary>
        /// The detour through object lets a cast to an unrelated type parameter compile. Asking for
        /// an endpoint type that Line does not derive from throws InvalidCastException.
        /// </summary>
        public E Api<E>() where E : Endpoint, new() => (E)(object)line;

        public void ApiRegisterListener<E>(ApiListenerDelegate listener) where E : Endpoint, new()
        {
        }

        public void ApiUnregisterListener<E>(ApiListenerDelegate listener) where E : Endpoint, new()
        {
        }
    }

    private sealed class Line(DataHost owner) : lorvane.syncdatastore
    {
        public override IEndpointExecutor<SyncServerResponse> Get(List<Namespace> namespaces, DateTime currentTime, string? versionKey) =>
            new Sending<SyncServerResponse>(owner, () => owner.Ask<SyncServerResponse>("GET",
                $"syncdatastore?namespaces={string.Join(',', namespaces)}&currentTime={currentTime.Ticks}&versionKey={versionKey}", null));

        public override IEndpointExecutor<SyncServerResponse> Post(Dictionary<string, PostDataStoreModel> postData) =>
            new Sending<SyncServerResponse>(owner, () => owner.Ask<SyncServerResponse>("POST", "syncdatastore", postData));
    }

    private sealed class Sending<T>(DataHost owner, Func<T> ask) : IEndpointExecutor<T>
    {
        public void Call(Action<IEndpointResponse<T>>? handler, RetryPolicy retryPolicy = default, DateTime? debugTime = null)
        {
            // A trouble set by hand goes before the weather. Without either, the answer comes
            // after a tenth of a second.
            var (trouble, delay) = owner.Trouble == Trouble.None && owner.Weather != null ? owner.Weather() : (owner.Trouble, 0.1f);
            owner.Trouble = Trouble.None;
            // Asked at once and not after the delay: with a lost reply or a kill the backend has
            // already taken the change, with a lost request it has seen nothing.
            var answer = trouble == Trouble.RequestLost ? default : ask();
            // After a kill nobody is called back. Both kinds of loss call the handler with the
            // same failure, so the game cannot tell whether its change was counted.
            if (trouble != Trouble.KilledBeforeReply)
                UpdateMgr.Inst.DelayedCall(delay, () => handler?.Invoke(new SettledResponse<T>(trouble == Trouble.None ? answer : default, trouble == Trouble.None)));
        }

        public Task<T> Exec(RetryPolicy retryPolicy = default, DateTime? debugTime = null) => throw new NotSupportedException();

        public Task<T> ExecUsingIndexService(IIndexManager indexManager, RetryPolicy retryPolicy = default, DateTime? debugTime = null) =>
            throw new NotSupportedException();
    }
}

/// <summary>
/// The order matters: tests cast random numbers to this type, and 1 and 2 must remain the two
/// losses a running game can hear about.
/// </summary>
internal enum Trouble
{
    None,
    RequestLost,
    ReplyLost,
    KilledBeforeReply,
}

/// <summary>
/// Stands still until a test moves Now, so remaining times can be compared exactly.
/// </summary>
internal sealed class TestClock : ICurrentTimeService
{
    public event Action? OnReady;

    public DateTime Now { get; set; } = new(2024, 3, 7, 12, 0, 0, DateTimeKind.Utc);

    public DateTime NowUTC => Now;

    public DateTime UnshiftedNow => Now;

    public DateTime Epoch => DateTime.UnixEpoch;

    public long MsFromEpoch => (long)(Now - Epoch).TotalMilliseconds;

    public bool IsSynched => true;

    public bool IsSynchFinished => true;

    public bool IsReady => true;

    public float FrameDeltaRealTime => 0.1f;

    public void Initialize() => OnReady?.Invoke();

    public void SetServerTime(double serverTime) => Now = Epoch.AddSeconds(serverTime);
}
