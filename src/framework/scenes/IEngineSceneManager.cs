public enum LoadSceneMode
{
    Single = 0,
    Additive = 1,
}

/// <summary>A load or unload that was asked for. Routines can wait for it.</summary>
public interface IAsyncSceneOperation
{
    bool isDone { get; }

    /// <summary>Stops at 0.9 while activation is held back.</summary>
    float progress { get; }

    bool allowSceneActivation { get; set; }
}

/// <summary>Loads and unloads scenes strictly one after the other.</summary>
public interface IEngineSceneManager
{
    Scene GetActiveScene();

    event Action<string, LoadSceneMode> BeforeLoadingScene;

    event Action<Scene, LoadSceneMode> SceneLoaded;

    event Action<string> BeforeUnloadingScene;

    event Action<Scene> SceneUnloaded;

    void LoadScene(string sceneName);

    void LoadScene(string sceneName, LoadSceneMode loadSceneMode);

    void LoadScene(int sceneBuildIndex);

    void LoadScene(int sceneBuildIndex, LoadSceneMode loadSceneMode);

    IAsyncSceneOperation UnloadSceneAsync(string sceneName);

    IAsyncSceneOperation LoadSceneAsync(string sceneName, LoadSceneMode loadSceneMode);

    Scene? GetSceneByName(string sceneName);

    bool SetActiveScene(Scene scene);

    event Action OnServiceUninstalled;
}
