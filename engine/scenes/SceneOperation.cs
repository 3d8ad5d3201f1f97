using System.Diagnostics;

namespace Engine;

/// <summary>A scene on its way in or out. With activation held back, a load stops at a progress of 0.9 until it is allowed.</summary>
public sealed class SceneOperation : AsyncOperation
{
    private const float Ready = 0.9f;

    private readonly List<GameObject> templates = [];
    private IEnumerator<GameObject?>? reading;

    internal SceneOperation(string name, LoadMode mode, IEnumerable<GameObject?> templates)
    {
        Name = name;
        Mode = mode;
        reading = templates.GetEnumerator();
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

    internal IReadOnlyList<GameObject> Templates => templates;

    internal bool Advance()
    {
        if (reading != null && !TryRead())
            return false;
        Progress = Ready;
        return AllowActivation;
    }

    /// <summary>Reads on for so long; true when all is read.</summary>
    internal bool Read(TimeSpan time)
    {
        var start = Stopwatch.GetTimestamp();
        while (reading!.MoveNext())
        {
            if (reading.Current is { } template)
                templates.Add(template);
            if (Stopwatch.GetElapsedTime(start) > time)
                return false;
        }
        reading = null;
        return true;
    }

    /// <summary>Whoever waits for the scene gets what could be read of it.</summary>
    private bool TryRead()
    {
        try
        {
            return Read(SceneManager.ReadingTime);
        }
        catch (Exception e) when (e is ContentException or IOException)
        {
            Log.Error(e.Message);
            reading = null;
            return true;
        }
    }

    internal void Finish() => Complete();
}
