/*
 * Carries a request's method, options and body over to an IRequest, with the body last, once
 * everything else is set. The text handler encodes its string as UTF-8 and the JSON handler only
 * changes the default content type, so both end in the same SendRequest.
 */
using System.Text;

namespace Halcyra.Networking;

/// <summary>Applies the options of a request and sends its bytes.</summary>
public class BinaryRequestHandler : IRequestHandler
{
    private readonly string method;
    private readonly byte[]? body;
    private readonly RequestParams options;

    public BinaryRequestHandler(Uri uri, string method, byte[]? body, RequestParams requestParams, string defaultContentType = "application/octet-stream")
    {
        // The check looks for null, not for length: an empty array with GET breaks the rule too,
        // and so does "get" in any letter case.
        Validation.Check(body == null || !method.Equals("GET", StringComparison.OrdinalIgnoreCase),
            "Cannot send data when method is GET body should be null");
        Uri = uri;
        this.method = method;
        this.body = body;
        // The with expression works on a copy, so the caller's RequestParams keeps its own content
        // type.
        options = requestParams with { ContentType = string.IsNullOrEmpty(requestParams.ContentType) ? defaultContentType : requestParams.ContentType };
    }

    public Uri Uri { get; }

    public void SendRequest(IRequest request)
    {
        request.SetMethod(method);
        request.SetContentType(options.ContentType);
        if (options.Accept != null)
            request.SetAccept(options.Accept);
        if (options.IfModifiedSince is { } date)
            request.SetIfModifiedSince(date);
        if (options.Host != null)
            request.SetHost(options.Host);
        if (options.TimeoutInMilliSecs is { } timeout)
            request.SetTimeout(timeout);
        request.SetHeaders(options.Headers);
        if (!options.DontDecompressResponse)
            request.SetAutomaticallyDecompressResponse();
        if (options.SendGZipCompressed)
            request.SetSendGZipCompressed();
        if (body != null)
            request.Send(body);
    }
}

/// <summary>
/// A null string stays null rather than becoming an empty array, which would fail the base's check
/// for GET.
/// </summary>
public class TextRequestHandler(Uri uri, string method, string? body, RequestParams requestParams, string defaultContentType = "text/plain")
    : BinaryRequestHandler(uri, method, body == null ? null : Encoding.UTF8.GetBytes(body), requestParams, defaultContentType);

public class JsonRequestHandler(Uri uri, string method, string? body, RequestParams requestParams)
    : TextRequestHandler(uri, method, body, requestParams, "application/json");
