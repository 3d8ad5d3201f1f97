using static Card;

namespace Simulation;

/// <summary>How the board is copied.</summary>
public sealed partial class SimulatedPlayfield
{
    private IReadOnlyList<T> Read<T>(Func<IReadOnlyList<T>> read)
    {
        try
        {
            return read();
        }
        catch (Exception e)
        {
            Note(e);
            return [];
        }
    }

    private bool IsThere(ICard? card)
    {
        if (card == null)
            Note(new InvalidOperationException("unexpected null card found in list"));
        return card != null;
    }

    private void Note(Exception e)
    {
        LastError = e;
        Log.Exception(e);
    }

    private static SimulatedCard[] CopyPlayfield(IReadOnlyList<ICard> board, Dictionary<ICard, SimulatedCard> copies)
    {
        foreach (var card in board)
            copies.Add(card, new SimulatedCard(card) { origIndex = copies.Count });
        foreach (var card in board)
            foreach (var covered in card.CardsDirectlyBelow())
                if (copies.TryGetValue(covered, out var below))
                {
                    copies[card].covers.Add(below);
                    below.coveredBy.Add(copies[card]);
                }
        return [.. board.Select(card => copies[card])];
    }

    /// <summary>
    /// Hazards that take several plays become several cards. A totem never leaves, so it is left out, and what it covers stays face down.
    /// </summary>
    private static SimulatedCard[] ExpandSimulatedHazardCards(SimulatedCard[] cards)
    {
        var expanded = new List<SimulatedCard>(cards.Length + 4);
        foreach (var card in cards)
            if (card.cardType != CardType.HazardMultiLock)
                expanded.AddRange(card.cardType switch
                {
                    CardType.HazardTrap => [card, Below(card, new SimulatedCard(card) { cardType = CardType.Normal })],
                    CardType.HazardCrystal => Quarters(card),
                    CardType.HazardDinoEgg => EggHalves(card),
                    _ => [card],
                });
        return [.. expanded];
    }

    /// <summary>Puts a second part between a card and what it covers.</summary>
    private static SimulatedCard Below(SimulatedCard upper, SimulatedCard lower)
    {
        lower.origIndex = upper.origIndex;
        lower.coveredBy.Clear();
        lower.coveredBy.Add(upper);
        foreach (var covered in upper.covers)
            covered.coveredBy[covered.coveredBy.IndexOf(upper)] = lower;
        upper.covers.Clear();
        upper.covers.Add(lower);
        return lower;
    }

    private static SimulatedCard[] EggHalves(SimulatedCard egg)
    {
        var second = Below(egg, new SimulatedCard(egg) { suit = GetAnotherSuit(egg.suit), rank = FaceValue.Two });
        egg.rank = FaceValue.Ace;
        return [egg, second];
    }

    private static Suit GetAnotherSuit(Suit suit) => suit switch
    {
        Suit.Diamond => Suit.Spade,
        >= Suit.Spade and < Suit.Diamond => suit + 1,
        _ => suit,
    };

    /// <summary>One for each suit, side by side.</summary>
    private static SimulatedCard[] Quarters(SimulatedCard crystal)
    {
        SimulatedCard[] others = [.. new[] { Suit.Heart, Suit.Club, Suit.Diamond }
            .Select(suit => new SimulatedCard(crystal) { suit = suit, origIndex = crystal.origIndex })];
        crystal.suit = Suit.Spade;
        foreach (var cover in crystal.coveredBy)
            cover.covers.AddRange(others);
        foreach (var covered in crystal.covers)
            covered.coveredBy.AddRange(others);
        return [crystal, .. others];
    }
}
