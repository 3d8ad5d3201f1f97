namespace Tests.Road;

/// <summary>The reef's last weekend, on which its levels can be played for more than one entry.</summary>
public sealed class StakesRoadTests : IDisposable
{
    private const string Stake = "panel/buttons/stake";
    private const string Play = "panel/buttons/play";
    private const string Collect = "panel/buttons/collect";

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-stakes").FullName;
    private readonly SetClock clock = new(new DateTimeOffset(2027, 1, 15, 18, 0, 0, TimeSpan.Zero));

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void ThreeEntriesArePaidForThreeTimesThePoints()
    {
        RoadPlayer.Reach(60, folder, 3, clock: clock);
        using (var friday = Enter())
        {
            Assert.Null(friday.Find(Stake));
            friday.AssertContent();
        }
        clock.Now += TimeSpan.FromDays(1);
        using var player = Enter();
        player.Click(Stake);
        player.Click("place/window/close");
        player.Click(Play);
        player.StepUntil("the level can be begun", static () => RoadPlayer.IsBeforeLevel);
        player.Click("meter/up/on");
        player.Click("meter/up/on", 3);
        player.StepUntil("there is no more than three", () => player.Find("meter/up/on") == null);
        player.Click("meter/down/on");
        player.Click("meter/up/on");
        var coins = RoadPlayer.Coins;
        player.BeginLevel();
        Assert.Equal(coins - 3 * Lorvane.Inst!.EntryCost, RoadPlayer.Coins);
        player.AssertContent();
    }

    private RoadPlayer Enter()
    {
        var player = RoadPlayer.Return(folder, clock);
        player.Click("season button/panel/button");
        player.StepUntil("the reef can be touched", () => player.Find(Collect) != null || player.Find(Play) != null);
        player.Step(60);
        player.StepUntil("the guide has explained it", () => !RoadPlayer.IsGuideExplaining && (player.Find(Collect) != null || player.Find(Play) != null));
        if (player.Find(Collect) != null)
        {
            player.Click(Collect);
            player.Click("reward/panel/exit");
        }
        player.StepUntil("a level can be played", () => player.Find(Play) != null);
        return player;
    }
}
