/*
 * Registers small services with GameHost, lets Locator build them and checks who is built, refused
 * or ended, and in what order. Add registers a creator that first asks for other services and then
 * makes its own, which is how one comes to depend on another. Classes derived from Service write
 * their name to ended when disposed, so the list shows the order of a tear-down. The tests make
 * host themselves, because their registrations differ.
 */
namespace Tests.Framework;

public sealed class LocatorTests : IDisposable
{
    private readonly List<string> ended = [];
    private GameHost? host;

    public void Dispose() => host?.Dispose();

    [Fact]
    public void Services_end_before_those_they_asked_for_and_otherwise_in_reverse()
    {
        host = new GameHost(services =>
        {
            Add<A>(services, static inner => inner.GetService<B>());
            Add<B>(services);
            Add<C>(services);
            Add<D>(services).NeverTearDown();
        });
        // B is built while A is being made, so the order is D, C, B, A. Backwards that is A, B, C,
        // with D kept out by NeverTearDown.
        foreach (var type in new[] { typeof(D), typeof(C), typeof(A) })
            Locator.Inst.GetService(type);
        // Called at once because B exists, again just before B ends, and once more when a new B is
        // built after the tear-down.
        Locator.Inst.AddDependency<B>((_, isAdded) => ended.Add($"B is there: {isAdded}"));
        var survivor = Locator.Inst.GetService<D>();

        Locator.TearDown();
        Assert.Equal(["B is there: True", "A", "B is there: False", "B", "C"], ended);
        Assert.Same(survivor, Locator.Inst.GetService<D>());
        Assert.False(Locator.Inst.HasServiceInstance(typeof(A)));

        // Registrations stay, so everything can begin again.
        Assert.NotNull(Locator.Inst.GetService<A>());
        Assert.Equal("B is there: True", ended[^1]);
    }

    [Fact]
    public void A_circle_met_later_is_broken_at_tear_down()
    {
        host = new GameHost(services =>
        {
            Add<A>(services, static inner => inner.GetService<B>());
            // Asks for A only when that is built already, as a service that is built again after a removal does.
            Add<B>(services, static inner => _ = inner.HasServiceInstance(typeof(A)) ? inner.GetService<A>() : null);
        });
        Locator.Inst.GetService<A>();
        // On the first build A was not there yet, so B did not ask for it. Built again, B asks for
        // A, and now each depends on the other.
        Locator.Inst.GetRequiredService<IServiceContainer>().RemoveService<B>();
        Locator.Inst.GetService<B>();
        Locator.TearDown();
        // Sorted, because neither order is right in a circle; what counts is that both end.
        Assert.Equal(["A", "B"], ended.Order());
        Assert.Contains(host.Entries, static entry => entry.Type == LogType.Error && entry.Message.StartsWith("No valid node found"));
    }

    [Fact]
    public void Creators_that_need_each_other_are_refused_by_name()
    {
        host = new GameHost(services =>
        {
            Add<A>(services, static inner => inner.GetService<B>());
            Add<B>(services, static inner => inner.GetService<A>());
        });
        // The second attempt shows that a refusal leaves no trace: the path begins at A again and
        // the message is the same.
        for (var attempt = 0; attempt < 2; attempt++)
        {
            var refused = Assert.Throws<ServiceFactory.CircularReferenceException>(() => Locator.Inst.GetService<A>());
            Assert.EndsWith(" A=>B=>A", refused.Message);
        }
    }

    [Fact]
    public void What_is_missing_is_null_or_named()
    {
        host = new GameHost();
        Assert.Null(Locator.Inst.GetService<A>());
        var missing = Assert.Throws<ServiceNotAvailableException>(() => Locator.Inst.GetRequiredService<A>());
        Assert.Equal($"Service '{typeof(A).FullName}' Not Found", missing.Message);
    }

