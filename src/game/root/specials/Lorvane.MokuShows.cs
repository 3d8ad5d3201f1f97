using System.Collections;
using static Card;

/// <summary>What a moku card does when it lands on a waste pile.</summary>
public partial class Lorvane
{
    private const float ShowIntro = 2;
    private const float ColorPause = 0.3f;
    private const float ShortPause = 0.1f;

    public bool AreMoreStockCardsComing() => _flowerBlossomProcessing;

    public bool IsHelperCardsExperimentEnabled() => Locator.Inst.GetService<PositiveMechanicCfg>() is { EnablePositivePlayfieldCards: true };

    /// <summary>A moku card that turns up on the board acts from there, and then leaves it.</summary>
    public bool TryActivateMokuCardOnPlayfield(Card card, WastePileCards wastePileCards)
    {
        var isSecond = wastePileCards != coreGame.WastePileCards();
        var position = isSecond ? myPlayField.wastePileTwoPosition : myPlayField.wastePilePosition;
        if (!TryActivateMokuCard(card, wastePileCards, position, isSecond, true))
            return false;
        // Another moku may begin meanwhile, and a volcano waits until this one has left.
        var show = mokuCardCoro;
        UpdateMgr.Inst.StartSequence(GameObject, LeaveAfterShow());
        return true;

        IEnumerator LeaveAfterShow()
        {
            while (show is { IsDone: false })
                yield return null;
            RemoveCardFromMyPlayField(card);
            FlipOpenCoveredCards(card);
            CheckGameOver(false, false);
        }
    }

    public IEnumerator DoMokuRedShow(Card card, WastePileCards pile, Vector3 position, bool doubleWastePile)
    {
        yield return WaitForCardInMotion();
        yield return Locked(nameof(DoMokuRedShow), static isOn => mokuRedSequenceActive = isOn,
            ClearColor(card, new Landing(pile, position, doubleWastePile), [Suit.Diamond, Suit.Heart],
                CardClearLogic.IsMokuRedAndHazardDinoEggMatch, CardClearLogic.IsMokuRedAndSuitedCardMatch));
        onFinishMokuBlackOrRedShow?.Invoke();
    }

    public IEnumerator DoMokuBlackShow(Card card, WastePileCards pile, Vector3 position, bool doubleWastePile)
    {
        yield return WaitForCardInMotion();
        PauseMagicEyeIfActive();
        yield return Locked(nameof(DoMokuBlackShow), static isOn => mokuBlackSequenceActive = isOn,
            ClearColor(card, new Landing(pile, position, doubleWastePile), [Suit.Spade, Suit.Club],
                CardClearLogic.IsMokuBlackAndHazardDinoEggMatch, CardClearLogic.IsMokuBlackAndSuitedCardMatch));
        onFinishMokuBlackOrRedShow?.Invoke();
    }

    public IEnumerator DoMokuFireShow(Card card, WastePileCards pile, Vector3 position, bool doubleWastePile)
    {
        yield return WaitForCardInMotion();
        PauseMagicEyeIfActive();
        yield return Locked(nameof(DoMokuFireShow), static isOn => defrosterSequenceActive = isOn, Melt());
        onFinishMokuFireShow?.Invoke();

        IEnumerator Melt()
        {
            var landing = new Landing(pile, position, doubleWastePile);
            yield return ShowIntro;
            LorvaneFtueSequenceController.Tell(PlayerMove.TurnedStock);
            card.PlayFireCardVanish();
            DropFrom(landing, card);
            yield return null;
            foreach (var frozen in PlayableFromLast(static one => one.cardType == CardType.HazardIce))
            {
                frozen.PlayIceVanish();
                SortWastePile(pile, position);
                yield return ShortPause;
            }
            EndShow(landing);
        }
    }

    public IEnumerator DoMokuFlowerBlossomShow(Card card, WastePileCards pile, Vector3 position, int cardsToAdd)
    {
        yield return Locked(nameof(DoMokuFlowerBlossomShow), isOn => _flowerBlossomProcessing = dealing = isOn, Blossom());
        onFinishMokuFlowerBlossomShow?.Invoke();

        IEnumerator Blossom()
        {
            HideUndoAndClearUndoCollection();
            yield return ShowIntro;
            for (var i = 0; i < cardsToAdd; i++)
            {
                AddOneStockFromWaste(false, null);
                yield return ShortPause;
            }
            yield return Wither(card, card.mokuBlossomGO, pile, position);
        }
    }

