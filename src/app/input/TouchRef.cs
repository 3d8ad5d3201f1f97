/// <summary>One finger, or the mouse, from its press to its release.</summary>
public partial class TouchRef(Vector3 position)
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

    /// <summary>The point of the world under the finger, as far from the main camera as the given one.</summary>
    public Vector3 GetWorldPos(Vector3 reference) =>
        Camera.Main is { } camera
            ? camera.ScreenToWorld(new Vector3(position.x, position.y, camera.WorldToScreen(reference).z))
            : reference;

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
