/*
 * Records which special card lies at which place of one stock, where place 1 is the bottom and
 * place Count the first waste card. Callers either put a card at a place they know or use
 * TryAppend, which checks for room, chooses a place and stores the card. Power streak cards go to
 * the end that the running event names, tracked by two counters that grow towards each other;
 * others are drawn at random. ToList finally turns the sparse places into a full list.
 */
using static StockCardTypeToDeal;
using static StockDealer;

/// <summary>The special cards of one stock, by their places, and the ways to find a place for one more.</summary>
public sealed class StockPlan(int stockCardCount, Random random, IPowerStreakProgressionController powerStreak)
{
    /// <summary>
    /// The two top places, 19 and 20 of 20, are kept out of the search over the whole stock. Put
    /// can still fill them.
    /// </summary>
    private const int STOCK_RESERVED_SLOTS_COUNT = 2;
    private const int Draws = 100;

    private readonly Dictionary<int, StockCardTypeToDeal> placed = [];
    /// <summary>
    /// Counts cards sent to the front, even those that found their own place taken and landed
    /// elsewhere.
    /// </summary>
    private int inFront;
    private int inBack;

    public int Count => stockCardCount;

    /// <summary>How many cards went to the places that are turned first.</summary>
    public int InFront => inFront;

    private int LastOpenPlace => stockCardCount - STOCK_RESERVED_SLOTS_COUNT;

    /// <summary>
    /// Fewer cards than open places means that at least one place from 1 to LastOpenPlace is free,
    /// wherever the cards lie. RandomOpenPosition relies on this.
    /// </summary>
    public bool HasRoom => placed.Count < LastOpenPlace;

    /// <summary>
    /// Looks only for a card at that number, not whether the number lies within the stock.
    /// </summary>
    public bool IsFree(int place) => !placed.ContainsKey(place);

    /// <summary>
    /// Both ends count as part of the range.
    /// </summary>
    public bool HasRoomWithin(int start, int end)
    {
        if (end < start)
        {
            HOKU.Error($"StockDealer StockHasRoomForACard endingPosition:{end} < startingPosition:{start}, returning false",
                HOKU.Topic.SOLITAIRE_GAME, $"endingPosition = {end}", $"startingPosition = {start}");
            return false;
        }
        for (var place = start; place <= end; place++)
            if (IsFree(place))
                return true;
        return false;
    }

    /// <summary>From 0 to 99.</summary>
    public int Percent() => random.Next(100);

    /// <summary>
    /// Replaces whatever lies at the place, so callers check IsFree first if that card must stay.
    /// </summary>
    public void Put(int place, Card.CardType type, StockCardSource source = StockCardSource.Playfield, BenefitType benefit = BenefitType.NONE) =>
        placed[place] = new StockCardTypeToDeal { type = type, source = source, sourceBenefit = benefit };

    /// <exception cref="InvalidOperationException">The stock is full.</exception>
    public int RandomOpenPosition()
    {
        if (!HasRoom)
            throw new InvalidOperationException("No room left to assign a pre determined stock card");
        var last = LastOpenPlace;
        return Draw(1, Math.Max(last, 1), tries => HOKU.Error(
            $"StockDealer RandomOpenPosition - Unable to find a position (between 1 and {last}) after {tries} tries", HOKU.Topic.SOLITAIRE_GAME,
            $"maxPosition = {last}", $"counter = {tries}"));
    }

    /// <exception cref="InvalidOperationException">No place of the range is free.</exception>
    public int RandomOpenPosition(int start, int end)
    {
        if (!HasRoomWithin(start, end))
            throw new InvalidOperationException($"No room left to assign a pre determined stock card within range:{start} and :{end}");
        return Draw(start, end, tries => HOKU.Error(
            $"StockDealer RandomOpenPosition - Unable to find a position (between {start} and {end}) after {tries} tries", HOKU.Topic.SOLITAIRE_GAME,
            $"startingPositon = {start}", $"endingPosition = {end}", $"counter = {tries}"));
    }

