/*
 * Keeps picture descriptions by name and turns them into a binary index and back. Load hands the
 * file's bytes to Read, which rebuilds the sheets first and then the pictures that refer to them
 * by number; Save writes the same sequence. The layout has no field names or offsets, so reader
 * and writer must agree on the order and type of the values.
 */
using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>All pictures by name, and the sheets that hold them. Read whole at the start; the sheets follow when needed.</summary>
public sealed class PictureIndex
{
    public const string FileName = "index.bin";
    private const int Format = 0x31584950;

    private readonly Dictionary<string, Picture> pictures;

    public PictureIndex(IEnumerable<Picture> pictures)
    {
        // Names are compared by their exact characters, case included; a name that occurs twice
        // makes ToDictionary throw.
        this.pictures = pictures.ToDictionary(picture => picture.Name, StringComparer.Ordinal);
        // Sheets are records, so Distinct compares file, size and repeating: pictures with equal
        // but separate sheet objects still share one entry.
        Sheets = [.. this.pictures.Values.Select(picture => picture.Sheet).Distinct()];
    }

    public IReadOnlyList<PictureSheet> Sheets { get; }

    public IReadOnlyCollection<Picture> Pictures => pictures.Values;

    public bool TryGet(string name, [NotNullWhen(true)] out Picture? picture) => pictures.TryGetValue(name, out picture);

    /// <summary>Reads the index of a built pictures folder.</summary>
    public static PictureIndex Load(string folder) => Read(Path.Combine(folder, FileName), File.ReadAllBytes(Path.Combine(folder, FileName)));

    /// <param name="file">Names the index where it is faulty.</param>
    internal static PictureIndex Read(string file, byte[] data)
    {
        using var reader = new BinaryReader(new MemoryStream(data));
        try
        {
            if (reader.ReadInt32() != Format)
                throw new InvalidDataException($"{file}: this is no index of pictures, or one of another version");
            // Sheets have to come before the pictures, because ReadPicture looks up a sheet by its
            // place in this array.
            var sheets = new PictureSheet[reader.ReadInt32()];
            for (var i = 0; i < sheets.Length; i++)
                sheets[i] = new PictureSheet(reader.ReadString(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadBoolean());
            var pictures = new Picture[reader.ReadInt32()];
            for (var i = 0; i < pictures.Length; i++)
                pictures[i] = ReadPicture(reader, sheets);
            return new PictureIndex(pictures);
        }
        catch (EndOfStreamException e)
        {
            // A file cut short shows itself as a read past the end; it is reported like a wrong
            // format, with the file's name.
            throw new InvalidDataException($"{file}: the index of pictures ends too early", e);
        }
    }

    public void Save(string folder)
    {
        using var writer = new BinaryWriter(File.Create(Path.Combine(folder, FileName)));
        writer.Write(Format);
        writer.Write(Sheets.Count);
        // Gives a sheet its position in the file, which a picture stores instead of the sheet
        // itself. The first sheet gets 0, as Count is taken before the entry is added.
        var numbers = new Dictionary<PictureSheet, int>();
        foreach (var sheet in Sheets)
        {
            numbers.Add(sheet, numbers.Count);
            writer.Write(sheet.File);
            writer.Write(sheet.Width);
            writer.Write(sheet.Height);
            writer.Write(sheet.Repeats);
        }
        writer.Write(pictures.Count);
        foreach (var picture in pictures.Values)
            WritePicture(writer, picture, numbers[picture.Sheet]);
    }

    /// <summary>
    /// C# runs these initialisers, and the arguments of Borders, from top to bottom and left to
    /// right. Their order is therefore the file's layout, and moving a line changes what it reads.
    /// </summary>
    private static Picture ReadPicture(BinaryReader reader, PictureSheet[] sheets) => new()
    {
        Name = reader.ReadString(),
        Sheet = sheets[reader.ReadInt32()],
        X = reader.ReadInt32(),
        Y = reader.ReadInt32(),
        Width = reader.ReadInt32(),
        Height = reader.ReadInt32(),
        FullWidth = reader.ReadInt32(),
        FullHeight = reader.ReadInt32(),
        TrimX = reader.ReadInt32(),
        TrimY = reader.ReadInt32(),
        PivotX = reader.ReadSingle(),
        PivotY = reader.ReadSingle(),
        Borders = new Borders(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle()),
        Scale = reader.ReadSingle(),
    };

    /// <summary>
    /// Mirrors ReadPicture value for value. A field added to one must be added to the other at the
    /// same place, and files written before that no longer fit, which a changed Format lets Read
    /// detect.
    /// </summary>
    private static void WritePicture(BinaryWriter writer, Picture picture, int sheet)
    {
        writer.Write(picture.Name);
        writer.Write(sheet);
        writer.Write(picture.X);
        writer.Write(picture.Y);
        writer.Write(picture.Width);
        writer.Write(picture.Height);
        writer.Write(picture.FullWidth);
        writer.Write(picture.FullHeight);
        writer.Write(picture.TrimX);
        writer.Write(picture.TrimY);
        writer.Write(picture.PivotX);
        writer.Write(picture.PivotY);
        // Left, top, right, bottom is the order in which ReadPicture fills the parameters of
        // Borders.
        writer.Write(picture.Borders.Left);
        writer.Write(picture.Borders.Top);
        writer.Write(picture.Borders.Right);
        writer.Write(picture.Borders.Bottom);
        writer.Write(picture.Scale);
    }
}
