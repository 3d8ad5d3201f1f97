namespace Engine;

/// <summary>What surrounds the letters. A colour without alpha stands for nothing.</summary>
internal readonly record struct TextLook(Color Outline, float OutlineWidth, Color Shadow, Vector2 ShadowOffset, float ShadowSoftness);

/// <summary>
/// Turns placed letters into shapes: first all shadows, then all outlines, then the letters, so that no outline covers its neighbour.
/// </summary>
internal readonly struct TextPainter(TextBlock text, Font font, ShapeMesh mesh, int visible)
{
    private const float BoldReach = 0.14f;
    private const float Slant = 0.2f;

    /// <summary>A line below the letters, as parts of their size.</summary>
    private const float LineDepth = 0.12f;
    private const float LineThickness = 0.07f;

    public Color Color { get; init; }

    public CornerColors? Gradient { get; init; }

    public void Paint(TextLook look)
    {
        var shape = mesh.Begin(font.Texture);
        var reach = look.Outline.a > 0 ? look.OutlineWidth : 0;
        if (look.Shadow.a > 0)
            PaintLetters(shape, look.Shadow, look.ShadowOffset, reach, look.ShadowSoftness);
        if (reach > 0)
            PaintLetters(shape, look.Outline, Vector2.zero, reach, 0);
        PaintLetters(shape, null, Vector2.zero, 0, 0);
        PaintIcons();
    }

    /// <summary>One layer of all letters: in one colour, or without it in their own.</summary>
    private void PaintLetters(Shape shape, Color? color, Vector2 offset, float reach, float softness)
    {
        var letters = text.Letters;
        for (var i = 0; i < letters.Length && i < visible; i++)
        {
            ref readonly var letter = ref letters[i];
            if (letter.Line < 0 || letter.Icon != null)
                continue;
            var fill = (color ?? letter.Color) is { } other ? other.WithAlpha(other.a * Color.a) : Color;
            var size = letter.Size * text.Scale;
            var pen = new Vector2(letter.X, letter.Baseline) + offset * size;
            var glyph = font.GlyphOf(letter.Code);
            if (glyph.Width > 0)
            {
                var isBold = (letter.Look & LetterLook.Bold) != 0;
                var extra = Effects.Lettering(MathF.Min(1, reach + (isBold ? BoldReach : 0)), softness);
                var slant = (letter.Look & LetterLook.Italic) != 0 ? Slant : 0;
                AddGlyph(shape, glyph, pen, size, slant, fill, color == null ? Gradient : null, extra);
            }
            if ((letter.Look & LetterLook.Underlined) != 0)
                AddLine(shape, pen, letter.Width, size, reach, fill);
        }
    }

    private void AddGlyph(
        Shape shape, in Glyph glyph, Vector2 pen, float size, float slant, Color fill, CornerColors? gradient, Vector4 extra)
    {
        var data = font.Data;
        var unit = size / data.Size;
        float left = pen.x + glyph.Left * size, top = pen.y + glyph.Top * size;
        float right = left + glyph.Width * unit, bottom = top - glyph.Height * unit;
        float u = glyph.X / (float)data.AtlasWidth, v = glyph.Y / (float)data.AtlasHeight;
        float uEnd = u + glyph.Width / (float)data.AtlasWidth, vEnd = v + glyph.Height / (float)data.AtlasHeight;
        var first = Corner(left, bottom, u, vEnd, 0);
        Corner(left, top, u, v, 0);
        Corner(right, top, uEnd, v, 1);
        Corner(right, bottom, uEnd, vEnd, 1);
        shape.AddTriangle(first, first + 1, first + 2);
        shape.AddTriangle(first, first + 2, first + 3);

        int Corner(float x, float y, float atU, float atV, float across)
        {
            var color = gradient is { } colors ? fill * colors.At(across, (y - pen.y) / (data.CapHeight * size)) : fill;
            return shape.AddCorner(new Vertex(new Vector3(x + (y - pen.y) * slant, y), new Vector2(atU, atV), Vertex.Pack(color), extra));
        }
    }

    /// <summary>The line is the inside of a letter that is solid there, stretched.</summary>
    private void AddLine(Shape shape, Vector2 pen, float width, float size, float reach, Color fill)
    {
        var data = font.Data;
        if (!data.TryGet('_', out var bar))
            return;
        float around = reach / 8 * size, middleLine = pen.y - LineDepth * size, half = LineThickness * size / 2 + around;
        var place = Rect.MinMax(pen.x - around, middleLine - half, pen.x + width + around, middleLine + half);
        var middle = new Vector2((bar.X + bar.Width / 2f) / data.AtlasWidth, (bar.Y + bar.Height / 2f) / data.AtlasHeight);
        var extra = Effects.Lettering(1);
        var color = Vertex.Pack(fill);
        var first = shape.AddCorner(new Vertex(new Vector3(place.xMin, place.yMin), middle, color, extra));
        shape.AddCorner(new Vertex(new Vector3(place.xMin, place.yMax), middle, color, extra));
        shape.AddCorner(new Vertex(new Vector3(place.xMax, place.yMax), middle, color, extra));
        shape.AddCorner(new Vertex(new Vector3(place.xMax, place.yMin), middle, color, extra));
        shape.AddTriangle(first, first + 1, first + 2);
        shape.AddTriangle(first, first + 2, first + 3);
    }

    private void PaintIcons()
    {
        var letters = text.Letters;
        for (var i = 0; i < letters.Length && i < visible; i++)
        {
            ref readonly var letter = ref letters[i];
            if (letter.Line < 0 || letter.Icon is not { IsDestroyed: false } icon)
                continue;
            var size = letter.Size * text.Scale;
            var height = size * TextBlock.IconSize;
            var place = new Rect(letter.X + size * TextBlock.IconRoom, letter.Baseline + (font.Data.CapHeight * size - height) / 2,
                letter.Width - size * TextBlock.IconRoom * 2, height);
            mesh.Begin(icon.Texture, Material.Default).AddSprite(icon, place, Vertex.Pack(Color.white.WithAlpha(Color.a)));
        }
    }
}
