/*
 * Carries changed records from memory to the disk, in step with the frames or at once when the
 * program ends. Requests only note keys; a late-update coroutine later copies pending saves into
 * memory, and FlushInternal turns dirty nodes into texts on the calling thread. Write puts these
 * texts into one waiting table under writerLock, and a single writer loop takes them batch by
 * batch until none is left. A failed write makes its node dirty again, and the coroutine asks for
 * a new flush after a pause.
 */
using System.Collections;

public sealed partial class GamePrefs
{
    private const int MostWaitForWriters = 800;
    private const float RetryInterval = 5;

    private readonly List<string> deferredFlushes = [];
    private readonly Lock writerLock = new();
    /// <summary>
    /// Set while no writer loop runs. Write and TakeWaiting change it under writerLock, so it also
    /// decides who must start the loop.
    /// </summary>
    private readonly ManualResetEventSlim allWritten = new(true);
    private Dictionary<string, (Node Node, string Text)> waiting = [];
    private int numNodesFailing;
    private double? nextRetry;
    private bool deferredFlushAll;
    private bool flushing;
    private CoroutineHandle? lateUpdateCoro;
    /// <summary>
    /// A delay in spite of its name: smaller means sooner, and float.MaxValue means that nothing is
    /// asked for.
    /// </summary>
    private float currentLateUpdateFrequency = float.MaxValue;

    public void Flush(string? onlySaveThisKey)
    {
        if (onlySaveThisKey == null || deferredFlushAll || deferredFlushes.Contains(onlySaveThisKey))
            return;
        deferredFlushes.Add(onlySaveThisKey);
        EnsureDeferredFlushProcessorIsRunning(onlySaveThisKey);
    }

    public void FlushAll()
    {
        if (deferredFlushAll)
            return;
        deferredFlushAll = true;
        EnsureDeferredFlushProcessorIsRunning(null);
    }

    public void UrgentlyPerformAnyPendingFlushes()
    {
        ProcessDeferredSavesAndFlushes(false);
        // The end of the program does not wait for a stuck disk.
        allWritten.Wait(MostWaitForWriters);
    }

    public IEnumerator WaitUntilWritten(IReadOnlyCollection<IStorableRoot> records)
    {
        // Whatever else changes in this frame belongs to it.
        yield return null;
        ProcessDeferredSaves();
        string[] keys = [.. records.Select(record => _gamePrefsKeyCache.GetKeyFromType(record.GetType())).OfType<string>()];
        FlushInternal(deferredFlushAll ? [.. sCache.Keys] : keys.Union(deferredFlushes), true);
        // A failed write also brings writers down to zero, so the wait ends then too; HasFailed
        // and IsWritten tell the outcomes apart.
        while (keys.Any(key => sCache.TryGetValue(key, out var node) && Volatile.Read(ref node.writers) > 0))
            yield return null;
    }

    /// <summary>
    /// Only the type of the record counts, not its content. writers is read before isDirty because
    /// a failing writer sets isDirty first and lowers writers after it; read the other way round, a
    /// failure could pass for success.
    /// </summary>
    public bool IsWritten(IStorableRoot record) => _gamePrefsKeyCache.GetKeyFromType(record.GetType()) is { } key && !deferredSaves.ContainsKey(key)
        && sCache.TryGetValue(key, out var node) && Volatile.Read(ref node.writers) == 0 && !node.isDirty;

    public bool HasFailed(IStorableRoot record) =>
        _gamePrefsKeyCache.GetKeyFromType(record.GetType()) is { } key && sCache.TryGetValue(key, out var node) && node.isFailing;

    /// <summary>What is on its way to the disk arrives there. Nothing else is written.</summary>
    internal static void LetWritersEnd() => inst?.allWritten.Wait(MostWaitForWriters);

    private void EnsureDeferredFlushProcessorIsRunning(string? keyOrNull)
    {
        // What was saved before the end began still waits.
        if (IsEnding)
            ProcessDeferredSavesAndFlushes(false);
        else if (disableDeferFlushes)
            ProcessDeferredFlushes(false);
        else
            ForceEnsureDeferredSaveProcessorIsRunning(keyOrNull);
    }

    private void ForceEnsureDeferredSaveProcessorIsRunning(string? keyOrNull)
    {
        if (lateUpdateCoro is null or { IsDone: true })
            lateUpdateCoro = UpdateMgr.Inst.StartSequence(DoLateUpdate(), SequenceType.LateUpdate);
        // The shortest delay asked for wins for everything pending: after requests with 10 and 2,
        // all are handled once the delay reaches 2.
        currentLateUpdateFrequency = Math.Min(currentLateUpdateFrequency, _gamePrefsKeyCache.GetCheckFrequencyFromKey(keyOrNull));
    }

    /// <summary>The delay goes on counting while nothing waits, so the first change after a quiet time is served at once.</summary>
    private IEnumerator DoLateUpdate()
    {
        for (var delay = 0f; ; delay += Clock.Delta)
        {
            RepeatFailedWrites();
            if (delay >= currentLateUpdateFrequency)
            {
                // Reset before the work, so that a request made during it can set a delay that
                // lasts.
                currentLateUpdateFrequency = float.MaxValue;
                ProcessDeferredSavesAndFlushes(true);
                delay = 0;
            }
            yield return null;
        }
    }

