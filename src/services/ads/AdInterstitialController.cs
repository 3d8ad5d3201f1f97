[NotBuilt]
public partial class AdInterstitialController
{
    public static AdInterstitialController? Inst { get; protected set; }

    public CoroutineHandle? TriggerInterstitialIfAvailable(string placement, string gameFlow) => null;
}
