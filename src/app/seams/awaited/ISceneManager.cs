using Vexo.Utils.Events;

/// <summary>Loads scenes for the older services and announces them.</summary>
public interface ISceneManager
{
    event EventHandler<ValueChangedEventArgs<string>>? SceneActivating;

    event EventHandler<ValueChangedEventArgs<string>>? SceneActivated;
}