    /// <summary>The player hears of it when writing begins to fail, and again only after everything was written.</summary>
    private void RepeatFailedWrites()
    {
        if (Volatile.Read(ref numNodesFailing) == 0)
        {
            nextRetry = null;
            return;
        }
        if (nextRetry == null)
            OutOfDiskSpace.ShowErrorOfSaving(_gamePrefsFile.LastFailure);
        else if (Clock.RealTime < nextRetry)
            return;
        else
            FlushAll();
        // The first failure only shows the message and sets the time. The repeat comes 5 units of
        // Clock.RealTime later at the earliest; failed nodes are dirty again, so FlushAll finds
        // them.
        nextRetry = Clock.RealTime + RetryInterval;
    }

    private void ProcessDeferredSavesAndFlushes(bool allowAsync)
    {
        ProcessDeferredSaves();
        ProcessDeferredFlushes(allowAsync);
    }

    private void ProcessDeferredFlushes(bool allowAsync)
    {
        // Reporting an error of the disk saves, too. That waits for the next time.
        if (flushing)
            return;
        if (deferredFlushAll)
        {
            deferredFlushAll = false;
            deferredFlushes.Clear();
            FlushInternal([.. sCache.Keys], allowAsync);
            return;
        }
        // Keys that are asked for meanwhile stay for the next time.
        var keys = deferredFlushes.ToArray();
        Array.Reverse(keys);
        FlushInternal(keys, allowAsync);
        // New requests are appended, so the first keys.Length entries are just those handled.
        deferredFlushes.RemoveRange(0, keys.Length);
    }

    private void FlushInternal(IEnumerable<string> keys, bool allowAsync)
    {
        if (flushing)
            return;
        flushing = true;
        try
        {
            _gamePrefsFile.Prepare();
            var texts = new Dictionary<string, (Node Node, string Text)>();
            foreach (var key in keys)
                if (sCache.TryGetValue(key, out var node) && node is { isDirty: true, data: not null })
                    Guard.Run(() =>
                    {
                        var text = GetSaveString(key, node.data);
                        // Cleared only after the text exists, so a record that throws stays dirty,
                        // and before Write, so that a failing writer can set it again without
                        // being overruled.
                        node.isDirty = false;
                        if (text.Length > 0)
                            texts.Add(key, (node, text));
                    });
            if (texts.Count > 0)
                Write(texts, allowAsync);
        }
        finally
        {
            flushing = false;
        }
    }

    /// <summary>What changed together reaches the disk together. A text that still waits gives way to the newer one.</summary>
    private void Write(Dictionary<string, (Node Node, string Text)> texts, bool allowAsync)
    {
        bool isBusy;
        lock (writerLock)
        {
            foreach (var (key, (node, text)) in texts)
            {
                // writers counts texts, not flushes. With one text of a key in the writer's hands,
                // a second raises it to 2; a third replaces the second and it stays 2.
                if (!waiting.ContainsKey(key))
                    Interlocked.Increment(ref node.writers);
                waiting[key] = (node, text);
            }
            // A loop that still runs must take the lock once more before it ends, so it finds
            // these texts and no second writer is started.
            isBusy = !allWritten.IsSet;
            allWritten.Reset();
        }
        if (isBusy)
            return;
        if (allowAsync)
            Task.Run(WriteWaiting);
        else
            WriteWaiting();
    }

    /// <summary>The one writer. It goes on until nothing waits.</summary>
    private void WriteWaiting()
    {
        while (TakeWaiting() is { Count: > 0 } batch)
        {
            HashSet<string> written = [];
            try
            {
                written = _gamePrefsFile.WriteTogether(batch.ToDictionary(static one => one.Key, static one => one.Value.Text));
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
            foreach (var (key, (node, _)) in batch)
            {
                Note(node, written.Contains(key));
                Interlocked.Decrement(ref node.writers);
            }
        }
    }

    private Dictionary<string, (Node Node, string Text)> TakeWaiting()
    {
        lock (writerLock)
        {
            var batch = waiting;
            waiting = [];
            // Set under the same lock that found nothing waiting. Outside it, Write could add a
            // text in between, think the loop busy and leave the text lying.
            if (batch.Count == 0)
                allWritten.Set();
            return batch;
        }
    }

    private void ForgetWaiting()
    {
        lock (writerLock)
        {
            foreach (var (node, _) in waiting.Values)
                Interlocked.Decrement(ref node.writers);
            waiting.Clear();
        }
        // Outside the lock, because the writer needs the lock to find that nothing waits and to
        // set the event.
        allWritten.Wait(MostWaitForWriters);
    }

    private void Note(Node node, bool isWritten)
    {
        // A success leaves isDirty alone, for the record may have changed again since its text was
        // made.
        if (!isWritten)
            node.isDirty = true;
        if (node.isFailing == !isWritten)
            return;
        node.isFailing = !isWritten;
        // Counts nodes, not attempts: fail, fail, succeed gives +1, nothing, -1.
        Interlocked.Add(ref numNodesFailing, isWritten ? -1 : 1);
    }
}
