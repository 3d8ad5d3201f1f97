namespace Tests.Road;

/// <summary>Feathers lie under the cards of the levels that the map marks.</summary>
public sealed class HuntRoadTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-hunt").FullName;
    private readonly Watch clock = new(2027, 1, 8);

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void What_lay_under_the_cards_counts()
    {
        RoadPlayer.Reach(60, folder, 3, clock: clock);
        using var player = new RoadPlayer(folder, 3, clock: clock);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        player.Click("event hub button/panel/button");
        player.Click("window/content/ok");
        player.FindBoat<HubEventQuestDisplayView>();
        player.Click("panel/buttons/one");
        player.Click("buttons/go");
        player.HearGuideOut();
        player.BeginLevel();
        player.PlayLevel();
        var found = Services.Of<IHiddenRewardManager>().GetRewardCount(HiddenRewardTypes.ScavengerHuntV2);
        Assert.InRange(found, 1, 3);
        Assert.Equal(found, GoalSyncNamespace.Inst.GetScavengerHuntSpecialEventGoal()!.GetProgress() * 20, 0.01);
        player.ReturnToMap();
        player.AssertContent();
    }
}
