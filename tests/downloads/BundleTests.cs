/*
 * Takes a bundle from its source text through the build and a backend into the game, and checks
 * what the game keeps, refuses or fetches again. The constructor packs a first bundle, starts a
 * server over the build's output and starts the game; Restart ends that game and starts another
 * over the same data folder, so what was cached can be met again. Requests pass through Line,
 * which can spoil one answer, and then through the backend's door, where OnTheWay notes the path
 * and may refuse the connection. Load steps the game until the bundle manager answers.
 */
using Server;
using Studio;
using Tests.Framework;

namespace Tests.Downloads;

/// <summary>Content that is packed by the studio, served by the backend and used by the game, over several runs of the program.</summary>
public sealed class BundleTests : IDisposable
{
    private const string Bundle = "garden";

    private readonly BackendFixture backend = new();
    private readonly string usualFolder = Application.DataFolder;
    private readonly string workshop;
    private readonly Backend server;
    /// <summary>
    /// The paths of all requests, refused ones included. The list goes on over restarts, so a test
    /// that counts from a certain moment has to clear it first.
    /// </summary>
    private readonly List<string> asked = [];
    private GameHost game;
    private LorvaneSideloadingService service = null!;
    private Line line = null!;
    private bool isOffline;

    public BundleTests()
    {
        // The order matters: the data folder is set before the game starts, and the bundle is
        // packed before the server and the game that want it.
        workshop = backend.NewFolder();
        Application.DataFolder = backend.NewFolder();
        Pack("""<object name="Old tree"><object name="leaf"/></object>""");
        server = new Backend(backend.Backend.Options with { DataFolder = backend.NewFolder(), BundlesFolder = Path.Combine(workshop, "artifacts", "content", "bundles") });
        game = Start();
    }

    private string FetchedFile => Path.Combine(Application.CacheFolder, Bundle);

    public void Dispose()
    {
        // The game ends before the server it talks to, and the data folder is put back last.
        End();
        server.Dispose();
        backend.Dispose();
        Application.DataFolder = usualFolder;
    }

    [Fact]
    public void What_was_fetched_serves_the_next_run_without_network()
    {
        Assert.Equal("Old tree", Load()?.Name);
        Restart(true);
        Assert.Equal("Old tree", Load()?.Name);
    }

    [Fact]
    public void What_a_killed_run_had_begun_to_fetch_goes()
    {
        // The half file is written by hand in place of a killed run. The next run is offline, so
        // no finished download can be what removes it.
        var begun = FetchedFile + ".tmp.part";
        File.WriteAllText(begun, "half");
        Restart(true);
        Assert.False(File.Exists(begun));
    }

    [Fact]
    public void A_newer_version_takes_the_place_of_the_older()
    {
        Assert.Equal("Old tree", Load()?.Name);
        Pack("""<object name="New tree"/>""");
        Restart(false);
        // After the restart the old tree is still in the cache. Loading waits until the new list
        // has made that copy outdated; before that, Load could still bring the old one.
        game.StepUntil(() => !service.IsAssetAvailableAndActiveVersion(Bundle));
        Assert.Equal("New tree", Load()?.Name);
        // The pattern asks for a hyphen after the name, so the fetched file itself isn't counted,
        // and just one file of this kind may be left from the two versions.
        Assert.Single(Directory.GetFiles(Application.CacheFolder, Bundle + "-*"));
    }

