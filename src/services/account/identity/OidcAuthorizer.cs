using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using System.Web;

/// <summary>
/// One login at the maker's accounts. The page on which somebody says who he is sends him back with a code, and nobody but who has begun the login
/// can turn that into tokens. Neither code nor tokens are ever logged.
/// </summary>
public sealed class OidcAuthorizer(IIntegratedNetwork server)
{
    private const int RandomLength = 32;
    private const string Scopes = "address+openid+email+profile+phone+offline_access";
    private const string Incomplete = "Malformed authorization response: query string was missing code or state";

    private readonly string state = GenerateRandomState();
    private readonly string codeVerifier = GenerateRandomState();

    /// <summary>What the page is told, as the query of its address.</summary>
    public string LoginQuery => string.Join('&',
        "response_type=code", $"scope={Scopes}", $"redirect_uri={Uri.EscapeDataString(LoginRedirectUri)}",
        $"client_id={Uri.EscapeDataString(BrontalIdConfig.Current.ClientId)}", $"state={state}", "response_mode=query",
        $"code_challenge={Base64Url.EncodeToString(SHA256.HashData(Encoding.ASCII.GetBytes(codeVerifier)))}", "code_challenge_method=S256");

    private static string LoginRedirectUri => $"{BrontalIdConfig.Current.MobileAuthUrlScheme}://loggedin/";

    /// <summary>The page has sent the player back to this address.</summary>
    public async Task<AuthResult> HandleDeepLinkActivated(string url)
    {
        if (!url.StartsWith(LoginRedirectUri, StringComparison.Ordinal))
            return AuthResult.Failure("It leads elsewhere");
        var query = HttpUtility.ParseQueryString(new Uri(url).Query);
        if (query["error"] is { } error)
            return AuthResult.Failure($"OAuth authorization error: {error}");
        if (query["code"] is not { } code || query["state"] is not { } returned)
            return AuthResult.Failure(Incomplete);
        if (returned != state)
            return AuthResult.Failure("OAuth state mismatch");
        var tokens = await server.Api<lorvane.account.tokens>().Get(code, LoginRedirectUri, codeVerifier).Exec();
        return new AuthResult(!string.IsNullOrEmpty(tokens.access_token), "", tokens.id_token, tokens.access_token);
    }

    private static string GenerateRandomState() => Base64Url.EncodeToString(RandomNumberGenerator.GetBytes(RandomLength));
}

public sealed record AuthResult(bool Success, string Error, string? IdToken, string? AccessToken)
{
    public static AuthResult Failure(string error) => new(false, error, null, null);

    /// <summary>Without the tokens.</summary>
    public override string ToString() => $"[AuthResult Success={Success} Error={Error}]";
}
