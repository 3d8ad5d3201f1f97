/*
 * Puts tags on objects for tests to find, and refuses an object that already has a tag of either
 * kind. Both adders begin with the same check, which logs a warning when it finds a tag. That
 * check also throws for a missing object, which is why the adders use theirs without testing it
 * again.
 */
namespace Brontal.Quorrel;

public static class TaggingToolsRuntime
{
    public static bool HasAutomationTag(GameObject? sceneObject) => Has<AutomationTag>(sceneObject);

    public static bool HasNamedTargetTag(GameObject? sceneObject) => Has<NamedTargetTag>(sceneObject);

    public static bool HasAnyKindOfTag(GameObject? sceneObject)
    {
        var kind = HasAutomationTag(sceneObject) ? "Automation Tag" : HasNamedTargetTag(sceneObject) ? "Named Target Tag" : null;
        if (kind != null)
            Log.Warning($"The object already has an {kind}: {sceneObject!.Name}");
        return kind != null;
    }

    public static void AddAutomationTag(GameObject? sceneObject)
    {
        if (HasAnyKindOfTag(sceneObject))
            return;
        Log.Info($"An Automation Tag has been added to object: {sceneObject!.Name}");
        sceneObject.AddComponent<AutomationTag>();
    }

    /// <summary>
    /// Without a name the tag is still added, with a warning, and keeps the TargetName it was
    /// created with.
    /// </summary>
    public static void AddNamedTargetTag(GameObject? sceneObject, string? targetName = null)
    {
        if (HasAnyKindOfTag(sceneObject))
            return;
        var tag = sceneObject!.AddComponent<NamedTargetTag>();
        Log.Info($"A Named Target Tag has beed added to object: {sceneObject.Name}");
        if (string.IsNullOrEmpty(targetName))
            Log.Warning($"No Target Name set in object: {sceneObject.Name}");
        else
            tag.TargetName = targetName;
    }

    /// <summary>
    /// A missing object throws instead of counting as untagged, and this holds for the plain
    /// queries too.
    /// </summary>
    private static bool Has<T>(GameObject? sceneObject) where T : Component => sceneObject.Exists()
        ? sceneObject.GetComponent<T>() != null
        : throw new ArgumentException($"Cannot add a {typeof(T).Name} to GameObjects as it is null");
}
