using System.Diagnostics;
using Xunit.Abstractions;
using static Card;

namespace Tests.Game;

/// <summary>Whole games by the rules that players know. The number of games may be set from outside.</summary>
public class RobotTests(ITestOutputHelper output)
{
    private const int Boards = 200;

    /// <summary>Each rule by which one kind of card takes another, as far as it needs no scene of its own.</summary>
    private static readonly (CardType Waste, CardType Card)[] Rules =
    [
        (CardType.Normal, CardType.Normal), (CardType.Normal, CardType.SplitCard), (CardType.SplitCard, CardType.Normal),
        (CardType.Normal, CardType.HazardTrap), (CardType.Normal, CardType.HazardDynamite), (CardType.Normal, CardType.HazardBigWave),
        (CardType.Normal, CardType.HazardShark), (CardType.Normal, CardType.HazardSharkBait),
        (CardType.Normal, CardType.MokuWild), (CardType.Normal, CardType.MokuGolden), (CardType.MokuWild, CardType.Normal),
        (CardType.MokuWild, CardType.HazardIce), (CardType.MokuGolden, CardType.Normal),
        (CardType.Normal, CardType.HazardMultiLock), (CardType.Normal, CardType.HazardCrystal),
        (CardType.Normal, CardType.HazardVoodoo), (CardType.Normal, CardType.HazardDinoEgg),
        (CardType.Normal, CardType.HazardFlyingCard),
    ];

    [Fact]
    public void ARobotNeverGetsStuck()
    {
        var games = int.TryParse(Environment.GetEnvironmentVariable("ROBOT_GAMES"), out var wanted) ? wanted : Boards;
        using var table = new DealtTable();
        // Without it no game ends by itself, so that one can follow the other at once.
        EngineObject.Destroy(LorvaneActiveGameInfo.Inst);
        // Nobody sees the coins fly.
        LorvaneGlobals.Inst!.tokenFXTable = null;
        Chance.Seed(1);
        var boards = RobotBoards.Make(Boards);
        var robot = new Robot(table);
        var before = Process.GetCurrentProcess().TotalProcessorTime;

        var wins = Enumerable.Range(0, games).Count(game => robot.Play(boards[game % boards.Length]));

        var seconds = (Process.GetCurrentProcess().TotalProcessorTime - before).TotalSeconds;
        output.WriteLine($"{games} games, {wins} won, {games / seconds:F0} for each second of one core");
        Assert.True(!table.Errors.Any(), string.Join("\n", table.Errors.Distinct()));
        Assert.Empty(Rules.Except(robot.Clears));
        Assert.InRange(wins, games / 20, games * 19 / 20);
    }

    /// <summary>Their tables have cards that no other has.</summary>
    [Fact]
    public void LevelsOfTheBoatsAndTheSecondWorldArePlayedToTheirEnd()
    {
        using var table = new DealtTable();
        EngineObject.Destroy(LorvaneActiveGameInfo.Inst);
        LorvaneGlobals.Inst!.tokenFXTable = null;
        Chance.Seed(1);
        int[] tracks = [PlayfieldDataDB.MOKU_TRACK_ID, PlayfieldDataDB.ZUV_TRACK_ID, PlayfieldDataDB.MOKUSKIES_TRACK_ID];
        PlayfieldData[] levels = [.. tracks.SelectMany(static track => LorvaneGlobals.Inst!.playfieldDataDB!.GetTrack(track)!.playfieldDatas)];
        var robot = new Robot(table);

        var wins = levels.Count(level => robot.Play(level));

        output.WriteLine($"{wins} of {levels.Length} won");
        Assert.True(!table.Errors.Any(), string.Join("\n", table.Errors.Distinct()));
        Assert.InRange(wins, levels.Length / 5, levels.Length - 1);
    }
}
