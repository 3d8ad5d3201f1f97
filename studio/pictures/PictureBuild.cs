using System.Xml.Linq;
using SkiaSharp;

namespace Studio;

/// <summary>
/// Draws all pictures into sheets. Three memories keep it quick: a stamp of all files for the usual case that nothing changed,
/// the drawn pictures by what their finished SVG says, and the index of each group by what its pictures are.
/// </summary>
internal sealed class PictureBuild(Workplace place)
{
    private const string Lettering = "@expo-google-fonts/lilita-one/400Regular/LilitaOne_400Regular.ttf";

    private readonly string content = Path.Combine(place.Content, "pictures");
    private readonly string output = Path.Combine(place.Output, "pictures");
    private readonly string drawn = Path.Combine(place.Memory, "pictures");
    private readonly string groups = Path.Combine(place.Memory, "groups");
    private int drawings;

    /// <summary>How many pictures the last build had to draw.</summary>
    public int Drawings => drawings;

    public static void Run(Workplace place, string[] arguments) => new PictureBuild(place).Build();

    public void Build()
    {
        var stamp = new Stamp(Path.Combine(place.Memory, $"pictures-{SheetMaker.Version}.stamp"), [.. PictureLibrary.FilesOf(content), place.Packages.LockFile]);
        if (stamp.IsFresh() && File.Exists(Path.Combine(output, PictureIndex.FileName)))
            return;
        foreach (var folder in new[] { output, drawn, groups })
            Directory.CreateDirectory(folder);
        var pictures = Expand(new PictureLibrary(content));
        var finished = Crew.Map(pictures.GroupBy(picture => picture.Source.Group).ToArray(), group =>
            (IsBundled: BundleBuild.Has(place, group.Key), Index: MakeGroup(group.Key, [.. group])));
        var index = new PictureIndex(finished.Where(static group => !group.IsBundled).SelectMany(static group => group.Index.Pictures));
        index.Save(output);
        Forget(drawn, pictures.Select(picture => picture.Hash + ".qoi"));
        Forget(output, [PictureIndex.FileName, .. index.Sheets.Select(sheet => sheet.File)]);
        stamp.Save();
        Console.WriteLine($"studio: {pictures.Length} pictures, {drawings} drawn anew");
    }

    private PlainPicture[] Expand(PictureLibrary library)
    {
        var icons = new Lazy<IconSet>(() => IconSet.Load(place.Packages));
        var lettering = new Lazy<SKTypeface>(() => SKTypeface.FromFile(place.Packages.PathOf(Lettering)));
        return Crew.Map(library.Pictures.Where(picture => !picture.IsOnlyIncluded).OrderBy(picture => picture.Name, StringComparer.Ordinal).ToArray(), picture =>
        {
            var svg = new Expander(library, icons, lettering).Expand(picture).ToString(SaveOptions.DisableFormatting);
            return new PlainPicture(picture, svg, Stamp.Hash($"{Renderer.Version} {picture.Scale} {svg}"));
        });
    }

    private PictureIndex MakeGroup(string name, PlainPicture[] pictures)
    {
        var state = $"{SheetMaker.Version}\n" + string.Join('\n', pictures.Select(picture =>
            $"{picture.Source.Name} {picture.Hash} {picture.Source.Sheet} {picture.Source.Repeats} {picture.Source.Margin} {picture.Source.Borders} {picture.Source.Pivot}"));
        var stamp = Path.Combine(groups, name + ".stamp");
        var memory = Path.Combine(groups, name);
        // What travels in a bundle is no part of the game's own pictures.
        var sheets = BundleBuild.Has(place, name) ? memory : output;
        if (File.Exists(stamp) && File.ReadAllText(stamp) == state)
        {
            var known = PictureIndex.Load(memory);
            if (known.Sheets.All(sheet => File.Exists(Path.Combine(sheets, sheet.File))))
                return known;
        }
        File.Delete(stamp);
        Directory.CreateDirectory(memory);
        var index = new PictureIndex(new SheetMaker(name, sheets).Make(Crew.Map(pictures, Draw)));
        index.Save(memory);
        File.WriteAllText(stamp, state);
        return index;
    }

    private DrawnPicture Draw(PlainPicture picture)
    {
        var file = Path.Combine(drawn, picture.Hash + ".qoi");
        var bitmap = File.Exists(file) ? Qoi.Load(file) : DrawAnew(picture, file);
        return new DrawnPicture(picture.Source, bitmap, Renderer.Visible(bitmap));
    }

    private Bitmap DrawAnew(PlainPicture picture, string file)
    {
        Interlocked.Increment(ref drawings);
        var source = picture.Source;
        try
        {
            var bitmap = Renderer.Draw(picture.Svg, source.PixelWidth + 2 * source.PixelMargin, source.PixelHeight + 2 * source.PixelMargin);
            var unfinished = $"{file}.{Environment.CurrentManagedThreadId}";
            File.WriteAllBytes(unfinished, Qoi.Encode(bitmap));
            SafeFile.Insist(() => File.Move(unfinished, file, true));
            return bitmap;
        }
        catch (FormatException e)
        {
            throw Fault.At(source.Element, e.Message);
        }
    }

    private static void Forget(string folder, IEnumerable<string> wanted)
    {
        var keep = wanted.ToHashSet();
        foreach (var file in Directory.EnumerateFiles(folder).Where(file => !keep.Contains(Path.GetFileName(file))))
            File.Delete(file);
    }
}

/// <summary>A picture as finished SVG. The hash tells whether it has been drawn before.</summary>
internal sealed record PlainPicture(PictureSource Source, string Svg, string Hash);
