/*
 * Expands a picture by walking its elements and building new ones, so the loaded source stays
 * unchanged and can be placed many times. Expand starts the walk with Body; Children passes each
 * element to Place, which fills its formulas and hands it to the method for its kind. Shape and
 * Include go back into Body, Plain into Children, and so the recursion goes on. The methods take
 * the attributes they know off the new element, and whatever is left over is reported as a mistake
 * at the source element. The counters for ids and nesting are shared by the whole walk.
 */
using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;

namespace Studio;

/// <summary>Turns a picture file into plain SVG: fills formulas, repeats, and places icons, letters, shapes and other pictures.</summary>
internal sealed class Expander(PictureLibrary library, Lazy<IconSet> icons, Lazy<SKTypeface> lettering)
{
    private const int DeepestNesting = 24;

    /// <summary>What the group around a placed thing takes over as it is.</summary>
    private static readonly string[] GroupAttributes = ["opacity", "filter", "clip-path", "mask"];

    /// <summary>
    /// Grows with each body and placed icon and is never reset, so no two of them get the same
    /// suffix for their ids.
    /// </summary>
    private int bodies;
    /// <summary>
    /// How many bodies are being expanded at this moment, one within the other.
    /// </summary>
    private int depth;

    public XElement Expand(PictureSource picture)
    {
        // The margin is given in pixels, but the viewBox counts in units of the drawing. With 4
        // pixels at scale 2, a picture of 100 by 50 gets a margin of 2 and the viewBox "-2 -2 104
        // 54", so its own origin stays at 0, 0.
        var margin = picture.PixelMargin / picture.Scale;
        var (width, height) = (Text(picture.Width + 2 * margin), Text(picture.Height + 2 * margin));
        var drawing = new XElement(Dialect.Svg + "svg",
            new XAttribute("width", width),
            new XAttribute("height", height),
            new XAttribute("viewBox", $"{Text(-margin)} {Text(-margin)} {width} {height}"),
            Body(picture.Element, picture.Scope, picture.Element));
        // Both work on the finished tree, so they must come after every body is in place.
        Tones.Define(drawing);
        Ids.Check(drawing);
        return drawing;
    }

    /// <summary>What a picture or a shape holds. Its ids are made unlike those of every other body.</summary>
    private XElement[] Body(XElement holder, Scope scope, XElement user)
    {
        if (++depth > DeepestNesting)
            throw Fault.At(user, "this contains itself");
        // ToArray forces the lazy walk to happen here. Without it depth would fall again before
        // the children are expanded, and a shape that holds itself would never be noticed.
        var body = Children(holder, scope).ToArray();
        Ids.Separate(body, $"-{++bodies}");
        depth--;
        return body;
    }

    private IEnumerable<XElement> Children(XElement holder, Scope scope) => holder.Elements().SelectMany(child => Place(child, scope));

    private IEnumerable<XElement> Place(XElement source, Scope scope)
    {
        // The "each" element itself disappears; its children are placed once for each turn, with
        // that turn's scope.
        if (source.Name.LocalName == "each")
            return Each.Turns(source, scope).SelectMany(turn => Children(source, turn));
        var element = new XElement(source.Name);
        // Remembers where the element came from, for later steps that get only the expanded tree.
        element.AddAnnotation(source);
        foreach (var attribute in source.Attributes().Where(attribute => !attribute.IsNamespaceDeclaration))
            element.SetAttributeValue(attribute.Name, Fill(source, attribute.Value, scope));
        // Without an "if" the element stays. Otherwise it goes with all its children, which are
        // not expanded then; its own attributes have been filled already, so a bad formula in them
        // is still reported.
        if (!Formula.IsYes(Take(element, "if") ?? "1"))
            return [];
        return element.Name.Namespace == Dialect.Kit ? [Shape(element, source, scope)] : element.Name.LocalName switch
        {
            "icon" => [Icon(element, source)],
            "letters" => [Letters(element, source)],
            "include" => [Include(element, source)],
            _ => [Plain(element, source, scope)],
        };
    }

