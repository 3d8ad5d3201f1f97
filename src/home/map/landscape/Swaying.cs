/// <summary>Swings an object around its place, each in a rhythm of its own: palms in the wind, boats on the waves.</summary>
public class Swaying : Component
{
    /// <summary>Degrees to both sides.</summary>
    public float turn;

    /// <summary>Units to both sides.</summary>
    public Vector2 move;

    /// <summary>The part by which it grows and shrinks.</summary>
    public float grow;
    public float seconds = 4;

    private Vector3 position;
    private Vector3 scale;
    private Quaternion rotation;
    private float start;

    protected override void OnCreated()
    {
        (position, scale, rotation) = (Transform.LocalPosition, Transform.LocalScale, Transform.LocalRotation);
        // Neighbours are a little apart, as if a breeze went over them.
        start = position.x * 0.004f + position.y * 0.0023f;
    }

    protected override void OnStep()
    {
        var swing = MathF.Sin(((float)(Clock.Time / seconds % 1) + start) * MathF.Tau);
        if (turn != 0)
            Transform.LocalRotation = rotation * Quaternion.Euler(0, 0, turn * swing);
        if (move != Vector2.zero)
            Transform.LocalPosition = position + (Vector3)(move * swing);
        if (grow != 0)
            Transform.LocalScale = scale * (1 + grow * swing);
    }
}
