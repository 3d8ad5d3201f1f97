using static Card;

/// <summary>The charge: a step for each cleared card, nothing after a turn of the stock, unless it is full already.</summary>
public partial class BoomerangCardCtrl
{
    /// <summary>What the charge was when a card was cleared, so that an undo can bring it back.</summary>
    private readonly Dictionary<string, int> cardToStreakIndexMap = [];

    private int currBoomerangStreak;

    public int GetCurrentBoomerangStreak() => currBoomerangStreak;

    public bool HasPassedCurrentLevelStreakRequirement() => BoomerangCardCfg.Inst?.HasPassedLevelStreakRequirement(currBoomerangStreak) ?? false;

    public void ResetBoomerangStreakStates() => currBoomerangStreak = 0;

    public void ResetBoomerangProgress(bool playIdleAnim) => view.OrNull()?.ResetProgressBar(playIdleAnim);

    public void ResetCurrentCardStreakMap() => cardToStreakIndexMap.Clear();

    public void RegisterForCurrentLorvaneGameStreakEvent(Lorvane game)
    {
        UnRegisterForCurrentLorvaneGameStreakEvent();
        lorvaneGame = game;
        game.onStreakCountChange += SetCurrentLevelBoomerangStreak;
    }

    public void UnRegisterForCurrentLorvaneGameStreakEvent()
    {
        lorvaneGame?.onStreakCountChange -= SetCurrentLevelBoomerangStreak;
        lorvaneGame = null;
    }

    /// <param name="card">None for a turn of the stock.</param>
    public void SetCurrentLevelBoomerangStreak(Card? card, int streakDelta)
    {
        // The card that a turn has covered brings the charge back with an undo, whatever was hit since it lay there.
        if (card is null && streakDelta <= 0 && Lorvane.Inst.OrNull()?.WastePileCards().SecondWasteCard() is { } covered)
            cardToStreakIndexMap[CreateAndGetUndoCardMapKey(covered)] = currBoomerangStreak;
        if (isInClickedActiveState)
        {
            if (card is { cardType: CardType.HazardIce or CardType.HazardBigWave })
                view.OrNull()?.DeactivateBoomerangForHazardDrops();
            return;
        }
        if (streakDelta <= 0)
        {
            if (HasPassedCurrentLevelStreakRequirement())
                return;
            ResetBoomerangStreakStates();
            ResetBoomerangProgress(true);
            return;
        }
        currBoomerangStreak += streakDelta;
        ShowCharge();
        if (card is not null)
            UpdateCardsToStreakMap(card);
    }

    /// <summary>What a hazard takes with it can't be undone, so the charge is kept under the card that comes up instead.</summary>
    public void UpdateCardsToStreakMap(Card card)
    {
        var known = card.cardType switch
        {
            CardType.HazardShark or CardType.HazardSharkBait => TopWasteCard(),
            CardType.HazardDynamite when Lorvane.Inst!.IsPowerUpActive(PowerUp.PowerUpType.DynamiteDiffuser) => TopWasteCard(),
            CardType.HazardTrap or CardType.HazardDynamite or CardType.HazardCrystal or CardType.HazardVoodoo => NextWasteCard(),
            _ => card,
        };
        if (known is not null)
            cardToStreakIndexMap[CreateAndGetUndoCardMapKey(known)] = currBoomerangStreak;
    }

    public string CreateAndGetUndoCardMapKey(Card card) => $"{card.GameObject.Name}-{card.suit}-{card.faceValue}";

    /// <param name="streakCard">The card taken back to the table, or the waste card that shows again after a turn of the stock.</param>
    /// <param name="countUp">A turn of the stock was undone.</param>
    public void CheckAndUpdateBoomerangScoreFromUndo(Card streakCard, bool countUp)
    {
        if (streakCard.cardType == CardType.Wild && Lorvane.Inst!.WastePileCards().SecondWasteCard() is { } below)
            streakCard = below;
        if (!cardToStreakIndexMap.TryGetValue(CreateAndGetUndoCardMapKey(streakCard), out var charge))
            return;
        if (countUp)
        {
            currBoomerangStreak = charge;
            ShowCharge();
            return;
        }
        currBoomerangStreak = Math.Max(charge - (Lorvane.Inst!.IsPowerUpActive(PowerUp.PowerUpType.SunShine) ? 2 : 1), 0);
        if (HasPassedCurrentLevelStreakRequirement())
            return;
        view.OrNull()?.UpdateProgressBar(currBoomerangStreak, false);
        view.OrNull()?.PlayIdleAnim();
    }

    private void ShowCharge()
    {
        if (HasPassedCurrentLevelStreakRequirement())
            view.OrNull()?.PlayActivateAnim();
        view.OrNull()?.UpdateProgressBar(currBoomerangStreak - 1, true);
    }

    private static Card? TopWasteCard() => Lorvane.Inst!.WastePileCards() is var waste && waste.AreNotEmpty() ? waste.TopWasteCard() : null;

    private static Card? NextWasteCard()
    {
        if (Lorvane.Inst!.WastePileCards().SecondWasteCard() is { } below)
            return below;
        var stock = Lorvane.Inst.StockCards();
        if (!stock.NextStockCardExists())
            return null;
        var next = stock.NextStockCard()!;
        next.EnsureCardIsAssignedAndInited();
        return next;
    }
}
