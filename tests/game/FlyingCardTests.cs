/*
 * Checks how flying cards move into places that other cards leave, and how an undo or the end of a
 * game treats them. Deal lays three pairs and fills covers and covered by the same index, so
 * covers[i] starts on covered[i]; until then both arrays are empty. Play clears one upper card,
 * Settle lets the flights finish, and Places and Covering read the table back for comparison.
 */
using static Card;

namespace Tests.Game;

/// <summary>Flying cards take the places that become free, and cover what lies there.</summary>
public sealed class FlyingCardTests : IDisposable
{
    private readonly DealtTable table = new();
    private Card[] covers = [];
    private Card[] covered = [];

    private Lorvane Game => table.Game;

    public void Dispose() => table.Dispose();

    /// <summary>The lowest flies first. Only what the last one has left turns up, and an undo brings everything back.</summary>
    [Fact]
    public void EachFliesToThePlaceOfTheOneBefore()
    {
        // Place 0 becomes free. The Four at index 2 flies there first, then the Nine at index 1
        // takes place 2. Place 1 stays empty, so the middle lower card is the one that turns up.
        Deal(CardType.Normal, CardType.HazardFlyingCard, CardType.HazardFlyingCard);
        (covers[1].faceValue, covers[2].faceValue) = (FaceValue.Nine, FaceValue.Four);
        HazardFlyingManager.Inst.AddFlyingCard(covers[1].hazardFlyingCard!);
        var (places, before) = (Places(), Covering());

        Play(covers[0]);
        // No frame has passed since the clear, so input has to be locked by the clear itself and
        // not by the first step of the flight.
        Assert.False(Game.ShouldCheckInput());
        Settle();
        Assert.Equal((places[2], places[0]), (covers[1].root.LocalPosition, covers[2].root.LocalPosition));
        Assert.Equal([covers[2], null, covers[1]], Covering());
        Assert.Equal([false, true, false], covered.Select(static card => card.faceUp));

        // One undo has to take back both flights, the cleared card and the card that turned up.
        Services.Of<IUndoAction>().Execute();
        Settle();
        Assert.Equal(places, Places());
        Assert.Equal(before, Covering());
        Assert.Equal([false, false, false], covered.Select(static card => card.faceUp));
        // Compared as sets, because the order of the playable cards may differ after an undo.
        Assert.Equal(covers.ToHashSet(), Game.PlayfieldCards().GetPlayableCards().ToArray().ToHashSet());
        table.AssertGoesOn();
    }

    /// <summary>Of two cards that go at once only the second leaves its place to them.</summary>
    [Fact]
    public void TheyFollowTheBaitNotTheShark()
    {
        Deal(CardType.HazardShark, CardType.HazardSharkBait, CardType.HazardFlyingCard);
        var place = covers[0].root.LocalPosition;
        Assert.True(Game.CheckCardClearable(covers[0], true, false, false));
        Settle();

        // The flying card ends at index 0, where the shark lay. Index 1, the bait's place, stays
        // free, and index 2 is free because the flying card left it, so those two lower cards turn
        // up.
        Assert.Equal(place, covers[2].root.LocalPosition);
        Assert.Equal([covers[2], null, null], Covering());
        Assert.Equal([false, true, true], covered.Select(static card => card.faceUp));
        table.AssertGoesOn();
    }

    [Fact]
    public void AClearedOneLeavesThePlayAndItsUndoBringsItBack()
    {
        Deal(CardType.HazardFlyingCard, CardType.Normal, CardType.Normal);
        Play(covers[0]);
        Settle();
        Assert.True(covered[0].faceUp);

        Services.Of<IUndoAction>().Execute();
        Settle();
        Assert.False(covered[0].faceUp);
        // The card that came back must take part in flights again: it leaves index 0 for the place
        // freed at index 1.
        Play(covers[1]);
        Settle();
        Assert.Equal([null, covers[0], covers[2]], Covering());
        table.AssertGoesOn();
    }

    [Fact]
    public void AGameThatEndsInAFlightLeavesNothingToTheNext()
    {
        Deal(CardType.Normal, CardType.HazardFlyingCard, CardType.Normal);
        Play(covers[0]);
        // Long enough for the flight to have begun, but without letting it settle, so the game
        // ends in the middle of it.
        table.Step(0.6f);
        Services.Of<IHazardFlyingService>().GameEnded();
        Assert.False(HazardFlyingManager.FlyingHazardActive);
        table.AssertGoesOn();

        // There is no flying card in this deal. If anything were left of the old flight, place 0
        // could be filled again and its lower card would stay face down.
        Deal(CardType.Normal, CardType.Normal, CardType.Normal);
        Play(covers[0]);
        Settle();
        Assert.True(covered[0].faceUp);
        table.AssertGoesOn();
    }

    /// <summary>Three pairs side by side, in each the given card on a plain one.</summary>
    private void Deal(params CardType[] types)
    {
        // Each type gives two entries, the plain card first and the given one after it, at x -2, 0
        // and 2. Type i therefore lands at indices 2i and 2i + 1.
        table.Deal(new PlayfieldData
        {
            stockCardCount = 12,
            cardData =
            [
                .. types.SelectMany(static (type, i) => new[]
                {
                    new PlayfieldData.CardData { cardPos = new Vector3(i * 2 - 2, 0.8f, 0.6f) },
                    new PlayfieldData.CardData { cardPos = new Vector3(i * 2 - 2, 0.5f, 0.5f), cardType = type },
                }),
            ],
        });
        // Relies on the board keeping the order of cardData, and on exactly three types, since
        // indices up to 5 are read.
        var cards = Game.PlayfieldCards().GetAllCards().ToArray();
        covered = [cards[0], cards[2], cards[4]];
        covers = [cards[1], cards[3], cards[5]];
        Settle();
    }

    private void Play(Card card)
    {
        // One rank above the top of the waste makes the card clearable whatever was dealt.
        card.faceValue = IncreaseFaceValue(Game.WastePileCards().TopWasteCard()!.faceValue);
        Assert.True(Game.CheckCardClearable(card, true, false, false));
    }

    private Vector3[] Places() => [.. covers.Select(static card => card.root.LocalPosition)];

    /// <summary>What lies on each of the lower cards.</summary>
    private Card?[] Covering() => [.. covered.Select(static card => card.cardsCoveringThisCard.ToArray().SingleOrDefault())];

    /// <summary>
    /// Six seconds in steps of a tenth, about 60 frames.
    /// </summary>
    private void Settle() => table.StepFor(6, 0.1f);
}
