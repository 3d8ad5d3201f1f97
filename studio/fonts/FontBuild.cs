/*
 * Builds one font file for each JSON recipe in the content folder, unless the stamp is fresh and
 * all outputs exist. Build reads the letter list that all recipes share. For each recipe, Draw
 * opens the font and its fallback, draws every letter as a distance field, packs the fields into
 * one atlas, and adds the line measures and pair spacing. Letters, drawn glyphs and places are
 * matched by index throughout, so their order must not change between these steps.
 */
using System.Text.Json;
using SkiaSharp;

namespace Studio;

using Glyph = Engine.Glyph;

/// <summary>A font of the game: "file" and "fallback" lie in the installed packages, "size" is that of a letter in the atlas.</summary>
internal sealed record FontRecipe(string File, string? Fallback, int Size);

/// <summary>Draws the letters that the game's languages need into one atlas a font.</summary>
internal sealed class FontBuild(Workplace place)
{
    private const string LettersFile = "letters.txt";
    private const int AtlasWidth = 1024;

    /// <summary>The thickest outline reaches this part of the letter size.</summary>
    private const float Reach = 1 / 8f;

    /// <summary>Pixels beyond it, in which the outline's own edge grows smooth.</summary>
    private const float Smoothing = 3;

    private const float Leading = 1.05f;
    private const string Tallest = "ÀÉÎÑÖÜgjpqyçQ";

    /// <summary>
    /// An unknown name in a recipe throws, so a misspelled "fallback" is told instead of passing as
    /// none.
    /// </summary>
    private static readonly JsonSerializerOptions Strict = new(JsonSerializerDefaults.Web)
    {
        UnmappedMemberHandling = System.Text.Json.Serialization.JsonUnmappedMemberHandling.Disallow,
    };

    private readonly string content = Path.Combine(place.Content, "fonts");
    private readonly string output = Path.Combine(place.Output, "fonts");

    public static void Run(Workplace place, string[] arguments) => new FontBuild(place).Build();

    public void Build()
    {
        var stamp = new Stamp(Path.Combine(place.Memory, "fonts.stamp"), [.. Directory.EnumerateFiles(content), place.Packages.LockFile]);
        var recipes = Directory.GetFiles(content, "*.json");
        // The outputs are looked for as well, so a deleted font is built again though no source
        // has changed.
        if (stamp.IsFresh() && recipes.All(recipe => File.Exists(OutputOf(recipe))))
            return;
        Directory.CreateDirectory(output);
        var letters = Letters(Path.Combine(content, LettersFile));
        Crew.ForEach(recipes, recipe => Draw(recipe, letters).Save(OutputOf(recipe)));
        // Saved only after all fonts are written: a build that throws leaves the old stamp, and
        // the next run tries again.
        stamp.Save();
        Console.WriteLine($"studio: {recipes.Length} fonts with {letters.Length} letters");
    }

    private string OutputOf(string recipe) => Path.Combine(output, Path.GetFileNameWithoutExtension(recipe) + FontData.Ending);

    /// <summary>
    /// Whole code points without control characters such as line ends, each once and in ascending
    /// order. The no-break space is added even if the file lacks it: "ba" and a line end give 97,
    /// 98, 160.
    /// </summary>
    private static int[] Letters(string file) =>
        [.. File.ReadAllText(file).EnumerateRunes().Select(rune => rune.Value).Where(code => code >= ' ').Append('\u00A0').Distinct().Order()];

