/// <summary>
/// Switches whole object trees on or off, and lets two cameras trade roles. Both forms of
/// ActivateScene end in Switch, which walks down the tree and sets each object after its children;
/// a missing root is passed over. Replace works apart from them: it exchanges parents, local
/// placement and view settings, while the Camera objects themselves stay the same.
/// </summary>
public static class SceneActivator
{
    private const string MainCamera = "MainCamera";

    /// <summary>Switches every object of a tree, the deepest first. The scene gets its camera before anything wakes.</summary>
    public static void ActivateScene(GameObject? root, bool active)
    {
        if (!root.Exists())
            return;
        // Runs only when switching on without a main camera. The search includes inactive objects,
        // and every camera with the tag is switched on, not just the first.
        if (active && Camera.Main == null)
            foreach (var camera in root.GetComponentsInChildren<Camera>(true))
                if (camera.GameObject.Tag == MainCamera)
                    camera.GameObject.SetActive(true);
        Switch(root, active);
    }

    public static void ActivateScene(Transform? root, bool active) => ActivateScene(root.Exists() ? root.GameObject : null, active);

    /// <summary>Two cameras take each other's place and look.</summary>
    public static void Replace(Camera from, Camera to)
    {
        var (first, second) = (from.Transform, to.Transform);
        // Both parents are read before either camera moves, since the first SetParent changes what
        // Parent returns. A camera at a below A and one at b below B end as b below B and a below
        // A.
        var (firstParent, secondParent) = (first.Parent, second.Parent);
        first.SetParent(secondParent, false);
        second.SetParent(firstParent, false);
        (first.LocalPosition, second.LocalPosition) = (second.LocalPosition, first.LocalPosition);
        (first.LocalRotation, second.LocalRotation) = (second.LocalRotation, first.LocalRotation);
        (first.LocalScale, second.LocalScale) = (second.LocalScale, first.LocalScale);
        (from.FieldOfView, to.FieldOfView) = (to.FieldOfView, from.FieldOfView);
        (from.NearPlane, to.NearPlane) = (to.NearPlane, from.NearPlane);
        (from.FarPlane, to.FarPlane) = (to.FarPlane, from.FarPlane);
        (from.Depth, to.Depth) = (to.Depth, from.Depth);
        (from.CullingMask, to.CullingMask) = (to.CullingMask, from.CullingMask);
        (from.Background, to.Background) = (to.Background, from.Background);
    }

    private static void Switch(GameObject target, bool active)
    {
        // Walks over a copy, because an object that wakes may change its parent's children, as an
        // Instantiator with deleteSelf does.
        foreach (var child in target.Transform.Children.ToArray())
            Switch(child.GameObject, active);
        // Comes after the children: in an inactive tree nothing is active in the hierarchy until
        // the topmost object is set, and by then all below it are switched.
        target.SetActive(active);
    }
}
