using System.Reflection;
using System.Runtime.CompilerServices;

namespace Tests.App;

/// <summary>
/// wiring.txt lists what each group of features registers: a service, its class, and the services that the class is given. What isn't built
/// yet may be missing, and an argument that a class doesn't need; the order holds.
/// </summary>
public sealed class WiringTests : IDisposable
{
    private readonly Host host = new(new HeadlessWindow());

    public void Dispose() => host.Dispose();

    [Fact]
    public void Features_register_in_order_and_hand_over_their_arguments_in_order()
    {
        new GameObject().AddComponent<LorvaneGlobals>();
        new GameObject().AddComponent<LorvaneFtueSequenceController>();
        var faults = new List<string>();
        using var list = new StreamReader(GetType().Assembly.GetManifestResourceStream("wiring.txt")!);
        foreach (var group in list.ReadToEnd().Split("\n\n"))
        {
            var lines = group.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (typeof(LorvaneFactory).GetMethod(lines[0], BindingFlags.Static | BindingFlags.NonPublic) is not { } register)
                continue;
            var registered = new Registrations();
            register.Invoke(null, [registered]);
            var expected = lines[1..].Select(static line => line.Split([" = ", "(", ", ", ")"], StringSplitOptions.RemoveEmptyEntries)).ToList();
            if (!IsWithin(registered.Creators.Keys.Where(service => expected.Exists(line => line[0] == service)), expected.Select(static line => line[0])))
                faults.Add($"{lines[0]} registers {string.Join(", ", registered.Creators.Keys)}");
            foreach (var line in expected)
            {
                if (!registered.Creators.TryGetValue(line[0], out var create))
                    continue;
                var asked = new AskedContainer();
                var made = create(asked).GetType().Name;
                if (made != line[1] || !IsWithin(asked.Names, line[2..]))
                    faults.Add($"{line[0]} = {made}({string.Join(", ", asked.Names)})");
            }
        }

        Assert.Empty(faults);
    }

    /// <summary>Whether all parts come in the order of the whole.</summary>
    private static bool IsWithin(IEnumerable<string> parts, IEnumerable<string> whole)
    {
        using var rest = whole.GetEnumerator();
        return parts.All(part =>
        {
            while (rest.MoveNext())
            {
                if (rest.Current == part)
                    return true;
            }
            return false;
        });
    }

    private sealed class Registrations : IServiceFactory
    {
        public Dictionary<string, Func<IServiceDiscovery, object>> Creators { get; } = [];

        public ITypedFactory<T> AddFactory<T>(Func<IServiceDiscovery, T> creator) where T : class
        {
            Creators.Add(typeof(T).Name, creator);
            return Neutral.Of<ITypedFactory<T>>();
        }
    }

    /// <summary>Writes down what is asked for, and answers with anything of that type.</summary>
    private sealed class AskedContainer : ServiceContainer
    {
        public List<string> Names { get; } = [];

        public override object GetService(Type serviceType)
        {
            Names.Add(serviceType.Name);
            return serviceType.IsInterface ? Neutral.Of(serviceType) : RuntimeHelpers.GetUninitializedObject(serviceType);
        }
    }
}
