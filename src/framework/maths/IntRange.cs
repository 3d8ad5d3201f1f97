[Serializable]
public struct IntRange(int min, int max)
{
    public int min = min;
    public int max = max;

    public static implicit operator IntRange(int value) => new(value, value);

    /// <exception cref="ArgumentException">The range is upside down.</exception>
    public readonly int Clamp(int value) => Math.Clamp(value, min, max);

    /// <summary>The upper end is never drawn.</summary>
    public readonly int GetRandomInRange() => Chance.Range(min, max);

    public override readonly string ToString() => $"[{min},{max}]";
}
