using System.Collections;

namespace Jorn.V1_1;

/// <summary>The place of a screen of which only one may stand.</summary>
public static class Sole<T> where T : Component
{
    private static T? standing;

    public static T? Inst => standing.OrNull();

    /// <summary>A second one reports itself and goes; then the answer is false, and it does nothing more.</summary>
    public static bool Claim(T screen)
    {
        if (standing.Exists())
        {
            Log.Error($"Multiple instance of {typeof(T).Name} ...", screen);
            EngineObject.Destroy(screen.GameObject);
            return false;
        }
        standing = screen;
        return true;
    }

    /// <summary>Whether the screen that goes was the one that stood.</summary>
    public static bool Leave(T screen)
    {
        if (!ReferenceEquals(standing, screen))
            return false;
        standing = null;
        return true;
    }

    /// <summary>Runs the action with the screen, which may have to be loaded first.</summary>
    /// <param name="callOnFailure">Whether the action runs, with null, also if the screen can't be had.</param>
    /// <param name="activityIndicator">Whether the player sees that he has to wait; the back button is dead meanwhile.</param>
    public static void Use(Action<T?>? action, bool callOnFailure = false, bool activityIndicator = true) =>
        PrefabInstance.UseType<T>(static () => standing.Exists(), () => action?.Invoke(Inst), callOnFailure, activityIndicator);

    /// <summary>The same for a screen that shows one thing after the other: whoever comes while it is in use waits for his turn.</summary>
    public static void UseInTurn(Action<T?> action, bool callOnFailure = false, bool activityIndicator = true) => Use(screen =>
    {
        if (screen is UIBaseController { IsInUse: true } taken)
            UpdateMgr.Inst.StartSequence(DoUseAfter(taken, () => UseInTurn(action, callOnFailure, activityIndicator)));
        else
            action(screen);
    }, callOnFailure, activityIndicator);

    /// <summary>The same for what a given placeholder brings. It may be gone by the time that its screen is wanted again.</summary>
    public static void Bring(PrefabInstance? placeholder, Action<T?>? action, bool callOnFailure = false, bool activityIndicator = true)
    {
        if (Inst is { } screen)
            action?.Invoke(screen);
        else
            PrefabInstance.InstantiatePrefabInstance(placeholder, typeof(T), static () => standing.Exists(), () => action?.Invoke(Inst), callOnFailure, activityIndicator);
    }

    /// <summary>Loads a view and ends when it is gone. One that doesn't come in time is not waited for, and doesn't come later.</summary>
    public static IEnumerator DoUse(Action<T> show, float patience)
    {
        T? view = null;
        var (isOver, waited) = (false, 0f);
        Use(found =>
        {
            if (found.Exists() && !isOver)
                show(view = found);
            else
                PrefabInstance.UnloadInstance(found);
            isOver = true;
        }, true);
        for (; !isOver && waited < patience; waited += Clock.RealDelta)
            yield return null;
        if (!isOver)
            HOKU.Warn($"Timeout loading {typeof(T).Name} prefab", HOKU.Topic.PREFAB_INSTANCE);
        isOver = true;
        while (view.Exists())
            yield return null;
    }

    private static IEnumerator DoUseAfter(UIBaseController taken, Action use)
    {
        while (taken.Exists() && taken.IsInUse)
            yield return null;
        use();
    }
}
