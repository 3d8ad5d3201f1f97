namespace Engine;

public sealed partial class ParticleSystem
{
    private static readonly Material Glow = new(Engine.Effect.Glow) { Name = "Glow" };
    private static Sprite? dot;

    private readonly Shape shape = new();
    private string[]? pictureNames;
    private Sprite?[] pictures = [];

    public override Bounds Bounds
    {
        get
        {
            if (Count == 0)
                return new Bounds(Transform.Position, Transform.Position);
            var (min, max) = (particles[0].Position, particles[0].Position);
            foreach (ref var particle in Particles)
            {
                var reach = new Vector3(particle.Size, particle.Size) * 0.71f;
                (min, max) = (Vector3.Min(min, particle.Position - reach), Vector3.Max(max, particle.Position + reach));
            }
            return Effect.InWorld ? new Bounds(min, max) : new Bounds(min, max).Transform(Transform.LocalToWorld);
        }
    }

    protected internal override void Draw(DrawList list)
    {
        if (Count == 0)
            return;
        FindPictures();
        for (var i = 0; i < pictures.Length; i++)
        {
            if (!pictures[i].Exists())
                continue;
            var texture = pictures[i]!.Texture;
            // Pictures of one sheet go together.
            if (Array.FindIndex(pictures, picture => picture?.Texture == texture) == i)
                DrawSheet(list, texture);
        }
    }

    private void DrawSheet(DrawList list, Texture texture)
    {
        const int most = ushort.MaxValue / 4;
        shape.Clear();
        var added = 0;
        foreach (ref var particle in Particles)
        {
            var picture = pictures[particle.Seed % (uint)pictures.Length];
            if (picture?.Texture != texture)
                continue;
            Add(ref particle, picture);
            if (++added % most == 0)
                Flush(list, texture);
        }
        Flush(list, texture);
    }

    private void Flush(DrawList list, Texture texture)
    {
        if (shape.Indices.Length > 0)
            list.Add(
                KeyFor(list), Effect.Glows && Material == Material.Default ? Glow : Material, texture, shape.Vertices, shape.Indices,
                Effect.InWorld ? System.Numerics.Matrix4x4.Identity : Transform.LocalToWorld);
        shape.Clear();
    }

    private void Add(ref Particle particle, Sprite picture)
    {
        var share = particle.Age / particle.Life;
        var size = particle.Size * (Effect.SizeOverLife?.At(share) ?? 1);
        var color = particle.Color;
        if (Effect.ColorOverLife is { } colors)
            color *= colors.ColorAt(share);
        if (Effect.AlphaOverLife is { } alphas)
            color.a *= alphas.At(share);
        if (size <= 0 || color.a <= 0)
            return;
        var (sin, cos) = MathF.SinCos(particle.Rotation / Maths.Degrees);
        // The longer side has the particle's size; half the way from the middle to the corner.
        var unit = size / MathF.Max(picture.PixelSize.x, picture.PixelSize.y);
        var drawn = picture.Drawn;
        var (left, bottom) = ((drawn.x - picture.PixelSize.x / 2) * unit, (drawn.y - picture.PixelSize.y / 2) * unit);
        var (right, top) = (left + drawn.width * unit, bottom + drawn.height * unit);
        var packed = Vertex.Pack(color);
        var uv = picture.Uv;
        var first = shape.AddCorner(Corner(particle.Position, left, bottom, uv.x, uv.yMax));
        shape.AddCorner(Corner(particle.Position, left, top, uv.x, uv.y));
        shape.AddCorner(Corner(particle.Position, right, top, uv.xMax, uv.y));
        shape.AddCorner(Corner(particle.Position, right, bottom, uv.xMax, uv.yMax));
        shape.AddTriangle(first, first + 1, first + 2);
        shape.AddTriangle(first, first + 2, first + 3);

        Vertex Corner(Vector3 middle, float x, float y, float u, float v) =>
            new(new Vector3(middle.x + x * cos - y * sin, middle.y + x * sin + y * cos, middle.z), new Vector2(u, v), packed);
    }

    private void FindPictures()
    {
        if (pictureNames == Effect.Pictures)
            return;
        pictureNames = Effect.Pictures;
        pictures = pictureNames.Length == 0 ? [Dot] : [.. pictureNames.Select(static name => Clip.FindSprite(name) ?? Dot)];
    }

    /// <summary>A soft round spot for effects that name no picture.</summary>
    private static Sprite Dot
    {
        get
        {
            if (dot != null)
                return dot;
            const int size = 32;
            var pixels = new byte[size * size * 4];
            for (var i = 0; i < size * size; i++)
            {
                var (x, y) = ((i % size + 0.5f) / size * 2 - 1, (i / size + 0.5f) / size * 2 - 1);
                var light = Maths.SmoothStep(0, 1, 1 - MathF.Sqrt(x * x + y * y));
                pixels.AsSpan(i * 4, 4).Fill((byte)(light * 255));
            }
            // It outlives the window that draws it first.
            return dot = new Sprite(new Texture(size, size, pixels) { Name = "Dot", KeepsPixels = true }, new Rect(0, 0, 1, 1), new Vector2(size, size));
        }
    }
}
