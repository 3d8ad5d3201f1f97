using System.Collections;

/// <summary>How cards travel over the table: the moves themselves, a turn of the stock, the layout of a waste pile.</summary>
[NotBuilt("card movement")]
public partial class Lorvane
{
    public CoroutineHandle? MoveCardRelativeAsync(Card card, Vector3 by, float speedMod, float zMod, float yMod, float zAngleMod) =>
        MoveCardAsync(card, card.root.LocalPosition + by, speedMod, zMod, yMod, zAngleMod, false, false);

    public static CoroutineHandle StartMoveCardSequenceInternal(Card card, IEnumerator moveSequence) =>
        UpdateMgr.Inst.StartSequence(card.GameObject, moveSequence, runWhileInactive: true);

    public IEnumerator DoMoveCardInternal(Card card, Vector3 to, float speedMod, float zMod, float yMod, float zAngleMod, bool zAngleReset,
        bool superFast)
    {
        card.root.LocalPosition = to;
        yield break;
    }

    /// <summary>The body of <see cref="FlipNextStockCard"/>.</summary>
    public IEnumerator DoFlipNextStockCard(bool checkMissedMoves, bool playerInitiated)
    {
        FlipNextStockCardHelper(coreGame.WastePileCards(), myPlayField.wastePilePosition, false, checkMissedMoves, playerInitiated);
        yield break;
    }

    /// <summary>The body of <see cref="SortWastePile"/>.</summary>
    public IEnumerator DoSortWastePile(WastePileCards wastePileCards, Vector3 wastePilePosition)
    {
        yield break;
    }

    /// <summary>The body of <see cref="GetRidOfWastePileCard(WastePileCards, Vector3, bool, Card, Card.PlayDropTopWasteAnimResults, Action)"/>.</summary>
    public IEnumerator DoGetRidOfWastePileCard(WastePileCards wastePileCards, Vector3 wastePilePosition, bool doubleWastePile,
        Card? towardVictimCard, Card.PlayDropTopWasteAnimResults? playDropTopWasteAnimResults, Action? onContinue)
    {
        onContinue?.Invoke();
        yield break;
    }

    /// <summary>The other way to do the same, behind <see cref="useDoGetRidOfWastePileCardV3"/>.</summary>
    public IEnumerator DoGetRidOfWastePileCardV3(WastePileCards wastePileCards, Vector3 wastePilePosition, bool doubleWastePile,
        Card? towardVictimCard, Card.PlayDropTopWasteAnimResults? playDropTopWasteAnimResults, Action? onContinue)
    {
        onContinue?.Invoke();
        yield break;
    }

    public void AddOneStockFromWaste(bool vuruCardBack, Func<Card, CoroutineHandle>? introOverride)
    {
    }

    public IEnumerator WaitForCardInMotion()
    {
        while (IsCardInMotion())
            yield return null;
    }
}
