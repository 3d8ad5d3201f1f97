/*
 * Builds the smallest scene in which the rules of the game run. The constructor starts a host with
 * services, then adds the game to it; a test makes cards with Card, lays them out with Stack,
 * moves with Play and lets time pass with Step. Errors collects what the host caught, so a test
 * must look there to notice a fault inside a frame.
 */
using CoreGame;
using Tests.Framework;
using static Card;

namespace Tests.Game;

/// <summary>A table without a picture: the game's root, two waste piles and cards that cover each other as told.</summary>
internal sealed class CardTable : IDisposable
{
    private readonly GameHost host;

    public CardTable(Action<IServiceFactory>? register = null)
    {
        host = new GameHost(services =>
        {
            services.AddFactory(static _ => Neutral.Of<ICurrentTimeService>());
            register?.Invoke(services);
        });
        Game = new GameObject("Lorvane").AddComponent<Lorvane>();
        Game.myPlayField = new PlayField(PlayField.PlayFieldType.Default);
        Game.entryCost = 3000;
        // Static, so it would otherwise carry over from a table used before.
        Lorvane.myActivePowerUps = PowerUp.PowerUpType.None;
    }

    public Lorvane Game { get; }

    public WastePileCards Waste => Game.WastePileCards();

    public IEnumerable<string> Errors => host.Exceptions;

    /// <summary>
    /// Made face down and placed nowhere; the caller puts it on a pile or the board.
    /// </summary>
    public Card Card(int rank, Suit suit = Suit.Spade, CardType type = CardType.Normal)
    {
        var owner = new GameObject($"{type} {rank} {suit}");
        owner.AddComponent<Anim2dPlayer>();
        var card = owner.AddComponent<Card>();
        (card.faceValue, card.suit, card.cardType, card.faceUp) = ((FaceValue)rank, suit, type, false);
        return card;
    }

    /// <summary>Puts cards on the board, the lowest first; each covers the one before it.</summary>
    public Card[] Stack(params Card[] cards)
    {
        for (var i = 0; i < cards.Length; i++)
        {
            Game.PlayfieldCards().AddCardToPlayField(cards[i], i == cards.Length - 1);
            if (i == 0)
                continue;
            // Both lists must agree: one tells what a card frees when it goes, the other whether
            // it is still covered. Cards of separate calls are not linked.
            cards[i].cardsCoveredByThisCard.Add(cards[i - 1]);
            cards[i - 1].cardsCoveringThisCard.Add(cards[i]);
        }
        return cards;
    }

    public bool Play(Card card) => Game.CheckCardClearable(card, true, false, false);

    public void Step(int frames = 1) => host.Step(frames);

    public void Dispose() => host.Dispose();
}
