/// <summary>Coins that jump out of a win and fly one after another to the counter, which feels each of them.</summary>
public class CoinFlight : Component
{
    private const float JumpTime = 0.32f;
    private const float FlightTime = 0.5f;
    /// <summary>
    /// Delay from coin to coin. With four coins the last leaves at 0.32 + 3 * 0.045 = 0.455 seconds
    /// and lands at 0.955.
    /// </summary>
    private const float BetweenCoins = 0.045f;
    private const float Size = 0.24f;

    public int count = 4;
    public int order = 9;
    public Sprite coin = null!;

    private Coin[] coins = [];
    private float time;
    private int landed;

    /// <summary>
    /// Peak is where the jump ends, relative to this object; Start is the extra wait before the
    /// flight; the sign of Bend picks the side of the curve.
    /// </summary>
    private readonly record struct Coin(SpriteRenderer Picture, Vector3 Peak, float Start, float Bend);

    /// <summary>
    /// Looked up anew each time, so if the HUD hides during the flight, the coins drop instead.
    /// </summary>
    private static Image? Counter => VexoHud.Inst is { IsShowing: true } hud && hud.Exists() ? hud.coinImg.OrNull() : null;

    protected override void OnFirstStep()
    {
        coins = new Coin[count];
        for (var i = 0; i < count; i++)
        {
            var picture = NewCoin();
            (picture.Sprite, picture.Size, picture.SortingOrder) = (coin, new Vector2(Size, Size), order);
            // Each coin gets its own sector and a random place within its first 80 percent: of
            // four coins, the second lies between 90 and 162 degrees.
            var angle = MathF.Tau * (i + Chance.Range(0f, 0.8f)) / count;
            var way = Chance.Range(0.18f, 0.42f);
            coins[i] = new Coin(picture, new Vector3(MathF.Cos(angle) * way, MathF.Sin(angle) * way * 0.8f + 0.1f, 0), i * BetweenCoins, Chance.Range(-0.5f, 0.9f));
        }
    }

    protected override void OnStep()
    {
        time += Clock.Delta;
        var goal = Goal();
        foreach (var one in coins)
            Move(one, goal);
        if (coins.Length > 0 && landed == coins.Length)
            Destroy(GameObject, 0.6f);
    }

    private SpriteRenderer NewCoin()
    {
        var made = new GameObject("coin");
        made.Transform.SetParent(Transform, false);
        return made.AddComponent<SpriteRenderer>();
    }

    /// <summary>The counter's place at the distance of the coins.</summary>
    private Vector3? Goal()
    {
        if (Counter is not { } counter || Camera.Main is not { } camera)
            return null;
        var seen = camera.WorldToViewport(counter.Transform.Position);
        return Transform.InverseTransformPoint(camera.ViewportToWorld(seen with { z = camera.DistanceTo(Transform.Position) }));
    }

    private void Move(Coin one, Vector3? goal)
    {
        // A hidden picture marks a landed coin, which keeps it from being counted again.
        if (!one.Picture.Enabled)
            return;
        var place = one.Picture.Transform;
        var jump = Math.Clamp(time / JumpTime, 0, 1);
        var flight = Math.Clamp((time - JumpTime - one.Start) / FlightTime, 0, 1);
        // Fast at first, then slowing: half the jump time covers three quarters of the way.
        var from = one.Peak * (1 - (1 - jump) * (1 - jump));
        var part = flight * flight * (3 - 2 * flight);
        // Without a counter the coins drop and fade.
        var to = goal ?? one.Peak + new Vector3(0, -1, 0);
        // At right angles to the path and up to a quarter of its length times Bend. The sine below
        // makes it zero at both ends, so the coin still meets its goal.
        var side = new Vector3(-(to - from).y, (to - from).x, 0) * (0.25f * one.Bend);
        place.LocalPosition = Vector3.Lerp(from, to, part) + side * MathF.Sin(part * MathF.PI);
        // Grows from 0.4 to 1 in the jump, swells to 1.45 halfway through the flight and returns
        // to 1.
        place.LocalScale = Vector3.one * (0.4f + 0.6f * jump + 0.45f * MathF.Sin(part * MathF.PI));
        if (goal == null)
            one.Picture.Color = Color.white with { a = 1 - part };
        if (flight < 1)
            return;
        one.Picture.Enabled = false;
        landed++;
        if (goal != null)
            Land();
    }

    private void Land()
    {
        // Move has already counted this coin, so with four coins the value climbs from 1.0375 to
        // 1.3.
        Services.Of<IJukeboxWrapper>().PlaySFX("SFX_coin", 0.95f + 0.35f * landed / coins.Length);
        // Time 0 restarts the animation for each coin, even while the last bump is still playing.
        Counter.OrNull()?.GetComponent<Animator>()?.Play("Bump", -1, 0);
    }
}
