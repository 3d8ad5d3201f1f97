using System.Collections;

/// <summary>What the boosters do once they are used.</summary>
[NotBuilt("booster sequences")]
public partial class Lorvane
{
    public IEnumerator DoBoosterCheck(PowerUp slot)
    {
        yield break;
    }

    public IEnumerator DoMagicEye(bool showHugeWin)
    {
        yield break;
    }

    public IEnumerator DoDynamiteDefuser(Card card, bool fromBooster)
    {
        yield break;
    }

    public IEnumerator DoTouristMap(Card card, bool fromBooster)
    {
        yield break;
    }

    public IEnumerator DoHook(Card card, bool fromBooster)
    {
        yield break;
    }

    public IEnumerator DoWaveBreaker(Card card, bool fromBooster)
    {
        yield break;
    }

    public IEnumerator DoASongOfIceAndFire(Card card, bool fromBooster)
    {
        yield break;
    }

    public IEnumerator DoBuyRedStarBooster()
    {
        yield break;
    }

    public bool CheckIfActiveBoostersWillClearMultipleCards(IReadOnlyList<Card> cards) => false;

    public void SetUpBoosterCallbacks()
    {
    }
}
