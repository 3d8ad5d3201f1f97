using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Halcyra.Networking;

/// <summary>Reaches the named hosts over the network, and no others.</summary>
public sealed class RealNetwork(params IEnumerable<string> hosts) : HttpMessageHandler
{
    private const int ConnectionsPerHost = 10;

    // A connection that lives longer would miss a change of the host's address.
    private static readonly TimeSpan ConnectionLifetime = TimeSpan.FromSeconds(60);
    private static readonly TimeSpan IdleTime = TimeSpan.FromSeconds(30);

    private readonly HashSet<string> hosts = new(hosts, StringComparer.OrdinalIgnoreCase);
    private readonly ConcurrentDictionary<Route, HttpMessageInvoker> routes = new();

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
    {
        if (!hosts.Contains(request.RequestUri!.Host) && !hosts.Contains(request.Headers.Host ?? ""))
            throw new HttpRequestException(HttpRequestError.ConnectionError, $"No connection to {request.RequestUri.Host}");
        request.Options.TryGetValue(Route.Key, out var route);
        return routes.GetOrAdd(route, static route => new HttpMessageInvoker(Open(route))).SendAsync(request, cancel);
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
            MaxConnectionsPerServer = ConnectionsPerHost,
            PooledConnectionIdleTimeout = IdleTime,
            PooledConnectionLifetime = route.IsFresh ? TimeSpan.Zero : ConnectionLifetime,
        };
        if (route.Proxy != null)
            handler.Proxy = new WebProxy(route.Proxy, true);
        if (route.IsIPv4Only)
            handler.ConnectCallback = ConnectIPv4;
        return handler;
    }

    private static async ValueTask<Stream> ConnectIPv4(SocketsHttpConnectionContext context, CancellationToken cancel)
    {
        var addresses = await HostNames.Resolve(context.DnsEndPoint.Host, cancel);
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            await socket.ConnectAsync([.. addresses.Where(HostNames.IsIPv4)], context.DnsEndPoint.Port, cancel);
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
