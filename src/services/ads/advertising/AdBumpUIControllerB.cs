/// <summary>Says that a film is about to begin which nobody has asked for.</summary>
[CanUnloadPrefabInstance]
public sealed class AdBumpUIControllerB : UIBaseModalDialogController
{
    /// <summary>"... and pays".</summary>
    public GameObject? rewardText;

    /// <summary>
    /// Can be null; HideNotice in AdInterstitialController tests for that, and for IsShowing,
    /// before it hides the notice.
    /// </summary>
    public static AdBumpUIControllerB? Inst => Sole<AdBumpUIControllerB>.Inst;

    public static void LoadAndCall(Action<AdBumpUIControllerB?> action) => Sole<AdBumpUIControllerB>.Use(action);

    protected override void OnCreated()
    {
        base.OnCreated();
        Sole<AdBumpUIControllerB>.Claim(this);
    }

    protected override void OnDestroyed()
    {
        Sole<AdBumpUIControllerB>.Leave(this);
        base.OnDestroyed();
    }

    protected override void OnDidStartShow()
    {
        // Decided anew at each show, because the configuration may have changed since the last
        // one. Without a configuration the pattern fails and no reward is promised.
        rewardText!.SetActive(LorvaneGlobals.Inst?.adsCfg is { interstitialRewardOn: true });
        base.OnDidStartShow();
    }
}
