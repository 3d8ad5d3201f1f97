using System.Collections;
using Server;
using Tests.Road;

namespace Tests.App;

/// <summary>The whole way from the first scene into the game, with the services that the game really has.</summary>
public sealed class StartupRoadTests : IDisposable
{
    private readonly Action<LogEntry> sink = Log.Sink;
    private readonly string dataFolder = Application.DataFolder;
    private readonly BackendFixture backend = new();
    private Host host = new(new HeadlessWindow());

    public StartupRoadTests()
    {
        // The players of a new backend are new too.
        Application.DataFolder = backend.NewFolder();
        GameContent.Open();
        // Answers come with the frames, however busy the machine is.
        NetworkDoor.Handler = new BackendDoor(backend.Backend) { InStep = true };
        (DeploymentSettings.Inst.requestSigningKey, DeploymentSettings.Inst.serverPublicKey) = (backend.Backend.Keys.SigningKey, backend.Backend.Keys.PublicKeyXml);
        Log.Sink = static _ => { };
    }

    public enum Fault
    {
        Throws,
        CannotBeMade,
        NeverAnswers,
    }

    private static bool IsInGame => GameObject.Find("Places/Map").Exists();

    /// <summary>By the panel of the first screen, or by a dialog where the game's scene is there already.</summary>
    private static bool IsPlayerAsked => SceneManager.FindComponent<StartupErrorPanel>().Exists()
        || Locator.Inst.GetRequiredService<IGenericDialogManager>().IsShowingDialog;

    public void Dispose()
    {
        host.Dispose();
        NetworkDoor.Handler = new RealNetwork();
        Application.DataFolder = dataFolder;
        backend.Dispose();
        Log.Sink = sink;
    }

    [Fact]
    public void The_first_scene_leads_into_the_game()
    {
        Start();

        Assert.True(IsInGame);
        Assert.False(IsPlayerAsked);
        Assert.Null(SceneManager.Get("BlackScreen"));
        Assert.Equal("PreOpening", SceneManager.ActiveScene.Name);
        Assert.Equal("lorvane_solitaire", Locator.Inst.GetRequiredService<IGameService>().ActiveGame?.GameId);
    }

    [Theory]
    [InlineData(Fault.Throws)]
    [InlineData(Fault.CannotBeMade)]
    [InlineData(Fault.NeverAnswers)]
    public void Whatever_step_fails_the_player_gets_on(Fault fault)
    {
        var steps = LorvaneFactory.BlackScreenSteps(Locator.Inst).Length + LorvaneFactory.MainSceneSteps(Locator.Inst).Length;
        var stuck = new List<int>();
        for (var step = 0; step < steps; step++)
        {
            host.Dispose();
            host = new Host(new HeadlessWindow());
            Break(step, fault);
            Start(rest: 0);
            if (!IsInGame && !IsPlayerAsked)
                stuck.Add(step);
        }

        Assert.Equal("", string.Join(" ", stuck));
    }

    [Fact]
    public void Who_has_no_place_for_further_content_plays_without_it()
    {
        File.WriteAllText(Application.CacheFolder, "");
        Start();

        Assert.True(IsInGame);
        Assert.False(IsPlayerAsked);
    }

    [Fact]
    public void Who_has_no_game_to_play_on_with_can_only_begin_again()
    {
        Break(0, Fault.CannotBeMade);
        Start();
        for (var frame = 0; frame < 20; frame++)
            host.Step(0.1f);

        Assert.False(IsInGame);
        Assert.Single(GameObject.Find("Messages")!.GetComponentsInChildren<BetterButton>());
    }

