namespace Engine;

/// <summary>Bends the way from 0 to 1; it may overshoot.</summary>
public delegate float Ease(float t);

/// <summary>The named easings: a family (sine, quad, cubic, quart, quint, expo, circ, back, elastic, bounce) with In, Out or InOut; linear; hold.</summary>
public static class Eases
{
    private static readonly Dictionary<string, Ease> Named = Build();

    public static Ease Linear { get; } = static t => t;

    /// <summary>Stays at the beginning until the very end.</summary>
    public static Ease Hold { get; } = static t => t < 1 ? 0 : 1;

    public static bool TryFind(string name, out Ease ease) => Named.TryGetValue(name, out ease!);

    public static Ease Of(string name) => TryFind(name, out var ease) ? ease : throw new ArgumentException($"There is no easing '{name}'", nameof(name));

    /// <summary>A drawn curve as an easing, from its first key to its last one.</summary>
    public static Ease Of(Curve curve) => curve.Keys.Length == 0
        ? Linear
        : t => curve.Evaluate(float.Lerp(curve.Keys[0].Time, curve.Duration, t));

    private static Dictionary<string, Ease> Build()
    {
        var named = new Dictionary<string, Ease> { ["linear"] = static t => t, ["hold"] = static t => t < 1 ? 0 : 1 };
        Add("sine", static t => 1 - MathF.Cos(t * MathF.PI / 2));
        Add("quad", static t => t * t);
        Add("cubic", static t => t * t * t);
        Add("quart", static t => t * t * t * t);
        Add("quint", static t => t * t * t * t * t);
        Add("expo", static t => t <= 0 ? 0 : MathF.Pow(2, 10 * t - 10));
        Add("circ", static t => 1 - MathF.Sqrt(MathF.Max(0, 1 - t * t)));
        Add("back", static t => t * t * (2.70158f * t - 1.70158f));
        Add("elastic", static t => t is <= 0 or >= 1 ? t : -MathF.Pow(2, 10 * t - 10) * MathF.Sin((t * 10 - 10.75f) * MathF.Tau / 3));
        Add("bounce", static t => 1 - Bounce(1 - t));
        return named;

        void Add(string family, Ease start)
        {
            named.Add(family + "In", start);
            named.Add(family + "Out", t => 1 - start(1 - t));
            named.Add(family + "InOut", t => t < 0.5f ? start(2 * t) / 2 : 1 - start(2 - 2 * t) / 2);
        }
    }

    private static float Bounce(float t)
    {
        const float height = 7.5625f;
        const float width = 2.75f;
        var (middle, floor) = t switch
        {
            < 1 / width => (0f, 0f),
            < 2 / width => (1.5f, 0.75f),
            < 2.5f / width => (2.25f, 0.9375f),
            _ => (2.625f, 0.984375f),
        };
        t -= middle / width;
        return height * t * t + floor;
    }
}
