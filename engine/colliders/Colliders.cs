namespace Engine;

/// <summary>What a ray hit first, and how far away.</summary>
public readonly record struct ColliderHit(Collider Collider, Vector3 Point, float Distance);

/// <summary>Hears what comes into touch with the shapes of its object, if one of the two is a trigger, and what leaves.</summary>
public interface IContactHandler
{
    void OnContactEnter(Collider other);

    /// <summary>Not called for a shape that was switched off or destroyed.</summary>
    void OnContactExit(Collider other);
}

/// <summary>All shapes that are active: what a ray hits, and which of them touch.</summary>
public static class Colliders
{
    private static readonly List<Collider> Active = [];
    private static readonly HashSet<(Collider, Collider)> Touching = [];
    private static readonly HashSet<(Collider, Collider)> Ignored = [];

    /// <summary>The first shape on a ray's way.</summary>
    /// <param name="layers">A bit for each layer that counts.</param>
    public static bool Raycast(Ray ray, out ColliderHit hit, float distance = float.PositiveInfinity, int layers = -1)
    {
        hit = default;
        foreach (var collider in Active)
            if ((layers >> collider.GameObject.Layer & 1) != 0 && collider.Meets(ray) is { } way && way <= distance)
                (hit, distance) = (new ColliderHit(collider, ray.At(way), way), way);
        return hit.Collider != null;
    }

    /// <summary>All shapes on a ray's way, the nearest first.</summary>
    public static ColliderHit[] RaycastAll(Ray ray) =>
    [
        .. from collider in Active
           let way = collider.Meets(ray)
           where way != null
           orderby way
           select new ColliderHit(collider, ray.At(way.Value), way.Value),
    ];

    /// <summary>Two shapes that ignore each other never touch. Switching one off ends it.</summary>
    public static void Ignore(Collider a, Collider b, bool ignore)
    {
        if (ignore)
            Ignored.Add(Pair(a, b));
        else
            Ignored.Remove(Pair(a, b));
    }

    internal static void Join()
    {
        FrameSystems.Add(FrameStage.Animation, TellContacts);
        FrameSystems.AddReset(Active.Clear);
        FrameSystems.AddReset(Touching.Clear);
        FrameSystems.AddReset(Ignored.Clear);
    }

    internal static void Add(Collider collider) => Active.Add(collider);

    internal static void Remove(Collider collider)
    {
        Active.Remove(collider);
        Touching.RemoveWhere(pair => pair.Item1 == collider || pair.Item2 == collider);
        Ignored.RemoveWhere(pair => pair.Item1 == collider || pair.Item2 == collider);
    }

    private static (Collider, Collider) Pair(Collider a, Collider b) => a.InstanceId < b.InstanceId ? (a, b) : (b, a);

    private static void TellContacts()
    {
        if (!Active.Exists(static collider => collider.IsTrigger))
            return;
        var all = Active.ToArray();
        for (var i = 0; i < all.Length; i++)
            for (var j = i + 1; j < all.Length; j++)
                if (all[i].IsTrigger || all[j].IsTrigger)
                    Compare(Pair(all[i], all[j]));
    }

    private static void Compare((Collider First, Collider Second) pair)
    {
        // An earlier notice may have switched one off.
        if (!pair.First.IsActiveAndEnabled || !pair.Second.IsActiveAndEnabled)
            return;
        var touches = !Ignored.Contains(pair) && Overlap.Between(pair.First, pair.Second);
        if (touches ? !Touching.Add(pair) : !Touching.Remove(pair))
            return;
        Tell(pair.First, pair.Second, touches);
        Tell(pair.Second, pair.First, touches);
    }

    private static void Tell(Collider listener, Collider other, bool touches)
    {
        foreach (var handler in listener.GetComponents<IContactHandler>())
            Guard.Run((Component)handler, _ =>
            {
                if (touches)
                    handler.OnContactEnter(other);
                else
                    handler.OnContactExit(other);
            });
    }
}
