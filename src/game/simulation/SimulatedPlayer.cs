using static Card;

namespace Simulation;

public enum SimulatedPlayerType
{
    LowSkill = 0,
    HighSkill = 1,
}

/// <summary>A play: what takes, what is taken, and the waste pile that the taker lies on. Baits lie on none.</summary>
public readonly record struct CardMatch(SimulatedCard wasteCard, SimulatedCard playfieldCard, int wastepileIndex = CardMatch.UnknownWastePile)
{
    public const int NoWastePile = -1;
    public const int UnknownWastePile = -2;

    public override string ToString() => $"{wasteCard} <- {playfieldCard}";
}

/// <summary>Chooses the next play.</summary>
public abstract class SimulatedPlayer(ISimulatedPlayerInput input)
{
    protected readonly List<SimulatedCard> uprightPfCards = input.UprightPfCards;
    protected readonly List<SimulatedCard?> activeWasteCards = input.ActiveWasteCards;

    public abstract bool TryPickNextCardToPlay(out CardMatch match);

    protected SimulatedCard? FirstShark()
    {
        foreach (var card in uprightPfCards)
            if (card.cardType == CardType.HazardShark)
                return card;
        return null;
    }
}

/// <summary>Takes the first play that it happens to see.</summary>
public sealed class LowSkillSimulatedPlayer(ISimulatedPlayerInput input) : SimulatedPlayer(input)
{
    public override bool TryPickNextCardToPlay(out CardMatch match)
    {
        match = default;
        if (activeWasteCards.Count == 0 || uprightPfCards.Count == 0)
            return false;
        var firstPile = Chance.Range(0, activeWasteCards.Count);
        var firstCard = Chance.Range(0, uprightPfCards.Count);
        for (var i = 0; i < uprightPfCards.Count; i++)
        {
            var card = uprightPfCards[(firstCard + i) % uprightPfCards.Count];
            if (card.cardType == CardType.HazardSharkBait && FirstShark() is { } shark)
            {
                match = new CardMatch(card, shark, CardMatch.NoWastePile);
                return true;
            }
            for (var w = 0; w < activeWasteCards.Count; w++)
            {
                var pile = (firstPile + w) % activeWasteCards.Count;
                if (activeWasteCards[pile] is not { } waste || !waste.Matches(card))
                    continue;
                match = new CardMatch(waste, card, pile);
                return true;
            }
        }
        return false;
    }
}

public abstract class SimulatedPlayerWhoChecksAllValidMoves(ISimulatedPlayerInput input) : SimulatedPlayer(input)
{
    protected readonly List<CardMatch> matches = new(64);

    protected void GetAllValidMoves()
    {
        matches.Clear();
        foreach (var card in uprightPfCards)
        {
            for (var pile = 0; pile < activeWasteCards.Count; pile++)
                if (activeWasteCards[pile] is { } waste && waste.Matches(card))
                    matches.Add(new CardMatch(waste, card, pile));
            if (card.cardType == CardType.HazardSharkBait && FirstShark() is { } shark)
                matches.Add(new CardMatch(card, shark, CardMatch.NoWastePile));
        }
    }
}

/// <summary>For special cards that clear something of their own choice.</summary>
public sealed class SimulatedChooserForSpecialCard(ISimulatedPlayerInput input) : SimulatedPlayerWhoChecksAllValidMoves(input)
{
    public override bool TryPickNextCardToPlay(out CardMatch match)
    {
        GetAllValidMoves();
        match = matches.Count > 0 ? matches[Chance.Range(0, matches.Count)] : default;
        return matches.Count > 0;
    }

    /// <summary>The game as the acting card sees it: as if it were the only one on the waste.</summary>
    public sealed class SpecialCardInput(ISimulatedPlayerInput game, List<SimulatedCard?> specialCard) : ISimulatedPlayerInput
    {
        public List<SimulatedCard> UprightPfCards => game.UprightPfCards;

        public List<SimulatedCard?> ActiveWasteCards => specialCard;

        public List<SimulatedCard>[] CoveredWastePiles => game.CoveredWastePiles;

        public SimulatedCard[] InitialPfCards => game.InitialPfCards;
    }
}
