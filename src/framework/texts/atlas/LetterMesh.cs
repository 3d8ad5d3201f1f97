/// <summary>
/// Builds the mesh of a text: one rectangle for each letter, and one for each picture between them. Its lists are kept, so that a text that
/// changes often makes little garbage.
/// </summary>
internal sealed class LetterMesh
{
    private const float KeptColor = 0.98f;

    private readonly List<Vector3> corners = [];
    private readonly List<Vector2> places = [];
    private readonly List<int> triangles = [];
    private readonly List<(int Corner, Material Material)> pictures = [];

    public int LetterCount => corners.Count / 4 - pictures.Count;

    public void Clear()
    {
        corners.Clear();
        places.Clear();
        pictures.Clear();
    }

    /// <param name="pen">Where the line has come to, at its top.</param>
    /// <param name="unit">What one unit of the font measures, across and down.</param>
    public void AddLetter(Glyph glyph, Vector2 pen, Vector2 unit)
    {
        var (left, top) = (pen.x + glyph.pixelOffsetX * unit.x, pen.y - glyph.pixelOffsetY * unit.y);
        Add(Rect.MinMax(left, top - glyph.pixelHeight * unit.y, left + glyph.pixelWidth * unit.x, top),
            Rect.MinMax(glyph.u0, 1 - glyph.v1, glyph.u1, 1 - glyph.v0));
    }

    /// <summary>Pictures come last, when all letters are there.</summary>
    /// <param name="em">What the size of the letters measures, across and up.</param>
    public void AddPicture(IconChart.IconInfo icon, Vector2 middle, Vector2 em)
    {
        if (PictureOf(icon) is not { } picture)
            return;
        var material = (icon.spriteMat ?? icon.material ?? Material.Default).Clone();
        material.Texture = picture.Texture;
        var size = em * (Vector2)icon.scale * new Vector2(picture.PixelSize.x / picture.PixelSize.y, 1);
        middle += em * (Vector2)icon.offset;
        pictures.Add((corners.Count, material));
        var uv = picture.Uv;
        Add(new Rect(middle.x - size.x / 2, middle.y - size.y / 2, size.x, size.y), Rect.MinMax(uv.x, 1 - uv.yMax, uv.xMax, 1 - uv.y));
    }

    public void Move(Vector2 way)
    {
        for (var i = 0; i < corners.Count; i++)
            corners[i] += (Vector3)way;
    }

    /// <summary>Around letters and pictures.</summary>
    public Bounds Bounds => Bounds.Around(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(corners));

    /// <summary>The first part are the letters; each picture is a part with a material of its own.</summary>
    public void Apply(MeshRenderer renderer, Material letters)
    {
        var mesh = renderer.Mesh!;
        mesh.Clear();
        mesh.Extra = Effects.Lettering();
        (mesh.Vertices, mesh.Uv) = ([.. corners], [.. places]);
        mesh.PartCount = 1 + pictures.Count;
        SetPart(mesh, 0, 0, LetterCount);
        for (var i = 0; i < pictures.Count; i++)
            SetPart(mesh, i + 1, pictures[i].Corner, 1);
        renderer.Materials = [letters, .. pictures.Select(static picture => picture.Material)];
    }

    /// <summary>Pictures that have a colour of their own keep it.</summary>
    public void FadePictures(float alpha)
    {
        foreach (var (_, material) in pictures)
            if (material.Color is { r: > KeptColor, g: > KeptColor, b: > KeptColor })
                material.Color = Color.white.WithAlpha(alpha);
    }

    private static Sprite? PictureOf(IconChart.IconInfo icon) => icon.sprite.OrNull()
        ?? (icon.texture is { } texture ? new Sprite(texture, new Rect(0, 0, 1, 1), new Vector2(texture.Width, texture.Height)) : null);

    private void Add(Rect place, Rect uv)
    {
        corners.AddRange([new(place.x, place.y), new(place.x, place.yMax), new(place.xMax, place.y), new(place.xMax, place.yMax)]);
        places.AddRange([new(uv.x, uv.y), new(uv.x, uv.yMax), new(uv.xMax, uv.y), new(uv.xMax, uv.yMax)]);
    }

    private void SetPart(Mesh mesh, int part, int corner, int count)
    {
        triangles.Clear();
        for (var end = corner + count * 4; corner < end; corner += 4)
            triangles.AddRange([corner + 2, corner + 1, corner, corner + 3, corner + 1, corner + 2]);
        mesh.SetTriangles(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(triangles), part);
    }
}
