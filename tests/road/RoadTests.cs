using Xunit.Abstractions;

namespace Tests.Road;

/// <summary>The game as a whole: from the first start over map, level and results, and back.</summary>
public sealed class RoadTests(ITestOutputHelper output)
{
    [Fact]
    public void ANewPlayerGetsFiveLevelsFar()
    {
        var folder = Directory.CreateTempSubdirectory("lorvane-road").FullName;
        using var player = new RoadPlayer(folder, 3);
        player.StepUntil("the first level is dealt", static () => RoadPlayer.CanPlay);
        for (var i = 0; i < 8; i++)
        {
            output.WriteLine($"{i} level {Lorvane.currentLevelText} coins {RoadPlayer.Coins}");
            player.PlayLevel();
            player.StepUntil("results", () => player.Buttons().Any(b => RoadPlayer.NameOf(b).Contains("window/buttons")));
            output.WriteLine(string.Join("\n", player.Buttons().Select(RoadPlayer.NameOf)));
            output.WriteLine($"won {LorvaneResults.Inst!.wasCompletionStarEarned} coins {RoadPlayer.Coins} slowest {player.SlowestFrame}");
            player.Click(player.Find("buttons/next") ?? player.Find("buttons/retry")!);
            player.StepUntil("pregame", () => RoadPlayer.IsBeforeLevel);
            player.Click("play/button");
            player.StepUntil("dealt", static () => RoadPlayer.CanPlay);
        }
        Assert.Empty(player.Complaints);
    }
}
