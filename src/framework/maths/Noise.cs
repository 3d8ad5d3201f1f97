/// <summary>Smooth chance along a line: the same seed gives the same hills.</summary>
public sealed class Noise
{
    /// <summary>
    /// Perlin adds this many layers, each at twice the frequency of the one before; zero gives a
    /// flat 0.
    /// </summary>
    public int octaveCount = 1;

    /// <summary>How much of one octave's height the next has.</summary>
    public float persistence = 1;
    public float baseAmplitude = 1;
    public float baseFrequency = 1;

    /// <summary>0 until one is drawn at the first use.</summary>
    public int seed;

    /// <summary>
    /// Passes through v1 at x = 0 and v2 at x = 1; v0 and v3 only shape the slope, so neighbouring
    /// pieces join smoothly.
    /// </summary>
    public static float CubicInterpolation(float v0, float v1, float v2, float v3, float x)
    {
        var p = v3 - v2 - (v0 - v1);
        return (v2 - v0) * x + (p * x * x * x + (v0 - v1 - p) * x * x) + v1;
    }

    public static float CosInterpolation(float a, float b, float x) => (b - a) * ((1 - MathF.Cos(x * MathF.PI)) * 0.5f) + a;

    public float Perlin(float x)
    {
        var (sum, amplitude, frequency) = (0f, baseAmplitude, baseFrequency);
        for (var octave = 0; octave < octaveCount; octave++)
        {
            sum += amplitude * GenerateCubicInterpolated(frequency * x);
            amplitude *= persistence;
            frequency *= 2;
        }
        return sum;
    }

    /// <summary>From -1 to 1.</summary>
    public float Generate(int x)
    {
        // The drawn seed is kept, and the range starts at 1 so that it cannot be taken for unset.
        if (seed == 0)
            seed = Chance.Range(1, 0x3FFFFFFF);
        // Overflow is part of the mixing and must wrap rather than throw.
        unchecked
        {
            var n = x + seed;
            n ^= n << 13;
            // The mask applies to the whole sum and drops the sign, so the quotient runs from 0 to
            // just under 2.
            return (float)(1 - (n * (n * n * 15731 + 789221) + 1376312589 & 0x7FFFFFFF) / 1073741824.0);
        }
    }

    /// <summary>
    /// The weights add up to 1, which keeps the range of Generate.
    /// </summary>
    public float GenerateSmooth(int x) => Generate(x) * 0.5f + Generate(x - 1) * 0.25f + Generate(x + 1) * 0.25f;

    public float GenerateCubicInterpolated(float x)
    {
        var whole = (int)x;
        // For x = 2.25 this blends the smoothed values at 1, 2, 3 and 4 with a fraction of 0.25.
        return CubicInterpolation(GenerateSmooth(whole - 1), GenerateSmooth(whole), GenerateSmooth(whole + 1), GenerateSmooth(whole + 2), x - whole);
    }

    public float GenerateCosInterpolated(float x)
    {
        var whole = (int)x;
        return CosInterpolation(GenerateSmooth(whole), GenerateSmooth(whole + 1), x - whole);
    }
}
