/*
 * Checks that the clock service becomes ready and reports it just once, whether or not the server
 * can be reached.
 */
using Server;

namespace Tests.Net;

public sealed class ClockTests : IDisposable
{
    private readonly NetworkFixture network = new();

    public void Dispose() => network.Dispose();

    /// <summary>It asks four times, and the client tries three times for each; then the device's time has to do.</summary>
    [Theory]
    [InlineData(0, 1, true)]
    [InlineData(9, 10, true)]
    [InlineData(99, 12, false)]
    public void The_clock_is_ready_with_or_without_the_server(int failures, int requests, bool synched)
    {
        GameContent.Open();
        DeploymentSettings.Inst.serverPublicKey = network.PublicKey;
        network.Client.Initialize();
        // Each request uses up one failure. With 9 the tenth request succeeds; with 99 all 4 × 3 =
        // 12 are refused and the clock is ready without being synched.
        network.Weather = _ => failures-- > 0 ? Trouble.NoConnection : null;
        var clock = new CurrentTimeService(
            new CurrentTimeRequestFactory(network.Client, new FlowTrackerService(), new Jorn.V1_1.Networking.VexoApplicationConfigNetConfig(),
                Neutral.Of<ILorvaneAnalyticsV2Service>()),
            new RealTime.RealTimeService());
        var told = 0;
        // Subscribed before the first step, so no report can be missed.
        clock.OnReady += () => told++;
        Assert.False(clock.IsReady);
        network.StepUntil(() => clock.IsReady);
        Assert.Equal((requests, synched, 1), (network.Sent.Count, clock.IsSynched, told));
    }
}
