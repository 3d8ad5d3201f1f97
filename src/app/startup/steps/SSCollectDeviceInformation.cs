/*
 * Sends processor, graphics, memory and screen data as one event, then sets a preference that
 * makes later starts skip the step.
 */
using System.Globalization;

/// <summary>Reports the device once for each installation, even if that fails.</summary>
public sealed class SSCollectDeviceInformation : InstantStep
{
    private const string DoneKey = "cdi_CollectDeviceInfo_done3";

    protected override void Run()
    {
        if (Preferences.GetInt(DoneKey) != 0)
            return;
        try
        {
            UIAnalyticHelper.SendLegacyUIEvent("device_info", Device.ProcessorName, Device.GraphicsName, Text(Device.ProcessorCount),
                Text(Device.Dpi), Device.MemorySize, Device.GraphicsMemorySize, Text(Screen.Height), Text(Screen.Width), Text(DeviceInfo.DPI));
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
        // Stands after the catch on purpose: inside the try, a failing report would be repeated at
        // each start.
        Preferences.SetInt(DoneKey, 1);
    }

    /// <summary>
    /// The invariant culture keeps the decimal point, so 420.5 does not become "420,5" on a German
    /// device.
    /// </summary>
    private static string Text(IFormattable value) => value.ToString(null, CultureInfo.InvariantCulture);
}
