namespace Engine;

/// <summary>A scene on its way in or out. With activation held back, a load stops at a progress of 0.9 until it is allowed.</summary>
public sealed class SceneOperation : AsyncOperation
{
    private const float Ready = 0.9f;

    private readonly List<GameObject> roots = [];
    private IEnumerator<GameObject?>? reading;

    internal SceneOperation(string name, LoadMode mode, IEnumerable<GameObject?> roots)
    {
        Name = name;
        Mode = mode;
        reading = roots.GetEnumerator();
    }

    internal SceneOperation(Scene leaving)
    {
        Name = leaving.Name;
        Leaving = leaving;
    }

    public string Name { get; }

    public bool AllowActivation { get; set; } = true;

    public Scene? Scene { get; internal set; }

    internal LoadMode Mode { get; }

    internal Scene? Leaving { get; }

    /// <summary>They sleep until the scene comes.</summary>
    internal IReadOnlyList<GameObject> Roots => roots;

    internal void ReadOn()
    {
        if (reading != null && !Clock.IsFrameSpent)
            TryReadToEnd();
    }

    internal bool Advance()
    {
        if (reading != null && !TryReadToEnd())
            return false;
        Progress = Ready;
        return AllowActivation;
    }

    /// <summary>Reads on until the frame has no time left. Whoever waits for a scene with a fault gets what could be read of it.</summary>
    private bool TryReadToEnd()
    {
        try
        {
            while (reading!.MoveNext())
                if (reading.Current is { } root)
                {
                    root.TellLoaded();
                    roots.Add(root);
                }
                else if (Clock.IsFrameSpent)
                    return false;
        }
        catch (Exception e) when (e is ContentException or IOException)
        {
            Log.Error(e.Message);
        }
        reading = null;
        return true;
    }

    internal void Finish() => Complete();
}
