/*
 * Makes sprites from an index and owns the textures they share. The constructor creates a texture
 * for each sheet without reading its file; the pixels come through Source later. Find builds a new
 * sprite at each call, and Release disposes of the textures under all sprites made here.
 */
namespace Engine;

/// <summary>Pictures that came together, with the sheets that hold them.</summary>
internal sealed class PictureSet
{
    private readonly PictureIndex index;
    private readonly Dictionary<PictureSheet, Texture> sheets = [];

    /// <param name="read">Gives the bytes of a sheet's file, each time it is needed.</param>
    public PictureSet(PictureIndex index, Func<string, byte[]> read)
    {
        // Index.Sheets holds no equal sheets, so Add meets no key twice.
        this.index = index;
        foreach (var sheet in index.Sheets)
            sheets.Add(sheet, new Texture(sheet.Width, sheet.Height)
            {
                Name = sheet.File,
                Repeats = sheet.Repeats,
                Source = () => new QoiReader(read(sheet.File)),
            });
    }

    public IEnumerable<string> Names => index.Pictures.Select(static picture => picture.Name);

    public Sprite? Find(string name) => index.TryGet(name, out var picture) ? Make(picture) : null;

    public void Release()
    {
        foreach (var texture in sheets.Values)
            texture.Dispose();
    }

    private Sprite Make(Picture picture)
    {
        // Drawn counts from the lower edge, while the trim counts from the top: full height 100,
        // TrimY 10 and height 60 give 100 - 10 - 60 = 30. Border likewise goes left, bottom,
        // right, top.
        var sheet = picture.Sheet;
        var uv = new Rect(
            picture.X / (float)sheet.Width, picture.Y / (float)sheet.Height, picture.Width / (float)sheet.Width, picture.Height / (float)sheet.Height);
        var borders = picture.Borders;
        return new Sprite(sheets[sheet], uv, new Vector2(picture.FullWidth, picture.FullHeight))
        {
            Name = picture.Name,
            Drawn = new Rect(picture.TrimX, picture.FullHeight - picture.TrimY - picture.Height, picture.Width, picture.Height),
            Pivot = new Vector2(picture.PivotX, picture.PivotY),
            Border = new Vector4(borders.Left, borders.Bottom, borders.Right, borders.Top),
            PixelsPerUnit = picture.PixelsPerUnit,
        };
    }
}
