/// <summary>A turn in the plane, as a number.</summary>
public struct Complex(float x, float y)
{
    public float x = x;
    public float y = y;

    public static Complex Zero => default;

    public static Complex One => new(1, 0);

    public readonly Complex Conjugate => new(x, -y);

    public readonly float Radians => MathF.Atan2(y, x);

    public readonly float Length => MathF.Sqrt(x * x + y * y);

    /// <summary>The turn about the axis that points down.</summary>
    public readonly Quaternion QuaternionY => Quaternion.AngleAxis(Radians * 57.29578f, new Vector3(0, -1, 0));

    public static Complex Rotation(float radians) => new(MathF.Cos(radians), MathF.Sin(radians));

    /// <summary>The heading of a direction over the ground.</summary>
    public static Complex RotationY(Vector3 normal) => new(normal.x, normal.z);

    public static Complex operator *(Complex l, Complex r) => new(l.x * r.x - l.y * r.y, l.x * r.y + l.y * r.x);

    public void Normalize() => (x, y) = (x / Length, y / Length);
}
