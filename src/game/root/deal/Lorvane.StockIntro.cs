using System.Collections;
using static Card;

/// <summary>The stock and the first waste cards come onto the table.</summary>
public partial class Lorvane
{
    /// <summary>
    /// The stock fans out to the left, each card nearer than the one below it. The last card starts the waste pile; the one before it
    /// starts the second pile or stays aside.
    /// </summary>
    public IEnumerator AnimateStockCardsIn(FastList<Card> cards, bool isTutorialLevel)
    {
        var hasSecondPile = IsDoubleWasteEnabled();
        var dealt = new FastList<Card>(64);
        for (var i = 0; i < cards.Count; i++)
        {
            yield return DealPause(i);
            var card = cards[i];
            var fromLast = cards.Count - 1 - i;
            PlaceOnTable(card);
            switch (fromLast)
            {
                case 0:
                    StartWaste(card, coreGame.WastePileCards(), myPlayField.wastePilePosition);
                    if (card.cardType == CardType.MokuGolden)
                    {
                        card.PlayMokuGoldenDisplay(PausePlayableCardTimers, ResumePlayableCardTimers);
                        ShowBanner(Text.Inst.TranslateIfContains("golden_moku_event"));
                    }
                    break;
                case 1 when hasSecondPile:
                    if (!isTutorialLevel && HudBottomController.Inst is { } bar && bar.Exists())
                        bar.doubleWasteGrp?.Show(holdPileTrans!.Transform.LocalPosition);
                    StartWaste(card, coreGame.WastePileTwoCards(), myPlayField.wastePileTwoPosition);
                    break;
                default:
                    card.root.LocalPosition = myPlayField.stockPilePosition
                        + new Vector3(-myPlayField.stockStaggerX * fromLast, 0, -0.01f * (i + 1));
                    SortBy(card, card.root);
                    if (fromLast == 1)
                    {
                        card.SetVisible(false);
                        ShowCardPower();
                        continue;
                    }
                    card.TagAsStockOrWaste();
                    card.SetVisible(true);
                    card.PlayFaceDownIntro();
                    coreGame.StockCards().AddCardToTop(card);
                    break;
            }
            dealt.Add(card);
        }
        Services.Of<IStockCardsAnalyticHelper>().StoreStockCardsDealtForLaterGameEndAnaltyic(dealt);
    }

    private void StartWaste(Card card, WastePileCards pile, Vector3 position)
    {
        card.root.LocalPosition = position;
        SortBy(card, OwnPivot(card));
        card.TagAsStockOrWaste();
        card.SetVisible(true);
        card.PlayFaceUpIntro();
        pile.AddCardToTop(card);
    }

    /// <summary>The island's power takes the place beside the waste pile.</summary>
    private void ShowCardPower()
    {
        if (!IslandManager.Inst.Exists() || HudBottomController.Inst is not { } bar || !bar.Exists())
            return;
        var place = holdPileTrans!.Transform.LocalPosition;
        if (IsHoldCardEnabled())
            bar.holdCardGrp?.Show(place);
        else if (IsBoomerangActiveForCurrentLorvaneLevel)
        {
            var boomerang = Locator.Inst.GetService<BoomerangCardCtrl>();
            boomerang?.RegisterForCurrentLorvaneGameStreakEvent(this);
            boomerang?.InitAndShowBoomerangCard(place);
        }
        else if (IsKangarooCardActiveForCurrentLevel() && bar.kangarooCardPI is { } kangaroo)
            KangarooCardView.LoadAndCall(kangaroo, view => view?.Show(cardsRoot!, place), false, false);
    }
}
