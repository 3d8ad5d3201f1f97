/*
 * Puts the special cards of a deal into a shared StockPlan: a golden first card, a card against
 * ice, the mokus of benefits and level, and the split and extra cards of rewards. Each step
 * decides whether it has anything to add, then lets the plan choose a place or names one itself.
 * The plan is the only state they share, so the order of the calls matters: earlier cards take
 * places from later ones, and the blossom range allows only for front cards that are already in.
 * Failures are logged within a step, so that the deal goes on without the card.
 */
using static Card;

/// <summary>A benefit or a running timer makes the first waste card a golden moku.</summary>
public sealed class MokuGoldenFirstCard(IBenefitManager benefits, ILorvaneFtueController tutorials, ILorvaneAnalyticsV2Service analytics)
{
    private const string VolcanoTutorial = "VOLCANO_CARD";

    public void AppendAnyCards(StockPlan stock, bool powerUpASongOfIceAndFire)
    {
        try
        {
            // Either the benefit or a running timer is enough. The timer is only asked for when
            // there is no benefit.
            if (!benefits.TryGetTotalBenefit(BenefitType.GOLDEN_MOKU_FIRST, out _, true) && Services.Of<ITimerSyncData>().GoldenMokuTimer.IsExpired)
                return;
            // The first waste card is needed for something else then.
            var isVolcanoTaught = !LorvaneOnboardingConfig.IsNewOnboardingPath() && !tutorials.IsCategoryFinished(VolcanoTutorial);
            // Place Count is the first waste card and offset 2 is the highest place that the
            // plan's own search hands out. With 20 cards the golden moku goes to 20, or to 18 when
            // the first card is needed.
            var offset = powerUpASongOfIceAndFire || isVolcanoTaught ? 2 : 0;
            var place = stock.Count - offset;
            if (!stock.IsFree(place))
            {
                HOKU.Error($"StockDealer.MokuGoldenFirstCard - Unable to place golden moku in position:{place}, placed randomly in stock instead",
                    HOKU.Topic.SOLITAIRE_GAME);
                // RandomOpenPosition throws on a full stock, so room is checked first. This is
                // reached only when the wanted place is taken; a free one is used without asking
                // for room.
                if (!stock.HasRoom)
                {
                    stock.LogFull(CardType.MokuGolden);
                    return;
                }
                place = stock.RandomOpenPosition();
            }
            stock.Put(place, CardType.MokuGolden);
            // Reports the place really used, which after a random fallback no longer equals the
            // count less the offset.
            analytics.SendBenefitUIEventAnalytics(new GoldenMokuFirstBenefitAnalyticParams(place, offset, stock.Count));
        }
        catch (Exception e)
        {
            HOKU.Error("StockDealer.MokuGoldenFirstCard unable to add a moku golden card (if needed)", HOKU.Topic.SOLITAIRE_GAME, e);
        }
    }
}

/// <summary>Levels with ice get a card that melts it, among those that are turned first.</summary>
public sealed class MokuFireCards
{
    private const string Prefix = "StockDealer.MokuFireCards - ";

    public void AppendAnyCards(StockPlan stock, PlayfieldData level)
    {
        if (!level.mokuFire)
            return;
        try
        {
            // Tries the level's range first, then any open place with an error logged, and gives
            // up only when the stock has no room.
            var (start, end) = Range(stock, level);
            if (stock.HasRoomWithin(start, end))
                stock.Put(stock.RandomOpenPosition(start, end), CardType.MokuFire);
            else if (stock.HasRoom)
            {
                var place = stock.RandomOpenPosition();
                stock.Put(place, CardType.MokuFire);
                HOKU.Error($"{Prefix}Unable to place moku fire withing positions:{start} and {end}, placed randomly in stock at:{place} instead",
                    HOKU.Topic.NONE);
            }
            else
                stock.LogFull(CardType.MokuFire);
        }
        catch (Exception e)
        {
            HOKU.Error("StockDealer.MokuFireCards unable to add a moku fire card", HOKU.Topic.SOLITAIRE_GAME, e);
        }
    }

    /// <summary>
    /// Turns distances from the top of the stock into places counted from the bottom, both ends
    /// included. The two settings may come in either order. With 20 cards and settings 3 and 7 the
    /// range is 13 to 16; equal settings of 5 give the single place 15.
    /// </summary>
    private static (int Start, int End) Range(StockPlan stock, PlayfieldData level)
    {
        var (low, high) = (Math.Min(level.mokuFireSpawnPosTop, level.mokuFireSpawnPosBot), Math.Max(level.mokuFireSpawnPosTop, level.mokuFireSpawnPosBot));
        var start = stock.Count - high;
        var end = Math.Max(stock.Count - low - 1, start);
        // A stock no larger than the higher setting reaches below the first place. With 5 cards
        // and settings 3 and 7, -2 to 1 becomes 1 to 1.
        if (start < 1)
        {
            HOKU.Error($"{Prefix}Not enough cards in stock to place moku fire withing positions:1 and {end}, changing to startingPosition 1st card position",
                HOKU.Topic.SOLITAIRE_GAME);
            start = 1;
        }
        // Both ends can fall below the stock: 5 cards with settings 6 and 8 give -3 to -2, which
        // ends as 1 to 1. After these two checks the start is at least 1 and the end is not before
        // it.
        if (end < 1)
        {
            HOKU.Error($"{Prefix}Not enough cards in stock to place moku fire withing positions:{start} and {start}, changing endPosition to startingPosition",
                HOKU.Topic.SOLITAIRE_GAME);
            end = start;
        }
        return (start, end);
    }
}

