/*
 * Builds a playable island map without a real window and lets tests drive it frame by frame. The
 * constructor sets up the engine, services and saved progress, loads the island scenes and fetches
 * the first island; after that Show brings it up, Tap touches a level and StepUntil waits for the
 * outcome. It replaces global state such as Log.Sink, Lorvane.Inst and Lorvane.savedData, so it
 * must be disposed before another test relies on those.
 */
using System.Collections;
using HomeScreenFlow;

namespace Tests.Home;

/// <summary>The map of the first island with all its services, for a player who has won some levels.</summary>
internal sealed class IslandMap : IDisposable
{
    private readonly Action<LogEntry> sink = Log.Sink;
    private readonly OwnFolder folder = new();
    private readonly HeadlessWindow window = new();
    private readonly Host host;

    public IslandMap(int wonLevels)
    {
        // Set before the host starts so that exceptions during setup are caught too. Other log
        // entries are dropped.
        Log.Sink = entry =>
        {
            if (entry.Type == LogType.Exception)
                Faults.Add(entry.Message);
        };
        host = new Host(window);
        GameContent.Open();
        Locator.Inst.GetRequiredService<IServiceContainer>().AddService<IFlowManager>(new QuietFlow());
        new GameObject("Eye") { Tag = Camera.MainTag }.AddComponent<Camera>().FieldOfView = 20;
        new GameObject("Touches").AddComponent<EventSystem>();
        new GameObject("Globals").AddComponent<LorvaneGlobals>();
        Lorvane.Inst = new GameObject("Game").AddComponent<Lorvane>();
        Locator.Inst.GetRequiredService<IBarrierService>().AfterBarrier = true;
        Lorvane.savedData = new SavedData();
        // Levels count from 1, so with 4 won levels the next one to play is 5. The first alone is
        // marked as streaked, which gives tests one level with a star and others without.
        for (var level = 1; level <= wonLevels; level++)
        {
            var status = Lorvane.savedData.GetOrCreateLevelStatus(0, level);
            status.completed = status.unlockedAnimationPlayed = true;
            status.streaked = level == 1;
        }
        Locator.Inst.GetRequiredService<IBarrierService>().AfterBarrier = true;
        SceneManager.Load("PreOpening/islands", LoadMode.Additive);
        SceneManager.Load("PreOpening/selector", LoadMode.Additive);
        Step(2);
        // Forgets what was logged while the scenes loaded, so Faults speaks about the test's own
        // actions.
        Faults.Clear();
        IslandController.GetIslandController(0, 1, found => Island = found!);
        Step(2);
    }

    public IslandController Island { get; private set; } = null!;

    public List<string> Faults { get; } = [];

    public MokuLevelNode Node(int level) => Island.islandPanel!.GetLevelNode(level)!;

    public void Step(int frames)
    {
        for (var i = 0; i < frames; i++)
            host.Step(1f / 30);
    }

    public void Show()
    {
        Island.Show(null);
        StepUntil(Island.IsIdle);
    }

    public void StepUntil(Func<bool> condition)
    {
        // Asks before it steps, so a condition that already holds costs no frame. 900 frames at
        // 1/30 are 30 seconds of game time, after which the test fails and lists the logged
        // faults.
        for (var patience = 900; !condition(); patience--)
        {
            Assert.True(patience > 0, $"It never happened; {string.Join('\n', Faults)}");
            Step(1);
        }
    }

    public void Tap(MokuLevelNode node)
    {
        // Goes through the main camera and a real click in the window, so it also tests that the
        // level can be hit where it is drawn. A level outside the view can't be tapped this way.
        window.Click(Camera.Main!.WorldToScreen(node.nodeImg!.Transform.Position));
        Step(4);
    }

    public void Dispose()
    {
        // The host goes first, while the sink and the saved data it may still use are in place.
        host.Dispose();
        Log.Sink = sink;
        Lorvane.savedData = null;
        Lorvane.Inst = null;
        folder.Dispose();
    }

    /// <summary>Has nothing to show, so the map is the player's at once.</summary>
    private sealed class QuietFlow : IFlowManager
    {
        /// <summary>
        /// As an iterator it does nothing until the caller takes the first step. That step then
        /// runs the callbacks in order, idle state first, and ends the flow in the same frame.
        /// </summary>
        public IEnumerator DoFlow(FlowConfig config)
        {
            config.SetControllerGameStateToIdle?.Invoke();
            config.InvokeOnIdle?.Invoke();
            config.TryClickLevelNode?.Invoke();
            yield break;
        }
    }
}
