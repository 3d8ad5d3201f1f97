/*
 * The sequences here end on their first step without touching the card, the pile or the camera, so
 * code that waits for one goes straight on. The two questions at the end have fixed answers that
 * do not depend on the card asked about.
 */
using System.Collections;

/// <summary>What a moku card does when it lands on a waste pile.</summary>
[NotBuilt("moku shows")]
public partial class Lorvane
{
    public IEnumerator DoMokuRedShow(Card card, WastePileCards pile, Vector3 position, bool doubleWastePile)
    {
        yield break;
    }

    public IEnumerator DoMokuBlackShow(Card card, WastePileCards pile, Vector3 position, bool doubleWastePile)
    {
        yield break;
    }

    public IEnumerator DoMokuVolcanoShow(Card card, WastePileCards pile, Vector3 position, bool doubleWastePile)
    {
        yield break;
    }

    public IEnumerator DoMokuFireShow(Card card, WastePileCards pile, Vector3 position, bool doubleWastePile)
    {
        yield break;
    }

    public IEnumerator DoMokuFlowerBlossomShow(Card card, WastePileCards pile, Vector3 position, int cardsToAdd)
    {
        yield break;
    }

    public IEnumerator DoMokuPlusCoinsShow(Card card, WastePileCards pile, Vector3 position)
    {
        yield break;
    }

    public IEnumerator DoCameraShake(float duration)
    {
        yield break;
    }

    /// <summary>
    /// False means that nothing was cleared: card and pile are as they were before the call, so the
    /// caller still has the card to deal with.
    /// </summary>
    public bool CardEligibleForVolcanoClearAndClearIfItIs(Card card, WastePileCards pile, Vector3 position, bool doubleWastePile) => false;

    public bool CanClearBecauseABoosterIsNotClearingIt(Card card) => true;
}
