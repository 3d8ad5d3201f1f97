/*
 * Passes the mesh's corners to DrawParts with the object's matrix, multiplying a copy by Color
 * first unless that is white.
 */
namespace Engine;

/// <summary>Draws a mesh as it is.</summary>
public sealed class MeshRenderer : PartsRenderer
{
    public Color Color = Color.white;

    /// <summary>
    /// Kept between draws, so tinting allocates only when the number of corners changes.
    /// </summary>
    private Vertex[] tinted = [];

    public override Bounds Bounds =>
        Mesh.Exists() ? Mesh.Bounds.Transform(Transform.LocalToWorld) : new Bounds(Transform.Position, Transform.Position);

    protected override Vector3 Center => Mesh.Exists() ? Transform.TransformPoint(Mesh.Bounds.Center) : Transform.Position;

    protected internal override void Draw(DrawList list)
    {
        if (!Mesh.Exists())
            return;
        DrawParts(list, Color == Color.white ? Mesh.Corners : Tint(Mesh.Corners), Transform.LocalToWorld);
    }

    private ReadOnlySpan<Vertex> Tint(ReadOnlySpan<Vertex> corners)
    {
        if (tinted.Length != corners.Length)
            tinted = new Vertex[corners.Length];
        // The mesh caches its corners and may be shared, so the colour must go into a copy.
        corners.CopyTo(tinted);
        foreach (ref var corner in tinted.AsSpan())
            corner.Color = Vertex.Multiply(corner.Color, Color);
        return tinted;
    }
}
