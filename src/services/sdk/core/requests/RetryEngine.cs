using System.Collections;

namespace Brontal;

public enum RoutineResult
{
    OK = 0,
    ERROR_RETRAYABLE = 1,
    ERROR_NO_RETRAYABLE = 2,
}

/// <summary>Tries something again by a policy: on a worker, as a task, or as a routine that tells itself how it went.</summary>
public sealed class RetryEngine(RetryPolicy policy)
{
    /// <summary>Blocks its thread between the attempts.</summary>
    public void Run(Action action)
    {
        for (var retry = 0; ; retry++)
        {
            try
            {
                action();
                return;
            }
            catch (Exception exception) when (policy.ShouldRetry(retry, exception))
            {
                Thread.Sleep(policy.DelayTime(retry));
            }
        }
    }

    public async Task RunAsync(Func<Task> action)
    {
        for (var retry = 0; ; retry++)
        {
            try
            {
                await action();
                return;
            }
            catch (Exception exception) when (policy.ShouldRetry(retry, exception))
            {
                await Task.Delay(policy.DelayTime(retry));
            }
        }
    }

    /// <param name="attempt">Says nothing when all is well.</param>
    /// <param name="onFailure">Called once, when it is given up.</param>
    public IEnumerator RunRoutine(Func<Action<RoutineResult>, IEnumerator> attempt, Action? onFailure = null)
    {
        for (var retry = 0; ; retry++)
        {
            var result = RoutineResult.OK;
            yield return attempt(told => result = told);
            if (result == RoutineResult.ERROR_RETRAYABLE && policy.ShouldRetry(retry))
            {
                yield return new WaitForSeconds((float)policy.DelayTime(retry).TotalSeconds);
                continue;
            }
            if (result != RoutineResult.OK)
                onFailure?.Invoke();
            yield break;
        }
    }
}
