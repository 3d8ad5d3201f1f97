/// <summary>What the program as a whole is told; one subscriber's failure is logged and stops no other.</summary>
public interface IApplicationEvents
{
    event Action? ApplicationPaused;

    event Action? ApplicationResumed;

    event Action? ApplicationQuit;

    event Action<bool>? ApplicationFocused;

    /// <summary>The scene that was active and the one that is now.</summary>
    event Action<Scene, Scene>? ActiveSceneChanged;
}
