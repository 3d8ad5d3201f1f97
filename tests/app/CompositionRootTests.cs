/*
 * Checks the real service registrations of the game and what survives when they are torn down.
 * Each test gets a running host from the constructor and then works through the static Locator,
 * whose TearDown ends one run so that the next request belongs to a new one. The last tests
 * compare the types found by AskedServices with the registered ones, leaving out those listed in
 * PutInByHand.
 */
using System.Reflection;

namespace Tests.App;

public sealed class CompositionRootTests : IDisposable
{
    /// <summary>These come with a scene, with the configuration, or with the tools that somebody switches on.</summary>
    private static readonly Type[] PutInByHand =
    [
        typeof(IEventHubMainViewSpawner), typeof(IEventHubProgressScreenSpawner), typeof(ISeasonalEventMainViewSpawner), typeof(IPiggyBankViewSpawner),
        typeof(ISpinTheWheelAnnouncementPanelView), typeof(IFtueUiConfig), typeof(IVexoConfiguration), typeof(PositiveMechanicCfg),
        typeof(SmartDealer.ISmartDealerConfig), typeof(ILoadedEngineObjectsTracker),
    ];

    /// <summary>
    /// xUnit makes a new instance of the class for each test, so no test shares its host with
    /// another.
    /// </summary>
    private readonly Host host = new(new HeadlessWindow());

    public void Dispose() => host.Dispose();

    [Fact]
    public void Only_lasting_services_outlive_a_tear_down()
    {
        // Held across the tear down, so that the instances themselves can be compared afterwards.
        var (logger, clock, scheduler) = Ask();

        Locator.TearDown();

        var (sameLogger, sameClock, newScheduler) = Ask();
        Assert.Same(logger, sameLogger);
        Assert.Same(clock, sameClock);
        Assert.NotSame(scheduler, newScheduler);
    }

    /// <summary>Tables stay when the game begins again, perhaps with another player. A service that they kept would be the one of the run before.</summary>
    [Fact]
    public void No_table_keeps_a_service()
    {
        // Only interfaces are looked for, and a field is found only if its declared type is
        // exactly such an interface.
        var services = Locator.Inst.Services.Where(static service => service.IsInterface).ToHashSet();
        // The && binds tighter than the ||: a DataAsset is checked in any case, a serializable
        // class only if it is no component. DeclaredOnly keeps an inherited field from being
        // reported again for each subclass.
        var kept = typeof(Lorvane).Assembly.GetTypes()
            .Where(static type => type.IsAssignableTo(typeof(DataAsset)) || type.IsDefined(typeof(SerializableAttribute), false) && !type.IsAssignableTo(typeof(Component)))
            .SelectMany(static type => type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            .Where(field => services.Contains(field.FieldType));
        Assert.Empty(kept.Select(static field => $"{field.DeclaringType!.Name}.{field.Name}"));
    }

    [Fact]
    public void Campaigns_that_wait_for_the_barrier_wait_for_that_of_their_own_run()
    {
        // Both triggers append to the same text, so a leftover from the first run would show as
        // "oldnew" instead of "new".
        var (campaigns, fired) = (new DIPSCfg(), "");
        campaigns.PendingTriggers.Add(() => fired += "old");
        Locator.TearDown();
        campaigns.PendingTriggers.Add(() => fired += "new");
        // Asked for only after the tear down, so the event goes out through the service of the new
        // run.
        Services.Of<Vexo.Api.IEventService>().Publish(IBarrierService.EventAfterBarrier, EventArgs.Empty);
        Assert.Equal("new", fired);
    }

    [Fact]
    public void A_transition_that_a_restart_cuts_off_is_in_nobodys_way()
    {
        // No frame is stepped, so this transition is still under way when the tear down comes.
        TransitionManager.TransitionIn(TransType.NONE, 1);
        Locator.TearDown();
        // The second one must really run: a null would throw here, and one that is done at once
        // would fail the check.
        Assert.False(TransitionManager.TransitionIn(TransType.NONE, 1)!.IsDone);
    }

    /// <summary>
    /// Compares instances, because two objects behind two names would each keep a state of their
    /// own.
    /// </summary>
    [Theory]
    [InlineData(typeof(INativeInterface), typeof(IPlatformProvider))]
    [InlineData(typeof(IPlayerData), typeof(PlayerData))]
    [InlineData(typeof(IPlayerNetwork), typeof(PlayerNetwork))]
    [InlineData(typeof(IGAENetworkUtil), typeof(ZOZNetworkUtil))]
    [InlineData(typeof(IIntegratedNetwork), typeof(IntegratedNetwork))]
    public void Two_names_give_one_service(Type name, Type other) => Assert.Same(Locator.Inst[name], Locator.Inst[other]);

    [Fact]
    public void Whatever_the_game_asks_for_is_registered() =>
        Assert.Empty(AskedServices.Find(typeof(IServiceDiscovery), typeof(IServiceDependency), typeof(ServiceDependencyExtensions), typeof(Services)).Except(Locator.Inst.Services).Except(PutInByHand));

    /// <summary>Whoever takes a service that may be missing does nothing for ever if nobody brings it.</summary>
    [Fact]
    public void Whatever_a_service_would_use_is_registered()
    {
        var welcome = AskedServices.Welcome().ToList();
        // Without this, a search that finds nothing would let the next check pass.
        Assert.NotEmpty(welcome);
        Assert.Empty(welcome.Except(Locator.Inst.Services).Except(PutInByHand));
    }

    /// <summary>
    /// Fetches all three anew from the Locator on each call, which is what makes before and after
    /// comparable.
    /// </summary>
    private static (ICustomLogger, IEngineTimeWrapper, IUpdateMgrService) Ask() =>
        (Locator.Inst.GetRequiredService<ICustomLogger>(), Locator.Inst.GetRequiredService<IEngineTimeWrapper>(),
            Locator.Inst.GetRequiredService<IUpdateMgrService>());
}
