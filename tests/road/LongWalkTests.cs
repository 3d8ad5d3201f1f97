using Xunit.Abstractions;

namespace Tests.Road;

/// <summary>Game after game after game, on by the buttons of the results. How many may be set from outside.</summary>
public sealed class LongWalkTests(ITestOutputHelper output) : IDisposable
{
    private const int Games = 20;
    private const int Cards = 4;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-walk").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void NoGameIsTheLast()
    {
        var games = int.TryParse(Environment.GetEnvironmentVariable("WALK"), out var wanted) ? wanted : Games;
        var seed = int.TryParse(Environment.GetEnvironmentVariable("WALK_SEED"), out var chosen) ? chosen : 1;
        var random = new Random(seed);
        var won = 0;
        var stuck = new List<string>();
        using var player = new RoadPlayer(folder, seed);
        player.StepUntil("the first level opens by itself", static () => RoadPlayer.CanPlay);
        for (var game = 1; game <= games; game++)
        {
            try
            {
                player.PlayLevel();
                player.StepUntil("the results offer a way on", () => player.Find("buttons/next") != null || player.Find("buttons/retry") != null);
                won += player.Find("buttons/next") != null ? 1 : 0;
                player.Step(random.Next(60));
                player.Click(player.Find("buttons/next") ?? player.Find("buttons/retry")!, random.Next(4) == 0 ? 2 : 1);
                player.Step(random.Next(60));
                ComeToLevel(player);
                if (RoadPlayer.Coins < 5000)
                    PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(50_000, true, false, false);
                Shorten();
                player.Click("play/button", random.Next(4) == 0 ? 2 : 1);
                player.StepUntil("the level is dealt", static () => RoadPlayer.CanPlay);
            }
            catch (Exception problem)
            {
                stuck.Add($"seed {seed} game {game}, level {Lorvane.currentLevelText}: {problem.Message}");
                File.AppendAllText("/tmp/firm-walk-stuck.log", stuck[^1] + "\n");
                break;
            }
            if (game % 10 == 0)
                File.AppendAllText("/tmp/firm-walk.log", $"{seed}: game {game} level {Lorvane.currentLevelText} coins {RoadPlayer.Coins} won {won} {DateTime.Now:T}\n");
        }
        output.WriteLine($"{games} games, {won} won");
        Assert.Empty(stuck);
        player.AssertContent();
    }

    /// <summary>Behind an island's last level lies the map.</summary>
    private static void ComeToLevel(RoadPlayer player)
    {
        for (var patience = 40; patience > 0; patience--)
        {
            if (RoadPlayer.IsGuideSpeaking)
                player.FollowGuide();
            else if (player.Find("play/button") != null)
                return;
            else if (RoadPlayer.IsOnMap && player.IsUndisturbed)
                player.ChooseLevel();
            player.Step(60);
        }
        Assert.Fail($"No level comes: {player.Describe()}");
    }

    /// <summary>What counts here lies between the games.</summary>
    private static void Shorten()
    {
        var level = Lorvane.Inst!.GetCurrentPlayfieldData()!;
        if (level.cardData.Length <= Cards)
            return;
        level.cardData = [.. level.cardData.Where(static slot => slot.cardType == Card.CardType.Normal).Take(Cards)];
        level.CalculateCoveringCards();
    }
}
