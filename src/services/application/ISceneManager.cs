using Vexo.Utils.Events;

/// <summary>Loads scenes for the older parts of the application, and says what becomes of them.</summary>
public interface ISceneManager
{
    event EventHandler<ValueChangedEventArgs<string>> SceneDeactivating;

    event EventHandler<ValueChangedEventArgs<string>> SceneActivating;

    event EventHandler<ValueChangedEventArgs<string>> SceneActivated;

    event EventHandler<ValueChangedEventArgs<string>> SceneAdded;

    /// <summary>The last one that has taken the place of all others.</summary>
    string? ActiveScene { get; }

    /// <summary>Takes the place of all others, while the player sees that he has to wait.</summary>
    void LoadScene(string sceneName);

    void LoadSceneAdditive(string sceneName, float afterDelay = 0);

    void LoadLogin();
}
