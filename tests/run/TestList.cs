using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Tests;

/// <summary>All tests of the assembly, each row of a theory by itself. Every process finds them in the same order.</summary>
internal static class TestList
{
    private static readonly Assembly Assembly = typeof(TestList).Assembly;
    private static readonly XunitTestFramework Framework = new(new Sink(static _ => { }));

    public static IReadOnlyList<ITestCase> Find()
    {
        var found = new List<ITestCase>();
        Wait<IDiscoveryCompleteMessage>(
            sink => Framework.GetDiscoverer(Reflector.Wrap(Assembly)).Find(false, sink, new Options { ["xunit.discovery.PreEnumerateTheories"] = true }),
            message =>
            {
                if (message is ITestCaseDiscoveryMessage { TestCase: var test })
                    found.Add(test);
            });
        return found;
    }

    public static string NameOf(ITestCase test) => $"{test.TestMethod.TestClass.Class.Name}.{test.TestMethod.Method.Name}";

    public static void Run(ITestCase test, Action<IMessageSinkMessage> hear) => Wait<ITestAssemblyFinished>(
        sink => Framework.GetExecutor(Assembly.GetName()).RunTests([test], sink, new Options { ["xunit.execution.DisableParallelization"] = true }),
        hear);

    private static void Wait<TLast>(Action<IMessageSink> begin, Action<IMessageSinkMessage> hear)
    {
        using var done = new ManualResetEventSlim();
        begin(new Sink(message =>
        {
            hear(message);
            if (message is TLast)
                done.Set();
        }));
        done.Wait();
    }

    private sealed class Sink(Action<IMessageSinkMessage> hear) : LongLivedMarshalByRefObject, IMessageSink
    {
        public bool OnMessage(IMessageSinkMessage message)
        {
            hear(message);
            return true;
        }
    }

    private sealed class Options : Dictionary<string, object>, ITestFrameworkDiscoveryOptions, ITestFrameworkExecutionOptions
    {
        public TValue GetValue<TValue>(string name) => TryGetValue(name, out var value) ? (TValue)value : default!;

        public void SetValue<TValue>(string name, TValue value) => this[name] = value!;
    }
}
