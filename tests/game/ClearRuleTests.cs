using static Card;
using static Card.CardType;

namespace Tests.Game;

/// <summary>Which card may be played on which. Cards are written "kind rank suit", a split card with two ranks.</summary>
public class ClearRuleTests
{
    [Theory]
    // Ranks: neighbours, with the ace after the king; never the same, never two apart.
    [InlineData("Normal K♠", "Normal A♥", true)]
    [InlineData("Normal K♠", "Normal Q♥", true)]
    [InlineData("Normal A♠", "Normal K♥", true)]
    [InlineData("Normal A♠", "Normal 2♥", true)]
    [InlineData("Normal 7♠", "Normal 7♥", false)]
    [InlineData("Normal 7♠", "Normal 9♥", false)]
    [InlineData("Normal Q♠", "Normal A♥", false)]
    [InlineData("Normal K♠", "Normal 2♥", false)]
    [InlineData("Normal 7♠", "HazardTrap 8♥", true)]
    [InlineData("Normal 7♠", "HazardVoodoo 9♥", false)]
    [InlineData("Normal 7♠", "Normal *", true)]
    // Split cards fit through either rank, on either side.
    [InlineData("Normal 8♠", "SplitCard 5/9♥", true)]
    [InlineData("Normal 7♠", "SplitCard 5/9♥", false)]
    [InlineData("SplitCard 5/9♠", "Normal 10♥", true)]
    // Wild cards take any rank and ice, but no other wild card; the golden moku does.
    [InlineData("Wild *", "Normal 4♥", true)]
    [InlineData("Wild *", "HazardIce 4♥", true)]
    [InlineData("Wild *", "MokuWild *", false)]
    [InlineData("MokuGolden *", "MokuWild *", true)]
    [InlineData("MokuGolden *", "HazardMultiLock *", true)]
    [InlineData("MokuGolden *", "HazardShark *", false)]
    [InlineData("Normal 4♠", "MokuGolden *", true)]
    // Ice and totems don't look at ranks.
    [InlineData("Normal 3♠", "HazardIce 4♥", false)]
    [InlineData("Normal 3♠", "HazardMultiLock *", false)]
    // Colour mokus take a colour, whatever the rank.
    [InlineData("MokuRed *", "Normal 7♥", true)]
    [InlineData("MokuRed *", "Normal 6♠", false)]
    [InlineData("MokuBlack *", "Normal 6♣", true)]
    [InlineData("MokuBlack *", "HazardIce 6♣", true)]
    [InlineData("MokuFire *", "Normal 6♣", false)]
    [InlineData("MokuFire *", "MokuWild *", true)]
    // Crystals and eggs take the suits that they still need, here hearts.
    [InlineData("Normal 2♥", "HazardCrystal *", true)]
    [InlineData("Normal 2♠", "HazardCrystal *", false)]
    [InlineData("Wild *", "HazardCrystal *", true)]
    [InlineData("MokuRed *", "HazardCrystal *", true)]
    [InlineData("MokuBlack *", "HazardCrystal *", false)]
    [InlineData("Normal 2♥", "HazardDinoEgg *", true)]
    [InlineData("Normal 2♠", "HazardDinoEgg *", false)]
    [InlineData("MokuWild *", "HazardDinoEgg *", true)]
    public void A_card_fits_or_does_not(string waste, string card, bool fits) =>
        Assert.Equal(fits, CardClearLogic.CanCardsMatch(Read(waste), Read(card), false, false, false));

    [Theory]
    [InlineData(HazardShark, false, true, true)]
    [InlineData(HazardShark, true, false, false)]
    [InlineData(HazardSharkBait, true, false, true)]
    [InlineData(HazardSharkBait, false, true, false)]
    public void Shark_and_bait_need_each_other(CardType card, bool isSharkThere, bool isBaitThere, bool fits) =>
        Assert.Equal(fits, CardClearLogic.CanCardsMatch(Read("Normal 2♠"), Read($"{card} *"), isSharkThere, isBaitThere, false));

    [Fact]
    public void A_booster_clears_everything() => Assert.True(CardClearLogic.CanCardsMatch(null, Read("Wild *"), false, false, true));

    private static Card Read(string text)
    {
        var parts = text.Split(' ');
        var type = Enum.Parse<CardType>(parts[0]);
        if (parts[1] == "*")
            return new TestCard { cardType = type };
        var ranks = parts[1][..^1].Split('/');
        var suit = (Suit)"?♠♥♣♦".IndexOf(parts[1][^1]);
        return new TestCard { cardType = type, Ranks = [.. ranks.Select(Rank)], faceValue = Rank(ranks[0]), suit = suit };
    }

    private static FaceValue Rank(string text) => text switch
    {
        "A" => FaceValue.Ace,
        "J" => FaceValue.Jack,
        "Q" => FaceValue.Queen,
        "K" => FaceValue.King,
        _ => (FaceValue)int.Parse(text),
    };

    private sealed class TestCard : Card
    {
        public FaceValue[] Ranks { get; init; } = [FaceValue.Joker];

        public override void GetFaceValues(ref FaceValue[] values) => values = Ranks;

        public override bool SuitsMatch(Suit suit) =>
            cardType is CardType.HazardCrystal or CardType.HazardDinoEgg ? suit == Suit.Heart : base.SuitsMatch(suit);
    }
}
