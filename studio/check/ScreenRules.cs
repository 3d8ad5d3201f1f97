/*
 * Holds the screens, event systems and buttons below the given roots against rules, and throws one
 * exception that joins all broken ones. A screen is checked in steps: its place above the panel,
 * its active state, its animations, and whether it may be destroyed after hiding. Without a panel
 * none of these apply, and without a showCfg only the first two do. The animation rules follow the
 * animator's states from show to idle and from hide to exit.
 */
using Jorn.V1_1;

namespace Studio;

/// <summary>What the life of screens expects of their templates. A screen that breaks one of these rules never shows, or never goes.</summary>
internal static class ScreenRules
{
    /// <summary>
    /// Calls that open a dialog come from outside by nature, so the button rule lets them pass.
    /// </summary>
    private static readonly string[] Opens = ["Show", "WaitShow", "QueueShow", "WaitQueueShow"];

    /// <summary>Throws with all broken rules of a file.</summary>
    public static void Check(IReadOnlyList<GameObject> roots, bool isScene)
    {
        var faults = Find<UIBaseController>(roots).SelectMany(screen => FaultsOf(screen, isScene))
            .Concat(Find<EventSystem>(roots).Where(static system => system.FirstSelected != null)
                .Select(static system => $"{system.GameObject.Path} selects an object at first; leave firstSelected empty"))
            .Concat(Find<BetterButton>(roots).SelectMany(FaultsOf))
            .ToArray();
        if (faults.Length > 0)
            throw new InvalidDataException(string.Join("; ", faults));
    }

    private static IEnumerable<T> Find<T>(IReadOnlyList<GameObject> roots) where T : Component =>
        roots.SelectMany(static root => root.GetComponentsInChildren<T>(true));

    private static IEnumerable<string> FaultsOf(UIBaseController screen, bool isScene)
    {
        if (screen.panel is not { } panel)
            yield break;
        var name = $"{screen.GetType().Name} on {screen.GameObject.Path}";
        // The panel may not be the screen's own object either: the panel is switched off while
        // hidden, but the screen's object has to stay active.
        if (panel == screen.GameObject || !panel.Transform.IsChildOf(screen.Transform))
            yield return $"{name} must sit above its panel";
        if (!screen.GameObject.ActiveSelf)
            yield return $"{name} must be on an active object; only its panel sleeps";
        if (screen.showCfg is not { } show)
            yield break;
        if (panel.GetComponent<Animator>() is not { } animator)
            yield return $"{name} needs an animator on its panel";
        else
            foreach (var fault in FaultsOf(animator, show))
                yield return $"{name}: {fault}";
        if (show.destroyAfterHide && HasNothingToUnload(screen, isScene))
            yield return $"{name} would unload what is not its own after each hide; say <showCfg destroyAfterHide=\"false\"/>";
    }

    private static IEnumerable<string> FaultsOf(Animator animator, UIBaseController.UIShowConfig show)
    {
        var states = animator.States;
        // A missing start state is told twice, here and as a way that never arrives, because
        // LeadsTo finds nothing to start from.
        foreach (var state in new[] { show.showAnimName, show.idleAnimName, show.hideAnimName, show.exitAnimName })
            if (states.Find(state) == null)
                yield return $"the animation '{states.Name}' has no state '{state}'";
        if (!LeadsTo(states, show.showAnimName, show.idleAnimName))
            yield return $"in '{states.Name}', {show.showAnimName} never reaches {show.idleAnimName}";
        if (!LeadsTo(states, show.hideAnimName, show.exitAnimName))
            yield return $"in '{states.Name}', {show.hideAnimName} never reaches {show.exitAnimName}";
    }

    private static bool LeadsTo(AnimatorStates states, string from, string to)
    {
        var seen = new HashSet<AnimatorState>();
        // Follows Next from state to state. With show -> idle the second step matches. With show
        // -> wait -> show the third step finds a state already seen, which ends the loop with
        // false. A state with Changes counts as arriving, since its way on is not decided by Next
        // alone.
        for (var at = states.Find(from); at != null && seen.Add(at); at = at.Next == null ? null : states.Find(at.Next))
            if (at.Is(to) || at.Changes.Length > 0)
                return true;
        return false;
    }

    /// <summary>Alone in a template, the screen is unloaded with it. In a scene, or inside another screen, there is no template of its own.</summary>
    private static bool HasNothingToUnload(UIBaseController screen, bool isScene)
    {
        // Walks from the screen up to the root, and the nearest sign decides. A PrefabInstance on
        // the way, even on the screen's own object, means a template of its own; an outer screen
        // met before one means there is none. On the same object the PrefabInstance wins.
        for (var at = screen.Transform; at != null; at = at.Parent)
        {
            if (at.GameObject.GetComponent<PrefabInstance>() != null)
                return false;
            if (at != screen.Transform && at.GameObject.GetComponent<UIBaseController>() != null)
                return true;
        }
        // Neither sign was found: a root template belongs to the screen, a scene does not.
        return isScene;
    }

    /// <summary>An open dialog refuses the buttons around it, also those that are meant to answer or close it.</summary>
    private static IEnumerable<string> FaultsOf(BetterButton button)
    {
        if (button.GameObject.GetComponent<CanRespondWhileModal>() != null)
            yield break;
        // Only calls to modal dialogs matter. A "Hide" from a button beside the dialog is a fault,
        // the same call from a button below it is not.
        foreach (var call in button.onClicked.calls)
            if (call.target.obj is UIBaseModalDialogController dialog && !Opens.Contains(call.methodName)
                && !button.Transform.IsChildOf(dialog.Transform))
                yield return $"{button.GameObject.Path} answers {dialog.GetType().Name} from outside; put it below the dialog, or add CanRespondWhileModal";
    }
}
