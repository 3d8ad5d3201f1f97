/// <summary>Holds its object at one height of the world.</summary>
public class PosLockFX : Component
{
    public float yPos;

    /// <summary>Holds it upright below its parent as well.</summary>
    public bool lockClearGlobalRotation = true;

    protected override void OnLateStep()
    {
        if (lockClearGlobalRotation)
            (Transform.Rotation, Transform.LocalPosition) = (Quaternion.identity, Vector3.zero);
        var place = Transform.Position;
        Transform.Position = new Vector3(place.x, yPos, place.z);
    }
}
