/*
 * Checks the dealers that give values to cards, the settings that turn a level into a number of
 * tries, and the estimate of the chance to win. The tests with cards lay out a CardTable, where
 * rank 0 without a suit stands for a card that has no value yet. The dealers are judged by drawing
 * many values through Deal, either comparing them one by one or counting the share that fits.
 */
using SmartDealer;
using static Card;

namespace Tests.Game;

/// <summary>Which values are dealt, and how often a found deal is won.</summary>
public class DealerTests
{
    [Fact]
    public void A_deck_leaves_out_what_lies_face_up_and_can_be_dealt_again()
    {
        using var table = new CardTable();
        table.Stack(table.Card(8, Suit.Heart));
        table.Stack(table.Card(0, Suit.None));
        table.Waste.AddCardToTop(table.Card(3, Suit.Club));
        var dealer = new RandomCardDealer(table.Game);
        // The dealer is made and reset only after the table is laid, because the cards that lie
        // open decide what is left in the deck.
        dealer.ResetTrackingOfRandomCards();
        var dealt = Deal(50, dealer.DealStockCard);
        // 52 cards less the two open ones leave 50, so this empties the deck without a repeat.
        Assert.Equal(50, dealt.Distinct().Count());
        Assert.DoesNotContain(new CardValue(Suit.Heart, FaceValue.Eight), dealt);
        Assert.DoesNotContain(new CardValue(Suit.Club, FaceValue.Three), dealt);
        // The lists are compared in order: the queue must give the same values in the same
        // sequence.
        Assert.Equal(dealt, Deal(50, dealer.GetNextRandomCardFromQueue));
    }

    /// <summary>
    /// With a modifier of 4, the eight fitting cards weigh 32 and the other 43 weigh 1 each, which
    /// gives 32 of 75.
    /// </summary>
    [Theory]
    // Eight of 51 cards fit a five; each counts as often as the modifier says.
    [InlineData(1, 8 / 51f)]
    [InlineData(4, 32 / 75f)]
    [InlineData(0, 0)]
    public void The_modifier_weighs_cards_that_fit(float weightMod, float expected)
    {
        using var table = new CardTable();
        table.Stack(table.Card(5));
        // Eights and tens must gain nothing from the shark's nine. If they did, the share at a
        // modifier of 4 would fall to 32 of 99, well out of range.
        table.Stack(table.Card(9, type: CardType.HazardShark));
        // Turned up a moment later, it has no value that anything could fit.
        table.Stack(table.Card(0, Suit.None));
        Chance.Seed(1);
        var dealer = new FixedWeightCardDealer(table.Game, weightMod);
        // The deck is reset before each draw, so all 4000 draws face the same odds.
        var fitting = Deal(4000, () =>
        {
            dealer.ResetDeck();
            return dealer.DealStockCard();
        }).Count(static value => CardValue.CanMatch(value.Rank, FaceValue.Five));
        Assert.InRange(fitting / 4000f, expected - 0.03f, expected + 0.03f);
    }

    /// <summary>
    /// Level 15 lies halfway between 2 and 4 tries and gets 3. Four attempts at level 20 take off 4
    /// × 0.25, which also gives 3; forty would give -6, so the result stops at 0.
    /// </summary>
    [Theory]
    [InlineData(0, 5, 0, false, 2)]
    [InlineData(0, 15, 0, false, 3)]
    [InlineData(0, 20, 4, false, 3)]
    // Failing never makes it harder again.
    [InlineData(0, 20, 40, false, 0)]
    // Beyond the last entry it holds on; a level that was won passes over the second entry.
    [InlineData(0, 30, 0, false, 4)]
    [InlineData(0, 20, 0, true, 2)]
    public void Settings_lie_between_their_neighbours(int track, int level, int attempts, bool isCompleted, float tries)
    {
        var config = new SmartDealerConfig
        {
            enabled = true,
            settings =
            [
                new SettingForLevel { levelNum = 10, targetTries = 2 },
                new SettingForLevel { levelNum = 20, targetTries = 4, easierPerTry = 0.25f, disableAfterBeatingLevel = true },
            ],
        };
        var inputs = new LevelSettingInputs(track, level, attempts, isCompleted);
        var setting = Assert.IsType<ReadySettingForLevel>(config.GetSettingsForLevel(inputs));
        Assert.Equal(tries, setting.targetTries);
        // With 0 tries the division gives infinity in floats, not an exception, and Min brings it
        // down to 1.
        Assert.Equal(MathF.Min(1 / tries, 1), setting.TargetWinRate);
        Assert.Same(setting, config.GetSettingsForLevel(inputs));
        config.enabled = false;
        // The same inputs were answered before, yet switching the config off must win over that
        // earlier answer.
        Assert.Equal(0.5f, config.GetSettingsForLevel(inputs).TargetWinRate);
    }

    [Fact]
    public void The_estimate_rises_with_help_and_knows_hopeless_boards()
    {
        using var table = new CardTable();
        Assert.Equal(1, Estimate(1));
        // With an empty stock and no waste card there is no move, so the chance is 0 until stock
        // cards are added.
        var cards = table.Stack(table.Card(0, Suit.None), table.Card(0, Suit.None), table.Card(5));
        cards[2].faceUp = true;
        Assert.Equal(0, Estimate(1));
        for (var i = 0; i < 12; i++)
            table.Game.StockCards().AddCardToTop(table.Card(0, Suit.None));
        Assert.True(Estimate(0.5f) < Estimate(1) && Estimate(1) < Estimate(3));
        cards[2].cardType = CardType.HazardMultiLock;
        Assert.Equal(0, Estimate(3));

        // Reads the table anew on each call, so changes made between the checks count.
        float Estimate(float weightMod) => SmartDealer.Quantum.QuantumPlayfield.PredictWinChance(table.Game, weightMod);
    }

    private static List<CardValue> Deal(int count, Func<CardValue> deal) => [.. Enumerable.Range(0, count).Select(_ => deal())];
}
