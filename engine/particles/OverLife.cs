namespace Engine;

/// <summary>A keyed value over a particle's life, sampled once into a table, so that thousands of particles cost little.</summary>
public sealed class OverLife
{
    private const int Steps = 64;
    private readonly Vector4[] table = new Vector4[Steps + 1];

    public OverLife(ClipTrack track)
    {
        for (var i = 0; i <= Steps; i++)
            table[i] = track.Sample((float)i / Steps);
    }

    public float At(float share) => table[Index(share)].x;

    public Color ColorAt(float share)
    {
        ref var value = ref table[Index(share)];
        return new Color(value.x, value.y, value.z);
    }

    private static int Index(float share) => (int)(Math.Clamp(share, 0, 1) * Steps + 0.5f);
}
