using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

public sealed partial class DrawnFrame : DrawList
{
    private const int MaxMaskDepth = 4;

    /// <summary>In pixels.</summary>
    private const float Thinnest = 0.01f;

    private Corner[] corners = new Corner[4096];
    private ushort[] sourceIndices = new ushort[8192];
    private ushort[] indices = new ushort[8192];
    private Piece[] pieces = new Piece[1024];
    private SortEntry[] keys = new SortEntry[1024];
    private Batch[] batches = new Batch[64];
    private Footprint[] footprints = new Footprint[64];
    private (int First, int Last)[] chains = new (int, int)[64];
    private int cornerCount;
    private int sourceCount;
    private int indexCount;
    private int pieceCount;
    private int keyCount;
    private int batchCount;
    private int firstKey;

    private readonly List<DrawnMask> masks = [];
    private readonly Stack<(PixelBox Clip, int Mask)> surroundings = new();
    private (int X, int Bottom, int Top) maskShelf;
    private PixelBox window;
    private PixelBox clip;
    private int mask;

    private Camera? view;
    private Camera? camera;
    private Matrix4x4 toCamera;
    private Matrix4x4 toClipSpace;

    public override Camera? Camera => camera;

    private Matrix4x4 FlatOnWindow => Matrix4x4.CreateScale(2f / Width, 2f / Height, 0) * Matrix4x4.CreateTranslation(-1, -1, 0);

    /// <summary>Grows with each shape that is in sight.</summary>
    internal int SeenCount => pieceCount;

    /// <summary>Whether what is added now stands in the world's fog.</summary>
    internal bool IsInFog { get; set; }

    internal void Begin(int width, int height)
    {
        Clear();
        (Width, Height) = (Math.Max(1, width), Math.Max(1, height));
        Background = Color.black;
        window = new PixelBox(0, 0, Width, Height);
    }

    /// <summary>Forgets all shapes, and with them who drew them: nobody stays in memory because he was once seen.</summary>
    internal void Clear()
    {
        pieces.AsSpan(0, pieceCount).Clear();
        cornerCount = sourceCount = indexCount = pieceCount = keyCount = batchCount = firstKey = 0;
        masks.Clear();
        maskShelf = default;
    }

    /// <summary>Begins what one camera sees, or with none what lies flat on the window.</summary>
    internal void BeginView(Camera? viewer)
    {
        view = viewer;
        Unwind();
        if (viewer != null)
            Paint(viewer.Background);
    }

    internal override void LookThrough(Camera? viewer)
    {
        camera = viewer;
        toCamera = viewer?.View ?? default;
        toClipSpace = viewer == null ? FlatOnWindow : toCamera * viewer.Projection;
    }

    /// <summary>Sorts what was added since the beginning of the view and puts it into batches.</summary>
    internal void EndView()
    {
        if (surroundings.Count > 0)
        {
            Log.Error("A clip or a mask was pushed and never popped");
            Unwind();
        }
        keys.AsSpan(firstKey, keyCount - firstKey).Sort();
        for (; firstKey < keyCount; firstKey++)
            PutIntoBatch((int)(uint)keys[firstKey].Low);
    }

    /// <summary>Leaves all clips and masks, after something failed inside them.</summary>
    internal void Unwind()
    {
        surroundings.Clear();
        (clip, mask, IsInFog, Drawer) = (window, 0, false, null);
        LookThrough(view);
    }

    /// <summary>Writes the triangles down in the order in which they are drawn.</summary>
    internal void End()
    {
        for (var i = 0; i < masks.Count; i++)
        {
            var shape = masks[i];
            masks[i] = shape with { FirstIndex = CopyIndices(shape.FirstIndex, shape.IndexCount) };
        }
        for (var i = 0; i < batchCount; i++)
        {
            var first = indexCount;
            for (var at = chains[i].First; at >= 0; at = pieces[at].Next)
                CopyIndices(pieces[at].FirstIndex, pieces[at].IndexCount);
            batches[i] = batches[i] with { FirstIndex = first, IndexCount = indexCount - first };
        }
    }

    public override float DepthOf(Vector3 world) => camera?.SortAxis is { } axis
        ? Vector3.Dot(world - camera.Transform.Position, axis)
        : world.x * toCamera.M13 + world.y * toCamera.M23 + world.z * toCamera.M33 + toCamera.M43;

