/*
 * Puts sprites before a camera, steps the Host once and asks the finished DrawnFrame what was
 * drawn, in which order and where. Each test starts with a window of 1000 x 500 and a camera 20 in
 * front of the origin, so a sprite at zero lies under the pixel (500, 250). Add and At place the
 * objects. Changes show in Frame only after the next host.Step.
 */
using Matrix4x4 = System.Numerics.Matrix4x4;

namespace Tests.Engine.Drawings;

/// <summary>What lies where on the window, asked without a graphics card.</summary>
public sealed class DrawingTests : IDisposable
{
    private static readonly Sprite Square = MakeSquare();
    private readonly Host host = new(new HeadlessWindow(1000, 500));
    private readonly Camera camera;

    public DrawingTests()
    {
        // Layers are listed from back to front, so Front covers the others.
        SortingLayers.Set("Back", "Default", "Front");
        camera = new GameObject("Camera") { Tag = Camera.MainTag }.AddComponent<Camera>();
        camera.FieldOfView = 20;
        camera.Transform.Position = new Vector3(0, 0, -20);
    }

    private static DrawnFrame Frame => Drawing.Frame;

    public void Dispose() => host.Dispose();

    /// <summary>
    /// Each row gives the upper sprite one advantage, mostly against a handicap, and together they
    /// fix the ranking: layer, order, queue, distance, then time of adding. The pivot row puts the
    /// sprite itself farther away, at 3, but has it sorted at -5. The actions run inside the test,
    /// when the Host already exists.
    /// </summary>
    public static TheoryData<string, Action<SpriteRenderer>> Covering => new()
    {
        { "added later", _ => { } },
        { "nearer", sprite => sprite.Transform.Position = new Vector3(0, 0, -0.01f) },
        { "nearer by its pivot", sprite => (sprite.SortingPivot, sprite.Transform.Position) = (At(-5), new Vector3(0, 0, 3)) },
        { "higher queue, though farther", sprite => (sprite.OwnMaterial.RenderQueue, sprite.Transform.Position) = (1, new Vector3(0, 0, 3)) },
        { "higher order, though lower queue", sprite => (sprite.SortingOrder, sprite.OwnMaterial.RenderQueue) = (1, -5) },
        { "nearer layer, though lower order", sprite => (sprite.SortingLayer, sprite.SortingOrder) = ("Front", -9) },
    };

    [Theory]
    [MemberData(nameof(Covering))]
    public void Covers(string why, Action<SpriteRenderer> raise)
    {
        var below = Add(Vector3.zero);
        var above = Add(Vector3.zero);
        above.OwnMaterial.Name = why;
        raise(above);
        if (why != "added later")
        {
            // Now the other one was added later, so only the reason can decide.
            below.Enabled = false;
            below.Enabled = true;
        }

        host.Step();

        // ShapesAt begins with the topmost shape, and the material's name tells which sprite that
        // is.
        Assert.Equal(why, Frame.ShapesAt(new Vector2(500, 250)).First().Material.Name);
    }

    /// <summary>
    /// Linear fog grows from 10 to 30, so 20 gives 0.5, and it's held between 0 and 1 outside. The
    /// others are 1 - e^-0.2 = 0.181 and 1 - e^-0.04 = 0.039, with 0.2 being density times
    /// distance.
    /// </summary>
    [Theory]
    [InlineData(FogMode.Linear, 20, 0.5)]
    [InlineData(FogMode.Exponential, 20, 0.181)]
    [InlineData(FogMode.ExponentialSquared, 20, 0.039)]
    [InlineData(FogMode.Linear, 45, 1)]
    [InlineData(FogMode.Linear, 5, 0)]
    public void FogVeilsTheWorldByDistance(FogMode mode, float distance, float amount)
    {
        (DistanceFog.Mode, DistanceFog.Density, DistanceFog.Start, DistanceFog.End) = (mode, 0.01f, 10, 30);
        (DistanceFog.Color, DistanceFog.IsOn) = (new Color(1, 0, 0), true);
        Add(new Vector3(0, 0, distance - 20));
        host.Step();
        // Red is in the lowest byte, and the top byte holds the amount of fog.
        Assert.Equal(255u, Frame.Corners[0].Fog & 0xFFFFFF);
        Assert.Equal(amount, (Frame.Corners[0].Fog >> 24) / 255f, 0.005f);
    }

