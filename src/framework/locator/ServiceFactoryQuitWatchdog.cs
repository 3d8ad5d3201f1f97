namespace Halcyra.Utils.ServiceLocator;

/// <summary>Notices the end of the program: raised when its object goes after a quit, not when it goes otherwise.</summary>
public interface IServiceFactoryQuitWatchdog
{
    event Action? DestroyedOnQuit;

    void Destroy();
}

/// <summary>It is made with the locator, before other surviving objects, and so is the last of them to go.</summary>
public sealed class ServiceFactoryQuitWatchdog : Component, IServiceFactoryQuitWatchdog
{
    private bool isQuitting;

    public event Action? DestroyedOnQuit;

    public static IServiceFactoryQuitWatchdog Create()
    {
        var owner = new GameObject(nameof(ServiceFactoryQuitWatchdog));
        SceneManager.KeepAcrossLoads(owner);
        return owner.AddComponent<ServiceFactoryQuitWatchdog>();
    }

    public void Destroy() => Destroy(GameObject);

    protected override void OnAppQuit()
    {
        Log.Info("Quit called on ServiceFactoryQuitWatchdog");
        isQuitting = true;
    }

    protected override void OnDestroyed()
    {
        if (isQuitting)
            DestroyedOnQuit?.Invoke();
    }
}
