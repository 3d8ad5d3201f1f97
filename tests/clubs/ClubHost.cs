/*
 * Runs the club services inside a game host whose network is this class itself. Endpoints made by
 * the inner Network send their requests to NetworkRequest, which notes them in Sent, looks up
 * Replies by path and answers a frame later. A test therefore fills Replies, calls an operation,
 * and calls Step before it looks at the outcome. Time comes from Clock and moves when a test sets
 * it.
 */
using Halcyra.Utils.Json;
using Tests.Data;
using Tests.Framework;

namespace Tests.Clubs;

/// <summary>The clubs' operations with a server that answers what a test says.</summary>
internal sealed class ClubHost : IDisposable, INetworkEndpointHandler
{
    public const string Me = "me";

    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly GameHost host;

    public ClubHost()
    {
        // Has to come before the host, so that services built there already find the temporary
        // folder.
        Application.DataFolder = folder;
        host = new GameHost(factory =>
        {
            var services = new StandInFactory(factory);
            services.AddFactory<IIntegratedNetwork>(_ => new Network(this));
            services.AddFactory<IGAENetworkUtil>(static _ => new Synced());
            services.AddFactory<ICurrentTimeService>(_ => Clock);
            services.AddFactory(static _ => DataAsset.Create<Text>());
            services.Add<ClubsNetwork>();
            services.Add<ClubsOperationManager>();
            // Comes last, because it fills in what the lines above haven't registered.
            services.RegisterMissing();
        });
        // Tests hang their configs on this instance, so it must exist before their own set-up
        // runs.
        LorvaneGlobals.Inst = new GameObject().AddComponent<LorvaneGlobals>();
        PlayerData.GetPlayerData().SetUserId(Me);
    }

    public bool IsReady => true;

    public TestClock Clock { get; } = new();

    /// <summary>Paths, with what was asked or sent. What the club's quest asks by itself isn't among them.</summary>
    public List<string> Sent { get; } = [];

    /// <summary>By path; what isn't there is lost on the way.</summary>
    public Dictionary<string, object?> Replies { get; } = [];

    /// <summary>
    /// A refusal is an answered request whose body carries a code; a path missing from Replies is a
    /// request without an answer.
    /// </summary>
    public static object Refusal(string code) => new { __CODE = code, __MESSAGE = "" };

    /// <summary>
    /// One frame passes before a reply is handed over, so two are enough for a single request.
    /// </summary>
    public void Step(int frames = 2) => host.Step(frames);

    public void Dispose()
    {
        host.Dispose();
        TestFolder.Remove(folder);
    }

    void INetworkEndpointHandler.RegisterImporter<TJson, TValue>(Func<TJson, TValue> importer)
    {
    }

    void INetworkEndpointHandler.Initialize()
    {
    }

    void INetworkEndpointHandler.NetworkRequest<T>(RequestMethod requestMethod, string url, object? body, Action<IEndpointResponse<T>>? handler,
        RetryPolicy retryPolicy, DateTime? debugTime, RequestOptions requestOptions)
    {
        if (!url.StartsWith("clubquest", StringComparison.Ordinal))
            Sent.Add(body == null ? url : $"{url} {JsonText.Write(body)}");
        // The query is cut off, so "clubs?x=1" finds the reply for "clubs". Whether there is an
        // answer is settled now, not when it arrives.
        var isAnswered = Replies.TryGetValue(url.Split('?')[0], out var reply);
        UpdateMgr.Inst.StartSequence(Later(), SequenceType.RealTime);

        System.Collections.IEnumerator Later()
        {
            yield return null;
            // Going through JSON turns a test's anonymous object into the type the caller expects.
            handler?.Invoke(new SettledResponse<T>(isAnswered ? JsonText.Read<T>(JsonText.Write(reply)) : default, isAnswered));
        }
    }

    private sealed class Synced : IGAENetworkUtil
    {
        public bool FirstSyncComplete => true;
    }

    private sealed class Network(INetworkEndpointHandler handler) : IIntegratedNetwork
    {
        public bool IsReady => true;

        public INetworkStatusDetector NetworkStatusDetector => Neutral.Of<INetworkStatusDetector>();

        public IWebRequestFactory WebRequestFactory => Neutral.Of<IWebRequestFactory>();

        public void Initialize()
        {
        }

        public E Api<E>() where E : Endpoint, new() => Endpoint.Create<E>(handler, Neutral.Of<IEnvironmentSelector>(), Neutral.Of<IBuildType>());

        public void ApiRegisterListener<E>(ApiListenerDelegate listener) where E : Endpoint, new()
        {
        }

        public void ApiUnregisterListener<E>(ApiListenerDelegate listener) where E : Endpoint, new()
        {
        }
    }
}
