/*
 * Tests two visual effects of the islands: the grey of a locked island and the clipping of
 * particles inside a list. Both build small objects by hand and use IslandMap for a running engine
 * whose frames last a thirtieth of a second.
 */
namespace Tests.Home;

public class IslandLookTests
{
    [Fact]
    public void A_locked_island_is_grey_and_gets_its_own_colours_back()
    {
        using var map = new IslandMap(0);
        var island = new GameObject("Island").AddComponent<LorvaneIslandAnimator>();
        (island.lockedShader, island.popinDuration) = (Effect.Grey, 1);
        // The two parts differ in effect because locking must swap the tinted one to grey and
        // leave the glowing one as it is.
        var (ground, light) = (Draw(island, Effect.Tint), Draw(island, Effect.Glow));
        var own = ground.Material;

        island.Lock(null);
        Assert.Equal((Effect.Grey, Effect.Glow), (ground.Material.Effect, light.Material.Effect));

        island.Popin(null);
        map.Step(15);
        // 15 frames are 0.5 of the 1 second that the popin lasts, so the amount is about half. The
        // next 20 frames carry it past the end.
        Assert.InRange(ground.Material.GetFloat("_Amount"), 0.3f, 0.7f);
        map.Step(20);
        // Compares by reference: the part must get its own material back, not a copy that looks
        // the same.
        Assert.Same(own, ground.Material);
    }

    [Fact]
    public void Particles_in_a_list_show_through_its_rectangle_only()
    {
        using var map = new IslandMap(0);
        var list = new GameObject("List", typeof(RectTransform));
        list.RectTransform.SizeDelta = new Vector2(300, 100);
        var sparks = new GameObject("Sparks").AddComponent<ParticleSystem>();
        sparks.Transform.SetParent(list.Transform, false);
        list.AddComponent<ParticleShaderMask>();

        var window = sparks.Mask!;
        var (corner, picture) = (list.RectTransform.TransformPoint(new Vector3(150, 50, 0)), window.Sprite!.Place);
        // The list is 300 by 100 around its middle, so (150, 50) is its upper right corner. The
        // mask's picture has to end at that same point in the world.
        Assert.True((corner - window.Transform.TransformPoint(new Vector3(picture.xMax, picture.yMax, 0))).magnitude < 0.01f);
    }

    private static SpriteRenderer Draw(LorvaneIslandAnimator island, Effect effect)
    {
        var part = new GameObject("part").AddComponent<SpriteRenderer>();
        part.Transform.SetParent(island.Transform, false);
        part.Material = new Material(effect);
        return part;
    }
}
