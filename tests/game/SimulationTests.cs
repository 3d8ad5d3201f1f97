using System.Globalization;
using Simulation;
using static Card;

namespace Tests.Game;

/// <summary>Simulated games on real boards: a turn of the stock or a play is one step of time.</summary>
public class SimulationTests
{
    private const string Nines = "9S 9H 9C 9D 9S 9H 9C 9D 9S 9H 9C 9D 9S 9H 9C 9D 9S 9H 9C 9D 9S 9H 9C 9D ";

    [Theory]
    // The board, lowest card first, each covering the one before it; then the stock as it is turned.
    [InlineData("", "9S", true)]
    [InlineData("Normal5", "9S 4H", true)]
    [InlineData("Normal5", "9S 7H", false)]
    [InlineData("Normal13", "1S", true)]
    [InlineData("Normal6 Normal5", "4S", true)]
    [InlineData("HazardIce5", "4S 6S", false)]
    // A trap takes two cards, and the first doesn't stay on the waste.
    [InlineData("HazardTrap5", "9S 4H", false)]
    [InlineData("HazardTrap5", "9S 4H 6H", true)]
    // A crystal wants each suit once, whatever the rank.
    [InlineData("HazardCrystal0", "9S 9H 9C", false)]
    [InlineData("HazardCrystal0", "9S 9H 2C 9D", true)]
    // A wild card takes all of it.
    [InlineData("HazardCrystal0 MokuGolden0", "9S", true)]
    // What a totem covers never opens.
    [InlineData("Normal5 HazardMultiLock0", "4S 4H", false)]
    [InlineData("HazardMultiLock0", "9S", true)]
    // Dynamite goes off at the 26th step, before the card that was turned then can be played.
    [InlineData("HazardDynamite5", Nines + "4S 9S", true)]
    [InlineData("HazardDynamite5", Nines + "9S 4S 9S", false)]
    // A wave washes the next card away at the 6th step.
    [InlineData("HazardBigWave5", "9S 9S 9S 9S 9S 4S", true)]
    [InlineData("HazardBigWave5", "9S 9S 9S 9S 9S 9S 4S", false)]
    [InlineData("HazardBigWave5", "9S 9S 9S 9S 9S 9S 9S 4S", true)]
    public void A_game_goes_by_the_rules(string board, string stock, bool isWon)
    {
        using var table = new CardTable();
        table.Stack([.. Cards(table, board)]);
        foreach (var card in Cards(table, stock).Reverse())
            table.Game.StockCards().AddCardToTop(card);
        foreach (var player in new[] { SimulatedPlayerType.HighSkill, SimulatedPlayerType.LowSkill })
        {
            var simulation = SimulatedPlayfield.CreateSimulatedPlayfield(table.Game, player, null, null, false);
            simulation.SimulateGames(20, false);
            Assert.Null(simulation.LastError);
            Assert.Equal(isWon ? 1 : 0, simulation.ApproximatedWinRate);
        }
    }

    [Fact]
    public void A_shark_is_taken_by_its_bait_alone()
    {
        using var table = new CardTable();
        table.Stack(table.Card(0, Suit.None, CardType.HazardShark));
        table.Stack(table.Card(0, Suit.None, CardType.HazardSharkBait));
        table.Game.StockCards().AddCardToTop(table.Card(9));
        var simulation = SimulatedPlayfield.CreateSimulatedPlayfield(table.Game, SimulatedPlayerType.HighSkill, null, null, false);
        simulation.SimulateGames(5, false);
        Assert.Equal(1, simulation.ApproximatedWinRate);
    }

    [Fact]
    public void Runs_repeat_from_the_same_chance()
    {
        var level = Resources.Load<PlayfieldData>("main/PlayV0003");
        Assert.Equal(Run(), Run());

        (float, ulong) Run()
        {
            Chance.Seed(5);
            var simulation = SimulatedPlayfield.CreateSimulatedPlayfield(new LevelBoard(level, 18), SimulatedPlayerType.HighSkill, null, null, false);
            simulation.SimulateGames(200, false);
            Assert.InRange(simulation.ApproximatedWinRate, 0.4f, 0.8f);
            return (simulation.ApproximatedWinRate, Chance.State);
        }
    }

    private static IEnumerable<Card> Cards(CardTable table, string text)
    {
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var name = word.TrimEnd("0123456789".ToCharArray());
            if (Enum.TryParse(name, out CardType type) && name.Length > 1)
                yield return table.Card(name.Length < word.Length ? Number(word[name.Length..]) : 0, type == CardType.Normal ? Suit.Spade : Suit.None, type);
            else
                yield return table.Card(Number(word[..^1]), word[^1] switch { 'S' => Suit.Spade, 'H' => Suit.Heart, 'C' => Suit.Club, _ => Suit.Diamond });
        }
    }

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
