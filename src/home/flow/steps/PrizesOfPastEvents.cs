using System.Collections;

namespace HomeScreenFlow.Steps;

/// <summary>What was won in an event that is over by now, one prize after the other. Its button has gone, so nothing else leads to them.</summary>
public class PrizesOfPastEvents(ILeftPrizes[] _events)
{
    private readonly RewardClaimCenterWrapper center = new();

    public virtual IEnumerator DoStep()
    {
        foreach (var past in _events)
        {
            // The daily gift brings offers of its own, over which nothing should lie.
            while (past.Next != null && AnnouncementController.Inst.OrNull()?.IsShowing() == true)
                yield return null;
            if (past.Next is { } first)
                yield return Services.Of<IGenericDialogManager>().Alert(first.TitleKey, "event_left_prize");
            while (past.Next is { } prize)
            {
                // Whoever closes the program now has the prize already.
                prize.NotePaid();
                var isSeen = false;
                center.ClaimAndShowRewardSequence(prize.RewardId, prize.Source, prize.EventId, () => isSeen = true);
                while (!isSeen)
                    yield return null;
            }
        }
    }
}
