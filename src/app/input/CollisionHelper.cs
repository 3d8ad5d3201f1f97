/// <summary>The numbers of the layers that objects lie on.</summary>
public static class CollisionHelper
{
    /// <summary>
    /// A layer's number is also its bit in a mask: PhysicsHelper shifts 1 by kLayerNoCollisions, so
    /// 8 gives 256. A number must stay within 0 to 31, because an int shift by 32 wraps round to
    /// bit 0.
    /// </summary>
    public const int kLayerDefault = 0;
    public const int kLayerIgnoreRaycast = 2;
    public const int kLayerNoCollisions = 8;
    public const int kLayerJustPlayer = 9;
    public const int kLayerDebris = 10;
    public const int kLayerPlayer = 11;
    public const int kLayerNotPlayer = 12;
    public const int kLayerModal = 13;
    public const int kLayerNotInScreenshot = 14;
    public const int kLayerSmall = 15;
    public const int kLayerKindOfSmall = 16;
    public const int kLayerJustPlayerNoCord = 17;
    public const int kNotPlayerAffector = 18;
    public const int kLayerNotLite = 19;
    public const int kLayerDoF = 21;
    public const int kLayerDoFPass = 22;
    public const int kLayerDoFPass3 = 23;
    public const int kLayerRaycastOnly = 24;
    public const int kLayerFrictionless = 25;
    public const int kLayerSpecial = 26;
    public const int kLayerNotSpecial = 27;
    public const int kLayerJustSpecial = 28;
    public const int kLayerMap = 29;

    public static void SetLayerRecursively(GameObject target, int layer) => SceneHelper.SetLayerRecursively(target, layer);

    /// <summary>
    /// The component only leads to its object. The layer goes to that object through the other
    /// overload, and a null component fails here, before anything is changed.
    /// </summary>
    public static void SetLayerRecursively(Component component, int layer) => SetLayerRecursively(component.GameObject, layer);
}
