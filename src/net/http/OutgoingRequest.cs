using System.IO.Compression;

namespace Halcyra.Networking;

/// <summary>Holds request handlers to the rules: one body, signed once, before it is packed.</summary>
internal sealed class OutgoingRequest(IWebRequest webRequest, ISignatureProvider? signatureProvider) : IRequest
{
    private static readonly HashSet<string> RestrictedHeaders = new(StringComparer.OrdinalIgnoreCase)
    {
        "accept", "connection", "content-length", "date", "expect", "host", "if-modified-since", "proxy-connection", "range", "referer",
        "transfer-encoding",
    };

    private bool wasSendCalled;
    private bool sendGZipCompressed;

    public void SetMethod(string? method)
    {
        if (!string.IsNullOrEmpty(method))
            webRequest.Method = method;
    }

    public void SetContentType(string? contentType)
    {
        if (!string.IsNullOrEmpty(contentType))
            webRequest.ContentType = contentType;
    }

    public void SetTimeout(int milliseconds) => webRequest.Timeout = milliseconds;

    public void SetAccept(string accept) => OnHttp(request => request.Accept = accept);

    public void SetIfModifiedSince(DateTime date) => OnHttp(request => request.IfModifiedSince = date);

    public void SetHost(string host) => OnHttp(request => request.Host = host);

    public void SetUserAgent(string userAgent) => OnHttp(request => request.UserAgent = userAgent);

    public void SetSendGZipCompressed() => sendGZipCompressed = true;

    public void SetAutomaticallyDecompressResponse() => SetUnlessGiven("Accept-Encoding", "gzip, deflate");

    public void SetHeaders(IEnumerable<KeyValuePair<string, string>>? headers)
    {
        foreach (var (name, value) in headers ?? [])
            if (name.Equals("User-Agent", StringComparison.OrdinalIgnoreCase))
                SetUserAgent(value);
            else if (RestrictedHeaders.Contains(name))
                Log.Error($"Can not set restricted header, it is settable through properties only. ({name.ToLowerInvariant()})");
            else
                webRequest.Headers[name] = value;
    }

    public void Send(byte[] bytes)
    {
        Validation.CheckNotNull(bytes, nameof(bytes));
        Sign(bytes);
        if (sendGZipCompressed)
            SetUnlessGiven("Content-Encoding", "gzip");
        webRequest.Body = sendGZipCompressed ? Packed(bytes) : bytes;
    }

    /// <summary>A request without a body is signed too.</summary>
    public void EnsureSendCalled()
    {
        if (!wasSendCalled)
            Sign([]);
    }

    private static byte[] Packed(byte[] bytes)
    {
        using var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest))
            gzip.Write(bytes);
        return packed.ToArray();
    }

    private void Sign(byte[] bytes)
    {
        Validation.Check(!wasSendCalled, "A request has one body");
        wasSendCalled = true;
        foreach (var header in signatureProvider?.GenerateSignature(webRequest.RequestUri, bytes) ?? [])
            if (header.IsValid())
                webRequest.Headers[header.Key!] = header.Value!;
    }

    private void SetUnlessGiven(string name, string value)
    {
        if (!webRequest.Headers.TryGetValue(name, out var given) || string.IsNullOrEmpty(given))
            webRequest.Headers[name] = value;
    }

    private void OnHttp(Action<IHttpWebRequest> set)
    {
        if (webRequest is IHttpWebRequest http)
            set(http);
    }
}
