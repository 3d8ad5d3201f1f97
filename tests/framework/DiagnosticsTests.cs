/*
 * Checks that memory and frame rate reports are sent only when switched on, and that a render
 * callback fires once a frame. The constructor builds a real InstrumentationService around a
 * recording Sent, so the tests read the reports as short strings. The switches are static and
 * outlive a test, which is why Dispose turns them off.
 */
using System.Reflection;

namespace Tests.Framework;

public sealed class DiagnosticsTests : IDisposable
{
    private readonly Sent sent = new();
    private readonly GameHost host;
    private InstrumentationService service = null!;

    public DiagnosticsTests()
    {
        // The factory reads the field when the service is asked for, not here. That allows the
        // host to come first, which the service needs for UpdateMgr.Inst.
        host = new GameHost(services => services.AddFactory<IInstrumentationService>(_ => service));
        service = new InstrumentationService(DispatchProxy.Create<ILorvaneApp, AfterBarrier>(), UpdateMgr.Inst, new MemoryService(new MemoryUtils()), sent,
            new InstrumentationCrashlytics(null), new InstrumentationServiceFPS(UpdateMgr.Inst, sent, new EngineTimeWrapper()), null!);
    }

    public void Dispose()
    {
        InstrumentationService.featureOn = InstrumentationService.sendMemoryUsageAnalyticDueToLowMemoryEvent = InstrumentationServiceFPS.enabled = false;
        host.Dispose();
    }

    [Fact]
    public void Only_what_is_switched_on_is_measured()
    {
        service.Start();
        service.LowMemoryEvent();
        host.Step(3);
        // The switches are still off, so neither the low memory event nor the frames may leave a
        // report.
        Assert.Empty(sent.Events);

        InstrumentationService.featureOn = InstrumentationService.sendMemoryUsageAnalyticDueToLowMemoryEvent = InstrumentationServiceFPS.enabled = true;
        service.LowMemoryEvent();
        service.Update("inbox_open");
        // Steps of 1/32 second make a median of 32 frames a second, the number expected in the
        // report.
        host.Step(40, 1 / 32f);
        Assert.Equal(["memory low_memory_event", "frames on_demand inbox_open 32"], sent.Events);
        // A megabyte is 1,048,576 bytes here, so 1,572,864 bytes are 1.5; null counts as 0.
        Assert.Equal((1.5, 0), (MemoryUsage.ConvertToMegabytes(1572864), MemoryUsage.ConvertToMegabytes(null)));
    }

    [Fact]
    public void An_action_runs_once_a_frame_before_its_renderers_are_drawn()
    {
        new GameObject("camera").AddComponent<Camera>();
        Renderer[] lines = [new GameObject().AddComponent<LineRenderer>(), new GameObject().AddComponent<LineRenderer>()];
        var (calls, token) = (0, 0);
        void Count() => calls++;
        OnWillRenderEvent.Register(lines, Count, ref token);
        // Registering the same action again with the same token adds nothing. Two renderers over
        // three frames still make 3 calls, neither 6 nor 12.
        OnWillRenderEvent.Register(lines, Count, ref token);
        host.Step(3);
        Assert.Equal(3, calls);
        OnWillRenderEvent.Unregister(lines, Count);
        host.Step(2);
        Assert.Equal(3, calls);
        // The helper component leaves the renderer together with its last action.
        Assert.Null(lines[1].GetComponent<OnWillRenderEvent>());
    }

    /// <summary>
    /// DispatchProxy.Create derives a class from this one at run time, so it must not be sealed. A
    /// call to anything but IsAfterBarrier throws, which shows at once when the service starts to
    /// depend on more of the app.
    /// </summary>
    public class AfterBarrier : DispatchProxy
    {
        protected override object? Invoke(MethodInfo? method, object?[]? arguments) =>
            method!.Name == nameof(ILorvaneApp.IsAfterBarrier) ? true : throw new NotSupportedException(method.Name);
    }

    private sealed class Sent : IInstrumentationAnalytics
    {
        public List<string> Events { get; } = [];

        public void SendMemoryAnalytic(string reason, string source, string subsource, int elapsedTime, MemoryUsage mu) => Events.Add($"memory {reason}");

        /// <summary>
        /// Source and median are kept for comparison; the recent rate and the subsource are left
        /// out of the text.
        /// </summary>
        public void SendFPSAnalytic(string reason, string source, string subSource, float medianFPS, float recentFPS) =>
            Events.Add($"frames {reason} {source} {medianFPS:0}");

        public void SendAndroidBrowserAnalytic(IReadOnlyDictionary<string, string>? browserNamesVersions)
        {
        }
    }
}
