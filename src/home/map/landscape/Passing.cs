/// <summary>Crosses the map and begins anew: clouds, birds, boats, the drift of the water.</summary>
public class Passing : Component
{
    /// <summary>From its place, in the time below.</summary>
    public Vector2 way;
    public float seconds = 60;

    /// <summary>How much of the way it has behind it at first.</summary>
    public float start;

    private Vector3 position;
    private double begin;

    protected override void OnCreated() => (position, begin) = (Transform.LocalPosition, Clock.Time);

    protected override void OnStep() =>
        Transform.LocalPosition = position + (Vector3)(way * Maths.Repeat((float)((Clock.Time - begin) / seconds) + start, 1));
}
