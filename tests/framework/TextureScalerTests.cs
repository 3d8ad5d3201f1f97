using System.Collections;

namespace Tests.Framework;

public sealed class TextureScalerTests : IDisposable
{
    private readonly GameHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>Pictures of one row and of one column must come out alike.</summary>
    [Theory]
    [InlineData("0 90 180", 2, "30 150")]
    [InlineData("0 100 200 100", 2, "50 150")]
    [InlineData("10 20 30", 3, "10 20 30")]
    [InlineData("0 100", 4, "0 50 100 100")]
    [InlineData("7", 3, "7 7 7")]
    public void Pixels_are_averaged_or_blended(string before, int size, string expected)
    {
        var pixels = before.Split(' ').SelectMany(static grey => new[] { byte.Parse(grey), byte.Parse(grey), byte.Parse(grey), byte.MaxValue }).ToArray();
        var row = new Texture(pixels.Length / 4, 1, pixels);
        Run(new TextureScaler().HighQualityReduction(row, size, 1));
        Assert.Equal(expected, Greys(row));
        Assert.Equal(size < pixels.Length / 4, row.KeepsPixels);

        // Rows count from the bottom, so a column is written upside down.
        var column = new Texture(1, pixels.Length / 4, [.. pixels.Chunk(4).Reverse().SelectMany(static pixel => pixel)]);
        Run(new TextureScaler().HighQualityReduction(column, 1, size));
        Assert.Equal(expected, string.Join(' ', Greys(column).Split(' ').Reverse()));
    }

    [Fact]
    public void A_transparent_neighbour_does_not_darken_an_edge()
    {
        var picture = new Texture(2, 1, [200, 100, 0, 255, 0, 0, 0, 0]);
        Run(new TextureScaler().HighQualityReduction(picture, 4, 1));
        Assert.Equal([100, 50, 0, 128], picture.Pixels!.AsSpan(4, 4).ToArray());
    }

    /// <summary>Neither where pixels are averaged: half of the colour is left, and half of its cover.</summary>
    [Fact]
    public void Nor_does_it_darken_what_shrinks()
    {
        var picture = new Texture(2, 2, [200, 100, 0, 255, 0, 0, 0, 0, 200, 100, 0, 255, 0, 0, 0, 0]);
        Run(new TextureScaler().HighQualityReduction(picture, 1, 1));
        Assert.Equal([100, 50, 0, 128], picture.Pixels!);
    }

    [Theory]
    [InlineData(false, "0 0 100 100")]
    [InlineData(true, "0 25 50 75")]
    public void The_plain_scalers_pick_or_blend(bool bilinear, string expected)
    {
        var picture = new Texture(2, 1, [0, 0, 0, 255, 100, 100, 100, 255]);
        var scaler = new TextureScaler();
        Run(bilinear ? scaler.Bilinear(picture, 4, 1) : scaler.Point(picture, 4, 1));
        Assert.Equal(expected, Greys(picture));
    }

    private static string Greys(Texture texture) => string.Join(' ', texture.Pixels!.Where(static (_, i) => i % 4 == 0));

    private void Run(IEnumerator steps)
    {
        var run = UpdateMgr.Inst.StartSequence(steps);
        host.StepUntil(() => run.IsDone);
        Assert.Empty(host.Exceptions);
    }
}