    [Fact]
    public void A_constructor_gets_its_arguments_in_order_and_who_asked_for_a_missing_one_is_named()
    {
        host = new GameHost(services =>
        {
            Add<A>(services);
            services.Add<IDisposable, Made>().With(_ => ended);
            services.Add<Asker>();
        });
        var made = Assert.IsType<Made>(Locator.Inst.GetRequiredService<IDisposable>());
        Assert.Same(Locator.Inst.GetService<A>(), made.A);
        // B is not registered and its parameter is nullable, so it gets null instead of an
        // exception.
        Assert.Null(made.B);
        Assert.Same(ended, made.Own);
        Assert.Same(Locator.Inst, made.Services);

        // The parameter for C is not nullable, so here the missing service throws even from
        // GetService.
        var missing = Assert.Throws<ServiceNotAvailableException>(() => Locator.Inst.GetService<Asker>());
        Assert.Equal($"Service '{typeof(C).FullName}' Not Found", missing.Message);
        Assert.StartsWith("Asked for by Asker: ", missing.ToString());
    }

    [Fact]
    public void Two_threads_get_the_same_service()
    {
        var built = 0;
        host = new GameHost(services => services.AddFactory(_ =>
        {
            // Keeps the creator busy long enough for the other threads to ask while it runs.
            Thread.Sleep(20);
            Interlocked.Increment(ref built);
            return new A(ended);
        }));
        var locator = Locator.Inst;
        var found = new A?[4];
        var threads = Enumerable.Range(0, found.Length).Select(i => new Thread(() => found[i] = locator.GetService<A>())).ToList();
        threads.ForEach(static thread => thread.Start());
        threads.ForEach(static thread => thread.Join());
        Assert.Single(found.Distinct());
        Assert.Equal(1, built);
    }

    [Fact]
    public void What_another_thread_is_building_ends_with_the_others()
    {
        using var isBuilding = new ManualResetEventSlim();
        host = new GameHost(services => Add<A>(services, _ =>
        {
            isBuilding.Set();
            Thread.Sleep(50);
        }));
        var locator = Locator.Inst;
        var builder = new Thread(() => locator.GetService<A>());
        builder.Start();
        // The tear-down starts while the creator is still at work, and A has to end with it all
        // the same.
        isBuilding.Wait();
        Locator.TearDown();
        builder.Join();
        Assert.Equal(["A"], ended);
    }

    [Fact]
    public void The_end_of_the_program_ends_the_services_last_and_the_next_run_has_its_own()
    {
        host = new GameHost(services => Add<A>(services));
        var first = Locator.Inst;
        first.GetService<A>();
        // Objects are destroyed before the services end, so a component can still find them in
        // OnDestroyed.
        new GameObject().AddComponent<Owner>().Ended = () => ended.Add($"object, A is there: {Locator.Inst.HasServiceInstance(typeof(A))}");
        host.Dispose();
        Assert.Equal(["object, A is there: True", "A"], ended);

        // Goes into the field, so Dispose ends this second run too.
        host = new GameHost();
        Assert.NotSame(first, Locator.Inst);
    }

    private ITypedFactory<T> Add<T>(IServiceFactory services, Action<IServiceDiscovery>? asks = null) where T : Service =>
        services.AddFactory(inner =>
        {
            // Comes before the constructor, so what is asked for is finished first and ends later.
            asks?.Invoke(inner);
            return (T)Activator.CreateInstance(typeof(T), ended)!;
        });

    private abstract class Service(List<string> ended) : IDisposable
    {
        /// <summary>
        /// GetType gives the derived class, so the entry reads A and not Service.
        /// </summary>
        public void Dispose() => ended.Add(GetType().Name);
    }

    private sealed class A(List<string> ended) : Service(ended);

    private sealed class B(List<string> ended) : Service(ended);

    private sealed class C(List<string> ended) : Service(ended);

    private sealed class D(List<string> ended) : Service(ended);

    private sealed record Made(A A, B? B, List<string> Own, IServiceDiscovery Services) : IDisposable
    {
        public void Dispose()
        {
        }
    }

    private sealed class Asker(A a, C c)
    {
        public override string ToString() => $"{a} {c}";
    }

    private sealed class Owner : Component
    {
        public Action Ended { get; set; } = null!;

        protected internal override void OnDestroyed() => Ended();
    }
}
