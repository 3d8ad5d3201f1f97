using System.Collections;
using static Card;

/// <summary>Cards that come into the stock during a game, always at its bottom.</summary>
public partial class Lorvane
{
    private const int Ranks = 13;

    /// <summary>A stock this short could run out while its new card is still on the way.</summary>
    private const int ShortStock = 4;

    public static bool CanRecycleCardForMoreCards(Card card) =>
        card.cardType == CardType.Normal && card.source == StockCardTypeToDeal.StockCardSource.Playfield;

    /// <summary>Brings a buried waste card back, of a rank that no extra card has had yet.</summary>
    public void AddOneStockFromWaste(bool vuruCardBack, Func<Card, CoroutineHandle?>? introOverride)
    {
        if (!isInGame || currentTutorialCoro is { IsDone: false } && LorvaneFtueSequenceController.Inst is { allowAddingStockFromWaste: false })
            return;
        var (main, second) = (coreGame.WastePileCards().GetCards(), coreGame.WastePileTwoCards().GetCards());
        var waste = second.Count > main.Count ? second : main;
        if (waste.Count <= 3)
        {
            AddOneStockFromUnusedDeckCard(vuruCardBack, introOverride, null);
            return;
        }
        var start = Chance.Range(2, waste.Count);
        var chosen = FindFrom(waste, start, card => CanRecycleCardForMoreCards(card) && !myfiveMoreDealt.Contains(card.faceValue));
        if (chosen is null)
        {
            if (myfiveMoreDealt.Count >= Ranks && CanRecycleCardForMoreCards(waste[start]))
                myfiveMoreDealt.Clear();
            else if (AddOneStockFromUnusedDeckCard(vuruCardBack, introOverride, null))
                return;
            // The button would play its wild card out of the stock.
            chosen = FindFrom(waste, start, card => !myWildCards.Contains(card));
            if (chosen is null)
                return;
        }
        ShowForNewStockCard(chosen, introOverride);
        if (SmartDealerConfig.SMART_DEALER_FEATURE_ENABLED)
            chosen.SetCardValueToUndecided();
        if (chosen.faceValue != FaceValue.Joker)
            myfiveMoreDealt.Add(chosen.faceValue);
        waste.Remove(chosen);
        DressNewStockCard(chosen, vuruCardBack);
    }

    /// <summary>Answers false when every card of the deck is in play or of a rank that has been added.</summary>
    public bool AddOneStockFromUnusedDeckCard(bool vuruCardBack, Func<Card, CoroutineHandle?>? introOverride, IBenefitEffect? benefitEffect)
    {
        var card = Array.Find(myDeckOfCards!.cards, IsFree);
        if (card is null)
        {
            HOKU.Warn("Ran out of valid plus five cards to use!");
            return false;
        }
        if (card.faceValue != FaceValue.Joker)
            myfiveMoreDealt.Add(card.faceValue);
        PlaceOnTable(card);
        ShowForNewStockCard(card, introOverride);
        DressNewStockCard(card, vuruCardBack);
        return true;

        bool IsFree(Card? one) => one.Exists() && one.cardType == CardType.Normal && one != myHoldCard && !myfiveMoreDealt.Contains(one.faceValue)
            && !coreGame.PlayfieldCards().PlayfieldContains(one) && !coreGame.StockCards().Contains(one)
            && !coreGame.WastePileCards().Contains(one) && !coreGame.WastePileTwoCards().Contains(one);
    }

    /// <summary>Lets a card in at the bottom of the stock, with its usual entry or another.</summary>
    public void ShowForNewStockCard(Card card, Func<Card, CoroutineHandle?>? introOverride)
    {
        var stock = coreGame.StockCards();
        var neighbour = stock.AreEmpty() ? null : stock.FinalStockCard();
        if (neighbour is null)
            card.root.LocalPosition = myPlayField.stockPilePosition;
        else
            SetNewStockCardShowPosition(card, neighbour, false);
        card.SetVisible(true);
        stock.AddCardToBottom(card);
        card.TagAsStockOrWaste();

        if (introOverride == null)
        {
            card.PlayFaceDownIntro();
            if (moveCardCoro != null)
                moveCardCoro = UpdateMgr.Inst.StartSequence(WaitUntilCardFinishesPlayingAnim(card));
            if (neighbour is not null)
            {
                var row = KeepInRow(card, neighbour);
                UpdateMgr.Inst.DelayedCall(0.5f, row.Stop);
            }
            return;
        }
        if (introOverride(card) is not { } intro)
            return;
        if (neighbour is not null)
            intro.onStopped += KeepInRow(card, neighbour).Stop;
        if (stock.NumberOfCardsLeft() > ShortStock)
            return;
        CheckInputOff(nameof(ShowForNewStockCard));
        intro.onStopped += () => CheckInputOn(nameof(ShowForNewStockCard));
    }

    public void SetNewStockCardShowPosition(Card newCard, Card cardToItsRight, bool inTransit)
    {
        var (right, own) = (cardToItsRight.root.LocalPosition, newCard.root.LocalPosition);
        var x = right.x - myPlayField.stockStaggerX;
        newCard.root.LocalPosition = inTransit
            ? new Vector3(x, own.y, own.z)
            : new Vector3(x, myPlayField.stockPilePosition.y, right.z + 0.025f);
    }

    public IEnumerator WaitUntilCardFinishesPlayingAnim(Card card)
    {
        while (card.animPlayer.Exists() && card.animPlayer.isPlaying)
            yield return null;
    }

    private CoroutineHandle KeepInRow(Card card, Card neighbour) => UpdateMgr.Inst.StartSequence(DoFixNewStockCardShowPosition(card, neighbour));

    /// <summary>
    /// The card may fly in as it likes, but it stays in line with the stock and comes to rest there. It follows no neighbour that is turned meanwhile.
    /// </summary>
    private IEnumerator DoFixNewStockCardShowPosition(Card newCard, Card cardToItsRight)
    {
        var stock = coreGame.StockCards();
        yield return new RunAfterCurrentCoroutine(_ => LineUp(false));
        while (LineUp(true))
            yield return null;

        bool LineUp(bool inTransit)
        {
            var areInRow = stock.Contains(newCard) && stock.Contains(cardToItsRight);
            if (areInRow)
                SetNewStockCardShowPosition(newCard, cardToItsRight, inTransit);
            return areInRow;
        }
    }

    /// <summary>From the start index to the bottom, then from the second card on.</summary>
    private static Card? FindFrom(FastList<Card> waste, int start, Func<Card, bool> isWanted)
    {
        for (var i = 0; i < waste.Count - 1; i++)
            if (waste[1 + (start - 1 + i) % (waste.Count - 1)] is var card && isWanted(card))
                return card;
        return null;
    }

    private static void DressNewStockCard(Card card, bool vuruCardBack)
    {
        // A wave may turn it up before the player does.
        card.SetBuried(false);
        if (card.bonusCard)
            card.SetBonusCard(false);
        card.SetVuruCardBack(vuruCardBack);
    }

    private void PlaceOnTable(Card card)
    {
        card.root.SetParent(cardsRoot, false);
        card.root.LocalScale = Vector3.one;
        card.root.LocalRotation = Quaternion.identity;
    }
}
