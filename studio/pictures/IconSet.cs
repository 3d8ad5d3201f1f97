using System.Text.Json;
using System.Xml.Linq;

namespace Studio;

/// <summary>The installed coloured icons, each 128 units wide and high.</summary>
internal sealed class IconSet
{
    public const int Side = 128;

    private readonly Dictionary<string, JsonElement> icons = [];

    public static IconSet Load(Packages packages) => new(packages.PathOf("@iconify-json/noto/icons.json"));

    private IconSet(string file)
    {
        var root = JsonDocument.Parse(File.ReadAllBytes(file)).RootElement;
        foreach (var icon in root.GetProperty("icons").EnumerateObject())
            icons.Add(icon.Name, icon.Value);
        if (root.TryGetProperty("aliases", out var aliases))
            foreach (var alias in aliases.EnumerateObject())
                if (icons.TryGetValue(alias.Value.GetProperty("parent").GetString()!, out var parent))
                    icons.TryAdd(alias.Name, parent);
    }

    public IReadOnlyCollection<string> Names => icons.Keys;

    /// <summary>The shapes of an icon, or null if there is none of that name.</summary>
    public XElement? Find(string name) =>
        icons.TryGetValue(name, out var icon)
            ? XElement.Parse($"<g xmlns=\"{Dialect.Svg}\" xmlns:xlink=\"http://www.w3.org/1999/xlink\">{icon.GetProperty("body").GetString()}</g>")
            : null;

    /// <summary>Names that may have been meant.</summary>
    public IEnumerable<string> Like(string name) =>
        icons.Keys.Where(known => name.Split('-').Any(word => word.Length > 2 && known.Contains(word))).OrderBy(known => known.Length).Take(5);
}