    [Fact]
    public void The_welcome_picture_follows_the_configuration()
    {
        foreach (var theme in Resources.Load<SplashScreenConfigDb>("tables/splashScreenConfigDb").splashScreenConfigs)
            theme.minLevelRequirement = 0;
        SceneManager.Load("BlackScreen");
        for (var frame = 0; frame < 600 && GameObject.Find("theme") is null; frame++)
            host.Step(0.1f);
        Resources.Unload<SplashScreenConfigDb>("tables/splashScreenConfigDb");

        Assert.Equal("welcome/sunset", GameObject.Find("theme")?.GetComponent<Image>()?.Sprite?.Name);
        Assert.Equal("sunset", Locator.Inst.GetRequiredService<ISplashScreenConfigController>().SavedData.Id);
    }

    [Fact]
    public void A_restart_begins_again_with_new_services()
    {
        Start();
        var before = Locator.Inst.GetRequiredService<StartupService>();
        var (boost, theme, handlers) = (Controllers.QuestBoost, GameObject.Find("ThemeMusic"), LorvaneIAPManager.purchaseHandlers.Count);

        Lorvane.RestartApp();
        host.Step();
        Start(false);

        Assert.True(IsInGame);
        Assert.NotSame(before, Locator.Inst.GetRequiredService<StartupService>());
        Assert.NotSame(boost, Controllers.QuestBoost);
        // What has been played to its end would stay silent.
        Assert.NotNull(theme);
        Assert.NotSame(theme, Assert.IsType<GameObject>(GameObject.Find("ThemeMusic")));
        Assert.Equal(handlers, LorvaneIAPManager.purchaseHandlers.Count);
    }

    /// <summary>Templates and tables stay. Whatever one of them holds on to takes its whole scene along, again with each restart.</summary>
    [Fact]
    public void A_restart_leaves_nothing_of_the_old_scenes_in_memory()
    {
        Start();
        var before = Remember();

        Lorvane.RestartApp();
        host.Step();
        Start(false);

        // What other threads were still doing for the old game ends with a few more frames.
        for (var patience = 300; patience > 0 && before.Exists(static old => old.Object.IsAlive); patience--)
        {
            host.Step();
            Thread.Sleep(10);
            GC.Collect();
        }
        Assert.Empty(before.Where(static old => old.Object.IsAlive).Select(static old => old.Name).Distinct());
    }

    /// <summary>The objects of all scenes but the one that survives.</summary>
    private static List<(string Name, WeakReference Object)> Remember() =>
    [
        .. SceneManager.FindComponents<Component>(true).Where(static component => component.GameObject.Scene != SceneManager.Surviving)
            .Select(static old => ($"{old.GetType().Name} {old.Name}", new WeakReference(old))),
    ];

    private static void Break(int step, Fault fault)
    {
        var services = Locator.Inst;
        var black = LorvaneFactory.BlackScreenSteps(services);
        var main = LorvaneFactory.MainSceneSteps(services);
        var (phase, place) = step < black.Length ? (black, step) : (main, step - black.Length);
        phase[place] = () => fault == Fault.CannotBeMade ? throw new ServiceNotAvailableException("gone") : new Broken(fault);
        services.GetRequiredService<IServiceContainer>().AddService(new StartupService(services.GetRequiredService<IUpdateMgrService>(),
            LorvaneFactory.Phase(services, black), LorvaneFactory.Phase(services, main)));
    }

    /// <summary>Runs until the welcome picture has gone or asks the player.</summary>
    /// <param name="rest">Milliseconds a frame for the work on other threads, which the game waits for by its own, faster clock.</param>
    private void Start(bool load = true, int rest = 2)
    {
        if (load)
            SceneManager.Load("BlackScreen");
        for (var frame = 0; frame < 5 || frame < 600 && !IsPlayerAsked && !(IsInGame && SceneManager.Get("BlackScreen") == null); frame++)
        {
            host.Step(0.1f);
            FirstQuestions.Answer();
            Thread.Sleep(rest);
        }
    }

    private sealed class Broken(Fault fault) : StartupStep
    {
        public override IEnumerator RunStep(IStartupServiceBridge startupServiceBridge)
        {
            if (fault == Fault.Throws)
                throw new InvalidOperationException("broken");
            while (true)
                yield return null;
        }
    }
}
