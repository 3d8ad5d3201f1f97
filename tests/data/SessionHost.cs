/*
 * Runs the whole game in the test's own process, with a temporary folder and a backend fixture
 * behind NetworkDoor. Start builds a host and loads the first scene, but time passes only when a
 * test calls Step or StepUntil. Requests go through OnTheWay, which notes them in Sent and lets
 * Weather decide their fate. Folder and backend outlive a restart, so a new host finds what the
 * last one wrote. Since the game keeps its state in statics, Dispose has to put back what the
 * session changed.
 */
using Server;
using Tests.Road;

namespace Tests.Data;

/// <summary>The whole program without a window, from its first scene on, with a backend that can be out of reach.</summary>
internal sealed class SessionHost : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-session").FullName;
    /// <summary>
    /// This and the sink are read before the constructor's body replaces them, so that Dispose can
    /// restore them.
    /// </summary>
    private readonly string dataFolder = Application.DataFolder;
    private readonly Action<LogEntry> sink = Log.Sink;
    private readonly BackendFixture backend;
    private Host host;

    public SessionHost(Func<Request, Server.Trouble?>? weather = null, string? tables = null)
    {
        backend = new BackendFixture(null, tables);
        Weather = weather;
        CurrentTimeService.DeviceTime = RoadPlayer.Evening;
        Log.Sink = entry => Entries.Add(entry.Message.Split('\n')[0]);
        host = Start();
    }

    public List<string> Entries { get; } = [];

    public List<string> Sent { get; } = [];

    public Func<Request, Server.Trouble?>? Weather { get; set; }

    public static PlayerData Mine => PlayerData.GetPlayerData();

    public static int Wilds => StoreInventory.Inst.wildCount.Data;

    /// <summary>Nothing is on its way or waits to be sent.</summary>
    public static bool IsSettled => Mine is { HasUnconfirmedCoins: false, clientCoinsPending: 0 }
        && StoreInventory.Inst.wildCount is { clientPending: 0, serverPending: 0 };

    public static bool IsPlaying => Lorvane.Inst.Exists() && Lorvane.Inst.isInGame;

    /// <summary>
    /// The sum over an empty table is null, which coalesce turns into 0.
    /// </summary>
    public long CoinsAtServer => backend.Backend.Transact(static store => store.One<long>($"select coalesce(sum(coins), 0) from player"));

    public long PlayersAtServer => backend.Backend.Transact(static store => store.One<long>($"select count(*) from player"));

    public static void Earn(long coins)
    {
        // One wild goes with each call, so Wilds tells how many calls have counted, whatever the
        // coins add up to.
        StoreInventory.Inst.ApplyWildDelta(1, "test", true);
        Mine.ChangeCoins(coins, true, "test", false);
    }

    /// <summary>Another device of the player has been at the server.</summary>
    public void EarnElsewhere(long coins) => backend.Backend.Transact(store => store.Run($"update player set version = version + 3, coins = coins + {coins}"));

    /// <summary>A copy of all that the backend has, to which it can fall back.</summary>
    public string CopyOfBackend() => backend.CopyData();

    /// <summary>The game ends, the backend finds an older store, and the game begins again.</summary>
    public void RestartWithBackend(string copy)
    {
        // The old game must be gone before its backend changes, and Start must come after, because
        // it takes the door's backend and the keys from the fixture.
        host.Dispose();
        backend.Restart(copy);
        host = Start();
    }

    /// <summary>Its keys stay.</summary>
    public void LoseBackendStore() => backend.Backend.Transact(static store =>
    {
        // A table's name cannot be a query parameter, so it is joined into the text itself instead
        // of being an argument of the formattable string.
        foreach (var table in (string[])["player", "session", "coin_post", "document", "document_version", "document_post"])
            store.Run(System.Runtime.CompilerServices.FormattableStringFactory.Create("delete from " + table));
        return 0;
    });

    public string FileOf(string record, string ending = "") => Path.Combine(folder, $"Lorvane_enc{record}{ending}.bin");

    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            host.Step(0.1f);
            FirstQuestions.Answer();
        }
    }

    public void StepUntil(Func<bool> condition, string what)
    {
        // Two minutes of real time, not of game time; on failure the last entries and requests
        // show where it got stuck.
        var patience = DateTime.UtcNow.AddMinutes(2);
        while (!condition())
        {
            Assert.True(DateTime.UtcNow < patience, $"Waited in vain until {what}\n{string.Join('\n', Entries.TakeLast(30))}\n{string.Join('\n', Sent.TakeLast(30))}");
            Step();
            Thread.Sleep(1);
        }
    }

    public void WakeUp() => host.WakeUp(60);

    /// <summary>What was not written is gone.</summary>
    public void KillAndRestart()
    {
        host.Dispose();
        host = Start();
    }

    public void Dispose()
    {
        // The game goes first, while the backend it may still be talking to is there; the folder
        // goes last, when neither uses it.
        host.Dispose();
        NetworkDoor.Handler = new RealNetwork();
        backend.Dispose();
        Log.Sink = sink;
        Application.DataFolder = dataFolder;
        CurrentTimeService.DeviceTime = TimeProvider.System;
        TestFolder.Remove(folder);
    }

    private Host Start()
    {
        Application.DataFolder = folder;
        var started = new Host(new HeadlessWindow());
        GameContent.Open();
        // The door and the keys are set before the first scene is loaded and no frame runs in
        // here, so a test can still swap services before the new game's first step.
        NetworkDoor.Handler = new BackendDoor(backend.Backend) { InStep = true, Weather = OnTheWay };
        (DeploymentSettings.Inst.requestSigningKey, DeploymentSettings.Inst.serverPublicKey) = (backend.Backend.Keys.SigningKey, backend.Backend.Keys.PublicKeyXml);
        SceneManager.Load("BlackScreen");
        return started;
    }

    private Server.Trouble? OnTheWay(Request request)
    {
        // Noted before Weather is asked, so requests that get lost are listed as well.
        Sent.Add($"{request.Method} {request.Path}");
        return Weather?.Invoke(request);
    }
}
