public interface IFacebookUtil
{
    /// <summary>Where the photo of any of the network's users is to be had.</summary>
    string GetProfileImgUrl(string? fbId, string imgSize);
}

/// <summary>The social network.</summary>
public interface IFacebookService
{
    event Action LoggedIn;

    event Action LoggedOut;

    /// <summary>Whether this machine has the network's library.</summary>
    bool IsInitialized { get; }

    bool IsLoggingIn { get; }

    bool IsLoggedIn { get; }

    string? SafeUserId { get; }

    /// <summary>Who is signed in. Stays known after a logout.</summary>
    FbGetMeResult? me { get; }

    IFacebookUtil Utils { get; }

    /// <param name="callback">Hears true once the save belongs to this user.</param>
    void LoginWithFacebook(Action<bool>? callback);

    void LogOut();

    void LogPurchase(float amount, string currency, IReadOnlyDictionary<string, object> parameters);
}
