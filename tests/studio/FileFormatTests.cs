/*
 * Checks two formats of the studio tool by using them: pictures go through Qoi and must come back
 * bit for bit, and the fonts are built, loaded with FontData and examined letter by letter.
 */
using Studio;

namespace Tests.StudioTool;

public class FileFormatTests
{
    [Fact]
    public void A_picture_comes_back_as_it_was_stored()
    {
        // Noise, long runs, small steps and changes of transparency take every way through the format.
        var chance = new Random(5);
        // These are 33410 pixels, so the blocks of 4000 below are numbered 0 to 8, and 6 to 8 take
        // the last case.
        using var picture = new Bitmap(257, 130);
        var pixels = picture.Pixels;
        // Blocks 3 and 4 look back at most 39 pixels, which exist because earlier blocks are
        // filled. In the last case the transparency changes after each 100 pixels: it is 240 at
        // pixel 24000 and passes from 255 to 0 at 25600.
        for (var i = 0; i < pixels.Length; i++)
            pixels[i] = (i / 4000) switch
            {
                0 or 5 => (uint)chance.NextInt64(1L << 32),
                1 => 0xFF000000,
                2 => 0xFF102030 + (uint)(i % 7) * 0x010101,
                3 => pixels[i - 1] + (uint)chance.Next(0, 30) * 0x000301,
                4 => pixels[i - chance.Next(1, 40)],
                _ => (uint)(i / 100 << 24 | 0x0A0B0C),
            };

        var file = Qoi.Encode(picture);
        using var copy = Qoi.Decode(file);
        var reader = new QoiReader(file);
        var inPieces = new byte[picture.Bytes.Length];
        // 257 * 130 * 4 = 133640 bytes divide evenly by 40, so the last piece is full. Pieces of
        // ten pixels cut through long runs, which the reader must carry over from one call to the
        // next.
        for (var at = 0; at < inPieces.Length; at += 40)
            reader.Read(inPieces.AsSpan(at, 40));

        Assert.Equal((257, 130), (copy.Width, copy.Height));
        Assert.True(copy.Pixels.SequenceEqual(pixels));
        Assert.True(picture.Bytes.SequenceEqual(inPieces));
        // A file that breaks off must be refused and not give half a picture.
        Assert.Throws<InvalidDataException>(() => Qoi.Decode(file[..(file.Length / 2)]));
        Assert.Throws<InvalidDataException>(() => Qoi.Decode("no picture, but long enough to be one"u8.ToArray()));
    }

    [Fact]
    public void Every_font_writes_the_five_languages()
    {
        var place = Workplace.Find();
        new FontBuild(place).Build();
        var files = Directory.GetFiles(Path.Combine(place.Output, "fonts"), "*" + FontData.Ending);
        // Without files the loop below would pass without having looked at anything.
        Assert.NotEmpty(files);
        const string Letters =
            "The quick brown fox jumps over the lazy dog! 0123456789 (+50%) 12,450 1:24 $€£ → ← ↑ ↓ ×" +
            "Voix ambiguë d’un cœur qui, au zéphyr, préfère les jattes de kiwis. Où ça, là-bas ? ÀÂÇÉÈÊËÎÏÔŒÙÛŸ «»" +
            "Zwölf Boxkämpfer jagen Viktor quer über den großen Sylter Deich. ÄÖÜẞ „“" +
            "Quel vituperabile xenofobo zelante assaggia il whisky ed esclama: alleluja! È perché città così più" +
            "¿El pingüino Wenceslao hizo kilómetros bajo exhaustiva lluvia y frío? ¡Añoraba a su querido cachorro! ÁÍÓÚÑª º";

        foreach (var font in files.Select(FontData.Load))
        {
            // Joining the missing letters makes a failure show which they are. The space is among
            // those demanded.
            Assert.Equal("", string.Concat(Letters.Distinct().Where(letter => !font.Has(letter))));
            // A sign from outside the five languages shows that Has can also say no.
            Assert.False(font.Has('漢'));
            Assert.True(font.Kerning('A', 'V') < 0);
            Assert.True(font.TryGet('I', out var stem));
            // The glyph's box has a margin of Spread around the letter, which is taken off before
            // the top is compared with the height of capitals.
            Assert.InRange(stem.Top * font.Size - font.Spread, font.CapHeight * font.Size - 2, font.CapHeight * font.Size + 3);
            Assert.True(font.Atlas[(stem.Y + stem.Height / 2) * font.AtlasWidth + stem.X + stem.Width / 2] > 140);
            Assert.Equal(0, font.Atlas[stem.Y * font.AtlasWidth + stem.X]);
            Assert.InRange(font.Spread / font.Size, 1 / 8f, 1 / 4f);
        }
    }
}
