using System.Globalization;
using System.Net;
using System.Text;

namespace Tessick.Authorization;

public interface IGenericAuth
{
    bool IsLoggedIn { get; }

    /// <summary>Token and expiry are at hand, be they still good or not.</summary>
    bool IsLoggedInSuccessful { get; }

    /// <summary>Ready for a request's header; null for who isn't signed in.</summary>
    string? GetAccessToken();

    void LogIn();

    void LogOut();

    /// <summary>Called in every frame.</summary>
    void Update();
}

/// <summary>
/// Signs an operator in through the browser. The service sends it back to a port of this machine with the token behind the address's "#", which no
/// server sees; so the page that it finds there posts its own address to the same port.
/// </summary>
public sealed class GatlinOktaOAuth2 : IGenericAuth
{
    private const string TokenKey = "GatlinAccessToken";
    private const string ExpiryKey = "GatlinExpirationTime";
    private const string ExpiryFormat = "yyyy-MM-dd HH:mm:ss.fff";

    /// <summary>How a text in JSON that opens with a name looks in Base64.</summary>
    private const string JsonStart = "eyJ";

    private const int StateSize = 32;

    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    /// <summary>Comes from the listening thread.</summary>
    private static Session? session;
    private static Session? saved;

    private HttpListener? listener;

    public bool IsLoggedIn => Current is { Token: not "" } current && !HasExpired(current.Expiry);

    public bool IsLoggedInSuccessful => Volatile.Read(ref session) is { Token: not "", Expiry: not "" };

    private static Session? Current
    {
        get
        {
            if (Volatile.Read(ref session) == null && Preferences.GetString(TokenKey) is { Length: > 0 } token)
                Interlocked.CompareExchange(ref session, saved = new Session(TokenVault.Open(token), Preferences.GetString(ExpiryKey)!), null);
            return Volatile.Read(ref session);
        }
    }

    public string? GetAccessToken() => IsLoggedIn ? $"Bearer {Current!.Token}" : null;

    /// <summary>Returns when the browser has come back, which takes as long as the operator does.</summary>
    /// <exception cref="HttpRequestException">The service refused, or nobody came.</exception>
    public void LogIn()
    {
        listener?.Close();
        var settings = SignInSettings.Inst;
        var door = listener = Listen(settings.GatlinRedirectPort);
        try
        {
            var state = AuthorizationUtils.RandomDataBase64Url(StateSize);
            Application.OpenUrl(AddressOf(settings, state));
            var redirect = WaitForRequest(door) ?? throw new HttpRequestException("Timeout interval elapsed to get context");
            if (redirect.Request.QueryString["error"] is { } error)
            {
                redirect.Response.Close();
                throw new HttpRequestException($"OAuth authorization error: {error}");
            }
            Task.Run(() => Finish(door, redirect.Response, PageOf(settings), state));
        }
        catch
        {
            door.Close();
            throw;
        }
    }

    public void LogOut()
    {
        Preferences.Delete(TokenKey);
        Preferences.Delete(ExpiryKey);
        Volatile.Write(ref session, null);
        saved = null;
    }

    public void Update()
    {
        if (!IsLoggedInSuccessful || Volatile.Read(ref session) is not { } current || current == saved)
            return;
        Preferences.SetString(TokenKey, TokenVault.Seal(current.Token));
        Preferences.SetString(ExpiryKey, current.Expiry);
        Preferences.Save();
        saved = current;
    }

    /// <summary>Only this machine's own programs can reach it.</summary>
    private static HttpListener Listen(int port)
    {
        var door = new HttpListener();
        door.Prefixes.Add($"http://localhost:{port}/");
        door.Prefixes.Add($"http://127.0.0.1:{port}/");
        Log.Info("Listening...");
        door.Start();
        return door;
    }

    private static string AddressOf(SignInSettings settings, string state)
    {
        var redirect = Uri.EscapeDataString($"http://{settings.GatlinRedirectUri}:{settings.GatlinRedirectPort}/");
        return $"{settings.GatlinUrl}/oauth2/auth?redirect_uri={redirect}&client_id={settings.GatlinClientId}&nonce={AuthorizationUtils.Nonce}"
            + $"&state={state}&response_type=token&code_challenge={AuthorizationUtils.CodeChallenge}"
            + $"&code_challenge_method={settings.GatlinCodeChallengeMethod}&scope=openid";
    }

    /// <summary>What the page tells the browser's console leaves the token out.</summary>
    private static byte[] PageOf(SignInSettings settings) => Encoding.UTF8.GetBytes(
        $$"""
        <!DOCTYPE html>
        <html>
        <head><meta charset="utf-8"><meta http-equiv="refresh" content="10;url={{WebUtility.HtmlEncode(settings.PortalUrl)}}"><title>Signed in</title></head>
        <body>
        <p>You are now authorised. You may close this tab and return to the editor.</p>
        <script>
        console.log("Authenticating...");
        console.log("currentHref:" + location.origin + location.pathname);
        fetch("/", { method: "POST", body: location.href });
        </script>
        </body>
        </html>
        """);

    private static HttpListenerContext? WaitForRequest(HttpListener door)
    {
        var request = door.GetContextAsync();
        return Task.WaitAny([request], Patience) < 0 ? null : request.GetAwaiter().GetResult();
    }

    private void Finish(HttpListener door, HttpListenerResponse response, byte[] page, string state)
    {
        try
        {
            response.ContentType = "text/html; charset=utf-8";
            response.Close(page, true);
            var answer = WaitForRequest(door) ?? throw new HttpRequestException("Timeout interval elapsed to get response reading the new state");
            if (answer.Request.HasEntityBody)
                using (var reader = new StreamReader(answer.Request.InputStream, answer.Request.ContentEncoding))
                    TakeToken(reader.ReadToEnd(), state);
            else
                Log.Info("No client data was sent with the request");
            answer.Response.Close();
        }
        catch (Exception) when (listener != door)
        {
            // Another sign-in has taken the port.
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
        finally
        {
            door.Close();
        }
    }

    private static void TakeToken(string address, string state)
    {
        var values = AuthorizationUtils.ParseQueryString(address[(address.IndexOf('#') + 1)..]);
        if (values["state"] != state)
        {
            Log.Info("States are different");
            return;
        }
        Log.Info("States are equal");
        if (!double.TryParse(values["expires_in"], CultureInfo.InvariantCulture, out var seconds) || seconds is not (>= 0 and <= int.MaxValue))
        {
            Log.Info("Error parsing token seconds");
            return;
        }
        var token = values["access_token"] ?? "";
        var parts = token.Split('.');
        if (parts.Length != 3)
            Log.Info($"Access Token has different parts number than expected: {parts.Length}");
        else if (!parts[0].StartsWith(JsonStart, StringComparison.Ordinal) || !parts[1].StartsWith(JsonStart, StringComparison.Ordinal))
            Log.Info("Parts startings is not the expected one");
        else
        {
            Log.Info("Correct Access Token");
            Volatile.Write(ref session, new Session(token, DateTime.Now.AddSeconds(seconds).ToString(ExpiryFormat, CultureInfo.InvariantCulture)));
        }
    }

    /// <summary>By the device's clock: the game's may be ahead. What can't be read counts as over.</summary>
    private static bool HasExpired(string expiry) =>
        expiry != "" && !(DateTime.TryParse(expiry, CultureInfo.InvariantCulture, out var end) && end > DateTime.Now);

    private sealed record Session(string Token, string Expiry);
}
