using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Loads packaged content by path and type, once each: templates (as <see cref="GameObject"/>), records (as their
/// <see cref="DataAsset"/> class), texts, and what other rooms provide, such as pictures and sounds. Paths take "/" and "\", and no ending.
/// </summary>
public static class Resources
{
    private static readonly ConcurrentDictionary<(Type Type, string Path), object> Loaded = new();
    private static readonly Dictionary<Type, Func<string, object?>> Providers = [];
    private static readonly HashSet<string> Opening = [];

    private static string? folder;
    private static string? builtFolder;

    /// <summary>The folder of the authored content: beside the program, or in the checkout that it was built from.</summary>
    public static string Folder
    {
        get => folder ??= Locate("content");
        set => folder = value;
    }

    /// <summary>The folder of what the studio has made from it.</summary>
    public static string BuiltFolder
    {
        get => builtFolder ??= Locate(Path.Combine("artifacts", "content"));
        set => builtFolder = value;
    }

    /// <summary>Teaches the loader, and the fields of templates, another kind of content.</summary>
    public static void Provide<T>(Func<string, T?> load) where T : class
    {
        Providers[typeof(T)] = load;
        ContentValues.Add(text => text.Length == 0 ? null : Load<T>(text));
    }

    /// <summary>Throws <see cref="FileNotFoundException"/> where there is nothing, and <see cref="ContentException"/> where it is wrong.</summary>
    public static T Load<T>(string path) where T : class => (T)Load(typeof(T), path);

    /// <summary>For callers that can do without: null where there is nothing.</summary>
    public static T? Find<T>(string path) where T : class => Exists<T>(path) ? Load<T>(path) : null;

    public static object Load(Type type, string path)
    {
        path = Clean(path);
        if (Loaded.TryGetValue((KeyOf(type), path), out var known) && known.Exists())
            return type.IsInstanceOfType(known) ? known : throw new FileNotFoundException($"'{path}' is a {known.GetType().Name}, no {type.Name}");
        var found = Open(type, path) ?? throw new FileNotFoundException($"There is no {type.Name} '{path}'");
        Loaded[(KeyOf(type), path)] = found;
        if (found is DataAsset asset)
            AssetList.Tell(asset);
        return found;
    }

    /// <summary>All records in a folder of "data" and below it, by path. Such records say their type themselves.</summary>
    public static T[] LoadAll<T>(string folder) where T : DataAsset
    {
        var (data, inside) = (Path.Combine(Folder, "data"), Path.Combine(Folder, "data", folder));
        return !Directory.Exists(inside) ? [] :
        [
            .. Directory.EnumerateFiles(inside, "*.json", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
                .Select(file => Load<T>(Path.ChangeExtension(Path.GetRelativePath(data, file), null))),
        ];
    }

    /// <summary>Loads at the beginning of the next frame, for callers that poll or wait; a failure is logged and gives null.</summary>
    public static AsyncOperation<T> LoadAsync<T>(string path) where T : class
    {
        var operation = new AsyncOperation<T>();
        MainThread.Post(() =>
        {
            try
            {
                operation.Complete(Load<T>(path));
            }
            catch (Exception e)
            {
                if (e is FileNotFoundException or ContentException)
                    Log.Error(e.Message);
                else
                    Log.Exception(e);
                operation.Complete(null);
            }
        });
        return operation;
    }

    public static bool Exists<T>(string path) where T : class
    {
        path = Clean(path);
        if (Loaded.ContainsKey((KeyOf(typeof(T)), path)))
            return true;
        if (Providers.ContainsKey(typeof(T)))
            return Open(typeof(T), path) != null;
        return File.Exists(FileOf(typeof(T), path)) || typeof(T) == typeof(GameObject) && Listed(path) != null;
    }

    /// <summary>Forgets one piece of content; the next load reads it anew.</summary>
    public static void Unload<T>(string path) where T : class => Loaded.TryRemove((KeyOf(typeof(T)), Clean(path)), out _);

    /// <summary>Forgets everything, as a new start does.</summary>
    public static void UnloadAll() => Loaded.Clear();

    /// <summary>
    /// The roots of a scene: its own file and all files in the folder of its name, so that features add without sharing a file. They are read
    /// while they are listed; each null is a place to pause at.
    /// </summary>
    public static IEnumerable<GameObject?>? Scene(string name)
    {
        var files = new List<string>();
        var own = Path.Combine(Folder, "scenes", name + ".xml");
        if (File.Exists(own))
            files.Add(own);
        var parts = Path.Combine(Folder, "scenes", name);
        if (Directory.Exists(parts))
            files.AddRange(Directory.EnumerateFiles(parts, "*.xml").Order(StringComparer.Ordinal));
        return files.Count == 0 ? null : files.SelectMany(ReadSlowly);
    }

    /// <summary>The templates that a file is made of come first, one at a time.</summary>
    private static IEnumerable<GameObject?> ReadSlowly(string file)
    {
        yield return null;
        var node = Xml(file);
        foreach (var _ in TemplatesFor(node, []))
            yield return null;
        foreach (var root in TemplateReader.ReadSlowly(node, Load<GameObject>))
            yield return root;
    }

    private static IEnumerable<GameObject> TemplatesFor(ContentNode node, HashSet<string> seen)
    {
        foreach (var child in node.Children)
            if (TemplateReader.TemplateIn(child) is { } path && seen.Add(path) && !Loaded.ContainsKey((typeof(GameObject), Clean(path)))
                && FileOf(typeof(GameObject), Clean(path)) is var file && File.Exists(file))
            {
                foreach (var inner in TemplatesFor(Xml(file), seen))
                    yield return inner;
                yield return Load<GameObject>(path);
            }
            else
                foreach (var inner in TemplatesFor(child, seen))
                    yield return inner;
    }

    public static string ReadText(string path) => File.ReadAllText(Path.Combine(Folder, path));

    public static byte[] ReadBytes(string path) => File.ReadAllBytes(Path.Combine(Folder, path));

    public static bool HasFile(string path) => File.Exists(Path.Combine(Folder, path));

    private static string Locate(string wanted)
    {
        for (var at = AppContext.BaseDirectory; at != null; at = Path.GetDirectoryName(at))
            if (Directory.Exists(Path.Combine(at, "content", "animations")))
                return Path.Combine(at, wanted);
        return Path.Combine(AppContext.BaseDirectory, wanted);
    }

    private static object? Open(Type type, string path)
    {
        if (Providers.TryGetValue(type, out var provider))
            return provider(path);
        var file = FileOf(type, path);
        if (!File.Exists(file))
            return type == typeof(GameObject) && Listed(path) is { } listed ? TemplateReader.Read(listed, Load<GameObject>)[0] : null;
        if (type == typeof(string))
            return File.ReadAllText(file);
        return type == typeof(GameObject) ? Template(file) : Record(type, file, Path.GetFileName(path));
    }

    /// <summary>Templates that differ in little may stand in one file, a list of the name of their folder.</summary>
    private static ContentNode? Listed(string path)
    {
        if (Path.GetDirectoryName(path) is not { Length: > 0 } folder || FileOf(typeof(GameObject), folder) is var file && !File.Exists(file))
            return null;
        var (list, name) = (Xml(file), Path.GetFileName(path));
        return list.Name == TemplateReader.List ? list.Children.Find(one => one["name"]?.Text == name) : null;
    }

    /// <summary>A record is the same one, whichever of its classes it is asked for by.</summary>
    private static Type KeyOf(Type type) => type.IsAssignableTo(typeof(DataAsset)) ? typeof(DataAsset) : type;

    private static string FileOf(Type type, string path) =>
        type == typeof(GameObject) ? Path.Combine(Folder, "templates", path + ".xml")
        : type.IsAssignableTo(typeof(DataAsset)) ? Path.Combine(Folder, "data", path + ".json")
        : Path.Combine(Folder, path);

    private static GameObject Template(string file)
    {
        if (!Opening.Add(file))
            throw new ContentException(Shown(file), 1, "The template contains itself");
        try
        {
            return TemplateReader.Read(Xml(file), Load<GameObject>)[0];
        }
        finally
        {
            Opening.Remove(file);
        }
    }

    private static DataAsset Record(Type type, string file, string name)
    {
        var node = Json(file);
        foreach (var part in Parts(file))
            Join(node, Json(part));
        var wanted = node["type"] is { Text: { } written } named
            ? TypeNames.Find(written) ?? throw named.Error($"There is no type '{written}'")
            : type;
        if (wanted.IsAbstract || !wanted.IsAssignableTo(type))
            throw node.Error($"{wanted.Name} is no {type.Name} that could be made");
        var asset = (DataAsset)Activator.CreateInstance(wanted, true)!;
        asset.Name = name;
        asset.Reset();
        new Binder().Fill(asset, node, "type");
        asset.OnLoaded();
        AssetList.Add(asset);
        return asset;
    }

    /// <summary>The lists of one table may stand in several files, in the folder of its name, so that features add without sharing a file.</summary>
    private static IEnumerable<string> Parts(string file)
    {
        var folder = Path.ChangeExtension(file, null);
        return Directory.Exists(folder) ? Directory.EnumerateFiles(folder, "*.json").Order(StringComparer.Ordinal) : [];
    }

    private static void Join(ContentNode table, ContentNode part)
    {
        foreach (var member in part.Children.Where(static member => member.Name != "type"))
            if (member.Text != null || member.IsNull || table[member.Name] is { Text: not null })
                throw member.Error($"Only lists may stand in several files; '{member.Name}' belongs into the table's own");
            else if (table[member.Name] is { } list)
                list.Children.AddRange(member.Children);
            else
                table.Children.Add(member);
    }

    private static ContentNode Json(string file) => ContentNode.FromJson(Shown(file), File.ReadAllBytes(file));

    private static ContentNode Xml(string file)
    {
        using var stream = File.OpenRead(file);
        return ContentNode.FromXml(Shown(file), stream);
    }

    /// <summary>As an author knows it: beginning with the content folder's name.</summary>
    private static string Shown(string file) => Path.Combine(Path.GetFileName(Path.GetFullPath(Folder)), Path.GetRelativePath(Folder, file));

    private static string Clean(string path) => path.Replace('\\', '/').Trim('/');
}
