/// <summary>
/// Holds two floats whose order is not checked: with min 10 and max 0, Clamp(5) gives 10.
/// </summary>
[Serializable]
public struct FloatRange(float min, float max)
{
    public float min = min;
    public float max = max;

    public static FloatRange Lerp(FloatRange a, FloatRange b, float t) =>
        new(MathUtil.LerpClamped(a.min, b.min, t), MathUtil.LerpClamped(a.max, b.max, t));

    public readonly float GetRandomInRange() => Chance.Range(min, max);

    public readonly float Clamp(float value) => MathUtil.Clamp(value, min, max);
}
