/// <summary>One finger, or the mouse, from its press to its release.</summary>
public class TouchRef(Vector3 position)
{
    private const float Still = 1e-30f;

    /// <summary>In pixels of the screen.</summary>
    public Vector3 position = position;
    public Vector3 delta;

    /// <summary>What a subscriber wants to remember of this touch.</summary>
    public object? userData;
    public bool active = true;

    public event Action<TouchRef>? onMove;

    public event Action<TouchRef>? onRelease;

    public bool Moved => delta.sqrMagnitude > Still;

    /// <summary>In parts of the screen.</summary>
    public Vector2 NormalizedPosition => new(position.x / Screen.Width, position.y / Screen.Height);

    public Vector2 NormalizedDelta => new(delta.x / Screen.Width, delta.y / Screen.Height);

    /// <summary>The point of the world under the finger, as far from the main camera as the given one.</summary>
    public Vector3 GetWorldPos(Vector3 reference) => GetWorldPos2(reference, position);

    public Vector3 GetWorldPos2(Vector3 reference, Vector3 screenPosition) => Camera.Main is { } camera
        ? camera.ScreenToWorld(screenPosition with { z = camera.WorldToScreen(reference).z })
        : reference;

    /// <summary>The last move, at the distance of the given point.</summary>
    public Vector3 GetWorldDelta(Vector3 reference) => GetWorldPos2(reference, position) - GetWorldPos2(reference, position - delta);

    /// <summary>The last move in parts of the view.</summary>
    public Vector3 GetViewportDelta(Vector3 reference) => Camera.Main is { } camera
        ? camera.WorldToViewport(GetWorldPos2(reference, position)) - camera.WorldToViewport(GetWorldPos2(reference, position - delta))
        : Vector3.zero;

    public void MoveTo(Vector3 p)
    {
        if (!active)
            return;
        delta = p - position;
        position = p;
        if (Moved)
            onMove?.Invoke(this);
    }

    public void Release()
    {
        if (!active)
            return;
        active = false;
        onRelease?.Invoke(this);
    }
}
