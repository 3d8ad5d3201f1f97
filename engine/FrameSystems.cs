namespace Engine;

/// <summary>The moments of a frame in which whole systems work, beside the hooks of components.</summary>
public enum FrameStage
{
    Pointer,
    Animation,
    Layout,
    Drawing,
    EndOfFrame,
}

/// <summary>Where the engine's rooms (pointer events, animators, layout, drawing, sound) join the frame.</summary>
public static class FrameSystems
{
    private static readonly List<Action>[] Systems = [.. Enum.GetValues<FrameStage>().Select(static _ => new List<Action>())];
    private static readonly List<Action> Starts = [];
    private static readonly List<Action> Ends = [];

    /// <summary>Registers work for every frame of every host, in the order of calls.</summary>
    public static void Add(FrameStage stage, Action work) => Systems[(int)stage].Add(work);

    /// <summary>Registers what puts a system back to its beginning when a new host starts.</summary>
    public static void AddReset(Action reset) => Starts.Add(reset);

    /// <summary>Registers what a system does when a host ends, after all objects have gone.</summary>
    public static void AddEnd(Action end) => Ends.Add(end);

    internal static void Run(FrameStage stage)
    {
        foreach (var work in Systems[(int)stage])
            Guard.Run(work);
    }

    internal static void Reset()
    {
        EngineRooms.Join();
        // A copy, since one may be the first to use a class that has something to put back itself.
        foreach (var reset in Starts.ToArray())
            reset();
    }

    internal static void End()
    {
        foreach (var end in Ends)
            Guard.Run(end);
    }
}
