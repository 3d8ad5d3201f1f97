using System.Collections;

namespace HomeScreenFlow.Steps;

/// <summary>Messages that the flow waits for and then goes on as usual.</summary>
public class NonInterruptingSteps(DripOffer _dripOffer, ExpertTrackUnlockedMessage _trackUnlockMessage,
    EndOfWorldRevokedMessage _endOfWorldRevokedMessage)
{
    public virtual IEnumerator DoStep(FlowConfig config)
    {
        yield return Step.Run(DoDripOffer);
        if (config.CheckForTrackUnlockMessage)
            yield return Step.Run(DoTrackUnlockMessage);
        yield return Step.Run(DoEndOfWorldRevokedMessage);
    }

    public IEnumerator DoDripOffer() => _dripOffer.DoStep();

    public IEnumerator DoTrackUnlockMessage() => _trackUnlockMessage.DoStep();

    public IEnumerator DoEndOfWorldRevokedMessage() => _endOfWorldRevokedMessage.DoStep();
}
