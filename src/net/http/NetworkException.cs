namespace Halcyra.Networking;

/// <summary>The one error of failed requests. It keeps the server's answer when there was one.</summary>
public sealed class NetworkException(string message, NetworkExceptionStatus status, INetworkResponse<byte[]>? response = null, Exception? cause = null)
    : Exception(message, cause)
{
    public NetworkExceptionStatus Status => status;

    public INetworkResponse<byte[]>? Response => response;
}

public enum NetworkExceptionStatus
{
    Success,
    NameResolutionFailure,
    ConnectFailure,
    ReceiveFailure,
    SendFailure,
    PipelineFailure,
    RequestCanceled,
    ProtocolError,
    ConnectionClosed,
    TrustFailure,
    SecureChannelFailure,
    ServerProtocolViolation,
    KeepAliveFailure,
    Pending,
    Timeout,
    ProxyNameResolutionFailure,
    UnknownError,
    MessageLengthLimitExceeded,
    CacheEntryNotFound,
    RequestProhibitedByCachePolicy,
    RequestProhibitedByProxy,
}
