using System.Collections;

/// <summary>
/// Presents whole screens by their type: finds or loads the screen, covers the change, and remembers what lay beneath so that it comes
/// back. Below all of them lies the map.
/// </summary>
public static partial class ContextSwitch
{
    private static readonly Dictionary<Type, Func<IContextSwitchUI?>> typeToInstDict = new()
    {
        [typeof(IslandController)] = static () => IslandController.CurrentController.OrNull(),
    };

    private static readonly Stack<UIHistory> uiStack = new();
    private static readonly UIHistory baseLayerUI = new();

    static ContextSwitch() => Locator.AddReset(Reset);

    public static bool CheckIsRegistered(Type type) => typeToInstDict.ContainsKey(type);

    public static IContextSwitchUI? GetInst(Type type) => typeToInstDict.GetValueOrDefault(type)?.Invoke();

    /// <summary>Goes back to the map; there is no other base.</summary>
    public static CoroutineHandle? PresentBaseUI<T>(TransitionConfig? transCfg, object? uiShowCfg) =>
        typeof(T) == typeof(IslandController) ? UpdateMgr.Inst.StartSequence(DoPresentIsland(transCfg, uiShowCfg)) : null;

    /// <summary>Puts a screen on top of the others.</summary>
    public static CoroutineHandle? Present(Type type, TransitionConfig? transCfg, object? uiShowCfg) =>
        UpdateMgr.Inst.StartSequence(DoPresent(type, transCfg, uiShowCfg, false));

    /// <summary>Takes the topmost screen away and brings back what it covered.</summary>
    public static CoroutineHandle? Dismiss(TransitionConfig? transCfg) => UpdateMgr.Inst.StartSequence(DoDismiss(transCfg));

    public static void DismissAll()
    {
    }

    private static IEnumerator DoPresent(Type type, TransitionConfig? transCfg, object? uiShowCfg, bool isBaseLayer)
    {
        if (!IsKnown(type))
            yield break;
        transCfg ??= new TransitionConfig();
        if (transCfg.transitionType != TransType.NONE)
            yield return TransitionManager.TransitionIn(transCfg.transitionType, 0);
        var history = isBaseLayer ? baseLayerUI : new UIHistory();
        (history.uiType, history.transCfg, history.uiShowCfg) = (type, transCfg, uiShowCfg ?? history.uiShowCfg);
        yield return ShowOrLoad(history);
        if (!isBaseLayer && history.uiInst.Exists())
        {
            if (transCfg.hidePreviousUI)
                foreach (var beneath in uiStack)
                {
                    beneath.uiInst.OrNull()?.CSHide();
                    // That one has hidden those below it already.
                    if (beneath.transCfg.hidePreviousUI)
                        break;
                }
            uiStack.Push(history);
        }
        if (transCfg.transitionType != TransType.NONE)
            yield return TransitionManager.TransitionOut(0);
    }

    private static IEnumerator DoDismiss(TransitionConfig? transCfg)
    {
        if (!uiStack.TryPeek(out var top) || !IsKnown(top.uiType!))
            yield break;
        transCfg ??= top.transCfg;
        if (transCfg.transitionType != TransType.NONE)
        {
            var covering = TransitionManager.TransitionIn(transCfg.transitionType, transCfg.transitionDelay);
            if (transCfg.waitForTransition)
                yield return covering;
        }
        top.uiInst.OrNull()?.CSHide();
        uiStack.Pop();
        if (top.transCfg.hidePreviousUI)
            foreach (var beneath in uiStack)
            {
                UpdateMgr.Inst.StartSequence(ShowOrLoad(beneath));
                if (beneath.transCfg.hidePreviousUI)
                    break;
            }
        if (transCfg.transitionType != TransType.NONE)
            yield return TransitionManager.TransitionOut(0);
    }

    /// <summary>A screen that cannot be loaded is told and left out, so that nobody waits under a closed transition for ever.</summary>
    private static IEnumerator ShowOrLoad(UIHistory history)
    {
        var type = history.uiType!;
        history.uiInst = GetInst(type);
        if (!history.uiInst.Exists())
        {
            var isOver = false;
            PrefabInstance.UseType(type, () => GetInst(type).Exists(), () => isOver = true, callOnFailure: true);
            for (var deadline = Clock.RealTime + LoadPatience; !isOver && Clock.RealTime < deadline;)
                yield return null;
            history.uiInst = GetInst(type);
        }
        if (history.uiInst.Exists())
            yield return history.uiInst.CSShow(history.uiShowCfg);
        else
            HOKU.Error($"{type.Name} could not be loaded and is not presented", HOKU.Topic.NONE);
    }

    private static bool IsKnown(Type type)
    {
        if (CheckIsRegistered(type))
            return true;
        Log.Error($"Type {type.FullName!.ToUpperInvariant()} is not registered with ContextSwitch InstanceGetter.");
        return false;
    }

    /// <summary>Nothing of an earlier run of the game is left.</summary>
    private static void Reset()
    {
        uiStack.Clear();
        (baseLayerUI.uiInst, baseLayerUI.uiType, baseLayerUI.uiShowCfg) = (null, null, null);
    }

    /// <summary>One presented screen.</summary>
    private sealed class UIHistory
    {
        public IContextSwitchUI? uiInst;
        public Type? uiType;
        public object? uiShowCfg;
        public TransitionConfig transCfg = new(false, TransType.NONE, false);
    }
}
