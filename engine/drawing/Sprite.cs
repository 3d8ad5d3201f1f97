namespace Engine;

/// <summary>A picture: a part of a texture with a size in the world, a pivot, and borders for drawing it in nine slices.</summary>
public sealed class Sprite(Texture texture, Rect uv, Vector2 pixelSize) : EngineObject
{
    public Texture Texture { get; } = texture;

    /// <summary>The drawn part in texture coordinates, y from the top.</summary>
    public Rect Uv { get; } = uv;

    /// <summary>The whole picture's size in pixels, with the empty rim that was trimmed away, but without shadows that reach beyond it.</summary>
    public Vector2 PixelSize { get; } = pixelSize;

    /// <summary>Where the drawn part lies within the whole picture, in pixels from its lower left corner.</summary>
    public Rect Drawn { get; init; } = new(0, 0, pixelSize.x, pixelSize.y);

    /// <summary>From 0, 0 at the lower left to 1, 1.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f, 0.5f);

    /// <summary>Pixels that keep their size when the picture is stretched: left, bottom, right, top.</summary>
    public Vector4 Border { get; init; }

    public float PixelsPerUnit { get; init; } = 100;

    public Vector2 Size => PixelSize / PixelsPerUnit;

    /// <summary>The picture at its own size with the pivot at 0, 0.</summary>
    public Rect Place => new(-Pivot.x * Size.x, -Pivot.y * Size.y, Size.x, Size.y);
}
