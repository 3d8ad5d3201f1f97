namespace Tests.Road;

/// <summary>Who has lost a level and wants it again gets it, also past the events.</summary>
public sealed class RetryRoadTests : IDisposable
{
    private const int Level = 40;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-retry").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void RetryLeadsIntoTheSameLevelThoughNobodyVisitsThePiggyBank()
    {
        // What somebody else was shown before doesn't count. Whoever began on the beach is shown no piggy bank on his way.
        using (RoadPlayer.AtLevel(Level, folder, 3, beach: false))
            Services.Of<IPiggyBankFeatureConfig>().SetCanShowHudFtueOnIsland(true);
        using var player = RoadPlayer.Return(folder);
        player.ChooseLevel();
        player.HearGuideOut();
        LoseAndRetry(player);
        player.StepUntil("the map shows that there is a piggy bank now", static () => RoadPlayer.IsOnMap && PiggyBankHUDIconView.Inst!.WillShowFtue());
        player.Step(60);
        player.ChooseLevel();
        for (var i = 0; i < 2; i++)
        {
            LoseAndRetry(player);
            player.StepUntil("the level can begin again", () => player.Find("play/button") != null);
            Assert.Equal(Level, Lorvane.currentLevelText);
        }
        player.AssertContent();
    }

    private static void LoseAndRetry(RoadPlayer player)
    {
        player.BeginLevel();
        player.HearLessonsOut();
        player.WasteStock();
        player.PlayLevel();
        Assert.False(LorvaneResults.Inst!.wonLastGame);
        // The guide stands before them.
        Assert.Null(LorvaneResults.Inst.GetComponent<Canvas>()!.RaisedTo);
        player.Click("buttons/retry");
        player.Click("Event Progress/panel/on");
    }
}
