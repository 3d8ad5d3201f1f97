/*
 * Gives a test a temporary content folder by pointing the static Resources.Folder at it, and puts
 * the former folder back on Dispose. That setting is shared by the whole process, so an instance
 * must be disposed before other content is read.
 */
namespace Tests.Framework;

/// <summary>Content that a test writes itself.</summary>
internal sealed class ContentFolder : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("content").FullName;
    /// <summary>
    /// Read by the initialiser, before the constructor body overwrites the setting.
    /// </summary>
    private readonly string before = Resources.Folder;

    public ContentFolder()
    {
        Resources.Folder = folder;
        Resources.UnloadAll();
        TypeNames.Include(typeof(Lorvane).Assembly, "Jorn.V1_1");
        TypeNames.Include(typeof(ContentFolder).Assembly);
    }

    public void Template(string path, string xml) => Write($"templates/{path}.xml", xml);

    public void Write(string path, string text)
    {
        var file = Path.Combine(folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    public GameObject Build(string xml)
    {
        Template("built", xml);
        // Drops the copy loaded by an earlier Build, since the path is the same each time.
        Resources.Unload<GameObject>("built");
        return EngineObject.Instantiate(Resources.Load<GameObject>("built"));
    }

    public void Dispose()
    {
        Resources.Folder = before;
        Resources.UnloadAll();
        Directory.Delete(folder, true);
    }
}
