/// <summary>The rig of a character.</summary>
[NotBuilt]
public partial class Rig : Component
{
    public Transform? mRoot;
    public AnimationPlayer? mPlayer;

    public void SetRotorTarget(Vector3 position, Quaternion rotation)
    {
    }

    public void EaseRotor()
    {
    }

    public void ResetRotorTarget()
    {
    }
}
