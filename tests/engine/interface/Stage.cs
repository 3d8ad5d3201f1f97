/*
 * Sets up what an interface test needs and turns input into frames. The constructor starts a host
 * on the window, makes the test font the default and creates the event system and the canvas that
 * Add uses when no parent is given. Move, Down, Up and Type hand a change to the window and run
 * one frame, so its effects can be checked on return. Changes given to Window directly wait until
 * Step is called. Disposing the stage disposes the host.
 */
namespace Tests.Interface;

using Glyph = global::Engine.Glyph;

/// <summary>A headless window with an overlay canvas and an event system, and letters that are all half as wide as high.</summary>
public sealed class Stage : IDisposable
{
    private readonly Host host;

    public Stage(int width = 1000, int height = 500)
    {
        Window = new HeadlessWindow(width, height);
        host = new Host(Window);
        Font.Default = Letters;
        Events = new GameObject("Events").AddComponent<EventSystem>();
        Canvas = NewCanvas("Canvas");
    }

    public static Font Letters { get; } = NewFont();

    public HeadlessWindow Window { get; }

    public EventSystem Events { get; }

    public Canvas Canvas { get; }

    /// <summary>
    /// The settings are applied before the raycaster is added. With a parent the canvas fills it,
    /// without one it is a root.
    /// </summary>
    public static Canvas NewCanvas(string name, Transform? parent = null, Action<Canvas>? set = null)
    {
        var holder = new GameObject(name, typeof(RectTransform));
        if (parent != null)
        {
            holder.RectTransform.SetParent(parent, false);
            Stretch(holder.RectTransform);
        }
        var canvas = holder.AddComponent<Canvas>();
        set?.Invoke(canvas);
        holder.AddComponent<GraphicRaycaster>();
        return canvas;
    }

    /// <summary>
    /// With the anchors in opposite corners, SizeDelta is the difference from the size of the
    /// parent, so zero means equally large.
    /// </summary>
    public static void Stretch(RectTransform rect) => (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (Vector2.zero, Vector2.one, Vector2.zero);

    /// <summary>A component in a rectangle, given from the lower left corner of its parent.</summary>
    public T Add<T>(string name, Rect place, Transform? parent = null) where T : Component, new()
    {
        var rect = new GameObject(name, typeof(RectTransform)).RectTransform;
        rect.SetParent(parent ?? Canvas.Transform, false);
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Vector2.zero, Vector2.zero, Vector2.zero);
        (rect.AnchoredPosition, rect.SizeDelta) = (place.position, place.size);
        return rect.GameObject.AddComponent<T>();
    }

    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
            host.Step();
    }

    public void Move(float x, float y) => Next(input => input.Pointer = new Vector2(x, y));

    public void Down() => Next(input => input.Buttons[0] = true);

    public void Up() => Next(input => input.Buttons[0] = false);

    /// <summary>
    /// Takes three frames, so the pointer is in place before the button goes down.
    /// </summary>
    public void Click(float x, float y)
    {
        Move(x, y);
        Down();
        Up();
    }

    public void Press(Key key)
    {
        Window.Press(key);
        Step(2);
    }

    public void Type(string text) => Next(input => input.Typed = text);

    /// <summary>The names of everything under a point, what covers the rest first.</summary>
    public string NamesAt(float x, float y)
    {
        var results = new List<RaycastResult>();
        Events.RaycastAll(new PointerEvent { Position = new Vector2(x, y) }, results);
        return string.Join(' ', results.Select(result => result.GameObject!.Name));
    }

    public void Dispose() => host.Dispose();

    private void Next(Action<InputFrame> change)
    {
        Window.Next(change);
        Step();
    }

    private static Font NewFont()
    {
        var glyph = new Glyph(0, 0, 8, 8, 0, 0.7f, 0.5f);
        // One glyph serves the characters 32 to 126, the no-break space, the ellipsis and é. A
        // test with other characters has to add them here.
        var glyphs = Enumerable.Range(' ', 95).Append(0xA0).Append(0x2026).Append('é').ToDictionary(code => code, _ => glyph);
        return new Font(new FontData(glyphs, new Dictionary<(int, int), float>())
        {
            AtlasWidth = 8,
            AtlasHeight = 8,
            Atlas = new byte[64],
            Size = 16,
            Spread = 2,
            Ascent = 0.8f,
            Descent = 0.2f,
            LineHeight = 1,
            CapHeight = 0.7f,
        });
    }
}
