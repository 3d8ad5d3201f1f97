/*
 * Provides the three-part float vector for places and directions, with products, angles, blends
 * and stepwise movement. The length helpers rest on sqrMagnitude, and Slerp builds on Angle,
 * falling back to LerpUnclamped where an arc cannot be worked out reliably. As with Vector2, ==
 * allows a small tolerance while Equals and GetHashCode are exact. Methods hold no state;
 * SmoothDamp leaves its velocity with the caller.
 */
using System.Globalization;

namespace Engine;

/// <summary>A point or direction: x to the right, y up, z away from the player.</summary>
public struct Vector3(float x, float y, float z) : IEquatable<Vector3>
{
    public float x = x;
    public float y = y;
    public float z = z;

    public Vector3(float x, float y) : this(x, y, 0)
    {
    }

    public static Vector3 zero => default;
    public static Vector3 one => new(1, 1, 1);
    public static Vector3 up => new(0, 1, 0);
    public static Vector3 down => new(0, -1, 0);
    public static Vector3 left => new(-1, 0, 0);
    public static Vector3 right => new(1, 0, 0);
    public static Vector3 forward => new(0, 0, 1);
    public static Vector3 back => new(0, 0, -1);

    public float this[int index]
    {
        readonly get => index switch { 0 => x, 1 => y, 2 => z, _ => throw new IndexOutOfRangeException() };
        set
        {
            switch (index)
            {
                case 0: x = value; break;
                case 1: y = value; break;
                case 2: z = value; break;
                default: throw new IndexOutOfRangeException();
            }
        }
    }

    public readonly float sqrMagnitude => x * x + y * y + z * z;
    public readonly float magnitude => MathF.Sqrt(sqrMagnitude);
    /// <summary>
    /// Vectors no longer than 1e-5 become zero, so callers that need a direction must be ready for
    /// a result without one.
    /// </summary>
    public readonly Vector3 normalized => magnitude is var length && length > 1e-5f ? this / length : zero;

    public static float Dot(Vector3 a, Vector3 b) => a.x * b.x + a.y * b.y + a.z * b.z;
    /// <summary>
    /// The order of the arguments decides the sign: right by up gives (0, 0, 1), which is forward,
    /// and up by right gives back.
    /// </summary>
    public static Vector3 Cross(Vector3 a, Vector3 b) => new(a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x);
    public static float Distance(Vector3 a, Vector3 b) => (a - b).magnitude;
    public static Vector3 Lerp(Vector3 a, Vector3 b, float t) => LerpUnclamped(a, b, Math.Clamp(t, 0, 1));
    public static Vector3 LerpUnclamped(Vector3 a, Vector3 b, float t) => a + (b - a) * t;
    public static Vector3 Scale(Vector3 a, Vector3 b) => new(a.x * b.x, a.y * b.y, a.z * b.z);
    public static Vector3 Min(Vector3 a, Vector3 b) => new(MathF.Min(a.x, b.x), MathF.Min(a.y, b.y), MathF.Min(a.z, b.z));
    public static Vector3 Max(Vector3 a, Vector3 b) => new(MathF.Max(a.x, b.x), MathF.Max(a.y, b.y), MathF.Max(a.z, b.z));

    /// <summary>The angle between two directions, in degrees from 0 to 180.</summary>
    public static float Angle(Vector3 a, Vector3 b)
    {
        // One root over the product of the squares equals the product of both lengths and saves a
        // second root.
        var lengths = MathF.Sqrt(a.sqrMagnitude * b.sqrMagnitude);
        // Without a usable length there is no angle, so 0 is returned. The clamp catches rounding:
        // a cosine of 1.0000001 would make Acos return NaN.
        return lengths < 1e-15f ? 0 : MathF.Acos(Math.Clamp(Dot(a, b) / lengths, -1, 1)) * Maths.Degrees;
    }

