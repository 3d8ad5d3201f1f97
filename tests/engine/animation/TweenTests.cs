/*
 * Runs tweens in a headless Host and checks how they move, when they call back and how they stop.
 * Time passes only through host.Step, so a test decides exactly how many frames a tween gets.
 */
namespace Tests.Animation;

public class TweenTests : IDisposable
{
    private readonly Host host = new(new HeadlessWindow());

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_flight_keeps_an_even_speed_along_its_curve_and_ends_once()
    {
        var coin = new GameObject("Coin").Transform;
        // The first two points coincide, so plain steps of the curve's parameter would start very
        // slowly; even steps need distances measured along the curve.
        var path = new BezierPath(Vector3.zero, Vector3.zero, new Vector3(0, 10), new Vector3(10, 10));
        var landed = 0;
        var flight = Tween.Along(coin, path, 1).After(0.5f).Then(() => landed++);
        var (last, steps) = (coin.Position, new List<float>());
        for (var i = 0; i < 100; i++)
        {
            host.Step(0.02f);
            if (coin.Position != last)
                steps.Add(Vector3.Distance(coin.Position, last));
            last = coin.Position;
        }
        Assert.Equal((1, false), (landed, flight.KeepsWaiting));
        Assert.Equal(new Vector3(10, 10), coin.Position);
        // One second in steps of 0.02 makes 50 moves; the end of the delay may fall within a step
        // and cost one.
        Assert.InRange(steps.Count, 49, 50);
        Assert.All(steps, step => Assert.Equal(path.Length / 50, step, 0.02f));
    }

    [Fact]
    public void It_ends_with_its_object_and_can_be_paused()
    {
        var card = new GameObject("Card");
        var landed = false;
        var move = Tween.Move(card.Transform, Vector3.one, 0.1f).Then(() => landed = true);
        Tween.PauseAll(card);
        for (var i = 0; i < 20; i++)
            host.Step();
        Assert.True(move.KeepsWaiting);
        Assert.Equal(Vector3.zero, card.Transform.Position);
        Tween.ResumeAll(card);
        // The tween is resumed first, so only the destroyed object can keep the callback from
        // coming.
        EngineObject.Destroy(card);
        for (var i = 0; i < 20; i++)
            host.Step();
        Assert.Equal((false, false), (move.KeepsWaiting, landed));
    }
}
