/// <summary>
/// Chains work after a task so that it runs where the chain was begun, on the main thread as a rule, and the answer ends only with it.
/// </summary>
public static class ContinueWithFix
{
    /// <summary>Runs only after success; a failure goes on to the answer.</summary>
    public static async Task ContinueWithFixed(this Task task, Action<Task> continuationAction)
    {
        await task;
        continuationAction(task);
    }

    /// <inheritdoc cref="ContinueWithFixed(Task, Action{Task})"/>
    public static async Task<T> ContinueWithFixed<T>(this Task task, Func<Task, T> continuationFunction)
    {
        await task;
        return continuationFunction(task);
    }

    /// <summary>Runs in every case; the answer ends as the task did.</summary>
    public static async Task<T> ContinueWithFixed<T>(this Task<T> task, Action<Task<T>> continuationAction)
    {
        try
        {
            return await task;
        }
        finally
        {
            continuationAction(task);
        }
    }

    /// <inheritdoc cref="ContinueWithFixed(Task, Action{Task})"/>
    public static async Task<TResult> ContinueWithFixed<T, TResult>(this Task<T> task, Func<Task<T>, TResult> continuationFunction)
    {
        await task;
        return continuationFunction(task);
    }
}
