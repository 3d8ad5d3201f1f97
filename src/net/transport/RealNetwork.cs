using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Halcyra.Networking;

/// <summary>Reaches the named hosts over the network, and no others. What lies below a domain of its own is answered inside the program.</summary>
public sealed class RealNetwork(params IEnumerable<string> hosts) : HttpMessageHandler
{
    private const int ConnectionsPerHost = 10;

    // A connection that lives longer would miss a change of the host's address.
    private static readonly TimeSpan ConnectionLifetime = TimeSpan.FromSeconds(60);
    private static readonly TimeSpan IdleTime = TimeSpan.FromSeconds(30);

    // Some requests wait without limit: the system has to notice when the other end is gone.
    private const int SecondsBeforeProbe = 60;
    private const int SecondsBetweenProbes = 10;

    private readonly HashSet<string> hosts = new(hosts, StringComparer.OrdinalIgnoreCase);
    private readonly ConcurrentDictionary<Route, HttpMessageInvoker> routes = new();

    /// <summary>No network knows it.</summary>
    public string? OwnDomain { get; init; }

    public Lazy<Task<HttpMessageInvoker>>? Inside { get; init; }

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
    {
        if (Inside != null && request.RequestUri!.Host.EndsWith(OwnDomain!, StringComparison.OrdinalIgnoreCase))
            return await (await Inside.Value).SendAsync(request, cancel);
        if (!hosts.Contains(request.RequestUri!.Host))
            throw new HttpRequestException(HttpRequestError.ConnectionError, $"No connection to {request.RequestUri.Host}");
        request.Options.TryGetValue(Route.Key, out var route);
        return await routes.GetOrAdd(route, static route => new HttpMessageInvoker(Open(route))).SendAsync(request, cancel);
    }

    protected override void Dispose(bool disposing)
    {
        foreach (var route in routes.Values)
            route.Dispose();
        base.Dispose(disposing);
    }

    private static SocketsHttpHandler Open(Route route)
    {
        var handler = new SocketsHttpHandler
        {
            UseCookies = false,
            // It could lead to a host that nobody named, and the signature holds for one address only.
            AllowAutoRedirect = false,
            MaxConnectionsPerServer = ConnectionsPerHost,
            PooledConnectionIdleTimeout = IdleTime,
            PooledConnectionLifetime = route.IsFresh || route.Proxy != null ? TimeSpan.Zero : ConnectionLifetime,
            ConnectCallback = (context, cancel) => Connect(context.DnsEndPoint, route.IsIPv4Only, cancel),
        };
        if (route.Proxy != null)
            handler.Proxy = new WebProxy(route.Proxy, true);
        return handler;
    }

    private static async ValueTask<Stream> Connect(DnsEndPoint end, bool isIPv4Only, CancellationToken cancel)
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            socket.SetSocketOption(SocketOptionLevel.Socket, SocketOptionName.KeepAlive, true);
            socket.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveTime, SecondsBeforeProbe);
            socket.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveInterval, SecondsBetweenProbes);
            if (isIPv4Only)
                await socket.ConnectAsync([.. (await HostNames.Resolve(end.Host, cancel)).Where(HostNames.IsIPv4)], end.Port, cancel);
            else
                await socket.ConnectAsync(end, cancel);
            return new NetworkStream(socket, true);
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }
}

/// <summary>How a request wants to travel. Requests that travel alike share their connections.</summary>
internal readonly record struct Route(bool IsIPv4Only, bool IsFresh, Uri? Proxy)
{
    public static readonly HttpRequestOptionsKey<Route> Key = new(nameof(Route));
}
