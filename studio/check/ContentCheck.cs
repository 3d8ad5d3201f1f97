/*
 * Loads the authored content through the game's own loaders, in a host without a window, and
 * gathers what they throw. Open points Resources at the content and output folders, which must
 * happen before Faults or FilesIn is called. Faults then goes through the folders one by one,
 * hands each name to a loader or rule check, and lets TextCheck and NameCheck add to the same set.
 * Run throws all faults as one message, or prints the number of files.
 */
namespace Studio;

/// <summary>Loads all authored content as the game would, and tells every fault with its file and line.</summary>
internal static class ContentCheck
{
    public static void Run(Workplace place, string[] arguments)
    {
        using var host = Open(place);
        var faults = Faults(out var count);
        if (faults.Count > 0)
            throw new StudioException(string.Join('\n', faults));
        Console.WriteLine($"studio: {count} files of content are sound");
    }

    /// <summary>
    /// The caller owns the host and disposes it once it is done with the content.
    /// </summary>
    public static Host Open(Workplace place)
    {
        var host = new Host(new HeadlessWindow());
        Resources.Folder = place.Content;
        Resources.BuiltFolder = place.Output;
        GameContent.Open();
        return host;
    }

    /// <summary>The names by which the game loads the files of a folder.</summary>
    public static IEnumerable<string> FilesIn(string folder, string pattern)
    {
        var root = Path.Combine(Resources.Folder, folder);
        // A file shop/Main.xml below the root becomes "shop/Main", on Windows too. A missing
        // folder gives no names instead of an exception.
        return !Directory.Exists(root) ? [] : Directory.EnumerateFiles(root, pattern, SearchOption.AllDirectories)
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(root, file), null).Replace('\\', '/'));
    }

    /// <summary>As it was packed, with the pictures that came along.</summary>
    private static void LoadBundled(string template)
    {
        var bundle = AssetBundle.Open(Path.Combine(Resources.BuiltFolder, "bundles", Path.GetDirectoryName(template)!));
        bundle.Use();
        bundle.Load<GameObject>(Path.GetFileName(template));
        bundle.Unload();
    }

    /// <summary>Checks the folder that <see cref="Resources"/> reads.</summary>
    public static IReadOnlyList<string> Faults(out int count)
    {
        // Sorted, so that two runs tell the same faults in the same order, and a message that
        // comes twice is told once.
        var faults = new SortedSet<string>(StringComparer.Ordinal);
        var checkedFiles = 0;
        Each("templates", "*.xml", name => ScreenRules.Check([Resources.Load<GameObject>(name)], false));
        Each("scenes", "*.xml", name => ScreenRules.Check([.. (Resources.Scene(name) ?? []).OfType<GameObject>()], true));
        Each("data", "*.json", name => Resources.Load<DataAsset>(name));
        Each("animations", "*.xml", name => AnimatorStates.Load(name));
        Each("effects", "*.xml", name => EffectFile.Load(name));
        Each("levels", "*.json", LevelCheck.Run);
        Each("bundles", "*.xml", LoadBundled);
        checkedFiles += TextCheck.Run(faults) + NameCheck.Run(faults);
        count = checkedFiles;
        return [.. faults];

        void Each(string folder, string pattern, Action<string> load)
        {
            foreach (var name in FilesIn(folder, pattern))
            {
                // Counted before loading, so files with faults are in the number too.
                checkedFiles++;
                try
                {
                    load(name);
                }
                catch (ContentException e)
                {
                    faults.Add(e.Message);
                }
                catch (Exception e)
                {
                    faults.Add(new ContentException(Path.Combine(Resources.Folder, folder, name + pattern[1..]), 0, e.Message, e).Message);
                }
            }
        }
    }
}
