using System.Xml;
using System.Xml.Linq;

namespace Studio;

/// <summary>What our picture files may contain: SVG, and a few words of our own that become SVG before anything is drawn.</summary>
internal static class Dialect
{
    public static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    /// <summary>&lt;kit:panel/&gt; places the shape "panel".</summary>
    public static readonly XNamespace Kit = "kit";

    private static readonly HashSet<string> Elements = Words("""
        svg g defs path rect circle ellipse line polyline polygon linearGradient radialGradient stop clipPath mask pattern
        use filter feGaussianBlur feOffset feMerge feMergeNode feColorMatrix feFlood feComposite feBlend feTurbulence
        feDisplacementMap feMorphology title
        """);

    private static readonly HashSet<string> Attributes = Words("""
        id x y width height rx ry cx cy r x1 y1 x2 y2 d points transform opacity fill fill-opacity fill-rule stroke stroke-width
        stroke-opacity stroke-linecap stroke-linejoin stroke-dasharray stroke-dashoffset stroke-miterlimit paint-order
        offset stop-color stop-opacity gradientUnits gradientTransform spreadMethod fx fy fr clip-path clip-rule clipPathUnits
        mask maskUnits patternUnits patternTransform href viewBox preserveAspectRatio filter filterUnits primitiveUnits
        color-interpolation-filters in in2 result stdDeviation dx dy mode values type operator k1 k2 k3 k4 flood-color
        flood-opacity baseFrequency numOctaves seed scale xChannelSelector yChannelSelector radius
        """);

    /// <summary>Reads a picture file. The namespaces of SVG and of the kit need not be declared in it.</summary>
    public static XElement Load(string file)
    {
        var names = new XmlNamespaceManager(new NameTable());
        names.AddNamespace("", Svg.NamespaceName);
        names.AddNamespace("kit", Kit.NamespaceName);
        using var stream = File.OpenRead(file);
        try
        {
            var context = new XmlParserContext(names.NameTable, names, null, XmlSpace.None) { BaseURI = file };
            using var reader = XmlReader.Create(stream, new XmlReaderSettings { IgnoreComments = true }, context);
            return XDocument.Load(reader, LoadOptions.SetLineInfo | LoadOptions.SetBaseUri).Root!;
        }
        catch (XmlException e)
        {
            throw new ContentException(file, e.LineNumber, e.Message);
        }
    }

    /// <summary>Drawing programs ignore what they don't know, and a typing error would only show as a gap in the picture.</summary>
    public static void Check(XElement element, XElement source)
    {
        if (element.Name.Namespace != Svg || !Elements.Contains(element.Name.LocalName))
            throw Fault.At(source, $"there is no element <{element.Name.LocalName}>");
        foreach (var attribute in element.Attributes())
            if (!attribute.IsNamespaceDeclaration && !Attributes.Contains(attribute.Name.LocalName))
                throw Fault.At(source, $"<{element.Name.LocalName}> has no \"{attribute.Name.LocalName}\"");
    }

    private static HashSet<string> Words(string text) => [.. text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)];
}
