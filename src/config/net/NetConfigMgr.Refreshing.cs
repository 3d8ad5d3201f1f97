/*
 * Asks the backend for the configuration and hands a good answer to Apply. RefreshConfiguration
 * starts DoRefreshConfiguration as a coroutine, which waits for an earlier update and for the
 * network, posts the identifiers and repeats after a bad token or a change of players. If it stops
 * before the status is READY, AskAgain starts another refresh after a growing pause. The
 * coroutines share Status, hasPendingRefresh and the handle of the pending request.
 */
using System.Collections;

namespace Jorn.V1_1.Networking;

public sealed partial class NetConfigMgr
{
    private const int CONFIG_VERSION = 5;

    // An invalid token or a change of players ends soon or not at all.
    private const int MostRepeats = 6;

    /// <summary>Identifiers by the names that the device and the backend have for them.</summary>
    private static readonly (string Key, string Name)[] idMap =
    [
        ("vendorId", "idfv"), ("idForAdvertising", "idfa"), ("installId", "install_id"), ("androidId", "android_id"), ("googleAdId", "googleAdId"),
        ("amazonAdId", "amazonAdId"),
    ];

    private static readonly (string Key, string Name)[] nonPiiIdMap = [("installId", "install_id")];

    private const float FirstPause = 2;
    private const float LongestPause = 60;

    private readonly IVexoAppInfo _appInfo;
    private readonly INativeInterface _platformProvider;
    private readonly IPrivacyFlowStatus _privacyFlowStatus;
    private readonly DeviceIdentifierBackup deviceIdentifierBackup;
    private PendingRequestHandler? _pendingNetworkRequestHandle;
    private string? lastUsedHashedUUID;
    private bool hasPendingRefresh;
    private bool isAskingAgain;
    private float pause = FirstPause;

    private static string HashedUUID => Locator.Inst.GetRequiredService<IAuthenticationService>().HashedUUID;

    public void RefreshConfiguration()
    {
        // One refresh that still waits is enough, since it collects the identifiers when it sends
        // its request.
        if (_alreadyDisposed || hasPendingRefresh)
            return;
        updateMgr.StartSequence(DoRefreshConfiguration()).onStoppedWithExceptionInfo += _ =>
        {
            if (Status == NetConfigsStatus.READY || _alreadyDisposed)
                return;
            Log.Error("Refresh Configuration Stopped! Something is wrong.");
            // Keeps a second stop from starting another timer while one is running.
            if (!isAskingAgain)
                updateMgr.StartSequence(AskAgain());
        };
    }

    /// <summary>The start waits for an answer, so one bad one may not be the last.</summary>
    private IEnumerator AskAgain()
    {
        isAskingAgain = true;
        // The pause doubles up to the limit: 2, 4, 8, 16, 32, 60. The flag is cleared before the
        // refresh, so a further failure can ask again.
        yield return pause;
        (isAskingAgain, pause) = (false, Math.Min(pause * 2, LongestPause));
        if (Status != NetConfigsStatus.READY)
            RefreshConfiguration();
    }

    public Dictionary<string, object?> CollectIdentifiers()
    {
        var isPastConsents = _privacyFlowStatus.IsPastPrivacyFlow;
        var system = _platformProvider.SystemInfo ?? [];
        // Before the consents, nonPiiIdMap lets just the install id through. Identifiers that the
        // device does not report are left out, and so is an empty hashedUUID.
        var identifiers = new Dictionary<string, object?>
        {
            ["config_version"] = CONFIG_VERSION,
            ["device_identifiers"] = (isPastConsents ? idMap : nonPiiIdMap).Where(id => system.ContainsKey(id.Key))
                .ToDictionary(static id => id.Name, id => (object?)system[id.Key]),
        };
        if (HashedUUID is { Length: > 0 } hashedUUID)
            identifiers["hashedUUID"] = hashedUUID;
        identifiers["app_version"] = _appInfo.AppVersion.ToString();
        identifiers["platform"] = "android";
        identifiers["device"] = (int)_platformProvider.PlatformInfo.DeviceType;
        // It names advertising ids and accounts, which are nobody's business before the consents.
        if (isPastConsents)
            identifiers["identifierBackup"] = deviceIdentifierBackup.ToDictionary();
        return identifiers;
    }

