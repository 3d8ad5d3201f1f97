/// <summary>A card on the table, with what features outside the engine ask of it.</summary>
public interface IInGameCard : ILogicalInGameCard
{
    Vector3 GetPosition();

    void PlayPeakToWasteAnim(float xDiff, bool toFaceUp);

    void SetCardAboutToBeCleared(float clearTime);

    void SetCardType(Card.CardType cardType);

    void SetHazardClearedToTrue();

    void ResetSpecialCardAnim();

    CoroutineHandle? RemoveHazard_Trap();

    void StopDynamiteFromExploding();

    void RemoveHazard_IceTrap();

    void Totem_Unlocks(List<int> unlockableIndexes, Card.ColorType clearingCardColor);

    void UnLockHazardCrystal();

    HazardCrystal? GetHazardCrystal();

    void PlayClearCrystal(Card card);

    void PlayCrystalVanish();

    bool IsCrystalHazardUnlocked();

    bool IsCardTypeHazardOrOtherSpecialType();
}
