namespace Engine;

/// <summary>A quick source of chance whose whole state is one number, so that a run can be interrupted, repeated and gone on with.</summary>
public sealed class Dice(ulong state) : Random
{
    private const ulong Step = 0x9E3779B97F4A7C15;

    public Dice() : this((ulong)Shared.NextInt64())
    {
    }

    public ulong State { get; set; } = state;

    /// <summary>From 0 to below the largest integer.</summary>
    public override int Next() => Next(int.MaxValue);

    public override int Next(int maxValue)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(maxValue);
        return (int)((Draw() >> 32) * (ulong)maxValue >> 32);
    }

    public override int Next(int minValue, int maxValue)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(minValue, maxValue);
        return (int)(minValue + (long)((Draw() >> 32) * (ulong)((long)maxValue - minValue) >> 32));
    }

    public override float NextSingle() => (Draw() >> 40) * (1f / (1 << 24));

    public override double NextDouble() => Sample();

    public override void NextBytes(Span<byte> buffer)
    {
        foreach (ref var one in buffer)
            one = (byte)(Draw() >> 56);
    }

    public override void NextBytes(byte[] buffer) => NextBytes(buffer.AsSpan());

    protected override double Sample() => (Draw() >> 11) * (1.0 / (1L << 53));

    /// <summary>SplitMix64.</summary>
    private ulong Draw()
    {
        var z = State += Step;
        z = (z ^ z >> 30) * 0xBF58476D1CE4E5B9;
        z = (z ^ z >> 27) * 0x94D049BB133111EB;
        return z ^ z >> 31;
    }
}