    public override void Add(
        SortKey key, Material material, Texture? texture, ReadOnlySpan<Vertex> vertices, ReadOnlySpan<ushort> indices, in Matrix4x4 toWorld)
    {
        if (indices.IsEmpty || clip.IsEmpty || texture is { IsDestroyed: true })
            return;
        var first = TakeCorners(vertices, toWorld, out var box);
        var shown = box.Intersect(clip);
        if (shown.IsEmpty)
        {
            cornerCount = first;
            return;
        }
        Colour(corners.AsSpan(first, vertices.Length), material);
        if (IsInFog)
            Veil(corners.AsSpan(first, vertices.Length), vertices, toWorld);

        Grow(ref pieces, pieceCount);
        ref var piece = ref pieces[pieceCount];
        piece.Material = material;
        piece.Source = Drawer;
        piece.Box = shown;
        piece.FirstIndex = TakeIndices(indices, first);
        piece.IndexCount = indices.Length;
        piece.State = StateOf(material, texture, first / PageSize, clip.Holds(box) ? window : clip);

        Grow(ref keys, keyCount);
        keys[keyCount++] = new SortEntry(key, material.RenderQueue, pieceCount++);
    }

    public override void PushClip(Rect area, in Matrix4x4 toWorld)
    {
        surroundings.Push((clip, mask));
        Span<Vertex> shape =
        [
            new(new Vector3(area.x, area.y), default, 0), new(new Vector3(area.x, area.yMax), default, 0),
            new(new Vector3(area.xMax, area.yMax), default, 0), new(new Vector3(area.xMax, area.y), default, 0),
        ];
        cornerCount = TakeCorners(shape, toWorld, out var box, rounded: true);
        clip = clip.Intersect(box);
    }

    public override void PopClip() => (clip, mask) = surroundings.Pop();

    public override void PushMask(Texture? texture, ReadOnlySpan<Vertex> vertices, ReadOnlySpan<ushort> indices, in Matrix4x4 toWorld)
    {
        surroundings.Push((clip, mask));
        var first = TakeCorners(vertices, toWorld, out var box);
        clip = clip.Intersect(box);
        if (clip.IsEmpty || DepthOf(mask) == MaxMaskDepth)
        {
            cornerCount = first;
            return;
        }
        var (x, y) = TakeMaskPlace(clip.Width, clip.Height);
        masks.Add(new DrawnMask(clip, x, y, mask, texture, first / PageSize, TakeIndices(indices, first), indices.Length));
        mask = masks.Count;
    }

    public override void PopMask() => PopClip();

    private int DepthOf(int number) => number == 0 ? 0 : DepthOf(masks[number - 1].Parent) + 1;

    private void Paint(Color background)
    {
        if (background.a <= 0)
            return;
        if (background.a >= 1 && pieceCount == 0)
        {
            Background = background;
            return;
        }
        var color = Vertex.Pack(background);
        ReadOnlySpan<Vertex> whole =
        [
            new(new Vector3(0, 0), default, color), new(new Vector3(0, Height), default, color),
            new(new Vector3(Width, Height), default, color), new(new Vector3(Width, 0), default, color),
        ];
        var ofView = toClipSpace;
        toClipSpace = FlatOnWindow;
        Add(new SortKey(int.MinValue, 0, 0), Material.Default, null, whole, [0, 1, 2, 0, 2, 3], Matrix4x4.Identity);
        toClipSpace = ofView;
    }

    /// <summary>Projects corners into the frame's own list and finds the pixels that they span.</summary>
    private int TakeCorners(ReadOnlySpan<Vertex> vertices, in Matrix4x4 toWorld, out PixelBox box, bool rounded = false)
    {
        if (vertices.Length > PageSize)
            throw new ArgumentException("A shape may have no more than 65,536 corners");
        if (cornerCount / PageSize != (cornerCount + vertices.Length - 1) / PageSize)
            cornerCount = (cornerCount / PageSize + 1) * PageSize;
        var first = cornerCount;
        cornerCount += vertices.Length;
        Grow(ref corners, cornerCount);

        var matrix = toWorld * toClipSpace;
        System.Numerics.Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        var beyond = 63;
        var isBehind = false;
        for (var i = 0; i < vertices.Length; i++)
        {
            ref readonly var vertex = ref vertices[i];
            ref var corner = ref corners[first + i];
            var place = System.Numerics.Vector4.Transform((System.Numerics.Vector3)vertex.Position, matrix);
            corner.Place = place;
            corner.Uv = vertex.Uv;
            corner.Color = vertex.Color;
            corner.Extra = vertex.Extra;
            corner.Fog = 0;
            beyond &= Camera.SidesBeyond(place);
            isBehind |= place.W <= 0;
            var point = new System.Numerics.Vector2(place.X, place.Y) / place.W;
            min = System.Numerics.Vector2.Min(min, point);
            max = System.Numerics.Vector2.Max(max, point);
        }
        box = beyond != 0 || vertices.IsEmpty ? default : isBehind ? window : ToPixels(min, max, rounded);
        return first;
    }

