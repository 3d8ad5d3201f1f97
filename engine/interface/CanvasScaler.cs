/*
 * Works out how many pixels an interface unit takes on the canvas of the same object and hands
 * that to the canvas. OnEnabled applies the scale at once; OnStep compares a snapshot of window
 * and settings with the one handled last and calls Handle when they differ. Handle picks the step
 * for the mode, and the steps shown here end in SetScale, which writes both values to the canvas
 * and places it again.
 */
namespace Engine;

public enum ScaleMode
{
    ConstantPixelSize,
    ScaleWithScreenSize,
    ConstantPhysicalSize,
}

public enum ScreenMatch
{
    /// <summary>A blend between the ratio of the widths (0) and that of the heights (1).</summary>
    WidthOrHeight,

    /// <summary>The canvas is never smaller than the reference.</summary>
    Expand,

    /// <summary>The canvas is never larger than the reference.</summary>
    Shrink,
}

public enum PhysicalUnit
{
    Centimeters,
    Millimeters,
    Inches,
    Points,
    Picas,
}

/// <summary>Sets how many pixels an interface unit has on its canvas, whenever the window or a setting changes.</summary>
public class CanvasScaler : Component
{
    /// <summary>
    /// Compares by value as a record struct, so one changed field is enough for OnStep to scale
    /// again.
    /// </summary>
    private readonly record struct Conditions(
        Vector2 Screen, float Dpi, Rect Safe,
        ScaleMode Mode, float Factor, Vector2 Reference, ScreenMatch Match, float Value, PhysicalUnit Unit);

    private Conditions handled;

    [Stored("scaleMode")]
    public ScaleMode Mode { get; set; }

    [Stored("scaleFactor")]
    public float ScaleFactor { get; set; } = 1;

    [Stored("referenceResolution")]
    public Vector2 ReferenceResolution { get; set; } = new(1280, 720);

    [Stored("screenMatch")]
    public ScreenMatch ScreenMatch { get; set; }

    [Stored("match")]
    public float Match { get; set; }

    [Stored("unit")]
    public PhysicalUnit Unit { get; set; } = PhysicalUnit.Points;

    [Stored("fallbackDpi")]
    public float FallbackDpi { get; set; } = 96;

    [Stored("defaultSpriteDpi")]
    public float DefaultSpriteDpi { get; set; } = 96;

    [Stored("referencePixelsPerUnit")]
    public float ReferencePixelsPerUnit { get; set; } = 100;

    public Canvas? Canvas => GetComponent<Canvas>();

    /// <summary>Pixels for an interface unit, so that the reference resolution fits the window.</summary>
    public float ScreenScaleFactor()
    {
        float across = Screen.Width / ReferenceResolution.x, up = Screen.Height / ReferenceResolution.y;
        // With a window of 2560 by 720 and a reference of 1280 by 720, across is 2 and up is 1.
        // Expand takes 1 (a canvas of 2560 by 720 units), Shrink takes 2 (1280 by 360). The blend
        // runs over logarithms, so that doubling and halving weigh the same: a match of 0.5 gives
        // 2^0.5, about 1.41.
        return ScreenMatch switch
        {
            ScreenMatch.Expand => MathF.Min(across, up),
            ScreenMatch.Shrink => MathF.Max(across, up),
            _ => MathF.Pow(2, Maths.Lerp(MathF.Log2(across), MathF.Log2(up), Match)),
        };
    }

    /// <summary>Runs the step of the current mode.</summary>
    protected internal virtual void Handle()
    {
        // Also ends here when the object has no canvas. Canvas.Place does nothing for nested
        // canvases and those in the world.
        if (Canvas is not { IsRoot: true, Mode: not CanvasMode.World })
            return;
        switch (Mode)
        {
            case ScaleMode.ConstantPixelSize:
                HandleConstantPixelSize();
                break;
            case ScaleMode.ScaleWithScreenSize:
                HandleScaleWithScreenSize();
                break;
            default:
                HandleConstantPhysicalSize();
                break;
        }
    }

    protected virtual void HandleConstantPixelSize() => SetScale(ScaleFactor, ReferencePixelsPerUnit);

    protected virtual void HandleScaleWithScreenSize() => SetScale(ScreenScaleFactor(), ReferencePixelsPerUnit);

    protected virtual void HandleConstantPhysicalSize()
    {
        // A density of 0 counts as unknown. At 96 dpi with points, a unit becomes 96 / 72 = 1.33
        // pixels, and 100 reference pixels become 100 * 72 / 96 = 75.
        var dpi = Screen.Density > 0 ? Screen.Density : FallbackDpi;
        SetScale(dpi / UnitsPerInch(Unit), ReferencePixelsPerUnit * UnitsPerInch(Unit) / DefaultSpriteDpi);
    }

    protected static float UnitsPerInch(PhysicalUnit unit) => unit switch
    {
        PhysicalUnit.Centimeters => 2.54f,
        PhysicalUnit.Millimeters => 25.4f,
        PhysicalUnit.Points => 72,
        PhysicalUnit.Picas => 6,
        _ => 1,
    };

    protected void SetScale(float scaleFactor, float referencePixelsPerUnit)
    {
        if (Canvas is not { } canvas)
            return;
        // Has to be set before Place, which divides the window size by it to get the size of the
        // canvas.
        canvas.ScaleFactor = scaleFactor;
        canvas.ReferencePixelsPerUnit = referencePixelsPerUnit;
        canvas.Place();
    }

    protected internal override void OnEnabled()
    {
        // Remembered here so that the next OnStep doesn't repeat the work while nothing has
        // changed.
        handled = Current();
        Handle();
    }

    protected internal override void OnDisabled()
    {
        // A canvas that is only hidden keeps its size.
        if (GameObject.ActiveInHierarchy)
            SetScale(1, 100);
    }

    protected internal override void OnStep()
    {
        var current = Current();
        if (current == handled)
            return;
        handled = current;
        Handle();
    }

    private Conditions Current() =>
        new(Screen.Size, Screen.Density, Screen.SafeArea, Mode, ScaleFactor, ReferenceResolution, ScreenMatch, Match, Unit);
}
