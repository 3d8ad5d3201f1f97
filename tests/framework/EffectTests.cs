/*
 * Runs visual effects in a GameHost and checks what they leave behind: counted coins, drawn
 * particles, arrived objects, pooled copies and curved patches. Each test puts its component on
 * the shared owner or on an object of its own, sets its fields, and then steps the host to let
 * time pass. Many assertions therefore hold only after the given number of steps.
 */
namespace Tests.Framework;

public sealed class EffectTests : IDisposable
{
    private readonly GameHost host = new();
    private readonly GameObject owner = new("Owner");

    public void Dispose() => host.Dispose();

    [Fact]
    public void Coins_are_counted_from_the_first_landing_to_the_last()
    {
        GameContent.Open();
        var canvas = new GameObject("Canvas", typeof(RectTransform), typeof(Canvas)).Transform;
        var text = Below<Label>(canvas, new Vector2(200, 100));
        // The label starts at 1,000 and the player owns 3,500 on the server, so the flight has
        // 2,500 coins to count up.
        text.Text = "1,000";
        var tokens = owner.AddComponent<TokenFlyOver>();
        tokens.coinSplashPrefab = Resources.Load<GameObject>("effects/coin-burst");
        // Other tests may have left coins that wait for the server.
        var player = PlayerData.GetPlayerData();
        (player.serverCoins, player.serverCoinsPending, player.clientCoinsPending) = (3500, 0, 0);
        var isOver = false;
        tokens.Fly(text.Transform, text, true, null, false, false, canvas, null, () => isOver = true);

        const float frame = 1f / 60;
        // After 150 frames, 2.5 seconds, no coin has landed yet and the label must be unchanged.
        host.Step(150, frame);
        Assert.Equal("1,000", text.Text);
        host.Step(20, frame);
        var shown = int.Parse(text.Text.Replace(",", ""));
        // Twenty frames later the count is under way: strictly between both ends, and in round
        // tens.
        Assert.InRange(shown, 1010, 3490);
        Assert.Equal(0, shown % 10);
        host.Step(110, frame);
        Assert.Equal(("3,500", true), (text.Text, isOver));
        // The splash has to clear itself away once the count is over.
        Assert.Null(SceneManager.FindComponent<ParticleSystem>());
        Assert.Empty(host.Exceptions);
    }

    [Fact]
    public void Particles_of_the_interface_lie_on_the_window()
    {
        var canvas = new GameObject("Canvas", typeof(RectTransform), typeof(Canvas)).Transform;
        var particles = new GameObject("Particles").AddComponent<ParticleSystem>();
        // Without speed the particle stays where it was emitted, so one point is enough to look
        // for it.
        particles.Effect = new ParticleEffect { Speed = 0, Size = 40 };
        particles.Transform.Position = new Vector3(300, 200);
        particles.Emit(1);
        host.Step();
        // Outside a canvas the position is not taken as window pixels, so nothing is drawn there.
        // Below the canvas the same position is.
        Assert.Empty(Drawing.Frame.ShapesAt(new Vector2(300, 200)));
        particles.Transform.SetParent(canvas);
        host.Step();
        Assert.NotEmpty(Drawing.Frame.ShapesAt(new Vector2(300, 200)));
    }

    /// <summary>Even below something that is moved and scaled.</summary>
    [Fact]
    public void What_flies_to_a_target_arrives_there()
    {
        owner.Transform.Position = new Vector3(5, 5);
        owner.Transform.LocalScale = new Vector3(2, 2, 2);
        var flyer = new GameObject("Flyer").AddComponent<AnimateToTarget>();
        flyer.ChangeParent(owner.Transform);
        // No target has been set, so this call must neither move the object nor ever report
        // completion.
        flyer.AnimateSimplePathFromEndpoints(1, () => Assert.Fail("It has no target"));
        flyer.SetTarget(new Vector3(20, 10));
        flyer.SetDelaySeconds(0.5f);
        flyer.SetDestroyOnComplete();
        Vector3? arrived = null;
        flyer.AnimateBezierPathFromEndpoints(new Vector2(1, 0), new Vector2(0, 1), 1, () => arrived = flyer.Transform.Position);
        // Four steps still fall within the delay, so the flyer has not left its place.
        host.Step(4);
        Assert.Equal(Vector3.zero, flyer.Transform.Position);
        host.Step(13);
        // The target is a world position. Below a parent at (5, 5) with scale 2 it corresponds to
        // the local position (7.5, 2.5), so mixing up the two spaces would show here.
        Assert.Equal(new Vector3(20, 10), arrived);
        Assert.False(flyer.Exists());
    }

    [Fact]
    public void A_splash_can_come_again()
    {
        var prefab = new GameObject("Splash").AddComponent<ParticleSystem>();
        prefab.Effect = new ParticleEffect { Duration = 0.1f, Life = 0.2f, Bursts = [new Burst(0, 5)] };
        // Switched off while the component is added, so that the prefab is in place before
        // activation makes the emitter from it.
        owner.SetActive(false);
        var emitters = owner.AddComponent<GlobalEmitters>();
        emitters.splash.emitterPrefab = prefab;
        owner.SetActive(true);
        var copy = emitters.splash.emitter!;
        copy.Effect = prefab.Effect;
        Assert.False(copy.GameObject.ActiveSelf);
        // The second round shows that the same copy can fire again after all its particles have
        // died.
        for (var i = 0; i < 2; i++)
        {
            emitters.EmitAt(emitters.splash, new Vector3(i, 0));
            host.Step();
            Assert.Equal(5, copy.Count);
            host.Step(5);
            Assert.Equal(0, copy.Count);
        }
    }

