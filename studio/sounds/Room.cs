/*
 * Adds reverb to a sound in place. Add sums four parallel echoes of the dry signal into a separate
 * buffer, passes that through the two smearing stages in turn, and mixes it back by the given
 * amount.
 */
namespace Studio.Sounds;

/// <summary>A short reverb: parallel echoes that grow duller, smeared by two all-pass stages.</summary>
internal static class Room
{
    private static readonly int[] Echoes = [1116, 1277, 1422, 1617];
    private static readonly int[] Smears = [556, 225];
    private const double Dullness = 0.35;

    /// <summary>Adds the room's answer to a dry sound that leaves space for it at its end.</summary>
    public static void Add(float[] sound, double amount, double seconds)
    {
        if (amount <= 0)
            return;
        var wet = new double[sound.Length];
        // Feedback is chosen so that an echo falls to a thousandth after the given seconds,
        // whatever its delay: for 1 second and 1116 samples it is about 0.84 per round.
        foreach (var delay in Echoes)
            Echo(sound, wet, delay, Math.Pow(0.001, delay / (seconds * Sound.Rate)));
        foreach (var delay in Smears)
            Smear(wet, delay);
        for (var i = 0; i < sound.Length; i++)
            sound[i] += (float)(wet[i] * amount);
    }

    private static void Echo(float[] dry, double[] wet, int delay, double feedback)
    {
        var line = new double[delay];
        var dull = 0.0;
        for (var i = 0; i < dry.Length; i++)
        {
            // This slot was written delay samples ago, so it must be read before it is overwritten
            // below.
            var heard = line[i % delay];
            dull += (heard - dull) * (1 - Dullness);
            line[i % delay] = dry[i] + dull * feedback;
            wet[i] += heard / Echoes.Length;
        }
    }

    private static void Smear(double[] wet, int delay)
    {
        var line = new double[delay];
        for (var i = 0; i < wet.Length; i++)
        {
            var heard = line[i % delay];
            var input = wet[i] + heard * 0.5;
            line[i % delay] = input;
            wet[i] = heard - input * 0.5;
        }
    }
}
