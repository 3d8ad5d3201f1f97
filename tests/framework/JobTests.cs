/*
 * Holds up the single worker of a pool while jobs queue behind it, then reads from done in which
 * order they ran.
 */
using Kivu.Utils.Threading;

namespace Tests.Framework;

public sealed class JobTests : IDisposable
{
    private readonly GameHost host = new();
    private readonly JobManagerService jobs = new();
    private readonly List<string> done = [];

    public void Dispose()
    {
        jobs.Dispose();
        host.Dispose();
    }

    [Fact]
    public void A_pool_runs_the_most_urgent_job_first_and_finishes_its_queue()
    {
        using var busy = new ManualResetEventSlim();
        using var over = new CountdownEvent(5);
        jobs.StartThreadPool("pool", 1, null);
        // Starting the same pool again adds no workers; with more than one, the order in done
        // would not be certain.
        jobs.StartThreadPool("pool", 8, null);
        jobs.EnqueueToPool("pool", Jobs.Create(wait => wait.Wait(), busy));
        var delayed = Work("delayed", 9);
        // Has the highest priority but runs last, because this wait holds it back.
        delayed.Wait(50);
        foreach (var job in new[] { delayed, Work("1", 1), Work("broken", 7), Work("5", 5), Work("3", 3) })
            Assert.True(jobs.EnqueueToPool("pool", job));
        jobs.StopThreadPool("pool");
        Assert.False(jobs.EnqueueToPool("pool", Work("refused", 0)));
        busy.Set();
        Assert.True(over.Wait(TimeSpan.FromMinutes(2)));
        Assert.Equal(["broken", "5", "3", "1", "delayed"], done);
        host.StepUntil(() => host.Exceptions.Any());
        Assert.Contains("On thread \"pool thread 0\": ", Assert.Single(host.Exceptions));

        Job Work(string name, int priority) => Jobs.Create(text =>
        {
            // Written before the signal, and signalled before the throw, so the wait for five also
            // ends when a job breaks.
            done.Add(text);
            over.Signal();
            if (text == "broken")
                throw new InvalidOperationException(text);
        }, name, priority);
    }
}
