/*
 * Drives a backend client, its analytics, index and download helpers against a NetworkFixture. A
 * typical test calls Initialize, sends a request built by an endpoint through Ask, and reads the
 * outcome from the answer and from game.Sent, the list of requests that left. The Weather function
 * is consulted for each request and may return a Trouble that spoils it; since it sees game.Sent
 * with the current request already in it, a count of 1 means the first try. Tests clear game.Sent
 * where earlier traffic would blur the count. A few replace the simulated network by real sockets,
 * and the small endpoints at the end supply addresses and options that the tests need.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Halcyra.Analytics;
using Jorn.V1_1.Networking;
using LorvaneGame.Network;
using Server;
using Tests.Config;

namespace Tests.Net;

public sealed class BackendClientTests : IDisposable
{
    private readonly NetworkFixture game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The call is made before Initialize, so it has to wait in the client and go out by itself
    /// afterwards, without being called again.
    /// </summary>
    [Fact]
    public void ARequestWaitsForTheClientAndComesBackSigned()
    {
        IEndpointResponse<string>? answer = null;
        game.Client.Api<currenttime>().Get(5).Call(response => answer = response);
        game.Step(5);
        // Without this check the test would also pass if the request had left before the client
        // was ready.
        Assert.Empty(game.Sent);

        game.Client.Initialize();
        game.Step(10);
        // Single also shows that the waiting request isn't sent twice; the 5 is the argument of
        // Get above.
        Assert.Equal("/rest/currenttime?timestamp=5", Assert.Single(game.Sent).Target);
        Assert.True(answer!.Success);
        Assert.Contains("signature", answer.response);
        Assert.Equal(NetworkStatus.Online, game.Client.NetworkStatusDetector.CurrentStatus);
    }

    [Fact]
    public void WhatAPlayerTypesStaysInItsPlace()
    {
        game.Client.Initialize();
        game.Ask(game.Client.Api<Probe>().Find("a/b ü", "x&y=1#[z]"));
        var request = Assert.Single(game.Sent);
        // The slash becomes %2F, so the id can't open another path segment, and ü becomes its two
        // UTF-8 bytes, %C3%BC. In the query & turns into %26 and = into %3D, so the name can't add
        // parameters. The null value of "none" is still sent, as an empty one.
        Assert.Equal("/rest/lorvane/probe/a%2Fb%20%C3%BC?name=x%26y%3D1%23%5Bz%5D&none=", request.Target);
        Assert.Equal("tuid=,lorvaneAccessToken=" + game.Player.lorvaneAccessToken + ",darkLaunch=False", request.Header("X-VEXO-LorvaneAccessToken"));
        Assert.Equal("en", request.Header("X-VEXO-LangId"));
    }

    [Fact]
    public void ABodyIsSignedBeforeItIsPacked()
    {
        game.Client.Initialize();
        // The null entry must survive as "a":null in the body, and DateTime(7) is seven ticks,
        // which is the 7 expected in the header below.
        var answer = game.Ask(game.Client.Api<Consent>().Post(new Dictionary<string, object?> { ["b"] = 1, ["a"] = null }), debugTime: new DateTime(7));
        Assert.Equal(HttpStatusCode.OK, answer.StatusCode);
        var request = Assert.Single(game.Sent);
        Assert.Equal(("gzip", "7"), (request.Header("Content-Encoding"), request.Header("X-VEXO-DebugTimeInTicks")));
        // Compared after unpacking, because the body travels as gzip and its packed bytes say
        // nothing readable.
        Assert.Equal("""{"b":1,"a":null}""", Encoding.UTF8.GetString(request.Unpacked().Body));
    }

    [Fact]
    public void FailedTriesAreRepeatedAsThePolicySays()
    {
        game.Client.Initialize();
        // Requests 1 and 2 lose their reply and the third gets through, hence three sent and a
        // success.
        game.Weather = _ => game.Sent.Count < 3 ? Trouble.LostReply : null;
        Assert.True(game.Ask(game.Client.Api<currenttime>().Get(1)).Success);
        Assert.Equal(3, game.Sent.Count);

        game.Sent.Clear();
        game.Weather = _ => Trouble.NoConnection;
        var failure = game.Ask(game.Client.Api<currenttime>().Get(1));
        // No answer ever came, so the status code stays 0; the cause is in the exception instead.
        Assert.Equal((false, (HttpStatusCode)0, 3), (failure.Success, failure.StatusCode, game.Sent.Count));
        Assert.Equal(NetworkExceptionStatus.ConnectFailure, Assert.IsType<NetworkException>(failure.Exception).Status);
        // The status is read one step after the failed answer, so the test doesn't promise that
        // the detector is already Offline when the answer arrives.
        game.Step();
        Assert.Equal(NetworkStatus.Offline, game.Client.NetworkStatusDetector.CurrentStatus);
    }

    [Fact]
    public void SilenceIsToldInWordsThatTheGameKnows()
    {
        game.Client.Initialize();
        Assert.Equal(ZOZNetworkError.NO_INTERNET, CodeOf(Trouble.NoConnection, RetryPolicy.ZOZ_NOTIMEOUT));
        Assert.Equal(ZOZNetworkError.NO_INTERNET, CodeOf(Trouble.LostReply, RetryPolicy.ZOZ_NOTIMEOUT));
        // The list in a RetryPolicy holds one time limit for each try, so this is a single short
        // try against a reply that is an hour away.
        Assert.Equal(ZOZNetworkError.TIMEOUT_ERROR_CODE, CodeOf(new Trouble { Delay = TimeSpan.FromHours(1) }, new RetryPolicy([0.1f])));

        string? CodeOf(Trouble trouble, RetryPolicy policy)
        {
            game.Weather = _ => trouble;
            var answer = game.Ask(game.Client.Api<currenttime>().Get(1), policy);
            // ZOZNetworkError gets only the exception's message and the response text, so the code
            // has to follow from these two. The exception must be there: a request that succeeds
            // would break the test here.
            return new ZOZNetworkError(answer.Exception!.Message, answer.ResponseString).code;
        }
    }

    /// <summary>
    /// A lost reply means that the backend has already counted the post, so the repeat must be
    /// recognised as the same one.
    /// </summary>
    [Fact]
    public void CoinsOfAPostWhoseReplyIsLostCountOnce()
    {
        game.Client.Initialize();
        var players = game.Client.Api<lorvane.player.v1>();
        var player = game.Ask(players.Post(new PlayerModel { version = 1, tokenBalance = 2500, postId = Guid.NewGuid().ToString() })).response!;
        // Makes the second post request number 1 again, which the Weather below relies on.
        game.Sent.Clear();
        game.Weather = _ => game.Sent.Count == 1 ? Trouble.LostReply : null;
        // The model and its postId are made once, so both tries carry the same id. A second post
        // adds its balance to the first: 2500 + 10 = 2510, where counting both tries would give
        // 2520.
        var after = game.Ask(players.Post(new PlayerModel
        {
            uuid = player.uuid, deviceId = player.deviceId, version = 2, tokenBalance = 10, postId = Guid.NewGuid().ToString(),
        }), RetryPolicy.ZOZ_NOTIMEOUT_3_RETRIES);
        Assert.Equal((2, 2510), (game.Sent.Count, after.response!.tokenBalance));
    }

    [Fact]
    public void EventsReachTheCollectorThatTheIndexNames()
    {
        var network = new Halcyra.Networking.Network(game.Signatures);
        var index = new IndexManager(new DataProvider([new Uri("https://index.lorvane.localhost/any")], "i", "1", "lorvane", null), network);
        using var reporter = new HalcyraAnalyticsService(2, 0, 0, network, index, "halcyra-lorvane-analytics.analyticEvents.v1", new(3, 0), "test");
        // Reported before StartProcessing, so it must be missing from the bodies below.
        reporter.ReportEvent(new Dictionary<string, object?> { ["dropped"] = true });
        reporter.StartProcessing();
        for (var i = 1; i <= 3; i++)
            reporter.ReportEvent(new Dictionary<string, object?> { ["n"] = i });
        // One index lookup, then three events as a pair and a single: three requests in all.
        game.StepUntil(() => game.Sent.Count == 3);

        Assert.Equal("/rest/v2/index?resources=endpoints", game.Sent[0].Target);
        Assert.Equal(["""{"data":[{"n":1},{"n":2}]}""", """{"data":[{"n":3}]}"""],
            game.Sent.Skip(1).Select(static request => Encoding.UTF8.GetString(request.Unpacked().Body)));
    }

    [Fact]
    public void TheIndexIsTriedOutWhenTheConfigurationAsksForThat()
    {
        game.Client.Initialize();
        // Lets the traffic of the start go out, so that clearing the list leaves only what the
        // index test itself sends.
        game.Step(5);
        game.Sent.Clear();
        var settings = new VexoApplicationConfigNetConfig();
        var index = LorvaneIndexService.Create(new Uri("https://index.lorvane.localhost/any"), "12.7.2", "i", "desktop", settings,
            new EnvironmentSelectorProduction(), game.Signatures);
        // MoveNext advances the step only once. The later Configure call is then enough to start
        // the trial, with no second RunStep.
        new LorvaneIndexService.TestNewIndexService(UpdateMgr.Inst, index, settings, game.Client, new TestBuild()).RunStep(null!).MoveNext();
        game.Step(5);
        // The setting is still absent here, and that must count as switched off.
        Assert.Empty(game.Sent);

        var asked = new Dictionary<string, object?> { ["testIndexServiceEnabled"] = true };
        settings.Configure(new Dictionary<string, object?> { ["vexoApplicationConfig"] = asked }, ConfiguredState.ServerValues);
        game.StepUntil(() => game.Log.Any(static entry => entry.Message.StartsWith("[TEST IndexManager]", StringComparison.Ordinal)));

        Assert.Contains(game.Log, static entry => entry.Message == "[TEST IndexManager]: success");
        // The sequence is compared in order: the index has to be asked before the addresses it
        // leads to.
        Assert.Equal(["/rest/v2/index", "/rest/lorvane/liveops/compressed", "/rest/lorvane/liveops/compressed", "/rest/lorvane/analytic/events"],
            game.Sent.Select(static request => request.Path));
    }

    [Fact]
    public void AnotherServerIsReachedOverTheNetworkAndNobodyElse()
    {
        using var port = game.UseRealNetwork();
        game.Client.Initialize();
        // Goes through a real socket to the port opened above, unlike the simulated tests.
        var answer = game.Ask(game.Client.Api<lorvane.player.v1>().Post(new PlayerModel { version = 1, tokenBalance = 2500 }));
        Assert.Equal(2500, answer.response!.tokenBalance);
        game.Step();
        Assert.Equal(NetworkStatus.Online, game.Client.NetworkStatusDetector.CurrentStatus);
        // Elsewhere has a host of its own, which must stay out of reach even now. ZOZ_NOTIMEOUT
        // allows a single try, so the failure isn't repeated.
        Assert.False(game.Ask(game.Client.Api<Elsewhere>().Get(), RetryPolicy.ZOZ_NOTIMEOUT).Success);
    }

    [Fact]
    public void RefusedDownloadsLeaveTheLineFree()
    {
        using var port = game.UseRealNetwork();
        var factory = new WebRequestFactory(new StuckDetector());
        // Twelve in a row, because refused answers that held on to their connections could use up
        // a limited supply; a later tracker would then never become final.
        var trackers = Enumerable.Range(0, 12).Select(_ => new DownloadTracker(new Uri(port.Address, "/nowhere").AbsoluteUri, null)).ToArray();
        foreach (var tracker in trackers)
        {
            factory.CreateDownloadClient(tracker.Url, new FileReceiver(Path.GetRandomFileName()), tracker);
            // Each download has to end before the next starts, so they can't share the blame for a
            // blocked line.
            game.StepUntil(() => tracker.IsFinal);
        }
        Assert.All(trackers, static one => Assert.Equal(NetworkExceptionStatus.ProtocolError, Assert.IsType<WebRequestException>(one.Error).Status));
    }

    [Fact]
    public void TheDetectorsModeIsHowARequestTravels()
    {
        using var port = game.UseRealNetwork();
        using var request = new WebRequestFactory(new StuckDetector()).CreateHttp(new Uri(port.Address, "/rest/currenttime"));
        var answer = request.GetResponseAsync();
        game.StepUntil(() => answer.IsCompleted);
        // Both halves matter: the request takes its mode from StuckDetector, and it really gets an
        // answer that way.
        Assert.Equal((NetworkMode.ForceIPv4, TaskStatus.RanToCompletion), (request.Mode, answer.Status));
    }

    [Fact]
    public void AProxyGetsEachRequestOnAConnectionOfItsOwn()
    {
        // Port 0 lets the system pick a free one, so the address can only be read after Start.
        using var proxy = new TcpListener(IPAddress.Loopback, 0);
        proxy.Start();
        // Connections are served away from the test's thread, so the list must bear being filled
        // from there.
        var asked = new ConcurrentQueue<string>();
        // Runs beside the test until the listener is disposed, which ends the pending accept with
        // an exception that nobody awaits.
        _ = Task.Run(Accept);
        NetworkDoor.Handler = new RealNetwork("far.example");
        game.Client.Initialize();
        game.Client.UpdateProxySetting(proxy.LocalEndpoint.ToString());
        for (var i = 0; i < 2; i++)
            Assert.Equal("aloha", game.Ask(game.Client.Api<Far>().Get(), RetryPolicy.ZOZ_NOTIMEOUT).response);
        // Serve notes one line per connection, so two entries prove two connections; a reused one
        // would leave a single entry. The full address in the line is how HTTP asks a proxy.
        Assert.Equal(["GET http://far.example/beach HTTP/1.1", "GET http://far.example/beach HTTP/1.1"], asked);

        async Task Accept()
        {
            while (true)
                _ = Serve(await proxy.AcceptTcpClientAsync());
        }

        // It would answer more than one request, but notes the first only.
        async Task Serve(TcpClient connection)
        {
            using var reader = new StreamReader(connection.GetStream());
            asked.Enqueue((await reader.ReadLineAsync())!);
            // An empty line ends the headers of a GET, which has no body, so that is the moment to
            // answer.
            while (await reader.ReadLineAsync() is { } line)
                if (line == "")
                    await reader.BaseStream.WriteAsync("HTTP/1.1 200 OK\r\nContent-Length: 5\r\n\r\naloha"u8.ToArray());
        }
    }

    /// <summary>
    /// The same 404 is either a failure, tried three times and reported with status 0, or a success
    /// after one request that keeps its status and body. Only the request options decide.
    /// </summary>
    [Fact]
    public void AnErrorAnswerIsAnAnswerOnlyWhereItIsWanted()
    {
        game.Client.Initialize();
        var refused = game.Ask(game.Client.Api<Nobody>().Get(RequestOptions.None));
        Assert.Equal((false, (HttpStatusCode)0, 3), (refused.Success, refused.StatusCode, game.Sent.Count));

        game.Sent.Clear();
        var wanted = game.Ask(game.Client.Api<Nobody>().Get(RequestOptions.UseWebExceptionResponse));
        Assert.Equal((true, HttpStatusCode.NotFound, 1), (wanted.Success, wanted.StatusCode, game.Sent.Count));
        Assert.Equal("not found", wanted.response!.__CODE);
    }

    [Fact]
    public void AClientThatIsGoneLooksForNoNetwork()
    {
        game.Client.Initialize();
        // The network stays lost to the end, so a detector that was still alive would have reason
        // to go on looking.
        game.Weather = _ => Trouble.NoConnection;
        ((IEnableable)game.Client.NetworkStatusDetector).Enabled = true;
        game.StepUntil(() => game.Client.NetworkStatusDetector.CurrentStatus == NetworkStatus.Offline);
        game.Client.Dispose();
        // Cleared after Dispose, so only requests made by a client that is gone would be counted.
        game.Sent.Clear();
        game.Step(1000);
        Assert.Empty(game.Sent);
    }

    /// <summary>
    /// The backend's own requests carry the player's token in this header; one to another host must
    /// not.
    /// </summary>
    [Fact]
    public void TheTokenStaysWithItsOwnBackend()
    {
        game.Client.Initialize();
        game.Ask(game.Client.Api<Elsewhere>().Get(), RetryPolicy.ZOZ_NOTIMEOUT);
        Assert.Equal("", Assert.Single(game.Sent).Header("X-VEXO-LorvaneAccessToken"));
    }

    /// <summary>
    /// Stands in for a detector where only a factory is tested: its status and mode never change,
    /// and results reported to it have no effect.
    /// </summary>
    private sealed class StuckDetector : INetworkStatusDetector
    {
        /// <summary>
        /// The status never changes, so handlers needn't be kept.
        /// </summary>
        public event EventHandler<NetworkStatus> CurrentStatusChanged
        {
            add { }
            remove { }
        }

        public NetworkMode CurrentMode => NetworkMode.ForceIPv4;

        public NetworkStatus CurrentStatus => NetworkStatus.Online;

        public void NotifyRequestResult(IWebRequest request, ObservedWebRequestResult result)
        {
        }

        public void LookNow()
        {
        }
    }

    /// <summary>
    /// A relative Url like this one is placed under /rest/lorvane/, while the full addresses of Far
    /// and Elsewhere are used as they stand.
    /// </summary>
    private sealed class Probe : Endpoint
    {
        public override string Url => "probe/{0}";

        /// <summary>
        /// UseWebExceptionResponse makes an error answer count as an answer, so there are no
        /// retries to upset the test's check for a single request.
        /// </summary>
        public IEndpointExecutor<string> Find(string id, string name) => new EndpointExecutor<string>(this, network)
        {
            urlSubstitutions = { id },
            queryParams = { { "name", name }, { "none", (string?)null } },
            requestOptions = RequestOptions.UseWebExceptionResponse,
        };
    }

    private sealed class Consent : Endpoint
    {
        public override string Url => "gdpr";

        /// <summary>
        /// CompressPayload is what makes the body leave as gzip.
        /// </summary>
        public IEndpointExecutor<string> Post(object body) => new EndpointExecutor<string>(this, network)
        {
            requestMethod = RequestMethod.POST,
            body = body,
            requestOptions = RequestOptions.CompressPayload,
        };
    }

    private sealed class Nobody : Endpoint
    {
        public override string Url => "nobody";

        /// <summary>
        /// Typed as ZOZMetaDataModel so that the test can read __CODE from the body of an error
        /// answer.
        /// </summary>
        public IEndpointExecutor<ZOZMetaDataModel> Get(RequestOptions options) =>
            new EndpointExecutor<ZOZMetaDataModel>(this, network) { requestOptions = options };
    }

    private sealed class Far : Endpoint
    {
        public override string Url => "http://far.example/beach";

        public IEndpointExecutor<string> Get() => new EndpointExecutor<string>(this, network);
    }

    private sealed class Elsewhere : Endpoint
    {
        public override string Url => "https://elsewhere.localhost/rest/index";

        public IEndpointExecutor<string> Get() => new EndpointExecutor<string>(this, network);
    }
}
