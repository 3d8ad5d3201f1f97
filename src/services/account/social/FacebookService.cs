/*
 * Joins the Facebook login to the game's own account check and reports launches of the app.
 * HandleInitialized runs at once or when Init calls back, and subscribes to the events that
 * Dispose lets go of. LoginWithFacebook starts the LogIn sequence: it waits for the configuration,
 * lets FacebookLogin sign in, has the authentication service validate the user, then tells the
 * callback and raises LoggedIn. A refused user is logged out again, which raises LoggedOut.
 */
using System.Collections;

/// <inheritdoc cref="IFacebookService"/>
public sealed class FacebookService : IFacebookService, IFacebookUtil, IAuthenticationProvider, IDisposable
{
    /// <summary>
    /// In seconds, added up from Clock.RealDelta. After that a login goes on without the server's
    /// values.
    /// </summary>
    private const float PatienceWithConfig = 20;

    private readonly IFacebookProxy facebook;
    private readonly FacebookLogin facebookLogin;
    private readonly IFacebookNetConfig facebookNetConfig;
    private readonly IApplicationEvents applicationEvents;
    private readonly IGenericDialogManager dialogs;
    private readonly ILorvaneAuthenticationService authentication;
    /// <summary>
    /// The setting as last read. HandleConfigurationUpdated needs the old value to see whether it
    /// has changed.
    /// </summary>
    private bool autoLogEvents;
    /// <summary>
    /// Stays true after the first wait, so later logins start at once even if the server's values
    /// never came.
    /// </summary>
    private bool alreadyWaitedForConfig;
    /// <summary>
    /// The last failure alert. While it is still open, TellFailure returns null and no second one
    /// appears.
    /// </summary>
    private CoroutineHandle? loginFailureCoro;

    public FacebookService(IFacebookProxy facebook, IFacebookNetConfig facebookNetConfig, IApplicationEvents applicationEvents, IGenericDialogManager dialogs,
        ILorvaneAuthenticationService authentication)
    {
        (this.facebook, this.facebookNetConfig, this.applicationEvents) = (facebook, facebookNetConfig, applicationEvents);
        (this.dialogs, this.authentication, facebookLogin) = (dialogs, authentication, new FacebookLogin(facebook));
        if (facebook.IsInitialized)
            HandleInitialized();
        else
            facebook.Init(HandleInitialized);
    }

    public event Action? LoggedIn;

    public event Action? LoggedOut;

    public string ProviderName => "Facebook";

    public string ProviderIdentifierType => "facebookId";

    public bool IsInitialized => facebook.IsInitialized;

    public bool IsLoggingIn { get; private set; }

    public bool IsLoggedIn => facebook.IsLoggedIn;

    public string? SafeUserId => facebook.SafeUserId;

    public FbGetMeResult? me => facebookLogin.me;

    public IFacebookUtil Utils => this;

    public void LoginWithFacebook(Action<bool>? callback) => UpdateMgr.Inst.StartSequence(LogIn(callback));

    public void LogOut()
    {
        // Without a session nothing is started, so LoggedOut isn't raised for a player who wasn't
        // signed in.
        if (facebook is { IsInitialized: true, IsLoggedIn: true })
            UpdateMgr.Inst.StartSequence(LeaveAndTell());
    }

    public void LogPurchase(float amount, string currency, IReadOnlyDictionary<string, object> parameters) => facebook.LogPurchase(amount, currency, parameters);

    /// <summary>Empty where the game knows no such network.</summary>
    public string GetProfileImgUrl(string? fbId, string imgSize)
    {
        if (DeploymentSettings.Inst.socialNetwork is not { Length: > 0 } network)
            return "";
        var token = facebook.ClientAccessToken;
        // A bar at either end means that a half is missing, and the token is left out. In "12|ab"
        // the bar is at 2 and the last index is 4, so it is added; "|ab" has it at 0 and "12|" at
        // the last index, 2.
        var isWhole = token is { Length: > 0 } && token.IndexOf('|') is var bar && bar != 0 && bar != token.Length - 1;
        return $"{network}{fbId}/picture?width=200&height=200&type={imgSize}{(isWhole ? $"&access_token={token}" : "")}";
    }

    public void Dispose()
    {
        // Until these are removed, both publishers keep this object alive and go on calling it.
        facebookNetConfig.OnConfigurationUpdated -= HandleConfigurationUpdated;
        applicationEvents.ApplicationResumed -= HandleResumed;
    }

