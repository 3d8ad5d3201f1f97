using System.Numerics;

namespace Engine;

/// <summary>The place of a drawing in the order of covering: the greater layer covers, then the greater order, then the smaller depth.</summary>
public readonly record struct SortKey(int Layer, int Order, float Depth);

/// <summary>
/// Gathers what one camera sees in a frame. World and interface go through the same list, so they can lie between each other.
/// Vertices are given in the space of <c>toWorld</c>. Drawings that share effect, material values and texture go out together where
/// nothing between them overlaps.
/// </summary>
public abstract class DrawList
{
    /// <summary>The camera that is being drawn; null for what lies flat on the window, in its pixels.</summary>
    public abstract Camera? Camera { get; }

    /// <summary>Whose shapes are being added, for those who ask a frame what can be seen where.</summary>
    internal Component? Drawer { get; set; }

    /// <summary>How far a point of the world is from the camera, as <see cref="SortKey"/> wants it; 0 without one.</summary>
    public abstract float DepthOf(Vector3 world);

    public abstract void Add(
        SortKey key, Material material, Texture? texture, ReadOnlySpan<Vertex> vertices, ReadOnlySpan<ushort> indices, in Matrix4x4 toWorld);

    /// <summary>Until the matching pop, drawings show only within this rectangle of that space; nested ones cut each other.</summary>
    public abstract void PushClip(Rect area, in Matrix4x4 toWorld);

    public abstract void PopClip();

    /// <summary>Until the matching pop, drawings show only where the shape's picture is opaque.</summary>
    public abstract void PushMask(Texture? texture, ReadOnlySpan<Vertex> vertices, ReadOnlySpan<ushort> indices, in Matrix4x4 toWorld);

    public abstract void PopMask();

    /// <summary>Among what lies flat on the window: what follows stands in the world, and this camera shows it there.</summary>
    internal virtual void LookThrough(Camera? viewer)
    {
    }
}
