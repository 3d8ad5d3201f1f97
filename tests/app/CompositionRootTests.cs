namespace Tests.App;

public sealed class CompositionRootTests : IDisposable
{
    /// <summary>These come with the start-up or with the player's configuration.</summary>
    private static readonly Type[] PutInByHand =
        [typeof(IMessageService), typeof(IFtueUiConfig), typeof(IPiggyBankViewSpawner), typeof(IVexoConfiguration), typeof(IHubLevelDescriptorService), typeof(PositiveMechanicCfg), typeof(IEventHubMainViewSpawner), typeof(ISeasonalEventMainViewSpawner)];

    private readonly Host host = new(new HeadlessWindow());

    public void Dispose() => host.Dispose();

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

    [Theory]
    [InlineData(typeof(INativeInterface), typeof(IPlatformProvider))]
    [InlineData(typeof(IPlayerData), typeof(PlayerData))]
    [InlineData(typeof(IPlayerNetwork), typeof(PlayerNetwork))]
    [InlineData(typeof(IGAENetworkUtil), typeof(ZOZNetworkUtil))]
    [InlineData(typeof(IIntegratedNetwork), typeof(IntegratedNetwork))]
    public void Two_names_give_one_service(Type name, Type other) => Assert.Same(Locator.Inst[name], Locator.Inst[other]);

    [Fact]
    public void No_service_is_answered_neutrally_that_has_a_class()
    {
        _ = Locator.Inst;
        Type[] built = [.. typeof(Lorvane).Assembly.GetTypes()
            .Where(static type => type is { IsClass: true, IsAbstract: false } && !type.IsDefined(typeof(NotBuiltAttribute), false))];
        var forgotten = SeamFactory.Neutrals.Except(PutInByHand)
            .Where(service => service.IsInterface && Array.Exists(built, service.IsAssignableFrom));

        Assert.Empty(forgotten);
    }

    [Fact]
    public void Whatever_the_game_asks_for_is_registered_or_counted_as_not_built() =>
        Assert.Empty(AskedServices.Find().Except(Locator.Inst.Services).Except(SeamServices.All).Except(PutInByHand));

    private static (ICustomLogger, IEngineTimeWrapper, IUpdateMgrService) Ask() =>
        (Locator.Inst.GetRequiredService<ICustomLogger>(), Locator.Inst.GetRequiredService<IEngineTimeWrapper>(),
            Locator.Inst.GetRequiredService<IUpdateMgrService>());
}
