/*
 * Removes engine objects in two steps. Request marks a target and queues it, or notes a due time;
 * Flush moves what is due into the queue and takes it all apart, and Now does both steps on the
 * spot. Within a tree, all components are disabled before any is ended, and only then does the
 * tree leave its parent and scene, so the hooks still find it connected. The two static lists are
 * shared by all callers.
 */
namespace Engine;

/// <summary>What was asked to go: marked at once, taken apart at the end of the frame.</summary>
internal static class Destruction
{
    private static readonly List<EngineObject> Waiting = [];
    private static readonly List<(EngineObject Target, double Due)> Delayed = [];

    public static void Request(EngineObject? target, float delay)
    {
        if (!target.Exists())
            return;
        // A delayed target stays unmarked and fully usable until it is due: 2 seconds asked for at
        // time 10 means the first Flush at 12 or later.
        if (delay > 0)
        {
            Delayed.Add((target, Clock.Time + delay));
            return;
        }
        Mark(target);
        Waiting.Add(target);
    }

    public static void Now(EngineObject? target)
    {
        // A marked object that has already left its scene is not taken apart again.
        if (target == null || target is GameObject { Scene: null, IsDestroyed: true })
            return;
        Mark(target);
        TakeApart(target);
    }

    public static void Flush()
    {
        // Runs backwards because RemoveAt shifts the later entries, which have been visited by
        // then. What is due joins the queue below and goes in this same call.
        for (var i = Delayed.Count - 1; i >= 0; i--)
            if (Delayed[i].Due <= Clock.Time)
            {
                var target = Delayed[i].Target;
                Delayed.RemoveAt(i);
                Request(target, 0);
            }
        // Hooks may ask for more; it goes in the same pass.
        for (var i = 0; i < Waiting.Count; i++)
            TakeApart(Waiting[i]);
        Waiting.Clear();
    }

    /// <summary>
    /// Drops the requests without running hooks or releasing anything.
    /// </summary>
    public static void Forget()
    {
        Waiting.Clear();
        Delayed.Clear();
    }

    /// <summary>
    /// Marks components and children as well, so each part of the tree counts as destroyed before
    /// the first hook runs.
    /// </summary>
    private static void Mark(EngineObject target)
    {
        target.IsDestroyed = true;
        if (target is not GameObject tree)
            return;
        foreach (var component in tree.Components)
            component.IsDestroyed = true;
        foreach (var child in tree.Transform.Children)
            Mark(child.GameObject);
    }

    private static void TakeApart(EngineObject target)
    {
        switch (target)
        {
            case GameObject tree:
                Disable(tree);
                End(tree);
                tree.Transform.Detach();
                tree.Scene?.Remove(tree);
                break;
            case Component { GameObject: { } owner } component:
                DisableOne(component);
                EndOne(component);
                owner.Remove(component);
                break;
            case DataAsset asset:
                AssetList.Remove(asset);
                break;
            case IDisposable asset:
                asset.Dispose();
                break;
        }
    }

    private static void Disable(GameObject tree)
    {
        // Cleared before the hooks run, so they see their own object as inactive.
        tree.ActiveInHierarchy = false;
        // Loops by index because a hook may change the list, which would make foreach throw.
        for (var i = 0; i < tree.Components.Count; i++)
            DisableOne(tree.Components[i]);
        for (var i = 0; i < tree.Transform.Children.Count; i++)
            Disable(tree.Transform.Children[i].GameObject);
    }

    private static void DisableOne(Component component)
    {
        if (component.HeardEnabled)
        {
            // Cleared before the hook, so a second pass over the same component does not repeat
            // it.
            component.HeardEnabled = false;
            FrameHooks.Remove(component);
            Guard.Run(component, static c => c.OnDisabled());
        }
        // Stands outside the condition because a component that was merely switched off may still
        // have routines running.
        component.StopAllRoutines();
    }

    private static void End(GameObject tree)
    {
        for (var i = 0; i < tree.Components.Count; i++)
            EndOne(tree.Components[i]);
        for (var i = 0; i < tree.Transform.Children.Count; i++)
            End(tree.Transform.Children[i].GameObject);
    }

    private static void EndOne(Component component)
    {
        if (!component.WasCreated)
            return;
        // Cleared first, so OnDestroyed runs once even if its own hook leads back here.
        component.WasCreated = false;
        Guard.Run(component, static c => c.OnDestroyed());
    }
}
