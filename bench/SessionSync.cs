using Engine;
using Halcyra.Networking;
using Server;
using Tests.Road;

namespace Bench;

/// <summary>How long player and documents take to come into step with the backend inside the program.</summary>
internal static class SessionSync
{
    private const int Rounds = 10;

    public static (double Milliseconds, int Frames) Measure()
    {
        Log.Sink = static _ => { };
        var folder = Application.DataFolder = Directory.CreateTempSubdirectory("lorvane-bench").FullName;
        try
        {
            using var backend = new Backend(new BackendOptions { DataFolder = Path.Combine(folder, "backend") });
            using var host = new Host(new HeadlessWindow());
            StartGame(backend, host);
            return Enumerable.Range(0, Rounds).Select(_ => Sync(host)).Order().ElementAt(Rounds / 2);
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }

    public static void StartGame(Backend backend, Host host)
    {
        GameContent.Open();
        // On one thread, so that a busy machine doesn't count.
        NetworkDoor.Handler = new BackendDoor(backend) { InStep = true };
        (DeploymentSettings.Inst.requestSigningKey, DeploymentSettings.Inst.serverPublicKey) = (backend.Keys.SigningKey, backend.Keys.PublicKeyXml);
        SceneManager.Load("BlackScreen");
        while (!Lorvane.Inst.Exists() || !Lorvane.Inst.isInGame || ZOZNetworkUtil.Inst is not { IsSynced: true, SyncInProgress: false })
            Step(host);
    }

    public static void Step(Host host)
    {
        host.Step(0.05f);
        FirstQuestions.Answer();
        Thread.Sleep(1);
    }

    /// <summary>At the pace of a display, because files are written meanwhile.</summary>
    private static (double, int) Sync(Host host)
    {
        var frames = 0;
        var start = FrameReport.Milliseconds();
        ZOZNetworkUtil.Inst.Sync();
        for (; !ZOZNetworkUtil.Inst.IsSynced; frames++)
        {
            host.Step();
            Thread.Sleep(16);
        }
        return (FrameReport.Milliseconds() - start, frames);
    }
}
