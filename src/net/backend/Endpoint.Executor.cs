/*
 * Holds the details of one request and sends it, with the answer going to a callback (Call) or a
 * task (Exec, ExecUsingIndexService). The caller fills the public fields first, since they are
 * read when the call is made. The routes meet in MakeCall, which goes through MakeServerCall to
 * the network handler. Converted then turns the raw answer into the caller's type.
 */
using System.Globalization;
using System.Net;

public partial class Endpoint
{
    /// <summary>One prepared request: <typeparamref name="TResp"/> travels, <typeparamref name="TInner"/> is what the caller gets.</summary>
    public class EndpointExecutor<TResp, TInner>(Endpoint endpoint, INetworkEndpointHandler network,
        Func<IEndpointResponse<TResp>, IEndpointResponse<TInner>>? responseMutator) : IEndpointExecutor<TInner>, IEndpointExecutor
    {
        public QueryParams queryParams = [];

        /// <summary>What stands for {0}, {1} and so on in the path.</summary>
        public readonly List<string> urlSubstitutions = [];

        /// <summary>A text travels as it is, everything else as JSON.</summary>
        public object? body;

        public RequestOptions requestOptions;
        /// <summary>
        /// GET is the default value, so a request with a body must be set to POST.
        /// </summary>
        public RequestMethod requestMethod;

        /// <summary>
        /// Substitutions are escaped one by one: "a/b" in "users/{0}" gives "users/a%2Fb". Fewer
        /// substitutions than placeholders throw a FormatException. Without any, the path is not
        /// formatted and its braces stay.
        /// </summary>
        public string? GetURL() => urlSubstitutions.Count == 0
            ? endpoint.GetEndPointUrl()
            : string.Format(CultureInfo.InvariantCulture, endpoint.GetEndPointUrl()!, [.. urlSubstitutions.Select(Uri.EscapeDataString)]);

        public virtual void Call(Action<IEndpointResponse<TInner>>? handler, RetryPolicy retryPolicy = default, DateTime? debugTime = null) =>
            MakeCall(GetURL(), handler, retryPolicy, debugTime, requestOptions);

        void IEndpointExecutor.Call(Action<IEndpointResponse>? handler, RetryPolicy retryPolicy, DateTime? debugTime) =>
            Call(handler, retryPolicy, debugTime);

        /// <summary>
        /// A failed response surfaces as an exception from the task, whereas Call hands it to the
        /// handler.
        /// </summary>
        public virtual Task<TInner> Exec(RetryPolicy retryPolicy = default, DateTime? debugTime = null) =>
            DoExec(GetURL(), retryPolicy, debugTime, requestOptions);

        Task IEndpointExecutor.Exec(RetryPolicy retryPolicy, DateTime? debugTime) => Exec(retryPolicy, debugTime);

        public virtual async Task<TInner> ExecUsingIndexService(IIndexManager indexManager, RetryPolicy retryPolicy = default, DateTime? debugTime = null)
        {
            // The address found replaces the endpoint's own, so urlSubstitutions play no part
            // here, while queryParams are still appended. The signature flag is added for this
            // call only; the field keeps its value.
            var found = await indexManager.GetEndpoint(endpoint.IndexServiceKey);
            return await DoExec(found.Uri.AbsoluteUri, retryPolicy, debugTime, requestOptions | RequestOptions.UseVersion2Signature);
        }

        /// <summary>
        /// The last step before the network and the place for subclasses to alter a call, as
        /// ZOZEndpoint does when it drops the debug time.
        /// </summary>
        protected virtual void MakeServerCall(string? url, Action<IEndpointResponse<TResp>> handler, RetryPolicy retryPolicy, DateTime? debugTime,
            RequestOptions requestOptions)
        {
            // Thrown before anything is sent: straight to the caller of Call, but through the
            // returned task for Exec.
            if (requestMethod == RequestMethod.GET && body != null)
                throw new InvalidOperationException("The executor is marked as GET but has a body!");
            network.NetworkRequest(requestMethod, WithQuery(url ?? ""), body, handler, retryPolicy, debugTime, requestOptions);
        }

        private string WithQuery(string url)
        {
            if (queryParams.Count == 0)
                return url;
            // Each name and value is escaped by itself, so that nothing a player types can change the request.
            var query = string.Join('&', queryParams.Select(static pair => $"{Uri.EscapeDataString(pair.Key)}={Uri.EscapeDataString(pair.Value ?? "")}"));
            // "list" with x=1 and y=2 becomes "list?x=1&y=2"; a trailing "?" is not doubled.
            return url.EndsWith('?') ? url + query : $"{url}?{query}";
        }

        /// <summary>
        /// Without a handler the request still goes out, but its answer is not converted.
        /// </summary>
        private void MakeCall(string? url, Action<IEndpointResponse<TInner>>? handler, RetryPolicy retryPolicy, DateTime? debugTime,
            RequestOptions options) => MakeServerCall(url, raw => handler?.Invoke(Converted(raw)), retryPolicy, debugTime, options);

        /// <summary>
        /// Conversion errors become failed responses that keep the raw status and headers. A throw
        /// here would keep the handler from being called, and a task waiting in DoExec would not
        /// finish.
        /// </summary>
        private IEndpointResponse<TInner> Converted(IEndpointResponse<TResp> raw)
        {
            try
            {
                // A mutator decides alone, even where the types would fit without it. It also
                // receives failed responses and must handle them.
                if (responseMutator != null)
                    return responseMutator(raw);
                return typeof(TInner).IsAssignableFrom(typeof(TResp))
                    ? EndpointResponse<TInner>.Convert(raw)
                    : EndpointResponse<TInner>.Fail(new InvalidCastException("you need a type mutator to convert this endpoint response"), raw);
            }
            catch (Exception error)
            {
                return EndpointResponse<TInner>.Fail(error, raw);
            }
        }

        private async Task<TInner> DoExec(string? url, RetryPolicy retryPolicy, DateTime? debugTime, RequestOptions options)
        {
            // On the main thread the answer goes on in the next frame, never inside the handler.
            var answer = new TaskCompletionSource<IEndpointResponse<TInner>>(TaskCreationOptions.RunContinuationsAsynchronously);
            // SetResult throws on a second call, so the network must answer a request once.
            MakeCall(url, answer.SetResult, retryPolicy, debugTime, options);
            var response = await answer.Task;
            // A success may carry no result, so null can come back despite the "!".
            if (response.Success)
                return response.response!;
            // A timeout gets its own exception type, so callers can catch it apart from other
            // failures, which carry the whole response.
            throw response.StatusCode == HttpStatusCode.RequestTimeout
                ? new TimeoutException(response.Exception!.Message, response.Exception)
                : new EndpointResponseException(response);
        }
    }

    public class EndpointExecutor<T>(Endpoint endpoint, INetworkEndpointHandler network) : EndpointExecutor<T, T>(endpoint, network, null);
}
