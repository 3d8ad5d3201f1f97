/*
 * Reads charge and state of the battery from the system at each call, keeping nothing between
 * calls. Read picks the way for the platform: a Windows call whose bytes Understand translates, a
 * macOS estimate, or the Linux supply files. A level of -1 means that the charge is not known.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Each system tells in its own way; where it doesn't, the computer counts as plugged in.</summary>
internal static partial class Battery
{
    private const string Supplies = "/sys/class/power_supply";

    public static (float Level, BatteryStatus Status) Read()
    {
        try
        {
            return OperatingSystem.IsWindows() ? ReadWindows() : OperatingSystem.IsMacOS() ? ReadMac() : ReadSupplies();
        }
        catch (Exception exception) when (exception is DllNotFoundException or EntryPointNotFoundException or IOException or UnauthorizedAccessException)
        {
            // A missing library, function or readable file is treated as an unknown battery, so
            // callers need not catch these.
            return (-1, BatteryStatus.Unknown);
        }
    }

    /// <summary>What the bytes of Windows mean.</summary>
    internal static (float Level, BatteryStatus Status) Understand(PowerStatus power)
    {
        // Charging and none are bits of Flag, the others whole values. On mains, Percent 80
        // without the charging bit gives 0.8 and NotCharging; a Percent above 100 gives -1.
        const byte charging = 8, none = 128, online = 1, full = 100;
        if ((power.Flag & none) != 0)
            return (-1, BatteryStatus.Unknown);
        return (power.Percent <= full ? power.Percent / 100f : -1, power.Line switch
        {
            0 => BatteryStatus.Discharging,
            online when (power.Flag & charging) != 0 => BatteryStatus.Charging,
            online => power.Percent == full ? BatteryStatus.Full : BatteryStatus.NotCharging,
            _ => BatteryStatus.Unknown,
        });
    }

    /// <summary>
    /// Zero means that the call failed and the struct holds nothing to go by.
    /// </summary>
    private static (float Level, BatteryStatus Status) ReadWindows() =>
        GetSystemPowerStatus(out var power) != 0 ? Understand(power) : (-1, BatteryStatus.Unknown);

    /// <summary>The time that is left says whether the battery is in use, but not how full it is.</summary>
    private static (float Level, BatteryStatus Status) ReadMac()
    {
        // IOKit answers this on unlimited power; any other answer counts as discharging.
        const double unlimited = -2;
        return (-1, IOPSGetTimeRemainingEstimate() == unlimited ? BatteryStatus.Unknown : BatteryStatus.Discharging);
    }

    /// <summary>
    /// The first battery with a readable capacity decides, and others are not added in: "85" gives
    /// 0.85.
    /// </summary>
    private static (float Level, BatteryStatus Status) ReadSupplies()
    {
        if (!Directory.Exists(Supplies))
            return (-1, BatteryStatus.Unknown);
        foreach (var supply in Directory.GetDirectories(Supplies, "BAT*"))
            if (int.TryParse(SystemFacts.FirstLine(Path.Combine(supply, "capacity")), out var percent))
                return (percent / 100f, SystemFacts.FirstLine(Path.Combine(supply, "status")) switch
                {
                    "Charging" => BatteryStatus.Charging,
                    "Discharging" => BatteryStatus.Discharging,
                    "Not charging" => BatteryStatus.NotCharging,
                    "Full" => BatteryStatus.Full,
                    _ => BatteryStatus.Unknown,
                });
        return (-1, BatteryStatus.Unknown);
    }

    [LibraryImport("kernel32.dll")]
    private static partial int GetSystemPowerStatus(out PowerStatus power);

    [LibraryImport("/System/Library/Frameworks/IOKit.framework/IOKit")]
    private static partial double IOPSGetTimeRemainingEstimate();

    /// <summary>
    /// Windows fills these 12 bytes by position, so order and sizes must stay, even for fields that
    /// nothing here reads.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    internal struct PowerStatus
    {
        public byte Line;
        public byte Flag;
        public byte Percent;
        public byte Saver;
        public int Left;
        public int Whole;
    }
}
