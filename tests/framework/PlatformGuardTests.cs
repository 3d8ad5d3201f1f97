/*
 * Checks two guards: the frame rate that falls while the player is idle, and the alert for a full
 * disk. Both run on a GameHost with a headless window, through which input is faked, and a proxy
 * that stands in for the dialog manager. The proxy decides whether a dialog has a place to appear
 * and counts the alerts.
 */
using System.Reflection;

namespace Tests.Framework;

public sealed class PlatformGuardTests : IDisposable
{
    private readonly HeadlessWindow window = new();
    private readonly GameHost host;
    private readonly IGenericDialogManager dialogs = DispatchProxy.Create<IGenericDialogManager, Dialogs>();

    public PlatformGuardTests() => host = new GameHost(services => services.AddFactory(_ => dialogs), window);

    public void Dispose() => host.Dispose();

    [Fact]
    public void Frames_become_fewer_while_nothing_happens()
    {
        var owner = new GameObject("battery");
        // The object stays inactive until its levels are set, so the optimizer doesn't wake
        // without them.
        owner.SetActive(false);
        owner.AddComponent<BatteryOptimizer>().levels =
        [
            new() { targetFrameRate = 60, maxIdleSeconds = 10 },
            new() { targetFrameRate = 30, maxIdleSeconds = 60 },
            new() { targetFrameRate = 15, maxIdleSeconds = float.MaxValue },
        ];
        owner.SetActive(true);
        // The game begins again, and the optimizer stays.
        Locator.TearDown();
        // Idle time adds up across these calls: 9 s is within the first level, 11 s is past its
        // 10, and 61 s is past the second level's 60.
        AssertRateAfter(9, 60);
        AssertRateAfter(2, 30);
        AssertRateAfter(50, 15);
        window.Next(static input => input.Buttons[0] = true);
        window.Next(static input => input.Buttons[0] = false);
        AssertRateAfter(1, 60);
        // The 5 s come on top of the first level's 10: after 14 s the rate is still 60, after 16 s
        // it is 30.
        BatteryOptimizer.WakeUp(5);
        AssertRateAfter(14, 60);
        Assert.True(BatteryOptimizer.HasBeenIdleFor(5, false));
        AssertRateAfter(2, 30);
        // Switched off, the optimizer hands the pace back to the display; switched on, it takes
        // over again.
        BatteryOptimizer.FEATURE_ENABLED = false;
        Assert.True(Clock.FollowsDisplay);
        BatteryOptimizer.FEATURE_ENABLED = true;
        AssertRateAfter(11, 30);
        Assert.False(Clock.FollowsDisplay);
    }

    /// <summary>
    /// A full disk is known by its text, whatever the case, or by its error code when the text is
    /// in another language.
    /// </summary>
    [Theory]
    [InlineData("Disk FULL", 0, 1)]
    [InlineData("Es ist nicht genug Platz", unchecked((int)0x80070070), 1)]
    [InlineData("Access denied", 13, 0)]
    public void A_full_disk_is_told_once_and_only_when_there_is_a_place_for_it(string message, int code, int expected)
    {
        var shown = (Dialogs)dialogs;
        Assert.NotNull(UpdateMgr.Inst);
        var worker = new Thread(() =>
        {
            OutOfDiskSpace.ShowErrorIfFullDisk(new IOException(message, code));
            OutOfDiskSpace.ShowErrorIfFullDisk(new IOException(message, code));
        });
        worker.Start();
        worker.Join();
        // With no view for a dialog the report is kept, not lost; it is shown once HasView turns
        // true. The two reports still make one alert.
        host.Step(5);
        Assert.Equal(0, shown.Alerts);
        shown.HasView = true;
        host.Step(15);
        Assert.Equal(expected, shown.Alerts);
    }

    private void AssertRateAfter(int seconds, int expected)
    {
        // Ten frames stand for one second.
        host.Step(seconds * 10);
        Assert.Equal(expected, Clock.TargetFrameRate);
    }

    /// <summary>
    /// DispatchProxy derives a class from this one at run time, so it must not be sealed and needs
    /// a parameterless constructor.
    /// </summary>
    public class Dialogs : DispatchProxy
    {
        public bool HasView { get; set; }

        public int Alerts { get; private set; }

        /// <summary>
        /// Calls to the interface end up here. Those other than Alert are answered with a bool, so
        /// a member that returns another type would fail in its cast.
        /// </summary>
        protected override object? Invoke(MethodInfo? method, object?[]? arguments)
        {
            if (method!.Name != nameof(IGenericDialogManager.Alert))
                return HasView;
            Alerts++;
            return null;
        }
    }
}
