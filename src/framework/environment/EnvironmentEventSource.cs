/*
 * Runs callbacks set up in a scene as soon as their requirements hold in the game's environment.
 * After the first step it waits for the registry, then tests each entry once: what holds fires at
 * once, and the rest listens to its group. A change tests the entry again, and when it holds, the
 * entry stops listening and fires. What still waits is signed off on destruction.
 */
using System.Collections;

/// <summary>Fires events of a scene once their requirement holds.</summary>
public sealed class EnvironmentEventSource : Component
{
    public Event[] events = [];

    private readonly Dictionary<Event, Action> waiting = [];
    private GameEnvironment registry = null!;
    private bool triggered;

    /// <summary>Fires again what fired before and holds now.</summary>
    public void ReTrigger()
    {
        // The flag is set only after the registry was found, so Holds can rely on it from here on.
        if (!triggered)
            return;
        foreach (var entry in events)
            if (Holds(entry))
                entry.callback.Invoke();
    }

    protected override void OnFirstStep() => UpdateMgr.Inst.StartSequence(GameObject, WaitForRegistry());

    protected override void OnDestroyed()
    {
        // StopWaiting removes from the dictionary, so the loop needs its own copy of the keys.
        foreach (var entry in waiting.Keys.ToArray())
            StopWaiting(entry);
    }

    private bool Holds(Event entry) => registry.CheckAreInEnvironment(entry.descriptors, entry.environment);

    private IEnumerator WaitForRegistry()
    {
        while (!(registry = GameEnvironment.Inst).Exists())
            yield return null;
        TriggerIfMatch();
    }

    private void TriggerIfMatch()
    {
        foreach (var entry in events)
        {
            // The callback is kept in waiting because the registry tells callbacks apart by
            // identity: an equal lambda made later would not remove it.
            if (Holds(entry))
                Fire(entry);
            else
                registry.AddChangeCallback(waiting[entry] = () => OnChange(entry), entry.environment);
        }
    }

    private void OnChange(Event entry)
    {
        if (!Holds(entry))
            return;
        // It stops listening before it fires, so a callback that changes the same group cannot
        // fire this entry a second time.
        StopWaiting(entry);
        Fire(entry);
    }

    private void Fire(Event entry)
    {
        triggered = true;
        entry.callback.Invoke();
    }

    private void StopWaiting(Event entry)
    {
        if (waiting.Remove(entry, out var callback))
            registry.RemoveChangeCallback(callback, entry.environment);
    }

    [Serializable]
    public sealed class Event
    {
        /// <summary>The requirement.</summary>
        public string descriptors = "";

        /// <summary>The group against which it is tested.</summary>
        public string environment = GameEnvironment.globalKey;
        public EventCallback callback = new();
    }
}