    [Fact]
    public void AFrameKnowsWhoDrewAndLetsGoOfHim()
    {
        var seen = SeeAndDestroy();
        host.Step();
        Assert.Empty(Frame.Shapes);
        GC.Collect();
        Assert.False(seen.IsAlive);

        // The sprite and the shape are locals of a method of their own; in the test itself they
        // could stay referenced until its end, and the collector would have to keep the sprite.
        WeakReference SeeAndDestroy()
        {
            var sprite = Add(Vector3.zero);
            sprite.Color = new Color(1, 1, 1, 0.4f);
            host.Step();
            var shape = Frame.Shapes.Single();
            Assert.Equal(sprite, shape.Source);
            Assert.Equal(0.4f, shape.Opacity, 0.01f);
            EngineObject.Destroy(sprite.GameObject);
            host.Step();
            return new WeakReference(sprite);
        }
    }

    [Fact]
    public void CamerasDrawByDepthAndOnlyTheirLayers()
    {
        var hud = new GameObject("Hud camera").AddComponent<Camera>();
        (hud.Depth, hud.CullingMask, camera.CullingMask) = (-1, 1 << 5, ~(1 << 5));
        hud.Transform.Position = new Vector3(0, 0, -20);
        var world = Add(Vector3.zero);
        var label = Add(new Vector3(0, 0, -1));
        label.GameObject.Layer = 5;
        world.OwnMaterial.Name = "world";

        host.Step();

        // Each camera skips the other's layer, so two sprites make two shapes and not four. The
        // label is nearer, but its camera has the lower depth and draws first, leaving the world
        // on top.
        Assert.Equal(2, Frame.Shapes.Count());
        Assert.Equal("world", Frame.Shapes.Last().Material.Name);
    }

    [Fact]
    public void LikeGoesWithLikeUnlessSomethingLiesBetween()
    {
        var other = MakeSquare();
        for (var i = -4; i <= 4; i++)
        {
            Add(new Vector3(i * 1.2f, 0));
            Add(new Vector3(i * 1.2f, 0, -0.1f)).Sprite = other;
        }
        host.Step();
        // Eighteen sprites with two textures, added in turn, need only two batches.
        Assert.Equal([Square.Texture, other.Texture], Frame.Batches.ToArray().Select(batch => batch.State.Texture));

        // This one has the first texture but covers the middle pair. Joining the first batch would
        // put it behind the other texture, so it needs a third.
        Add(new Vector3(0, 0, -0.2f));
        host.Step();
        Assert.Equal(3, Frame.Batches.Length);
    }

    [Fact]
    public void ClipsCutEachOtherAndLetGoAgain()
    {
        var boxes = new List<PixelBox>();
        var shape = new Shape();
        shape.AddSprite(Square, new Rect(0, 0, 400, 400), uint.MaxValue);
        // The delegate is kept in a variable because the same one has to be removed afterwards.
        Action<DrawList> draw = list =>
        {
            // Only the list without a camera is used, whose coordinates are pixels of the window.
            if (list.Camera != null)
                return;
            list.PushClip(new Rect(100, 100, 200, 200), Matrix4x4.Identity);
            list.PushClip(new Rect(0, 0, 50, 50), Matrix4x4.CreateTranslation(90, 120, 0));
            Add(1);
            list.PopClip();
            Add(2);
            list.PushClip(new Rect(500, 0, 50, 50), Matrix4x4.Identity);
            Add(3);
            list.PopClip();
            list.PopClip();
            Add(4);

            void Add(int order) =>
                list.Add(new SortKey(0, order, 0), Material.Default, Square.Texture, shape.Vertices, shape.Indices, Matrix4x4.Identity);
        };
        Drawing.AddSource(draw);
        host.Step();
        Drawing.RemoveSource(draw);

        // The second clip lies at 90 to 140 by 120 to 170, and the first cuts its left side off at
        // 100. The third doesn't meet the first at all, so shape 3 is missing. After the last
        // PopClip shape 4 is whole again.
        Assert.Equal(
            [new PixelBox(100, 120, 140, 170), new PixelBox(100, 100, 300, 300), new PixelBox(0, 0, 400, 400)],
            Frame.Shapes.Select(drawn => drawn.Box));
    }

