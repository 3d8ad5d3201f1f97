/*
 * Plays a feather hunt in the whole program: what is found under the cards, which levels count,
 * how the boat looks over the table, and how the map leads to marked levels when there is no hub.
 * The tests start at level 60 on a day when the hunt is open, and most join it through
 * RoadPlayer.Join. BeginHunt goes on from there into a marked level. What they expect is read from
 * the game's services and goals as well as from the screen.
 */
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
        using var player = BeginHunt();
        player.WinLevel();
        var found = Services.Of<IHiddenRewardManager>().GetRewardCount(HiddenRewardTypes.ScavengerHuntV2);
        // How many lie there is left to chance within these bounds, so the next line compares with
        // what was found. Progress is a share of 20: three feathers give 0.15, and 0.15 times 20
        // is 3 again.
        Assert.InRange(found, 1, 3);
        Assert.Equal(found, GoalSyncNamespace.Inst.GetScavengerHuntSpecialEventGoal()!.GetProgress() * 20, 0.01);
        // Whoever closes the window over the results is not sent there again.
        Assert.False(Services.Of<IEventLevelService>().IsLevelEligibleForEventProgress(Lorvane.Inst!.GetCurrentTrackAndLevel()));
        player.ReturnToMap();
        player.AssertContent();
    }

    /// <summary>A hunt leaves only marked levels to events. Whoever plays another one still comes closer to the season's portrait.</summary>
    [Fact]
    public void Every_win_counts_for_the_season()
    {
        using var player = RoadPlayer.Join<HubEventQuestDisplayView>(60, folder, clock);
        player.ComeHome();
        // Looks for a level that was completed before and isn't marked by the hunt. A node without
        // a status counts as not completed and is passed over.
        player.Click(SceneManager.FindComponents<MokuLevelNode>().First(static node => Lorvane.Inst!.GetOrCreateILevelStatus(Lorvane.TrackId, node.LevelNum)?.Completed == true
            && !Services.Of<IEventLevelService>().IsLevelEligibleForEventProgress(Lorvane.TrackId, node.LevelNum)));
        player.BeginLevel();
        player.WinLevel();
        Assert.Equal(1, GoalSyncNamespace.Inst.GetGoalForId("winter-wins")!.Current);
        player.ReturnToMap();
        player.AssertContent();
    }

    [Fact]
    public void Its_boat_comes_whole_and_without_buttons_over_the_table()
    {
        using var player = BeginHunt();
        player.WaitForTable();
        // Fills the goal of 20 in the middle of a game. That is when the boat would have a reward
        // to offer, so the hidden button below is put to a real test.
        GoalSpecialEventData.AddToProgressForGoal(GoalDataDB.Inst!.specialEventGoals.First(static goal => goal.id == "hunt270108feathers"), 20);
        player.Click("quest/panel/plate");
        player.Step(60);
        var boat = Assert.Single(SceneManager.FindComponents<HubEventQuestDisplayView>());
        Assert.False(boat.CollectButton!.ActiveInHierarchy);
        // Only the height is checked: the lower corner must lie above the bottom edge, and the
        // upper one below the top.
        var (low, high) = ScreenSpace.CornersOf((RectTransform)boat.Transform);
        Assert.True(low.y > 0 && high.y < Screen.Height, $"It reaches from {low} to {high}.");
        // Nor does it complain when the program ends under it.
        player.Crash();
        player.AssertContent();
    }

    [Fact]
    public void Without_a_hub_a_button_leads_to_the_marked_levels() => RoadPlayer.PlayWithoutHub(60, folder, clock, static player =>
    {
        // Without a hub there is no boat on which to join, so the goal is activated directly.
        GoalSyncNamespace.Inst.ActivateSpecialEventOptInGoal("hunt270108feathers");
        var marker = Services.Of<IPlayerMarkerController>();
        var start = marker.CurrentLevelNode!.LevelNum;
        player.Click("hunt button/panel/button");
        // The marker must have landed as well as left its place, or the level read below could be
        // one on its way.
        player.StepUntil("the marker stands elsewhere", () => RoadPlayer.IsOnMap && !marker.IsMarkerJumping() && marker.CurrentLevelNode?.LevelNum != start);
        Assert.Contains(new EventLevelLocation(PlayfieldDataDB.MAIN_TRACK_ID, marker.CurrentLevelNode!.LevelNum),
            Services.Of<IEventLevelService>().GetAllCurrentEventLevelsForActiveSpecialEvent()!);
        player.AssertContent();
    });

    /// <summary>
    /// Comes back with the table of a marked level begun. Hearing the guide out comes before the
    /// start, since he speaks first. The caller disposes the player.
    /// </summary>
    private RoadPlayer BeginHunt()
    {
        var player = RoadPlayer.Join<HubEventQuestDisplayView>(60, folder, clock);
        player.Click("buttons/go");
        player.HearGuideOut();
        player.BeginLevel();
        return player;
    }
}
