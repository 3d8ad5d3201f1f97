/*
 * Runs a small HTTP server on localhost until one redirect has arrived. Start launches a
 * background thread that opens a port, waits, hands the query string to OnRequestQueryReceived and
 * sends back the page or redirect it returns. Stop may come from another thread and ends the wait
 * by closing the listener. The thread also calls Stop itself when it is done, so each login needs
 * a new Start.
 */
using System.Collections.Specialized;
using System.Net;
using System.Text;

/// <summary>Serves one login: the first request that isn't for a file is the redirect, and ends it. What the request brings is never logged.</summary>
public sealed class EngineHttpListener(bool isVerbose = false) : IHttpListener
{
    /// <summary>The addresses that the accounts know; the first free one counts.</summary>
    private static readonly int[] ListenerPorts = [60337, 51999, 39007, 53911, 47909];

    /// <summary>
    /// Guards the handover of the listener from Listen to Stop, so that a Stop during the opening
    /// of the port isn't lost.
    /// </summary>
    private readonly Lock gate = new();
    private HttpListener? _listener;
    private bool _hasStopped;

    public event Func<NameValueCollection, LocalAuthResponse>? OnRequestQueryReceived;

    public bool IsListening { get; private set; }

    public bool IsFatalError { get; private set; }

    public int Port { get; private set; }

    public void Start()
    {
        // Cleared before the thread exists, so a Stop that follows at once isn't overwritten by
        // it.
        _hasStopped = IsFatalError = false;
        new Thread(Listen) { IsBackground = true, Name = "Login" }.Start();
    }

    public void Stop()
    {
        lock (gate)
        {
            _hasStopped = true;
            try
            {
                // Closing makes a blocked GetContext throw, which frees the thread. Listen then
                // calls Stop a second time, and closing a closed listener does nothing.
                _listener?.Close();
            }
            catch (Exception exception)
            {
                Log.Warning("There was an error while closing the localhost HTTP socket for authorization. This probably isn't fatal. The error was: "
                    + exception.Message);
            }
            IsListening = false;
        }
    }

    private void Listen()
    {
        if (Open() is not { } listener)
        {
            IsFatalError = true;
            return;
        }
        lock (gate)
        {
            _listener = listener;
            // If Stop came while Open was still trying ports, it couldn't close this listener.
            // IsListening then stays false, the wait is skipped and the finally block closes it.
            IsListening = !_hasStopped;
        }
        try
        {
            if (IsListening)
                Answer(WaitForRedirect(listener));
        }
        catch (Exception) when (_hasStopped)
        {
            // Closing it ends the wait.
        }
        catch (Exception exception)
        {
            Log.Error($"Error handling local authorization HTTP request: {exception}");
        }
        finally
        {
            Stop();
        }
    }

    private HttpListener? Open()
    {
        foreach (var port in ListenerPorts)
        {
            // Set before the attempt, so it names an open port only while IsListening is true. If
            // 60337 and 51999 are taken, it ends as 39007.
            Port = port;
            Tell($"Attempting to open listener on port {port}...");
            var listener = new HttpListener();
            try
            {
                listener.Prefixes.Add($"http://localhost:{port}/");
                listener.Start();
                Tell($"Started listening on port {port}");
                return listener;
            }
            catch (Exception exception) when (port == ListenerPorts[^1])
            {
                Log.Error("Failed to open socket for receiving login redirects on any of the possible ports: " + exception.Message);
            }
            catch (Exception)
            {
                Log.Info($"Failed to open socket for receiving login redirects on port {port}, will try another one...");
            }
        }
        return null;
    }

    /// <summary>Browsers ask for the site's icon, too.</summary>
    private static HttpListenerContext WaitForRedirect(HttpListener listener)
    {
        while (true)
        {
            var call = listener.GetContext();
            // A dot in the address marks a file: /favicon.ico gets a 404 and the wait goes on,
            // while /?code=abc is returned. A null Url gets the 404 too, as null doesn't equal
            // false.
            if (call.Request.Url?.AbsoluteUri.Contains('.') == false)
                return call;
            call.Response.StatusCode = (int)HttpStatusCode.NotFound;
            call.Response.Close();
        }
    }

    private void Answer(HttpListenerContext call)
    {
        call.Request.InputStream.CopyTo(Stream.Null);
        // The handler runs on this thread. Without a handler, or if it returns null, the browser
        // gets an empty page.
        var answer = OnRequestQueryReceived?.Invoke(call.Request.QueryString) ?? new LocalAuthResponse();
        if (string.IsNullOrEmpty(answer.RedirectUrl))
        {
            call.Response.ContentType = "text/html; charset=utf-8";
            // The true makes Close wait until the page is sent. Listen closes the whole listener
            // right afterwards, which could otherwise cut the page off.
            call.Response.Close(Encoding.UTF8.GetBytes(answer.Body), true);
        }
        else
        {
            call.Response.Redirect(answer.RedirectUrl);
            call.Response.Close();
        }
    }

    private void Tell(string line)
    {
        if (isVerbose)
            Log.Info(line);
    }
}
