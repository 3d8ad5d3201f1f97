using System.Globalization;
using Halcyra.Utils.Events;
using Halcyra.Utils.Json;

/// <summary>Sends prepared requests with the game's headers, as often as their policy allows.</summary>
public sealed partial class HalcyraNetworkEndpointHandler : INetworkEndpointHandler, IDisposable
{
    private static readonly string UserAgent = $"EnginePlayer/{typeof(Host).Assembly.GetName().Version} (gzip)";

    private readonly INetwork network;
    private readonly Uri baseUri;
    private readonly DefaultAccessTokenProvider accessTokenProvider;
    private readonly IHalcyraNetworkRequestFilter? filter;
    private bool isInitialized;
    private bool isDisposed;

    public HalcyraNetworkEndpointHandler(INetwork network, Uri baseUri, IPlayerData playerData, IHalcyraNetworkRequestFilter? filter)
    {
        this.network = network;
        this.baseUri = baseUri.AbsoluteUri.EndsWith('/') ? baseUri : new Uri(baseUri.AbsoluteUri + "/");
        accessTokenProvider = new DefaultAccessTokenProvider(playerData);
        this.filter = filter;
    }

    public bool IsReady => isInitialized;

    private bool IsOver => isDisposed || QuitDetector.IsQuitting;

    public void Initialize() => isInitialized = true;

    public void Dispose() => isDisposed = true;

    public void RegisterImporter<TJson, TValue>(Func<TJson, TValue> importer) => JsonText.RegisterImporter(importer);

    public void NetworkRequest<T>(RequestMethod requestMethod, string url, object? body, Action<IEndpointResponse<T>>? handler,
        RetryPolicy retryPolicy, DateTime? debugTime, RequestOptions requestOptions)
    {
        if (isDisposed)
            Log.Error("Trying to make a network request on disposed object");
        else
            _ = Request(requestMethod, url, body, handler, retryPolicy, debugTime, requestOptions);
    }

    internal static string LangId()
    {
        try
        {
            return PlayerData.GetPlayerData()?.languageSelectionPlayerData?.CurrentLanguageCode ?? "";
        }
        catch (Exception exception)
        {
            HOKU.Error("LangId", HOKU.Topic.ZOZ, exception);
            return "";
        }
    }

    private async Task Request<T>(RequestMethod method, string url, object? body, Action<IEndpointResponse<T>>? handler, RetryPolicy retryPolicy,
        DateTime? debugTime, RequestOptions options)
    {
        while (!isInitialized || filter?.ShouldBlockRequests() == true)
        {
            await Turns.Next();
            if (IsOver)
                return;
        }
        IEndpointResponse<T> response;
        try
        {
            var uri = new Uri(url.StartsWith("http", StringComparison.Ordinal) ? url : baseUri.AbsoluteUri + url);
            var text = body switch
            {
                null or string => (string?)body,
                Task<string> writing => await writing,
                _ => JsonText.Write(body),
            };
            var exchange = new Exchange(uri, method.ToString(), text, debugTime, options);
            var answer = WithRetries<T>(exchange, retryPolicy.IsInitialized ? retryPolicy : RetryPolicy.ZOZ_DEFAULT);
            // However fast it fails, no handler is called from inside the caller's own call.
            if (answer.IsCompleted)
                await Turns.Next();
            response = await answer;
            if (isDisposed || filter?.TryFilterResponse(response, Answer) == true)
                return;
        }
        catch (Exception error)
        {
            response = EndpointResponse<T>.Fail(error);
        }
        Answer(response);

        void Answer(IEndpointResponse<T> result)
        {
            if (!isDisposed)
                EventHelpers.FireEvent(handler, result);
        }
    }

    private async Task<IEndpointResponse<T>> WithRetries<T>(Exchange exchange, RetryPolicy policy)
    {
        for (var failures = 0; ;)
        {
            try
            {
                return await Send<T>(exchange, policy.GetTimeoutInMilliSecs(failures));
            }
            catch (Exception) when (policy.CanRetry(++failures))
            {
            }
            await Turns.Wait(policy.GetRetryDelayInMilliSecs(failures) / 1000.0, () => IsOver);
            if (IsOver)
                throw new OperationCanceledException("object disposed");
        }
    }

    private async Task<IEndpointResponse<T>> Send<T>(Exchange exchange, int timeout)
    {
        var options = new RequestParams
        {
            Headers = HeadersFor(exchange),
            TimeoutInMilliSecs = timeout,
            SendGZipCompressed = exchange.Options.HasFlag(RequestOptions.CompressPayload),
        };
        try
        {
            var answer = await network.MakeRequest(new JsonRequest(exchange.Uri, exchange.Method, exchange.Body, options));
            return new ResponseAdapter<T>(answer.Result, answer.Data);
        }
        catch (NetworkException error) when (error.Response != null && exchange.Options.HasFlag(RequestOptions.UseWebExceptionResponse))
        {
            return new ResponseAdapter<T>(System.Text.Encoding.UTF8.GetString(error.Response.Result), error.Response.Data);
        }
    }

    /// <summary>They are made anew for each try, since the player's token may have changed.</summary>
    private Dictionary<string, string> HeadersFor(Exchange exchange)
    {
        var headers = new Dictionary<string, string> { ["User-Agent"] = UserAgent };
        // Other hosts must not learn the player's token.
        if (Uri.Compare(exchange.Uri, baseUri, UriComponents.SchemeAndServer, UriFormat.Unescaped, StringComparison.OrdinalIgnoreCase) == 0)
        {
            headers["X-VEXO-LorvaneAccessToken"] = accessTokenProvider.GetAccessTokenInfo();
            // By it the backend knows a request whose answer was lost.
            if (exchange.Method == nameof(RequestMethod.POST))
                headers["X-VEXO-RequestId"] = exchange.Id;
        }
        if (exchange.DebugTime is { } time)
            headers["X-VEXO-DebugTimeInTicks"] = time.Ticks.ToString(CultureInfo.InvariantCulture);
        headers["X-VEXO-LangId"] = LangId();
        return headers;
    }

    private sealed record Exchange(Uri Uri, string Method, string? Body, DateTime? DebugTime, RequestOptions Options)
    {
        public string Id { get; } = Guid.NewGuid().ToString("N");
    }

    private sealed class DefaultAccessTokenProvider(IPlayerData playerData)
    {
        private readonly IPlayerData playerData = Validation.CheckNotNull(playerData, nameof(playerData));

        public string GetAccessTokenInfo() =>
            $"tuid={playerData.userId},lorvaneAccessToken={playerData.lorvaneAccessToken},darkLaunch={MultiDeviceMgr.DARK_LAUNCH_ENABLED}";
    }
}
