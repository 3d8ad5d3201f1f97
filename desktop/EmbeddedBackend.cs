using System.Data.Common;
using Brontal;
using Engine;
using Halcyra.Networking;
using Server;

namespace Desktop;

/// <summary>The server that the game talks to: the one inside the program, or another that the player names.</summary>
internal sealed class EmbeddedBackend : IDisposable
{
    private readonly Uri? other;

    /// <summary>Making keys and opening the store take a while, and the window need not wait for it.</summary>
    private readonly Lazy<Task<Backend>> own;

    private EmbeddedBackend(Uri? other, TimeProvider? clock, int? seed)
    {
        this.other = other;
        own = new Lazy<Task<Backend>>(() => Task.Run(() => Create(clock ?? TimeProvider.System, seed)));
        if (other == null)
            _ = own.Value;
    }

    private static string Folder => Path.Combine(Application.DataFolder, "backend");

    /// <param name="seed">Fixes whom a player meets who begins now.</param>
    public static EmbeddedBackend Start(Uri? other, TimeProvider? clock = null, int? seed = null) => new(other, clock, seed);

    /// <summary>Shows the game its way there. Comes before the first scene, and after the content is open.</summary>
    /// <param name="inStep">Replies come by frames instead of by the clock.</param>
    public void Connect(bool inStep = false)
    {
        Device.NeedsNetwork = other is { IsLoopback: false };
        if (other == null)
        {
            var backend = own.Value.GetAwaiter().GetResult();
            NetworkDoor.Handler = new BackendDoor(backend) { InStep = inStep };
            backend.Pushed += FirebaseMessaging.Deliver;
            Trust(backend.Keys);
            DeploymentSettings.Inst.hasOwnBackend = true;
            return;
        }
        // What the game's packages report stays inside the program, whoever the player plays with.
        NetworkDoor.Handler = new RealNetwork(other.Host)
        {
            OwnDomain = Backend.Domain, Inside = new(async () => new HttpMessageInvoker(new BackendDoor(await own.Value))),
        };
        // Who plays against another server keeps a copy of its keys here.
        Directory.CreateDirectory(Folder);
        using var keys = BackendKeys.Open(Folder);
        Trust(keys);
        PointTo(other);
    }

    public void Dispose()
    {
        if (own.IsValueCreated)
            own.Value.GetAwaiter().GetResult().Dispose();
    }

    private static Backend Create(TimeProvider clock, int? seed)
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
                // The next start would draw the same ids again.
                NewId = seed is { } first && !Directory.Exists(Folder) ? DrawIds(new Random(first)) : Guid.NewGuid,
            });
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or DbException or InvalidDataException)
        {
            throw new ComplaintException($"The game cannot keep its progress in {Folder}: {e.Message}", e);
        }
    }

    private static Func<Guid> DrawIds(Random chance) => () =>
    {
        var id = new byte[16];
        chance.NextBytes(id);
        return new Guid(id);
    };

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
        // Whether his data may be shared is kept with the player.
        CommonConfig.GetConfig()!.PrivacyHost = settings.backend;
    }
}
