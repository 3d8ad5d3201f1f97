/// <summary>
/// Holds the length of a full turn in radians, twice pi.
/// </summary>
public static class Geom
{
    public const float Tau = 6.2831855f;
}
