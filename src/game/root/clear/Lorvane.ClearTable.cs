/*
 * Empties the table at the end of a game, as a cascade in DoClearPlayfield or in one call in
 * ClearPlayfieldNoAnim. After a win the playfield leaves first and the waste cards then gather and
 * fly up; after a loss hazards and timers are quieted before the cards go. Both ways then send off
 * the hold card and the wild cards, wait, and hide the whole deck. SendAway and GatherWonCards
 * share one way of pacing and ask ShouldSkipWinSequence again on each frame, so a skip can begin
 * midway.
 */
using System.Collections;
using static Card;
using static LorvaneActiveGameInfo;

/// <summary>The cards leave the table, one after the other or, for who is in a hurry, all at once.</summary>
public partial class Lorvane
{
    private const float CardStep = 0.015f;
    private const int MostWinCards = 30;
    private const float WinCardSpacing = 0.1f;
    private const float ClearingEnds = 2.25f;

    public CoroutineHandle? ClearPlayfield() => UpdateMgr.Inst.StartSequence(GameObject, DoClearPlayfield());

    public bool ShouldPlayZuvRunAroundAtGameEnd() => ActiveGameType is not (LorvaneGameType.ClubSeasonalEvent or LorvaneGameType.Vidoruvurev);

    /// <summary>
    /// Needs a win by way of AllowToSkipWinSequence, so the cascade after a loss cannot be skipped,
    /// whatever the button says.
    /// </summary>
    public bool ShouldSkipWinSequence() =>
        SkipWinSequenceBtnController.Inst is { ShouldSkipWinSequence: true } button && button.Exists() && AllowToSkipWinSequence();

    /// <summary>Who has won often has seen it often.</summary>
    public bool AllowToSkipWinSequence() => WonGame() && GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID) >= minLevelToSkipWinSequence;

    public IEnumerator DoClearPlayfield()
    {
        yield return Haste.UntilEnd();
        if (WonGame())
        {
            // Totems may be left.
            yield return SendAway([.. coreGame.PlayfieldCards().GetAllCards()]);
            yield return GatherWonCards();
        }
        else
        {
            foreach (var card in coreGame.PlayfieldCards().GetAllCards())
                QuietHazard(card);
            foreach (var card in myMiniMokuCards)
                card.StopMiniMokuTimer();
            // Those below the first ones had no need of a face.
            foreach (var card in WasteCards())
            {
                card.ShowCardFront();
                card.ShowFace();
            }
            // The spreads copy the cards into a new list, so a pile that changes during the many
            // frames of the cascade does not break the loop.
            yield return SendAway([.. coreGame.PlayfieldCards().GetAllCards(), .. myMiniMokuCards, .. coreGame.StockCards().GetCards(), .. WasteCards()]);
        }
        Guarded(HandleMokuBarEventCardAnim);
        if (myHoldCard.Exists())
            yield return SendAway([myHoldCard]);
        HideHoldCardGroup();
        yield return SendAway([.. myWildCards]);
        yield return WaitOrSkip(ClearingEnds);
        // Comes after the wait, since it cuts short what is still moving and hides cards that
        // would otherwise vanish in flight.
        foreach (var card in RestOfDeck())
        {
            card.animPlayer.OrNull()?.Action("Abort");
            card.SetVisible(false);
        }
    }

    public void ClearPlayfieldNoAnim()
    {
        // With no playable cards left, hazards, mini mokus and stock are passed over here; the
        // waste cards and the deck below are hidden in either case.
        if (!coreGame.PlayfieldCards().NoPlayableCards())
        {
            foreach (var card in coreGame.PlayfieldCards().GetAllCards())
            {
                QuietHazard(card);
                card.SetVisible(false);
            }
            foreach (var card in myMiniMokuCards)
            {
                card.StopMiniMokuTimer();
                card.SetVisible(false);
            }
            foreach (var card in coreGame.StockCards().GetCards())
                card.SetVisible(false);
        }
        foreach (var card in WasteCards())
            card.SetVisible(false);
        HideHoldCardGroup();
        foreach (var card in RestOfDeck())
            card.SetVisible(false);
    }

    private static void QuietHazard(Card card)
    {
        if (card.cardType == CardType.HazardBigWave)
            card.SetHazardClearedToTrue();
        else if (card.cardType == CardType.HazardDinoEgg)
            card.hazardDinoEgg?.CleanUpDinoEgg();
    }

    private static void HideHoldCardGroup()
    {
        if (HudBottomController.Inst is { } bar && bar.Exists() && bar.holdCardGrp is { IsShowing: true } group)
            group.Hide();
    }

    private List<Card> WasteCards() => [.. coreGame.WastePileCards().GetCards(), .. coreGame.WastePileTwoCards().GetCards()];

    private IEnumerable<Card> RestOfDeck()
    {
        var pool = myDeckOfCards.OrNull();
        Card?[] deck =
            [.. pool?.cards ?? [], .. pool?.hazardCards ?? [], .. pool?.splitCards ?? [], .. myWildCards, .. myMokuCards, .. myExtraCards, myHoldCard];
        // Drops a missing hold card and other empty entries, which is why the callers need no null
        // test.
        return deck.Where(static card => card.Exists())!;
    }

    /// <summary>Where frames are slow, several cards leave in one.</summary>
    private IEnumerator SendAway(List<Card> cards)
    {
        var (time, due) = (0f, 0f);
        foreach (var card in cards)
        {
            card.PlayGameEndAnim(false, false);
            due += CardStep;
            // Waits only while the clock is behind. With frames of 0.033, card 1 waits (0 <
            // 0.015), card 2 does not (0.033 > 0.030), and card 3 waits again (0.033 < 0.045).
            // After a skip the remaining cards start within the same frame.
            for (; time < due && !ShouldSkipWinSequence(); time += Clock.Delta)
                yield return null;
        }
    }

    /// <summary>The waste cards gather on one pile and fly up. A card that starts late is moved on, so that the cascade keeps its shape.</summary>
    private IEnumerator GatherWonCards()
    {
        var cards = WasteCards();
        for (var i = 0; i < cards.Count; i++)
        {
            cards[i].root.LocalPosition = myPlayField.wastePilePosition + new Vector3(0, 0, WinCardSpacing * (i + 1));
            cards[i].ShowCardFront();
            cards[i].ShowFace();
        }
        if (ShouldPlayZuvRunAroundAtGameEnd() && LorvaneZuvAnimController.Inst.Exists())
            LorvaneZuvAnimController.Inst.playZuvRunAround();
        else if (ActiveGameType == LorvaneGameType.ClubSeasonalEvent)
            LorvaneZuvAnimController.Inst.OrNull()?.playZuvCelebration();
        var (time, due) = (0f, 0f);
        for (var i = 0; i < cards.Count; i++)
        {
            // Cards past the 30th are only hidden, but still take their step of time: 40 cards
            // last 0.6, not 0.45.
            if (i < MostWinCards)
            {
                cards[i].PlayGameEndAnim(true, false);
                // The difference is how late the card starts. With frames of 0.033 the second card
                // starts at 0.033 though due at 0.015, so its animation is moved on by 0.018.
                cards[i].animPlayer.OrNull()?.Step(time - due);
            }
            else
                cards[i].SetVisible(false);
            due += CardStep;
            for (; time < due && !ShouldSkipWinSequence(); time += Clock.Delta)
                yield return null;
        }
    }
}
