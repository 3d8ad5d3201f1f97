namespace Halcyra.Networking;

/// <summary>
/// The one way out of the program. Whoever starts the game says where its requests go; until then they find no connection. All web
/// requests use this door, so nothing leaves the machine unless a setting names a host.
/// </summary>
public static class NetworkDoor
{
    private static HttpMessageInvoker? invoker;

    public static HttpMessageHandler Handler { get; set => (field, invoker) = (value, null); } = new RealNetwork();

    private static HttpMessageInvoker Invoker => invoker ??= new HttpMessageInvoker(Handler, false);

    public static Task<HttpResponseMessage> Send(HttpRequestMessage message, CancellationToken cancel) => Invoker.SendAsync(message, cancel);
}
