using System.Collections;

namespace ContainerScripts;

/// <summary>Turns an object on and on, in steps.</summary>
public class Rotation : Component
{
    public GameObject? rotatedObject;

    /// <summary>In degrees.</summary>
    public float rotationStep;

    /// <summary>Steps a second.</summary>
    public float rotationRate;

    private Routine? turning;

    protected override void OnFirstStep() => turning = StartRoutine(Turn());

    protected override void OnEnabled()
    {
        // It has ended because the object was hidden.
        if (turning is { IsRunning: false })
            turning = StartRoutine(Turn());
    }

    private IEnumerator Turn()
    {
        while (true)
        {
            yield return new WaitForSeconds(1 / rotationRate);
            if (rotatedObject.Exists())
                rotatedObject.Transform.LocalRotation *= Quaternion.Euler(0, 0, rotationStep);
        }
    }
}
