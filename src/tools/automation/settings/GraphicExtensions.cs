/*
 * Decides whether a graphic or object can be seen, and keeps chosen objects through scene changes.
 * The graphic's check adds the component's own state, then relies on the object's check.
 */
namespace Brontal.Quorrel;

public static class GraphicExtensions
{
    public static bool IsVisible(this Graphic? element) => element.Exists() && element.IsActiveAndEnabled && IsVisible(element.GameObject);

    /// <summary>Active, and in no group that has faded away whole.</summary>
    public static bool IsVisible(this GameObject? sceneObject)
    {
        if (!sceneObject.Exists() || !sceneObject.ActiveInHierarchy)
            return false;
        // The walk starts at the object itself, so its own group counts too. One group at alpha 0
        // on a popup's root hides a button deep inside it, whatever the alphas between.
        for (var at = sceneObject.Transform; at != null; at = at.Parent)
            if (at.GameObject.GetComponent<CanvasGroup>() is { Alpha: <= float.Epsilon })
                return false;
        return true;
    }
}

/// <summary>Keeps its object when scenes change.</summary>
public class PermanentObject : Component
{
    protected override void OnCreated()
    {
        Transform.SetParent(null);
        SceneManager.KeepAcrossLoads(GameObject);
    }
}
