/*
 * Turns contact callbacks into enter and exit reports, which go first to the overridable
 * OnTagEnter and OnTagExit and then to the events. With doEnter and doExit both set, inTrigger
 * counts the contacts of each collider inside, so that only the first enter and the last exit are
 * reported. While colliders are listed, the routine WatchForVanished looks for those that went
 * without an exit contact. Disabling the component reports an exit for each one still listed.
 */
using System.Collections;

/// <summary>Reports what comes into the trigger on its object and what leaves it, also by being switched off or destroyed.</summary>
public class TagTrigger : Dispatcher, IContactHandler
{
    private const float LookInterval = 1.1f;
    private const float QuickLookInterval = 0.25f;

    /// <summary>The object goes after its first report.</summary>
    public bool oneShot;
    public bool doEnter = true;

    /// <summary>Needs to know who is inside, so each counts once however often it touches.</summary>
    public bool doExit = true;

    /// <summary>Only these are reported; empty for all.</summary>
    public string tagFilter = "";
    public string ignoreTagFilter = "Debris";

    /// <summary>
    /// Open contacts per collider, 1 or more. This class fills it only when both doEnter and doExit
    /// are set.
    /// </summary>
    [NotStored]
    public readonly Dictionary<Collider, int> inTrigger = [];

    private bool isWatching;

    public event Callback? onTriggered;

    public event Callback? onExited;

    public event Action<Collider>? onTriggered2;

    public event Action<Collider>? onExited2;

    public Transform Root => Transform;

    public void OnContactEnter(Collider other)
    {
        if (!doEnter || !Counts(other))
            return;
        if (doExit && inTrigger.TryGetValue(other, out var contacts))
        {
            // Two enters make 2; the first exit then lowers it to 1 without a report, and the
            // second exit reports.
            inTrigger[other] = contacts + 1;
            return;
        }
        OnTagEnter(other);
        onTriggered?.Invoke(this);
        onTriggered2?.Invoke(other);
        if (oneShot)
            Destroy(GameObject);
        else if (doExit && GameObject.ActiveInHierarchy)
        {
            // The listeners above may have switched the object off. OnDisabled has then already
            // run, and an entry added now would miss its exit report.
            inTrigger.Add(other, 1);
            if (!isWatching)
                StartRoutine(WatchForVanished());
        }
    }

    public void OnContactExit(Collider other)
    {
        if (!doExit || !Counts(other))
            return;
        if (doEnter)
        {
            if (!inTrigger.TryGetValue(other, out var contacts))
                return;
            if (contacts > 1)
            {
                inTrigger[other] = contacts - 1;
                return;
            }
            inTrigger.Remove(other);
        }
        TellExit(other);
    }

    protected virtual void OnTagEnter(Collider other)
    {
    }

    protected virtual void OnTagExit(Collider other)
    {
    }

    protected override void OnEnabled()
    {
        // The flag stays true when the routine is cut off before its last line, so watching is
        // taken up again here. With nothing inside, the new routine ends at once and clears the
        // flag.
        if (isWatching)
            StartRoutine(WatchForVanished());
    }

    protected override void OnDisabled()
    {
        if (!doEnter || !doExit || QuitDetector.IsQuitting)
            return;
        // Walks over a copy of the keys, so a handler that changes the dictionary can't break the
        // loop.
        foreach (var other in inTrigger.Keys.ToArray())
            TellExit(other);
        inTrigger.Clear();
    }

    /// <summary>
    /// Other triggers don't count, and both filters must agree. With the defaults, each solid
    /// collider counts unless its tag is Debris.
    /// </summary>
    private bool Counts(Collider other) => !other.IsTrigger
        && (tagFilter == "" || other.GameObject.Tag == tagFilter)
        && (ignoreTagFilter == "" || other.GameObject.Tag != ignoreTagFilter);

    private void TellExit(Collider other)
    {
        // For a destroyed collider only onExited is raised, since it passes the trigger and not
        // the collider. The check is repeated below because handlers have run in between.
        if (other.Exists())
            OnTagExit(other);
        onExited?.Invoke(this);
        if (other.Exists())
            onExited2?.Invoke(other);
    }

    /// <summary>Nothing else tells that a shape has vanished while it was inside.</summary>
    private IEnumerator WatchForVanished()
    {
        isWatching = true;
        for (var interval = LookInterval; inTrigger.Count > 0;)
        {
            yield return new WaitForSeconds(interval);
            var vanished = inTrigger.Keys.FirstOrDefault(static other => !other.Exists() || !other.GameObject.ActiveInHierarchy);
            // Only one collider is taken per round, so after a find the next look follows in 0.25
            // seconds instead of 1.1, in case others went with it.
            interval = vanished == null ? LookInterval : QuickLookInterval;
            if (vanished != null && inTrigger.Remove(vanished))
                TellExit(vanished);
        }
        isWatching = false;
    }
}
