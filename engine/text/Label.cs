namespace Engine;

public enum TextOverflow
{
    /// <summary>Goes on beyond the rectangle.</summary>
    Overflow,

    /// <summary>Lines and letters that have no room are left out.</summary>
    Truncate,

    /// <summary>As before, with dots at the end.</summary>
    Ellipsis,
}

/// <summary>
/// A text, plain or with tags (see <see cref="IsRich"/>). Outline and shadow come from the label itself or, where it sets none, from its
/// material: "_OutlineColor", "_OutlineWidth", "_ShadowColor", "_ShadowOffset", "_ShadowSoftness". So a look can be shared and swapped.
/// </summary>
public class Label : Graphic
{
    private readonly TextBlock block = new();
    private bool isParsed;
    private Rect? placedIn;
    private Vector2? preferred;
    private float preferredFor;

    /// <summary>Texts reach beyond what they seem to cover, so they take no touches unless they are told to.</summary>
    public Label() => RaycastTarget = false;

    [Stored("text")]
    public string Text { get; set => Change(ref field, value ?? ""); } = "";

    [Stored("font")]
    public Font? Font { get; set => Change(ref field, value); }

    [Stored("size")]
    public float FontSize { get; set => Change(ref field, value); } = 24;

    [Stored("align")]
    public Alignment Alignment { get; set => Change(ref field, value); } = Alignment.MiddleCenter;

    /// <summary>Reads tags: color=#rrggbbaa, b, i, u, size=40, size=72%, sprite name=x, link=x, br, and [[x]] for a picture.</summary>
    [Stored("rich")]
    public bool IsRich { get; set => Change(ref field, value); } = true;

    [Stored("wrap")]
    public bool Wraps { get; set => Change(ref field, value); } = true;

    /// <summary>Makes the lines about equally long.</summary>
    [Stored("balance")]
    public bool IsBalanced { get; set => Change(ref field, value); }

    [Stored("overflow")]
    public TextOverflow Overflow { get; set => Change(ref field, value); }

    /// <summary>Distance of the lines, 1 being the font's own.</summary>
    [Stored("lineSpacing")]
    public float LineSpacing { get; set => Change(ref field, value); } = 1;

    /// <summary>What is put between letters, as a part of their size.</summary>
    [Stored("letterSpacing")]
    public float LetterSpacing { get; set => Change(ref field, value); }

    /// <summary>Picks the greatest size, from the least to the greatest allowed one, at which the text fits its rectangle.</summary>
    [Stored("fit")]
    public bool BestFit { get; set => Change(ref field, value); }

    [Stored("minSize")]
    public float MinSize { get; set => Change(ref field, value); } = 10;

    /// <summary>0 stands for the size of the font.</summary>
    [Stored("maxSize")]
    public float MaxSize { get; set => Change(ref field, value); }

    [Stored("outline")]
    public Color? Outline { get; set => ChangeLook(ref field, value); }

    /// <summary>From 0 to 1, which is an eighth of the letters' size.</summary>
    [Stored("outlineWidth")]
    public float OutlineWidth { get; set => ChangeLook(ref field, value); } = 0.7f;

    [Stored("shadow")]
    public Color? Shadow { get; set => ChangeLook(ref field, value); }

    /// <summary>In parts of the letters' size.</summary>
    [Stored("shadowOffset")]
    public Vector2 ShadowOffset { get; set => ChangeLook(ref field, value); } = new(0, -0.07f);

    /// <summary>From 0 to 1.</summary>
    [Stored("shadowSoftness")]
    public float ShadowSoftness { get; set => ChangeLook(ref field, value); } = 0.2f;

    /// <summary>Colours each letter from corner to corner, on top of the text's colour.</summary>
    [Stored("gradient")]
    public CornerColors? Gradient { get; set => ChangeLook(ref field, value); }

    /// <summary>Shows only so many characters from the first on, for a text that appears letter by letter.</summary>
    public int VisibleLetters { get; set => ChangeLook(ref field, value); } = int.MaxValue;

    public Font? DrawnFont => Font.OrNull() ?? Font.Default;

    /// <summary>The size of the letters after fitting.</summary>
    public float ShownSize => FontSize * Placed().Scale;

    public int LineCount => Placed().LineCount;

    /// <summary>The width that the text takes without wrapping.</summary>
    public float PreferredWidth => Preferred(float.PositiveInfinity).x;

    /// <summary>The height that the text takes in the width of its rectangle.</summary>
    public float PreferredHeight => Preferred(WrapWidth).y;

    protected override Material DefaultMaterial => Material.Letters;

