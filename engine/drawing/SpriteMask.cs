namespace Engine;

/// <summary>A picture whose opaque part lets the renderers that name it show through. It draws nothing itself.</summary>
public sealed class SpriteMask : Component
{
    public Sprite? Sprite;

    private readonly Shape shape = new();

    internal void Push(DrawList list)
    {
        shape.Clear();
        if (Sprite.Exists())
            shape.AddSprite(Sprite, Sprite.Place, uint.MaxValue);
        list.PushMask(Sprite?.Texture, shape.Vertices, shape.Indices, Transform.LocalToWorld);
    }
}
