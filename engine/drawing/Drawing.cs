using System.Diagnostics;

namespace Engine;

/// <summary>Draws each frame: what every camera sees, by rising depth, then what lies flat on the window.</summary>
public static class Drawing
{
    private static readonly List<Action<DrawList>> Sources = [];
    private static readonly List<Renderer?> Renderers = [];
    private static readonly List<Camera> Views = [];
    private static bool hasGaps;

    /// <summary>The newest frame. Tests ask it what can be seen where.</summary>
    public static DrawnFrame Frame { get; } = new();

    /// <summary>How long it took to put the newest frame together.</summary>
    public static TimeSpan Duration { get; private set; }

    /// <summary>Adds a room that draws beside the renderers; called for each camera, and once without one, in every frame.</summary>
    public static void AddSource(Action<DrawList> draw) => Sources.Add(draw);

    public static void RemoveSource(Action<DrawList> draw) => Sources.Remove(draw);

    internal static void Join()
    {
        FrameSystems.Add(FrameStage.Drawing, Run);
        FrameSystems.AddReset(Renderers.Clear);
        FrameSystems.AddReset(Camera.Reset);
        FrameSystems.AddEnd(Frame.Clear);
    }

    internal static void Add(Renderer renderer)
    {
        renderer.Slot = Renderers.Count;
        Renderers.Add(renderer);
    }

    internal static void Remove(Renderer renderer)
    {
        Renderers[renderer.Slot] = null;
        hasGaps = true;
    }

    private static void Run()
    {
        var start = Stopwatch.GetTimestamp();
        CloseGaps();
        Frame.Begin(Screen.Width, Screen.Height);
        Views.Clear();
        foreach (var camera in Camera.All)
            Views.Add(camera);
        foreach (var camera in Views)
            if (!camera.IsDestroyed)
                DrawView(camera);
        DrawView(null);
        Frame.End();
        TellVisibility();
        Duration = Stopwatch.GetElapsedTime(start);
        Host.Current!.Window.Show(Frame);
    }

    private static void DrawView(Camera? camera)
    {
        Frame.BeginView(camera);
        for (var i = 0; i < Renderers.Count; i++)
            if (Renderers[i] is { IsDestroyed: false } renderer && renderer.IsShownBy(camera))
                Attempt(renderer, static renderer => renderer.DrawInto(Frame));
        foreach (var source in Sources)
            Attempt(source, static source => source(Frame));
        Frame.EndView();
    }

    /// <summary>One that fails is logged and spoils no other.</summary>
    private static void Attempt<T>(T drawer, Action<T> draw)
    {
        try
        {
            draw(drawer);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, drawer as EngineObject);
            Frame.Unwind();
        }
    }

    private static void TellVisibility()
    {
        for (var i = 0; i < Renderers.Count; i++)
            Renderers[i]?.SetVisible(Renderers[i]!.SeenIn == Clock.Frame);
    }

    private static void CloseGaps()
    {
        if (!hasGaps)
            return;
        hasGaps = false;
        Renderers.RemoveAll(static renderer => renderer == null);
        for (var i = 0; i < Renderers.Count; i++)
            Renderers[i]!.Slot = i;
    }
}
