public partial class FacebookProfile
{
    public string firstName { get; set; } = "";

    public string lastName { get; set; } = "";

    public string email { get; set; } = "";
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

    void LoginWithFacebook(Action<bool>? callback);

    void LogOut();
}
