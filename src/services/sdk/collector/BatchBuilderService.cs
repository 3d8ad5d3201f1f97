using Brontal.Errors;

namespace Brontal.Analytics;

/// <summary>
/// Collects events and closes them into batches, on the SDK's worker. A batch is stored first, then sent if it may be, and forgotten when the
/// collector has it.
/// </summary>
public sealed class BatchBuilderService
{
    public const int MaxEventsInBatch = 30;

    /// <summary>In bytes.</summary>
    public const int MaxBatchSize = 102400;

    private const string AnalyticsTag = "MIRANDEL-ANALYTICS BatchBuilderService";
    private const string TimeOverride = "time_override";
    private const int MillisecondsToFlush = 5000;

    private readonly BatchSenderService sender;
    private readonly EventBatchRepository repository;
    private readonly IBackgroundWork work;
    private readonly UserIdProvider userId;
    private readonly DeviceTokenProvider deviceToken;
    private readonly FilteringService filter;
    private readonly ErrorReporterApi errors;
    private readonly string clientId;
    private readonly string sessionId = Guid.NewGuid().ToString("N");
    private readonly List<Event> pendingEvents = [];
    private int batchSequence;
    private int isFlushing;
    private int isSendingPersistedBatches;
    private volatile int finishedFlushes;
    private volatile int resentBatches;

    public BatchBuilderService(
        BatchSenderService sender, EventBatchRepository repository, IBackgroundWork work, UserIdProvider userId, DeviceTokenProvider deviceToken,
        FilteringService filter, ErrorReporterApi errors, string clientId)
    {
        (this.sender, this.repository, this.work, this.userId) = (sender, repository, work, userId);
        (this.deviceToken, this.filter, this.errors, this.clientId) = (deviceToken, filter, errors, clientId);
        userId.OnUserIdChanged += _ => Flush();
        deviceToken.OnDeviceTokenChanged += CompletePartialBatches;
    }

    public BuildType BuildType { get; set; } = CommonConfig.GetConfig()?.BuildType ?? BuildType.Debug;

    /// <summary>Whether flushes that hang are reported.</summary>
    public bool IsWatchdogEnabled { get; set; }

    /// <param name="parameters">Belong to the event from now on.</param>
    public void AddEvent(EventType type, string name, EventPriority priority, Dictionary<string, object?>? parameters)
    {
        if (!filter.ShouldTrackEvent(name))
            return;
        parameters ??= [];
        foreach (var (key, value) in parameters)
            if (value is not (null or bool or char or sbyte or byte or short or ushort or int or uint or long or ulong or float or double or string or byte[]))
                throw new ArgumentException($"[{AnalyticsTag}] Parameter type not supported {value.GetType().FullName} in key {key}");
        var (time, tenant) = (DateTimeOffset.UtcNow.ToUnixTimeMilliseconds(), userId.UserId);
        work.ScheduleBackgroundWork("AddEvent", _ => Append(type, name, priority, parameters, time, tenant), maxTimeMilliseconds: 1000);
    }

    /// <summary>Closes what waits into batches. Without leave to send, they are only stored.</summary>
    /// <param name="onSent">Called for each batch that the collector has taken.</param>
    public void Flush(Action? onSent = null, bool allowSend = true)
    {
        Interlocked.Exchange(ref isFlushing, 1);
        ScheduleFlush(true, onSent, allowSend);
    }

    /// <summary>Tries all stored batches again. The collector counts none twice.</summary>
    public void SendPersistedBatches()
    {
        if (Interlocked.Exchange(ref isSendingPersistedBatches, 1) == 0)
            work.ScheduleBackgroundWork("PersistedBatches", _ => Resend(), onTimeExceeded: () => Warn("BatchSender", "Batch sender seems to be stuck."));
    }

    private void Append(EventType type, string name, EventPriority priority, Dictionary<string, object?> parameters, long time, string? tenant)
    {
        var normal = new Dictionary<string, object?>(parameters.Count);
        // Where two keys differ in case alone, the one with capitals wins.
        foreach (var (key, value) in parameters.OrderBy(static entry => entry.Key.Any(char.IsUpper)))
            normal[key.ToLowerInvariant()] = value;
        if (normal.Remove(TimeOverride, out var told))
            time = new DateTimeOffset(DateTime.FromFileTimeUtc((long)told!)).ToUnixTimeMilliseconds();
        bool isFull;
        lock (pendingEvents)
        {
            pendingEvents.Add(new Event(type, name, priority, normal) { Time = time, Tenant = tenant });
            isFull = pendingEvents.Count >= MaxEventsInBatch;
        }
        if (isFull && Interlocked.Exchange(ref isFlushing, 1) == 0)
            ScheduleFlush(false, null, true);
    }

