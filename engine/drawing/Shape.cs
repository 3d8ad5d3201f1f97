namespace Engine;

/// <summary>How a picture fills a rectangle.</summary>
public enum SpriteFill
{
    /// <summary>Stretched as a whole.</summary>
    Plain,

    /// <summary>In nine slices: what lies within the picture's borders keeps its size.</summary>
    Sliced,

    /// <summary>In nine slices whose middle repeats instead of stretching.</summary>
    Tiled,
}

/// <summary>
/// Corners and triangles under construction. Whoever draws keeps one and fills it again, so that drawing makes no garbage.
/// All that it adds carries its place within the whole shape in <see cref="Vertex.Extra"/>, which some effects need.
/// </summary>
public sealed class Shape
{
    private Vertex[] vertices = new Vertex[4];
    private ushort[] indices = new ushort[6];
    private int vertexCount;
    private int indexCount;

    public Span<Vertex> Vertices => vertices.AsSpan(0, vertexCount);

    public ReadOnlySpan<ushort> Indices => indices.AsSpan(0, indexCount);

    public void Clear() => vertexCount = indexCount = 0;

    /// <summary>Adds a corner and returns its number for <see cref="AddTriangle"/>.</summary>
    public int AddCorner(in Vertex corner)
    {
        if (vertexCount == vertices.Length)
            Array.Resize(ref vertices, vertexCount * 2);
        vertices[vertexCount] = corner;
        return vertexCount++;
    }

    public void AddTriangle(int a, int b, int c)
    {
        if (indexCount + 3 > indices.Length)
            Array.Resize(ref indices, indices.Length * 2);
        indices[indexCount++] = (ushort)a;
        indices[indexCount++] = (ushort)b;
        indices[indexCount++] = (ushort)c;
    }

    /// <summary>Adds a rectangle. Texture coordinates count from the top, so <paramref name="uv"/> begins at the upper left.</summary>
    public void AddQuad(Rect place, Rect uv, uint color) => AddQuad(place, uv, color, place);

    /// <summary>Adds a rectangle that is a part of a greater shape.</summary>
    public void AddQuad(Rect place, Rect uv, uint color, Rect whole)
    {
        var first = vertexCount;
        AddCorner(Corner(place.x, place.y, uv.x, uv.yMax));
        AddCorner(Corner(place.x, place.yMax, uv.x, uv.y));
        AddCorner(Corner(place.xMax, place.yMax, uv.xMax, uv.y));
        AddCorner(Corner(place.xMax, place.y, uv.xMax, uv.yMax));
        AddTriangle(first, first + 1, first + 2);
        AddTriangle(first, first + 2, first + 3);

        Vertex Corner(float x, float y, float u, float v) =>
            new(new Vector3(x, y), new Vector2(u, v), color, Effects.Within(whole, x, y));
    }

    /// <summary>Adds a picture. <paramref name="unitsPerPixel"/> says how large borders and tiles are, where the fill has any.</summary>
    public void AddSprite(
        Sprite sprite, Rect place, uint color, SpriteFill fill = SpriteFill.Plain, float unitsPerPixel = 0.01f, bool withMiddle = true)
    {
        if (fill == SpriteFill.Plain || fill == SpriteFill.Sliced && sprite.Border == Vector4.zero)
            AddWhole(sprite, place, color);
        else
            AddSlices(sprite, place, color, fill, unitsPerPixel, withMiddle);
    }

