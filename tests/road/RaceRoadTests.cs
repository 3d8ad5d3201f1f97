using static GoalSpecialEventData;

namespace Tests.Road;

/// <summary>A weekend's race, from its boat to its prize.</summary>
public sealed class RaceRoadTests : IDisposable
{
    private const int Level = 50;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-race").FullName;
    /// <summary>The Saturday of a race.</summary>
    private readonly SetClock clock = new(new DateTimeOffset(2027, 1, 2, 18, 0, 0, TimeSpan.Zero));

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void ThreeWinsOpenARaceThatPaysByPlace()
    {
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            player.JoinEvent();
            ReportProgress(ProgressType.WIN_GAMES, 3);
            player.OpenHub();
            player.Click("buttons/enter");
            ReportProgress(ProgressType.WIN_GAMES, 9);
            player.StepUntil("the place is known", static () => Race.LastUpdatedRanked > 0);
            player.Click("place/board");
            player.StepUntil("the standings come", static () => RankedEventLeaderboardView.Inst?.NumOfItems() == 100);
            player.Click("body/portrait");
            player.ComeHome();
            player.OpenHub();
            player.Click("place/board");
            player.StepUntil("the standings come", static () => RankedEventLeaderboardView.Inst?.NumOfItems() == 100);
            player.Click("race/panel/window/close");
            player.StepUntil("the standings go", static () => RankedEventLeaderboardView.Inst == null);
            player.Click("Event Hub/panel/close");
            player.Step(60);
            player.AssertContent();
        }
        clock.Now += TimeSpan.FromDays(3);
        using var later = RoadPlayer.Return(folder, clock);
        later.OpenHub();
        var goods = Goods;
        later.Click("buttons/collect");
        later.StepUntil("the prize is paid", () => Goods != goods);
        later.StepUntil("the boat goes", () => later.Find("Event Hub/panel/close") != null && later.Find("buttons/collect") == null);
        later.StepUntil("the counter shows the coins", static () => VexoHud.Inst!.CurrentlyDisplayedCoins == RoadPlayer.Coins);
        later.AssertContent();
    }

    /// <summary>Neither who never played for it, nor who has fetched his prize without having looked in before.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void NobodyIsCalledToARaceThatIsOver(int wins)
    {
        clock.Now = new DateTimeOffset(2027, 1, 3, 20, 0, 0, TimeSpan.Zero);
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            player.JoinEvent();
            ReportProgress(ProgressType.WIN_GAMES, wins);
        }
        clock.Now += TimeSpan.FromHours(14);
        using var later = RoadPlayer.Return(folder, clock);
        later.OpenHub();
        if (wins > 0)
        {
            later.StepUntil("the boat shows his place, though he never said that he was ready", () => later.Find("place/board") != null);
            later.Click("buttons/collect");
            later.StepUntil("the boat goes", () => later.Find("Event Hub/panel/close") != null && later.Find("buttons/collect") == null);
        }
        later.ComeHome();
        var badges = Services.Of<IBadgeNotificationTracker>();
        Assert.Equal((0, 0), (badges.GetNotificationCount("event_to_be_collected"), badges.GetNotificationCount("quest_badges_event_center")));
    }

    [Fact]
    public void PointsThatGotLostAreSentWithTheNextStart()
    {
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            RoadPlayer.OnTheWay = static request => request.Path.EndsWith("log_score", StringComparison.Ordinal) ? Server.Trouble.NoConnection : null;
            GoalSyncNamespace.Inst.ActivateSpecialEventOptInGoal("ranked270101");
            GoalSyncNamespace.Inst.ActivateSpecialEventOptInGoal("ranked270101" + RankedEventLocalPlayerData.QUALIFIER_SUFFIX);
            ReportProgress(ProgressType.WIN_GAMES, 3);
            ReportProgress(ProgressType.WIN_GAMES, 9);
            player.Step(60);
        }
        using var later = RoadPlayer.Return(folder, clock);
        later.StepUntil("the place is known", static () => Race.HasRankUpdatedFromServerThisSession);
    }

    [Fact]
    public void StandingsComeAsSoonAsTheLineIsBack() => RoadPlayer.PlayWithoutHub(Level, folder, clock, static player =>
    {
        GoalSyncNamespace.Inst.ActivateSpecialEventOptInGoal("ranked270101");
        RoadPlayer.OnTheWay = static _ => Server.Trouble.NoConnection;
        player.Click("race button/panel/button");
        player.StepUntil("the standings open", static () => RankedEventLeaderboardView.Inst != null);
        player.Step(300);
        Assert.Equal(0, RankedEventLeaderboardView.Inst!.NumOfItems());
        RoadPlayer.OnTheWay = null;
        player.StepUntil("the standings come", static () => RankedEventLeaderboardView.Inst?.NumOfItems() > 0);
    });

    [Fact]
    public void WithoutAHubAButtonLeadsToTheStandings() => RoadPlayer.PlayWithoutHub(Level, folder, clock, static player =>
    {
        GoalSyncNamespace.Inst.ActivateSpecialEventOptInGoal("ranked270101");
        player.Click("race button/panel/button");
        player.StepUntil("the standings come", static () => RankedEventLeaderboardView.Inst?.NumOfItems() > 0);
        player.AssertContent();
    });

    private static RankedEventLocalPlayerData Race => PlayerData.GetPlayerData().rankedEventLocalPlayerData;

    private static (long, int) Goods => (RoadPlayer.Coins, StoreInventory.Inst.wildCount.Data);
}
