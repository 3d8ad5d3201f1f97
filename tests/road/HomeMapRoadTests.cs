/*
 * Checks that the map behind the last island comes up and stays, whatever delays it: a waiting
 * chest, another screen, the shop, a new day, a wheel or an offer. The constructor saves a game
 * that has got past all islands, and the tests start one or more players from that folder with the
 * same clock. Wins are either played or reported directly with WinUntil, GoOnUntil clicks through
 * what comes up on the way, and AssertAtHome makes the closing check in most tests.
 */
using Server;

namespace Tests.Road;

/// <summary>Somebody who has won all islands and has seen none since the program began: whatever waits for a map finds his.</summary>
public sealed class HomeMapRoadTests : IDisposable
{
    /// <summary>So long a map may take to come: then an island takes its place.</summary>
    private const int Patience = 40 * 60;

    /// <summary>
    /// The order counts: GoOnUntil clicks the first of these it can find and then looks again from
    /// the start.
    /// </summary>
    private static readonly string[] WaysOn = ["buttons/next", "Event Progress/panel/on", "welcome/go", "free/spin", "reward/panel/exit", "content/go"];

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-home").FullName;
    /// <summary>
    /// Handed to each player of a test, so a second start goes on at the time where the first one
    /// stopped.
    /// </summary>
    private readonly SetClock clock = new(new DateTimeOffset(2027, 1, 7, 20, 0, 0, TimeSpan.Zero));

    private static EndOfWorldMainView? Way => Sole<EndOfWorldMainView>.Inst;

    /// <summary>
    /// Runs before each test, as xUnit makes a new instance for it, and leaves the saved game that
    /// the players below start from.
    /// </summary>
    public HomeMapRoadTests() => RoadPlayer.Reach(Islands.LevelBehindAll, folder, 3, clock: clock);

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void AChestThatWaitsAtTheStartCanBeLookedAtForLong()
    {
        // This player only collects wins and is disposed at once; the chest has to be met by the
        // next one, at his start.
        using (RoadPlayer.Return(folder, clock))
            WinUntil(10);
        using var player = new RoadPlayer(folder, 3, clock: clock);
        player.StepUntil("the chest comes", () => player.Find("chest/panel/exit") != null);
        // Waits 40 * 60 = 2400 frames with the chest open, the time after which an island would
        // take the map's place.
        player.Step(Patience);
        player.Click("chest/panel/exit");
        AssertAtHome(player);
    }

    [Fact]
    public void WhoGoesElsewhereBeforeTheMapIsReadyStaysThere()
    {
        using var player = new RoadPlayer(folder, 3, clock: clock);
        // Clicked without waiting for the map, which is the point: the map may become ready later
        // and must not pull him back.
        player.Click("sanctuary button/panel/button");
        player.StepUntil("the animals come", static () => Services.Of<IGameStateMachine>().GetState() == GameStateMachine.State.AnimalSanctuary);
        player.Step(Patience);
        Assert.Equal(GameStateMachine.State.AnimalSanctuary, Services.Of<IGameStateMachine>().GetState());
        player.ComeHome();
        AssertAtHome(player);
    }

    /// <summary>The dog with the treasure moves each night, mostly out of sight.</summary>
    [Fact]
    public void TheMapIsLeftOpenForSomeNights()
    {
        using var player = RoadPlayer.Return(folder, clock);
        for (var night = 0; night < 3; night++)
        {
            player.StepUntil("the evening is quiet", static () => HomeMap.IsFree);
            // Noted before the clock moves, so that a different config afterwards shows that the
            // map has noticed the new day.
            var evening = Way!.EndOfWorldShowConfig;
            clock.Pass(TimeSpan.FromDays(1));
            player.StepUntil("the map greets the new day", () => Way.EndOfWorldShowConfig != evening);
        }
        AssertAtHome(player);
    }

    /// <summary>"Next" leads to the next level, but not while he is in the shop.</summary>
    [Fact]
    public void NothingOpensOverTheShop()
    {
        using var player = RoadPlayer.Return(folder, clock);
        player.WinNextLevel();
        GoOnUntil(player, "the way shows", static () => HomeMap.IsShowing);
        player.Click("panel/counter/buy");
        // For 900 frames the next level has every chance to open over the shop; it may come only
        // once the shop is closed.
        player.Step(15 * 60);
        Assert.False(RoadPlayer.IsBeforeLevel);
        player.Click("Shop/panel/close");
        player.StepUntil("the next level is offered", static () => RoadPlayer.IsBeforeLevel);
        player.AssertContent();
    }

