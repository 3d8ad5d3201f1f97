/// <summary>Stands in the HUD for a button, and loads it when its feature is on.</summary>
public abstract class HudButtonSideloaderView : Component, IHudButtonSideloaderView
{
    protected PrefabInstance? _prefabInstance;
    protected HudButtonView? _hudButtonView;

    public virtual void Load(Action? onLoadedCallback) =>
        HudButtonView.LoadAndCall(_prefabInstance, view => _hudButtonView = view, false, true, onLoadedCallback);

    public virtual void Unload() => _hudButtonView.OrNull()?.Unload();

    protected abstract void RegisterController();

    protected override void OnCreated()
    {
        _prefabInstance = GetComponent<PrefabInstance>();
        Lorvane.RunAfterBarrier(() =>
        {
            if (this.Exists())
                RegisterController();
        });
    }
}
