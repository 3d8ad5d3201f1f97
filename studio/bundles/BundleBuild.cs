/*
 * Writes one zip archive per content folder, then an archive that names them and an XML manifest
 * with the hash and size of each. Run does the whole job, and only if the stamp over the inputs
 * has changed or the output folder is missing. Every archive must be closed before the manifest is
 * written, because WriteManifest reads the finished files back from disk. The stamp is saved at
 * the very end, so a build that fails on changed inputs is repeated next time.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Xml.Linq;

namespace Studio;

/// <summary>
/// Packs each folder of "bundles" into a file that the game fetches when it needs it: its templates, and the pictures of the group of the same
/// name. Beside them lies the list of all, by which the game knows what is new and whether a file arrived whole.
/// </summary>
internal static class BundleBuild
{
    private const string DependencyBundle = "u5bundles";

    /// <summary>The same content always makes the same file.</summary>
    private static readonly DateTimeOffset Date = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// Looks at the authored folder, so the answer does not depend on whether the bundle has been
    /// built.
    /// </summary>
    public static bool Has(Workplace place, string name) => Directory.Exists(Path.Combine(place.Content, "bundles", name));

    public static void Run(Workplace place, string[] arguments)
    {
        // The file system promises no order, so sorting keeps the name list and the manifest the
        // same from run to run.
        var folders = Directory.GetDirectories(Path.Combine(place.Content, "bundles")).Order(StringComparer.Ordinal).ToArray();
        var output = Path.Combine(place.Output, "bundles");
        // Every file directly in a folder counts as an input, even one without the template ending
        // that is not packed; changing it causes a rebuild too.
        var inputs = folders.SelectMany(folder => Directory.GetFiles(folder).Concat(PicturesOf(place, Path.GetFileName(folder))));
        var stamp = new Stamp(Path.Combine(place.Memory, "bundles.stamp"), inputs);
        // The stamp knows only the inputs, so the output folder is checked as well: if somebody
        // deleted it, the bundles are made again.
        if (stamp.IsFresh() && Directory.Exists(output))
            return;
        // Clearing everything also removes the archives of folders that no longer exist.
        if (Directory.Exists(output))
            Directory.Delete(output, true);
        Directory.CreateDirectory(output);
        var names = folders.Select(static folder => Path.GetFileName(folder)).ToArray();
        // Holds a single entry with the bundle names, one per line: folders "a" and "b" give "a",
        // a line break and "b".
        Pack(Path.Combine(output, DependencyBundle), [(AssetBundle.DependencyFile, Encoding.UTF8.GetBytes(string.Join('\n', names)))]);
        foreach (var folder in folders)
            Pack(Path.Combine(output, Path.GetFileName(folder)),
            [
                .. Directory.GetFiles(folder, "*" + AssetBundle.TemplateEnding).Order(StringComparer.Ordinal)
                    .Select(static file => (Path.GetFileName(file), File.ReadAllBytes(file))),
                .. PicturesOf(place, Path.GetFileName(folder))
                    .Select(static file => (AssetBundle.PicturesFolder + Path.GetFileName(file), File.ReadAllBytes(file))),
            ]);
        // The dependency bundle is listed ahead of the others, which follow in sorted order.
        WriteManifest(output, [DependencyBundle, .. names]);
        stamp.Save();
        Console.WriteLine($"studio: {names.Length} bundles");
    }

    private static IEnumerable<string> PicturesOf(Workplace place, string bundle)
    {
        // A bundle without a picture group yields nothing and is packed from templates alone.
        // Otherwise the index goes first, followed by the sheets that it lists.
        var folder = Path.Combine(place.Memory, "groups", bundle);
        return !Directory.Exists(folder) ? [] :
            [Path.Combine(folder, PictureIndex.FileName), .. PictureIndex.Load(folder).Sheets.Select(sheet => Path.Combine(folder, sheet.File))];
    }

    private static void Pack(string target, IEnumerable<(string Name, byte[] Data)> entries)
    {
        // Disposing the archive writes the zip directory and closes the file; before that the file
        // cannot be read as a complete archive.
        using var archive = new ZipArchive(File.Create(target), ZipArchiveMode.Create);
        foreach (var (name, data) in entries)
        {
            var entry = archive.CreateEntry(name, CompressionLevel.SmallestSize);
            // A new entry would otherwise carry the current time, and the hash would differ after
            // each build. The time has to be set before the entry is opened for writing.
            entry.LastWriteTime = Date;
            using var stream = entry.Open();
            stream.Write(data);
        }
    }

    /// <summary>The game takes them in this order.</summary>
    private static void WriteManifest(string output, IEnumerable<string> bundles)
    {
        var app = new LorvaneVexoApp();
        var manifest = new XElement("manifest", new XAttribute("appId", app.AppPrefixId), new XAttribute("appVersion", app.AppVersion),
            new XElement("gameTitle", new XAttribute("name", "main"),
                new XElement("game", new XAttribute("gameId", "dashboard"), new XAttribute("gameMetricPath", "main"), new XAttribute("versionId", "default"),
                    new XElement("profiles", new XElement("profile", new XAttribute("platform", MobilePlatform.Windows),
                        bundles.Select(name => Asset(name, File.ReadAllBytes(Path.Combine(output, name)))))))));
        // The manifest lies one level below the archives, in a folder named after the app's prefix
        // id.
        var folder = Path.Combine(output, app.AppPrefixId);
        Directory.CreateDirectory(folder);
        manifest.Save(Path.Combine(folder, LorvaneDependencyCheck.ManifestFileName(app.AppPrefixId, MobilePlatform.Windows, app.AppVersion)));
    }

    /// <summary>
    /// Hash, size and version are taken from the packed archive, not from its contents. For
    /// "u5bundles" the url becomes "/u5bundles".
    /// </summary>
    private static XElement Asset(string name, byte[] data) => new("asset",
        new XAttribute("name", name), new XAttribute("targetName", name), new XAttribute("url", "/" + name), new XAttribute("type", "bundle"),
        new XAttribute("description", name), new XAttribute("md5Hash", Convert.ToHexStringLower(MD5.HashData(data))),
        new XAttribute("fileSize", data.Length), new XAttribute("activeVersion", VexoAsset.VersionOf(data)));
}
