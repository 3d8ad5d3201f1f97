using System.Xml.Linq;

namespace Studio;

/// <summary>All that stands in the picture files: pictures, shapes of the kit, colours.</summary>
internal sealed class PictureLibrary
{
    private readonly string folder;
    private readonly Dictionary<string, PictureSource> pictures = [];
    private readonly Dictionary<string, XElement> shapes = [];
    private readonly Palette palette = new();

    public PictureLibrary(string folder)
    {
        this.folder = folder;
        var files = FilesOf(folder).Select(Dialect.Load).ToArray();
        foreach (var lists in files.Where(IsList))
            ReadDefinitions(lists);
        foreach (var file in files)
            if (IsList(file))
                ReadPictures(file, new Scope(palette));
            else
                Add(Path.GetFileNameWithoutExtension(file.BaseUri), file, new Scope(palette));
    }

    public IReadOnlyCollection<PictureSource> Pictures => pictures.Values;

    public static IEnumerable<string> FilesOf(string folder) =>
        Directory.EnumerateFiles(folder, "*.*", SearchOption.AllDirectories)
            .Where(file => Path.GetExtension(file) is ".svg" or ".xml")
            .Order(StringComparer.Ordinal);

    public PictureSource? FindPicture(string name) => pictures.GetValueOrDefault(name);

    public XElement? FindShape(string name) => shapes.GetValueOrDefault(name);

    private static bool IsList(XElement root) => root.Name.LocalName == "pictures";

    private void ReadDefinitions(XElement list)
    {
        foreach (var element in list.Elements())
            if (element.Name.LocalName == "shape")
            {
                if (!shapes.TryAdd(NameOf(element), element))
                    throw Fault.At(element, $"there are two shapes \"{NameOf(element)}\"");
            }
            else if (element.Name.LocalName == "colour")
                foreach (var tone in element.Attributes().Where(tone => tone.Name.LocalName != "name"))
                    palette.Add(NameOf(element), tone.Name.LocalName, tone.Value);
    }

    private void ReadPictures(XElement list, Scope scope)
    {
        foreach (var element in list.Elements())
            switch (element.Name.LocalName)
            {
                case "picture":
                    Add(Expander.Fill(element, NameOf(element), scope), element, scope);
                    break;
                case "icon":
                    Add(Expander.Fill(element, (string?)element.Attribute("as") ?? NameOf(element), scope), PictureSource.OfIcon(element), scope);
                    break;
                case "each":
                    foreach (var turn in Each.Turns(element, scope))
                        ReadPictures(element, turn);
                    break;
                case "shape" or "colour":
                    break;
                default:
                    throw Fault.At(element, $"a list of pictures has no <{element.Name.LocalName}>");
            }
    }

    private void Add(string name, XElement element, Scope scope)
    {
        var file = (element.Annotation<XElement>() ?? element).BaseUri;
        var place = Path.GetRelativePath(folder, Path.GetDirectoryName(file)!).Replace('\\', '/');
        var picture = new PictureSource(place == "." ? name : $"{place}/{name}", element, scope);
        picture.Check();
        if (!pictures.TryAdd(picture.Name, picture))
            throw Fault.At(element, $"there are two pictures \"{picture.Name}\"");
    }

    private static string NameOf(XElement element) =>
        (string?)element.Attribute("name") ?? throw Fault.At(element, $"<{element.Name.LocalName}> needs a name");
}

/// <summary>
/// &lt;each rank="A 2 3" size="40 44 44"&gt; repeats what it holds, taking the lists side by side; "1..12" counts.
/// </summary>
internal static class Each
{
    public static IEnumerable<Scope> Turns(XElement element, Scope scope)
    {
        var lists = element.Attributes().Select(list => (Name: list.Name.LocalName, Values: Values(list.Value))).ToArray();
        if (lists.Length == 0 || lists.Any(list => list.Values.Length != lists[0].Values.Length))
            throw Fault.At(element, "<each> needs lists of the same length");
        for (var i = 0; i < lists[0].Values.Length; i++)
        {
            var turn = scope.Inner();
            foreach (var (name, values) in lists)
                turn[name] = values[i];
            yield return turn;
        }
    }

    private static string[] Values(string list)
    {
        var ends = list.Split("..");
        return ends.Length == 2 && int.TryParse(ends[0], out var first) && int.TryParse(ends[1], out var last)
            ? [.. Enumerable.Range(first, Math.Max(0, last - first + 1)).Select(number => number.ToString())]
            : list.Split(' ', StringSplitOptions.RemoveEmptyEntries);
    }
}
