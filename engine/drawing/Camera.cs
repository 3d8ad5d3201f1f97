namespace Engine;

/// <summary>Looks along its forward axis, z away from the player. Cameras draw by rising depth.</summary>
public sealed partial class Camera : Component
{
    public bool Orthographic;

    /// <summary>Half the height that an orthographic camera sees, in world units.</summary>
    public float OrthographicSize = 5;

    /// <summary>The vertical angle of a perspective camera, in degrees.</summary>
    public float FieldOfView = 60;

    public float NearPlane = 0.3f;
    public float FarPlane = 1000;
    public float Depth;

    /// <summary>One bit for each layer of objects that it shows.</summary>
    public int CullingMask = -1;

    /// <summary>Painted before this camera draws, unless it is clear.</summary>
    public Color Background = Color.clear;
}