    /// <summary>
    /// The waiting coroutine gets a failed response and so does not wait forever. Without a pending
    /// request nothing happens.
    /// </summary>
    public void AbortPendingNetworkRequest()
    {
        _pendingNetworkRequestHandle?.Abort();
        _pendingNetworkRequestHandle = null;
    }

    private IEnumerator DoRefreshConfiguration()
    {
        // Clears the flag if the coroutine ends while still waiting; otherwise later calls of
        // RefreshConfiguration would return at once.
        var waiting = new RunAfterCurrentCoroutine(_ => hasPendingRefresh = false);
        yield return waiting;
        hasPendingRefresh = true;
        while (Status == NetConfigsStatus.UPDATING)
            yield return null;
        // Taken after the wait, so it is not UPDATING. An exception puts it back, or the next
        // refresh would wait in the loop above.
        var before = Status;
        Status = NetConfigsStatus.UPDATING;
        yield return new RunAfterCurrentCoroutine(exception =>
        {
            if (exception != null)
                Status = before;
        });
        while (!integratedNetwork.IsReady)
            yield return null;
        hasPendingRefresh = false;
        // From here on another refresh may wait and set the flag, which the end of this one must
        // not clear.
        waiting.Cancel();
        for (var repeats = 0; ; repeats++)
        {
            IEndpointResponse<Dictionary<string, object?>>? response = null;
            // Remembered before sending, so an answer that arrives after a change of players is
            // recognised and asked for anew.
            lastUsedHashedUUID = HashedUUID;
            MakeNetWorkRequest(answer => response = answer);
            while (response == null)
                yield return null;
            if (_alreadyDisposed)
            {
                Status = NetConfigsStatus.UNINITIALIZED;
                yield break;
            }
            if (repeats < MostRepeats && (HashedUUID != lastUsedHashedUUID || response.Exception?.Message == MultiDeviceMgr.INVALID_ACCESS_TOKEN))
            {
                // The shift comes after the subtraction, so the six pauses are 0, 1, 2, 4, 8 and
                // 16. The seventh answer is used or fails as it stands.
                yield return (float)(repeats == 0 ? 0 : 1 << repeats - 1);
                continue;
            }
            if (!response.Success)
            {
                GoOnWithoutAnswer();
                // Ends the coroutine with an exception, which restores the former status and leads
                // to the handler in RefreshConfiguration.
                throw new InvalidOperationException("RefreshConfiguration failed: ", response.Exception);
            }
            Apply(response.response);
            yield break;
        }
    }

    private void MakeNetWorkRequest(Action<IEndpointResponse<Dictionary<string, object?>>> handler)
    {
        // Held in a local as well, because the call may answer at once. The handle is then
        // dropped, as there is nothing left to abort.
        var pending = _pendingNetworkRequestHandle = new PendingRequestHandler(handler);
        integratedNetwork.Api<lorvane.index>().Post(CollectIdentifiers()).Call(pending.HandleResponse);
        if (pending.AlreadyCalledHandler)
            _pendingNetworkRequestHandle = null;
    }

    /// <summary>Passes on one response, be it the backend's or that nobody waits any more.</summary>
    private sealed class PendingRequestHandler(Action<IEndpointResponse<Dictionary<string, object?>>> handler)
    {
        public bool AlreadyCalledHandler { get; private set; }

        public void HandleResponse(IEndpointResponse<Dictionary<string, object?>> response)
        {
            // The first response wins, so a late answer after Abort, or an Abort after the answer,
            // has no effect.
            if (AlreadyCalledHandler)
                return;
            AlreadyCalledHandler = true;
            handler(response);
        }

        public void Abort() => HandleResponse(EndpointResponse<Dictionary<string, object?>>.Fail(new OperationCanceledException("aborted")));
    }
}
