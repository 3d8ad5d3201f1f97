using static Card;
using static PowerUp;

/// <summary>What happens when a hazard turns up.</summary>
public partial class Lorvane
{
    private static readonly Dictionary<CardType, Action<Card>> HazardDisplays = new()
    {
        [CardType.HazardTrap] = static card => card.PlayTrapDisplay(),
        [CardType.HazardDynamite] = static card => card.PlayDynamiteDisplay(),
        [CardType.HazardShark] = static card => card.PlaySharkDisplay(),
        [CardType.HazardSharkBait] = static card => card.PlaySharkBaitDisplay(),
        [CardType.HazardBigWave] = static card => card.PlayBigWaveDisplay(),
        [CardType.HazardIce] = static card => card.PlayIceDisplay(),
        [CardType.HazardMultiLock] = static card => card.PlayMultiLockDisplay(),
        [CardType.HazardCrystal] = static card => card.PlayCrystalDisplay(),
        [CardType.HazardVoodoo] = static card => card.PlayVoodooDisplay(),
        [CardType.HazardDinoEgg] = static card => card.PlayDinoEggDisplay(),
        [CardType.HazardFlyingCard] = static card => card.PlayFlyingCardDisplay(),
    };

    /// <summary>These hazards show themselves only after all others.</summary>
    public static bool IsHazardFlipDelayedOnGameStart(CardType type) =>
        type is CardType.HazardTrap or CardType.HazardIce or CardType.HazardDynamite;

    /// <summary>Shows the hazard and starts it, unless its booster is there to take it away.</summary>
    public void FlipOpenHazardCard(Card card, bool isOpenedFromCoveredCards, bool checkPowerUp)
    {
        var type = card.cardType;
        Services.Of<ILastGameHazardDataService>().HazardActivated(type);
        if (!HazardDisplays.TryGetValue(type, out var display))
            return;

        var booster = HazardCures.Against(type);
        // The shark itself draws the eye to the hook.
        if (booster != PowerUpType.None && type != CardType.HazardSharkBait)
            HazardBoosterPulseActivation.Inst.CheckAndActivateBoosterPulsing(booster, isOpenedFromCoveredCards);
        display(card);
        if (type is not (CardType.HazardDynamite or CardType.HazardFlyingCard))
            HideUndoAndClearUndoCollection();
        // A moku's show may open cards when the time is up.
        if (!isInGame)
            return;

        if (checkPowerUp && booster != PowerUpType.None && IsPowerUpActive(booster))
            UpdateMgr.Inst.StartSequence(ClearWith(booster, card, true));
        else if (type == CardType.HazardDynamite)
            card.dynamiteCoro = StartInGameSequence(DoIgniteDynamite(card));
        else if (type == CardType.HazardBigWave)
            StartInGameSequence(DoBigWave(card, false));
    }
}
