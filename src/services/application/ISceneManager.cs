using Vexo.Utils.Events;

/// <summary>The older manager of scenes.</summary>
[GameService]
public interface ISceneManager
{
    event EventHandler<ValueChangedEventArgs<string>> SceneActivating;

    event EventHandler<ValueChangedEventArgs<string>> SceneActivated;

    void LoadLogin();
}
