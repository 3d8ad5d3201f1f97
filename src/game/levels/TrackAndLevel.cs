/// <summary>Names a level: its track, and its number there from 1.</summary>
[Serializable]
public class TrackAndLevel(int trackId, int level)
{
    public int trackId = trackId;
    public int level = level;

    public TrackAndLevel() : this(0, 0)
    {
    }

    public bool IsSameAs(TrackAndLevel other) => trackId == other.trackId && level == other.level;

    public override string ToString() => $"trackId: {trackId}, level: {level}";
}