    private XElement Plain(XElement element, XElement source, Scope scope)
    {
        // The rim must be taken before the check, which doesn't know these words. On anything but
        // a group they stay and are refused.
        var (rim, rimWidth) = element.Name.LocalName == "g" ? TakeRim(element, source) : default;
        Dialect.Check(element, source);
        if (element.Attribute("d") is { } path && SKPath.ParseSvgPathData(path.Value) is null)
            throw Fault.At(source, "the path's \"d\" cannot be read");
        element.Add(Children(source, scope));
        // The elements already have a parent, so the new group gets copies. As the first child the
        // rim lies beneath the drawing.
        if (rim != null)
            element.AddFirst(Rim(new XElement(Dialect.Svg + "g", element.Elements()), rim, rimWidth));
        return element;
    }

    /// <summary>
    /// Runs a shape of the kit with the attributes of its user as values. Placed takes its own
    /// words first, such as x, turn or opacity, so a shape can't receive values under those names.
    /// With no width or height given, turn and flip work around the shape's origin.
    /// </summary>
    private XElement Shape(XElement element, XElement source, Scope scope)
    {
        var shape = library.FindShape(source.Name.LocalName)
            ?? throw Fault.At(source, $"the kit has no shape \"{source.Name.LocalName}\"");
        var placed = Placed(element, source, 1, 0, 0);
        var inner = scope.Fresh();
        // The needs come before the settings, and a setting's default is filled with the scope
        // built so far. So a default may use any need and the settings written before it, but not
        // those after it.
        foreach (var needed in ((string?)shape.Attribute("needs") ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries))
            inner[needed] = Take(element, needed) ?? throw Fault.At(source, $"<kit:{source.Name.LocalName}> needs \"{needed}\"");
        foreach (var setting in shape.Attributes().Where(setting => setting.Name.LocalName is not ("name" or "needs")))
            inner[setting.Name.LocalName] = Take(element, setting.Name.LocalName) ?? Fill(shape, setting.Value, inner);
        AllTaken(element, source);
        placed.Add(Body(shape, inner, source));
        return placed;
    }

    private XElement Icon(XElement element, XElement source)
    {
        var name = Needed(element, source, "name");
        var icon = icons.Value.Find(name)
            ?? throw Fault.At(source, $"there is no icon \"{name}\"; perhaps {string.Join(", ", icons.Value.Like(name))}");
        var size = Number(source, Take(element, "size") ?? "128");
        var placed = Placed(element, source, size / IconSet.Side, size, size);
        // The order matters: colours are looked for only in the parts that were kept, and a fill
        // then overrides the recoloured fills. The rim is copied last, from the finished icon.
        if (Take(element, "parts") is { } parts)
            KeepParts(icon, parts, source);
        if (Take(element, "recolour") is { } colours)
            Recolour(icon, colours, source);
        // Shapes without a fill of their own are painted too; only those with "none" stay open.
        if (Take(element, "fill") is { } fill)
            foreach (var shape in icon.Descendants().Where(shape => shape.Attribute("fill")?.Value != "none"))
                shape.SetAttributeValue("fill", fill);
        var (rim, rimWidth) = TakeRim(element, source);
        AllTaken(element, source);
        if (rim != null)
            placed.Add(Rim(icon, rim, rimWidth));
        placed.Add(icon.Elements());
        Ids.Separate(placed.Elements(), $"-{++bodies}");
        return placed;
    }

    /// <summary>
    /// Takes both words even if there is no rim, so that a width alone isn't reported as unknown.
    /// An empty colour means no rim, which lets a formula switch it off.
    /// </summary>
    private static (string? Colour, float Width) TakeRim(XElement element, XElement source) =>
        (Take(element, "rim") is { Length: > 0 } colour ? colour : null, Number(source, Take(element, "rim-width") ?? "8"));

