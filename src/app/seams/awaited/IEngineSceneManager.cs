/// <summary>Loads and unloads scenes one after another.</summary>
[GameService]
public interface IEngineSceneManager
{
    Scene? GetActiveScene();

    event Action<string, LoadMode>? BeforeLoadingScene;

    event Action<Scene, LoadMode>? SceneLoaded;

    event Action<Scene>? SceneUnloaded;

    void LoadScene(string sceneName);

    /// <summary>The service is being taken away.</summary>
    event Action? OnServiceUninstalled;
}
