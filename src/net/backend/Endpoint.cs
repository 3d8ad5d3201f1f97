/// <summary>One path of the backend. Its request methods build requests; nothing is sent before the request is called.</summary>
[NotBuilt]
public abstract partial class Endpoint
{
    /// <summary>Relative to the backend's address, or absolute; read once.</summary>
    public abstract string? Url { get; }

    /// <summary>The key under which the index service knows this endpoint, if it does.</summary>
    public virtual string? IndexServiceKey => null;
}

public enum RequestMethod
{
    GET,
    POST,
}

[Flags]
public enum RequestOptions
{
    None = 0,
    WarnIfResponseIsNotGZipped = 1,

    /// <summary>An error answer that has a body counts as an answer.</summary>
    UseWebExceptionResponse = 2,
    UseVersion2Signature = 4,
    CompressPayload = 8,
}
