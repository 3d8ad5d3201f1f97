using Kivu.Utils.Threading;

namespace Tests.Framework;

/// <summary>A headless run of the program with the scheduler and its neighbours in the locator, and whatever else a test registers.</summary>
internal sealed class GameHost : IDisposable
{
    private readonly Action<LogEntry> sink = Log.Sink;

    public GameHost(Action<IServiceFactory>? register = null, HeadlessWindow? window = null)
    {
        DownloadProgressTracker.StaticCleanup();
        // A game that was played before may have turned it down.
        Log.Filter = LogType.Log;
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

    public IEnumerable<string> Exceptions
    {
        get
        {
            // Other threads may be writing.
            lock (Entries)
                return [.. Entries.Where(static entry => entry.Type == LogType.Exception).Select(static entry => entry.Message)];
        }
    }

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
            if (DateTime.UtcNow > patience)
                lock (Entries)
                    Assert.Fail($"It never happened. The log ends with:\n{string.Join('\n', Entries.TakeLast(8).Select(static entry => entry.Message))}");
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
        /// <summary>What the game's code relies on. Where it asks whether there is such a service, there is none.</summary>
        private static readonly Lazy<Type[]> Asked = new(static () => [.. App.AskedServices.Find(typeof(global::Services)).Where(static type => type.IsInterface)]);

        public Action<IServiceFactory>? Register { get; set; }

        public override void Install(IServiceFactory serviceFactory)
        {
            var known = new StandInFactory(serviceFactory);
            known.AddFactory<IRealTimeService>(static _ => new RealTime.RealTimeService());
            known.AddFactory<IJobManagerService>(static _ => new JobManagerService());
            known.AddFactory<IUpdateMgrService>(static services =>
                new UpdateMgr(services.GetRequiredService<IJobManagerService>(), services.GetRequiredService<IRealTimeService>()));
            Register?.Invoke(known);
            known.Register(Asked.Value);
        }
    }
}
