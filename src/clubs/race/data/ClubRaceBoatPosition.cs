/// <summary>Where a boat is, counted along the track from its start.</summary>
public class ClubRaceBoatPosition : IEquatable<ClubRaceBoatPosition>
{
    public float distance;

    public bool Equals(ClubRaceBoatPosition? other) => other != null && Maths.AreAlmostEqual(distance, other.distance);

    public override bool Equals(object? obj) => Equals(obj as ClubRaceBoatPosition);

    /// <summary>What is almost equal may differ in any digit.</summary>
    public override int GetHashCode() => 0;
}
