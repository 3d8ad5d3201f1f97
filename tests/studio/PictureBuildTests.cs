using Studio;

namespace Tests.StudioTool;

/// <summary>Builds small sets of pictures in a folder of their own, with a single icon installed: a red square in the lower right quarter.</summary>
public sealed class PictureBuildTests : IDisposable
{
    private readonly DirectoryInfo root = Directory.CreateTempSubdirectory("lorvane-pictures-");

    public PictureBuildTests()
    {
        Write("package-lock.json", "{}");
        Write("node_modules/@iconify-json/noto/icons.json",
            """{ "icons": { "red-square": { "body": "<path id='a' fill='#ff0000' d='M64 64h64v64h-64z'/>" } } }""");
        Write("node_modules/.package-lock.json", "{}");
        Write("content/pictures/kit/shapes.xml", """
            <pictures>
              <colour name="sea" top="#0000FF" bottom="#000080"/>
              <shape name="box" needs="size" colour="sea" inset="{size / 4}">
                <defs><linearGradient id="fill"><stop stop-color="{colour.top}"/></linearGradient></defs>
                <rect x="{inset}" y="{inset}" width="{size - 2 * inset}" height="{size - 2 * inset}" fill="url(#fill)"/>
              </shape>
              <each side="8 16"><picture name="box-{side}" width="{side}" height="{side}" scale="1"><kit:box size="{side}"/></picture></each>
            </pictures>
            """);
    }

    public void Dispose() => root.Delete(true);

    [Fact]
    public void Icons_shapes_and_other_pictures_come_together()
    {
        Write("content/pictures/all.svg", """
            <svg width="40" height="20" scale="2" margin="3" borders="5 1 5 2" pivot="0.5 0">
              <icon name="red-square" size="20"/>
              <include picture="kit/box-8" x="20" width="16"/>
            </svg>
            """);
        Build();

        var index = PictureIndex.Load(OutputFolder);
        Assert.Equal(["all", "kit/box-16", "kit/box-8"], index.Pictures.Select(picture => picture.Name).Order());
        Assert.True(index.TryGet("all", out var all));
        Assert.Equal((80, 40, 2f, 0.5f, 0f), (all.FullWidth, all.FullHeight, all.Scale, all.PivotX, all.PivotY));
        Assert.Equal(new Borders(10, 2, 10, 4), all.Borders);
        // The box begins 4 units below the upper edge, the icon 10 units from the left; one clear pixel stays around both.
        Assert.Equal((19, 7), (all.TrimX, all.TrimY));
        Assert.Equal(0xFF0000FF, PixelOf(all, 15, 15));
        Assert.Equal(0xFFFF0000, PixelOf(all, 28, 8));
        Assert.Equal(0u, PixelOf(all, 18, 5));
    }

    /// <summary>Two squares side by side, blue above and red below, with one green line around both.</summary>
    [Fact]
    public void Groups_have_one_rim_and_gradients_say_themselves()
    {
        Write("content/pictures/all.xml", """
            <pictures>
              <picture name="part" width="8" height="16" only="included"><rect width="8" height="16" fill="#0000FF>#FF0000"/></picture>
              <picture name="pair" width="24" height="24" scale="1">
                <g rim="#00FF00" rim-width="2"><include picture="part" x="4" y="4"/><include picture="part" x="12" y="4"/></g>
              </picture>
            </pictures>
            """);
        Build();

        var index = PictureIndex.Load(OutputFolder);
        Assert.False(index.TryGet("part", out _));
        Assert.True(index.TryGet("pair", out var pair));
        Assert.Equal((2, 2), (pair.TrimX + 1, pair.TrimY + 1));
        Assert.Equal(0xFF00FF00, PixelOf(pair, 2, 10));
        foreach (var x in new[] { 3, 10, 11, 18 })
        {
            Assert.InRange(PixelOf(pair, x, 3) & 255, 0u, 40u);
            Assert.InRange(PixelOf(pair, x, 18) & 255, 215u, 255u);
        }
    }

    [Fact]
    public void Only_what_changed_is_drawn_again()
    {
        Assert.Equal(2, Build());
        Assert.Equal(0, Build());
        Write("content/pictures/new.svg", """<svg width="9" height="9"><include picture="kit/box-8"/></svg>""");
        Assert.Equal(1, Build());
        var shapes = Path.Combine(root.FullName, "content/pictures/kit/shapes.xml");
        File.WriteAllText(shapes, File.ReadAllText(shapes).Replace("#0000FF", "#00FF00"));
        Assert.Equal(3, Build());
    }

    [Theory]
    [InlineData("""<icon name="red-circle"/>""", "there is no icon \"red-circle\"; perhaps red-square")]
    [InlineData("""<include picture="gone"/>""", "there is no picture \"gone\"")]
    [InlineData("""<include picture="bad"/>""", "this contains itself")]
    [InlineData("""<rectangle width="5"/>""", "there is no element <rectangle>")]
    [InlineData("""<rect widht="5"/>""", "<rect> has no \"widht\"")]
    [InlineData("""<path d="M0 0 L5 X"/>""", "the path's \"d\" cannot be read")]
    [InlineData("""<rect fill="url(#gold)"/>""", "nothing has the id \"gold\"")]
    [InlineData("""<kit:ball/>""", "the kit has no shape \"ball\"")]
    [InlineData("""<kit:box/>""", "<kit:box> needs \"size\"")]
    [InlineData("""<kit:box size="5" colour="mud"/>""", "the colour \"mud\" has no \"top\"")]
    [InlineData("""<rect width="{size}"/>""", "nothing is called \"size\"")]
    [InlineData("""<rect>""", "")]
    public void A_fault_is_told_with_its_place(string line, string fault)
    {
        Write("content/pictures/bad.svg", $"<svg width=\"9\" height=\"9\">\n  <g>\n    {line}\n  </g>\n</svg>");

        var message = Assert.ThrowsAny<Exception>(() => Build()).Message;

        var lineNumber = fault.StartsWith("the colour") ? "shapes.xml:4" : fault == "" ? "bad.svg:4" : "bad.svg:3";
        Assert.Contains($"{lineNumber}: ", message);
        Assert.Contains(fault, message);
    }

    [Fact]
    public void All_pictures_of_the_game_can_be_drawn() => new PictureBuild(Workplace.Find()).Build();

    private string OutputFolder => Path.Combine(root.FullName, "artifacts/content/pictures");

    private int Build()
    {
        var build = new PictureBuild(new Workplace(root.FullName));
        build.Build();
        return build.Drawings;
    }

    /// <summary>The pixel in the middle of a unit of the picture.</summary>
    private uint PixelOf(Picture picture, int x, int y)
    {
        using var sheet = Qoi.Load(Path.Combine(OutputFolder, picture.Sheet.File));
        return sheet.Row(picture.Y + (int)(y * picture.Scale) + 1 - picture.TrimY)[picture.X + (int)(x * picture.Scale) + 1 - picture.TrimX];
    }

    private void Write(string file, string text)
    {
        var path = Path.Combine(root.FullName, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