    /// <summary>A copy in one colour and a little fatter, to lie below.</summary>
    private static XElement Rim(XElement drawing, string colour, float width)
    {
        var rim = new XElement(drawing);
        foreach (var shape in rim.Descendants())
        {
            // Without its own fill a shape inherits the rim's colour from the root; "none" stays,
            // so that outlines don't become filled.
            if (shape.Attribute("fill")?.Value != "none")
                shape.SetAttributeValue("fill", null);
            // Half of a stroke lies on each side of its line, so twice the width is added: a line
            // of 4 with a rim of 8 becomes 20, which is 8 more on either side. Shapes without a
            // width inherit the 16 set below.
            if (shape.Attribute("stroke-width") is { } line)
                line.Value = Text(Number(shape, line.Value) + 2 * width);
            shape.SetAttributeValue("stroke", null);
            shape.SetAttributeValue("opacity", null);
        }
        rim.SetAttributeValue("fill", colour);
        rim.SetAttributeValue("stroke", colour);
        rim.SetAttributeValue("stroke-width", Text(width * 2));
        rim.SetAttributeValue("stroke-linejoin", "round");
        return rim;
    }

    /// <summary>"0 2-4" keeps the first and the third to fifth shape; "3-" all from the fourth on.</summary>
    private static void KeepParts(XElement icon, string parts, XElement source)
    {
        var all = icon.Elements().ToArray();
        var kept = new HashSet<XElement>();
        foreach (var part in parts.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var ends = part.Split('-');
            if (!int.TryParse(ends[0], out var first) || first >= all.Length)
                throw Fault.At(source, $"the icon has {all.Length} parts, 0 to {all.Length - 1}; \"{part}\" is none of them");
            // An end that is missing or no number means the last part, and one that is too high is
            // cut: with five parts, "3-" and "3-9" both keep 3 and 4. Only a bad start is refused.
            var last = ends.Length == 1 ? first : int.TryParse(ends[1], out var end) ? end : all.Length - 1;
            kept.UnionWith(all[first..Math.Min(last + 1, all.Length)]);
        }
        // Definitions stay because kept shapes may refer to them, though they count in the
        // numbering like any other part.
        foreach (var shape in all.Where(shape => !kept.Contains(shape) && shape.Name.LocalName != "defs"))
            shape.Remove();
    }

    /// <summary>"#728137=#3FA34D ..." replaces colours.</summary>
    private static void Recolour(XElement icon, string colours, XElement source)
    {
        // The pairs work one after the other on the same icon, so "#111111=#222222
        // #222222=#333333" turns both colours into the last.
        foreach (var pair in colours.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var (old, fresh) = pair.Split('=') is [var from, var to] ? (from, to) : throw Fault.At(source, $"\"{pair}\" is not like #112233=#445566");
            // Compares whole values of any attribute, without regard to case, so strokes and
            // gradient stops change along with fills.
            var places = icon.Descendants().Attributes()
                .Where(attribute => attribute.Value.Equals(old, StringComparison.OrdinalIgnoreCase))
                .ToArray();
            if (places.Length == 0)
                throw Fault.At(source, $"the icon has no colour {old}; it has {string.Join(' ', Colours(icon))}");
            foreach (var place in places)
                place.Value = fresh;
        }
    }

    private static IEnumerable<string> Colours(XElement icon) =>
        icon.Descendants().Attributes().Select(attribute => attribute.Value).Where(value => value.StartsWith('#')).Distinct();

    /// <summary>Letters of the display font as an outline. y is their baseline; align="middle" or "end" moves them left.</summary>
    private XElement Letters(XElement element, XElement source)
    {
        using var font = new SKFont(lettering.Value, Number(source, Needed(element, source, "size")));
        var text = Needed(element, source, "text");
        var width = font.MeasureText(text);
        // The shift is added to x: for a text 60 wide, x = 100 with "middle" starts the outline at
        // 70, with "end" at 40.
        var left = Take(element, "align") switch
        {
            null or "start" => 0,
            "middle" => -width / 2,
            "end" => -width,
            var other => throw Fault.At(source, $"\"align\" is start, middle or end, not \"{other}\""),
        };
        using var path = font.GetTextPath(text, new SKPoint(left + Number(source, Take(element, "x") ?? "0"), Number(source, Take(element, "y") ?? "0")));
        // The element becomes the path itself, so attributes not taken, such as fill, stay on it.
        // The check then refuses what a path file may not contain, where other placed things use
        // AllTaken.
        element.Name = Dialect.Svg + "path";
        element.SetAttributeValue("d", path.ToSvgPathData());
        Dialect.Check(element, source);
        return element;
    }

