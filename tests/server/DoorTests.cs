using System.Net;
using System.Text.Json.Nodes;
using Server;

namespace Tests;

public sealed class DoorTests : IDisposable
{
    private readonly BackendFixture game = new();

    public void Dispose() => game.Dispose();

    private static HttpRequestMessage Message(Request request, Uri address)
    {
        var message = new HttpRequestMessage(new HttpMethod(request.Method), new Uri(address, request.Target));
        if (request.Method == "POST") message.Content = new ByteArrayContent(request.Body);
        foreach (var (name, value) in request.Headers) message.Headers.TryAddWithoutValidation(name, value);
        return message;
    }

    [Fact]
    public async Task PortAndDoorAnswerTheSame()
    {
        var player = game.SignUp();
        using var port = new BackendPort(game.Backend);
        using var outside = new HttpClient(new SocketsHttpHandler { AutomaticDecompression = DecompressionMethods.GZip });
        using var inside = new HttpClient(new BackendDoor(game.Backend));
        Request[] requests =
        [
            game.Request("GET", $"syncdatastore?namespaces=Goods[1].{player["uuid"]}&currentTime=1"),
            game.Request("GET", $"player/v1?paramType=uuid&paramValue={player["uuid"]}"),
            game.Request("GET", "liveops/compressed?version=0"),
            game.Request("GET", "liveops/compressed?version=1"),
            game.Request("POST", "index", new JsonObject { ["config_version"] = 5 }),
            game.Request("GET", "no/such/path"),
        ];
        foreach (var request in requests)
        {
            using var near = await inside.SendAsync(Message(request, new Uri(Backend.Host)));
            using var far = await outside.SendAsync(Message(request, port.Address));
            Assert.Equal(near.StatusCode, far.StatusCode);
            Assert.Equal(await near.Content.ReadAsStringAsync(), await far.Content.ReadAsStringAsync());
            Assert.Equal(near.Headers.TryGetValues("X-VEXO-REQUESTSIGNATURE", out var signature), far.Headers.TryGetValues("X-VEXO-REQUESTSIGNATURE", out var same));
            Assert.Equal(signature, same);
        }
    }

    [Fact]
    public async Task ABodyWithoutEndIsCutOff()
    {
        using var port = new BackendPort(game.Backend);
        using var client = new HttpClient();
        using var endless = new StreamContent(new Endless());
        try
        {
            using var reply = await client.PostAsync(new Uri(port.Address, Routes.Base + "player/v1"), endless);
            Assert.Equal(HttpStatusCode.RequestEntityTooLarge, reply.StatusCode);
        }
        catch (HttpRequestException)
        {
            // Who still sends may find the line closed before he reads the answer.
        }
        game.SignUp();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task TheReplyComesOnlyAfterTheMainThreadHasTurned(bool inStep)
    {
        using var client = new HttpMessageInvoker(new BackendDoor(game.Backend) { InStep = inStep });
        var frames = new Frames();
        var before = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(frames);
        Task<HttpResponseMessage> reply;
        try
        {
            reply = client.SendAsync(Message(game.Request("GET", "inbox"), new Uri(Backend.Host)), CancellationToken.None);
            Thread.Sleep(20);
            Assert.False(reply.IsCompleted);
            frames.Turn();
            // The client library passes the reply on from a thread of its own. Beside the frames an answer may take several.
            Assert.True(SpinWait.SpinUntil(() =>
            {
                if (!inStep) frames.Turn();
                return reply.IsCompleted;
            }, TimeSpan.FromMinutes(1)));
        }
        finally
        {
            SynchronizationContext.SetSynchronizationContext(before);
        }
        Assert.Equal(HttpStatusCode.OK, (await reply).StatusCode);
    }

    [Fact]
    public async Task TroubleOnTheWay()
    {
        var door = new BackendDoor(game.Backend);
        using var client = new HttpClient(door);
        var player = game.SignUp();
        var post = game.Request("POST", "player/v1", new JsonObject { ["uuid"] = player["uuid"]!.DeepClone(), ["version"] = 2, ["tokenBalance"] = 10 });

        door.Weather = _ => Trouble.NoConnection;
        await Assert.ThrowsAsync<HttpRequestException>(() => client.SendAsync(Message(post, new Uri(Backend.Host))));
        Assert.Equal(2500, Coins());
        door.Weather = _ => Trouble.LostReply;
        await Assert.ThrowsAsync<HttpRequestException>(() => client.SendAsync(Message(post, new Uri(Backend.Host))));
        Assert.Equal(2510, Coins());
        door.Weather = _ => new Trouble { Delay = TimeSpan.FromMinutes(1) };
        using var patience = new CancellationTokenSource(50);
        await Assert.ThrowsAnyAsync<OperationCanceledException>(() => client.SendAsync(Message(post, new Uri(Backend.Host)), patience.Token));
        Assert.Equal(2510, Coins());

        long Coins() => (long)game.Get($"player/v2?hashedUUID={player["hashedUUID"]}")[0]!["tokenBalance"]!;
    }

    private sealed class Endless : MemoryStream
    {
        public override int Read(Span<byte> buffer) => buffer.Length;

        public override ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancel = default) => new(buffer.Length);

        public override Task<int> ReadAsync(byte[] buffer, int offset, int count, CancellationToken cancel) => Task.FromResult(count);

        public override Task CopyToAsync(Stream destination, int bufferSize, CancellationToken cancel) => Task.Run(async () =>
        {
            while (!cancel.IsCancellationRequested)
                await destination.WriteAsync(new byte[bufferSize], cancel);
        }, cancel);
    }

    /// <summary>A main thread that runs in one turn what was posted before it.</summary>
    private sealed class Frames : SynchronizationContext
    {
        private readonly Queue<Action> posted = new();

        public override void Post(SendOrPostCallback callback, object? state)
        {
            lock (posted) posted.Enqueue(() => callback(state));
        }

        public void Turn()
        {
            Action[] ready;
            lock (posted)
            {
                ready = [.. posted];
                posted.Clear();
            }
            foreach (var action in ready) action();
        }
    }
}