    private FontData Draw(string file, int[] letters)
    {
        var recipe = Read(file);
        using var font = Open(recipe.File, recipe.Size);
        using var fallback = Open(recipe.Fallback ?? recipe.File, recipe.Size);
        // Makes the capitals of both fonts equally high: with heights of 35 and 40 the fallback
        // shrinks to 0.875 of its size. Without a fallback the same file is opened twice and the
        // factor is 1.
        fallback.Size *= font.Metrics.CapHeight / fallback.Metrics.CapHeight;
        // A letter size of 48 gives 48 / 8 + 3 = 9 pixels.
        var spread = recipe.Size * Reach + Smoothing;
        var drawn = Crew.Map(letters, letter => Draw(letter, font, fallback, spread, file));

        var space = new FreeSpace(AtlasWidth, int.MaxValue);
        var places = new (int X, int Y)[drawn.Length];
        // The tallest go first, which wastes less room in the atlas. Indexes are sorted instead of
        // the glyphs, so that places[i] still belongs to letters[i].
        foreach (var i in Enumerable.Range(0, drawn.Length).OrderByDescending(i => drawn[i].Glyph.Height))
            if (space.TryAdd(drawn[i].Glyph.Width, drawn[i].Glyph.Height, out var x, out var y))
                places[i] = (x, y);
        // Addition binds before the mask, so this rounds up to a multiple of 4: 96 stays 96, 97
        // becomes 100.
        var height = space.UsedHeight + 3 & ~3;
        var atlas = new byte[AtlasWidth * height];
        var glyphs = new Dictionary<int, Glyph>();
        for (var i = 0; i < drawn.Length; i++)
        {
            var (glyph, field) = drawn[i];
            for (var row = 0; row < glyph.Height; row++)
                field.AsSpan(row * glyph.Width, glyph.Width).CopyTo(atlas.AsSpan((places[i].Y + row) * AtlasWidth + places[i].X));
            glyphs.Add(letters[i], glyph with { X = places[i].X, Y = places[i].Y });
        }

        // A font's own line height leaves room for scripts that the game does not use.
        font.MeasureText(Tallest, out var tallest);
        // Pairs are measured in the main font's file only, so letters taken from the fallback are
        // left out and get no pair spacing.
        return new FontData(glyphs, PairSpacing.Measure(place.Packages.PathOf(recipe.File), [.. letters.Where(letter => font.GetGlyph(letter) != 0)]))
        {
            // Atlas sizes and spread are in pixels, the measures after them in parts of the letter
            // size. Y grows downwards, so the top is negative and Ascent turns it round.
            AtlasWidth = AtlasWidth,
            AtlasHeight = height,
            Atlas = atlas,
            Size = recipe.Size,
            Spread = spread,
            Ascent = -tallest.Top / recipe.Size,
            Descent = tallest.Bottom / recipe.Size,
            LineHeight = tallest.Height * Leading / recipe.Size,
            CapHeight = font.Metrics.CapHeight / recipe.Size,
        };
    }

    private static (Glyph Glyph, byte[] Field) Draw(int letter, SKFont font, SKFont fallback, float spread, string file)
    {
        var source = font.GetGlyph(letter) != 0 ? font : fallback;
        var number = source.GetGlyph(letter);
        if (number == 0)
            throw new ContentException(file, 0, $"no font has the letter \"{char.ConvertFromUtf32(letter)}\" ({letter:X4})");
        // Divided by the main font's size even for a fallback letter, whose own size was adapted:
        // 21 pixels at a letter size of 48 are 0.4375, whatever size the fallback has.
        var advance = source.GetGlyphWidths([number])[0] / font.Size;
        using var shape = source.GetGlyphPath(number);
        // A space has no outline: it takes no room in the atlas but keeps its advance.
        if (shape == null || shape.IsEmpty)
            return (new Glyph(0, 0, 0, 0, 0, 0, advance), []);
        var bounds = shape.TightBounds;
        // One pixel more than the spread, so the centres of the outermost pixels lie beyond it and
        // come out as 0. Neighbours in the atlas then don't shine into each other.
        var room = spread + 1;
        var left = MathF.Floor(bounds.Left - room);
        var top = MathF.Floor(bounds.Top - room);
        var width = (int)MathF.Ceiling(bounds.Right + room - left);
        var height = (int)MathF.Ceiling(bounds.Bottom + room - top);
        // X and Y stay 0 until the packing has found a place.
        return (new Glyph(0, 0, width, height, left / font.Size, -top / font.Size, advance), DistanceField.Draw(shape, left, top, width, height, spread));
    }

    private SKFont Open(string file, float size)
    {
        var path = place.Packages.PathOf(file);
        var typeface = SKTypeface.FromFile(path) ?? throw new StudioException($"{path} is no font, or is missing.");
        // Hinting would bend the outlines to the pixels of this one size, but the field is drawn
        // at many.
        return new SKFont(typeface, size) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };
    }

    private static FontRecipe Read(string file)
    {
        try
        {
            return JsonSerializer.Deserialize<FontRecipe>(File.ReadAllText(file), Strict)!;
        }
        catch (JsonException e)
        {
            // The parser counts lines from 0, the message from 1. An unknown line becomes 1.
            throw new ContentException(file, (int)(e.LineNumber ?? 0) + 1, e.Message);
        }
    }
}
