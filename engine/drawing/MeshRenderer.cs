namespace Engine;

/// <summary>Draws a mesh, each part with its own material; parts without one take the renderer's.</summary>
public sealed class MeshRenderer : Renderer
{
    public Mesh? Mesh;
    public Material[] Materials = [];
    public Color Color = Color.white;

    private Vertex[] tinted = [];

    public override Bounds Bounds =>
        Mesh.Exists() ? Mesh.Bounds.Transform(Transform.LocalToWorld) : new Bounds(Transform.Position, Transform.Position);

    protected override Vector3 Center => Mesh.Exists() ? Transform.TransformPoint(Mesh.Bounds.Center) : Transform.Position;

    protected internal override void Draw(DrawList list)
    {
        if (!Mesh.Exists())
            return;
        var corners = Color == Color.white ? Mesh.Corners : Tint(Mesh.Corners);
        var key = KeyFor(list);
        for (var part = 0; part < Mesh.PartCount; part++)
        {
            var material = part < Materials.Length ? Materials[part] : Material;
            list.Add(key, material, material.Texture, corners, Mesh.IndicesOf(part), Transform.LocalToWorld);
        }
    }

    private ReadOnlySpan<Vertex> Tint(ReadOnlySpan<Vertex> corners)
    {
        if (tinted.Length != corners.Length)
            tinted = new Vertex[corners.Length];
        corners.CopyTo(tinted);
        foreach (ref var corner in tinted.AsSpan())
            corner.Color = Vertex.Multiply(corner.Color, Color);
        return tinted;
    }
}
