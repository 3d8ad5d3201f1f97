using System.Collections;

/// <summary>Runs callbacks at given times after its start, once or over and over.</summary>
public class TimeSignal : Component
{
    public SequenceType type;
    public bool autoStart;
    public bool autoRestart;
    public EventData[] data = [];

    private bool isRunning;
    private CoroutineHandle? timeSigCoro;

    /// <summary>A run that is under way goes on beside the new one.</summary>
    public void doStartTimeSignal() => timeSigCoro = UpdateMgr.Inst.StartSequence(GameObject, Run(), type);

    public void stopTimeSignal()
    {
        if (isRunning)
            timeSigCoro?.StopIncludingAllWaitHandles();
    }

    protected override void OnFirstStep()
    {
        Array.Sort(data, static (a, b) => a.time.CompareTo(b.time));
        if (autoStart)
            doStartTimeSignal();
    }

    private IEnumerator Run()
    {
        isRunning = true;
        var elapsed = 0f;
        while (data.Length > 0)
        {
            foreach (var entry in data)
            {
                while (elapsed < entry.time)
                {
                    elapsed += Clock.Delta;
                    yield return null;
                }
                entry.callback.Invoke();
            }
            if (!autoRestart)
                break;
            // What the last pass took too long counts for the next.
            elapsed -= data[^1].time;
            yield return null;
        }
        isRunning = false;
    }

    [Serializable]
    public class EventData
    {
        /// <summary>Seconds since the start of a pass.</summary>
        public float time;
        public EventCallback callback = new();
    }
}