    private void AddSlices(Sprite sprite, Rect place, uint color, SpriteFill fill, float unitsPerPixel, bool withMiddle)
    {
        var border = sprite.Border;
        // Borders that don't fit shrink together.
        var shrink = MathF.Min(1, MathF.Min(
            place.width / MathF.Max(1e-6f, (border.x + border.z) * unitsPerPixel),
            place.height / MathF.Max(1e-6f, (border.y + border.w) * unitsPerPixel)));
        var scale = unitsPerPixel * shrink;
        // A shadow that reaches out of the picture belongs to the borders.
        Vector2 before = Vector2.Min(sprite.Drawn.position, Vector2.zero);
        Vector2 after = Vector2.Max(sprite.Drawn.position + sprite.Drawn.size - sprite.PixelSize, Vector2.zero);
        var (left, right) = Middle(border.x, sprite.PixelSize.x - border.z);
        var (bottom, top) = Middle(border.y, sprite.PixelSize.y - border.w);
        ReadOnlySpan<float> pixelX = [before.x, left, right, sprite.PixelSize.x + after.x];
        ReadOnlySpan<float> pixelY = [before.y, bottom, top, sprite.PixelSize.y + after.y];
        ReadOnlySpan<float> x = [place.x + before.x * scale, place.x + border.x * scale, place.xMax - border.z * scale, place.xMax + after.x * scale];
        ReadOnlySpan<float> y = [place.y + before.y * scale, place.y + border.y * scale, place.yMax - border.w * scale, place.yMax + after.y * scale];
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                if (row == 1 && column == 1 && !withMiddle)
                    continue;
                var pixels = Rect.MinMax(pixelX[column], pixelY[row], pixelX[column + 1], pixelY[row + 1]);
                var part = Rect.MinMax(x[column], y[row], x[column + 1], y[row + 1]);
                if (pixels.width <= 0 || pixels.height <= 0 || part.width <= 0 || part.height <= 0)
                    continue;
                if (fill == SpriteFill.Tiled)
                    AddTiles(
                        sprite, part, color, pixels, place, column == 1 ? pixels.width * scale : part.width, row == 1 ? pixels.height * scale : part.height);
                else
                    AddPart(sprite, part, color, pixels, place);
            }
    }

    /// <summary>Borders may meet; then the pixel between them is what stretches.</summary>
    private static (float From, float To) Middle(float from, float to) =>
        to - from >= 1 ? (from, to) : ((from + to - 1) / 2, (from + to + 1) / 2);

    private void AddTiles(Sprite sprite, Rect part, uint color, Rect pixels, Rect whole, float width, float height)
    {
        // Behind its upper edge a repeating texture goes on with the lower one, which would show as a line.
        var rim = sprite.Texture.Repeats ? 1 : 0;
        for (var y = part.y; y < part.yMax - height * 0.001f; y += height)
            for (var x = part.x; x < part.xMax - width * 0.001f; x += width)
            {
                var tile = Rect.MinMax(x, y, MathF.Min(x + width, part.xMax), MathF.Min(y + height, part.yMax));
                var shown = Rect.MinMax(
                    pixels.x, pixels.y + (tile.y == part.y ? rim : 0),
                    pixels.x + pixels.width * tile.width / width, pixels.y + pixels.height * tile.height / height - (tile.yMax == part.yMax ? rim : 0));
                AddPart(sprite, tile, color, shown, whole);
            }
    }

    /// <summary>Adds all that is drawn of a picture, also what reaches out of it.</summary>
    private void AddWhole(Sprite sprite, Rect place, uint color)
    {
        var scale = new Vector2(place.width / sprite.PixelSize.x, place.height / sprite.PixelSize.y);
        Vector2 from = place.position + sprite.Drawn.position * scale, size = sprite.Drawn.size * scale;
        AddPart(sprite, new Rect(from.x, from.y, size.x, size.y), color, sprite.Drawn, place);
    }

    /// <summary>Adds the pixels of a part of the whole picture, less the rim that was trimmed away.</summary>
    private void AddPart(Sprite sprite, Rect place, uint color, Rect pixels, Rect whole)
    {
        var drawn = sprite.Drawn.Intersect(pixels);
        if (drawn.width <= 0 || drawn.height <= 0)
            return;
        float scaleX = place.width / pixels.width, scaleY = place.height / pixels.height;
        float uvX = sprite.Uv.width / sprite.Drawn.width, uvY = sprite.Uv.height / sprite.Drawn.height;
        float left = place.x + (drawn.x - pixels.x) * scaleX, bottom = place.y + (drawn.y - pixels.y) * scaleY;
        float u = sprite.Uv.x + (drawn.x - sprite.Drawn.x) * uvX, v = sprite.Uv.y + (sprite.Drawn.yMax - drawn.yMax) * uvY;
        AddQuad(
            new Rect(left, bottom, drawn.width * scaleX, drawn.height * scaleY), new Rect(u, v, drawn.width * uvX, drawn.height * uvY), color, whole);
    }
}
