using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A corner as the graphics card gets it, already projected.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Corner
{
    public System.Numerics.Vector4 Place;
    public System.Numerics.Vector2 Uv;
    public uint Color;
    public System.Numerics.Vector4 Extra;

    /// <summary>Not premultiplied: its alpha is how much of the picture the fog covers.</summary>
    public uint Fog;
}

/// <summary>Everything that must be the same for two drawings to go to the graphics card together.</summary>
public readonly record struct DrawState(
    Effect Shader, Vector4 Setting, Texture? Texture, Texture? SecondTexture, PixelBox Clip, int Mask, int Page);

/// <summary>A run of triangles that is drawn with one call.</summary>
public readonly record struct Batch(DrawState State, int FirstIndex, int IndexCount);

/// <summary>
/// A shape that cuts others: it is painted into a rectangle of its own beside the window, from where they read it.
/// The first batch belongs to the outermost shape around it.
/// </summary>
public readonly record struct DrawnMask(PixelBox Box, int X, int Y, int Parent, Texture? Texture, int Page, int FirstIndex, int IndexCount);

/// <summary>One shape on the window, for those who want to know what can be seen where.</summary>
/// <param name="Source">The renderer or graphic that drew it, which may be gone by now; null for a camera's background.</param>
/// <param name="Opacity">How much its colour hides of what lies below, from 0 to 1. Light that is added hides nothing.</param>
public readonly record struct DrawnShape(PixelBox Box, Material Material, Texture? Texture, Component? Source, float Opacity);

/// <summary>What a frame looks like: corners, triangles and the calls that draw them, in the order of covering. Reused each frame.</summary>
public sealed partial class DrawnFrame
{
    /// <summary>Corners come in pages, because a triangle names its corners by 16 bits.</summary>
    public const int PageSize = 65536;

    public int Width { get; private set; }

    public int Height { get; private set; }

    public Color Background { get; private set; }

    public ReadOnlySpan<Corner> Corners => corners.AsSpan(0, cornerCount);

    public ReadOnlySpan<ushort> Indices => indices.AsSpan(0, indexCount);

    public ReadOnlySpan<Batch> Batches => batches.AsSpan(0, batchCount);

    public ReadOnlySpan<DrawnMask> Masks => CollectionsMarshal.AsSpan(masks);

    /// <summary>The size that a picture must have to hold all masks.</summary>
    public (int Width, int Height) MaskArea => (Width, maskShelf.Top);

    /// <summary>All shapes in the order of covering, the last one on top.</summary>
    public IEnumerable<DrawnShape> Shapes
    {
        get
        {
            for (var i = 0; i < keyCount; i++)
            {
                var piece = pieces[(int)(uint)keys[i].Low];
                yield return new DrawnShape(piece.Box, piece.Material, piece.State.Texture, piece.Source, OpacityOf(piece));
            }
        }
    }

    /// <summary>The shapes whose outline boxes hold a pixel, the one on top first.</summary>
    public IEnumerable<DrawnShape> ShapesAt(Vector2 pixel) => Shapes.Where(shape => shape.Box.Holds(pixel)).Reverse();

    /// <summary>That of its densest corner.</summary>
    private float OpacityOf(in Piece piece)
    {
        var most = 0u;
        foreach (var index in sourceIndices.AsSpan(piece.FirstIndex, piece.IndexCount))
            most = Math.Max(most, corners[piece.State.Page * PageSize + index].Color >> 24);
        return most / 255f;
    }
}