    [Fact]
    public void Pools_go_round_and_spawners_have_their_limit()
    {
        var box = owner.AddComponent<Objectbox>();
        box.pooledObjectData = [new() { poolID = "pool", poolObject = new GameObject("Copy"), amountToPool = 3 }];
        // The pool is filled only in the first step; until then it has nothing to give.
        Assert.Null(box.GetPooledObjectFrom("pool"));
        host.Step();
        var taken = Enumerable.Range(0, 5).Select(_ => box.GetPooledObjectFrom("pool")).ToArray();
        // With three copies the fourth request gets the first one again and the fifth the second,
        // even though nobody gave them back.
        Assert.Equal((3, taken[0], taken[1]), (taken.Distinct().Count(), taken[3], taken[4]));

        var spawner = owner.AddComponent<Spawner>();
        (spawner.prefab, spawner.maxObjects) = (new GameObject("Thing"), 2);
        for (var i = 0; i < 3; i++)
            spawner.Spawn();
        Assert.Equal(2, spawner.GetSpawnObjectCount());
        // The limit counts living objects, so destroying one makes room for another. The third
        // Spawn in the loop above was refused.
        EngineObject.DestroyNow(GameObject.Find("Thing(Clone)"));
        spawner.Spawn();
        Assert.Equal(2, spawner.GetSpawnObjectCount());
    }

    /// <summary>A unit a second, two units to each side, half a second of rest on the right.</summary>
    [Fact]
    public void Oscillation_turns_at_its_ends_and_rests_there()
    {
        var oscillation = owner.AddComponent<OscillateFX>();
        (oscillation.distancePerSecond, oscillation.maxDistanceFromStart) = (new Vector3(1, 0), new Vector3(-2, 0));
        oscillation.pauseTimeAtMax = new Vector3(0.5f, 0);
        oscillation.InitPositions();
        var places = new List<float>();
        // From the middle it takes 2 seconds to one end and 4 more to the other. The run covers
        // one visit to each, and only the right one shows a rest of several samples.
        for (var i = 0; i < 75; i++)
        {
            host.Step();
            places.Add(owner.Transform.LocalPosition.x);
        }
        Assert.Equal((2, -2), (MathF.Round(places.Max(), 3), MathF.Round(places.Min(), 3)));
        Assert.InRange(places.Count(static x => x > 1.999f), 5, 7);
        Assert.InRange(places.Count(static x => x < -1.999f), 1, 2);
    }

    [Fact]
    public void A_patch_follows_its_edges()
    {
        var quad = new BezierPatchQuad();
        SetLine(quad.x0, 0, 0, 4, 0);
        SetLine(quad.x1, 0, 4, 4, 4);
        SetLine(quad.y0, 0, 0, 0, 4);
        SetLine(quad.y1, 4, 0, 4, 4);
        // The straight edges span a square of 4 by 4, so (0.25, 0.5) lies at (1, 2). The inverse
        // leads from (3, 1) back to (0.75, 0.25), rounded because it is found only approximately.
        Assert.Equal(new Vector2(1, 2), quad.ValueAt(0.25f, 0.5f));
        var found = quad.InverseValueAt(new Vector2(3, 1), out _);
        Assert.Equal((0.75f, 0.25f), (MathF.Round(found.x, 3), MathF.Round(found.y, 3)));
        Assert.Equal(new Vector2(0.25f, 0.5f), quad.InverseTexCoordsAt(new Vector2(0.25f, 0.5f), out _));

        var grid = owner.AddComponent<BezierPatchGrid>();
        grid.quads = [quad];
        grid.GetTesselationStep(out var du, out var dv);
        // A flat patch is exact with a single cell, so both steps are 1.
        Assert.Equal((1, 1), (du, dv));
        // Pulls one control point off its line. With dynamic tesselation the bent edge must be cut
        // into more than three pieces.
        quad.x0.p1 = new Vector2(0, 3);
        grid.dynamicTesselation = true;
        grid.GetTesselationStep(out du, out _);
        Assert.True(du < 0.3f);
    }

    private static T Below<T>(Transform parent, Vector2 place) where T : Component, new()
    {
        var made = new GameObject(typeof(T).Name, typeof(RectTransform));
        made.Transform.SetParent(parent, false);
        // Set after the parent, because joining it with false keeps the local values and would
        // shift a place set earlier.
        made.Transform.Position = place;
        return made.AddComponent<T>();
    }

    private static void SetLine(BezierPatchEdge edge, float x0, float y0, float x1, float y1)
    {
        // Inner control points at the thirds make a cubic run evenly along its line, so parameters
        // can be read as fractions of the length.
        var (from, to) = (new Vector2(x0, y0), new Vector2(x1, y1));
        (edge.p0, edge.p1, edge.p2, edge.p3) = (from, Vector2.Lerp(from, to, 1f / 3), Vector2.Lerp(from, to, 2f / 3), to);
    }
}
