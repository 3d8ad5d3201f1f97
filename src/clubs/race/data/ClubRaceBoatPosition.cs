/// <summary>Where a boat is, counted along the track from its start.</summary>
public class ClubRaceBoatPosition : IEquatable<ClubRaceBoatPosition>
{
    public float distance;

    public bool Equals(ClubRaceBoatPosition? other) => other != null && AreAlmostEqual(distance, other.distance);

    public override bool Equals(object? obj) => Equals(obj as ClubRaceBoatPosition);

    /// <summary>What is almost equal may differ in any digit.</summary>
    public override int GetHashCode() => 0;

    public static bool AreAlmostEqual(float a, float b) =>
        MathF.Abs(a - b) < MathF.Max(0.000001f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);
}
