/*
 * Runs the game's network client against a backend object in the same process, with
 * NetworkDoor.Handler as the joint between them. Requests pass through OnTheWay, which notes each
 * one and lets Weather hold it up, and answers are met by stepping the game's frames. The handler
 * is static, so one fixture at a time can hold it, and Dispose puts a RealNetwork back.
 */
using Server;
using Tests.Framework;

namespace Tests.Net;

/// <summary>A headless game whose client talks to a backend in the same process, frame by frame.</summary>
internal sealed class NetworkFixture : IDisposable
{
    private readonly BackendFixture backend = new();
    private readonly GameHost game;

    public NetworkFixture()
    {
        game = new GameHost();
        var door = new BackendDoor(backend.Backend) { InStep = true, Weather = OnTheWay };
        // Set before the client exists, so that nothing the client sends can leave by another
        // door.
        NetworkDoor.Handler = door;
        Client = ClientOf(new Uri(Backend.Host));
    }

    public PlayerData Player { get; } = new();

    public IntegratedNetwork Client { get; private set; }

    public SignatureProvider Signatures => new(backend.Backend.Keys.SigningKey, "lorvane", "12.7.2");

    public string PublicKey => backend.Backend.Keys.PublicKeyXml;

    /// <summary>Every request that left, those that never arrived included.</summary>
    public List<Request> Sent { get; } = [];

    public Func<Request, Trouble?>? Weather { get; set; }

    public IReadOnlyList<LogEntry> Log => game.Entries;

    /// <summary>The same backend, as another program would reach it.</summary>
    public BackendPort UseRealNetwork()
    {
        // The new door knows no OnTheWay, so from here on Sent stops growing and Weather is no
        // longer asked. The caller owns the port and disposes of it.
        var port = new BackendPort(backend.Backend);
        NetworkDoor.Handler = new RealNetwork(port.Address.Host);
        Client.Dispose();
        Client = ClientOf(port.Address);
        return port;
    }

    public void Step(int frames = 1, float delta = 0.1f) => game.Step(frames, delta);

    public void StepUntil(Func<bool> condition) => game.StepUntil(condition);

    /// <summary>Sends a request and steps until its answer is there.</summary>
    public IEndpointResponse<T> Ask<T>(IEndpointExecutor<T> request, RetryPolicy policy = default, DateTime? debugTime = null)
    {
        IEndpointResponse<T>? answer = null;
        request.Call(response => answer = response, policy, debugTime);
        // An answer has to wait for a later frame; one given inside Call would fail here.
        Assert.Null(answer);
        game.StepUntil(() => answer != null);
        return answer!;
    }

    public void Dispose()
    {
        Client.Dispose();
        NetworkDoor.Handler = new RealNetwork();
        game.Dispose();
        backend.Dispose();
    }

    private IntegratedNetwork ClientOf(Uri origin) => new(new Uri(origin, "/rest/lorvane/"), new Uri(origin, "/rest/currenttime"),
        new EnvironmentSelectorProduction(), new BuildType(), Signatures, null, Player, Neutral.Of<ISystemProxySettingsProvider>());

    private Trouble? OnTheWay(Request request)
    {
        Sent.Add(request);
        return Weather?.Invoke(request);
    }
}
