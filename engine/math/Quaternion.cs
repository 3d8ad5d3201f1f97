/*
 * Stores a rotation as four numbers, the axis scaled by the sine of half the angle and then the
 * cosine of that half. Euler angles and directions are turned into this form by the factories,
 * joined by the product and applied to vectors by the second * operator. Inverse, Angle and
 * turning a vector count on unit length, which the plain constructor does not enforce. Slerp and
 * LookRotation hand their work to System.Numerics through the implicit conversions.
 */
using System.Globalization;
using Numerics = System.Numerics;

namespace Engine;

/// <summary>A rotation. Euler angles turn about z first, then x, then y, in degrees.</summary>
public struct Quaternion(float x, float y, float z, float w) : IEquatable<Quaternion>
{
    public float x = x;
    public float y = y;
    public float z = z;
    public float w = w;

    public static Quaternion identity => new(0, 0, 0, 1);

    /// <summary>
    /// Setting replaces the whole rotation. Reading may give other angles for the same rotation:
    /// 100, 0, 0 comes back as about 80, 180, 180.
    /// </summary>
    public Vector3 eulerAngles
    {
        readonly get => ToEuler();
        set => this = Euler(value);
    }

    public readonly Quaternion normalized
    {
        get
        {
            var length = MathF.Sqrt(Dot(this, this));
            // Too short to divide by, so it counts as no rotation.
            return length < 1e-8f ? identity : new Quaternion(x / length, y / length, z / length, w / length);
        }
    }

    public static float Dot(Quaternion a, Quaternion b) => a.x * b.x + a.y * b.y + a.z * b.z + a.w * b.w;

    public static Quaternion Euler(Vector3 degrees) => Euler(degrees.x, degrees.y, degrees.z);

    /// <summary>
    /// In a product the right factor turns first, hence z stands last.
    /// </summary>
    public static Quaternion Euler(float x, float y, float z) =>
        AngleAxis(y, Vector3.up) * AngleAxis(x, Vector3.right) * AngleAxis(z, Vector3.forward);

    public static Quaternion AngleAxis(float degrees, Vector3 axis)
    {
        // Dividing by Degrees gives radians. 90 degrees about (0, 1, 0) gives a half angle of 45
        // and so (0, 0.7071, 0, 0.7071).
        var (sin, cos) = MathF.SinCos(degrees / Maths.Degrees / 2);
        var unit = axis.normalized;
        return new Quaternion(unit.x * sin, unit.y * sin, unit.z * sin, cos);
    }

    /// <summary>
    /// Flipping the axis undoes the turn only at unit length; nothing is divided by the length
    /// here.
    /// </summary>
    public static Quaternion Inverse(Quaternion q) => new(-q.x, -q.y, -q.z, q.w);

    public static Quaternion FromToRotation(Vector3 from, Vector3 to)
    {
        Vector3 a = from.normalized, b = to.normalized;
        var dot = Vector3.Dot(a, b);
        if (dot > 0.999999f)
            return identity;
        if (dot < -0.999999f)
        {
            // Opposite directions have no cross product to turn about, so any axis square to a
            // will do. The second choice serves when a itself lies along right.
            var axis = Vector3.Cross(Vector3.right, a);
            return AngleAxis(180, axis.sqrMagnitude > 1e-6f ? axis : Vector3.Cross(Vector3.up, a));
        }
        var cross = Vector3.Cross(a, b);
        // The cross product is as long as the sine and 1 + dot is 1 plus the cosine, which stand
        // to each other as sine and cosine of half the angle; normalising does the rest.
        return new Quaternion(cross.x, cross.y, cross.z, 1 + dot).normalized;
    }

    /// <summary>The rotation whose forward axis looks along a direction, with its up axis as near to <paramref name="up"/> as can be.</summary>
    public static Quaternion LookRotation(Vector3 forward, Vector3 up)
    {
        var z = forward.normalized;
        if (z == Vector3.zero)
            return identity;
        var x = Vector3.Cross(up, z).normalized;
        // With up along the view direction no side axis can be found, so the shortest turn from
        // forward is used.
        if (x == Vector3.zero)
            return FromToRotation(Vector3.forward, z);
        var y = Vector3.Cross(z, x);
        // The rows are the turned x, y and z axes, because System.Numerics multiplies row vectors
        // from the left.
        var matrix = new Numerics.Matrix4x4(x.x, x.y, x.z, 0, y.x, y.y, y.z, 0, z.x, z.y, z.z, 0, 0, 0, 0, 1);
        return Numerics.Quaternion.CreateFromRotationMatrix(matrix);
    }

