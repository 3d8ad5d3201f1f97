using System.Globalization;
using System.Xml.Linq;

namespace Studio;

/// <summary>One picture as authored: the element that describes it, and the values of the lists that it stands in.</summary>
internal sealed class PictureSource(string name, XElement element, Scope scope)
{
    private static readonly string[] Settings = ["name", "width", "height", "margin", "scale", "borders", "pivot", "repeat", "only"];

    public string Name => name;

    public XElement Element => element;

    public Scope Scope => scope;

    /// <summary>The top folder, whose pictures share their sheets.</summary>
    public string Group => name.Split('/')[0];

    /// <summary>Within the group, for lists whose pictures are seldom needed with the others.</summary>
    public string Sheet => element.Document?.Root?.Attribute("sheet")?.Value ?? "";

    public float Width => Number("width");

    public float Height => Number("height");

    /// <summary>Pixels for one unit. Two are sharp at 1920 x 1080 even where the game enlarges a little.</summary>
    public float Scale => Get("scale") is { } scale ? Parse("scale", scale) : 2;

    /// <summary>Room on all sides for a shadow or a glow that does not count as part of the picture.</summary>
    public float Margin => Get("margin") is { } margin ? Parse("margin", margin) : 0;

    public int PixelWidth => (int)MathF.Round(Width * Scale);

    public int PixelHeight => (int)MathF.Round(Height * Scale);

    public int PixelMargin => (int)MathF.Ceiling(Margin * Scale);

    public bool Repeats => Get("repeat") == "true";

    /// <summary>Nothing but a part of other pictures, so that the game needn't carry it.</summary>
    public bool IsOnlyIncluded => Get("only") == "included";

    public Borders Borders
    {
        get
        {
            var sides = Numbers("borders", 0);
            return sides.Length switch
            {
                1 => new Borders(sides[0], sides[0], sides[0], sides[0]),
                4 => new Borders(sides[0], sides[1], sides[2], sides[3]),
                _ => throw Fault.At(element, "\"borders\" wants one number, or four: left, top, right, bottom"),
            };
        }
    }

    public (float X, float Y) Pivot
    {
        get
        {
            var parts = Numbers("pivot", 0.5f, 0.5f);
            return parts.Length == 2 ? (parts[0], parts[1]) : throw Fault.At(element, "\"pivot\" wants two numbers from 0 to 1");
        }
    }

    /// <summary>An icon in a list of pictures is short for a picture that holds just this icon.</summary>
    public static XElement OfIcon(XElement icon)
    {
        var size = new XAttribute("width", (string?)icon.Attribute("size") ?? "128");
        var picture = new XElement(Dialect.Svg + "picture", size, new XAttribute("height", size.Value));
        var inner = new XElement(icon);
        inner.SetAttributeValue("as", null);
        foreach (var setting in Settings.Skip(1))
        {
            if (inner.Attribute(setting) is { } value)
                picture.SetAttributeValue(setting, value.Value);
            inner.SetAttributeValue(setting, null);
        }
        picture.AddAnnotation(icon);
        inner.AddAnnotation(icon);
        picture.Add(inner);
        return picture;
    }

    public void Check()
    {
        foreach (var attribute in element.Attributes())
            if (!attribute.IsNamespaceDeclaration && !Settings.Contains(attribute.Name.LocalName))
                throw Fault.At(element, $"a picture has no \"{attribute.Name.LocalName}\"; it may have {string.Join(", ", Settings)}");
    }

    public string? Get(string setting)
    {
        try
        {
            return (string?)element.Attribute(setting) is { } text ? Formula.Fill(text, scope) : null;
        }
        catch (FormatException e)
        {
            throw Fault.At(element, e.Message);
        }
    }

    private float Number(string setting)
    {
        var value = Get(setting) is { } text ? Parse(setting, text) : 0;
        return value > 0 ? value : throw Fault.At(element, $"the picture \"{name}\" needs a {setting}");
    }

    private float[] Numbers(string setting, params float[] standard) =>
        Get(setting)?.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(part => Parse(setting, part)).ToArray() ?? standard;

    private float Parse(string setting, string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw Fault.At(element, $"\"{setting}\": \"{text}\" is no number");
}
