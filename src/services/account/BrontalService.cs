/// <summary>The maker's own accounts: names and passphrases of those who share this installation.</summary>
public interface IBrontalService : IAuthenticationProvider
{
    /// <summary>Empty for a guest.</summary>
    string Name { get; }

    bool IsLoggedIn { get; }

    /// <summary>These islands stay, and their name leads back to them.</summary>
    void LogOut();

    /// <param name="cancellation">Ends it as long as the maker's accounts haven't answered.</param>
    Task<BrontalLoginResult> LogIn(string name, string passphrase, bool isNew, CancellationToken cancellation);
}

public enum BrontalLoginResult
{
    Success,
    /// <summary>
    /// Stands for a login cancelled by its token and also for one that ValidateLogin has rejected.
    /// </summary>
    Cancelled,
    /// <summary>
    /// The player declined a question about leaving his present save.
    /// </summary>
    UserCancelled,

    /// <summary>No such name with this passphrase.</summary>
    Wrong,

    /// <summary>Somebody else has this name.</summary>
    Taken,
    TooShort,

    /// <summary>There were too many wrong passphrases for this name.</summary>
    MustWait,
}

/// <inheritdoc/>
public sealed class BrontalService(IIntegratedNetwork server, ILorvaneAuthenticationService authentication) : IBrontalService
{
    private const string NAMEKEY = "signInWithBrontalService.name";

    public string ProviderName => "Brontal";

    public string ProviderIdentifierType => "brontalId";

    public string Name => IsLoggedIn ? PermanentStorage.Get(NAMEKEY) : "";

    /// <summary>
    /// Needs both the name and the link. LogOut empties the name but leaves the link, while a reset
    /// of the authentication drops the link but leaves the name; either way nobody is signed in.
    /// </summary>
    public bool IsLoggedIn => !string.IsNullOrEmpty(PermanentStorage.Get(NAMEKEY)) && authentication.LinkedIdentifiers.Any(one => one.IdentifierType == ProviderIdentifierType);

    public void LogOut()
    {
        BrontalIdConfig.Analytics.TrackLogoutStart();
        PermanentStorage.Store(NAMEKEY, "");
        BrontalIdConfig.Analytics.TrackLogoutEnd(true);
    }

    public async Task<BrontalLoginResult> LogIn(string name, string passphrase, bool isNew, CancellationToken cancellation)
    {
        // Made anew for each login, and the same object must see it through: it holds the random
        // state and verifier that the redirect and the exchange for tokens are checked with.
        var authorizer = new OidcAuthorizer(server);
        BrontalIdConfig.Analytics.TrackLoginStart();
        // Stands until tokens arrive, so the finally block reports a failure when the page refuses
        // or a call throws.
        var tokens = AuthResult.Failure("");
        try
        {
            var page = await server.Api<lorvane.account.login>().Post(authorizer.LoginQuery, name, passphrase, isNew).Exec();
            if (page.status != "ok")
                return page.status switch
                {
                    "taken" => BrontalLoginResult.Taken, "too_short" => BrontalLoginResult.TooShort, "wait" => BrontalLoginResult.MustWait,
                    _ => BrontalLoginResult.Wrong,
                };
            tokens = await authorizer.HandleDeepLinkActivated(page.redirect!);
        }
        finally
        {
            BrontalIdConfig.Analytics.TrackLoginEnd(tokens.Success);
        }
        // The last point at which cancelling has an effect. Nothing is stored yet, and
        // ValidateLogin below runs to its end.
        if (cancellation.IsCancellationRequested)
            return BrontalLoginResult.Cancelled;
        if (tokens is not { Success: true, IdToken: { Length: > 0 } idToken })
            throw new InvalidOperationException($"BrontalID login failure {tokens.Error}");
        var former = PermanentStorage.Get(NAMEKEY);
        // Stored before ValidateLogin, which may already open the restart alert before it returns.
        // The name is kept trimmed, " Ann " as "Ann", though it was posted as typed.
        PermanentStorage.Store(NAMEKEY, name.Trim());
        var result = await authentication.ValidateLogin(this, new AuthCredentials(idToken, ("idToken", idToken), ("accessToken", tokens.AccessToken!)));
        if (result == AcceptLoginResult.ACCEPTED)
            return BrontalLoginResult.Success;
        // The player refused or the check failed, so the name from before comes back and fits the
        // save that stays.
        PermanentStorage.Store(NAMEKEY, former);
        return result == AcceptLoginResult.USER_CANCELLED ? BrontalLoginResult.UserCancelled : BrontalLoginResult.Cancelled;
    }
}
