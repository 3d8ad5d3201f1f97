using System.Diagnostics;

namespace Tests.Game;

public class RobotTests
{
    [Fact]
    public void ARobotPlaysManyGames()
    {
        using var table = new DealtTable();
        var robot = new Robot(table);
        var wins = 0;
        var watch = Stopwatch.StartNew();
        for (var game = 0; game < 100; game++)
            if (robot.Play(DealtTable.Level(game % 5 + 1)))
                wins++;
        Console.WriteLine($"{wins} wins, {100 / watch.Elapsed.TotalSeconds} games a second");
        Assert.Empty(table.Errors);
    }
}
