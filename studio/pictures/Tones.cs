using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Studio;

/// <summary>
/// Gradients that say themselves: fill="#FF7A52>#C9281D" runs from top to bottom, "across ..." from left to right, "round ..." from the
/// middle outwards. Eight digits carry their opacity.
/// </summary>
internal static partial class Tones
{
    /// <summary>Puts a true gradient for each of them into the drawing.</summary>
    public static void Define(XElement drawing)
    {
        var names = new Dictionary<string, string>();
        foreach (var attribute in drawing.Descendants().Attributes().Where(attribute => attribute.Name.LocalName is "fill" or "stroke"))
            if (Written().IsMatch(attribute.Value))
            {
                if (!names.TryGetValue(attribute.Value, out var name))
                    names.Add(attribute.Value, name = $"tone-{names.Count}");
                attribute.Value = $"url(#{name})";
            }
        if (names.Count > 0)
            drawing.AddFirst(new XElement(Dialect.Svg + "defs", names.Select(tone => Gradient(tone.Key, tone.Value))));
    }

    private static XElement Gradient(string text, string name)
    {
        var colours = text[text.IndexOf('#')..].Split('>');
        return new XElement(Dialect.Svg + (text.StartsWith("round") ? "radialGradient" : "linearGradient"),
            new XAttribute("id", name),
            text[0] == '#' ? new XAttribute[] { new("x2", "0"), new("y2", "1") } : [],
            colours.Select((colour, i) => new XElement(Dialect.Svg + "stop",
                new XAttribute("offset", Formula.Write((double)i / (colours.Length - 1))),
                new XAttribute("stop-color", colour[..7]),
                new XAttribute("stop-opacity", colour.Length == 9 ? Formula.Write(int.Parse(colour[7..], NumberStyles.HexNumber) / 255.0) : "1"))));
    }

    [GeneratedRegex("^((across|round) )?#[0-9A-Fa-f]{6}([0-9A-Fa-f]{2})?(>#[0-9A-Fa-f]{6}([0-9A-Fa-f]{2})?)+$")]
    private static partial Regex Written();
}
