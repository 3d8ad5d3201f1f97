namespace Engine;

/// <summary>The built pictures as sprites, by name. Their sheets are read when one of them is first drawn, or ahead of time when asked.</summary>
public static class Pictures
{
    private static readonly Dictionary<PictureSheet, Texture> Sheets = [];
    private static PictureIndex? index;

    /// <summary>Reads the index and teaches <see cref="Resources"/> to find sprites.</summary>
    public static void Open(string folder)
    {
        index = PictureIndex.Load(folder);
        Sheets.Clear();
        foreach (var sheet in index.Sheets)
            Sheets.Add(sheet, new Texture(sheet.Width, sheet.Height)
            {
                Name = sheet.File,
                Repeats = sheet.Repeats,
                Source = () => new QoiReader(File.ReadAllBytes(Path.Combine(folder, sheet.File))),
            });
        Resources.Provide(Find);
        Clip.FindSprite = Find;
    }

    /// <summary>The picture of a name, or null.</summary>
    public static Sprite? Find(string name) =>
        index != null && index.TryGet(name, out var picture) ? Make(picture) : null;

    /// <summary>Brings the sheets of a group, such as "cards", before anything of it is drawn.</summary>
    public static void Prepare(string group)
    {
        foreach (var (sheet, texture) in Sheets)
            if (sheet.File.StartsWith(group + "-", StringComparison.Ordinal))
                texture.Prepare();
    }

    private static Sprite Make(Picture picture)
    {
        var sheet = picture.Sheet;
        var uv = new Rect(
            picture.X / (float)sheet.Width, picture.Y / (float)sheet.Height, picture.Width / (float)sheet.Width, picture.Height / (float)sheet.Height);
        var borders = picture.Borders;
        return new Sprite(Sheets[sheet], uv, new Vector2(picture.FullWidth, picture.FullHeight))
        {
            Name = picture.Name,
            Drawn = new Rect(picture.TrimX, picture.FullHeight - picture.TrimY - picture.Height, picture.Width, picture.Height),
            Pivot = new Vector2(picture.PivotX, picture.PivotY),
            Border = new Vector4(borders.Left, borders.Bottom, borders.Right, borders.Top),
            PixelsPerUnit = picture.PixelsPerUnit,
        };
    }
}
