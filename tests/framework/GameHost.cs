using Kivu.Utils.Threading;

namespace Tests.Framework;

/// <summary>A headless run of the program with the scheduler and its neighbours in the locator, and whatever else a test registers.</summary>
internal sealed class GameHost : IDisposable
{
    private readonly Action<LogEntry> sink = Log.Sink;

    public GameHost(Action<IServiceFactory>? register = null, HeadlessWindow? window = null)
    {
        DownloadProgressTracker.StaticCleanup();
        Log.Sink = entry =>
        {
            lock (Entries)
                Entries.Add(entry);
        };
        TypeNames.Include(typeof(Locator).Assembly);
        Host = new Host(window ?? new HeadlessWindow());
        var services = DataAsset.Create<Services>();
        services.Name = "Locator-Default";
        services.Register = register;
    }

    public Host Host { get; }

    public List<LogEntry> Entries { get; } = [];

    public IEnumerable<string> Exceptions => Entries.Where(static entry => entry.Type == LogType.Exception).Select(static entry => entry.Message);

    public void Step(int frames = 1, float delta = 0.1f)
    {
        for (var i = 0; i < frames; i++)
            Host.Step(delta);
    }

    /// <summary>Steps until something has happened on another thread.</summary>
    public void StepUntil(Func<bool> condition)
    {
        var patience = DateTime.UtcNow.AddMinutes(2);
        while (!condition())
        {
            Assert.True(DateTime.UtcNow < patience, "It never happened");
            Step();
            Thread.Sleep(1);
        }
    }

    public void Dispose()
    {
        Host.Dispose();
        Log.Sink = sink;
    }

    private sealed class Services : ScriptableObjectServiceFactory
    {
        public Action<IServiceFactory>? Register { get; set; }

        public override void Install(IServiceFactory serviceFactory)
        {
            serviceFactory.AddFactory<IRealTimeService>(static _ => new RealTime.RealTimeService());
            serviceFactory.AddFactory<IJobManagerService>(static _ => new JobManagerService());
            serviceFactory.AddFactory<IUpdateMgrService>(static services =>
                new UpdateMgr(services.GetRequiredService<IJobManagerService>(), services.GetRequiredService<IRealTimeService>()));
            Register?.Invoke(serviceFactory);
        }
    }
}