    private XElement Include(XElement element, XElement source)
    {
        var name = Needed(element, source, "picture");
        var picture = library.FindPicture(name) ?? throw Fault.At(source, $"there is no picture \"{name}\"");
        var width = Number(source, Take(element, "width") ?? Text(picture.Width));
        // The height follows the width: a picture of 200 by 100 at width 50 gets the scale 0.25
        // and the height 25, so it turns around 25, 12.5. Its body uses the picture's own scope,
        // not that of the user.
        var placed = Placed(element, source, width / picture.Width, width, width * picture.Height / picture.Width);
        AllTaken(element, source);
        placed.Add(Body(picture.Element, picture.Scope, source));
        return placed;
    }

    /// <summary>The group that puts something at its place. It turns and flips around the middle of what it holds.</summary>
    private static XElement Placed(XElement element, XElement source, float scale, float width, float height)
    {
        var x = Number(source, Take(element, "x") ?? "0");
        var y = Number(source, Take(element, "y") ?? "0");
        // SVG applies the last transform first: the content is scaled, then flipped, then turned,
        // then moved. So width and height here are sizes after scaling.
        var transform = $"translate({Text(x)} {Text(y)})";
        if (Take(element, "turn") is { } turn)
            transform += $" rotate({Text(Number(source, turn))} {Text(width / 2)} {Text(height / 2)})";
        // Mirrors within the same width: at width 50, what was at 10 comes to 40.
        if (Take(element, "flip") is { } flip && Formula.IsYes(flip))
            transform += $" translate({Text(width)} 0) scale(-1 1)";
        if (scale != 1)
            transform += $" scale({scale.ToString("0.######", CultureInfo.InvariantCulture)})";
        var group = new XElement(Dialect.Svg + "g", new XAttribute("transform", transform));
        group.AddAnnotation(source);
        // A missing attribute gives null, for which SetAttributeValue adds nothing.
        foreach (var attribute in GroupAttributes)
            group.SetAttributeValue(attribute, Take(element, attribute));
        return group;
    }

    /// <summary>
    /// Call this after the last Take, or attributes that are known but not yet taken would be
    /// reported as unknown.
    /// </summary>
    private static void AllTaken(XElement element, XElement source)
    {
        if (element.FirstAttribute is { } unknown)
            throw Fault.At(source, $"<{source.Name.LocalName}> has no \"{unknown.Name.LocalName}\"");
    }

    /// <summary>
    /// Reads and removes in one step, so a second Take of the same name gives null. It works on the
    /// new element, never on the source.
    /// </summary>
    private static string? Take(XElement element, string name)
    {
        var attribute = element.Attribute(name);
        attribute?.Remove();
        return attribute?.Value;
    }

    private static string Needed(XElement element, XElement source, string name) =>
        Take(element, name) ?? throw Fault.At(source, $"<{source.Name.LocalName}> needs \"{name}\"");

    /// <summary>
    /// Adds the place in the file to a formula's error, which by itself knows only the text.
    /// </summary>
    internal static string Fill(XElement source, string text, Scope scope)
    {
        try
        {
            return Formula.Fill(text, scope);
        }
        catch (FormatException e)
        {
            throw Fault.At(source, e.Message);
        }
    }

    private static float Number(XElement source, string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : throw Fault.At(source, $"\"{text}\" is no number");

    private static string Text(float number) => Formula.Write(number);
}