    /// <summary>Finds a place for a card and puts it there. Answers false when the stock is full.</summary>
    /// <param name="range">Blossoms may not lie anywhere.</param>
    public bool TryAppend(Card.CardType type, IBenefitEffect? benefit, BenefitType benefitType, (int Start, int End)? range = null)
    {
        try
        {
            // A range is checked by itself, even for a reward card that the event then sends to
            // the front or back.
            if (range is { } within ? !HasRoomWithin(within.Start, within.End) : !HasRoom)
            {
                LogFull(type);
                return false;
            }
            // A card without a benefit is recorded as the playfield's own, whatever benefit type
            // was passed along.
            Put(FindPosition(benefit, range), type, SourceOf(benefit), benefit == null ? BenefitType.NONE : benefitType);
            return true;
        }
        catch (Exception e)
        {
            HOKU.Error("CardToAddBase::TryAppendCard() error thrown", HOKU.Topic.SOLITAIRE_GAME, e);
            // An exception counts as a refusal, which ends the loops of the callers.
            return false;
        }
    }

    public void LogFull(Card.CardType type) => HOKU.Error($"StockDealer - Unable to add a {type} to stock, stock is already full of other cards",
        HOKU.Topic.SOLITAIRE_GAME, $"cardType = {type}");

    /// <summary>From the bottom of the stock to the first waste card.</summary>
    public List<StockCardTypeToDeal> ToList()
    {
        foreach (var (place, card) in placed)
            if (place < 1 || place > stockCardCount)
                HOKU.Error("DetermineCards put a stock card in a position that will never be dealt.", HOKU.Topic.SOLITAIRE_GAME, place.ToString(),
                    card.ToString());
        // Places without a special card get a default entry, so that the list has one entry for
        // each place and index 0 is place 1. The lower limit of 0 matters because Enumerable.Range
        // throws on a negative count.
        return [.. Enumerable.Range(1, Math.Max(stockCardCount, 0)).Select(place => placed.GetValueOrDefault(place) ?? new StockCardTypeToDeal())];
    }

    private static StockCardSource SourceOf(IBenefitEffect? benefit) =>
        benefit?.HasSourceType(BenefitSourceType.PowerStreak) == true ? StockCardSource.PowerStreak : StockCardSource.Playfield;

    /// <summary>
    /// Draws until a free place comes up, at most a hundred times; the upper bound of Next is
    /// exclusive, hence the added one. With one free place among 18, about 0.3% of searches fail.
    /// The answer is then 0, which is no place of the stock and which ToList reports.
    /// </summary>
    private int Draw(int start, int end, Action<int> complain)
    {
        for (var i = 0; i < Draws; i++)
            if (random.Next(start, end + 1) is var place && IsFree(place))
                return place;
        complain(Draws);
        return 0;
    }

    /// <summary>The event behind a reward says where its cards lie.</summary>
    private CardToAddLocation LocationOf(IBenefitEffect? benefit)
    {
        // Only power streak cards of a running event with a config have a fixed end. Past this
        // line the benefit cannot be null, since SourceOf answers PowerStreak only for a real one.
        if (SourceOf(benefit) != StockCardSource.PowerStreak || !powerStreak.HasCurrentActiveEvent() || powerStreak.GetCurrentEventConfig() is not { } config)
            return CardToAddLocation.RANDOM;
        var location = powerStreak.GetBenefitPositionForBenefitType(config, benefit!.BenefitType);
        return location == CardToAddLocation.NOT_APPLICABLE ? CardToAddLocation.FRONT : location;
    }

    private int FindPosition(IBenefitEffect? benefit, (int Start, int End)? range)
    {
        var location = LocationOf(benefit);
        // Back cards go upwards from 1, front cards downwards from LastOpenPlace: with 20 cards,
        // 18, then 17, then 16. The counters move on even if the place turns out to be taken.
        var place = location switch
        {
            CardToAddLocation.BACK => ++inBack,
            CardToAddLocation.FRONT => LastOpenPlace - inFront++,
            _ => range is { } within ? RandomOpenPosition(within.Start, within.End) : RandomOpenPosition(),
        };
        return IsFree(place) ? place : NextOpenPosition(location);
    }

    /// <summary>
    /// Searches from the card's own end towards the other and stops where that end's cards begin.
    /// If 18 of 20 is taken by another card, the front counter is already 1, so the search starts
    /// at 17. When nothing is free between the ends, any open place will do.
    /// </summary>
    private int NextOpenPosition(CardToAddLocation location)
    {
        if (location == CardToAddLocation.BACK)
            for (var place = inBack + 1; place < LastOpenPlace - inFront; place++)
                if (IsFree(place))
                    return place;
        if (location == CardToAddLocation.FRONT)
            for (var place = LastOpenPlace - inFront; place > inBack; place--)
                if (IsFree(place))
                    return place;
        return RandomOpenPosition();
    }
}
