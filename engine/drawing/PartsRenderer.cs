namespace Engine;

/// <summary>Draws corners of a mesh, each part with its own material; parts without one take the renderer's.</summary>
public abstract class PartsRenderer : Renderer
{
    public Mesh? Mesh;
    public Material[] Materials = [];

    private Vertex[] pictured = [];

    protected void DrawParts(DrawList list, ReadOnlySpan<Vertex> corners, in System.Numerics.Matrix4x4 toWorld)
    {
        var key = KeyFor(list);
        for (var part = 0; part < Mesh!.PartCount; part++)
        {
            var material = part < Materials.Length ? Materials[part] : Material;
            if (material.Texture == null && material.Picture is { IsDestroyed: false } picture)
                list.Add(key, material, picture.Texture, Within(picture.Uv, corners), Mesh.IndicesOf(part), toWorld);
            else
                list.Add(key, material, material.Texture, corners, Mesh.IndicesOf(part), toWorld);
        }
    }

    /// <summary>A picture is a part of its texture, and lies over the mesh as a whole one would.</summary>
    private ReadOnlySpan<Vertex> Within(Rect uv, ReadOnlySpan<Vertex> corners)
    {
        if (pictured.Length != corners.Length)
            pictured = new Vertex[corners.Length];
        corners.CopyTo(pictured);
        foreach (ref var corner in pictured.AsSpan())
            corner.Uv = uv.position + corner.Uv * uv.size;
        return pictured;
    }
}
