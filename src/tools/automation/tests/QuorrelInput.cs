/*
 * Gives feature code one static place to read the pointer and touches, so the source can be
 * exchanged without touching the callers. The static members pass each question on to
 * CurrentInput, which reads the engine's input. Separately, a registry holds actions that are to
 * run before an interaction, and whoever raises the interaction hands them its object.
 */
namespace Brontal.Quorrel;

public interface IQuorrelInput
{
    bool GetMouseButton(int button);

    bool GetMouseButtonUp(int button);

    bool GetMouseButtonDown(int button);

    Vector2 mousePosition { get; }

    int touchCount { get; }

    Vector2 GetTouchPosition(int index);
}

public sealed class QuorrelInputUnautomated : IQuorrelInput
{
    public bool GetMouseButton(int button) => Input.ButtonHeld(button);

    public bool GetMouseButtonUp(int button) => Input.ButtonUp(button);

    public bool GetMouseButtonDown(int button) => Input.ButtonDown(button);

    public Vector2 mousePosition => Input.PointerPosition;

    public int touchCount => Input.Touches.Count;

    /// <summary>
    /// Valid from 0 to touchCount - 1, so with two touches 0 and 1. Read the count in the same
    /// step, as fingers come and go.
    /// </summary>
    public Vector2 GetTouchPosition(int index) => Input.Touches[index].Position;
}

/// <summary>What the player does, for code that a test may play instead.</summary>
public static class QuorrelInput
{
    public static IQuorrelInput CurrentInput { get; } = new QuorrelInputUnautomated();

    public static Vector2 mousePosition => CurrentInput.mousePosition;

    public static int touchCount => CurrentInput.touchCount;

    public static bool GetMouseButton(int button) => CurrentInput.GetMouseButton(button);

    public static bool GetMouseButtonUp(int button) => CurrentInput.GetMouseButtonUp(button);

    public static bool GetMouseButtonDown(int button) => CurrentInput.GetMouseButtonDown(button);

    public static Vector2 GetTouchPosition(int index) => CurrentInput.GetTouchPosition(index);
}

public static class QuorrelInteractionInterceptor
{
    /// <summary>
    /// Being a set, it calls an action once even if it was registered twice, and promises no order.
    /// </summary>
    private static readonly HashSet<Action<GameObject>> InteractionBeforeInterceptors = [];

    public static void RegisterInteractionBeforeInterceptor(Action<GameObject> interceptor) => InteractionBeforeInterceptors.Add(interceptor);

    public static void RaiseInterceptBeforeInteraction(GameObject sceneObject)
    {
        // An interceptor must not register a new one while it runs, since changing the set during
        // the walk makes the loop throw. If one throws, those after it aren't called.
        foreach (var interceptor in InteractionBeforeInterceptors)
            interceptor(sceneObject);
    }
}