    public static Quaternion LookRotation(Vector3 forward) => LookRotation(forward, Vector3.up);

    /// <summary>Normalised linear blend along the shorter way.</summary>
    public static Quaternion Lerp(Quaternion a, Quaternion b, float t)
    {
        t = Math.Clamp(t, 0, 1);
        // q and -q are the same rotation; flipping b when the dot is negative takes the shorter
        // way.
        var sign = Dot(a, b) < 0 ? -1f : 1f;
        return new Quaternion(
            a.x + (b.x * sign - a.x) * t,
            a.y + (b.y * sign - a.y) * t,
            a.z + (b.z * sign - a.z) * t,
            a.w + (b.w * sign - a.w) * t).normalized;
    }

    public static Quaternion Slerp(Quaternion a, Quaternion b, float t) => Numerics.Quaternion.Slerp(a, b, Math.Clamp(t, 0, 1));

    /// <summary>The angle between two rotations, in degrees.</summary>
    public static float Angle(Quaternion a, Quaternion b) =>
        MathF.Acos(Math.Clamp(MathF.Abs(Dot(a, b)), 0, 1)) * 2 * Maths.Degrees;

    public static Quaternion operator *(Quaternion a, Quaternion b) => new(
        a.w * b.x + a.x * b.w + a.y * b.z - a.z * b.y,
        a.w * b.y + a.y * b.w + a.z * b.x - a.x * b.z,
        a.w * b.z + a.z * b.w + a.x * b.y - a.y * b.x,
        a.w * b.w - a.x * b.x - a.y * b.y - a.z * b.z);

    /// <summary>
    /// Gives the same as q * v * inverse(q) for a unit q, with two cross products instead of two
    /// full products.
    /// </summary>
    public static Vector3 operator *(Quaternion q, Vector3 v)
    {
        var axis = new Vector3(q.x, q.y, q.z);
        var t = Vector3.Cross(axis, v) * 2;
        return v + t * q.w + Vector3.Cross(axis, t);
    }

    /// <summary>
    /// Allows for rounding: unit rotations up to about 0.16 degrees apart are equal here, while
    /// Equals compares each part exactly.
    /// </summary>
    public static bool operator ==(Quaternion a, Quaternion b) => Dot(a, b) > 0.999999f;
    public static bool operator !=(Quaternion a, Quaternion b) => !(a == b);

    public static implicit operator Numerics.Quaternion(Quaternion q) => new(q.x, q.y, q.z, q.w);
    public static implicit operator Quaternion(Numerics.Quaternion q) => new(q.X, q.Y, q.Z, q.W);

    public readonly bool Equals(Quaternion other) => x.Equals(other.x) && y.Equals(other.y) && z.Equals(other.z) && w.Equals(other.w);
    public override readonly bool Equals(object? obj) => obj is Quaternion other && Equals(other);
    public override readonly int GetHashCode() => HashCode.Combine(x, y, z, w);
    public override readonly string ToString() => string.Create(CultureInfo.InvariantCulture, $"({x:0.0000}, {y:0.0000}, {z:0.0000}, {w:0.0000})");

    private readonly Vector3 ToEuler()
    {
        // Rounding can push this just past 1, where Asin would give NaN.
        var sinX = Math.Clamp(2 * (w * x - y * z), -1, 1);
        float rx = MathF.Asin(sinX), ry, rz;
        if (MathF.Abs(sinX) > 0.99999f)
        {
            // With x within about 0.26 degrees of straight up or down, y and z turn about the same
            // line, so y takes the whole turn and z is 0.
            ry = MathF.Atan2(2 * (w * y - x * z), 1 - 2 * (y * y + z * z));
            rz = 0;
        }
        else
        {
            ry = MathF.Atan2(2 * (w * y + x * z), 1 - 2 * (x * x + y * y));
            rz = MathF.Atan2(2 * (w * z + x * y), 1 - 2 * (x * x + z * z));
        }
        // Brings negative angles into 0 to 360: -90 becomes 270.
        return new Vector3(Maths.Repeat(rx * Maths.Degrees, 360), Maths.Repeat(ry * Maths.Degrees, 360), Maths.Repeat(rz * Maths.Degrees, 360));
    }
}
