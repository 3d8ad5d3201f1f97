/*
 * Walks the boss track from the map button to its end, with won and lost levels, hearts that run
 * out, and an event that ends during a game. The constructor brings a player to the needed level;
 * Visit then opens the program on that folder, and a second Visit stands for a restart. Open waits
 * until IsFree has cleared whatever lies over the track, Play runs the current level and returns
 * to it, and SkipTo reports wins without playing them. The tests share one clock that they move by
 * hand, and met collects the windows that IsFree put away.
 */
using GenericScrollableBackground;

namespace Tests.Road;

/// <summary>The boss track, from its button on the map to the chest behind the last boss.</summary>
public sealed class BossTrackRoadTests : IDisposable
{
    private const string Enter = "boss track button/panel/button";
    private const string Exit = "Boss Track/panel/exit";
    private const string Understood = "standard/panel/window/content/buttons/ok";

    /// <summary>
    /// Nodes are counted from 0, so these are the tenth, twentieth and thirtieth level.
    /// </summary>
    private static readonly int[] Bosses = [9, 19, 29];

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-bosses").FullName;
    private readonly SetClock clock = new(new DateTimeOffset(2026, 12, 28, 18, 0, 0, TimeSpan.Zero));

    /// <summary>What lay over the track and was put away.</summary>
    private readonly HashSet<string> met = [];

    public BossTrackRoadTests() => RoadPlayer.Reach(RoadPlayer.Wherever(80), folder, 3, clock: clock);

    private static IVidoruvurevSyncNamespace Track => VidoruvurevSyncNamespace.Inst;

    private static string Title => Services.Of<IVidoruvurevEventDataProvider>().GetLevelTitle();

    private static int Gems => StoreInventory.Inst.GetInventoryCountForRewardType(RewardType.GEM);

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void BossesFallAndTheLastOneLeavesAChest()
    {
        using var player = Visit();
        Open(player);
        Play(player, true);
        Assert.Equal((1, 5), (Track.CurrentLevelNode, Track.CurrentLivesRemaining));
        foreach (var boss in Bosses)
        {
            // SkipTo stops with the boss as the current node, so Play fights him and nobody before
            // him.
            SkipTo(player, boss);
            Assert.Equal(VidoruvurevLevelType.Boss, Services.Of<IVidoruvurevEventDataProvider>().GetCurrentLevelType());
            Play(player, true);
            // After the win the node behind the last note shown must not have its notes up
            // already.
            Assert.DoesNotContain(SceneManager.FindComponents<VidoruvurevLevelNode>(),
                static node => node.LevelIndex == Track.LastNodeNoteShown + 1 && node.notesGO!.ActiveInHierarchy);
        }
        Assert.Superset(new HashSet<string> { "Introductions/pictures", "Boss Track Dialogs/letter", "Rewards/single", "Rewards/chest" }, met);
        player.StepUntil("the button goes", () => RoadPlayer.IsOnMap && player.Find(Enter) == null);
        Assert.Equal(0, RoadPlayer.BackButtonPauses);
        player.AssertContent();
    }

    [Fact]
    public void LostHeartsComeBackWithTimeOrForGems()
    {
        using var player = Visit();
        Open(player);
        SkipTo(player, 1);
        // Stops at one heart, so that the lost level below takes the last: with 5 hearts, four are
        // removed here.
        for (var life = Track.MaxLives; life > 1; life--)
            Track.DecrementCurrentLivesRemaining();
        Play(player, false);
        Assert.Equal((1, 0), (Track.CurrentLevelNode, Track.CurrentLivesRemaining));
        StoreInventory.Inst.ApplyGemDelta(3, "test", true);
        var coins = RoadPlayer.Coins;
        ClickLevel(player);
        player.StepUntil("hearts are offered", () => player.Find("No Hearts/panel/window/content/buy") != null);
        clock.Pass(TimeSpan.FromMinutes(61));
        player.StepUntil("the hearts are back", static () => Track.CurrentLivesRemaining == Track.MaxLives);
        // The offer is still open though time has refilled the hearts. The click has to close it
        // and take nothing.
        player.Click("No Hearts/panel/window/content/buy");
        player.StepUntil("nobody sells what is there", () => player.Find(Exit) != null);
        Assert.Equal(coins, RoadPlayer.Coins);

        for (var life = Track.MaxLives; life > 0; life--)
            Track.DecrementCurrentLivesRemaining();
        ClickLevel(player);
        player.Click("No Hearts/panel/window/content/buy", 3);
        player.StepUntil("the hearts have flown", () => player.Find(Exit) != null);
        // Three gems were given and one is left, so the hearts cost 2 gems in this purchase, and
        // the click on the outdated offer cost none. Coins stay untouched throughout.
        Assert.Equal((coins, 1, Track.MaxLives), (RoadPlayer.Coins, Gems, Track.CurrentLivesRemaining));
        player.CloseWindow();
        player.AssertContent();
    }

