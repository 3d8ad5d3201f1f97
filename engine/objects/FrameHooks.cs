/*
 * Files enabled components under the hooks their types override and calls those hooks pass by
 * pass. Add asks HookMasks what a type has and in which order it comes; RunSteps and RunLateSteps
 * first empty the queue of first steps, then walk their own list. Each component carries its index
 * in both lists in its slot fields, so Remove needs no search. Hooks go through Guard, so one that
 * throws is logged and the pass goes on.
 */
namespace Engine;

/// <summary>
/// Calls the frame hooks of all enabled components: by <see cref="FrameOrderAttribute"/>, then in the order of enabling.
/// What is enabled during a pass waits for the next one.
/// </summary>
internal static class FrameHooks
{
    private static readonly HookList Steps = new(static c => ref c.StepSlot, static c => c.OnStep());
    private static readonly HookList LateSteps = new(static c => ref c.LateSlot, static c => c.OnLateStep());
    private static readonly Queue<Component> FirstSteps = [];

    public static void Add(Component component)
    {
        var mask = HookMasks.MaskOf(component);
        if (!component.HadFirstStep)
        {
            // A type without the hook counts as done at once, so FirstStep later returns early for
            // it.
            if ((mask & HookMask.FirstStep) != 0)
                FirstSteps.Enqueue(component);
            else
                component.HadFirstStep = true;
        }
        if ((mask & HookMask.Step) != 0)
            Steps.Add(component);
        if ((mask & HookMask.LateStep) != 0)
            LateSteps.Add(component);
    }

    public static void Remove(Component component)
    {
        Steps.Remove(component);
        LateSteps.Remove(component);
    }

    public static void RunSteps()
    {
        RunFirstSteps();
        Steps.Run();
    }

    public static void RunLateSteps()
    {
        RunFirstSteps();
        LateSteps.Run();
    }

    public static void Clear()
    {
        Steps.Clear();
        LateSteps.Clear();
        FirstSteps.Clear();
    }

    internal static void FirstStep(Component component)
    {
        if (component.HadFirstStep)
            return;
        // Set before the call, so a hook that throws is not tried again and a leftover queue entry
        // does nothing.
        component.HadFirstStep = true;
        Guard.Run(component, static c => c.OnFirstStep());
    }

    private static void RunFirstSteps()
    {
        // The count is taken up front, so what these hooks enqueue waits for the next call.
        for (var count = FirstSteps.Count; count > 0; count--)
        {
            // One that went inactive meanwhile is queued again when it is enabled.
            if (FirstSteps.Dequeue() is { HeardEnabled: true, IsDestroyed: false } component)
                FirstStep(component);
        }
    }

    private delegate ref int Slot(Component component);

    private sealed class HookList(Slot slot, Action<Component> hook)
    {
        private readonly SortedList<int, List<Component?>> byOrder = [];
        private bool hasGaps;

        public void Add(Component component)
        {
            var order = HookMasks.OrderOf(component);
            if (!byOrder.TryGetValue(order, out var list))
                byOrder.Add(order, list = []);
            slot(component) = list.Count;
            list.Add(component);
        }

        public void Remove(Component component)
        {
            ref var place = ref slot(component);
            if (place < 0)
                return;
            // Leaves a hole instead of shortening the list: a pass may be walking it by index, and
            // the slots of later components must stay right.
            byOrder[HookMasks.OrderOf(component)][place] = null;
            place = -1;
            hasGaps = true;
        }

        public void Run()
        {
            CloseGaps();
            for (var group = 0; group < byOrder.Count; group++)
            {
                var list = byOrder.Values[group];
                for (int i = 0, count = list.Count; i < count; i++)
                {
                    if (list[i] is not { IsDestroyed: false } component)
                        continue;
                    // Its first step may still be queued if it was enabled after the queue was
                    // emptied, so that is made up for here.
                    FirstStep(component);
                    Guard.Run(component, hook);
                }
            }
        }

        public void Clear() => byOrder.Clear();

        private void CloseGaps()
        {
            if (!hasGaps)
                return;
            hasGaps = false;
            foreach (var list in byOrder.Values)
            {
                // Moves the remaining components forward in their old order and rewrites their
                // slots: A, null, C becomes A, C, C's slot goes from 2 to 1, and one entry is cut
                // off the end.
                var kept = 0;
                for (var i = 0; i < list.Count; i++)
                    if (list[i] is { } component)
                    {
                        slot(component) = kept;
                        list[kept++] = component;
                    }
                list.RemoveRange(kept, list.Count - kept);
            }
        }
    }
}
