/// <summary>What lies behind an opening on special occasions, loaded when it is needed.</summary>
[CanUnloadPrefabInstance]
public class GiftBoxRewardBackgroundView : Component
{
    private static GiftBoxRewardBackgroundView? _inst;

    public static void LoadAndCall(PrefabInstance pi, Action<GiftBoxRewardBackgroundView?>? action, bool callOnFailure, bool activityIndicator) =>
        PrefabInstance.InstantiatePrefabInstance(pi, typeof(GiftBoxRewardBackgroundView), static () => _inst.Exists(),
            () => action?.Invoke(_inst.OrNull()), callOnFailure, activityIndicator);

    protected override void OnCreated() => _inst = this;

    protected override void OnDestroyed() => _inst = null;
}
