using System.IO.Compression;

namespace Engine;

/// <summary>
/// Content that came later, in one file: pictures and templates. It shows things and never calls the game: its templates are made of the
/// engine's own components, and of the templates that are packaged with the game. While a bundle is open, its pictures are found by name like all others.
/// </summary>
public sealed class AssetBundle : EngineObject
{
    public const string PicturesFolder = "pictures/";
    public const string TemplateEnding = ".xml";

    /// <summary>The file of a bundle that tells which bundles need which others.</summary>
    public const string DependencyFile = "dependencies.txt";

    private readonly Dictionary<string, GameObject> templates = [];
    private readonly byte[] data;
    private readonly PictureSet? pictures;

    private AssetBundle(string name, byte[] data)
    {
        Name = name;
        this.data = data;
        if (Read(PicturesFolder + PictureIndex.FileName) is { } index)
            pictures = new PictureSet(
                PictureIndex.Read(name, index), sheet => Read(PicturesFolder + sheet) ?? throw new InvalidDataException($"{name} has no {sheet}"));
    }

    /// <summary>
    /// Keeps the packed file in memory, so that nobody minds when it is replaced on the disk. From any thread; <see cref="Use"/> follows on the main one.
    /// </summary>
    /// <exception cref="InvalidDataException">The file is no bundle.</exception>
    public static AssetBundle Open(string file) => new(Path.GetFileName(file), File.ReadAllBytes(file));

    /// <summary>From now on its pictures are found.</summary>
    public void Use()
    {
        if (pictures != null)
            Pictures.Add(pictures);
    }

    /// <summary>A template or a picture of this bundle, or the list of dependencies; null where it has nothing of that name.</summary>
    public T? Load<T>(string name) where T : class
    {
        if (typeof(T) == typeof(AssetBundleManifest))
            return Read(DependencyFile) is { } list ? (T)(object)new AssetBundleManifest(list) : null;
        return typeof(T) == typeof(GameObject) ? (T?)(object?)Template(name)
            : typeof(T) == typeof(Sprite) ? (T?)(object?)pictures?.Find(name)
            : null;
    }

    public void Unload()
    {
        if (pictures != null)
            Pictures.Remove(pictures);
        foreach (var template in templates.Values)
            Destroy(template);
        templates.Clear();
        IsDestroyed = true;
    }

    private GameObject? Template(string name)
    {
        if (templates.TryGetValue(name, out var known))
            return known;
        if (Read(name + TemplateEnding) is not { } text)
            return null;
        var node = ContentNode.FromXml($"{Name}/{name}{TemplateEnding}", new MemoryStream(text));
        RefuseForeign(node);
        return templates[name] = TemplateReader.Read(node, inner => Template(inner) ?? Resources.Load<GameObject>(inner))[0];
    }

    private static void RefuseForeign(ContentNode node)
    {
        if (char.IsUpper(node.Name[0]) && TypeNames.Find(node.Name) is { } type && type.Assembly != typeof(AssetBundle).Assembly)
            throw node.Error($"A bundle has no use for a {node.Name}");
        foreach (var child in node.Children)
            RefuseForeign(child);
    }

    private byte[]? Read(string entry)
    {
        using var archive = new ZipArchive(new MemoryStream(data), ZipArchiveMode.Read);
        if (archive.GetEntry(entry) is not { } found)
            return null;
        if (found.Length > LimitedStream.Usual)
            throw new InvalidDataException($"{Name} has no room for {entry}");
        using var packed = found.Open();
        var bytes = new byte[found.Length];
        packed.ReadExactly(bytes);
        return bytes;
    }
}

/// <summary>Which bundles need which others: a line for each, its name first.</summary>
public sealed class AssetBundleManifest(byte[] list) : EngineObject
{
    private readonly Dictionary<string, string[]> direct = System.Text.Encoding.UTF8.GetString(list)
        .Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(static line => line.Split(' '))
        .ToDictionary(static names => names[0], static names => names[1..]);

    public string[] GetDirectDependencies(string bundle) => direct.GetValueOrDefault(bundle, []);

    public string[] GetAllDependencies(string bundle)
    {
        var all = new List<string>();
        Collect(bundle);
        return [.. all];

        void Collect(string name)
        {
            foreach (var needed in GetDirectDependencies(name))
                if (!all.Contains(needed))
                {
                    all.Add(needed);
                    Collect(needed);
                }
        }
    }
}
