using Simulation;
using SmartDealer;
using Studio;
using Studio.Levels;
using static Card;
using static ScoringTable.CompletionStarConfig;
using CardData = PlayfieldData.CardData;

namespace Tests.Studio;

/// <summary>The levels of the map as a whole, and what becomes of those who play them.</summary>
public sealed class MainTrackTests : IDisposable
{
    private readonly GameTables tables = new(Workplace.Find());

    [Fact]
    public void Each_island_has_its_levels_and_each_level_can_be_won()
    {
        Assert.Equal((16 + 3) * 15, tables.Levels.Length);
        Assert.All(tables.Levels, level =>
        {
            var number = Journey.NumberOf(level);
            Chance.Seed(number);
            Assert.InRange(LevelTuner.Play(level, games: 300).ApproximatedWinRate, Difficulty.WinRate(number) - 0.15f, 0.95f);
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
        Assert.InRange(Enumerable.Range(44, 241).Average(economy.Skill), 0.2f, 1);
        Assert.InRange(economy.Refills(PlayerKind.Average), 0, 0.01);
        var purses = Enum.GetValues<PlayerKind>().Select(kind => economy.Entries(kind, economy.Days - 1, 0.5f)).ToArray();
        Assert.Equal(purses.OrderDescending(), purses);
        // Coins keep their worth: nobody piles them up without end.
        Assert.InRange(purses[0], 30, 120);
    }

    [Fact]
    public void The_first_level_with_a_hazard_teaches_the_booster_against_it()
    {
        var taught = LorvaneGlobals.Inst!.lorvaneOnboardingConfig!.boostersToShowOnLevelForNewOnboarding;
        Assert.All(HazardCures.All, cure =>
        {
            var first = Array.Find(tables.Levels, level => Array.Exists(level.cardData, slot => cure.Hazards.Contains(slot.cardType)))!;
            Assert.Equal(cure.Booster, first.slot3PowerUp);
            Assert.Equal(Journey.NumberOf(first), taught[cure.Booster]);
        });
    }

    [Fact]
    public void The_second_world_brings_cards_of_its_own_and_asks_for_some_of_them()
    {
        var world = tables.Levels[Journey.FirstWorldLevels..];
        Assert.All(new[] { CardType.MokuPlus3, CardType.MokuPlus5, CardType.MokuWild, CardType.MokuVolcano },
            kind => Assert.Contains(world, level => Array.Exists(level.cardData, slot => slot.cardType == kind)));
        Assert.All(new[] { (CompletionCardType.GoldenMoku, CardType.MokuGolden), (CompletionCardType.Shark, CardType.HazardShark) }, goal =>
        {
            var levels = Array.FindAll(world, level => level.scoringTable?.completionStarConfig.completionCardType == goal.Item1);
            Assert.NotEmpty(levels);
            Assert.All(levels, level => Assert.InRange(level.cardData.Count(slot => slot.cardType == goal.Item2), 2, 3));
        });
    }

    [Theory]
    [InlineData(PlayfieldDataDB.MOKU_TRACK_ID, 13, 18)]
    [InlineData(PlayfieldDataDB.ZUV_TRACK_ID, 22, 28)]
    public void A_boat_has_fifteen_levels_of_its_kind(int track, int fewest, int most)
    {
        var levels = LorvaneGlobals.Inst!.playfieldDataDB!.GetTrack(track)!.playfieldDatas;
        Assert.Equal(15, levels.Length);
        Assert.All(levels, level =>
        {
            Assert.InRange(level.cardData.Length, fewest, most);
            Assert.Contains(level.cardData, static slot => slot.cardType != CardType.Normal);
            Assert.InRange(LevelTuner.Play(level, games: 300).ApproximatedWinRate, 0.45f, 0.9f);
        });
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
