/*
 * Checks the parts beneath the client: retry schedules, signatures, downloads, unpacking of
 * answers and the search for a lost network. Tests that need a network put an Answering handler
 * into the static NetworkDoor.Handler, which answers every address alike, and step a GameHost
 * until the state they wait for is reached. The handler has to be set before the request or
 * detector starts.
 */
using System.IO.Compression;
using System.Text;
using Tests.Framework;

namespace Tests.Net;

public sealed class HttpTests
{
    /// <summary>
    /// With (3, 8, 1) the time-out starts at 8 s and doubles, and the delay is 1 s × 2^failures: 2,
    /// 4, 8 s. A time-out of 0 gives a steady 20 s and a negative one none, written -1. In a list
    /// each entry is one try; an empty list still allows one, and infinite or negative entries mean
    /// no limit.
    /// </summary>
    public static TheoryData<RetryPolicy, string> Schedules => new()
    {
        { RetryPolicy.ZOZ_DEFAULT, "20000, 0:40000, 0:60000" },
        { RetryPolicy.ZOZ_NOTIMEOUT, "-1" },
        { RetryPolicy.ZOZ_NOTIMEOUT_3_RETRIES, "-1, 0:-1, 0:-1" },
        { new RetryPolicy(3, 8, 1), "8000, 2000:16000, 4000:32000, 8000:64000" },
        { new RetryPolicy(3, 0, 1), "20000, 2000:20000, 4000:20000, 8000:20000" },
        { new RetryPolicy(3, -1, 1.5f), "-1, 3000:-1, 6000:-1, 12000:-1" },
        { new RetryPolicy([]), "20000" },
        { new RetryPolicy([float.PositiveInfinity, -3]), "-1, 0:-1" },
    };

    /// <summary>Each try as "delay before it:time-out".</summary>
    [Theory]
    [MemberData(nameof(Schedules))]
    public void TriesFollowTheSchedule(RetryPolicy policy, string expected)
    {
        var tries = new List<string> { $"{policy.GetTimeoutInMilliSecs(0)}" };
        // Counts the failures so far, so 1 asks for the second try; the first has no delay and is
        // added above.
        for (var failures = 1; policy.CanRetry(failures); failures++)
            tries.Add($"{policy.GetRetryDelayInMilliSecs(failures)}:{policy.GetTimeoutInMilliSecs(failures)}");
        Assert.Equal(expected, string.Join(", ", tries));
    }

    [Fact]
    public void AnUnlimitedPolicyNeverStorms()
    {
        var policy = new RetryPolicy(-1, 5, 1);
        // After 12 failures the delay is 2^12 = 4096 s, above the hour asked for. From 22 on, the
        // plain doubling in milliseconds would no longer fit an int, so the delay must be capped
        // and not wrap round to a small or negative one.
        Assert.All(Enumerable.Range(12, 60), failures => Assert.InRange(policy.GetRetryDelayInMilliSecs(failures), 3_600_000, int.MaxValue));
        Assert.True(policy.CanRetry(int.MaxValue));
    }

    [Fact]
    public void ASignatureCoversPathQueryAndBody()
    {
        // The address mixes an escaped & with raw brackets and the body has a letter outside
        // ASCII, so any change in how these become bytes changes the expected signature.
        var headers = new SignatureProvider("ABCDEFGHIJKLMNOPQRSTUVWXYZ01234567", "lorvane", "12.7.2")
            .GenerateSignature(new Uri("https://any.localhost/rest/lorvane/clubs?name=a%26b[1]"), """{"ü":1}"""u8);
        Assert.Equal(
        [
            new SignatureHeader("X-VEXO-RequestSignature-v2", "dff15ef3de0a40004c4ebc0018a6dd4028e03e729038c5376c852da9b1c81846"),
            new SignatureHeader("X-VEXO-APP-ID", "lorvane"),
            new SignatureHeader("X-VEXO-AppVersion", "12.7.2"),
        ], headers);
    }

