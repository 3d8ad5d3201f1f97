using Simulation;
using SmartDealer;
using Studio;
using Studio.Levels;
using CardData = PlayfieldData.CardData;

namespace Tests.Studio;

/// <summary>The levels of the main track as a whole, and what becomes of those who play them.</summary>
public sealed class MainTrackTests : IDisposable
{
    private readonly GameTables tables = new(Workplace.Find());

    [Fact]
    public void Each_island_has_its_levels_and_each_level_can_be_won()
    {
        Assert.Equal(16 * 15, tables.Levels.Length);
        Assert.All(tables.Levels, level =>
        {
            Chance.Seed(level.LevelNum);
            Assert.InRange(LevelTuner.Play(level, games: 300).ApproximatedWinRate, Difficulty.WinRate(level.LevelNum) - 0.15f, 0.95f);
        });
    }

    [Fact]
    public void No_two_neighbours_look_alike() =>
        Assert.Empty(tables.Levels.Zip(tables.Levels.Skip(1)).Where(static pair => Likeness(pair.First, pair.Second) > 0.6f).Select(static pair => pair.Second.Name));

    /// <summary>Of players who never pay with money, through two months with all that the game gives.</summary>
    [Fact]
    public void Good_play_wins_and_pays_and_hardly_ever_needs_help()
    {
        var economy = new Economy(Workplace.Find(), tables.Levels, players: 60, games: 50, days: 60);
        Assert.InRange(Enumerable.Range(44, 196).Average(economy.Skill), 0.2f, 1);
        Assert.InRange(economy.Refills(PlayerKind.Average), 0, 0.01);
        var purses = Enum.GetValues<PlayerKind>().Select(kind => economy.Entries(kind, economy.Days - 1, 0.5f)).ToArray();
        Assert.Equal(purses.OrderDescending(), purses);
        // Coins keep their worth: nobody piles them up without end.
        Assert.InRange(purses[0], 30, 120);
    }

    [Fact]
    public void The_game_deals_as_levels_are_measured_and_is_kinder_after_three_failures()
    {
        var config = Resources.Load<SmartDealerConfig>("tables/smartDealerCfg");
        var levels = tables.Levels.Where(static level => level.LevelNum % 24 == 1).ToArray();
        var usual = WinRate(0);
        Assert.InRange(usual, levels.Average(static level => level.levelDifficulty.winRate) - 0.06f, 1);
        Assert.InRange(WinRate(3), usual + 0.1f, 1);

        float WinRate(int failures) => levels.Average(level =>
        {
            Chance.Seed(level.LevelNum);
            var setting = config.GetSettingsForLevel(new LevelSettingInputs(level.TrackId, level.LevelNum, failures, false));
            var board = new SimulatedPlayfield(new LevelBoard(level, level.stockCardCount, Surroundings.PowerOf(level)),
                static game => new AveragePlayer(game), game => new WeightedCardDealer(game, setting), null, forPredeterminingGame: false);
            board.SimulateGames(100, false);
            return board.ApproximatedWinRate;
        });
    }

    public void Dispose() => tables.Dispose();

    /// <summary>The part of the cards that lie at the same place in both.</summary>
    private static float Likeness(PlayfieldData one, PlayfieldData other) =>
        one.cardData.Count(slot => Array.Exists(other.cardData, twin => IsNear(slot, twin))) / (float)Math.Max(one.cardData.Length, other.cardData.Length);

    private static bool IsNear(CardData one, CardData other) =>
        MathF.Abs(one.cardPos.x - other.cardPos.x) < 0.15f && MathF.Abs(one.cardPos.y - other.cardPos.y) < 0.15f && MathF.Abs(one.halfAngle - other.halfAngle) < 0.1f;
}
