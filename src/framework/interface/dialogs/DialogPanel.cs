/// <summary>On the panel of a dialog: of several open ones, only the last is seen.</summary>
public class DialogPanel : Component
{
    /// <summary>Seconds in which a panel makes room.</summary>
    private const float StepAside = 0.12f;

    private static readonly List<DialogPanel> Open = [];

    static DialogPanel() => FrameSystems.AddReset(Open.Clear);

    public static bool IsAnyOpen => Open.Count > 0;

    /// <summary>Takes a step from or to full sight.</summary>
    public static void Fade(GameObject screen, bool isSeen)
    {
        if (screen.GetComponent<CanvasGroup>() is { } group)
            group.Alpha = Math.Clamp(group.Alpha + (isSeen ? 1 : -1) * Clock.RealDelta / StepAside, 0, 1);
        else if (!isSeen)
            screen.AddComponent<CanvasGroup>();
    }

    protected override void OnEnabled() => Open.Add(this);

    protected override void OnDisabled() => Open.Remove(this);

    protected override void OnStep() => Fade(GameObject, Open[^1] == this);
}

/// <summary>On a screen that is no dialog itself: it isn't seen while one is open.</summary>
public class MakesRoomForDialogs : Component
{
    protected override void OnStep() => DialogPanel.Fade(GameObject, !DialogPanel.IsAnyOpen);
}
