/// <summary>
/// The windows that are open, in the order in which they cover each other: who opens last lies on top, whatever the templates say. A window goes up
/// only where its own place would put it below another, and comes down again with that. Messages stay above the windows that come up under them.
/// </summary>
public static class WindowOrder
{
    /// <summary>From these orders on lie messages, and what points at windows from outside, which has a fixed place above all of them.</summary>
    private const int Messages = 200, Pointers = 300;

    private static readonly List<Window> Open = [];

    /// <summary>Buttons from elsewhere that go with a window.</summary>
    private static readonly List<(Canvas Window, Canvas Part)> Guests = [];

    static WindowOrder()
    {
        FrameSystems.AddReset(Open.Clear);
        FrameSystems.AddReset(Guests.Clear);
    }

    /// <summary>Something lies over the maps.</summary>
    public static bool IsAnyOpen => Open.Exists(static window => window.Canvas.Exists() && window.Canvas.IsActiveAndEnabled);

    /// <summary>It opens, or comes back while it was going. Whoever is still on the way out covers it until he is gone.</summary>
    public static void Enter(Canvas canvas)
    {
        if (!IsWindow(canvas))
            return;
        Open.RemoveAll(other => other.Canvas == canvas);
        Open.Insert(Open.FindLastIndex(static other => !other.IsLeaving) + 1, new Window(canvas));
        Arrange();
    }

    /// <summary>What opens from now on lies below it.</summary>
    public static void BeginLeaving(Canvas canvas) => Open.Find(window => window.Canvas == canvas)?.IsLeaving = true;

    public static void Leave(Canvas canvas)
    {
        if (Open.RemoveAll(window => window.Canvas == canvas) == 0)
            return;
        foreach (var part in PartsOf(canvas))
            part.RaisedTo = null;
        Guests.RemoveAll(guest => guest.Window == canvas);
        Arrange();
    }

    /// <summary>The part lies on the window for as long as that is open, and what opens later covers both.</summary>
    public static void Take(Canvas window, Canvas part)
    {
        Guests.Add((window, part));
        Arrange();
    }

    private static IEnumerable<Canvas> PartsOf(Canvas window) =>
        Guests.Where(guest => guest.Window == window).Select(static guest => guest.Part).Prepend(window).Where(static part => part.Exists());

    /// <summary>Maps, buttons on them and cards lie below all windows.</summary>
    private static bool IsWindow(Canvas canvas) => canvas.SortingOwner == canvas && canvas.Root.Mode != CanvasMode.World
        && canvas.SortingOrder < Pointers && SortingLayers.ValueOf(canvas.SortingLayer) >= SortingLayers.ValueOf("Default");

    private static void Arrange()
    {
        // A button that comes back while its window opens is no window of its own.
        Open.RemoveAll(static window => !window.Canvas.Exists() || Guests.Exists(guest => guest.Part == window.Canvas));
        Tier? highest = null;
        foreach (var window in Open.Where(static window => window.Canvas.IsActiveAndEnabled).OrderBy(static window => window.IsMessage))
            foreach (var part in PartsOf(window.Canvas))
            {
                part.RaisedTo = null;
                if (highest is { } top && (part.Tier.CompareTo(top) <= 0 || part != window.Canvas))
                    part.RaisedTo = top with { Order = top.Order + 1 };
                highest = HighestIn(part);
            }
    }

    /// <summary>Of all that sorts itself within it.</summary>
    private static Tier HighestIn(Canvas window) => window.GameObject.GetComponentsInChildren<Canvas>(true).Max(static part => part.Tier);

    private sealed class Window(Canvas canvas)
    {
        public Canvas Canvas { get; } = canvas;

        public bool IsLeaving { get; set; }

        public bool IsMessage { get; } = canvas.SortingOrder >= Messages;
    }
}