    [Fact]
    public void ADownloadReplacesAFileOnlyWhenItIsComplete()
    {
        using var game = new GameHost();
        var folder = Directory.CreateTempSubdirectory("download-test-");
        var file = Path.Combine(folder.FullName, "island");
        File.WriteAllText(file, "old");
        var factory = new WebRequestFactory(new NetworkStatusDetector.Config(null));

        // Promises 300,000 bytes but delivers 200,000, so the download breaks off before its end.
        NetworkDoor.Handler = new Answering(() => new MemoryStream(new byte[200_000]), 300_000);
        Assert.Equal((DownloadTracker.DownloadState.Failed, "old"), (Download().State, File.ReadAllText(file)));
        // The old file must be the only one left: a failed download may not leave its partial data
        // beside it.
        Assert.Single(folder.GetFiles());

        NetworkDoor.Handler = new Answering(() => new MemoryStream(Encoding.ASCII.GetBytes("new")), 3);
        var tracker = Download();
        // PercentComplete is a fraction, so 1 means the whole.
        Assert.Equal((DownloadTracker.DownloadState.Complete, 3ul, 1f, "new"), (tracker.State, tracker.BytesRead, tracker.PercentComplete, File.ReadAllText(file)));
        folder.Delete(true);

        DownloadTracker Download()
        {
            var tracker = new DownloadTracker("https://files.localhost/island", null);
            factory.CreateDownloadClient(tracker.Url, new FileReceiver(file), tracker);
            game.StepUntil(() => tracker.IsFinal);
            return tracker;
        }
    }

    /// <summary>
    /// The stream never reports its end, so the request itself has to stop reading. It then shows
    /// an error and hands out no partial data.
    /// </summary>
    [Fact]
    public void AnAnswerWithoutEndIsAFailure()
    {
        using var game = new GameHost();
        NetworkDoor.Handler = new Answering(static () => new Endless(), 0);
        using var request = EngineWebRequest.Get("https://files.localhost/picture");
        game.StepUntil(() => request.IsDone);
        Assert.Equal((true, 0), (request.Error != "", request.Data.Length));
    }

    [Fact]
    public void ADownloadCanBeHeldAndCalledOff()
    {
        using var game = new GameHost();
        var file = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());
        NetworkDoor.Handler = new Answering(() => new MemoryStream(new byte[200_000]), 200_000);
        IDownloadClient? client = null;
        var timesHeld = 0;
        var tracker = new DownloadTracker("https://files.localhost/island", null);
        // Holds the download each time it becomes Active, so resuming it leads to exactly one more
        // hold.
        tracker.StateChanged += (_, _) =>
        {
            // The download may become Active before CreateDownloadClient has returned, so this
            // waits up to ten seconds for the client to be assigned.
            if (tracker.State != DownloadTracker.DownloadState.Active || !SpinWait.SpinUntil(() => client != null, 10_000))
                return;
            client!.Pause(true);
            Interlocked.Increment(ref timesHeld);
        };
        client = new WebRequestFactory(new NetworkStatusDetector.Config(null)).CreateDownloadClient(tracker.Url, new FileReceiver(file), tracker);
        game.StepUntil(() => timesHeld == 1);
        client.Pause(false);
        game.StepUntil(() => timesHeld == 2);

