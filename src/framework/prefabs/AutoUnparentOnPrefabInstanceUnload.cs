/*
 * Saves its object when PrefabInstance is about to destroy a copy, by moving it to the parent of
 * the placeholder, or into an inactive pocket there if the move would make it visible.
 */
namespace Jorn.V1_1;

/// <summary>Moves its object out of a copy that is about to be destroyed.</summary>
public class AutoUnparentOnPrefabInstanceUnload : Component, IPrefabInstanceUnloadListener
{
    private const string PocketRoot = "pocket_root";
    private const string DisabledPocket = "disabled_pocket";

    public void OnUnloadParent(PrefabInstance parentPrefabInstance)
    {
        var target = parentPrefabInstance.Transform.Parent;
        // Active itself and hidden only by something above it, it would show up below an active
        // target.
        var wouldAppear = !GameObject.ActiveInHierarchy && GameObject.ActiveSelf && (target == null || target.GameObject.ActiveInHierarchy);
        Transform.SetParent(wouldAppear ? HiddenPocket(target) : target);
    }

    private static Transform HiddenPocket(Transform? root)
    {
        root ??= (GameObject.Find(PocketRoot) ?? new GameObject(PocketRoot)).Transform;
        if (root.Find(DisabledPocket) is { } known)
            return known;
        var pocket = new GameObject(DisabledPocket);
        // Inactive before anything is put into it.
        pocket.SetActive(false);
        pocket.Transform.SetParent(root);
        return pocket.Transform;
    }
}
