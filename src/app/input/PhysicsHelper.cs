public static class PhysicsHelper
{
    public const int kNoCollisionsLayer = CollisionHelper.kLayerNoCollisions;
    public const int kNoCollisionsMask = 1 << kNoCollisionsLayer;

    /// <summary>How far the game's time has gone on since the last fixed step, in parts of a step.</summary>
    public static float FixedTimeRatio => (float)(Clock.Time % Clock.FixedStep / Clock.FixedStep);

    /// <summary>Lets all that two active objects consist of pass through each other, or ends that.</summary>
    public static void DisableCollisionsBetweenObjects(GameObject a, GameObject b, bool disable)
    {
        if (!a.ActiveInHierarchy || !b.ActiveInHierarchy)
            return;
        var others = b.GetComponentsInChildren<Collider>();
        foreach (var one in a.GetComponentsInChildren<Collider>())
            foreach (var other in others)
                Colliders.Ignore(one, other, disable);
    }

    /// <summary>Around all active colliders of an object, in the world; empty without any.</summary>
    public static Bounds GetColliderBounds(GameObject target) =>
        target.GetComponentsInChildren<Collider>() is [var first, .. var others]
            ? others.Aggregate(first.Bounds, static (all, one) => all.Union(one.Bounds))
            : default;

    public static bool Raycast(Ray ray, out ColliderHit hit, float distance, int mask) => Colliders.Raycast(ray, out hit, distance, mask);

    public static Bounds GetSimpleColliderLocalBounds(Collider collider) => collider.LocalBounds;
}
