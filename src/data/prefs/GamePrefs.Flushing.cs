using System.Collections;

public sealed partial class GamePrefs
{
    private const int MostWaitForWriters = 800;
    private const float RetryInterval = 5;

    private readonly List<string> deferredFlushes = [];
    private readonly Lock numNodesFlushingLock = new();
    private readonly ManualResetEventSlim nodesAllFlushedEvent = new(true);
    private int numNodesFlushing;
    private int numNodesFailing;
    private double? nextRetry;
    private bool deferredFlushAll;
    private bool flushing;
    private CoroutineHandle? lateUpdateCoro;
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
        nodesAllFlushedEvent.Wait(MostWaitForWriters);
        ProcessDeferredSavesAndFlushes(false);
    }

    public IEnumerator WaitUntilWritten(IReadOnlyCollection<IStorableRoot> records)
    {
        ProcessDeferredSaves();
        string[] keys = [.. records.Select(record => _gamePrefsKeyCache.GetKeyFromType(record.GetType())).OfType<string>()];
        FlushInternal(keys, true);
        while (keys.Any(key => sCache.TryGetValue(key, out var node) && Volatile.Read(ref node.writers) > 0))
            yield return null;
    }

    public bool IsWritten(IStorableRoot record) => _gamePrefsKeyCache.GetKeyFromType(record.GetType()) is { } key && !deferredSaves.ContainsKey(key)
        && sCache.TryGetValue(key, out var node) && Volatile.Read(ref node.writers) == 0 && !node.isDirty;

    public bool HasFailed(IStorableRoot record) =>
        _gamePrefsKeyCache.GetKeyFromType(record.GetType()) is { } key && sCache.TryGetValue(key, out var node) && node.isFailing;

    private void EnsureDeferredFlushProcessorIsRunning(string? keyOrNull)
    {
        if (IsEnding || disableDeferFlushes)
            ProcessDeferredFlushes(false);
        else
            ForceEnsureDeferredSaveProcessorIsRunning(keyOrNull);
    }

    private void ForceEnsureDeferredSaveProcessorIsRunning(string? keyOrNull)
    {
        if (lateUpdateCoro is null or { IsDone: true })
            lateUpdateCoro = UpdateMgr.Inst.StartSequence(DoLateUpdate(), SequenceType.LateUpdate);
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
        nextRetry = Clock.RealTime + RetryInterval;
    }

    private void ProcessDeferredSavesAndFlushes(bool allowAsync)
    {
        ProcessDeferredSaves();
        ProcessDeferredFlushes(allowAsync);
    }

    private void ProcessDeferredFlushes(bool allowAsync)
    {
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
        deferredFlushes.RemoveRange(0, keys.Length);
    }

    private void FlushInternal(string[] keys, bool allowAsync)
    {
        if (flushing)
            return;
        flushing = true;
        try
        {
            _gamePrefsFile.Prepare();
            foreach (var key in keys)
                if (sCache.TryGetValue(key, out var node) && node is { isDirty: true, data: not null })
                    Guarded(() => DoFlushNodeAsync(key, node, allowAsync));
        }
        finally
        {
            flushing = false;
        }
    }

    private void DoFlushNodeAsync(string key, Node node, bool allowAsync)
    {
        // It stays dirty for a later flush; the end of the program does not wait for a stuck disk.
        if (!allowAsync && Volatile.Read(ref node.writers) > 0)
            return;
        var text = GetSaveString(key, node.data);
        node.isDirty = false;
        if (text.Length == 0)
            return;
        // The writer that has not come to the older text takes this one.
        if (Interlocked.Exchange(ref node.pendingWriteJson, text) != null && allowAsync)
            return;
        Interlocked.Increment(ref node.writers);
        lock (numNodesFlushingLock)
        {
            numNodesFlushing++;
            nodesAllFlushedEvent.Reset();
        }
        if (allowAsync)
            Task.Run(() => ThreadSafeWrite(key, node));
        else
            ThreadSafeWrite(key, node);
    }

    /// <summary>Writes until nothing newer waits. One writer at a time for each record.</summary>
    private void ThreadSafeWrite(string key, Node node)
    {
        lock (node)
        {
            try
            {
                while (Interlocked.Exchange(ref node.pendingWriteJson, null) is { } text)
                    Note(node, _gamePrefsFile.WriteString(GamePrefsFile.GAME_NAME + key, text));
            }
            catch (Exception exception)
            {
                Note(node, false);
                Log.Exception(exception);
            }
            finally
            {
                Interlocked.Decrement(ref node.writers);
                lock (numNodesFlushingLock)
                    if (--numNodesFlushing == 0)
                        nodesAllFlushedEvent.Set();
            }
        }
    }

    private void Note(Node node, bool isWritten)
    {
        if (!isWritten)
            node.isDirty = true;
        if (node.isFailing == !isWritten)
            return;
        node.isFailing = !isWritten;
        Interlocked.Add(ref numNodesFailing, isWritten ? -1 : 1);
    }
}
