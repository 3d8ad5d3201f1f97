/*
 * Keeps the game open while time passes or the line is cut, and checks that the screen follows by
 * itself. Each test lets Reach bring a player to a level, opens the game again with the same
 * folder and clock, changes the clock or RoadPlayer.OnTheWay, and steps until the change shows.
 * OnTheWay is static, so the tests that cut the line set it back to null before they wait for the
 * recovery.
 */
namespace Tests.Road;

/// <summary>Who looks at a screen while something begins or ends hears of it without closing it.</summary>
public sealed class LookingOnTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-looking").FullName;

    /// <summary>A Thursday.</summary>
    private readonly Watch clock = new(2027, 1, 7);

    public void Dispose() => TestFolder.Remove(folder);

    /// <summary>The program stays in front for longer than the backend tells ahead.</summary>
    [Fact]
    public void EventsThatBeginComeToTheOpenHubAndItsButton()
    {
        // This button in the hub is the sign that an event can be joined.
        const string join = "panel/buttons/one";
        RoadPlayer.Reach(60, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        player.FindHub();
        player.StepUntil("an event invites", () => player.Find(join) != null);
        clock.Pass(TimeSpan.FromDays(18));
        // The old and the new event show the same button. Without waiting for it to vanish, the
        // next wait would be met by the old one.
        player.StepUntil("it is over", () => player.Find(join) == null);
        player.StepUntil("another one invites", () => player.Find(join) != null);
        player.CloseHub();
        player.StepUntil("the map tells of it", static () => SceneManager.FindComponents<EventHubHudButtonEventInfoView>().Any(static info => !info.IsTimerExpired));
        player.AssertContent();
    }

    [Fact]
    public void ANewDayComesToTheMapBehindTheLastIsland()
    {
        RoadPlayer.Reach(Server.Islands.LevelBehindAll, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        var coins = RoadPlayer.Coins;
        clock.Pass(TimeSpan.FromDays(2));
        // The coins were read before the two days passed, so a rise shows that the gift was not
        // only shown but taken.
        player.StepUntil("the day's gift comes and is taken", () => RoadPlayer.Coins > coins);
        player.AssertContent();
    }

    [Fact]
    public void NightFallsOnAnOpenVillageAndMorningComes()
    {
        RoadPlayer.Reach(60, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        ClubMember.Join(player);
        player.Click("club button/panel/button");
        player.StepUntil("the village is there", static () => SceneManager.FindComponents<VillageLight>().Any());
        // Whichever hour it is at the start, this order makes the open village change at least
        // twice, once each way.
        foreach (var hour in new[] { ClubMainScreenTime.Night, ClubMainScreenTime.Day, ClubMainScreenTime.Night })
        {
            // Hours pass until the game itself names the wanted time. If it is night already, the
            // first round passes none.
            while (Services.Of<IClubMainScreenTimeOfDayController>().GetClubMainScreenTime() != hour)
                clock.Pass(TimeSpan.FromHours(1));
            player.StepUntil($"its sky is that of the {hour}", () => SceneManager.FindComponents<VillageLight>().Single().stars!.ActiveSelf == (hour == ClubMainScreenTime.Night));
        }
    }

    [Fact]
    public void TheGiftOfANewDayComesToWhoPlayedOverMidnight()
    {
        RoadPlayer.Reach(57, folder, 3, clock: clock);
        // The gift isn't taken for him, as the test wants to see its window.
        using var player = new RoadPlayer(folder, 3, clock: clock) { TakesDailyGifts = false };
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        player.ChooseLevel();
        player.BeginLevel();
        // Midnight passes between the beginning and the end of the level, so the new day begins
        // away from the map.
        clock.Pass(TimeSpan.FromDays(1));
        player.WinLevel();
        player.SeeEvents(0);
        // Each check also clicks a marked way, if there is one, since the gift may wait behind it.
        player.StepUntil("the day's gift comes", () =>
        {
            if (player.Find(RoadPlayer.MarkedWay) is { } way)
                player.Click(way);
            return LoginStreakView.IsViewShowing();
        });
        player.AssertContent();
    }

    [Fact]
    public void TheGiftOfANewDayWaitsForTheLine()
    {
        RoadPlayer.Reach(57, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        player.Step(60 * 10);
        // The line is cut before the day changes; the other way round, the gift might come in
        // between.
        RoadPlayer.OnTheWay = static _ => Server.Trouble.NoConnection;
        clock.Pass(TimeSpan.FromDays(1));
        // The gift gets three times as long as the quiet start, so its absence isn't just a matter
        // of too few steps.
        player.Step(60 * 30);
        Assert.False(LoginStreakView.IsViewShowing());
        RoadPlayer.OnTheWay = null;
        player.StepUntil("the day's gift comes", static () => LoginStreakView.IsViewShowing());
    }

    [Fact]
    public void ALeagueThatOpensWithoutALineFillsWhenItIsBack()
    {
        RoadPlayer.Reach(60, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        RoadPlayer.OnTheWay = static _ => Server.Trouble.NoConnection;
        player.Click("league button/panel/button");
        player.StepUntil("the league can't tell anything", static () => LeaderboardV2UIController.Inst?.msgText!.GameObject.ActiveInHierarchy == true);
        Assert.False(LeaderboardV2UIController.Inst!.prizes!.ActiveSelf);
        RoadPlayer.OnTheWay = null;
        // The league isn't opened again: the same open screen has to fill.
        player.StepUntil("it invites", static () => LeaderboardV2UIController.Inst!.prizes!.ActiveInHierarchy);
    }
}
