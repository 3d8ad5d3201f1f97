/*
 * Fetches the data sharing consent over HTTP in an engine coroutine and passes a clear true or
 * false to the caller's callback. RefreshDataSharingConsent checks the preconditions and builds
 * the address, Request sends it and waits, and Process sorts the answer. Anything but a boolean
 * ends in a warning, and the callback is not called.
 */
using System.Collections;
using Halcyra.Utils.Json;

namespace Brontal;

/// <summary>Asks the maker's privacy service for the player's consent. It is asked once at a time, and a failure changes nothing.</summary>
public sealed class PrivacyBackendApi(IEngineFacade engineFacade, IBrontalWebRequestFactory requests, UserIdProvider userId)
{
    private const string Invalid = "Invalid response for Third Party Sharing Consent flag.";

    private bool isRunning;

    /// <summary>With places for the game's key and for the player's id.</summary>
    public string DataSharingConsentUrl { get; set; } = $"{CommonConfig.GetConfig()?.PrivacyHost}/v1/apps/{{0}}/user/{{1}}/data_sharing_consent";

    public void RefreshDataSharingConsent(Action<bool> tell)
    {
        // With a request under way, no player id or no config, the call does nothing and the
        // callback never runs. Key and id are escaped so that each stays one path segment: a
        // player "a/b" is asked for as "a%2Fb".
        if (!isRunning && userId.UserId is { Length: > 0 } player && CommonConfig.GetConfig() is { } config)
            engineFacade.StartRoutine(Request(string.Format(DataSharingConsentUrl, Uri.EscapeDataString(config.ApiKey), Uri.EscapeDataString(player)), tell));
    }

    private static void Process(BrontalWebRequest request, Action<bool> tell)
    {
        if (request.HasError)
            ZBLogger.LogWarning($"Failed to download Third Party Sharing Consent flag for current user. {request.Error}");
        else if (bool.TryParse(request.Text, out var isGranted))
            tell(isGranted);
        else
            Complain(request.Text);
    }

    private static void Complain(string answer)
    {
        try
        {
            // An answer {"error":"x"} adds " x" to the warning; JSON that isn't an object, or has
            // no such entry, leaves the plain text.
            var error = (JsonText.Parse(answer) as IDictionary<string, object?>)?.TryGetValue("error", out var text) == true ? $" {text}" : "";
            ZBLogger.LogWarning(Invalid + error);
        }
        catch (System.Text.Json.JsonException exception)
        {
            ZBLogger.LogWarning($"Can't parse JSON response for Third Party Sharing Consent flag. {exception.Message}");
        }
    }

    private IEnumerator Request(string url, Action<bool> tell)
    {
        isRunning = true;
        try
        {
            using var request = requests.GetWebRequest(url);
            yield return request.SendWebRequest();
            // The answer is read here, before the using disposes the request.
            Process(request, tell);
        }
        finally
        {
            // Runs also when sending or the callback throws; otherwise the flag would stay set and
            // block every later refresh.
            isRunning = false;
        }
    }
}
