using Jorn.V1_1;

namespace Tests.Framework;

/// <summary>Meshes, bridges and colours of sceneries.</summary>
public sealed class SceneryEffectTests : IDisposable
{
    private readonly GameHost host = new();
    private readonly GameObject owner = new("Owner");

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_tube_follows_its_curve_and_can_be_turned_inside_out()
    {
        var line = new Straight();
        var tube = MeshHelper.ExtrudeSpline(line, owner, 3, 5, 1, 0, 1, false);
        Assert.Equal((15, 48), (tube.Vertices.Length, tube.GetTriangles().Length));
        Assert.True(tube.Vertices[0] == new Vector3(0, 0, 1) && tube.Vertices[1] == new Vector3(0, -1, 0));
        Assert.True(tube.Vertices[10] == tube.Vertices[14]);
        Assert.Equal(-tube.Normals[0], MeshHelper.ExtrudeSpline(line, owner, 3, 5, 1, 0, 1, true).Normals[0]);
    }

    /// <summary>The farthest first; a grid that moves or goes takes its cells along, the others stay.</summary>
    [Fact]
    public void Patches_are_drawn_as_one_mesh()
    {
        owner.SetActive(false);
        var near = Child<BezierPatchGrid>(new Vector3(0, 0, 1));
        var far = Child<BezierPatchGrid>(new Vector3(0, 0, 2));
        foreach (var grid in new[] { near, far })
            grid.quads = [Square()];
        owner.AddComponent<PatchRenderer>().meshType = PatchRenderer.MeshType.Dynamic;
        owner.SetActive(true);
        host.Step(2);
        var mesh = owner.GetComponent<MeshRenderer>()!.Mesh!;
        Assert.Equal([2, 1], mesh.Vertices.Where(static (_, i) => i % 4 == 0).Select(static corner => corner.z));
        near.Transform.LocalPosition = new Vector3(5, 0, 1);
        host.Step(1);
        Assert.Equal([0, 5], mesh.Vertices.Where(static (_, i) => i % 4 == 0).Select(static corner => corner.x));
        far.GameObject.SetActive(false);
        host.Step(1);
        Assert.Equal(5, Assert.Single(mesh.Vertices.Where(static (_, i) => i % 4 == 0)).x);
    }

    [Fact]
    public void Flat_pieces_bend_with_their_bones()
    {
        owner.SetActive(false);
        var bone = Child<Spawner>(new Vector3(1, 1)).Transform;
        var node = Child<QuadNode>(Vector3.zero);
        node.quads = [new QuadNodeQuad { p10 = new Vector2(1, 0), p01 = new Vector2(0, 1), p11 = new Vector2(1, 1), bone11 = bone }];
        node.subdivX = 2;
        owner.AddComponent<QuadRenderer>();
        owner.SetActive(true);
        host.Step(2);
        var drawn = new Mesh();
        var renderer = owner.GetComponent<SkinnedMeshRenderer>()!;
        Assert.Equal(8, renderer.Mesh!.Vertices.Length);
        bone.Position += new Vector3(0, 2);
        renderer.Bake(drawn);
        Assert.Equal((new Vector3(0, 1), new Vector3(0.5f, 2), new Vector3(1, 3)), (drawn.Vertices[2], drawn.Vertices[3], drawn.Vertices[7]));
        node.quads[0]!.disabled = true;
        node.dirty = true;
        host.Step(2);
        Assert.False(renderer.Enabled);
    }

    [Theory]
    [InlineData(0, 0, 0.5f)]
    [InlineData(1, 3, 1.5f)]
    [InlineData(2, 1, 2)]
    public void A_bridge_sags_under_those_who_stand_on_it(int bodies, float mass, float sag)
    {
        var surface = new ContactSineSurface { sagLimit = -2 };
        for (var i = 0; i < bodies; i++)
            surface.contactBodies.Add(new ContactBody { transform = owner.Transform, rigidbody = null!, mass = mass, groundedFactor = 1 });
        Assert.Equal(-sag, surface.GetLocalYAt(0), 0.001f);
        Assert.Equal((0, new Vector3(0, 1, 0)), (surface.GetLocalYAt(0.95f), surface.GetNormalAt(0)));
    }

    [Fact]
    public void A_bridge_carries_who_falls_on_it_and_comes_up_again()
    {
        var bridge = owner.AddComponent<BoxCollider>();
        bridge.IsTrigger = true;
        var surface = owner.AddComponent<Bridge>().surface;
        var walker = new GameObject("walker");
        walker.Transform.Position = new Vector3(0, 1.5f, 0);
        walker.AddComponent<BoxCollider>();
        walker.AddComponent<Rigidbody>();
        host.Step(180, 1f / 60);
        Assert.Equal(-1.5f, surface.GetLocalYAt(0), 0.1f);
        Assert.Equal(-1, walker.Transform.Position.y, 0.2f);
        walker.Transform.Position = new Vector3(50, 0, 0);
        host.Step(120, 1f / 60);
        Assert.Equal(-0.5f, surface.GetLocalYAt(0), 0.01f);
    }

    [Theory]
    [InlineData(true, 1, 50)]
    [InlineData(true, 2, 250)]
    [InlineData(false, 0.5f, 0)]
    public void A_box_has_its_place_in_the_rectangle_around_it(bool keepsShape, float anchor, float x)
    {
        var room = new GameObject("room", typeof(RectTransform)).RectTransform;
        room.SizeDelta = new Vector2(300, 200);
        owner.Transform.SetParent(room, false);
        var box = owner.AddComponent<AnchoredBox>();
        (box.preserveAspect, box.anchor) = (keepsShape, new Vector3(anchor, 0));
        box.ApplyToTransform();
        Assert.Equal(x, owner.Transform.LocalPosition.x);
        box.UpdateFromTransform();
        Assert.True(!keepsShape || box.anchor.x == anchor);
    }

    [Fact]
    public void Colours_fade_there_and_back_and_unseen_graphics_are_switched_off()
    {
        var image = owner.AddComponent<Image>();
        var tween = owner.AddComponent<TweenColor>();
        tween.graphics = [image];
        host.Step(1);
        tween.NormalTween();
        host.Step(5);
        Assert.InRange(image.Color.a, 0.3f, 0.7f);
        host.Step(10);
        Assert.False(image.Enabled);
        image.Enabled = true;
        tween.ReverseTween();
        host.Step(15);
        Assert.Equal((true, 1), (image.Enabled, image.Color.a));
    }

    private static BezierPatchQuad Square()
    {
        var quad = new BezierPatchQuad();
        Set(quad.x0, new(0, 0), new(1, 0));
        Set(quad.x1, new(0, 1), new(1, 1));
        Set(quad.y0, new(0, 0), new(0, 1));
        Set(quad.y1, new(1, 0), new(1, 1));
        return quad;

        static void Set(BezierPatchEdge edge, Vector2 from, Vector2 to) =>
            (edge.p0, edge.p1, edge.p2, edge.p3) = (from, Vector2.Lerp(from, to, 1f / 3), Vector2.Lerp(from, to, 2f / 3), to);
    }

    private T Child<T>(Vector3 place) where T : Component, new()
    {
        var made = new GameObject(typeof(T).Name);
        made.Transform.SetParent(owner.Transform, false);
        made.Transform.LocalPosition = place;
        return made.AddComponent<T>();
    }

    private sealed class Straight : Parametric<Vector3>
    {
        public override Vector3 GetPositionAt(float u) => new(u * 10, 0, 0);

        public override Vector3 GetDerivativeAt(float u) => new(10, 0, 0);
    }
}
