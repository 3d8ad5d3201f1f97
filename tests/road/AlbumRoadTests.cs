/*
 * Checks the album of portraits from the winning of one to its showing on the map, in the profile
 * and to others. Most tests bring a save to some level with RoadPlayer.Reach, open it again, and
 * then either play through the screens or feed progress straight into the quest and album data.
 * Seasons are tested by moving a Watch past the change of month. Visit opens the folder's save and
 * waits for a quiet map, and Progress reads one portrait's state from the album.
 */
namespace Tests.Road;

/// <summary>A portrait is won by playing, announced once, worn, and seen wherever the player is seen.</summary>
public sealed class AlbumRoadTests : IDisposable
{
    private const string Won = "coconut-cove";
    private const string Ok = "New Portrait/panel/window/content/ok";

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-album").FullName;
    private readonly ShortLevels levels = new();

    /// <summary>
    /// Read from the picture on the map's head display and not from the save, so a portrait that
    /// was stored but never drawn is noticed. Single throws unless exactly one such display exists.
    /// </summary>
    private static string? Worn => SceneManager.FindComponents<VexoHud>().Single().userPortraitRoot!.GetComponentInChildren<UserPortraitUIController>()!.GetPicId();

    public void Dispose()
    {
        levels.Dispose();
        TestFolder.Remove(folder);
    }