    private void ScheduleFlush(bool isForced, Action? onSent, bool allowSend) => work.ScheduleBackgroundWork(
        "Flush", _ => CloseBatches(isForced, onSent, allowSend), onTimeExceeded: () => Warn("Flush", "Flush seems to be stuck."),
        maxTimeMilliseconds: MillisecondsToFlush);

    private void CloseBatches(bool isForced, Action? onSent, bool allowSend)
    {
        try
        {
            while (CreateEventBatch(isForced) is { } batch)
            {
                var id = repository.Persist(batch.Bytes, batch.IsPartial);
                if (allowSend && !batch.IsPartial)
                    sender.SendBatch(batch.Bytes, () =>
                    {
                        Forget(id);
                        onSent?.Invoke();
                    });
            }
        }
        catch (Exception exception)
        {
            errors.ReportException(exception, $"[{AnalyticsTag}] Flush");
        }
        finally
        {
            Interlocked.Exchange(ref isFlushing, 0);
            Interlocked.Increment(ref finishedFlushes);
        }
    }

    /// <summary>None when too little waits. Takes the oldest events of one player, as many as there is room for.</summary>
    private (byte[] Bytes, bool IsPartial)? CreateEventBatch(bool isForced)
    {
        lock (pendingEvents)
        {
            while (pendingEvents.Count >= (isForced ? 1 : MaxEventsInBatch))
            {
                var tenant = pendingEvents[0].Tenant;
                var events = pendingEvents.Take(MaxEventsInBatch).TakeWhile(one => one.Tenant == tenant).ToList();
                var batch = new EventBatch(deviceToken.DeviceToken, sessionId, batchSequence, BuildType, events, tenant ?? userId.UserId, clientId);
                var bytes = batch.Serialize();
                for (; bytes.Length > MaxBatchSize && events.Count > 1; bytes = batch.Serialize())
                    events.RemoveAt(events.Count - 1);
                pendingEvents.RemoveRange(0, events.Count);
                if (bytes.Length <= MaxBatchSize)
                {
                    batchSequence++;
                    return (bytes, string.IsNullOrEmpty(batch.DeviceToken));
                }
                ZBLogger.LogError($"Event {events[0].Name} removed since it is producing a batch bigger than allowed!", AnalyticsTag);
            }
        }
        return null;
    }

    private void Resend()
    {
        try
        {
            foreach (var id in repository.PersistedBatches)
                if (repository.Get(id) is { } batch && EventBatch.IsReadable(batch))
                    sender.SendBatch(batch, () =>
                    {
                        Interlocked.Increment(ref resentBatches);
                        Forget(id);
                    });
                else
                    repository.Delete(id);
        }
        finally
        {
            Interlocked.Exchange(ref isSendingPersistedBatches, 0);
        }
    }

    /// <summary>The disk is none of the main thread's business.</summary>
    private void Forget(string? id)
    {
        if (id != null)
            work.ScheduleBackgroundWork("Forget", _ => repository.Delete(id));
    }

    private void CompletePartialBatches(string token) => work.ScheduleBackgroundWork("PartialBatches", _ =>
    {
        foreach (var id in repository.PersistedPartialBatches)
            try
            {
                repository.UpdatePartialBatch(id, EventBatch.WithToken(repository.Get(id) ?? [], token));
            }
            catch (InvalidDataException exception)
            {
                ZBLogger.LogError($"Error while updating partial batch with id {id}. {exception.Message}", AnalyticsTag);
                repository.Delete(id);
            }
        SendPersistedBatches();
    });

    private void Warn(string job, string trouble)
    {
        if (!IsWatchdogEnabled)
            return;
        // What hangs may hold the lock of this list.
        errors.ReportException(new InvalidOperationException($"[{AnalyticsTag}] {trouble}"), $"[{AnalyticsTag}] {job}", new()
        {
            ["sessionId"] = sessionId, ["numFlushExecuted"] = finishedFlushes, ["batchesPending"] = repository.PersistedBatches.Count,
            ["numBatchesSend"] = resentBatches, ["pendingEvents"] = pendingEvents.Count,
        });
    }
}