/// <summary>The moku cards that benefits give, and beside them those that the level deals by chance.</summary>
public sealed class MokuCards(IBenefitManager benefits)
{
    public void AppendAnyCards(StockPlan stock, PlayfieldData level)
    {
        // Each type is tied to the benefit that can add more of it. A type not named here counts
        // towards the wild benefit.
        foreach (var (type, least, most, chance) in level.StockMokus)
            Append(stock, type, least, most, chance, type switch
            {
                CardType.MokuVolcano => BenefitType.VOLCANO_STOCK,
                CardType.MokuRed => BenefitType.MOKU_RED_STOCK,
                CardType.MokuBlack => BenefitType.MOKU_BLACK_STOCK,
                CardType.MokuGolden => BenefitType.GOLDEN_MOKU_STOCK,
                CardType.MokuBlossom => BenefitType.MOKU_BLOSSOM_STOCK,
                _ => BenefitType.WILD_STOCK,
            });
    }

    private void Append(StockPlan stock, CardType type, int least, int most, int chance, BenefitType benefitType)
    {
        try
        {
            var owed = benefits.TryGetTotalBenefit(benefitType, out var benefit, true) ? benefit.countVal : 0;
            // Leaves before the blossom range is worked out, which would log errors for a small
            // stock even with no blossom to place.
            if (owed == 0 && least == 0 && most == 0)
                return;
            (int, int)? range = type == CardType.MokuBlossom ? BlossomRange(stock) : null;
            // Owed cards go in before the level's own, so they get the room when it is short. A
            // failed append ends the whole type, level cards included.
            for (; owed > 0; owed--)
                if (!stock.TryAppend(type, benefit, benefitType, range))
                    return;
            // The first cards up to the least number need no roll; after that each needs a roll
            // below the chance, and the first miss ends the row. With least 1, most 3 and chance
            // 40, the second comes on a roll of 0 to 39 and the third is only tried if the second
            // came.
            for (var have = 0; have < least || have < most && stock.Percent() < chance; have++)
                if (!stock.TryAppend(type, null, benefitType, range))
                    return;
        }
        catch (Exception e)
        {
            HOKU.Error($"StockDealer.MokuCards unable to add a {type}", HOKU.Topic.SOLITAIRE_GAME, e);
        }
    }

    /// <summary>Neither among the last cards, where it would come too late, nor among the first.</summary>
    private static (int Start, int End) BlossomRange(StockPlan stock)
    {
        // Places of reward cards at the front are left out at the top. With 30 cards and 2 in
        // front the range is 3 to 22, and 26 is the highest place considered if that range fails.
        var (start, end, last) = (3, stock.Count - stock.InFront - 6, stock.Count - stock.InFront - 2);
        if (end <= 0)
        {
            HOKU.Error($"StockDealer MokuCards Blossom - endingPosition:{end} < 1, changing to 1 to maxPosition:{last}"
                + $" (cause more than likely not enough stock cards at:{stock.Count}", HOKU.Topic.SOLITAIRE_GAME);
            (start, end) = (1, last);
        }
        // Eight cards with none in front give 3 to 2, which widens to 1 to 6. With only 2 cards
        // even the wide range is empty, 1 to 0, and the plan then refuses the card.
        if (end < start)
        {
            HOKU.Error($"StockDealer MokuCards Blossom - endingPosition:{end} < startingPosition:{start}, using any position"
                + $" (cause more than likely not enough stock cards at:{stock.Count}", HOKU.Topic.SOLITAIRE_GAME);
            (start, end) = (1, last);
        }
        return (start, end);
    }
}

/// <summary>Split cards and plain extra cards, which only benefits give.</summary>
public sealed class RewardCards(IBenefitManager benefits)
{
    public void AppendSplitCards(StockPlan stock) => Append(stock, CardType.SplitCard, BenefitType.SPLIT_CARD_STOCK, "SplitCards", false);

    /// <summary>The places that a power streak has added to the stock.</summary>
    public void AppendExtraCards(StockPlan stock) => Append(stock, CardType.Normal, BenefitType.ADD_STOCK_CARD, "ExtraCards", true);

    private void Append(StockPlan stock, CardType type, BenefitType benefitType, string step, bool onlyPowerStreak)
    {
        try
        {
            // Extra cards need a power streak among the sources of their benefit, while split
            // cards come from any source.
            if (!benefits.TryGetTotalBenefit(benefitType, out var benefit, true)
                || onlyPowerStreak && !benefit.HasSourceType(BenefitSourceType.PowerStreak))
                return;
            // The condition does the work: each pass appends one card, and the first refusal ends
            // the loop.
            for (var i = 0; i < benefit.countVal && stock.TryAppend(type, benefit, benefitType); i++)
            {
            }
        }
        catch (Exception e)
        {
            HOKU.Error($"StockDealer.{step} unable to add a {type}", HOKU.Topic.SOLITAIRE_GAME, e);
        }
    }
}