    public IEnumerator DoMokuPlusCoinsShow(Card card, WastePileCards pile, Vector3 position)
    {
        return Locked("DoMokuCoinsShow", null, Pay());

        IEnumerator Pay()
        {
            yield return ShowIntro;
            CalculateAndAwardStreakBonus(card, GetScoringTable()?.bonusCardBonus ?? 0, true, null);
            yield return Wither(card, card.mokuCoinsGO, pile, position);
        }
    }

    /// <summary>The torch takes the trap off instead.</summary>
    public bool CanClearBecauseABoosterIsNotClearingIt(Card card) =>
        card.cardType != CardType.HazardTrap || !IsPowerUpActive(PowerUp.PowerUpType.TouristMap);

    private IEnumerator ClearColor(Card card, Landing landing, Suit[] suits, Func<ICard, ICard, bool> fitsEgg, Func<ICard, ICard, bool> fitsCard)
    {
        yield return ShowIntro;
        DropFrom(landing, card);
        yield return null;
        var targets = PlayableFromLast(TryHit);
        hazardFlyingService.AboutToStartClearingMultiplePFCards(targets.Count);
        foreach (var target in targets)
        {
            CheckCardClearableHelper(target, landing.Pile, landing.Position, landing.IsSecond, true, true, false);
            SortWastePile(landing.Pile, landing.Position);
            card.ClearedPlayFieldCard();
            yield return ColorPause;
        }
        EndShow(landing);

        bool TryHit(Card one)
        {
            switch (one.cardType)
            {
                case CardType.HazardCrystal:
                    foreach (var suit in suits)
                        one.PlayClearCrystalSingle(suit);
                    return one.IsCrystalHazardUnlocked();
                case CardType.HazardDinoEgg:
                    if (fitsEgg(card, one))
                        one.PlayClearDinoEggOnce(card, true, one, landing.Pile, landing.Position, landing.IsSecond);
                    return one.hazardDinoEgg?.GetDinoEggState() == HazardDinoEgg.DinoEggState.Hatched;
                default:
                    return fitsCard(card, one);
            }
        }
    }

    /// <summary>Touches and countdowns rest while a show runs, and come back however it ends.</summary>
    private IEnumerator Locked(string source, Action<bool>? setFlag, IEnumerator show)
    {
        CheckInputOff(source, true);
        setFlag?.Invoke(true);
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            setFlag?.Invoke(false);
            CheckInputOn(source, true);
        });
        yield return show;
    }

    private List<Card> PlayableFromLast(Func<Card, bool> isWanted)
    {
        List<Card> found = [.. coreGame.PlayfieldCards().GetPlayableCards().ToArray().Where(isWanted)];
        found.Reverse();
        return found;
    }

    private void DropFrom(Landing landing, Card card)
    {
        card.PlayDropTopWasteAnim(null, null);
        if (!landing.Pile.Contains(card))
            return;
        landing.Pile.RemoveCard(card);
        SortWastePile(landing.Pile, landing.Position);
    }

    private void EndShow(Landing landing)
    {
        if (landing.Pile.AreEmpty())
            FlipNextStockCardHelper(landing.Pile, landing.Position, landing.IsSecond, false, false);
        HideUndoAndClearUndoCollection();
        if (!IsThereAnActiveDinoSequence())
            ResumeMagicEyeIfActive();
        CheckGameOver(false, false);
    }

    private IEnumerator Wither(Card card, GameObject? overlay, WastePileCards pile, Vector3 position)
    {
        var wasOnPile = pile.Contains(card);
        if (wasOnPile)
            pile.RemoveCard(card);
        card.PlayFlowerBlossomVanish(overlay);
        yield return null;
        if (wasOnPile && pile.AreNotEmpty())
            pile.TopWasteCard()!.FaceUpSlideBackThenHideReverse();
        yield return null;
        ResumeMagicEyeIfActive();
        CheckGameOver(false, false);
        if (wasOnPile)
            SortWastePile(pile, position);
    }

    /// <summary>The pile that a card of a show landed on.</summary>
    private readonly record struct Landing(WastePileCards Pile, Vector3 Position, bool IsSecond);
}
