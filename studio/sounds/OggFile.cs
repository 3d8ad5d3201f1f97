using OggVorbisEncoder;

namespace Studio.Sounds;

/// <summary>Writes OGG Vorbis files that remember which text they were made from.</summary>
internal static class OggFile
{
    private const string SourceTag = "SOURCE";
    private const int Serial = 1;
    private const int Piece = 4096;

    // The encoder swallows this many samples at the beginning.
    private const int Swallowed = 1024;

    // It writes unreadable files at some other qualities, and its tables are shared by all threads.
    private const float MonoQuality = 0.5f;
    private const float StereoQuality = 0.2f;
    private static readonly Lock Encoder = new();

    /// <summary>A looping sound is led in by its own end, so that no edge is heard where it begins again.</summary>
    public static void Write(string path, Sound sound, bool loops, string source)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var led = sound.Channels.Select(channel => LedIn(channel, loops)).ToArray();
        lock (Encoder)
            Encode(path, new Sound(led), source);
    }

    private static float[] LedIn(float[] channel, bool loops)
    {
        var led = new float[Swallowed + channel.Length];
        channel.CopyTo(led, Swallowed);
        if (loops)
            channel.AsSpan(^Swallowed..).CopyTo(led);
        return led;
    }

    private static void Encode(string path, Sound sound, string source)
    {
        using var file = File.Create(path);
        var info = VorbisInfo.InitVariableBitRate(
            sound.Channels.Length, Sound.Rate, sound.Channels.Length == 1 ? MonoQuality : StereoQuality);
        var comments = new Comments();
        comments.AddTag(SourceTag, source);
        var stream = new OggStream(Serial);
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(comments));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        WritePages(stream, file, force: true);

        var encoder = ProcessingState.Create(info);
        for (var start = 0; start <= sound.Length; start += Piece)
        {
            var length = Math.Min(Piece, sound.Length - start);
            if (length > 0)
                encoder.WriteData(sound.Channels, length, start);
            if (length < Piece)
                encoder.WriteEndOfStream();
            while (!stream.Finished && encoder.PacketOut(out var packet))
            {
                stream.PacketIn(packet);
                WritePages(stream, file, force: false);
            }
        }
        WritePages(stream, file, force: true);
    }

    /// <summary>What <see cref="Write"/> was told of the source, or null.</summary>
    public static string? SourceOf(string path)
    {
        if (!File.Exists(path))
            return null;
        using var file = File.OpenRead(path);
        var start = new byte[512];
        var text = System.Text.Encoding.Latin1.GetString(start, 0, file.ReadAtLeast(start, start.Length, throwOnEndOfStream: false));
        var tag = text.IndexOf(SourceTag + "=", StringComparison.Ordinal);
        return tag < 0 ? null : new string([.. text.Skip(tag + SourceTag.Length + 1).TakeWhile(char.IsAsciiHexDigit)]);
    }

    private static void WritePages(OggStream stream, Stream file, bool force)
    {
        while (stream.PageOut(out var page, force))
        {
            file.Write(page.Header);
            file.Write(page.Body);
        }
    }
}
