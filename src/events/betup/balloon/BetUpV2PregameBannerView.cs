/// <summary>The decoration of the screen before a game of the event.</summary>
[CanUnloadPrefabInstance]
public class BetUpV2PregameBannerView : Component
{
    public static void LoadAndCall(PrefabInstance? pi, Action<BetUpV2PregameBannerView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<BetUpV2PregameBannerView>.Bring(pi, action, callOnFailure, activityIndicator);

    protected override void OnCreated() => Sole<BetUpV2PregameBannerView>.Claim(this);

    protected override void OnDestroyed() => Sole<BetUpV2PregameBannerView>.Leave(this);
}