    private PixelBox ToPixels(System.Numerics.Vector2 min, System.Numerics.Vector2 max, bool rounded)
    {
        var half = new System.Numerics.Vector2(Width, Height) / 2;
        // What is shrunk to nothing or stands edge-on would only part others that could go out together.
        if (Math.Min((max.X - min.X) * half.X, (max.Y - min.Y) * half.Y) < Thinnest)
            return default;
        var low = System.Numerics.Vector2.Clamp((min + System.Numerics.Vector2.One) * half, System.Numerics.Vector2.Zero, half * 2);
        var high = System.Numerics.Vector2.Clamp((max + System.Numerics.Vector2.One) * half, System.Numerics.Vector2.Zero, half * 2);
        return rounded
            ? new PixelBox((int)(low.X + 0.5f), (int)(low.Y + 0.5f), (int)(high.X + 0.5f), (int)(high.Y + 0.5f))
            : new PixelBox((int)low.X, (int)low.Y, (int)MathF.Ceiling(high.X), (int)MathF.Ceiling(high.Y));
    }

    /// <summary>Works what the material says of each corner into the corners, so that more of them can share a batch.</summary>
    private static void Colour(Span<Corner> shape, Material material)
    {
        if (material.Color != Color.white)
            foreach (ref var corner in shape)
                corner.Color = Vertex.Multiply(corner.Color, material.Color);
        if (material.Effect == Effect.Glow)
            // Without alpha, premultiplied colour adds to what is there.
            foreach (ref var corner in shape)
                corner.Color &= 0xFFFFFF;
        else if (material.Effect == Effect.Scroll)
        {
            var window = material.GetVector("_MainTex_ST");
            var offset = material.GetVector("_Offset");
            foreach (ref var corner in shape)
                corner.Uv = corner.Uv * new System.Numerics.Vector2(window.x, window.y)
                    + new System.Numerics.Vector2(window.z + offset.x, -window.w - offset.y);
        }
    }

    private void Veil(Span<Corner> shape, ReadOnlySpan<Vertex> vertices, in Matrix4x4 toWorld)
    {
        var color = Vertex.Pack(DistanceFog.Color with { a = 1 }) & 0xFFFFFF;
        var matrix = toWorld * toCamera;
        for (var i = 0; i < shape.Length; i++)
        {
            System.Numerics.Vector3 place = vertices[i].Position;
            var distance = MathF.Abs(System.Numerics.Vector3.Transform(place, matrix).Z);
            shape[i].Fog = color | (uint)(DistanceFog.AmountAt(distance) * 255 + 0.5f) << 24;
        }
    }

    private DrawState StateOf(Material material, Texture? texture, int page, PixelBox cut)
    {
        var shader = Effects.ShaderOf(material.Effect);
        var second = shader == Effect.Wipe ? material.GetTexture("_SubTex").OrNull() : null;
        return new DrawState(shader, Effects.SettingOf(material), texture, second, cut, mask, page);
    }

    private int TakeIndices(ReadOnlySpan<ushort> shape, int firstCorner)
    {
        var first = sourceCount;
        sourceCount += shape.Length;
        Grow(ref sourceIndices, sourceCount);
        var inPage = firstCorner % PageSize;
        for (var i = 0; i < shape.Length; i++)
            sourceIndices[first + i] = (ushort)(shape[i] + inPage);
        return first;
    }

    private int CopyIndices(int from, int count)
    {
        var first = indexCount;
        indexCount += count;
        Grow(ref indices, indexCount);
        sourceIndices.AsSpan(from, count).CopyTo(indices.AsSpan(first));
        return first;
    }

    /// <summary>Masks stand side by side on shelves, one above the other, as wide as the window.</summary>
    private (int X, int Y) TakeMaskPlace(int width, int height)
    {
        if (maskShelf.X + width > Width)
            maskShelf = (0, maskShelf.Top, maskShelf.Top);
        var place = (maskShelf.X, maskShelf.Bottom);
        maskShelf = (maskShelf.X + width, maskShelf.Bottom, Math.Max(maskShelf.Top, maskShelf.Bottom + height));
        return place;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static void Grow<T>(ref T[] list, int needed)
    {
        if (needed >= list.Length)
            Array.Resize(ref list, Math.Max(needed + 1, list.Length * 2));
    }
}
