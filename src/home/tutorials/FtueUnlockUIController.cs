using System.Collections;

/// <summary>Celebrates that a feature is unlocked.</summary>
[NotBuilt]
public partial class FtueUnlockUIController : UIBaseController
{
    public static bool unlockSequenceActivated;

    public static FtueUnlockUIController? Inst { get; protected set; }

    public static bool UnlockSequenceToTriggerAfterResults
    {
        get => unlockSequenceActivated;
        set => unlockSequenceActivated = value;
    }

    public bool IsShowing => false;

    public static IEnumerator DoLoadAndCall(Func<FtueUnlockUIController?, CoroutineHandle?> action, bool callOnFailure,
        bool activityIndicator)
    {
        if (callOnFailure)
            yield return action(null);
    }

    public IEnumerator DoShowUnlockSequence(FtueType type)
    {
        yield break;
    }
}
