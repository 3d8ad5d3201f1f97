/// <summary>Builds the mesh of a text: a part with all letters, and one for each picture between them.</summary>
internal sealed class LetterMesh
{
    private const float KeptColor = 0.98f;

    private readonly QuadMesh cells = new();
    private readonly List<Material> pictures = [];

    /// <summary>Around letters and pictures.</summary>
    public Bounds Bounds => cells.Bounds;

    public void Clear()
    {
        cells.Clear();
        pictures.Clear();
    }

    /// <param name="pen">Where the line has come to, at its top.</param>
    /// <param name="unit">What one unit of the font measures, across and down.</param>
    public void AddLetter(Glyph glyph, Vector2 pen, Vector2 unit)
    {
        var (left, top) = (pen.x + glyph.pixelOffsetX * unit.x, pen.y - glyph.pixelOffsetY * unit.y);
        Add(0, Rect.MinMax(left, top - glyph.pixelHeight * unit.y, left + glyph.pixelWidth * unit.x, top),
            Rect.MinMax(glyph.u0, 1 - glyph.v1, glyph.u1, 1 - glyph.v0));
    }

    /// <param name="em">What the size of the letters measures, across and up.</param>
    public void AddPicture(IconChart.IconInfo icon, Vector2 middle, Vector2 em)
    {
        if (PictureOf(icon) is not { } picture)
            return;
        var material = (icon.spriteMat ?? icon.material ?? Material.Default).Clone();
        material.Texture = picture.Texture;
        pictures.Add(material);
        var size = em * (Vector2)icon.scale * new Vector2(picture.PixelSize.x / picture.PixelSize.y, 1);
        middle += em * (Vector2)icon.offset;
        var uv = picture.Uv;
        Add(pictures.Count, new Rect(middle.x - size.x / 2, middle.y - size.y / 2, size.x, size.y), Rect.MinMax(uv.x, 1 - uv.yMax, uv.xMax, 1 - uv.y));
    }

    public void Move(Vector2 way) => cells.Move(way);

    public void Apply(MeshRenderer renderer, Material letters)
    {
        renderer.Mesh!.Extra = Effects.Lettering();
        cells.Apply(renderer.Mesh);
        renderer.Materials = [letters, .. pictures];
    }

    /// <summary>Pictures that have a colour of their own keep it.</summary>
    public void FadePictures(float alpha)
    {
        foreach (var material in pictures)
            if (material.Color is { r: > KeptColor, g: > KeptColor, b: > KeptColor })
                material.Color = Color.white.WithAlpha(alpha);
    }

    private static Sprite? PictureOf(IconChart.IconInfo icon) => icon.sprite.OrNull()
        ?? (icon.texture is { } texture ? new Sprite(texture, new Rect(0, 0, 1, 1), new Vector2(texture.Width, texture.Height)) : null);

    private void Add(int part, Rect place, Rect uv) => cells.Add(
        part,
        [new(place.x, place.y), new(place.xMax, place.y), new(place.x, place.yMax), new(place.xMax, place.yMax)],
        [new(uv.x, uv.y), new(uv.xMax, uv.y), new(uv.x, uv.yMax), new(uv.xMax, uv.yMax)],
        Color.white);
}
