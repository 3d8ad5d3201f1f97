/*
 * Shows an info bubble over the purchase button when the next set of cards holds a helper card.
 * SetupMoreCardsHelperCards has that set determined and then marks the state as ready. The
 * bubble's sequence, started when the end-game animation has finished, waits for that mark before
 * it asks about the cards. It repeats the bubble and gives way to the tutorial guide, until
 * disabling the button stops it.
 */
using System.Collections;

/// <summary>Points at the special cards that the next purchase holds.</summary>
public partial class MoreCardsGrpController
{
    private const float Poll = 0.1f;
    private const float BubbleTime = 3;

    [OptionalReference]
    public GameObject? infoBubbleLocator;

    private CoroutineHandle? showInfoBubbleCoro;
    private MoreCardsHelperCardsState moreCardsHelperCardsState;

    public enum MoreCardsHelperCardsState
    {
        NOT_USED = 0,
        READY_INFO_BUBBLE = 1,
        DONE = 2,
    }

    public bool MoreCardsContainsAHelperCard() => Feature.NextSetOfCardsCointainsAHelperCard();

    public bool MoreCardsDoesNOTContainAHelperCard() => !MoreCardsContainsAHelperCard();

    /// <summary>
    /// The handle is kept in the field so that StopHelperCardsBubble can end the sequence later.
    /// </summary>
    public void HUD_Bottom_EndGame_Show_Anim_Finished() => UpdateMgr.Inst.StartSequence(ref showInfoBubbleCoro, GameObject, DoShowInfoBubble());

    private void SetupMoreCardsHelperCards()
    {
        moreCardsHelperCardsState = MoreCardsHelperCardsState.NOT_USED;
        if (!Feature.HelperCardsFeatureEnabled())
            return;
        // The set has to be determined before the state turns ready, because the waiting sequence
        // then asks at once whether it holds a helper card.
        Feature.PreDetermineNextSetOfCards();
        moreCardsHelperCardsState = MoreCardsHelperCardsState.READY_INFO_BUBBLE;
    }

    private void StopHelperCardsBubble()
    {
        showInfoBubbleCoro?.StopIncludingAllWaitHandles();
        // Stays DONE until the next Show runs the setup again; EnableClick alone does not bring
        // the bubble back.
        moreCardsHelperCardsState = MoreCardsHelperCardsState.DONE;
    }

    private IEnumerator DoShowInfoBubble()
    {
        // If the button was disabled before the animation ended, there is nothing to point at.
        if (!moreCardBtn.Interactable)
            yield break;
        yield return 1f;
        while (moreCardsHelperCardsState != MoreCardsHelperCardsState.READY_INFO_BUBBLE)
            yield return Poll;
        if (MoreCardsDoesNOTContainAHelperCard())
            yield break;
        // Checked again on every round, so the loop ends when the bubble controller or the locator
        // is destroyed.
        while (InfoBubbleUIController.Inst is { } bubbles && bubbles.Exists() && infoBubbleLocator.Exists())
        {
            // The guide's finger points at the same place.
            while (LorvaneFtueView.IsShowing())
                yield return Poll;
            var isOver = false;
            bubbles.DisplayMoreCardsHelperCardsInfoBubble(infoBubbleLocator.Transform, () => isOver = true, BubbleTime);
            // Ends in one of two ways: the bubble reports that it is over, or the guide opens.
            while (!isOver && !LorvaneFtueView.IsShowing())
                yield return Poll;
            // Still false means that the guide cut in, so the bubble is removed early. The next
            // round then waits until the guide has gone.
            if (!isOver)
                bubbles.QuickDismiss();
            // Leaves a gap as long as the bubble's own time before it comes back.
            yield return BubbleTime;
        }
    }
}
