public partial class FacebookProfile
{
    public string firstName { get; set; } = "";

    public string lastName { get; set; } = "";

    public string name { get; set; } = "";

    public string email { get; set; } = "";
}

public interface IFacebookUtil
{
    /// <summary>Where the photo of any of the network's users is to be had.</summary>
    string GetProfileImgUrl(string? fbId, string imgSize);
}

/// <summary>The social network.</summary>
[GameService]
public interface IFacebookService
{
    event Action LoggedIn;

    bool IsLoggingIn { get; }

    bool IsLoggedIn { get; }

    string? SafeUserId { get; }

    FacebookProfile? me { get; }

    IFacebookUtil Utils { get; }

    void LoginWithFacebook(Action<bool>? callback);

    void LogOut();
}