    /// <summary>Its wheel is a screen of its own, from which the map comes back.</summary>
    [Fact]
    public void AMilestoneWithAWheelLeadsOnToTheNextLevel()
    {
        using (RoadPlayer.Return(folder, clock))
        {
            // Reports levels 0 to 18, which makes 19 wins; the one played below is the twentieth,
            // hence the index of 20 at the end.
            WinUntil(19);
            Services.Of<IEndOfWorldManager>().ReportRewardCollected(0);
        }
        using var player = RoadPlayer.Return(folder, clock);
        player.WinNextLevel();
        // Three waits in a row, because the wheel must first be seen: "it has gone" would already
        // be true before it came.
        GoOnUntil(player, "the wheel comes", static () => WheelV2MainView.Inst.Exists());
        GoOnUntil(player, "the wheel has gone", static () => !WheelV2MainView.Inst.Exists());
        GoOnUntil(player, "the next level is offered", static () => RoadPlayer.IsBeforeLevel);
        Assert.Equal(20, Lorvane.Inst!.EndOfWorldLevelIndex);
        player.ComeHome();
        AssertAtHome(player);
    }

    [Fact]
    public void AnOfferWaitsForItsPictures()
    {
        const string offer = "sale-back-1";
        using var player = RoadPlayer.Return(folder, clock);
        player.StepUntil("nothing lies over the map", static () => HomeMap.IsFree);
        player.TakesOffers = true;
        var (campaigns, announcement) = (DIPSCfg.Inst!, AnnouncementCfgCollection.Inst.GetAnnouncementCfgById(offer)!);
        // The campaigns belong to a shared object, so the usual ones are kept and put back in the
        // finally block.
        var usual = campaigns.campaigns;
        try
        {
            campaigns.campaigns = [new() { campaignId = offer, triggers = [DIPSTriggerType.END_OF_WORLD_MAP_LOAD], popupType = DIPSPopupType.ANNOUNCEMENT, popupId = offer }];
            (announcement.imageDownloadCount, announcement.imageDownloadOrErrorCount) = (1, 1);
            // Proves that the campaign was triggered, so an announcement that is not showing is
            // waiting and has not simply been left out.
            Assert.NotNull(campaigns.Trigger(DIPSTriggerType.END_OF_WORLD_MAP_LOAD, ignoreGlobalCooldown: true)?.coroutine);
            player.Step(60);
            Assert.False(AnnouncementController.Inst!.IsShowing());
        }
        finally
        {
            (announcement.imageDownloadCount, announcement.imageDownloadOrErrorCount) = (0, 0);
            // With the counts back at 0 the offer gets 60 frames to appear while its campaign is
            // still in place; only then do the usual ones return.
            player.Step(60);
            campaigns.campaigns = usual;
        }
        Assert.True(AnnouncementController.Inst.IsShowing());
    }

    private static void WinUntil(int levels)
    {
        // Counts from 0, so WinUntil(10) reports levels 0 to 9 as won, without playing them.
        for (var level = 0; level < levels; level++)
            EndOfWorldSyncNamespace.Inst.ReportLevelPlayed(level, true, false, false);
    }

    /// <summary>
    /// The condition does the work itself: it looks, clicks one way on or presses Escape before
    /// something for sale, and lets 15 frames pass before the next look.
    /// </summary>
    private static void GoOnUntil(RoadPlayer player, string what, Func<bool> condition) => player.StepUntil(what, () =>
    {
        // Asked before anything is clicked, so that it does not click past the screen it was
        // waiting for.
        if (condition())
            return true;
        if (WaysOn.Select(player.Find).FirstOrDefault(static button => button != null) is { } way)
            player.Click(way);
        else if (player.Find("buy/button") != null)
            player.PressBack();
        player.Step(15);
        return false;
    });

    /// <summary>No island has come, and the way goes on.</summary>
    private static void AssertAtHome(RoadPlayer player)
    {
        // A free map is not enough: there must be no island controller, and a level must still be
        // on offer from here.
        player.StepUntil("the map is his", static () => HomeMap.IsFree);
        Assert.False(IslandController.CurrentController.Exists());
        player.ChooseLevel();
        player.HearGuideOut();
        player.StepUntil("a level can begin", static () => RoadPlayer.IsBeforeLevel);
        player.AssertContent();
    }
}
