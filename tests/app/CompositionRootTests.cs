namespace Tests.App;

public sealed class CompositionRootTests : IDisposable
{
    private readonly Host host = new(new HeadlessWindow());

    public void Dispose() => host.Dispose();

    [Fact]
    public void Every_registered_service_can_be_built()
    {
        GameContent.Open();
        new GameObject().AddComponent<LorvaneGlobals>();
        new GameObject().AddComponent<VexoHud>();
        var failures = new List<string>();
        foreach (var service in Locator.Inst.Services.ToArray())
        {
            try
            {
                Assert.IsAssignableFrom(service, Locator.Inst[service]);
            }
            catch (Exception failure)
            {
                failures.Add($"{service.Name}: {failure.Message}");
            }
        }

        Assert.Empty(failures);
    }

    [Fact]
    public void Only_lasting_services_outlive_a_tear_down()
    {
        var (logger, clock, scheduler) = Ask();

        Locator.TearDown();

        var (sameLogger, sameClock, newScheduler) = Ask();
        Assert.Same(logger, sameLogger);
        Assert.Same(clock, sameClock);
        Assert.NotSame(scheduler, newScheduler);
    }

    private static (ICustomLogger, IEngineTimeWrapper, IUpdateMgrService) Ask() =>
        (Locator.Inst.GetRequiredService<ICustomLogger>(), Locator.Inst.GetRequiredService<IEngineTimeWrapper>(),
            Locator.Inst.GetRequiredService<IUpdateMgrService>());
}
