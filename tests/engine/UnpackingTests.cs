/*
 * Feeds the readers small inputs that unpack or nest far beyond their size, and expects an
 * ordinary exception.
 */
using System.IO.Compression;
using System.Text;

namespace Tests.Engine;

/// <summary>Small files that would take more than the machine has.</summary>
public sealed class UnpackingTests
{
    [Fact]
    public void AnythingPackedHasALimit()
    {
        var packed = new MemoryStream();
        // The block has to close the GZipStream before anything is read, since closing writes the
        // end of the packed data; the last argument leaves the MemoryStream open.
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest, true))
            gzip.Write(new byte[3000]);
        Assert.Equal(3000, Unpack(3000).Length);
        Assert.Throws<InvalidDataException>(() => Unpack(2999));

        byte[] Unpack(long most)
        {
            packed.Position = 0;
            using var stream = new LimitedStream(new GZipStream(packed, CompressionMode.Decompress, true), most);
            var content = new MemoryStream();
            stream.CopyTo(content);
            return content.ToArray();
        }
    }

    /// <summary>A program whose stack is full can't even complain.</summary>
    [Fact]
    public void ADeepFileIsAnError()
    {
        // The text is well-formed, so only its depth can be refused. .NET can't catch a stack
        // overflow, which would end the whole test run.
        const int depth = 200_000;
        var text = string.Concat(Enumerable.Repeat("<a>", depth)) + string.Concat(Enumerable.Repeat("</a>", depth));
        Assert.Throws<ContentException>(() => ContentNode.FromXml("deep.xml", new MemoryStream(Encoding.UTF8.GetBytes(text))));
    }
}
