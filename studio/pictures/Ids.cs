using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Studio;

/// <summary>Gradients, clips and filters are named inside one drawing; a shape placed twice would bring its names twice.</summary>
internal static partial class Ids
{
    /// <summary>Gives every id in these elements an ending, and the places that use it too. Others may be those of the outer body.</summary>
    public static void Separate(IEnumerable<XElement> body, string ending)
    {
        var all = body.DescendantsAndSelf().ToArray();
        var ids = all.Attributes("id").Select(id => id.Value).ToHashSet();
        foreach (var element in all)
            foreach (var attribute in element.Attributes())
                if (attribute.Name == "id")
                    attribute.Value += ending;
                else if (Used(attribute) is { } id && ids.Contains(id))
                    attribute.Value = attribute.Value.Replace($"#{id}", $"#{id}{ending}");
    }

    /// <summary>A gradient or clip that nobody defines would silently draw nothing.</summary>
    public static void Check(XElement drawing)
    {
        var ids = drawing.Descendants().Attributes("id").Select(id => id.Value).ToHashSet();
        foreach (var attribute in drawing.Descendants().Attributes())
            if (Used(attribute) is { } id && !ids.Contains(id))
                throw Fault.At(attribute.Parent!, $"nothing has the id \"{id}\"");
    }

    private static string? Used(XAttribute attribute)
    {
        if (attribute.Name.LocalName == "href")
            return attribute.Value.TrimStart('#');
        return Use().Match(attribute.Value) is { Success: true } use ? use.Groups[1].Value : null;
    }

    [GeneratedRegex(@"^url\(\s*#([^)\s]+)\s*\)$")]
    private static partial Regex Use();
}
