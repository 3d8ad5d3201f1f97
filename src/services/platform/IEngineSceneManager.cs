/*
 * Sets the contract for loading, unloading, finding and activating scenes, with events that tell
 * listeners of a load before and after it. The asynchronous calls return an operation that is
 * itself an enumerator and carries its progress; it may be null, as may a looked-up scene, so
 * callers must check.
 */
using System.Collections;

public enum LoadSceneMode
{
    Single = 0,
    Additive = 1,
}

public interface IAsyncSceneOperation : IEnumerator
{
    float progress { get; }

    bool isDone { get; }

    bool allowSceneActivation { get; set; }
}

/// <summary>Loads and unloads scenes one after the other.</summary>
[GameService]
public interface IEngineSceneManager
{
    event Action<string, LoadSceneMode> BeforeLoadingScene;

    event Action<Scene, LoadSceneMode> SceneLoaded;

    event Action<Scene> SceneUnloaded;

    event Action OnServiceUninstalled;

    Scene? GetActiveScene();

    Scene? GetSceneByName(string name);

    void SetActiveScene(Scene scene);

    void LoadScene(string sceneName);

    void LoadScene(int sceneBuildIndex);

    IAsyncSceneOperation? LoadSceneAsync(string sceneName, LoadSceneMode mode);

    IAsyncSceneOperation? UnloadSceneAsync(string sceneName);
}
