/*
 * Carries a request's result or error together with its status, headers, text and times. The
 * static methods build it from separate values, from another response or from a
 * BaseNetworkResponse. Those that start from another response go through From, so details survive
 * when an executor changes the result type or turns an answer into a failure.
 * EndpointResponseException takes a failed response to callers who await a task.
 */
using System.Net;

/// <summary>The outcome of one request. It is a failure exactly when it has an error, whatever the status.</summary>
public sealed class EndpointResponse<T>(T? value, string? responseString, Exception? error, IEnumerable<KeyValuePair<string, string>>? headers,
    HttpStatusCode statusCode, long responseTimeMilliseconds, long dataTransferTimeMilliseconds, long totalRequestTimeMilliseconds)
    : IEndpointResponse<T>
{
    /// <summary>
    /// Can be null on a success too, so check Success and not this value.
    /// </summary>
    public T? response => value;

    /// <summary>
    /// Copied into a new dictionary that ignores case, so "content-type" finds "Content-Type". No
    /// headers give an empty dictionary; two names that differ only in case make the constructor
    /// throw.
    /// </summary>
    public IReadOnlyDictionary<string, string> ResponseHeaders { get; set; } =
        new Dictionary<string, string>(headers ?? [], StringComparer.OrdinalIgnoreCase);

    public HttpStatusCode StatusCode { get; set; } = statusCode;

    /// <summary>
    /// Implemented explicitly because the static Success methods already use the name, so it is
    /// read through the interface. A status of 500 without an error still counts as success.
    /// </summary>
    bool IEndpointResponse.Success => error == null;

    public Exception? Exception => error;

    public string? ResponseString => responseString;

    public long ResponseTimeMilliseconds { get; set; } = responseTimeMilliseconds;

    public long DataTransferTimeMilliseconds { get; set; } = dataTransferTimeMilliseconds;

    public long TotalRequestTimeMilliseconds { get; set; } = totalRequestTimeMilliseconds;

    public static IEndpointResponse<T> Success(T? value, string? responseString, IEnumerable<KeyValuePair<string, string>>? headers,
        HttpStatusCode statusCode, long responseTime, long dataTransferTime, long totalRequestTime) =>
        new EndpointResponse<T>(value, responseString, null, headers, statusCode, responseTime, dataTransferTime, totalRequestTime);

    /// <summary>A success with the details of another response.</summary>
    public static IEndpointResponse<T> Success(T? value, IEndpointResponse other) => From(value, null, other);

    /// <summary>
    /// The result is the type's default: null for a class, 0 for an int.
    /// </summary>
    public static IEndpointResponse<T> Fail(Exception error, string? responseString, IEnumerable<KeyValuePair<string, string>>? headers,
        HttpStatusCode statusCode, long responseTime, long dataTransferTime, long totalRequestTime) =>
        new EndpointResponse<T>(default, responseString, error, headers, statusCode, responseTime, dataTransferTime, totalRequestTime);

    /// <summary>A failure with the details of another response.</summary>
    public static IEndpointResponse<T> Fail(Exception error, IEndpointResponse other) => From(default, error, other);

    /// <summary>
    /// For failures without an answer to describe: the status is 0, which is no HTTP status, and
    /// headers are empty.
    /// </summary>
    public static IEndpointResponse<T> Fail(Exception error) => new EndpointResponse<T>(default, null, error, null, 0, 0, 0, 0);

    /// <summary>The same response, seen with a base type of its result.</summary>
    public static IEndpointResponse<T> Convert<TOther>(IEndpointResponse<TOther> other)
    {
        // The types are compared, not the value, so unrelated types throw even when the result is
        // null.
        if (!typeof(T).IsAssignableFrom(typeof(TOther)))
            throw new InvalidCastException("could not convert response");
        // The cast goes through object because the compiler knows no relation between the two
        // types. The error is carried over, so a failure stays a failure.
        return From((T?)(object?)other.response, other.Exception, other);
    }

    /// <summary>
    /// A success with a null response stays a success with the default value, and a failure drops
    /// its response. A response of the wrong type makes the cast throw instead of giving a failed
    /// response. The times are set to 0.
    /// </summary>
    public static IEndpointResponse<T> FromBaseNetworkResponse(BaseNetworkResponse answer) => new EndpointResponse<T>(
        answer.success && answer.response != null ? (T)answer.response : default, answer.responseString,
        answer.success ? null : new Exception(answer.error ?? ""), answer.ResponseHeaders, answer.StatusCode, 0, 0, 0);

    /// <summary>
    /// The constructor copies the headers again, so the two responses do not share a dictionary.
    /// </summary>
    private static EndpointResponse<T> From(T? value, Exception? error, IEndpointResponse other) => new(value, other.ResponseString, error,
        other.ResponseHeaders, other.StatusCode, other.ResponseTimeMilliseconds, other.DataTransferTimeMilliseconds, other.TotalRequestTimeMilliseconds);
}

/// <summary>How a task tells of a failed response.</summary>
public sealed class EndpointResponseException(IEndpointResponse response) : Exception(response.Exception?.Message, response.Exception)
{
    /// <summary>
    /// Lets whoever catches the exception read the status, headers and text of the failed answer,
    /// beyond the message.
    /// </summary>
    public IEndpointResponse EndpointResponse { get; set; } = response;
}
