/// <summary>Moves its object to and fro on each axis by itself, evenly, with an optional rest at the ends and chance in how far it goes.</summary>
public class OscillateFX : Component
{
    /// <summary>An axis without speed stays as it is.</summary>
    public Vector3 distancePerSecond;

    /// <summary>Where it is above 0 and below the greatest distance, each way is drawn anew between the two.</summary>
    public Vector3 minDistanceFromStart;
    public Vector3 maxDistanceFromStart;

    /// <summary>The way up is as far as the way down before it.</summary>
    public bool keepRandomOscillationsSymmetrical = true;
    public Vector3 pauseTimeAtMin;
    public Vector3 pauseTimeAtMax;
    public TimeCategory timeType = TimeCategory.Game;

    private readonly Axis[] axes = new Axis[3];

    public Vector3 InitialLocalPos { get; private set; }

    /// <summary>Takes the present place as the middle.</summary>
    public void InitPositions()
    {
        InitialLocalPos = Transform.LocalPosition;
        for (var a = 0; a < axes.Length; a++)
        {
            maxDistanceFromStart[a] = MathUtil.Abs(maxDistanceFromStart[a]);
            axes[a] = new Axis { Direction = 1 };
            ChooseBound(a, false);
            ChooseBound(a, true);
        }
    }

    protected override void OnFirstStep() => InitPositions();

    protected override void OnStep()
    {
        var delta = RealTime.DeltaFor(timeType);
        var position = Transform.LocalPosition;
        for (var a = 0; a < axes.Length; a++)
            if (distancePerSecond[a] > 0)
                position[a] = Move(a, position[a], delta);
        Transform.LocalPosition = position;
    }

    private float Move(int a, float current, float delta)
    {
        ref var axis = ref axes[a];
        if (axis.IsPaused)
        {
            axis.TimePaused += delta;
            // Having turned, it rests at the end that it now leaves.
            delta = axis.TimePaused - (axis.Direction > 0 ? pauseTimeAtMin : pauseTimeAtMax)[a];
            if (delta < 0)
                return current;
            axis.IsPaused = false;
        }
        var next = current + distancePerSecond[a] * delta * axis.Direction;
        var bound = axis.Direction > 0 ? axis.Upper : axis.Lower;
        var beyond = (next - bound) * axis.Direction;
        if (beyond < 0 || delta == 0)
            return next;
        var pause = (axis.Direction > 0 ? pauseTimeAtMax : pauseTimeAtMin)[a];
        ChooseBound(a, axis.Direction > 0);
        axis.Direction = -axis.Direction;
        if (pause <= 0)
            return bound + beyond * axis.Direction;
        (axis.IsPaused, axis.TimePaused) = (true, beyond / distancePerSecond[a]);
        return bound;
    }

    private void ChooseBound(int a, bool isUpper)
    {
        ref var axis = ref axes[a];
        var (start, least, most) = (InitialLocalPos[a], minDistanceFromStart[a], maxDistanceFromStart[a]);
        if (least <= 0 || least >= most)
        {
            (axis.Lower, axis.Upper) = (start - most, start + most);
            return;
        }
        if (!isUpper || !keepRandomOscillationsSymmetrical)
            axis.Distance = Chance.Range(least, most);
        if (isUpper)
            axis.Upper = start + axis.Distance;
        else
            axis.Lower = start - axis.Distance;
    }

    private struct Axis
    {
        public float Direction;
        public float Lower;
        public float Upper;
        public float Distance;
        public float TimePaused;
        public bool IsPaused;
    }
}
