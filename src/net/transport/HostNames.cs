using System.Net;
using System.Net.Sockets;

namespace Halcyra.Networking;

/// <summary>Looks up the addresses of hosts. Names of this machine itself are never asked for.</summary>
internal static class HostNames
{
    public static bool IsIPv4(IPAddress address) => address.AddressFamily == AddressFamily.InterNetwork;

    public static async Task<IPAddress[]> Resolve(string host, CancellationToken cancel = default) =>
        host == "localhost" || host.EndsWith(".localhost", StringComparison.OrdinalIgnoreCase)
            ? [IPAddress.Loopback]
            : await Dns.GetHostAddressesAsync(host, cancel);

    /// <summary>The IPv4 address of a host that prefers another kind; null where asking for IPv4 changes nothing.</summary>
    public static async Task<IPAddress?> OtherIPv4Address(string host)
    {
        try
        {
            var addresses = await Resolve(host);
            var index = Array.FindIndex(addresses, IsIPv4);
            return index > 0 ? addresses[index] : null;
        }
        catch (Exception error) when (error is SocketException or ArgumentException)
        {
            return null;
        }
    }
}
