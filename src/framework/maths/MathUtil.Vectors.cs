public static partial class MathUtil
{
    /// <summary>
    /// Rescale divides by the length, so vectors at or below this give zero instead of a huge or
    /// undefined factor.
    /// </summary>
    private const float ShortestLength = 0.00001f;

    /// <summary>
    /// Positive when b lies anticlockwise from a, with x to the right and y up, and zero when they
    /// are parallel.
    /// </summary>
    public static float Cross(Vector2 a, Vector2 b) => a.x * b.y - a.y * b.x;

    /// <summary>Turned left by a right angle.</summary>
    public static Vector2 CrossWithZ(Vector2 a) => new(-a.y, a.x);

    /// <summary>How often one vector holds the other, by the larger part of the latter.</summary>
    public static float DivideToScalar(Vector2 num, Vector2 denom) => Abs(denom.x) >= Abs(denom.y) ? num.x / denom.x : num.y / denom.y;

    /// <summary>
    /// A t outside 0 to 1 runs on past the ends; callers that must stay between them use a clamped
    /// variant, where there is one.
    /// </summary>
    public static Vector2 Lerp(Vector2 from, Vector2 to, float t) => Vector2.LerpUnclamped(from, to, t);

    public static Vector3 Lerp(Vector3 from, Vector3 to, float t) => Vector3.LerpUnclamped(from, to, t);

    public static Vector4 Lerp(Vector4 from, Vector4 to, float t) => from + (to - from) * t;

    public static Color Lerp(Color from, Color to, float t) => Color.LerpUnclamped(from, to, t);

    public static Vector3 LerpClamped(Vector3 from, Vector3 to, float t) => Lerp(from, to, Clamp01(t));

    public static Color LerpClamped(Color from, Color to, float t) => Lerp(from, to, Clamp01(t));

    /// <summary>Keeps the alpha of the first colour.</summary>
    public static Color LerpRGB(Color from, Color to, float t) => Lerp(from, to, t).WithAlpha(from.a);

    /// <summary>
    /// Only t is limited; the alpha still comes from the first colour, even at t = 1.
    /// </summary>
    public static Color LerpClampedRGB(Color from, Color to, float t) => LerpRGB(from, to, Clamp01(t));

    /// <summary>
    /// Each axis is limited on its own, so the direction of the vector may change.
    /// </summary>
    public static Vector3 Clamp(Vector3 value, Vector3 min, Vector3 max) =>
        new(Clamp(value.x, min.x, max.x), Clamp(value.y, min.y, max.y), Clamp(value.z, min.z, max.z));

    public static Vector3 Clamp01(Vector3 value) => Clamp(value, Vector3.zero, Vector3.one);

    /// <summary>
    /// Works by component, so the result may be neither input: (1, 5, 0) and (3, 2, 0) give (3, 5,
    /// 0).
    /// </summary>
    public static Vector3 Max(Vector3 a, Vector3 b) => new(Max(a.x, b.x), Max(a.y, b.y), Max(a.z, b.z));

    public static Vector3 Min(Vector3 a, Vector3 b) => new(Min(a.x, b.x), Min(a.y, b.y), Min(a.z, b.z));

    /// <summary>The same direction with another length; what has hardly any length becomes zero.</summary>
    public static Vector3 Rescale(Vector3 value, float dist) =>
        value.magnitude is var length && length > ShortestLength ? value * (dist / length) : Vector3.zero;

    /// <summary>
    /// For (3, 4) and a dist of 10 the length is 5, the factor 2 and the result (6, 8). A negative
    /// dist turns the vector round.
    /// </summary>
    public static Vector2 Rescale(Vector2 value, float dist) =>
        value.magnitude is var length && length > ShortestLength ? value * (dist / length) : Vector2.zero;

    /// <summary>
    /// A zero in denom is not caught: that component becomes infinite or NaN.
    /// </summary>
    public static Vector3 DivideXYZ(Vector3 numer, Vector3 denom) => new(numer.x / denom.x, numer.y / denom.y, numer.z / denom.z);

    /// <summary>
    /// Compares exactly, without tolerance, so colours that went through different arithmetic may
    /// differ by a rounding step.
    /// </summary>
    public static bool Equals(Color a, Color b) => EqualsRGB(a, b) && a.a == b.a;

    public static bool EqualsRGB(Color a, Color b) => a.r == b.r && a.g == b.g && a.b == b.b;

    public static Color Scale(Color a, Color b) => a * b;

    public static Color Scale(Color a, float b) => a * b;

    /// <summary>
    /// The product scales alpha as well, so the alpha of the first colour is put back afterwards.
    /// </summary>
    public static Color ScaleRGB(Color a, Color b) => Scale(a, b).WithAlpha(a.a);

    public static Color ScaleRGB(Color a, float b) => Scale(a, b).WithAlpha(a.a);
}
