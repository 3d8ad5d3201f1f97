using System.Collections;
using Halcyra.Utils.Events;
using Vexo.Utils.Events;
using Scenes = Engine.SceneManager;

namespace Vexo.Api;

/// <summary>Each step is told to the listeners here, and to those of the event service by its name.</summary>
public sealed class SceneManager(ICoroutineService routines) : ISceneManager
{
    private const string Manager = "sceneManager";
    private const string LoginScene = "Login";

    public event EventHandler<ValueChangedEventArgs<string>>? SceneDeactivating;

    public event EventHandler<ValueChangedEventArgs<string>>? SceneActivating;

    public event EventHandler<ValueChangedEventArgs<string>>? SceneActivated;

    public event EventHandler<ValueChangedEventArgs<string>>? SceneAdded;

    public string? ActiveScene { get; private set; }

    public void LoadLogin() => LoadScene(LoginScene);

    public void LoadScene(string sceneName)
    {
        Log.Info($"[SceneManager] LoadLevelAsync {Validation.CheckString(sceneName, nameof(sceneName))}");
        if (ActiveScene != null)
            Tell(SceneDeactivating, nameof(SceneDeactivating), ActiveScene);
        Tell(SceneActivating, nameof(SceneActivating), sceneName);
        routines.StartCoroutine(Manager, Replace(sceneName));
    }

    public void LoadSceneAdditive(string sceneName, float afterDelay = 0) =>
        routines.StartCoroutine(Manager, Add(Validation.CheckString(sceneName, nameof(sceneName)), afterDelay));

    private IEnumerator Replace(string sceneName)
    {
        using var indicator = new ActivityIndicator();
        yield return Scenes.LoadAsync(sceneName);
        ActiveScene = sceneName;
        Tell(SceneActivated, nameof(SceneActivated), sceneName);
    }

    private IEnumerator Add(string sceneName, float afterDelay)
    {
        yield return afterDelay;
        yield return Scenes.LoadAsync(sceneName, LoadMode.Additive);
        Tell(SceneAdded, nameof(SceneAdded), sceneName);
    }

    private void Tell(Delegate? listeners, string eventName, string sceneName)
    {
        var told = new ValueChangedEventArgs<string>(sceneName);
        EventHelpers.FireEvent(listeners, this, told);
        Locator.Inst.GetService<IEventService>()?.Publish(eventName, told);
    }
}