    [Fact]
    public void AnIslandBringsAPortraitThatCanBeWorn()
    {
        RoadPlayer.Reach(15, folder, 3);
        using (var player = Visit())
        {
            player.ChooseLevel();
            // Has to come before BeginLevel, since it is the next level begun that is shortened.
            levels.ShortenNext();
            player.BeginLevel();
            player.WinLevel();
            player.ReturnToMap();
            player.StepUntil("the next island stands", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
            player.Step(60);
            Assert.True(CollectionSyncNamespace.Inst.GetOrCreateSyncData("island1", false)!.IsComplete(), "The portrait is there before anybody opens the album.");
            player.Click("Coins/panel/menu");
            player.Click("profile/head/about");
            player.Click("content/person/pictures");
            player.StepUntil("the portrait is announced", () => player.Find(Ok) != null);
            player.Step(60);
            // Seen is seen, whichever way he closes it.
            player.PressBack();
            player.StepUntil("the album lies open", () => player.Find("Album/panel/next") != null);
            // Five pages on from where the album opens, the portrait just won can be chosen.
            for (var page = 0; page < 5; page++)
            {
                player.Click("Album/panel/next");
                player.Step(60);
            }
            player.Click("chosen/wear");
            // The first value is what the save holds, the second what the map shows.
            Assert.Equal((Won, Won), (PlayerData.GetPlayerData().picId, Worn));
            player.Click("Album/panel/window/close");
            player.StepUntil("the profile is back", () => player.Find("Profile/panel/window/close") != null);
            player.StepUntil("it shows the new portrait", static () =>
                PlayerProfileView.Inst!.protraitBtnRoot!.GetComponentInChildren<UserPortraitUIController>()!.GetPicId() == Won);
            player.Click("Profile/panel/window/close");
            player.Step(120);
            // A back button that reached the map instead of the open window would have been
            // counted as a pause.
            Assert.Equal(0, RoadPlayer.BackButtonPauses);
            player.AssertContent();
        }
        using (var player = Visit())
        {
            // A new start on the same folder: the portrait is still worn, and no badge announces
            // it again.
            Assert.Equal((Won, false), (Worn, PortraitCollectionData.Inst!.ShouldShowNotificationBadge()));
            player.AssertContent();
        }
    }

    /// <summary>The game was left open over the night in which spring began.</summary>
    [Fact]
    public void TheFirstGameOfASeasonCounts()
    {
        var clock = new Watch(2027, 2, 28);
        RoadPlayer.Reach(15, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        player.ChooseLevel();
        levels.ShortenNext();
        player.BeginLevel();
        // The level begins on 28 February and is won on 1 March, with no restart between. The win
        // must count for spring, whose quest did not run when the level began.
        clock.Pass(TimeSpan.FromDays(1));
        player.WinLevel();
        Assert.Equal(1, GoalSyncNamespace.Inst.GetGoalForId("spring-wins")?.Current);
    }

    [Fact]
    public void OthersHaveWonPortraitsToo()
    {
        RoadPlayer.Reach(15, folder, 3);
        using var player = Visit();
        var other = Server.People.All.First(static one => one.Level == 100);
        PlayerProfileSpawner.SpawnProfile(PlayerProfileShowCfg.Of(null, other.Id, PlayerProfileSource.WorldMap));
        player.StepUntil("the profile comes", () => player.Find("content/person/pictures") != null);
        player.Click("content/person/pictures");
        player.StepUntil("the album lies open", () => player.Find("Album/panel/next") != null);
        var album = Sole<PortraitCollectionUIController>.Inst!;
        // Somebody at level 100 has completed the sixth island and not the seventh, so the album
        // must tell won portraits from open ones.
        Assert.Equal((true, false), (album.IsOtherPlayerGoalComplete("island6"), album.IsOtherPlayerGoalComplete("island7")));
        var (goals, worn) = (CollectionDataDB.Inst!, other.Portrait(RoadPlayer.Evening.GetUtcNow()));
        // Looks through all these lists for the goal whose picture the other player wears, with
        // the gold suffix added where the goal is a gold one. That goal must also be complete in
        // the album, or the player would wear what was never won.
        Assert.Contains(goals.basicProgressGoals.Concat<CollectionGoalBaseData>(goals.conditionalGoals).Concat(goals.daysInARowGoals).Concat(goals.completeLevelsGoals)
            .Concat(goals.allStarGoals).Concat(goals.specialEventGoals).Concat(goals.clubGoals).Concat(goals.chestGoals), goal => goal.imageId + (goal.goldVersion ? PortraitCollectionData.GoldPortaitSuffix : "") == worn && album.IsOtherPlayerGoalComplete(goal.id));
        player.AssertContent();
    }

    /// <summary>Its quest runs beside those of the hub and takes nobody's place there.</summary>
    [Fact]
    public void ASeasonsPortraitIsWonInThatSeason()
    {
        // Late December, when winter's quest runs and spring's must not exist yet.
        var clock = new Watch(2026, 12, 28);
        RoadPlayer.Reach(60, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        var quests = GoalSyncNamespace.Inst;
        player.StepUntil("winter's quest runs", () => quests.GetGoalForId("winter-wins")?.IsActive() == true);
        Assert.Null(quests.GetGoalForId("spring-wins"));
        // Goals in the ALBUM slot are kept out of the list of active special events.
        Assert.DoesNotContain(quests.CheckAndGetActiveSpecialEventGoals(GoalSearchParams.DefaultSearchParams()), static goal => goal.slotId == GoalSlotKeys.ALBUM);
        var winter = GoalDataDB.Inst!.TryGetSpecialEventGoal("winter-wins")!;
        // Adds the whole target at once; the check that follows is what passes the finished quest
        // on to the album.
        GoalSpecialEventData.AddToProgressForGoal(winter, winter.target);
        quests.GoalChecks();
        player.StepUntil("the portrait is there", static () => Progress("winter-wins").IsComplete());
        Assert.True(PortraitCollectionData.Inst!.ShouldShowNotificationBadge());
        // A second check would start the quest anew if a won portrait did not prevent it.
        quests.GoalChecks();
        Assert.False(quests.GetGoalForId("winter-wins")!.IsActive(), "It is won once.");
        player.AssertContent();
    }

    /// <summary>The window is closed before the album has it, and opened again when spring's portraits have taken the place of winter's.</summary>
    [Fact]
    public void WhatWasReachedOnTheLastDayOfASeasonIsGivenInTheNext()
    {
        var clock = new Watch(2027, 2, 28);
        RoadPlayer.Reach(60, folder, 3, clock: clock);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            player.StepUntil("winter's quests run", static () => GoalSyncNamespace.Inst.GetGoalForId("winter-cards")?.IsActive() == true);
            // The number is how much is left to do: winter-wins reaches its target, winter-cards
            // stays one short of it.
            foreach (var (quest, left) in new[] { ("winter-wins", 0), ("winter-cards", 1) })
            {
                var winter = GoalDataDB.Inst!.TryGetSpecialEventGoal(quest)!;
                GoalSpecialEventData.AddToProgressForGoal(winter, winter.target - left);
            }
            // Puts the progress away without GoalChecks, so the album knows nothing of it yet when
            // the window closes.
            QuestSyncController.FlushQuestNamespaces();
            player.Step(60);
            Assert.False(Progress("winter-wins").IsComplete());
        }
        // From 28 February to 20 March, well into spring.
        clock.Ahead += TimeSpan.FromDays(20);
        using var next = RoadPlayer.Return(folder, clock);
        next.StepUntil("the portrait is there", static () => Progress("winter-wins").IsComplete());
        next.StepUntil("spring's quest runs", static () => GoalSyncNamespace.Inst.GetGoalForId("spring-wins")?.IsActive() == true);
        // One short is not enough: winter-cards is neither given afterwards nor still running.
        Assert.Equal((false, false), (Progress("winter-cards").IsComplete(), GoalSyncNamespace.Inst.GetGoalForId("winter-cards")!.IsActive()));
        next.AssertContent();
    }

    /// <summary>Of a club's members the game tells how many there are, of tributes how many have come.</summary>
    [Fact]
    public void ClubsAndChestsCount()
    {
        RoadPlayer.Reach(60, folder, 3);
        using var player = Visit();
        // Reported twice to tell sums from states. Tributes add up, 3 + 4 = 7, while the number of
        // members is replaced and ends at 4.
        foreach (var amount in new[] { 3, 4 })
        {
            PCBasicProgressSyncData.ReportProgress(PCGoalTaskType.COLLECT_TRIBUTE, amount);
            PCBasicProgressSyncData.ReportProgress(PCGoalTaskType.CLUB_LEADER, amount);
            GiftBoxRewardData.Inst!.ApplyRewards("league_GoldBox", "test");
        }
        GiftBoxRewardData.Inst!.ApplyRewards("GiftShell", "test");
        // Two gold boxes and one gift shell were opened, each counted for its own portrait; the
        // wooden chests stay at 0 because none was opened.
        Assert.Equal((7, 4, 2, 1, 0), (Progress("clubs_tributes10").Current, Progress("clubs_leader10").Current, Progress("chests_gold5").Current,
            Progress("clubs_gifts3").Current, Progress("chests_wood10").Current));
    }

    private static CollectionGoalSyncData Progress(string portrait) => CollectionSyncNamespace.Inst.GetOrCreateSyncData(portrait, false)!;

    private RoadPlayer Visit()
    {
        var player = new RoadPlayer(folder, 3);
        // Waits until nothing lies over the map as well, so that a test's first click meets what
        // it is meant for. The caller disposes of the player.
        player.StepUntil("the map comes", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
        return player;
    }
}
