/*
 * Builds the mesh of one sprite and hands it to the draw list. Bounds and Draw both choose the
 * picture through Shown and lay it out through Place, so they agree on its size. Draw refills the
 * one shape from scratch each time, then passes it on with the object's matrix.
 */
namespace Engine;

/// <summary>Draws a picture at its own size, or stretched, sliced or tiled to a given one.</summary>
public sealed class SpriteRenderer : Renderer
{
    public Sprite? Sprite;
    public Color Color = Color.white;
    public bool FlipX;
    public bool FlipY;
    public SpriteFill Fill;

    /// <summary>In units of the object's space, about the picture's pivot; 0, 0 means the picture's own size.</summary>
    public Vector2 Size;

    private readonly Shape shape = new();

    /// <summary>
    /// Only null falls back to the material's picture; a sprite that is set but no longer exists is
    /// not replaced.
    /// </summary>
    private Sprite? Shown => Sprite ?? Material.Picture;

    public override Bounds Bounds
    {
        get
        {
            if (Shown is not { } sprite || !sprite.Exists())
                return new Bounds(Transform.Position, Transform.Position);
            var place = Place(sprite);
            return new Bounds(new Vector3(place.x, place.y), new Vector3(place.xMax, place.yMax)).Transform(Transform.LocalToWorld);
        }
    }

    protected internal override void Draw(DrawList list)
    {
        if (Shown is not { } sprite || !sprite.Exists() || Color.a <= 0)
            return;
        shape.Clear();
        shape.AddSprite(sprite, Place(sprite), Vertex.Pack(Color), Fill, 1 / sprite.PixelsPerUnit);
        // Place puts the pivot at 0, 0, so changing signs mirrors the finished corners about the
        // pivot.
        if (FlipX || FlipY)
            foreach (ref var corner in shape.Vertices)
                corner.Position = new Vector3(FlipX ? -corner.Position.x : corner.Position.x, FlipY ? -corner.Position.y : corner.Position.y);
        list.Add(KeyFor(list), Material, sprite.Texture, shape.Vertices, shape.Indices, Transform.LocalToWorld);
    }

    private Rect Place(Sprite sprite)
    {
        var size = Size == Vector2.zero ? sprite.Size : Size;
        // Size 2 x 1 with pivot 0.5, 0.5 gives a rectangle from -1, -0.5 to 1, 0.5.
        return new Rect(-sprite.Pivot.x * size.x, -sprite.Pivot.y * size.y, size.x, size.y);
    }
}