    /// <summary>Blends direction along the arc and length evenly.</summary>
    public static Vector3 Slerp(Vector3 a, Vector3 b, float t)
    {
        t = Math.Clamp(t, 0, 1);
        float lengthA = a.magnitude, lengthB = b.magnitude;
        // A vector of almost no length has no direction to turn from or to, and dividing by its
        // length below would blow up.
        if (lengthA < 1e-5f || lengthB < 1e-5f)
            return LerpUnclamped(a, b, t);
        // Angle answers in degrees, while the sines below need radians.
        var angle = Angle(a, b) / Maths.Degrees;
        // Near 0 or 180 degrees the sine used as divisor approaches 0, and exact opposites have no
        // single arc between them. The straight blend takes over, so opposites of equal length
        // pass through zero halfway.
        if (angle < 1e-3f || angle > MathF.PI - 1e-3f)
            return LerpUnclamped(a, b, t);
        // The two sine weights keep the direction at length 1 along the arc. At 90 degrees and t
        // 0.5 both are 0.7071 / 1, which lands at 45 degrees.
        var direction = (a / lengthA * MathF.Sin((1 - t) * angle) + b / lengthB * MathF.Sin(t * angle)) / MathF.Sin(angle);
        // Length is blended apart from direction: lengths 2 and 4 at t 0.5 give 3.
        return direction * float.Lerp(lengthA, lengthB, t);
    }

    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float maxStep)
    {
        var way = to - from;
        var length = way.magnitude;
        // Within reach, the target itself is returned, so repeated calls arrive exactly and do not
        // swing past it. A step of 3 from (0, 0, 0) towards (10, 0, 0) gives (3, 0, 0). The test
        // for 0 matters when maxStep is negative, as the first test then fails and the division
        // would yield NaN.
        return length <= maxStep || length == 0 ? to : from + way / length * maxStep;
    }

    /// <summary>Critically damped approach; the velocity is kept by the caller between frames.</summary>
    public static Vector3 SmoothDamp(Vector3 from, Vector3 to, ref Vector3 velocity, float smoothTime, float maxSpeed, float delta) => new(
        Maths.SmoothDamp(from.x, to.x, ref velocity.x, smoothTime, maxSpeed, delta),
        Maths.SmoothDamp(from.y, to.y, ref velocity.y, smoothTime, maxSpeed, delta),
        Maths.SmoothDamp(from.z, to.z, ref velocity.z, smoothTime, maxSpeed, delta));

    public static Vector3 operator +(Vector3 a, Vector3 b) => new(a.x + b.x, a.y + b.y, a.z + b.z);
    public static Vector3 operator -(Vector3 a, Vector3 b) => new(a.x - b.x, a.y - b.y, a.z - b.z);
    public static Vector3 operator -(Vector3 a) => new(-a.x, -a.y, -a.z);
    public static Vector3 operator *(Vector3 a, float s) => new(a.x * s, a.y * s, a.z * s);
    public static Vector3 operator *(float s, Vector3 a) => a * s;
    public static Vector3 operator /(Vector3 a, float s) => new(a.x / s, a.y / s, a.z / s);
    /// <summary>
    /// The limit applies to the squared distance, so it means about 3.2e-6 in length, whatever the
    /// size of the vectors.
    /// </summary>
    public static bool operator ==(Vector3 a, Vector3 b) => (a - b).sqrMagnitude < 1e-11f;
    public static bool operator !=(Vector3 a, Vector3 b) => !(a == b);

    public static implicit operator System.Numerics.Vector3(Vector3 v) => new(v.x, v.y, v.z);
    public static implicit operator Vector3(System.Numerics.Vector3 v) => new(v.X, v.Y, v.Z);

    public readonly bool Equals(Vector3 other) => x.Equals(other.x) && y.Equals(other.y) && z.Equals(other.z);
    public override readonly bool Equals(object? obj) => obj is Vector3 other && Equals(other);
    public override readonly int GetHashCode() => HashCode.Combine(x, y, z);
    public override readonly string ToString() => string.Create(CultureInfo.InvariantCulture, $"({x:0.00}, {y:0.00}, {z:0.00})");
}
