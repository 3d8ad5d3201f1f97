/// <summary>Stands in the HUD for a button, and brings it where there is such a feature at all.</summary>
public abstract class HudButtonSideloaderView : Component
{
    protected abstract bool IsFeatureEnabled { get; }

    protected override void OnCreated() => this.RunAfterBarrier(() =>
    {
        if (IsFeatureEnabled)
            GetComponent<PrefabInstance>()!.Instantiate();
    });
}
