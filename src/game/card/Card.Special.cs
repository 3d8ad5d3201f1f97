/// <summary>What a card holds and does while it is a hazard, a moku, a wild, a volcano or a mini moku.</summary>
[NotBuilt("special kinds")]
public partial class Card
{
    public HazardMultiLock? hazardMultiLock => null;

    public IHazardMultiLock? GetHazardMultiLock() => null;

    public HazardCrystal? hazardCrystal => null;

    public HazardCrystal? GetHazardCrystal() => null;

    public HazardVoodoo? hazardVoodoo => null;

    public HazardDinoEgg? hazardDinoEgg => null;

    public HazardFlyingCardView? hazardFlyingCard => null;

    public GameObject? hazardDynamiteFuseGO => null;

    public MiniMokuOverlay? miniMokuOverlay => null;

    public void SetHazardCard(bool enable, CardType hazardType, bool tutorial)
    {
    }

    public void ResetHazardCardFront()
    {
    }

    public void ResetSpecialCardAnim()
    {
    }

    public void Totem_Unlocks(List<int> unlockableIndexes, ColorType clearingCardColor)
    {
    }

    public void PlayMultiLockDisplay()
    {
    }

    public void PlayMultiLockVanish()
    {
    }

    public void PlayClearMultiLockSingle(int index, ColorType color)
    {
    }

    public void UnLockHazardCrystal()
    {
    }

    public bool IsCrystalHazardUnlocked() => false;

    public void PlayCrystalDisplay()
    {
    }

    public void PlayCrystalVanish()
    {
    }

    public void PlayClearCrystalSingle(Suit suit)
    {
    }

    public void PlayClearCrystal(Card card)
    {
    }

    public void PlayVoodooDisplay()
    {
    }

    public void PlayVoodooVanish()
    {
    }

    public void PlayDinoEggDisplay()
    {
    }

    public void PlayDinoEggVanish()
    {
    }

    public void PlayClearDinoEggOnce(Card? topWastePileCard, bool clearWithPowerUp, Card hazardDinoEggCard, WastePileCards wastePileCards,
        Vector3 wastePilePosition, bool isDoubleWastePile)
    {
    }

    public void PlayFlyingCardDisplay()
    {
    }

    public void SetMokuCard(bool enable, CardType mokuType)
    {
    }

    public void MokuCardReset()
    {
    }

    public void SetWildAvailable(bool available)
    {
    }

    public void SetVolcanoAvailable(bool available)
    {
    }

    public void ResetWildForStockPileDealing()
    {
    }

    public void SetMiniMokuCard(FaceValue faceValue, Suit suit, Card hideBehindCard)
    {
    }

    public void SetMiniMokuCardDisabled()
    {
    }

    public bool IsCardEligibleToHideAMiniMokuCard() => false;

    public void FlipToFaceUpMiniMokuCard(int miniMokuCountDownTimerInSeconds, Func<bool> isGamePausedFn)
    {
    }

    public void StopMiniMokuTimer()
    {
    }

    public void PauseMiniMokuTimer()
    {
    }

    public void UnPauseMiniMokuTimer()
    {
    }

    public void MiniMokuTearDown()
    {
    }

    public bool MiniMokuTimerExpired() => false;
}
