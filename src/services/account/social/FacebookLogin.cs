/*
 * Signs the player in through IFacebookProxy and keeps the profile in me. LoginWithFacebook first
 * tries a session that is already there; if the profile request is refused with an OAuth error, it
 * waits for the logout and asks for a new login. Ask turns the proxy's callbacks into tasks, and
 * UpdateMeRecord fetches the profile. FacebookService drives all this from a coroutine.
 */
using System.Collections;

public enum FacebookLoginResult
{
    UNKNOWN,
    SUCCESS,
    CANCEL,
    ERROR,
}

/// <summary>Signs in at the social network and learns who that is.</summary>
public sealed class FacebookLogin(IFacebookProxy facebook)
{
    private const string MeQuery = "/me?fields=id,name,first_name,last_name,age_range,gender,locale,timezone,updated_time,verified,email";

    private static readonly string[] facebookLoginScope = ["public_profile", "email"];

    /// <summary>
    /// NEEDS_REAUTH sets apart the refusal that leads to a new login from a FAILURE, which ends the
    /// attempt.
    /// </summary>
    private enum UpdateMeResult
    {
        NEEDS_REAUTH,
        SUCCESS,
        FAILURE,
    }

    public FbGetMeResult? me { get; private set; }

    public async Task<FacebookLoginResult> LoginWithFacebook()
    {
        if (!facebook.IsInitialized)
            return FacebookLoginResult.ERROR;
        if (facebook.IsLoggedIn)
        {
            // Who signed in long ago may have to do so again.
            var known = await UpdateMeRecord(false);
            if (known != UpdateMeResult.NEEDS_REAUTH)
                return known == UpdateMeResult.SUCCESS ? FacebookLoginResult.SUCCESS : FacebookLoginResult.ERROR;
            await LoggedOut();
        }
        var answer = await Ask(callback => facebook.LogInWithReadPermissions(facebookLoginScope, callback));
        // The session decides here, not the answer. No session and no error text counts as the
        // player backing out.
        if (!facebook.IsLoggedIn)
        {
            if (string.IsNullOrEmpty(answer.Error))
                return FacebookLoginResult.CANCEL;
            Log.Error($"Facebook.login error: {answer.Error}");
            return FacebookLoginResult.ERROR;
        }
        FTUEAnalyticHelper.SendEventForParams(new FacebookSDKLoginFTUEEventParams());
        // Straight after a login an OAuth error is worth logging, hence the true. NEEDS_REAUTH
        // becomes ERROR here, so there is no second round.
        return await UpdateMeRecord(true) == UpdateMeResult.SUCCESS ? FacebookLoginResult.SUCCESS : FacebookLoginResult.ERROR;
    }

    /// <summary>Ends when the library has let go of its user.</summary>
    public Task LoggedOut()
    {
        facebook.LogOut();
        var done = new TaskCompletionSource();
        // The task is only ever completed with a result, so waiting for it doesn't throw when the
        // sequence fails.
        UpdateMgr.Inst.StartSequence(Wait()).onStoppedWithExceptionInfo += _ => done.TrySetResult();
        return done.Task;

        IEnumerator Wait()
        {
            while (facebook.IsLoggedIn)
                yield return null;
        }
    }

    private static Task<FacebookAnswer> Ask(Action<Action<FacebookAnswer>> question)
    {
        var answer = new TaskCompletionSource<FacebookAnswer>();
        // TrySetResult ignores a callback that comes twice, where SetResult would throw.
        question(told => answer.TrySetResult(told));
        return answer.Task;
    }

    private async Task<UpdateMeResult> UpdateMeRecord(bool logOAuthError)
    {
        // The record outlives a logout, so its id is compared with the current user. Another id or
        // an empty first name leads to a new request.
        if (me is { firstName: not "" } && me.id == facebook.SafeUserId)
            return UpdateMeResult.SUCCESS;
        var answer = await Ask(callback => facebook.Get(MeQuery, callback));
        if (string.IsNullOrEmpty(answer.Error) && answer.Values != null)
        {
            me = new FbGetMeResult(answer.Values);
            return UpdateMeResult.SUCCESS;
        }
        // True for values such as error = { type = "OAuthException" }, in upper or lower case. If
        // a part is missing or has another type, the casts give null and this is false.
        var isOAuthError = answer.Values?.GetValueOrDefault("error") is IReadOnlyDictionary<string, object?> error
            && "OAuthException".Equals(error.GetValueOrDefault("type") as string, StringComparison.OrdinalIgnoreCase);
        if (!isOAuthError || logOAuthError)
            HOKU.Error($"[FB Error] IAppRequestResult error: FacebookAPI.Me() {answer.Error}", HOKU.Topic.FACEBOOK);
        // Either kind of failure gives up the session, and FacebookService looks at IsLoggedIn
        // afterwards to tell how the login went.
        facebook.LogOut();
        return isOAuthError ? UpdateMeResult.NEEDS_REAUTH : UpdateMeResult.FAILURE;
    }
}
