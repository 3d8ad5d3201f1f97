namespace Tests.Framework;

public sealed class PlatformGuardTests : IDisposable
{
    private readonly HeadlessWindow window = new();
    private readonly GameHost host;

    public PlatformGuardTests() => host = new GameHost(null, window);

    public void Dispose() => host.Dispose();

    [Fact]
    public void Frames_become_fewer_while_nothing_happens()
    {
        var owner = new GameObject("battery");
        owner.SetActive(false);
        owner.AddComponent<BatteryOptimizer>().levels =
        [
            new() { targetFrameRate = 60, maxIdleSeconds = 10 },
            new() { targetFrameRate = 30, maxIdleSeconds = 60 },
            new() { targetFrameRate = 15, maxIdleSeconds = float.MaxValue },
        ];
        owner.SetActive(true);
        AssertRateAfter(9, 60);
        AssertRateAfter(2, 30);
        AssertRateAfter(50, 15);
        window.Next(static input => input.Buttons[0] = true);
        window.Next(static input => input.Buttons[0] = false);
        AssertRateAfter(1, 60);
        BatteryOptimizer.WakeUp(5);
        AssertRateAfter(14, 60);
        Assert.True(BatteryOptimizer.HasBeenIdleFor(5, false));
        AssertRateAfter(2, 30);
    }

    private void AssertRateAfter(int seconds, int expected)
    {
        host.Step(seconds * 10);
        Assert.Equal(expected, Clock.TargetFrameRate);
    }
}
