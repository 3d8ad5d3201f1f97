/*
 * Measures splines, path movement and interpolation against values that can be worked out by hand.
 * The spline tests share the points in Bend and compare positions, arc lengths and the parameters
 * found from them. The flight test runs a coroutine in its own GameHost, while the others need no
 * host.
 */
namespace Tests.Framework;

public sealed class CurveTests
{
    private static readonly Vector2[] Bend = [new(0, 0), new(10, 0), new(20, 10), new(20, 30)];

    [Fact]
    public void An_open_spline_runs_through_its_points_and_ends_at_the_last()
    {
        var spline = new MultiCatmullRomSpline2d { points = Bend };
        // Four points make three segments, so point i lies at parameter i / 3: the third one, (20,
        // 10), at 2/3.
        for (var i = 0; i < Bend.Length; i++)
            Assert.True(Vector2.Distance(Bend[i], spline.GetPositionAt(i / 3f)) < 1e-3f);
        // A parameter beyond 1 stays at the last point.
        Assert.True(spline.GetPositionAt(5) == Bend[^1]);
        spline.ComputeArcLength(out var cost);
        Assert.Equal(5 * Bend.Length, cost);

        var straight = new MultiCatmullRomSpline2d { points = [new(0, 0), new(1, 0), new(2, 0)] };
        Assert.True(straight.GetDerivativeAt(0.5f) == new Vector2(1, 0));
        // Points in one line need no subdivision, so the two ends are enough to draw it.
        Assert.Equal(2, straight.GenerateRenderablePoints().Length);
    }

    /// <summary>The end may move meanwhile; a missing object stops without a word.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_flies_along_a_curve_lands_on_its_end(bool isLost)
    {
        using var host = new GameHost();
        var (from, to, flying) = (new GameObject("from").Transform, new GameObject("to").Transform, new GameObject("flying").Transform);
        var mover = from.GameObject.AddComponent<BezierPathController>();
        var (frames, near, arrived) = (0, 0, 0);
        UpdateMgr.Inst.StartSequence(mover.Move(flying, from, Vector3.up, Vector3.up, to, 2, 0.1f, () => arrived = frames, () => near = frames, 0.85f));
        // Moved after the flight has started, so the mover has to read the target's position as it
        // goes instead of keeping the first one.
        to.Position = new Vector3(3, 1, 0);
        // The callbacks store the value of frames during a step, before it is raised, so (4, 5)
        // means the fifth and sixth steps. A lost object calls neither, and the loop then ends at
        // its limit of 40.
        for (; frames < 40 && arrived == 0; frames++)
        {
            if (isLost && frames == 2)
                EngineObject.Destroy(flying.GameObject);
            host.Step();
        }
        Assert.Equal(isLost ? (0, 0) : (4, 5), (near, arrived));
        if (!isLost)
            Assert.Equal(to.Position, flying.Position);
    }

    [Fact]
    public void Places_are_found_by_distance_and_beyond_the_end_it_goes_round()
    {
        var spline = new MultiCatmullRomSpline2d { points = Bend };
        var total = spline.ComputeArcLength();
        foreach (var distance in new[] { 1f, 7, 20, 33 })
        {
            var u = spline.ComputeParameterFromArcLength(distance);
            Assert.Equal(distance, spline.ComputeArcLength(0, u), 0.011f);
            // One full length more adds exactly 1 to the parameter, so a distance past the end
            // counts as another round.
            Assert.Equal(u + 1, spline.ComputeParameterFromArcLength(distance + total), 0.002f);
        }
        Assert.Equal(1, spline.ComputeParameterFromArcLength(total));
        // Two equal points have no length to divide by; the answer must be 0.
        Assert.Equal(0, new MultiCatmullRomSpline2d { points = [default, default] }.ComputeParameterFromArcLength(3));
    }

    [Fact]
    public void A_closed_spline_comes_back_and_is_measured_all_round()
    {
        var ring = new ClosedMultiCatmullRomSpline3d { points = [new(10, 0, 0), new(0, 10, 0), new(-10, 0, 0), new(0, -10, 0)] };
        Assert.True(ring.GetPositionAt(1) == ring.GetPositionAt(0));
        Assert.True(ring.GetPositionAt(1.25f) == ring.GetPositionAt(0.25f));
        // The circle through these points measures about 62.8 and the square between them about
        // 56.6; the curve lies between the two.
        Assert.InRange(ring.ComputeArcLength(), 58, 63);

        var chain = new CompositeSpline3d { segments = [ring, ring, ring] };
        // Over three segments 0.5 becomes 1.5, which is the middle of the second ring.
        Assert.True(chain.GetPositionAt(0.5f) == ring.GetPositionAt(0.5f));
        Assert.True(chain.GetPositionAt(1) == ring.GetPositionAt(1));
    }

    [Fact]
    public void Points_that_are_no_numbers_end_the_measuring() =>
        Assert.False(float.IsFinite(new CompositeSpline2d { segments = [new CatmullRomSpline2d { p1 = new(float.PositiveInfinity, 0) }] }.ComputeArcLength()));

    [Fact]
    public void An_interpolator_turns_round_without_a_jump()
    {
        var run = new Interpolator(1, Interpolator.SlopeType.Slow, Interpolator.SlopeType.Linear, 0);
        run.Init();
        Assert.Equal(0.25f, run.Advance(0.5f, 0f, 1f), 1e-4f);
        run.SetReverse(true);
        // Halfway through the slow start the value is 0.5 squared, 0.25. Reversed, the curve is 1
        // - (1 - t)², which gives 0.25 at t = 1 - √0.75, about 0.134. So t jumps in order that the
        // value does not.
        Assert.Equal(1 - MathF.Sqrt(0.75f), run.t, 1e-4f);
        Assert.Equal(0.25f, run.Advance(0, 0f, 1f), 1e-4f);
        Assert.Equal(3, run.Advance(9, 3, 8));
        Assert.True(run.AtStart);

        var now = new Interpolator();
        now.Init();
        // Without a duration the first advance, however small, reaches the end value.
        Assert.Equal(7, now.Advance(0.01f, 0, 7));
    }
}
