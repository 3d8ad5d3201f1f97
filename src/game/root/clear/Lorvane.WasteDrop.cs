using System.Collections;
using static Card;

/// <summary>A hazard uses up the top card of a waste pile.</summary>
public partial class Lorvane
{
    /// <summary>The body of <see cref="GetRidOfWastePileCard(WastePileCards, Vector3, bool, Card, PlayDropTopWasteAnimResults, Action)"/>.</summary>
    public IEnumerator DoGetRidOfWastePileCard(WastePileCards wastePileCards, Vector3 wastePilePosition, bool doubleWastePile,
        Card? towardVictimCard, PlayDropTopWasteAnimResults? playDropTopWasteAnimResults, Action? onContinue)
    {
        // The hazard waits for its hit, with input off.
        yield return new RunAfterCurrentCoroutine(failure =>
        {
            if (failure is not (null or UpdateManagerShutdownException))
                RunOnce(ref onContinue);
        });
        var victimStays = !CanGoToWaste(towardVictimCard, TopOf(wastePileCards));
        var used = TopOf(wastePileCards);
        if (wastePileCards.IsEmptyOrOnlyOneLeft())
        {
            // The next card has to lie there before the last one goes, or the pile would stand empty.
            if (victimStays)
                FlipNextStockCardHelper(wastePileCards, wastePilePosition, doubleWastePile, false, false);
            if (used is not null)
                Drop(used);
        }
        else if (used is not null)
        {
            Drop(used);
            var top = wastePileCards.TopWasteCard()!;
            top.FaceUpSlideBackThenHideReverse();
            SortWastePile(wastePileCards, wastePilePosition);
            top.ShowFace();
            if (victimStays)
                TryActivateMokuCard(top, wastePileCards, wastePilePosition, doubleWastePile, false);
        }
        HideUndoAndClearUndoCollection();
        yield return WaitForDrop(playDropTopWasteAnimResults);
        RunOnce(ref onContinue);

        void Drop(Card card)
        {
            moveCardCoro = card.PlayDropTopWasteAnim(towardVictimCard, playDropTopWasteAnimResults);
            wastePileCards.Remove(card);
        }
    }

    /// <summary>The other way to do the same, behind <see cref="useDoGetRidOfWastePileCardV3"/>: whatever fails, the game goes on.</summary>
    public IEnumerator DoGetRidOfWastePileCardV3(WastePileCards wastePileCards, Vector3 wastePilePosition, bool doubleWastePile,
        Card? towardVictimCard, PlayDropTopWasteAnimResults? playDropTopWasteAnimResults, Action? onContinue)
    {
        try
        {
            var used = wastePileCards.RemoveAndReturnTopWasteCard();
            moveCardCoro = used?.PlayDropTopWasteAnim(towardVictimCard, playDropTopWasteAnimResults);
            var victimStays = !CanGoToWaste(towardVictimCard, used);
            if (wastePileCards.AreNotEmpty())
            {
                var top = wastePileCards.TopWasteCard()!;
                top.FaceUpSlideBackThenHideReverse();
                top.ShowFace();
                SortWastePile(wastePileCards, wastePilePosition);
                if (victimStays)
                    TryActivateMokuCard(top, wastePileCards, wastePilePosition, doubleWastePile, false);
            }
            else if (victimStays)
                FlipNextStockCardHelper(wastePileCards, wastePilePosition, doubleWastePile, false, false);
            HideUndoAndClearUndoCollection();
        }
        catch (Exception e)
        {
            HOKU.Error("DoGetRidOfWastePileCardV3 (game soft lock prevention)", HOKU.Topic.SOLITAIRE_GAME, e);
        }
        yield return WaitForDrop(playDropTopWasteAnimResults);
        onContinue?.Invoke();
    }

    private static bool CanGoToWaste(Card? victim, Card? usedCard) => victim.Exists() && victim.cardType switch
    {
        CardType.Normal or CardType.NormalBonus or CardType.HazardBigWave or CardType.HazardIce or CardType.MokuGolden or CardType.MokuWild => true,
        CardType.HazardTrap => usedCard is { cardType: CardType.MokuGolden },
        _ => false,
    };

    private static IEnumerator WaitForDrop(PlayDropTopWasteAnimResults? results)
    {
        while (results is { done: false })
            yield return null;
    }
}
