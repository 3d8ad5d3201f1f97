namespace Tests.Road;

/// <summary>The daily gift, taken as players do: day after day, impatiently, or not at all.</summary>
public sealed class StreakRoadTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-streak").FullName;
    private readonly SetClock clock = new(new DateTimeOffset(2026, 3, 2, 12, 0, 0, TimeSpan.Zero));

    public StreakRoadTests() => RoadPlayer.Reach(12, folder, 3, clock: clock, takesGift: false);

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void SevenDaysInARowEndWithAChestAndAMissedDayBeginsAnew()
    {
        var days = new List<int>();
        for (var day = 1; day <= 10; day++)
        {
            clock.Now += TimeSpan.FromDays(1);
            if (day == 9)
                continue;
            using var player = Visit();
            var before = (RoadPlayer.Coins, Goods());
            player.StepUntil("the gift is there", () => player.Find(RoadPlayer.DailyGift) != null);
            var streak = Locator.Inst.GetRequiredService<LoginStreakController>();
            days.Add(streak.CurrentBonusStreakDay!.day);
            if (day % 2 == 0)
                player.PressBack();
            else
                player.Click(RoadPlayer.DailyGift, 3);
            if (streak.CurrentBonusStreakDay.isMilestone)
            {
                player.StepUntil("the chest can be left", () => player.Find("panel/exit") != null);
                Assert.False(RoadPlayer.IsOnMap, "The map has gone on behind the chest.");
                player.Click("panel/exit");
            }
            player.StepUntil("the map is there again", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
            Assert.NotEqual(before, (RoadPlayer.Coins, Goods()));
            Assert.Equal(0, RoadPlayer.BackButtonPauses);
            player.AssertContent();
        }
        Assert.Equal([1, 2, 3, 4, 5, 6, 7, 8, 1], days);
    }

    /// <summary>The window is closed so many frames after the screen has come.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    [InlineData(20)]
    [InlineData(90)]
    public void WhoeverLeavesInTheMiddleGetsHisGiftOnce(int frames)
    {
        clock.Now += TimeSpan.FromDays(1);
        long coins;
        using (var player = Visit())
        {
            coins = RoadPlayer.Coins;
            player.StepUntil("the screen comes", static () => LoginStreakView.IsViewShowing());
            player.Step(frames);
        }
        using var next = Visit();
        next.StepUntil("the map comes", () =>
        {
            // Who left before the gift was asked for is offered it again.
            if (next.Find("Streak/panel/collect") is { } collect)
                next.Click(collect);
            return RoadPlayer.IsOnMap && !LoginStreakView.IsViewShowing();
        });
        next.ExpectCoins(coins + 500);
    }

    /// <summary>The red stars' time is the only gift that the game itself begins, once it hears that the day is claimed.</summary>
    [Fact]
    public void WhoeverLosesTheProgramOverItHasTheTimeOfTheRedStars()
    {
        const int day = 23;
        clock.Now += TimeSpan.FromDays(1);
        using (var player = Visit())
        {
            player.Click(RoadPlayer.DailyGift);
            player.StepUntil("the gift is taken", static () => !LoginStreakView.IsViewShowing());
            ((Server.BackendDoor)Halcyra.Networking.NetworkDoor.Handler).Backend.Transact(static store => store.Run($"update login_streak set day = {day - 1}"));
        }
        clock.Now += TimeSpan.FromDays(1);
        using (var player = Visit())
        {
            RoadPlayer.OnTheWay = static request => request.Method == "POST" && request.Path.EndsWith("loginstreak", StringComparison.Ordinal) ? Server.Trouble.LostReply : null;
            player.StepUntil("the screen comes", static () => LoginStreakView.IsViewShowing());
            player.Step(60);
            Assert.Equal((day, true), (Locator.Inst.GetRequiredService<LoginStreakController>().CurrentBonusStreakDay!.day, TimerSyncData.Inst.redStarBoosterTimer.IsExpired));
        }
        var end = default(DateTime);
        for (var visit = 0; visit < 2; visit++)
        {
            using var player = Visit();
            player.StepUntil("the time runs", static () => !TimerSyncData.Inst.redStarBoosterTimer.IsExpired);
            player.Step(60);
            var now = TimerSyncData.Inst.redStarBoosterTimer.UTCTime;
            Assert.Equal(visit == 0 ? now : end, now);
            end = now;
        }
    }

    /// <summary>The backend's offer for the next day comes in the night, and is looked at two days later.</summary>
    [Fact]
    public void AGameThatWasLeftOpenHasMissedTheDaysBetween()
    {
        clock.Now += TimeSpan.FromDays(1);
        using var player = Visit();
        player.Click(RoadPlayer.DailyGift);
        player.StepUntil("the map is there again", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
        player.ExpectReport("login_streak", ("value_varchar2", "collect"), ("value_varchar5", "NEW_BONUS_DAY"));
        var (streak, server) = (Services.Of<LoginStreakController>(), Services.Of<LoginStreakNetwork>());
        clock.Pass(TimeSpan.FromDays(1));
        var isTold = false;
        server.Get(_ => isTold = true);
        player.StepUntil("the next day's offer has come", () => isTold);
        clock.Pass(TimeSpan.FromDays(2));
        Assert.False(streak.CheckAndInitializeLoginStreak());
        isTold = false;
        server.Get(_ => isTold = true);
        player.StepUntil("today's offer has come", () => isTold);
        Assert.Equal((true, StreakType.MISSED_BONUS_DAY), (streak.CheckAndInitializeLoginStreak(), streak.BonusDayType));
    }

    private static int Goods() => StoreInventory.Inst.wildCount.Data + StoreInventory.Inst.entryTicketCount.Data + StoreInventory.Inst.GetBoosterCount("MagicEye");

    private RoadPlayer Visit() => new(folder, 3, clock: clock) { TakesDailyGifts = false };
}
