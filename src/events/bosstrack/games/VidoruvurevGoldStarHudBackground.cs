/// <summary>Dresses the plate of the gold stars for the event.</summary>
public interface IVidoruvurevGoldStarHudBackgroundSideloaderController
{
    void RegisterView(VidoruvurevGoldStarHudBackgroundSideloaderView view);

    void Load(Action? onLoadedCallback);

    void Unload();

    bool IsLoaded();
}

/// <inheritdoc cref="IVidoruvurevGoldStarHudBackgroundSideloaderController"/>
public sealed class VidoruvurevGoldStarHudBackgroundSideloaderController(ICustomLogger logger) : IVidoruvurevGoldStarHudBackgroundSideloaderController
{
    private VidoruvurevGoldStarHudBackgroundSideloaderView? registered;

    public void RegisterView(VidoruvurevGoldStarHudBackgroundSideloaderView view) => registered = view;

    public void Load(Action? onLoadedCallback)
    {
        if (Get(nameof(Load)) is { } view && !view.IsLoaded())
            view.Load(onLoadedCallback);
    }

    public void Unload()
    {
        if (Get(nameof(Unload)) is { } view && view.IsLoaded())
            view.Unload();
    }

    public bool IsLoaded() => registered.OrNull()?.IsLoaded() == true;

    private VidoruvurevGoldStarHudBackgroundSideloaderView? Get(string operation)
    {
        if (registered.OrNull() is { } view)
            return view;
        logger.ErrorLog($"VidoruvurevGoldStarHudBackgroundSideloaderController.{operation}() - view is null");
        return null;
    }
}

/// <summary>Stands beside the plate and brings its two pieces when the track is open.</summary>
public class VidoruvurevGoldStarHudBackgroundSideloaderView : Component
{
    public PrefabInstance? backgroundPrefabInstance;
    public PrefabInstance? backgroundMiddlePrefabInstance;
    public Transform? backgroundTransform;
    public Transform? backgroundMiddleTransform;

    public void Load(Action? onLoadedCallback)
    {
        Load(backgroundPrefabInstance!, backgroundTransform!);
        Load(backgroundMiddlePrefabInstance!, backgroundMiddleTransform!);
        onLoadedCallback?.Invoke();
    }

    public void Unload()
    {
        backgroundPrefabInstance!.UnInstantiate();
        backgroundMiddlePrefabInstance!.UnInstantiate();
    }

    public bool IsLoaded() => backgroundPrefabInstance!.child.Exists() && backgroundMiddlePrefabInstance!.child.Exists();

    protected override void OnCreated() => this.RunAfterBarrier(() =>
        Locator.Inst.GetRequiredService<IVidoruvurevGoldStarHudBackgroundSideloaderController>().RegisterView(this));

    private static void Load(PrefabInstance placeholder, Transform parent)
    {
        placeholder.selfDestruct = PrefabInstance.DestructionMode.KeepAround;
        placeholder.Instantiate(copy => copy.OrNull()?.SetParent(parent, false));
    }
}
