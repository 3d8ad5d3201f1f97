/*
 * Watches the backend's answers for the sign that another device has taken over the account. The
 * network layer asks the filter before a request and shows it each response; the filter notes the
 * times of both. When the sign comes before the first sync, the request's handler hears a failure;
 * afterwards the filter raises its event, and ClearDataAndShowExitDialog reports the loss, removes
 * the local data and leaves only the exit dialog. The state is static and is cleared by the reset
 * registered in the static constructor.
 */
using System.Net;

/// <summary>Ends the game on this device when the account is in use on another.</summary>
public static class MultiDeviceMgr
{
    /// <summary>What the backend answers to a token that another device has replaced.</summary>
    public const string INVALID_ACCESS_TOKEN = "lmkuqhp_nxvrwqo_tgypgv_jkvsz";

    private const string AccessTokenHeader = "X-VEXO-LorvaneAccessToken";

    /// <summary>
    /// When off, neither the block on requests nor the check of the token header takes place.
    /// </summary>
    public static bool BLOCK_ENABLED = true;

    /// <summary>Only looks on.</summary>
    public static bool DARK_LAUNCH_ENABLED;
    public static bool EXIT_DIALOG_TRIGGERED;

    /// <summary>
    /// Both times are in UTC and serve to tell how long the device had gone without a successful
    /// answer.
    /// </summary>
    public static DateTime lastServerCall;
    public static DateTime lastServerResponseSuccess;

    private static bool postLoginDataClearTriggered;
    private static bool loginDataClearTriggered;
    private static IMultiDeviceManagerFilter? filter;

    // A host that starts is a new run of the program.
    static MultiDeviceMgr() => FrameSystems.AddReset(static () =>
    {
        // Dropping the filter makes the next use build a fresh one, with FirstSyncComplete false
        // again.
        filter = null;
        EXIT_DIALOG_TRIGGERED = postLoginDataClearTriggered = loginDataClearTriggered = false;
    });

    public interface IMultiDeviceManagerFilter
    {
        bool FirstSyncComplete { get; set; }

        event Action ClearAndShowExitDialog;
    }

    public static IMultiDeviceManagerFilter Filter
    {
        get
        {
            // Built on first use and subscribed in the same step, so each filter has this handler
            // once.
            if (filter == null)
            {
                filter = new MultiDeviceManagerFilter();
                filter.ClearAndShowExitDialog += ClearDataAndShowExitDialog;
            }
            return filter;
        }
    }

    /// <summary>From here on nothing reaches the backend, and the only way out is the dialog's.</summary>
    public static void ClearDataAndShowExitDialog()
    {
        // Comes before the data is removed, because the event reads the pending coins and wilds.
        SendClearDataAnalytic(false);
        if (DARK_LAUNCH_ENABLED)
            return;
        // Set ahead of the clean-up, so that requests started by the steps below are already
        // refused while blocking is enabled.
        EXIT_DIALOG_TRIGGERED = true;
        PlayerData.GetPlayerData().PauseCoinAnim();
        PlayerNetwork.Inst.RemoveLocalData();
        Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert("account_error", "account_error_msg", "exit_game", QuitGame.Quit,
            DialogType.USER_INITIATED_ALERT);
    }

    /// <summary>Tells what the player loses on this device, once for each way it comes about.</summary>
    public static void SendClearDataAnalytic(bool isLogin)
    {
        // A reference to the flag, not a copy: setting isSent marks the chosen way as reported,
        // while the other can still report once.
        ref var isSent = ref isLogin ? ref loginDataClearTriggered : ref postLoginDataClearTriggered;
        if (isSent)
            return;
        isSent = true;
        var player = PlayerData.GetPlayerData();
        var wilds = StoreInventory.Inst.wildCount;
        // For example, a last call at 30.0 seconds and a last success at 10.9 give 19, as the
        // fraction is cut off. At login the figure is 0.
        var seconds = isLogin ? 0 : (long)(lastServerCall - lastServerResponseSuccess).TotalSeconds;
        // The coins are narrowed to int; a sum beyond its range wraps around instead of throwing.
        UIAnalyticHelper.SendLegacyUIEvent("multi_device", isLogin ? "login" : "post_login", $"{seconds}", "", "",
            unchecked((int)player.clientCoinsPending + (int)player.serverCoinsPending), wilds.clientPending + wilds.serverPending);
    }

    /// <summary>Requests stay blocked once the exit dialog was there.</summary>
    public static void OnRestartApp()
    {
        postLoginDataClearTriggered = loginDataClearTriggered = false;
        PlayerData.GetPlayerData().ResetLorvaneAccessToken();
    }

    public sealed class MultiDeviceManagerFilter : IMultiDeviceManagerFilter, IHalcyraNetworkRequestFilter
    {
        public event Action? ClearAndShowExitDialog;

        public bool FirstSyncComplete { get; set; }

        public bool ShouldBlockRequests()
        {
            if (BLOCK_ENABLED && EXIT_DIALOG_TRIGGERED)
                return true;
            // Reached only by requests that are let through, so a blocked one does not move the
            // time.
            lastServerCall = DateTime.UtcNow;
            return false;
        }

        /// <summary>
        /// True means that the response has been dealt with here and must not go on to the caller.
        /// A missing header, or one with another value, lets it pass.
        /// </summary>
        public bool TryFilterResponse<T>(IEndpointResponse<T> response, Action<IEndpointResponse<T>>? handler)
        {
            Validation.CheckNotNull(response, nameof(response));
            if (BLOCK_ENABLED && response.ResponseHeaders.GetValueOrDefault(AccessTokenHeader) == INVALID_ACCESS_TOKEN)
            {
                if (!FirstSyncComplete)
                {
                    // During login the caller still waits for an answer, so it gets a 401 failure
                    // with the token as its message instead of the exit dialog. After the first
                    // sync the handler is not called; the dialog takes over.
                    handler?.Invoke(EndpointResponse<T>.Fail(new Exception(INVALID_ACCESS_TOKEN), INVALID_ACCESS_TOKEN, response.ResponseHeaders,
                        HttpStatusCode.Unauthorized, response.ResponseTimeMilliseconds, response.DataTransferTimeMilliseconds,
                        response.TotalRequestTimeMilliseconds));
                    return true;
                }
                ClearAndShowExitDialog?.Invoke();
                // In a dark launch the event has only sent analytics, so the response goes on as
                // usual and may count as a success below.
                if (!DARK_LAUNCH_ENABLED)
                    return true;
            }
            if (response.Success)
                lastServerResponseSuccess = DateTime.UtcNow;
            return false;
        }
    }
}
