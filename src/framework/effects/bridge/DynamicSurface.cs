/// <summary>How high a bridge lies along its way, which goes from -1 at the left end to 1 at the right.</summary>
public abstract class DynamicSurface
{
    private const float SlopeStep = 1f / 64;

    public Vector3 worldOffsetToCenter;
    public float halfWidth = 5;
    public float inverseHalfWidth = 0.2f;

    /// <summary>So much at both ends stays flat.</summary>
    public float flatDist = 0.8f;
    public List<ContactBody> contactBodies = [];

    public abstract float GetLocalYAt(float localX);

    public virtual Vector3 GetDerivAt(float localX) =>
        new(SlopeStep * 2, GetLocalYAt(localX + SlopeStep) - GetLocalYAt(localX - SlopeStep));

    public float WorldToLocalX(float worldX) => (worldX - worldOffsetToCenter.x) * inverseHalfWidth;

    public float LocalToWorldX(float localX) => halfWidth * localX + worldOffsetToCenter.x;

    public float LocalToWorldY(float localY) => worldOffsetToCenter.y + localY;

    public float GetWorldYAt(float worldX) => LocalToWorldY(GetLocalYAt(WorldToLocalX(worldX)));

    public Vector3 GetNormalAt(float localX)
    {
        var slope = GetDerivAt(localX);
        return new Vector3(-slope.y, slope.x * halfWidth).normalized;
    }

    /// <summary>1 in the middle, 0 from the flat ends on.</summary>
    protected float Taper(float x) => IsWithin(x) ? MathUtil.Max(0, 1 - MathF.Pow((flatDist * inverseHalfWidth + 1) * x, 2)) : 0;

    protected static bool IsWithin(float x) => x is > -1 and < 1;
}

/// <summary>Sags under each body that stands on it, and a little by itself.</summary>
public class ContactSineSurface : DynamicSurface
{
    private const float LeastGrounded = 0.001f;

    public float displacementFactor = 1;
    public float gravitySagDist = 0.5f;
    public float sagLimit = -4;

    /// <summary>Heavier bodies sink no deeper.</summary>
    public float massCap = 1;

    /// <summary>1 at the end, and a little more on the way there.</summary>
    public static float FactorWithOvershoot(float f) => MathF.Sin(2 * f) * 1.0997502f;

    public static float CalculateSag(float x, float m) => IsWithin(x) ? -m * MathF.Pow(x * x - 1, 2) : 0;

    public static float CalculateDistributedSag(float x, float m) => IsWithin(x) ? (MathF.Cos(x) - 0.5403023f) * m * -2.1753426f : 0;

    public override float GetLocalYAt(float localX)
    {
        var sag = CalculateDistributedSag(localX, gravitySagDist);
        foreach (var body in contactBodies)
            if (body.groundedFactor >= LeastGrounded && WorldToLocalX(body.worldX) is var at)
                sag += Taper(at) * CalculateSag(
                    at - localX, FactorWithOvershoot(body.groundedFactor) * MathUtil.Min(massCap, body.mass) * displacementFactor);
        return Taper(localX) * MathUtil.Clamp(sag, sagLimit, -sagLimit);
    }
}

/// <summary>A wave that rolls along.</summary>
public class RollingSineSurface : DynamicSurface
{
    public float frequency = 1;
    public float speed = 0.5f;
    public float magnitude = 1;
    public float limit = -4;

    public static float CalculateSag(float x, float m) => (MathF.Cos(MathF.PI * x) * 0.5f + 0.5f) * m;

    public override float GetLocalYAt(float localX) =>
        Taper(localX) * MathUtil.Clamp(CalculateSag(frequency * localX + (float)Clock.Time * speed, magnitude), limit, -limit);
}
