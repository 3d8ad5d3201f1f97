using System.Collections;

namespace HomeScreenFlow.Steps;

/// <summary>Whoever closed the program before the hammer fell sees it fall now.</summary>
public class MissedPiggyBankBreak
{
    /// <summary>Seconds that the screen may take to come.</summary>
    private const float Patience = 10;

    public virtual IEnumerator DoStep()
    {
        if (PiggyBankBreak.Unseen is not { } missed || PiggyBankBreakSequence.Inst.Exists())
            yield break;
        missed.Show();
        for (var end = Clock.RealTime + Patience; !PiggyBankBreakSequence.Inst.Exists() && Clock.RealTime < end;)
            yield return null;
        while (PiggyBankBreakSequence.Inst.Exists())
            yield return null;
    }
}
