using System.Collections;

namespace Vexo.Api;

/// <summary>Starts routines at given times, also after scenes and restarts.</summary>
public interface ITimerEventService
{
    ITimerEventItem Add(Func<IEnumerator> timerEvent, TimeSpan delay);

    ITimerEventItem Add(Func<IEnumerator> timerEvent, DateTime atTime);

    /// <summary>Again and again, each time so long after the last run has ended.</summary>
    ITimerEventItem AddRecurring(Func<IEnumerator> timerEvent, TimeSpan firstDelay, TimeSpan repeatInterval);

    /// <summary>A recurring one ends even while it runs.</summary>
    void Remove(ITimerEventItem item);

    void Clear();

    /// <summary>Counted: what falls due meanwhile starts after the last <see cref="Resume"/>.</summary>
    void Suspend();

    void Resume();

    bool Suspended { get; }
}

public interface ITimerEventItem
{
    /// <summary>In UTC.</summary>
    DateTime When { get; }
}

/// <summary>Sleeps until the next item is due, so it costs nothing in between. A game that stands still holds it up.</summary>
public sealed class TimerEventService(string name) : ITimerEventService
{
    private static readonly TimeSpan Together = TimeSpan.FromMilliseconds(10);

    private readonly List<TimerEventItem> items = [];
    private TimerEventCoroutine? host;
    private Routine? sleep;
    private int suspendCount;

    public bool Suspended => suspendCount > 0;

    public ITimerEventItem Add(Func<IEnumerator> timerEvent, TimeSpan delay) => Schedule(new TimerEventItem(timerEvent, null), delay);

    public ITimerEventItem Add(Func<IEnumerator> timerEvent, DateTime atTime) => Add(timerEvent, atTime.ToUniversalTime() - DateTime.UtcNow);

    public ITimerEventItem AddRecurring(Func<IEnumerator> timerEvent, TimeSpan firstDelay, TimeSpan repeatInterval) =>
        Schedule(new TimerEventItem(timerEvent, repeatInterval), firstDelay);

    public void Remove(ITimerEventItem item)
    {
        ((TimerEventItem)item).IsCancelled = true;
        items.Remove((TimerEventItem)item);
    }

    public void Clear() => items.Clear();

    public void Suspend() => suspendCount++;

    public void Resume()
    {
        if (suspendCount > 0 && --suspendCount == 0)
            SleepAnew();
    }

    /// <summary>Items that are due at the same time start in the order in which they came.</summary>
    private TimerEventItem Schedule(TimerEventItem item, TimeSpan delay)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(delay, TimeSpan.Zero);
        item.When = DateTime.UtcNow + delay;
        var place = items.FindIndex(other => other.When > item.When);
        items.Insert(place < 0 ? items.Count : place, item);
        if (items[0] == item)
            SleepAnew();
        return item;
    }

    private void SleepAnew()
    {
        if (!host.Exists())
        {
            var owner = new GameObject($"TimerEventService - {name}");
            Engine.SceneManager.KeepAcrossLoads(owner);
            host = owner.AddComponent<TimerEventCoroutine>();
        }
        sleep?.Stop();
        sleep = host!.StartRoutine(Sleep());
    }

    private IEnumerator Sleep()
    {
        yield return null;
        if (items.Count == 0)
            yield break;
        yield return new WaitForSeconds(Math.Max(0, (float)(items[0].When - DateTime.UtcNow).TotalSeconds));
        if (Suspended)
            yield break;
        if (items.Count == 0)
            yield break;
        // Who is late by so much need not wake again for what follows within as much.
        var now = DateTime.UtcNow;
        var window = now - items[0].When is var late && late > Together ? late : Together;
        var due = items.TakeWhile(item => item.When <= now + window).ToArray();
        items.RemoveRange(0, due.Length);
        sleep = null;
        foreach (var item in due)
            host!.StartRoutine(Run(item));
        if (sleep == null)
            SleepAnew();
    }

    private IEnumerator Run(TimerEventItem item)
    {
        yield return item.TimerEvent();
        if (item is { RepeatInterval: { } interval, IsCancelled: false })
            Schedule(item, interval);
    }

    private sealed class TimerEventItem(Func<IEnumerator> timerEvent, TimeSpan? repeatInterval) : ITimerEventItem
    {
        public Func<IEnumerator> TimerEvent { get; } = timerEvent;

        public TimeSpan? RepeatInterval { get; } = repeatInterval;

        public DateTime When { get; set; }

        public bool IsCancelled { get; set; }
    }

    private sealed class TimerEventCoroutine : Component;
}
