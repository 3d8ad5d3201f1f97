public static class GameObjectExtensions
{
    /// <summary>There was an object, and it has gone; a missing reference was never one.</summary>
    public static bool IsDestroyed(this GameObject? gameObject) => gameObject is { IsDestroyed: true };

    /// <summary>For parts that a template may lack.</summary>
    public static void SetActiveIfThere(this GameObject? part, bool active)
    {
        if (part.Exists())
            part.SetActive(active);
    }

    /// <summary>Climbs upwards and looks at each level at the parent first, then at its children.</summary>
    public static GameObject? FindObjectInEarlierHierarchyWithTag(this GameObject self, string tag)
    {
        for (var parent = self.Transform.Parent; parent != null; parent = parent.Parent)
        {
            if (parent.GameObject.Tag == tag)
                return parent.GameObject;
            foreach (var sibling in parent.Children)
                if (sibling.GameObject.Tag == tag)
                    return sibling.GameObject;
        }
        return null;
    }

    public static T? FindComponentAboveMeWithTag<T>(this GameObject self, string tag) where T : class =>
        self.FindObjectInEarlierHierarchyWithTag(tag)?.GetComponent<T>();
}