    [Fact]
    public void A_damaged_file_is_refused_and_fetched_again()
    {
        Load();
        var sound = File.ReadAllBytes(FetchedFile);
        Restart(false);
        var damaged = sound.ToArray();
        // One bit is turned, thirty bytes before the end. The length stays the same, so the damage
        // shows in the content alone.
        damaged[^30] ^= 1;
        File.WriteAllBytes(FetchedFile, damaged);
        // Cleared so that the request found below must have come after the damage.
        asked.Clear();
        Assert.Equal("Old tree", Load()?.Name);
        Assert.Equal(sound, File.ReadAllBytes(FetchedFile));
        Assert.Contains("/bundles/" + Bundle, asked);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_server_that_stops_in_the_middle_is_asked_again(bool hangsUp)
    {
        // Half of the body comes, though the whole length is promised: of 101 bytes, 50. The first
        // request fails on that and the second gets everything, which makes the two requests
        // counted below.
        line.Break = body => new BrokenStream(body[..(body.Length / 2)], hangsUp);
        Assert.Equal("Old tree", Load()?.Name);
        Assert.Equal(2, asked.Count(static path => path == "/bundles/" + Bundle));
    }

    [Fact]
    public void A_disk_without_room_is_tried_again_until_there_is_some()
    {
        // A folder stands where the part file has to be written, so writing fails as it would on a
        // full disk. Three requests without a result show that the game keeps trying, and the load
        // ends once the folder is gone.
        var obstacle = Directory.CreateDirectory(FetchedFile + DependencyFileCache.TempFileExtension + ".part").FullName;
        GameObject? tree = null;
        JornAssetBundleManager.LoadAssetBundleAs<GameObject>(Bundle, "tree", loaded => tree = loaded);
        game.StepUntil(() => asked.Count(static path => path == "/bundles/" + Bundle) == 3);
        Assert.Null(tree);
        Directory.Delete(obstacle);
        game.StepUntil(() => tree != null);
    }

    [Fact]
    public void Who_gives_up_waiting_keeps_nobody_from_trying_later()
    {
        isOffline = true;
        var isOver = false;
        JornAssetBundleManager.LoadAssetBundle(Bundle, loaded => isOver = loaded == null);
        game.Step(5);
        // Given up while the download can't succeed. The callback must still come, with null, and
        // must leave nothing behind that spoils the Load at the end.
        JornAssetBundleManager.UnloadAssetBundle(Bundle);
        isOffline = false;
        game.StepUntil(() => isOver);
        Assert.Equal("Old tree", Load()?.Name);
    }

    [Fact]
    public void Who_lets_go_of_what_never_came_takes_nothing_from_others_or_from_later()
    {
        Load();
        JornAssetBundleManager.UnloadAssetBundle(Bundle);
        game.StepUntil(() => !service.DownloadsActive);
        // With the asset removed, Load gives null. The unload that follows lets go of something
        // that never came, and the load after the new Start must work all the same.
        service.RemoveAsset(Bundle);
        Assert.Null(Load());
        JornAssetBundleManager.UnloadAssetBundle(Bundle);
        service.Start(true);
        Assert.Equal("Old tree", Load()?.Name);

        // The bundle has no "rose", so this asset ends its wait with nothing. Its Unload must not
        // take away the bundle that the Load above still holds.
        var missing = new GameObject("Missing").AddComponent<LazyAsset>();
        (missing.assetBundleName, missing.resourcePath) = (Bundle, "rose");
        game.StepUntil(() => missing.GetAssetAsync<GameObject>(out _));
        missing.Unload();
        Assert.NotNull(StaticAssetBundleManager.GetAssetBundle(Bundle));
    }

    [Fact]
    public void What_nobody_has_is_not_waited_for_while_something_else_is_held_back()
    {
        game.StepUntil(() => service.IsGameInfoReady);
        // The held bundle keeps the downloads active to the end, as the last line checks. An
        // unknown name must therefore get its null without waiting for them to finish.
        service.PauseOrUnpauseAsset(Bundle, true);
        var isOver = false;
        JornAssetBundleManager.LoadAssetBundle("nowhere", loaded => isOver = loaded == null);
        game.StepUntil(() => isOver);
        Assert.True(service.DownloadsActive);
    }

    [Fact]
    public void A_bundle_that_no_list_names_is_fetched_once_for_all_who_ask_and_again_when_it_is_old()
    {
        var root = backend.NewFolder();
        var served = Path.Combine(Directory.CreateDirectory(Path.Combine(root, "bundles", "12.7.2", "dips", "android")).FullName, Bundle + ".assetbundle");
        File.Copy(Path.Combine(workshop, "artifacts", "content", "bundles", Bundle), served);
        LorvaneGlobals.Inst = new GameObject("Globals").AddComponent<LorvaneGlobals>();
        LorvaneGlobals.Inst.sideLoading_CfgDB = new SideLoading_CfgDB { urlRoot = "file://" + root };
        var manager = new SideLoadingManager(new WebRequestFactory(new NetworkStatusDetector.Config(null)), new LorvaneVexoApp(), new BarrierService());

        // Without a manifest beside the bundle, both callers get null; an empty one is enough for
        // both to get the tree.
        Assert.Equal([null, null], Ask());
        File.WriteAllText(served + ".manifest", "");
        Assert.Equal(["Old tree", "Old tree"], Ask());

        // With the source gone, the bundle can be ready just from the kept copy. Dated eight days
        // back, that copy no longer counts.
        File.Delete(served);
        Assert.True(manager.BundleReady(SideLoadingCategory.DIPS, Bundle));
        File.SetLastWriteTimeUtc(Path.Combine(Application.CacheFolder, "dips", Bundle + ".assetbundle"), DateTime.UtcNow.AddDays(-8));
        Assert.False(manager.BundleReady(SideLoadingCategory.DIPS, Bundle));

        List<string?> Ask()
        {
            var got = new List<string?>();
            // Both requests are made before the game takes a step, so the second comes while the
            // first is still waiting.
            for (var i = 0; i < 2; i++)
                manager.GetBundle(SideLoadingCategory.DIPS, Bundle, bundle => got.Add(bundle?.Load<GameObject>("tree")?.Name));
            game.StepUntil(() => got.Count == 2);
            return got;
        }
    }

    [Theory]
    [InlineData("""<object name="Tree"><Lorvane/></object>""")]
    [InlineData("""<object name="Tree"><object><DownloadProgressTracker/></object></object>""")]
    public void A_bundle_brings_nothing_that_reaches_into_the_game(string template)
    {
        Pack(template);
        Assert.Null(Load());
        Assert.Contains(game.Exceptions, static exception => exception.Contains("A bundle has no use for"));
    }

    [Theory]
    [InlineData("targetName=\"garden\"", "targetName=\"../garden\"")]
    [InlineData("url=\"/garden\"", "url=\"//elsewhere.example/garden\"")]
    [InlineData("appVersion=\"12.7.2\"", "appVersion=\"12.7.1\"")]
    public void A_list_that_is_not_meant_for_this_game_is_not_used(string written, string wrong)
    {
        // Single throws unless exactly one list lies there. Each row spoils one value and leaves
        // the others as they were built.
        var list = Directory.GetFiles(Path.Combine(workshop, "artifacts/content/bundles/Lorvane")).Single();
        File.WriteAllText(list, File.ReadAllText(list).Replace(written, wrong));
        game.StepUntil(() => game.Exceptions.Any(static exception => exception.Contains("Manifest Validation Failed")));
        Assert.Null(service.VexoManifest);
    }

    private GameObject? Load()
    {
        GameObject? template = null;
        // A flag of its own is needed, because null is a valid answer and can't tell whether the
        // callback has come.
        var isOver = false;
        JornAssetBundleManager.LoadAssetBundleAs<GameObject>(Bundle, "tree", loaded => (template, isOver) = (loaded, true));
        game.StepUntil(() => isOver);
        return template;
    }

    private void Pack(string template)
    {
        var folder = Directory.CreateDirectory(Path.Combine(workshop, "content", "bundles", Bundle)).FullName;
        File.WriteAllText(Path.Combine(folder, "tree.xml"), template);
        BundleBuild.Run(new Workplace(workshop), []);
    }

    private GameHost Start()
    {
        var started = new GameHost(services =>
        {
            // The field is read when the service is asked for, not here. It is filled further
            // down, before the first request to the locator, so after a restart the new service is
            // found and not the old one.
            services.AddFactory<ISideloadingService>(_ => service);
        });
        NetworkDoor.Handler = line = new Line(new BackendDoor(server) { InStep = true, Weather = OnTheWay });
        // A short silence limit lets the server that hangs be given up after 0.2 seconds, so that
        // the test needn't wait long for the second try.
        var requests = new WebRequestFactory(new NetworkStatusDetector.Config(new Uri(Backend.Host))) { LongestSilence = TimeSpan.FromSeconds(0.2) };
        service = new LorvaneSideloadingService(requests, new LorvaneVexoApp(), new DesktopPlatform(), UpdateMgr.Inst);
        Locator.Inst.GetRequiredService<ISideloadingService>();
        Locator.Inst.GetRequiredService<IServiceContainer>().AddService<IVexoConfiguration>(
            new VexoConfiguration([new("cdn_url", Backend.Host + "/bundles")]));
        service.Start(true);
        return started;
    }

    private void End()
    {
        // The bundles are unloaded while their game still exists. The real network is put back
        // last, so that later tests don't meet this door.
        JornAssetBundleManager.UnloadAll();
        game.Dispose();
        NetworkDoor.Handler = new RealNetwork();
    }

    private void Restart(bool offline)
    {
        End();
        isOffline = offline;
        game = Start();
    }

    private Trouble? OnTheWay(Request request)
    {
        asked.Add(request.Path);
        return isOffline ? Trouble.NoConnection : null;
    }

    /// <summary>Lets the first bundle come only in part.</summary>
    private sealed class Line(HttpMessageHandler next) : DelegatingHandler(next)
    {
        public Func<byte[], Stream>? Break { get; set; }

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            var answer = await base.SendAsync(request, cancel);
            if (Break is not { } broken || !request.RequestUri!.AbsolutePath.EndsWith(Bundle, StringComparison.Ordinal))
                return answer;
            // Cleared before the body is read, so that the next request for the bundle gets a
            // whole answer.
            Break = null;
            var body = await answer.Content.ReadAsByteArrayAsync(cancel);
            answer.Content = new StreamContent(broken(body));
            // The full length is stated although the stream holds less; by this the receiver can
            // tell that something is missing.
            answer.Content.Headers.ContentLength = body.Length;
            return answer;
        }
    }

    /// <summary>Ends too early, or never.</summary>
    private sealed class BrokenStream(byte[] beginning, bool hangsUp) : MemoryStream(beginning)
    {
        public override async ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancel = default)
        {
            var count = Read(buffer.Span);
            // At the end of the bytes, a server that hangs up returns 0, the usual end of a
            // stream. The other one waits until the reader cancels, which ends the wait with an
            // exception.
            if (count == 0 && !hangsUp)
                await Task.Delay(Timeout.Infinite, cancel);
            return count;
        }
    }
}
