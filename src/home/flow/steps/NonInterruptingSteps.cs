using System.Collections;

namespace HomeScreenFlow.Steps;

/// <summary>Messages that the flow waits for and then goes on as usual.</summary>
public class NonInterruptingSteps(DripOffer _dripOffer, ExpertTrackUnlockedMessage _trackUnlockMessage,
    EndOfWorldRevokedMessage _endOfWorldRevokedMessage, MissedPiggyBankBreak _missedPiggyBankBreak, PrizesOfPastEvents _prizesOfPastEvents,
    SeasonalEventLeftPrizes _seasonalEventLeftPrizes)
{
    public virtual IEnumerator DoStep(FlowConfig config)
    {
        yield return _missedPiggyBankBreak.DoStep();
        yield return _prizesOfPastEvents.DoStep();
        yield return _seasonalEventLeftPrizes.DoStep();
        yield return DoDripOffer();
        if (config.CheckForTrackUnlockMessage)
            yield return DoTrackUnlockMessage();
        yield return DoEndOfWorldRevokedMessage();
    }

    public IEnumerator DoDripOffer() => _dripOffer.DoStep();

    public IEnumerator DoTrackUnlockMessage() => _trackUnlockMessage.DoStep();

    public IEnumerator DoEndOfWorldRevokedMessage() => _endOfWorldRevokedMessage.DoStep();
}
