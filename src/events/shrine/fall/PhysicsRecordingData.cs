/// <summary>Falls of the medallion, worked out ahead by the studio: for each prize and each moment of the obstacles' round there is one.</summary>
public class PhysicsRecordingData : DataAsset
{
    public Track[] tracks = [];

    /// <summary>Seconds after which all obstacles are back where they were.</summary>
    public float startCycleTime;
    public float simulationDeltaTime;

    public class Track
    {
        public int resultIndex = -1;
        public float resultKnownTime;
        public List<Keyframe> keyframes = [];
    }

    /// <summary>Where the medallion hits something. On the way to the next one it flies in an arc.</summary>
    public class Keyframe
    {
        public float time;

        /// <summary>The third number is the angle in degrees.</summary>
        public Vector3 pos;
        public Vector2 arc;

        public static Vector3 GetInterpolated(Keyframe a, Keyframe b, float f)
        {
            var bulge = (1 - f) * f;
            return a.pos + (b.pos - a.pos) * f + new Vector3(a.arc.x, a.arc.y, 0) * bulge;
        }
    }
}
