/*
 * Plays a whole browser login against the game's local HTTP listener over real sockets. One port
 * is occupied first, then the listener is started, queried by an HttpClient and expected to end by
 * itself after the login. A second start and stop show that the same listener can be used again.
 */
using System.Net;
using System.Net.Sockets;

namespace Tests.App;

public sealed class LoopbackTests
{
    [Fact]
    public async Task The_browser_brings_one_login_back_and_shows_that_it_is_done()
    {
        // Whether this start succeeds or someone else holds the port, it is taken, so the listener
        // has to move to another one.
        using var other = new TcpListener(IPAddress.Loopback, 60337);
        try
        {
            other.Start();
        }
        catch (SocketException)
        {
            // All the same who has the first port.
        }
        var listener = new EngineHttpListener();
        string? code = null;
        listener.OnRequestQueryReceived += query =>
        {
            code = query["code"];
            return new() { Body = new HtmlContentProvider().GetLoginSuccessHtmlContent() };
        };
        listener.Start();
        await Until(() => listener.IsListening);
        Assert.NotEqual(60337, listener.Port);

        using var browser = new HttpClient { BaseAddress = new($"http://localhost:{listener.Port}/") };
        // A request for something else gets a 404 and must not end the listening, since the login
        // follows on the same port.
        Assert.Equal(HttpStatusCode.NotFound, (await browser.GetAsync("favicon.ico")).StatusCode);
        var page = await browser.GetStringAsync("?code=abc&state=1");
        Assert.Equal("abc", code);
        Assert.Contains("You have been logged in!", page, StringComparison.Ordinal);
        Assert.DoesNotContain("{STYLES}", page, StringComparison.Ordinal);
        Assert.DoesNotContain("{BRONTAL", page, StringComparison.Ordinal);
        await Until(() => !listener.IsListening);

        // Nobody comes, and it is free again at once.
        listener.Start();
        await Until(() => listener.IsListening);
        listener.Stop();
        // Checked without waiting: Stop has to take effect before it returns.
        Assert.False(listener.IsListening);
        Assert.False(listener.IsFatalError);
    }

    private static async Task Until(Func<bool> condition)
    {
        for (var patience = 0; !condition(); patience++)
        {
            // 3000 rounds of at least 10 ms give a condition about 30 seconds before the test
            // fails.
            Assert.True(patience < 3000, "It never happened");
            await Task.Delay(10);
        }
    }
}
