/// <summary>What lies behind an opening on special occasions, loaded when it is needed.</summary>
[CanUnloadPrefabInstance]
public class GiftBoxRewardBackgroundView : Component
{
    public static void LoadAndCall(PrefabInstance pi, Action<GiftBoxRewardBackgroundView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<GiftBoxRewardBackgroundView>.Bring(pi, action, callOnFailure, activityIndicator);

    protected override void OnCreated() => Sole<GiftBoxRewardBackgroundView>.Claim(this);

    protected override void OnDestroyed() => Sole<GiftBoxRewardBackgroundView>.Leave(this);
}
