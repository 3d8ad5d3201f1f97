/// <summary>Somebody on a bridge.</summary>
public class ContactBody
{
    public required Transform transform;
    public required Rigidbody rigidbody;

    /// <summary>How firmly it stands, from 0 to 1.</summary>
    public float groundedFactor;

    /// <summary>The middle of its feet, in its own space.</summary>
    public Vector3 offsetToBottom;
    public float halfWidth;
    public float worldX;
    public float mass;

    /// <summary>It has left, and the bridge comes up again.</summary>
    public bool dead;
    public bool lastWasGrounded;
}
