namespace Tests.Road;

/// <summary>Streak mania, from its button on the map to its last prize.</summary>
public sealed class StreakManiaRoadTests : IDisposable
{
    private const int Level = 60;
    private const int Prizes = 8;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-mania").FullName;
    /// <summary>The Friday of its weekend.</summary>
    private readonly SetClock clock = new(new DateTimeOffset(2027, 1, 8, 18, 0, 0, TimeSpan.Zero));

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void EveryGameCountsUntilTheLastPrizeLeadsBackToTheMap()
    {
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        using var player = Enter();
        var coins = RoadPlayer.Coins;
        Begin(player);
        Assert.True(RoadPlayer.Coins < coins, "the game costs its entry");
        while (DadideZevuzInGameScoreHudView.Inst!.scoreText!.Text == "0")
            player.PlayCard();
        LetTimeRunOut(player);
        Assert.True(Mania.GetCurrentPoints() > 0, "the points are booked");
        player.ExpectReport("streak_mania", ("value_varchar2", "progress"), ("value_varchar5", ""));
        player.Click("panel/window/on");
        player.StepUntil("the stage counts them", () => player.Find("Streak Mania/panel/play") != null);

        Mania.UpdatePoints(10000);
        for (var prize = 0; prize < Prizes; prize++)
            Mania.IncrementRewardTier();
        Leave(player);
        player.Click("streak mania button/panel/button");
        for (var prize = 0; prize < Prizes; prize++)
        {
            player.Click("Streak Mania/panel/play");
            player.StepUntil($"prize {prize} is shown", () => Way(player) != null);
            while (!IsBack(player))
            {
                if (Way(player) is { } way)
                    player.Click(way);
                player.Step(30);
            }
        }
        player.Step(120);
        // What the chests hold is luck; the other prizes are worth 1,900, and the entry cost 500.
        Assert.True(RoadPlayer.Coins > coins + 1400, "the prizes are paid");
        Assert.Null(player.Find("streak mania button/panel/button"));
        player.AssertContent();
    }

    [Fact]
    public void AGameThatTheEventEndsInCanBePlayedToItsEnd()
    {
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        using var player = Enter();
        Mania.UpdatePoints(300);
        Begin(player);
        player.PlayCard();
        Mania.eventEndTime.Data = Server.Week.Text(clock.Now.AddMinutes(-1));
        LetTimeRunOut(player);
        player.PressBack();
        player.StepUntil("the stage stands", () => player.Find("Streak Mania/panel/close") != null);
        var coins = RoadPlayer.Coins;
        player.Click("Streak Mania/panel/play");
        player.StepUntil("the prize is shown", () => Way(player) != null);
        player.Click(Way(player)!);
        player.StepUntil("nothing is left to play for", () => player.Find("Streak Mania/panel/close") != null);
        Assert.True(RoadPlayer.Coins > coins, "a prize that was reached is paid");
        Assert.Null(player.Find("Streak Mania/panel/play"));
        Leave(player);
        Assert.Null(player.Find("streak mania button/panel/button"));
        player.AssertContent();
    }

    private static DadideZevuzSyncData Mania => DadideZevuzSyncData.Inst;

    /// <summary>What leads past a prize: its own button, or one of three cards.</summary>
    private static BetterButton? Way(RoadPlayer player) => player.Find("reward/panel/exit") ?? player.Find("chest/panel/exit") ?? player.Find("pick(Clone)/two")
        ?? player.Find("SanctuaryCelebration/panel/collect/button");

    private static bool IsBack(RoadPlayer player) => player.Find("Streak Mania/panel/play") != null || player.Find("back/panel/button") != null;

    private static void Begin(RoadPlayer player)
    {
        player.Click("Streak Mania/panel/play");
        player.StepUntil("the cards lie", static () => RoadPlayer.CanPlay);
    }

    private static void LetTimeRunOut(RoadPlayer player) => player.StepUntil("the bomb goes off", () => player.Find("panel/window/on") != null, 120);

    private static void Leave(RoadPlayer player)
    {
        player.Click("Streak Mania/panel/close");
        player.StepUntil("the map comes back", static () => RoadPlayer.IsOnMap);
        player.Step(60);
        Assert.Equal(0, RoadPlayer.BackButtonPauses);
    }

    private RoadPlayer Enter()
    {
        var player = RoadPlayer.Return(folder, clock);
        player.Click("streak mania button/panel/button");
        player.Click("window/content/ok");
        player.StepUntil("the stage stands", () => player.Find("Streak Mania/panel/play") != null);
        return player;
    }
}
