/// <summary>
/// Decides which kind of card lies at each place of the stock. Places count from 1 at the bottom; the last two belong to the waste
/// piles, and no chance puts a special card there.
/// </summary>
public partial class StockDealer
{
    /// <summary>Where in the stock an added card goes: the front is turned first.</summary>
    public enum CardToAddLocation
    {
        RANDOM = 0,
        FRONT = 1,
        BACK = 2,
        NOT_APPLICABLE = 3,
    }

    /// <summary>The stock of one deal.</summary>
    public static class Deal
    {
        public static List<StockCardTypeToDeal> GetStockCards(LevelStatusData lsd, PlayfieldData currentLevelPFData, int trackId, int stockCardCount,
            bool isTutorialLevel, bool powerUpASongOfIceAndFire, int currentLevelText, int? seedForRandom = null) => isTutorialLevel
            ? DetermineTutorialCards.GetStockCards(currentLevelPFData, stockCardCount)
            : new DetermineCards().GetStockCards(Services.Of<IBenefitManager>(), Services.Of<ILorvaneFtueController>(),
                Services.Of<ILorvaneAnalyticsV2Service>(), currentLevelPFData, stockCardCount, powerUpASongOfIceAndFire,
                Services.Of<IPowerStreakProgressionController>(), seedForRandom);
    }

    /// <summary>Plain cards, with the values that the level's author has written down for all of them.</summary>
    public static class DetermineTutorialCards
    {
        public static List<StockCardTypeToDeal> GetStockCards(PlayfieldData currentLevelPFData, int stockCardCount)
        {
            var stored = currentLevelPFData.stockData;
            List<StockCardTypeToDeal> cards = [];
            for (var place = 1; place <= stockCardCount; place++)
                cards.Add(stored.Length == stockCardCount && stored[stockCardCount - place] is var card
                    ? new StockCardTypeToDeal(Card.CardType.Normal, card.cardFaceValue, card.cardSuit)
                    : new StockCardTypeToDeal());
            return cards;
        }
    }

    /// <summary>Plain cards, and the special ones that the level and the player's benefits ask for.</summary>
    public class DetermineCards
    {
        public virtual List<StockCardTypeToDeal> GetStockCards(IBenefitManager benefits, ILorvaneFtueController tutorials,
            ILorvaneAnalyticsV2Service analytics, PlayfieldData level, int stockCardCount, bool powerUpASongOfIceAndFire,
            IPowerStreakProgressionController powerStreak, int? seedForRandom = null)
        {
            var stock = new StockPlan(stockCardCount, seedForRandom is { } seed ? new Random(seed) : Chance.Source, powerStreak);
            new MokuGoldenFirstCard(benefits, tutorials, analytics).AppendAnyCards(stock, powerUpASongOfIceAndFire);
            new MokuFireCards().AppendAnyCards(stock, level);
            new MokuCards(benefits).AppendAnyCards(stock, level);
            new RewardCards(benefits).AppendSplitCards(stock);
            new RewardCards(benefits).AppendExtraCards(stock);
            return stock.ToList();
        }
    }
}
