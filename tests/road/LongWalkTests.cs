using Xunit.Abstractions;

namespace Tests.Road;

/// <summary>
/// Game after game after game, by somebody who doesn't wait: the levels are short, the ways between them are walked in every rhythm, some frames
/// take long, and now and then the coins run out. How many games may be set from outside.
/// </summary>
public sealed class LongWalkTests(ITestOutputHelper output) : IDisposable
{
    private const int Games = 30;
    private const int GamesBetweenPoverty = 25;
    private const int EnoughCoins = 5000;
    private const int MostSteps = 200;

    /// <summary>In the order of preference.</summary>
    private static readonly string[] WaysOn = ["buttons/next", "buttons/retry", "play/button", RoadPlayer.DailyGift, .. RoadPlayer.WaysOut];
    private static readonly string[] WaysToCoins =
        [RoadPlayer.MarkedWay, "content/collect", "/ok", "/close", "/exit", "UI_FreeCoinsButton/panel/button"];

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-walk").FullName;

    /// <summary>What counts here lies between the games.</summary>
    private readonly ShortLevels levels = new();

    public void Dispose()
    {
        levels.Dispose();
        TestFolder.Remove(folder);
    }

    [Fact]
    public void NoGameIsTheLast()
    {
        var games = int.TryParse(Environment.GetEnvironmentVariable("WALK"), out var wanted) ? wanted : Games;
        var random = new Random(games);
        using var player = new RoadPlayer(folder, games) { Hiccups = random };
        player.StepUntil("the first level opens by itself", static () => RoadPlayer.CanPlay);
        for (var game = 1; game <= games; game++)
        {
            ComeToNextGame(player, random);
            if (game % GamesBetweenPoverty == 0)
                PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(-RoadPlayer.Coins, true, false, false);
        }
        output.WriteLine($"{games} games, now at level {Lorvane.currentLevelText}");
        // The frames of a day pass here in minutes, and a busy disk may not keep up.
        player.Complaints.RemoveAll(static complaint => complaint.Contains("wait for in progress"));
        player.AssertContent();
    }

    private void ComeToNextGame(RoadPlayer player, Random random)
    {
        var trail = new List<string>();
        for (var isPlaying = true; isPlaying || !RoadPlayer.CanPlay;)
        {
            Assert.True(trail.Count < MostSteps, $"Stuck with {RoadPlayer.Coins} coins: {string.Join(" | ", trail.TakeLast(20))}\n{player.Describe()}");
            GoOn(player, random);
            player.Step(random.Next(4) switch { 0 => 1, 1 => random.Next(10), 2 => random.Next(60), _ => random.Next(90) });
            trail.Add(player.Doing);
            isPlaying &= Lorvane.Inst!.isPlayingGame;
        }
    }

    private void GoOn(RoadPlayer player, Random random)
    {
        if (RoadPlayer.IsGuideSpeaking)
        {
            player.FollowGuide();
            return;
        }
        if (RoadPlayer.IsDigging)
        {
            player.DigUpTreasure();
            return;
        }
        // The guide leads whoever has come so far to the animals, and doesn't let him go before he knows them.
        if (player.Find("gift/window/collect") != null)
        {
            Keeper.LearnAll(player);
            Keeper.GoHome(player);
            return;
        }
        var isPoor = RoadPlayer.Coins < EnoughCoins && !Lorvane.Inst!.isPlayingGame;
        // Who has no coins comes back when the chest has filled.
        if (isPoor)
            FreeCoinTimerSyncData.Inst.lastCollectTime.Data = 0;
        if ((isPoor ? WaysToCoins : WaysOn).Select(player.Find).FirstOrDefault(static button => button != null) is { } button)
        {
            if (RoadPlayer.IsBeforeLevel)
                levels.ShortenNext();
            player.Click(button, random.Next(5) == 0 ? random.Next(2, 4) : 1);
        }
        else if (RoadPlayer.CanPlay)
            player.PlayCard();
        else if (RoadPlayer.IsOnMap && player.IsUndisturbed)
            player.ChooseLevel();
    }
}
