[NotBuilt]
public partial class AdInterstitialController
{
    public static AdInterstitialController? Inst { get; protected set; }

    public bool appIsPausedAndWaitingLoopOn;

    public void StartInterstitialFlow(string placement)
    {
    }

    /// <summary>
    /// There is no sequence to wait for, so a caller has to allow for null before using the handle.
    /// </summary>
    public CoroutineHandle? TriggerInterstitialIfAvailable(string placement, string gameFlow) => null;
}
