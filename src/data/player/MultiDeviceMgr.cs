/// <summary>Ends the game on this device when the account is in use on another.</summary>
[NotBuilt]
public static partial class MultiDeviceMgr
{
    public const string INVALID_ACCESS_TOKEN = "lmkuqhp_nxvrwqo_tgypgv_jkvsz";

    public static bool BLOCK_ENABLED = true;
    public static bool DARK_LAUNCH_ENABLED;
    public static bool EXIT_DIALOG_TRIGGERED;

    public static void OnRestartApp()
    {
    }

    public interface IMultiDeviceManagerFilter
    {
        bool FirstSyncComplete { get; set; }

        event Action ClearAndShowExitDialog;
    }
}
