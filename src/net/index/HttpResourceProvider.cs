/*
 * Posts the wanted resources to the index addresses and returns the JSON text of each by name.
 * GetResources leaves the asking to MakeRequestWithRetries, which goes round the addresses until
 * Post brings a non-empty answer, and parses only then. Post turns exceptions into a problem text,
 * so the loop decides by a value. Each wait goes through Pause, where quitting ends the loop.
 */
using Halcyra.Utils.Json;

namespace Halcyra.IndexService;

/// <summary>Asks the index services in turn until one answers. It gives up only when the program ends.</summary>
public sealed class HttpResourceProvider(IDataProvider dataProvider, INetwork network) : IResourceProvider
{
    private const string Path = "/rest/v2/index";
    private const string ClientVersion = "1.21.12";
    private const int AttemptsBeforeLoggingError = 3;
    private const int AttemptsPerIndex = 5;
    private const int MostDoublings = 8;

    public async Task<IReadOnlyDictionary<string, string>> GetResources(ResourceRequest[] requests)
    {
        var answer = await MakeRequestWithRetries(Validation.CheckNotNull(requests, nameof(requests)));
        // This comes after the retry loop, so an answer that is not a JSON object throws at once
        // and is not asked for again.
        if (!JsonText.TryParse(answer, out var parsed) || parsed is not Dictionary<string, object?> resources)
            throw new InvalidDataException("Invalid Response");
        return resources.ToDictionary(static pair => pair.Key, static pair => JsonText.Write(pair.Value));
    }

    private static void Write(string line, bool isError)
    {
        if (isError)
            Log.Error(line);
        else
            Log.Warning(line);
    }

    private async Task<string> MakeRequestWithRetries(ResourceRequest[] requests)
    {
        var body = Body(requests);
        var query = "?resources=" + string.Join(',', requests.Select(static request => Uri.EscapeDataString(request.Name)));
        var toldOf = new HashSet<Uri>();
        for (var attempts = 0; ;)
        {
            // Read anew each round, so a changed address takes effect in the next one, while body
            // and query stay as first built.
            var uris = dataProvider.IndexUris.Select(uri => new Uri(uri, Path + query)).ToArray();
            foreach (var uri in uris)
            {
                if (uri != uris[0])
                    Log.Warning($"Trying fallback entrypoints: uri={uri}");
                for (var attempt = 0; attempt < AttemptsPerIndex; attempt++)
                {
                    attempts++;
                    var (answer, problem) = await Post(uri, body);
                    if (problem == null)
                    {
                        // The third failure in a row is the first logged as an error, so a
                        // recovery is an error line exactly when such a line went before.
                        if (attempts > 1)
                            Write($"Recovered retrieving entrypoints after retries: uri={uri}", attempts > AttemptsBeforeLoggingError);
                        return answer!;
                    }
                    // Add runs only from the third failure on, so an address is marked just when
                    // its error is logged. With two addresses, attempts 3 and 6 give errors and
                    // the other failures warnings.
                    Write($"Error retrieving entrypoints, will retry: uri={uri}, {problem}", attempts >= AttemptsBeforeLoggingError && toldOf.Add(uri));
                    // The pause doubles from 1 second after the first failure to 256 after the
                    // ninth, and stays there.
                    await Pause(1 << Math.Clamp(attempts - 1, 0, MostDoublings));
                }
            }
            // Without addresses the loop above never waits; this pause keeps the outer one from
            // spinning and still notices quitting.
            if (uris.Length == 0)
                await Pause(1);
        }
    }

    private static async Task Pause(int seconds)
    {
        await Turns.Wait(seconds, static () => QuitDetector.IsQuitting);
        if (QuitDetector.IsQuitting)
            throw new TaskCanceledException();
    }

    private async Task<(string? Answer, string? Problem)> Post(Uri uri, string body)
    {
        try
        {
            var response = await network.MakeRequest(JsonRequest.Post(uri, body, default));
            return string.IsNullOrEmpty(response.Result) ? (null, "response=null") : (response.Result, null);
        }
        catch (Exception error)
        {
            return (null, $"error={error.Message}");
        }
    }

    /// <summary>
    /// The metadata is copied, so the provider's own dictionary does not gain the version entry.
    /// Two requests that share a name and both have parameters make ToDictionary throw.
    /// </summary>
    private string Body(ResourceRequest[] requests) => JsonText.Write(new Dictionary<string, object?>
    {
        ["appIdentity"] = new Dictionary<string, object?>
        {
            ["app_id"] = dataProvider.AppId,
            ["app_version"] = dataProvider.AppVersion,
            ["platform"] = PlatformUtil.GetPlatform(),
            ["install_id"] = dataProvider.InstallId,
        },
        ["metadata"] = new Dictionary<string, object?>(dataProvider.MetaData ?? new Dictionary<string, object?>()) { ["indexManagerVersion"] = ClientVersion },
        ["resourceParams"] = requests.Where(static request => !string.IsNullOrEmpty(request.ParametersJson))
            .ToDictionary(static request => request.Name, static request => JsonText.Parse(request.ParametersJson!)),
    });
}