    private void HandleInitialized()
    {
        // Read first, because SendAppLaunch sends nothing while this is false.
        autoLogEvents = facebookNetConfig.AutoLogFacebookEvents;
        SendAppLaunch();
        facebookNetConfig.OnConfigurationUpdated += HandleConfigurationUpdated;
        applicationEvents.ApplicationResumed += HandleResumed;
    }

    private void HandleConfigurationUpdated(object config)
    {
        var was = autoLogEvents;
        autoLogEvents = facebookNetConfig.AutoLogFacebookEvents;
        facebook.SetAutoLogAppEventsEnabled(autoLogEvents);
        // An update that leaves the setting on counts as a launch. One that switches it on or off
        // doesn't, and if it stays off, SendAppLaunch stops it.
        if (was == autoLogEvents)
            SendAppLaunch();
    }

    /// <summary>The way to the network's own page and back is no new start.</summary>
    private void HandleResumed()
    {
        if (!IsLoggingIn)
            SendAppLaunch();
    }

    private void SendAppLaunch()
    {
        if (autoLogEvents)
            facebook.ActivateApp();
    }

    private IEnumerator LogIn(Action<bool>? callback)
    {
        // Ends once the server's values are there or the time is up. When waited reaches 20, the
        // flag is set, one more frame passes and the condition fails.
        for (var waited = 0f; !alreadyWaitedForConfig && facebookNetConfig.ConfiguredState != ConfiguredState.ServerValues; waited += Clock.RealDelta)
        {
            alreadyWaitedForConfig = waited >= PatienceWithConfig;
            yield return null;
        }
        alreadyWaitedForConfig = true;
        // True only while FacebookLogin is at work, not during the wait before or the validation
        // after. HandleResumed relies on it to ignore the return from the login page.
        IsLoggingIn = true;
        var login = facebookLogin.LoginWithFacebook();
        while (!login.IsCompleted)
            yield return null;
        IsLoggingIn = false;
        // The task is polled, not awaited, so its failure wouldn't throw here. It is logged, and
        // the session decides how to go on.
        if (login.Exception is { } failure)
            Log.Exception(failure);
        var isAccepted = false;
        if (!facebook.IsLoggedIn)
        {
            // IsFaulted has to be asked first, as Result would throw for a failed task. CANCEL
            // shows no alert.
            if (login.IsFaulted || login.Result == FacebookLoginResult.ERROR)
                yield return TellFailure();
        }
        else if (string.IsNullOrEmpty(SafeUserId))
        {
            // Without an id there is nobody to validate. This goes straight to the proxy, so
            // LoggedOut isn't raised, unlike after the refusal below.
            facebook.LogOut();
        }
        else
        {
            var approval = authentication.ValidateLogin(this, new AuthCredentials(SafeUserId, ("AuthToken", facebook.SafeTokenString!), ("FacebookId", SafeUserId)));
            while (!approval.IsCompleted)
                yield return null;
            // A check that fails or is cancelled counts as a refusal.
            isAccepted = approval is { IsCompletedSuccessfully: true, Result: AcceptLoginResult.ACCEPTED };
            if (isAccepted)
                NamePlayer(PlayerData.GetPlayerData());
            else
                LogOut();
        }
        // Called on cancel, error and refusal too, with false. On success it comes after the
        // player is named and before LoggedIn.
        callback?.Invoke(isAccepted);
        if (isAccepted)
            LoggedIn?.Invoke();
    }

    /// <summary>Once, however often it fails.</summary>
    private CoroutineHandle? TellFailure() => loginFailureCoro is { IsDone: false } ? null
        : loginFailureCoro = dialogs.Alert("ERROR", "facebook_login_failed");

    private void NamePlayer(PlayerData player)
    {
        // The name is taken only if there is one, the save belongs to this user, the network is
        // synced, and the player hasn't chosen a name. An empty name or GuestName is replaced,
        // "Ann" would stay.
        if (me?.firstName is not { Length: > 0 } firstName || player.facebookId != SafeUserId || ZOZNetworkUtil.Inst is not { IsSynced: true }
            || player.playerName is { Length: > 0 } name && name != ProfilePageData.GuestName)
            return;
        player.playerName = firstName;
        PlayerNetwork.Inst.Post();
    }

    private IEnumerator LeaveAndTell()
    {
        // The event waits until the proxy reports no user, so a handler that reads IsLoggedIn
        // doesn't find the old session.
        var leaving = facebookLogin.LoggedOut();
        while (!leaving.IsCompleted)
            yield return null;
        LoggedOut?.Invoke();
    }
}
