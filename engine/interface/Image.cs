namespace Engine;

public enum FillMethod
{
    /// <summary>Always whole.</summary>
    None,
    Horizontal,
    Vertical,

    /// <summary>A quarter turn around a corner.</summary>
    Radial90,

    /// <summary>Half a turn around the middle of a side.</summary>
    Radial180,

    /// <summary>A whole turn around the middle.</summary>
    Radial360,
}

/// <summary>A picture in a rectangle; without one, a plain rectangle. A picture that was destroyed draws nothing.</summary>
public class Image : Graphic
{
    [Stored("sprite")]
    public Sprite? Sprite { get; set => Change(ref field, value); }

    /// <summary>Shown instead of the sprite for as long as it is set.</summary>
    public Sprite? OverrideSprite { get; set => Change(ref field, value); }

    public Sprite? ShownSprite => OverrideSprite.Exists() ? OverrideSprite : Sprite;

    /// <summary>Pictures without borders are stretched as a whole in any case.</summary>
    [Stored("mode")]
    public SpriteFill Mode { get; set => Change(ref field, value); } = SpriteFill.Sliced;

    /// <summary>Without it, a sliced picture is only a frame.</summary>
    [Stored("fillCenter")]
    public bool FillsCenter { get; set => Change(ref field, value); } = true;

    [Stored("preserveAspect")]
    public bool PreserveAspect { get; set => Change(ref field, value); }

    /// <summary>Makes borders and tiles smaller.</summary>
    [Stored("pixelsPerUnit")]
    public float PixelsPerUnitMultiplier { get; set => Change(ref field, value); } = 1;

    [Stored("fill")]
    public FillMethod FillMethod { get; set => Change(ref field, value); }

    /// <summary>The part that shows, from 0 to 1.</summary>
    [Stored("amount")]
    public float FillAmount { get; set => Change(ref field, Maths.Clamp01(value)); } = 1;

    /// <summary>
    /// Where filling begins: left, right; or bottom, top; or a corner, from the lower left one clockwise; or a side, from the lower
    /// one clockwise.
    /// </summary>
    [Stored("fillOrigin")]
    public int FillOrigin { get; set => Change(ref field, value); }

    [Stored("clockwise")]
    public bool FillClockwise { get; set => Change(ref field, value); } = true;

    /// <summary>Takes touches only where the picture is at least so opaque. Needs a texture that keeps its pixels.</summary>
    [Stored("touchAlpha")]
    public float TouchAlpha { get; set; }

    private float UnitsPerPixel => ShownSprite is { } sprite
        ? (Canvas?.Root.ReferencePixelsPerUnit ?? 100) / (sprite.PixelsPerUnit * PixelsPerUnitMultiplier)
        : 1;

    public override LayoutSize GetLayoutSize(int axis)
    {
        if (!ShownSprite.Exists())
            return new LayoutSize(0, 0, -1);
        var border = ShownSprite.Border;
        var borders = axis == 0 ? border.x + border.z : border.y + border.w;
        var pixels = Mode == SpriteFill.Plain || border == Vector4.zero ? ShownSprite.PixelSize[axis] : borders;
        return new LayoutSize(0, pixels * UnitsPerPixel, -1);
    }

    public override bool IsHit(Vector2 point)
    {
        if (TouchAlpha <= 0 || !ShownSprite.Exists())
            return true;
        var area = PictureArea(ShownSprite);
        if (!area.Contains(point))
            return false;
        var pixel = (point - area.position) * new Vector2(ShownSprite.PixelSize.x / area.width, ShownSprite.PixelSize.y / area.height);
        return PictureHit.AlphaAt(ShownSprite, pixel) >= TouchAlpha;
    }

    protected override void FillMesh(ShapeMesh mesh)
    {
        if (FillMethod != FillMethod.None && FillAmount <= 0)
            return;
        var sprite = ShownSprite;
        if (sprite is { IsDestroyed: true } or { Texture.IsDestroyed: true })
            return;
        var shape = mesh.Begin(sprite?.Texture);
        var area = sprite == null ? Area : PictureArea(sprite);
        if (sprite == null)
            shape.AddQuad(area, default, Vertex.Pack(Color));
        else
            shape.AddSprite(sprite, area, Vertex.Pack(Color), Mode, UnitsPerPixel, FillsCenter);
        FillCutter.Cut(shape, area, FillMethod, FillAmount, FillOrigin, FillClockwise);
    }

    private Rect PictureArea(Sprite sprite)
    {
        var area = Area;
        if (!PreserveAspect || sprite.PixelSize.x <= 0 || sprite.PixelSize.y <= 0)
            return area;
        var size = sprite.PixelSize * MathF.Min(area.width / sprite.PixelSize.x, area.height / sprite.PixelSize.y);
        var pivot = RectTransform.Pivot;
        return new Rect(area.x + (area.width - size.x) * pivot.x, area.y + (area.height - size.y) * pivot.y, size.x, size.y);
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (typeof(T) == typeof(Sprite))
            MarkLayoutDirty();
        else
            MarkVerticesDirty();
    }
}

internal static class PictureHit
{
    /// <summary>
    /// How opaque a sprite is at a point, in pixels of the whole picture from its lower left corner; 1 where nobody kept the pixels.
    /// </summary>
    public static float AlphaAt(Sprite sprite, Vector2 pixel)
    {
        var drawn = sprite.Drawn;
        if (!drawn.Contains(pixel))
            return 0;
        if (sprite.Texture.Pixels is not { } pixels)
            return 1;
        var u = sprite.Uv.x + (pixel.x - drawn.x) / drawn.width * sprite.Uv.width;
        var v = sprite.Uv.yMax - (pixel.y - drawn.y) / drawn.height * sprite.Uv.height;
        var column = Math.Clamp((int)(u * sprite.Texture.Width), 0, sprite.Texture.Width - 1);
        var row = Math.Clamp((int)(v * sprite.Texture.Height), 0, sprite.Texture.Height - 1);
        return pixels[(row * sprite.Texture.Width + column) * 4 + 3] / 255f;
    }
}