    [Fact]
    public void TellsWhenSomethingComesIntoSightAndLeaves()
    {
        var heard = new List<bool>();
        var sprite = Add(new Vector3(100, 0));
        sprite.VisibilityChanged += heard.Add;
        host.Step();
        sprite.Transform.Position = Vector3.zero;
        host.Step();
        sprite.Transform.Position = new Vector3(0, 0, -30);
        host.Step();
        // Starting out of sight isn't reported; only the changes are. The last place, at -30, is
        // behind the camera.
        Assert.Equal([true, false], heard);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void PointsFindTheirWayBackFromTheScreen(bool orthographic)
    {
        camera.Orthographic = orthographic;
        camera.Transform.Position = new Vector3(3, -2, -15);
        camera.Transform.EulerAngles = new Vector3(-12, -10, 5);
        var world = new Vector3(-2, 1.5f, 4);

        var screen = camera.WorldToScreen(world);
        Assert.Equal(0, Vector3.Distance(world, camera.ScreenToWorld(screen)), 3);
        var ray = camera.ScreenRay(screen);
        // The cross product is zero when the point lies on the line of the ray.
        Assert.Equal(0, Vector3.Cross(world - ray.Origin, ray.Direction).magnitude, 3);

        // The projection that draws agrees with the one that converts.
        Add(world).Transform.LocalScale = new Vector3(0.01f, 0.01f, 0.01f);
        host.Step();
        Assert.True(Frame.Shapes.Single().Box.Holds(screen));
    }

    [Fact]
    public void SeesBoxesThatReachIntoItsView()
    {
        // Half the height of the view at distance 20, about 3.53.
        var half = 20 * MathF.Tan(10 * MathF.PI / 180);
        Assert.Equal(half, camera.ViewportToWorld(new Vector3(0.5f, 1, 20)).y, 4);
        Assert.True(camera.Sees(new Bounds(new Vector3(-1, half - 0.1f, 0), new Vector3(1, half + 5, 1))));
        // The box reaches back to distance 21, where the view is 0.18 higher; a gap of 0.3 keeps
        // it outside there too.
        Assert.False(camera.Sees(new Bounds(new Vector3(-1, half + 0.3f, 0), new Vector3(1, half + 5, 1))));
        Assert.False(camera.Sees(new Bounds(new Vector3(-1, -1, -25), new Vector3(1, 1, -21))));
        // No corner of this box is in view, since it surrounds the camera, and yet it has to be
        // seen.
        Assert.True(camera.Sees(new Bounds(new Vector3(-99, -99, -99), new Vector3(99, 99, 99))));
    }

    [Fact]
    public void PicturesFromOutsideAreReadOrRefused()
    {
        byte[] pixels = [255, 0, 0, 255, 0, 64, 0, 128, 0, 0, 0, 0];
        var file = ImageFile.EncodePng(3, 1, pixels);
        Assert.Equal(pixels, ImageFile.Decode(file).Pixels);
        // Forty bytes go past the signature and header, 33 bytes together, so the size is known
        // but the picture is cut off.
        Assert.Throws<InvalidDataException>(() => ImageFile.Decode(file.AsSpan(0, 40)));
        Assert.Throws<InvalidDataException>(() => ImageFile.Decode("<html>"u8));
        // The size stands behind the first sixteen bytes.
        (file[16], file[20]) = (0x10, 0x10);
        // The changed bytes are the highest of width and height, making both over 268 million. The
        // header's checksum no longer fits either, but the size has to be what is refused.
        Assert.Contains("larger", Assert.Throws<InvalidDataException>(() => ImageFile.Decode(file)).Message);
    }

    private static SpriteRenderer Add(Vector3 place)
    {
        var renderer = new GameObject("Square").AddComponent<SpriteRenderer>();
        (renderer.Sprite, renderer.Transform.Position) = (Square, place);
        return renderer;
    }

    private static Transform At(float z)
    {
        var marker = new GameObject("Marker").Transform;
        marker.Position = new Vector3(0, 0, z);
        return marker;
    }

    /// <summary>
    /// Each call makes a new texture, so squares from two calls can't share a batch.
    /// </summary>
    private static Sprite MakeSquare() => new(new Texture(1, 1, [255, 255, 255, 255]), new Rect(0, 0, 1, 1), new Vector2(100, 100));
}
