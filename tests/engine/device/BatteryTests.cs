/*
 * Turns raw power bytes into level and status without needing a laptop: a percent of 80 becomes
 * 0.8, while 255 gives a level of -1 and Unknown, not 2.55.
 */
namespace Tests.Devices;

public class BatteryTests
{
    [Theory]
    [InlineData(0, 1, 80, 0.8f, BatteryStatus.Discharging)]
    [InlineData(1, 9, 80, 0.8f, BatteryStatus.Charging)]
    [InlineData(1, 1, 100, 1, BatteryStatus.Full)]
    [InlineData(1, 128, 255, -1, BatteryStatus.Unknown)]
    [InlineData(255, 255, 255, -1, BatteryStatus.Unknown)]
    public void The_bytes_of_Windows_tell_whether_a_laptop_runs_on_its_battery(byte line, byte flag, byte percent, float level, BatteryStatus status) =>
        Assert.Equal((level, status), Battery.Understand(new Battery.PowerStatus { Line = line, Flag = flag, Percent = percent }));
}
