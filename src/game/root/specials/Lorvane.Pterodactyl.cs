using System.Collections;
using static Card;

/// <summary>The card that a young pterodactyl takes off the table.</summary>
public partial class Lorvane
{
    private const int DrawsInPass = 10;
    private const int MostPasses = 40;
    private const float MarkedSeconds = 2;

    public void IncrementDinoSequenceCounter() => dinoSequenceCounter++;

    public void DecrementDinoSequenceCounter() => dinoSequenceCounter = Math.Max(0, dinoSequenceCounter - 1);

    public bool IsThereAnActiveDinoSequence() => dinoSequenceCounter > 0;

    /// <summary>Any open card that a booster could clear, marked so that nobody else takes it. Null if there is none.</summary>
    public Card? GetHazardDinoEggRandomCardAboutToBeCleared(WastePileCards wastePileCards, Vector3 wastePilePosition, bool isDoubleWastePile)
    {
        var playable = coreGame.PlayfieldCards().GetPlayableCards();
        if (!IsPlayingGame || MustClearCardCount() == 0 || playable.Count == 0)
            return null;
        var rejected = new HashSet<Card>();
        for (var pass = 0; pass < MostPasses; pass++)
        {
            if (Draw() is not { } card)
                continue;
            SortWastePile(wastePileCards, wastePilePosition);
            if (card.cardType != CardType.HazardTrap)
                rejected.Add(card);
            if (IsTooMuchForPterodactyl(card.cardType))
                continue;
            card.SetCardAboutToBeCleared(MarkedSeconds);
            return card;
        }
        HOKU.Warn("DoHazardDinoEggPterodactylClearRandomCard Freeze Detected! cleared 0/1", HOKU.Topic.NONE);
        return null;

        Card? Draw()
        {
            for (var i = 0; i < DrawsInPass; i++)
            {
                var card = playable[Chance.Range(0, playable.Count)];
                if (!rejected.Contains(card) && !card.IsAboutToBeCleared()
                    && CheckCardClearableHelper(card, wastePileCards, wastePilePosition, isDoubleWastePile, false, true, false))
                    return card;
            }
            return null;
        }
    }

    /// <summary>Ends with the game, as the next one deals the same cards again.</summary>
    public void HazardDinoEggPterodactylClearRandomCard(Card cardAboutToBeCleared, WastePileCards wastePileCards, Vector3 wastePilePosition,
        bool isDoubleWastePile)
    {
        if (isInGame)
            StartInGameSequence(DoHazardDinoEggPterodactylClearRandomCard(cardAboutToBeCleared, wastePileCards, wastePilePosition, isDoubleWastePile));
    }

    /// <summary>These need more than a pair of claws; a totem never leaves.</summary>
    private static bool IsTooMuchForPterodactyl(CardType type) => type is CardType.HazardShark or CardType.HazardSharkBait or CardType.HazardIce
        or CardType.HazardCrystal or CardType.HazardMultiLock;

    private IEnumerator DoHazardDinoEggPterodactylClearRandomCard(Card prey, WastePileCards pile, Vector3 pilePosition, bool isSecond)
    {
        const string source = nameof(DoHazardDinoEggPterodactylClearRandomCard);
        yield return WaitForCardInMotion();
        // Its prey may be one of them, or lie where one lands.
        while (HazardFlyingManager.AreCardsFlying)
            yield return null;
        if (!IsPlayingGame)
            yield break;
        CheckInputOff(source, true);
        yield return new RunAfterCurrentCoroutine(_ => CheckInputOn(source, true));
        if (Locator.Inst.GetService<BoomerangCardCtrl>() is { isInClickedActiveState: true } boomerang)
            boomerang.CheckAndDeactivateBoomerangActiveState(true);
        var caught = coreGame.PlayfieldCards().GetPlayableCards().Contains(prey)
            ? prey
            : GetHazardDinoEggRandomCardAboutToBeCleared(pile, pilePosition, isSecond);
        if (caught is not null)
        {
            CheckCardClearableHelper(caught, pile, pilePosition, isSecond, true, true, false);
            SortWastePile(pile, pilePosition);
        }
        if (pile.AreEmpty())
            FlipNextStockCardHelper(pile, pilePosition, isSecond, false, false);
        HideUndoAndClearUndoCollection();
        ResumeMagicEyeIfActive();
        CheckGameOver(false, false);
    }
}
