namespace Kivu.Utils.Threading;

/// <summary>Named pools of worker threads.</summary>
public interface IJobManagerService
{
    /// <summary>Does nothing where the pool exists, whatever its size.</summary>
    void StartThreadPool(string poolId, int threads, JobProcessor.ISyncContext? syncContext);

    /// <summary>Jobs that are queued still run; new ones are refused.</summary>
    void StopThreadPool(string? poolId);

    /// <summary>Answers whether the pool exists and has taken the job.</summary>
    bool EnqueueToPool(string? poolId, Job job);
}