    /// <summary>He knows the way, and his marker still falls.</summary>
    [Fact]
    public void ATapWhileTheTrackOpensCounts()
    {
        using var player = Visit();
        Open(player);
        Leave(player);
        player.Click(Enter);
        ClickLevel(player);
        // Proves that the tap really came while the track was still opening; otherwise the test
        // would show nothing new.
        Assert.False(Services.Of<IScrollableBackgroundManager>().GetMainViewInstance!.IsShowFlowFinished);
        player.StepUntil("the level is offered", static () => RoadPlayer.IsBeforeLevel);
        player.ComeHome();
        player.AssertContent();
    }

    [Fact]
    public void AGameOutlastsItsEvent()
    {
        using var player = Visit();
        Open(player);
        ClickLevel(player);
        player.HearGuideOut();
        player.BeginLevel();
        clock.Pass(TimeSpan.FromDays(8));
        player.StepUntil("the end is told", () =>
        {
            // The guide may be talking when the event ends, so he is followed on at each step
            // until the message can be found.
            player.FollowGuideOn();
            return player.Find(Understood) != null;
        });
        player.Click(Understood);
        player.WinCardByCard(secondsBetween: 1);
        player.Click("window/close");
        // IsFree is called here for what it does, putting away windows on the way back. It must
        // answer no, since the track is gone.
        player.StepUntil("the island comes back", () => !IsFree(player) && RoadPlayer.IsOnMap && player.Find(Enter) == null);
        Assert.Equal(0, RoadPlayer.BackButtonPauses);
        player.AssertContent();
    }

    /// <summary>The window is closed after "Play", before the cards lie.</summary>
    [Fact]
    public void AGameThatNeverBeganCostsNoHeart()
    {
        using (var player = Visit())
        {
            Open(player);
            ClickLevel(player);
            player.HearGuideOut();
            player.Click("play/button");
            // The program ends once the start has been noted and before the table is ready. The
            // next visit must find all hearts.
            player.StepUntil("the player leaves for the level", static () => Track.GetLevelStatusData(0) is { timesStarted: > 0 });
        }
        using var later = Visit();
        Assert.Equal(Track.MaxLives, Track.CurrentLivesRemaining);
    }

    private void Open(RoadPlayer player)
    {
        player.Click(Enter, 3);
        player.StepUntil("the track can be played", () => IsFree(player));
    }

    private static void Leave(RoadPlayer player)
    {
        player.Click(Exit, 2);
        player.StepUntil("the island comes back", static () => RoadPlayer.IsOnMap);
        player.Step(60);
        Assert.Equal(0, RoadPlayer.BackButtonPauses);
    }

    /// <summary>Letters are read, and what is explained or won is put away.</summary>
    private bool IsFree(RoadPlayer player)
    {
        // The last path also matches the exit of the track itself, which is left out by its name,
        // or the track would be closed here. Of a window's name the first two parts are kept, so
        // "Rewards/chest/..." is remembered as "Rewards/chest".
        foreach (var past in new[] { "Introduction/panel/window/content/ok", "Letter/panel/shade", "panel/exit" })
            if (player.Find(past) is { } button && RoadPlayer.NameOf(button) is var name && !name.EndsWith(Exit))
            {
                met.Add(string.Join('/', name.Split('/')[..2]));
                player.Click(button);
            }
        return player.Find(Exit) != null && Services.Of<IVidoruvurevStateHandler>().IsMainViewRoutineFinished
            && Services.Of<IScrollableBackgroundManager>().GetMainViewInstance?.IsShowFlowFinished == true;
    }

    private void Play(RoadPlayer player, bool wins)
    {
        var title = Title;
        ClickLevel(player);
        player.HearGuideOut();
        player.BeginLevel();
        // The title must stay that of the level being played, here and after the last card, until
        // the results are closed.
        Assert.Equal(title, Title);
        if (wins)
            player.WinCardByCard(secondsBetween: 1);
        else
        {
            player.WasteStock();
            player.PlayLevel();
        }
        Assert.Equal(title, Title);
        player.Click("window/close");
        player.StepUntil("the track comes back, or the island after the last level", () => IsFree(player) || RoadPlayer.IsOnMap);
    }

    private static void ClickLevel(RoadPlayer player) =>
        player.Click($"level {Track.CurrentLevelNode % 10 + 1}/{(Track.CurrentLevelNode % 5 == 4 ? "Boss" : "Level")}(Clone)");

    /// <summary>The levels between are won as the table would report it.</summary>
    private void SkipTo(RoadPlayer player, int level)
    {
        // The track must be open when this is called. It is left first and opened again at the
        // end, so that it is shown with the new progress.
        Leave(player);
        while (Track.CurrentLevelNode < level)
        {
            Services.Of<IVidoruvurevManager>().ReportLevelStarted();
            Services.Of<IVidoruvurevManager>().ReportLevelPlayed(true, true, true);
        }
        Open(player);
    }

    private RoadPlayer Visit()
    {
        var player = new RoadPlayer(folder, 3, clock: clock) { Frame = 0.04f };
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        player.StepUntil("the track is open", () => player.Find(Enter) != null);
        return player;
    }
}
