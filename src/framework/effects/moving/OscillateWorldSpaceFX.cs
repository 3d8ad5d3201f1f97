/// <summary>Swings its object along a direction of the world, around the origin of its parent.</summary>
public class OscillateWorldSpaceFX : Component
{
    public Vector3 direction;
    public float amplitude = 1;

    /// <summary>Radians a second.</summary>
    public float frequency = 1;
    public bool startWithRandomValue;

    private float radians;

    public Vector3 InitialLocalPos { get; set; }

    public void Play() => Enabled = true;

    public void Stop() => Enabled = false;

    protected override void OnFirstStep()
    {
        InitialLocalPos = Transform.LocalPosition;
        if (startWithRandomValue)
            radians += Chance.Range(0, MathF.Tau);
    }

    protected override void OnStep()
    {
        Transform.LocalPosition = Quaternion.Inverse(Transform.Rotation) * direction * (MathF.Sin(radians) * amplitude);
        radians += Clock.Delta * frequency;
    }
}
