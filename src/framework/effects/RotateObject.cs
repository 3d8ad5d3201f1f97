/// <summary>Turns its object for ever.</summary>
public class RotateObject : Component
{
    /// <summary>Degrees in a second.</summary>
    public float speed;
    public bool xAxis;
    public bool yAxis;
    public bool zAxis = true;

    protected override void OnStep()
    {
        var angle = speed * Clock.Delta;
        Transform.LocalRotation *= Quaternion.Euler(xAxis ? angle : 0, yAxis ? angle : 0, zAxis ? angle : 0);
    }
}
