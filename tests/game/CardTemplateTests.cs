/*
 * Loads the real card template and its tables and checks that the parts the code reaches for are
 * there: sides, pictures, trap and animations. Each test starts a host, opens the content and then
 * makes its card with NewCard, in this order, since the card is loaded from that content. Frames
 * are stepped between an action and its check, because animations show their result only as time
 * passes.
 */
using Tests.Framework;
using static Card;

namespace Tests.Game;

/// <summary>The real card of the content, with all that its code asks of it.</summary>
public class CardTemplateTests
{
    [Fact]
    public void A_card_shows_the_side_that_it_says()
    {
        using var host = new GameHost();
        GameContent.Open();
        var card = NewCard();
        (card.faceValue, card.suit) = (FaceValue.King, Suit.Heart);
        card.PlayFaceDownIntro();
        host.Step(10);
        Assert.Equal((false, true), Sides(card));

        // Hiding and showing must not bring back a default side; the card is still face down
        // afterwards.
        card.SetVisible(false);
        host.Step();
        card.SetVisible(true);
        host.Step();
        Assert.Equal((false, true), Sides(card));

        card.FlipToFaceUp("test", "");
        host.Step(10);
        Assert.Equal((true, false), Sides(card));
        // The king is 13 and hearts are red, which gives the name of the picture.
        Assert.Equal("cards/rank-red-13", card.numberMat?.Picture?.Name);
        Assert.Empty(host.Exceptions);
    }

    /// <summary>Whatever ends the trap's animation, its state has to go.</summary>
    [Fact]
    public void A_trap_is_gone_even_if_its_animation_is_stopped()
    {
        using var host = new GameHost();
        GameContent.Open();
        var card = NewCard();
        card.SetHazardCard(true, CardType.HazardTrap, false);
        card.PlayTrapDisplay();
        host.Step(10);
        Assert.True(card.hazardTrapGO!.ActiveInHierarchy);
        // Stopped at once, before a frame has passed, so the clean-up cannot depend on the
        // animation reaching its end.
        card.RemoveHazard_Trap()!.Stop();
        Assert.Equal((CardType.Normal, false), (card.cardType, card.hazardTrapGO.ActiveInHierarchy));
    }

    /// <summary>The player says nothing about an action that it does not know.</summary>
    [Fact]
    public void Every_action_has_its_animation()
    {
        using var host = new GameHost();
        GameContent.Open();
        var card = NewCard();
        (card.faceValue, card.suit) = (FaceValue.Two, Suit.Club);
        // The names that the player can play; each action started below must be among them.
        var known = card.animPlayer!.ListDynamicActions().ToHashSet();
        foreach (var act in new Action[]
                 {
                     card.PlayFaceDownIntro, card.PlayFaceDownIntro2, card.PlayFaceDownIntroWild, card.PlayFaceUpIntro, card.Hide, card.FlipFromStock,
                     card.FlipFromStockReverse, card.PlayInvalid, card.FaceUpSlideBackThenHide, card.FaceUpSlideBackThenHideReverse,
                     card.PlayTrapDisplay, card.PlayDynamiteDisplay, card.PlayDynamiteCountdown, card.PlaySharkDisplay, card.PlaySharkBaitDisplay,
                     card.PlayBigWaveDisplay, card.PlayIceDisplay, card.PlayFireDisplay, card.PlayRedCardDisplay, card.PlayBlackCardDisplay,
                     card.PlayVolcanoDisplay, () => card.PlayMokuGoldenDisplay(null, null), () => card.PlayFlowerBlossomDisplay(card.mokuBlossomGO),
                     () => card.PlayFlowerBlossomVanish(card.mokuBlossomGO), card.PlayMokuGoldenVanish, card.PlayRedCardVanish,
                     card.PlayBlackCardVanish, card.PlayMokuVolcanoVanish, card.PlayDynamiteVanish, () => card.PlayIceVanish(),
                     () => card.RemoveHazard_Trap(), () => card.PlayPeakToWasteAnim(1, true), () => card.PlayPeakToWasteAnim(-1, true),
                 })
        {
            act();
            for (var i = 0; i < 10; i++)
            {
                // Checked before each step and not just once, as an action may start another one
                // in a later frame.
                Assert.Contains(card.animPlayer.lastAction, known);
                host.Step();
            }
        }
        // The conditions repeat after 2, 5 and 3 rounds, so 30 rounds meet every combination of
        // them; 40 go over some again, which helps if the animation is picked at random.
        for (var i = 0; i < 40; i++)
        {
            card.faceUp = i % 2 == 0;
            card.PlayGameEndAnim(i % 5 == 0, i % 3 == 0);
            Assert.Contains(card.animPlayer.lastAction, known);
        }
    }

    /// <summary>Locks and bingo cells find their pictures by their places in the lists.</summary>
    [Fact]
    public void Every_lock_and_bingo_cell_has_its_picture()
    {
        using var host = new GameHost();
        GameContent.Open();
        var globals = Resources.Load<CardGlobals>("tables/cardGlobals");
        for (var face = FaceValue.Ace; face <= FaceValue.King; face++)
            foreach (var (colour, name) in new[] { (ColorType.Red, "red"), (ColorType.Black, "black"), (ColorType.None, "neutral") })
            {
                var picture = $"cards/symbol-{name}-{(int)face}";
                Assert.Equal(picture, globals.GetMultiLockCardFaceValueData(face, colour).texture?.Name);
                // Bingo cells exist in red and black only, so the neutral colour is checked for
                // locks alone.
                if (colour != ColorType.None)
                    Assert.Equal(picture, globals.GetBingoCardData(colour, face).imgSprite?.Name);
            }
        for (var suit = Suit.Spade; suit <= Suit.Diamond; suit++)
        {
            // The flag chooses between two pictures: for spades true gives cards/symbol-spade and
            // false the same name with -open.
            var picture = $"cards/symbol-{suit}".ToLowerInvariant();
            Assert.Equal((picture, picture + "-open"),
                (globals.GetMultiLockCardSuitData(suit, true).texture?.Name, globals.GetMultiLockCardSuitData(suit, false).texture?.Name));
        }
    }

    private static Card NewCard()
    {
        // A copy, so that a test does not change the loaded template for the next one. The tables
        // are set by hand before any of the card's displays are used.
        var card = SceneHelper.Duplicate(Resources.Load<GameObject>("cards/card"))!.GetComponent<Card>()!;
        card.cardGlobals = Resources.Load<CardGlobals>("tables/cardGlobals");
        return card;
    }

    /// <summary>
    /// Looks at the whole hierarchy, so a side also counts as hidden when only a parent is switched
    /// off.
    /// </summary>
    private static (bool Face, bool Back) Sides(Card card) =>
        (card.frontRenderer!.GameObject.ActiveInHierarchy, card.backRenderer!.GameObject.ActiveInHierarchy);
}
