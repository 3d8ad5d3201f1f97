/*
 * Answers for the stock, the waste piles and the hold card with fixed values and moves no card.
 * Methods that return a CoroutineHandle give null, so callers must take null as having no sequence
 * to wait for.
 */
using System.Collections;

/// <summary>Turning the stock; the waste piles, the second one and the hold card.</summary>
[NotBuilt("stock and waste")]
public partial class Lorvane
{
    public CoroutineHandle? FlipNextStockCard(bool checkMissedMoves, bool playerInitiated) => null;

    public void FlipNextStockCardHelper(WastePileCards wastePileCards, Vector3 wastePilePosition, bool doubleWastePile,
        bool checkMissedMoves, bool playerInitiated)
    {
    }

    public void NotifyMissedCards()
    {
    }

    public void ReStaggerStockCards()
    {
    }

    /// <summary>
    /// False tells the caller that no moku card acted.
    /// </summary>
    public bool TryActivateMokuCard(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition, bool doubleWastePile,
        bool onPlayfield) => false;

    public CoroutineHandle? WaitToEnableUndo(CoroutineHandle? moveHandle) => null;

    public void SortWastePile(WastePileCards wastePileCards, Vector3 wastePilePosition)
    {
    }

    /// <summary>
    /// MoveCardRelativeAsync adds its offset to the card's local position and passes the sum here,
    /// so the target is in local coordinates.
    /// </summary>
    public CoroutineHandle? MoveCardAsync(Card card, Vector3 to, float speedMod, float zMod, float yMod, float zAngleMod, bool zAngleReset,
        bool superFast) => null;

    public void UpdateLastStockFlickTime()
    {
    }

    public bool IsDoubleWasteEnabled() => false;

    public CoroutineHandle? DoubleWasteSwap(bool leftTapped) => null;

    public bool IsHoldCardEnabled() => false;

    public CoroutineHandle? HoldCard() => null;

    /// <summary>
    /// WaitForCardInMotion loops while this is true; with false it ends without waiting a frame.
    /// </summary>
    public bool IsCardInMotion() => false;

    public void PauseMagicEyeIfActive()
    {
    }

    public void UpdateMagicEyeForUndo()
    {
    }

    public bool IsTutorialLevels() => false;

    public int GetCurrentIslandId() => 1;
}