        client.Cancel();
        // A hold after the cancel must not keep the download from ending.
        client.Pause(true);
        game.StepUntil(() => tracker.IsFinal);
        // Each active spell read one block of 65536 bytes before the hold took effect: 131072 in
        // all, short of the 200,000 on offer.
        Assert.Equal((DownloadTracker.DownloadState.Cancelled, 2ul * 65536), (tracker.State, tracker.BytesRead));
        // The pattern also catches partial files whose names start with that of the target.
        Assert.Empty(Directory.GetFiles(Path.GetTempPath(), Path.GetFileName(file) + "*"));
    }

    /// <summary>The letters name what was done to the answer, in order.</summary>
    [Theory]
    [InlineData("application/json", "", "")]
    [InlineData("application/json", "GZIP, ,", "g")]
    [InlineData("application/json", "deflate, gzip", "dg")]
    [InlineData("application/gzip", "", "g")]
    public async Task AnAnswerIsUnpackedAsItsHeadersSay(string type, string codings, string packings)
    {
        var body = "aloha"u8.ToArray();
        // The last letter is the outermost packing, so "dg" has to be undone as gzip first, then
        // deflate. That matches the order in which the content-encoding header lists them.
        foreach (var packing in packings)
        {
            var packed = new MemoryStream();
            // The packer must be disposed before the bytes are taken, since the compressed data is
            // only finished then.
            await using (Stream packer = packing == 'g' ? new GZipStream(packed, CompressionMode.Compress) : new DeflateStream(packed, CompressionMode.Compress))
                await packer.WriteAsync(body);
            body = packed.ToArray();
        }
        using var answer = new Answer(new WebHeadersDictionary(new Dictionary<string, string> { ["content-type"] = type, ["content-encoding"] = codings }), body);
        // The cases also show that codings ignore case and empty entries, and that the type
        // application/gzip alone is enough to unpack.
        Assert.Equal("aloha", await new TextResponseHandler().HandleResponse(answer, CancellationToken.None));
    }

    [Fact]
    public void ALostNetworkIsFoundAgain()
    {
        using var game = new GameHost();
        var isThere = false;
        // Evaluated for each request, so changing isThere takes effect at the next look without a
        // new handler.
        NetworkDoor.Handler = new Answering(() => isThere ? new MemoryStream() : throw new HttpRequestException(HttpRequestError.ConnectionError), 0);
        var detector = new NetworkStatusDetector(new NetworkStatusDetector.Config(new Uri("https://test.localhost/")));
        var news = new List<NetworkStatus>();
        detector.CurrentStatusChanged += (_, status) => news.Add(status);
        detector.Enabled = true;
        game.StepUntil(() => detector.CurrentStatus == NetworkStatus.Offline);
        isThere = true;
        game.StepUntil(() => detector.CurrentStatus == NetworkStatus.Online);
        detector.Enabled = false;
        // Switching the detector off adds the last Uncertain, so the list has to be compared after
        // that.
        Assert.Equal([NetworkStatus.Uncertain, NetworkStatus.Offline, NetworkStatus.Online, NetworkStatus.Uncertain], news);
    }

    /// <summary>By itself the game would look for it much later.</summary>
    [Fact]
    public void WhoNeedsANetworkThatIsBackDoesntWaitForIt()
    {
        using var game = new GameHost();
        var isThere = false;
        NetworkDoor.Handler = new Answering(() => isThere ? new MemoryStream() : throw new HttpRequestException(HttpRequestError.ConnectionError), 0);
        // The huge delay rules out that the detector finds the network by itself during the test,
        // so only LookNow can explain the return. One failure is enough for Offline.
        var detector = new NetworkStatusDetector(new NetworkStatusDetector.Config(new Uri("https://test.localhost/"))
        {
            OfflineRetryDelay = new EndlessValueSequence(1e6f, 1e6f, 0), NumFailsForOffline = 1,
        });
        detector.Enabled = true;
        game.StepUntil(() => detector.CurrentStatus == NetworkStatus.Offline);
        isThere = true;
        // Must follow the change of isThere, or the look would fail again.
        detector.LookNow();
        game.StepUntil(() => detector.CurrentStatus == NetworkStatus.Online);
    }

    private sealed record Answer(WebHeadersDictionary Headers, byte[] Body) : IWebResponse
    {
        public long ContentLength => Body.Length;

        public bool SupportsHeaders => true;

        /// <summary>
        /// Gives a fresh stream at each call, so the body can be read from the start again.
        /// </summary>
        public Stream GetResponseStream() => new MemoryStream(Body);

        public void Dispose()
        {
        }
    }

    /// <summary>A network on which every address answers the same.</summary>
    private sealed class Answering(Func<Stream> body, long length) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            // The factory runs for each request and may throw, which then looks like a failed
            // connection.
            var content = new StreamContent(body());
            // Declared apart from the real body, so a test can promise more than it delivers.
            content.Headers.ContentLength = length;
            return Task.FromResult(new HttpResponseMessage { Content = content });
        }
    }
    /// <summary>
    /// Claims to fill every buffer and never returns 0, the sign of a stream's end. Both ways of
    /// reading are overridden, as the inherited ones would report the end of an empty stream.
    /// </summary>
    private sealed class Endless : MemoryStream
    {
        public override int Read(Span<byte> buffer) => buffer.Length;

        public override ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancellationToken = default) => new(buffer.Length);
    }
}
