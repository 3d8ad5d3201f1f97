namespace Tests.Road;

/// <summary>An island's last level is won, and the next one waits on another island, however the results are left.</summary>
public sealed class IslandEndRoadTests : IDisposable
{
    private const int Last = 30;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-island").FullName;

    /// <summary>A Monday: there is a task to choose.</summary>
    private readonly Watch clock = new(2026, 12, 28);

    public void Dispose() => TestFolder.Remove(folder);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheCrossLeadsToTheNextIslandAsNextDoes(bool closesProgram)
    {
        var player = RoadPlayer.AtLevel(Last, folder, 3);
        try
        {
            player.WinNextLevel();
            player.StepUntil("the results can be closed", () => player.Find("window/close") != null);
            if (closesProgram)
            {
                player.Dispose();
                player = new RoadPlayer(folder, 3);
            }
            else
                player.ReturnToMap();
            player.StepUntil("the next level can be chosen", static () => RoadPlayer.IsOnMap && IslandController.CurrentController!.GetCurrentLevel()?.LevelNum == Last + 1);
        }
        finally
        {
            player.Dispose();
        }
    }

    /// <param name="way">From the results.</param>
    /// <param name="on">From the events behind them: to the map, or to the next level of one.</param>
    [Theory]
    [InlineData("window/close", "Event Progress/panel/on")]
    [InlineData("buttons/next", "Event Progress/panel/on")]
    [InlineData("buttons/retry", "Event Progress/panel/on")]
    [InlineData("window/close", "buttons/continue")]
    [InlineData("buttons/next", "buttons/continue")]
    public void TheIslandIsCelebratedOnceWhereverHeGoes(string way, string on)
    {
        RoadPlayer.Reach(Last, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        player.JoinEvent();
        player.WinNextLevel();
        player.Click(way);
        player.Click(on);
        Assert.Equal(1, player.CountCelebrations());
        Assert.True(RoadPlayer.IsOnMap || RoadPlayer.IsBeforeLevel, player.Describe());
        player.AssertContent();
    }
}
