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

    protected override void OnFirstStep() => StartRoutine(Turn());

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
