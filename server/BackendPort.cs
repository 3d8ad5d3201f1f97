using System.Net;
using System.Net.Sockets;

namespace Server;

/// <summary>The backend behind a port of this machine, for a game that runs in another process. Nobody else can reach it.</summary>
public sealed class BackendPort : IDisposable
{
    private readonly HttpListener listener = new();
    private readonly Backend backend;

    /// <param name="port">0 picks a free one.</param>
    public BackendPort(Backend backend, int port = 0)
    {
        this.backend = backend;
        Address = new Uri($"http://127.0.0.1:{(port == 0 ? FreePort() : port)}/");
        listener.Prefixes.Add(Address.AbsoluteUri);
        listener.Start();
        _ = Listen();
    }

    public Uri Address { get; }

    public void Dispose() => listener.Close();

    private async Task Listen()
    {
        while (listener.IsListening)
        {
            try
            {
                var call = await listener.GetContextAsync().ConfigureAwait(false);
                _ = Task.Run(() => Serve(call));
            }
            catch (Exception error) when (error is HttpListenerException or ObjectDisposedException or InvalidOperationException)
            {
                // Closing ends the wait with an error; a caller that hangs up early must not end the listening.
            }
        }
    }

    private async Task Serve(HttpListenerContext call)
    {
        try
        {
            var reply = backend.Answer(await Read(call.Request).ConfigureAwait(false));
            call.Response.StatusCode = reply.Status;
            foreach (var (name, value) in reply.Headers) call.Response.Headers[name] = value;
            call.Response.ContentLength64 = reply.Body.Length;
            if (reply.Body.Length > 0) await call.Response.OutputStream.WriteAsync(reply.Body).ConfigureAwait(false);
            call.Response.Close();
        }
        catch (InvalidDataException)
        {
            call.Response.StatusCode = (int)HttpStatusCode.RequestEntityTooLarge;
            call.Response.Close();
        }
        catch (Exception error) when (error is HttpListenerException or IOException or ObjectDisposedException)
        {
            call.Response.Abort();
        }
    }

    private async Task<Request> Read(HttpListenerRequest received)
    {
        var body = await Request.ReadBody(received.InputStream).ConfigureAwait(false);
        var request = new Request(received.HttpMethod, Address, received.RawUrl!) { Body = body };
        foreach (var name in received.Headers.AllKeys) request.Headers[name!] = received.Headers[name]!;
        return request;
    }

    private static int FreePort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }
}
