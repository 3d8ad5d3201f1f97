using System.Data.Common;
using Engine;
using Halcyra.Networking;
using Server;

namespace Desktop;

/// <summary>The server that the game talks to: the one inside the program, or another that the player names.</summary>
internal sealed class EmbeddedBackend : IDisposable
{
    private readonly Uri? other;
    private readonly Task<Backend?> backend;

    private EmbeddedBackend(Uri? other, TimeProvider? clock)
    {
        this.other = other;
        // Making keys and opening the store take a while, and the window need not wait for it.
        backend = Task.Run(() => other == null ? Create(clock ?? TimeProvider.System) : null);
    }

    private static string Folder => Path.Combine(Application.DataFolder, "backend");

    public static EmbeddedBackend Start(Uri? other, TimeProvider? clock = null) => new(other, clock);

    /// <summary>Shows the game its way there. Comes before the first scene, and after the content is open.</summary>
    /// <param name="inStep">Replies come by frames instead of by the clock.</param>
    public void Connect(bool inStep = false)
    {
        if (backend.GetAwaiter().GetResult() is { } own)
        {
            NetworkDoor.Handler = new BackendDoor(own) { InStep = inStep };
            Trust(own.Keys);
            DeploymentSettings.Inst.hasOwnBackend = true;
            return;
        }
        NetworkDoor.Handler = new RealNetwork(other!.Host);
        // Who plays against another server keeps a copy of its keys here.
        Directory.CreateDirectory(Folder);
        using var keys = BackendKeys.Open(Folder);
        Trust(keys);
        PointTo(other);
    }

    public void Dispose() => backend.GetAwaiter().GetResult()?.Dispose();

    private static Backend Create(TimeProvider clock)
    {
        var configuration = Path.Combine(Resources.Folder, "backend");
        try
        {
            return new Backend(new BackendOptions
            {
                DataFolder = Folder,
                ConfigurationFolder = configuration,
                TablesFolder = Path.Combine(Resources.Folder, "data", "tables"),
                FilesFolder = Path.Combine(configuration, "files"),
                BundlesFolder = Path.Combine(Resources.BuiltFolder, "bundles"),
                Time = clock,
            });
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or DbException or InvalidDataException)
        {
            throw new ComplaintException($"The game cannot keep its progress in {Folder}: {e.Message}", e);
        }
    }

    private static void Trust(BackendKeys keys)
    {
        var settings = DeploymentSettings.Inst;
        settings.requestSigningKey = keys.SigningKey;
        settings.serverPublicKey = keys.PublicKeyXml;
    }

    private static void PointTo(Uri server)
    {
        var settings = DeploymentSettings.Inst;
        settings.backend = settings.backendDev = server.GetLeftPart(UriPartial.Authority);
        settings.contentHost = settings.backend + new Uri(settings.contentHost).AbsolutePath;
        settings.analytics = settings.analyticsDev = settings.backend + new Uri(settings.analytics).AbsolutePath;
        settings.indexService = settings.indexServiceDev = settings.backend + new Uri(settings.indexService).AbsolutePath;
    }
}
