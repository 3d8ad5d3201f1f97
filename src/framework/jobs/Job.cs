namespace Kivu.Utils.Threading;

/// <summary>Work for a pool. Among jobs that wait equally long, the larger priority runs first.</summary>
public class Job(int waitTime = 0, int priority = 0) : IComparable<Job>
{
    private readonly int priority = priority;
    private int waitTime = waitTime;
    private int lastActive = Environment.TickCount;

    /// <summary>Whether <see cref="PostProcessOnMainThread"/> is to follow.</summary>
    public virtual bool NeedsPostProcessing => false;

    public virtual void Execute()
    {
    }

    public virtual void PostProcessOnMainThread()
    {
    }

    /// <summary>What the log should add if the job fails.</summary>
    public virtual string? GetExtraExceptionInfo() => null;

    /// <summary>Compares the delays as they stood when they were last counted down.</summary>
    public virtual int CompareTo(Job? other)
    {
        if (other == null)
            return -1;
        return waitTime != other.waitTime ? waitTime.CompareTo(other.waitTime) : other.priority.CompareTo(priority);
    }

    /// <summary>Counts the delay down and answers what is left of it, in milliseconds.</summary>
    public int WaitTimeRemaining()
    {
        if (waitTime > 0)
        {
            var now = Environment.TickCount;
            waitTime -= unchecked(now - lastActive);
            lastActive = now;
        }
        return Math.Max(0, waitTime);
    }

    /// <summary>Adds a delay that counts from the last count-down, not from this call; see <see cref="CountFromNow"/>.</summary>
    public void Wait(int ms) => waitTime = ms + WaitTimeRemaining();

    /// <summary>Lets the next delay count from now.</summary>
    public void CountFromNow()
    {
        WaitTimeRemaining();
        lastActive = Environment.TickCount;
    }
}

public sealed class TypedDataJob<T>(Action<T> action, T userData, int priority) : Job(0, priority)
{
    public override void Execute() => action(userData);
}

public static class Jobs
{
    public static TypedDataJob<T> Create<T>(Action<T> action, T userData, int priority = 0) => new(action, userData, priority);
}