    private float WrapWidth => Wraps && Area.width > 0 ? Area.width : float.PositiveInfinity;

    /// <summary>The size that the text takes if no line may be longer than a width.</summary>
    public Vector2 Preferred(float width)
    {
        if (preferred is { } known && preferredFor == width)
            return known;
        var text = Parsed();
        text.Scale = 1;
        preferredFor = width;
        preferred = text.Measure(width);
        placedIn = null;
        return preferred.Value;
    }

    /// <summary>How many lines another text would take in this label.</summary>
    public int CountLines(string text, float width) => DrawnFont?.CountLines(text, FontSize, width) ?? 0;

    /// <summary>Adds the place of each character that shows, in the order of the text.</summary>
    public void GetLetters(List<LetterPlace> places)
    {
        var text = Placed();
        foreach (ref readonly var letter in text.Letters)
            if (letter.Line >= 0)
                places.Add(new LetterPlace(letter.Source, letter.X, letter.Baseline, letter.Width, letter.Size * text.Scale, letter.Line));
    }

    /// <summary>What the link at a point of the label leads to, if there is one.</summary>
    public string? LinkAt(Vector2 point)
    {
        var text = Placed();
        foreach (ref readonly var letter in text.Letters)
        {
            if (letter.Link < 0 || letter.Line < 0)
                continue;
            var size = letter.Size * text.Scale;
            if (new Rect(letter.X, letter.Baseline - size * 0.3f, letter.Width, size * 1.2f).Contains(point))
                return text.Links[letter.Link];
        }
        return null;
    }

    public override LayoutSize GetLayoutSize(int axis) => new(0, axis == 0 ? PreferredWidth : PreferredHeight, -1);

    public override void MarkLayoutDirty()
    {
        preferred = null;
        base.MarkLayoutDirty();
    }

    protected internal override void OnLoaded()
    {
        isParsed = false;
        preferred = null;
        base.OnLoaded();
    }

    protected override void FillMesh(ShapeMesh mesh)
    {
        if (DrawnFont is not { } font || Text.Length == 0)
            return;
        new TextPainter(Placed(), font, mesh, VisibleLetters) { Color = Color, Gradient = Gradient }.Paint(LookOf(DrawnMaterial));
    }

    private TextLook LookOf(Material material)
    {
        var outline = Outline ?? ColorOf(material, "_OutlineColor");
        if (IsGreyed)
            outline = Greyed(outline);
        var width = Outline != null ? OutlineWidth : material.GetFloat("_OutlineWidth");
        var look = new TextLook(outline.WithAlpha(width > 0 ? outline.a : 0), width, Shadow ?? default, ShadowOffset, ShadowSoftness);
        if (Shadow != null || !material.Has("_ShadowColor"))
            return look;
        var offset = material.GetVector("_ShadowOffset");
        return look with
        {
            Shadow = ColorOf(material, "_ShadowColor"),
            ShadowOffset = new Vector2(offset.x, offset.y),
            ShadowSoftness = material.GetFloat("_ShadowSoftness"),
        };
    }

    private static Color Greyed(Color color)
    {
        var light = color.r * 0.3f + color.g * 0.59f + color.b * 0.11f;
        return new Color(light, light, light, color.a);
    }

    private static Color ColorOf(Material material, string name)
    {
        var value = material.GetVector(name);
        return new Color(value.x, value.y, value.z, value.w);
    }

    private TextBlock Parsed()
    {
        if (isParsed && block.Font == DrawnFont)
            return block;
        isParsed = true;
        placedIn = null;
        block.Font = DrawnFont;
        block.Size = FontSize;
        block.LineSpacing = LineSpacing;
        block.LetterSpacing = LetterSpacing;
        block.IsBalanced = IsBalanced;
        RichText.Parse(DigitGroups.Localize(Text, IsRich), IsRich, FontSize, block);
        return block;
    }

    internal TextBlock Block => Placed();

    private TextBlock Placed()
    {
        var text = Parsed();
        var area = Area;
        if (placedIn == area)
            return text;
        placedIn = area;
        var wraps = Wraps && area.width > 0;
        text.Scale = 1;
        if (BestFit && area.width > 0)
            text.Fit(area.size, wraps, MinSize / FontSize, (MaxSize > 0 ? MaxSize : FontSize) / FontSize);
        text.Place(area, Alignment, wraps, area.width > 0 ? Overflow : TextOverflow.Overflow);
        return text;
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        isParsed = false;
        MarkLayoutDirty();
    }

    private void ChangeLook<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkVerticesDirty();
    }
}
