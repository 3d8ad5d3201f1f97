public sealed partial class PlayerNetwork
{
    public interface IGetRequest
    {
        Task<GetRequest.Result> Get(string? hashedUUID, string? legacyFacebookId);
    }

    /// <summary>
    /// Thrown by Get when Dispose came before the call or while the answer was awaited, so that a
    /// caller can tell an abandoned request from a failed one.
    /// </summary>
    public sealed class RequestCancelledException : Exception;

    public sealed class RequestErrorException(string message) : Exception(message);

    /// <summary>
    /// Here the call went through, but the player that came back carries an error text.
    /// RequestErrorException means that the call itself failed.
    /// </summary>
    public sealed class PlayerErrorException(string message) : Exception(message);

    /// <summary>Asks the backend for the player, by all that is known of them.</summary>
    public sealed class GetRequest(IIntegratedNetwork network, INativeInterface native, IVexoAppInfo appInfo, ICurrentTimeService clock,
        IPermanentStorage permanentStorage, IPrivacyFlowStatus privacyFlowStatus) : IGetRequest, IDisposable
    {
        private static readonly string[] SYSTEM_INFO_PROPERTIES = ["androidId", "googleAdId", "amazonAdId"];

        private bool isDestroyed;

        public enum EStatus
        {
            SUCCESS,
            NO_USER_FOUND,
            INVALID_ACCESS_TOKEN,
        }

        /// <summary>The identifiers of the device by their names on the wire; null without system information.</summary>
        public static Dictionary<string, string>? CollectIdentifiers(INativeInterface? native)
        {
            // The pattern fails for a missing interface as well as for missing system information,
            // and the event tells which of the two it was.
            if (native?.SystemInfo is not { } info)
            {
                UIAnalyticHelper.SendLegacyUIEvent("device_id_error", "append_android_identifiers", native == null ? "nativeplugin_null" : "systeminfo_null");
                return null;
            }
            // Only properties that hold a string pass the filter, so the cast cannot fail. With
            // nothing but googleAdId set to "g1", the result is googleAdId=g1 and platform=google.
            var identifiers = SYSTEM_INFO_PROPERTIES.Where(name => info.GetValueOrDefault(name) is string).ToDictionary(static name => name, name => (string)info[name]);
            identifiers.Add("platform", "google");
            return identifiers;
        }

        public async Task<Result> Get(string? hashedUUID, string? legacyFacebookId)
        {
            ThrowIfDestroyed();
            var deviceId = permanentStorage.Get(DEVICE_ID_KEY);
            // Before the consents, the id that the backend itself gave has to do.
            var identifiers = privacyFlowStatus.IsPastPrivacyFlow ? CollectIdentifiers(native) : null;
            // This text ends up in exception messages only, so ids are cut to four characters:
            // "abcdef" becomes "abcd…", while an id of four or fewer stays whole.
            var description = $"GET: player/v2, appVersion={appInfo.AppVersion}, hashedUUID={Shortened(hashedUUID)}, facebookId={Shortened(legacyFacebookId)}, "
                + string.Join(", ", [$"deviceId={Shortened(deviceId)}", .. (identifiers ?? []).Select(static one => $"{one.Key}={Shortened(one.Value)}")]);
            // Turns the callback of Call into something that can be awaited. SetResult takes a
            // single answer and would throw on a second one.
            var answer = new TaskCompletionSource<IEndpointResponse<PlayerModel[]>>();
            // The device's own time goes along only while the clock is not yet synchronised;
            // afterwards null is sent.
            network.Api<lorvane.player.v2>().Get(appInfo.AppVersion, hashedUUID, legacyFacebookId, deviceId, identifiers, clock.IsSynched ? null : clock.Now)
                .Call(answer.SetResult, RetryPolicy.ZOZ_NOTIMEOUT_3_RETRIES);
            var response = await answer.Task;
            // Dispose does not stop a call under way, so the flag is checked again and a late
            // answer is dropped before anyone reads it.
            ThrowIfDestroyed();
            // A missing or empty array gives null here, which Read turns into NO_USER_FOUND rather
            // than an error.
            if (response.Success)
                return Read(response.response?.FirstOrDefault(), description);
            // A rejected token is a result that the caller can act on; other failures are thrown.
            return response.Exception!.Message == MultiDeviceMgr.INVALID_ACCESS_TOKEN
                ? new Result(EStatus.INVALID_ACCESS_TOKEN)
                : throw new RequestErrorException($"http error failed to get player data with url: {description} response.error: {response.Exception}");
        }

        public void Dispose() => isDestroyed = true;

        private static Result Read(PlayerModel? player, string description)
        {
            if (player == null)
                return new Result(EStatus.NO_USER_FOUND);
            return string.IsNullOrEmpty(player.error)
                ? new Result(EStatus.SUCCESS, player)
                : throw new PlayerErrorException($"{description} {player.error}");
        }

        private void ThrowIfDestroyed()
        {
            if (isDestroyed)
                throw new RequestCancelledException();
        }

        public sealed record Result(EStatus Status, PlayerModel? PlayerModel = null);
    }
}
