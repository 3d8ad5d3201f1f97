using System.Numerics;

namespace Engine;

/// <summary>
/// The shapes of a graphic in its own space, kept until the graphic changes: one for each texture that it needs, in the order of covering.
/// </summary>
public sealed class ShapeMesh
{
    private static Vertex[] tinted = new Vertex[256];
    private readonly List<Part> parts = [];
    private int count;

    public int PartCount => count;

    public bool IsEmpty
    {
        get
        {
            for (var i = 0; i < count; i++)
                if (!parts[i].Shape.Indices.IsEmpty)
                    return false;
            return true;
        }
    }

    public void Clear()
    {
        for (var i = 0; i < count; i++)
            parts[i].Shape.Clear();
        count = 0;
    }

    /// <summary>The shape to fill for a texture; with a material of its own, if one is given, instead of the graphic's.</summary>
    public Shape Begin(Texture? texture, Material? material = null)
    {
        if (count > 0 && parts[count - 1] is var last && last.Texture == texture && last.Material == material)
            return last.Shape;
        if (count == parts.Count)
            parts.Add(new Part());
        var part = parts[count++];
        (part.Texture, part.Material) = (texture, material);
        return part.Shape;
    }

    public Shape this[int part] => parts[part].Shape;

    public void Draw(DrawList list, SortKey key, Material material, in Matrix4x4 toWorld, Color tint)
    {
        for (var i = 0; i < count; i++)
        {
            var part = parts[i];
            if (!part.Shape.Indices.IsEmpty)
                list.Add(key, part.Material ?? material, part.Texture, Tint(part.Shape.Vertices, tint), part.Shape.Indices, toWorld);
        }
    }

    /// <summary>Hands the shape to a mask, which takes one texture.</summary>
    internal void PushMask(DrawList list, in Matrix4x4 toWorld)
    {
        if (count == 0)
            list.PushMask(null, [], [], toWorld);
        else
            list.PushMask(parts[0].Texture, parts[0].Shape.Vertices, parts[0].Shape.Indices, toWorld);
    }

    /// <summary>Fades and transitions change every frame; they colour a copy, so that the shape need not be made again.</summary>
    private static ReadOnlySpan<Vertex> Tint(ReadOnlySpan<Vertex> vertices, Color tint)
    {
        if (tint == Color.white)
            return vertices;
        if (tinted.Length < vertices.Length)
            tinted = new Vertex[vertices.Length * 2];
        var copy = tinted.AsSpan(0, vertices.Length);
        vertices.CopyTo(copy);
        foreach (ref var vertex in copy)
            vertex.Color = Vertex.Multiply(vertex.Color, tint);
        return copy;
    }

    private sealed class Part
    {
        public Shape Shape { get; } = new();

        public Texture? Texture { get; set; }

        public Material? Material { get; set; }
    }
}

/// <summary>Beside a graphic, it may bend or colour the finished shapes.</summary>
public interface IMeshModifier
{
    void ModifyMesh(ShapeMesh mesh);
}
