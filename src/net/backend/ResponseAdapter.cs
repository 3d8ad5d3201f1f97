using System.Net;
using Halcyra.Utils.Json;

/// <summary>An HTTP answer with its text read as a <typeparamref name="T"/> when somebody asks.</summary>
internal sealed class ResponseAdapter<T>(string text, ResponseData data) : IEndpointResponse<T>
{
    public T? response => typeof(T) == typeof(string) ? (T)(object)text : JsonText.Read<T>(text);

    public IReadOnlyDictionary<string, string> ResponseHeaders => data.Headers;

    public HttpStatusCode StatusCode => (HttpStatusCode)data.StatusCode;

    public bool Success => true;

    public Exception? Exception => null;

    public string ResponseString => text;

    public long ResponseTimeMilliseconds => data.ResponseTimeMilliseconds;

    public long DataTransferTimeMilliseconds => data.DataTransferTimeMilliseconds;

    public long TotalRequestTimeMilliseconds => data.TotalRequestTimeMilliseconds;
}
