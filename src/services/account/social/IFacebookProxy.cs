/// <summary>What the game needs of the social network's own library.</summary>
public interface IFacebookProxy
{
    bool IsInitialized { get; }

    bool IsLoggedIn { get; }

    /// <summary>Of the access token that holds now.</summary>
    string? SafeUserId { get; }

    string? SafeTokenString { get; }

    /// <summary>By which the game itself is known there: its id, a bar and its secret.</summary>
    string? ClientAccessToken { get; }

    void Init(Action onInitComplete);

    /// <summary>Counts a start of the game.</summary>
    void ActivateApp();

    void SetAutoLogAppEventsEnabled(bool isEnabled);

    void LogInWithReadPermissions(IReadOnlyList<string> permissions, Action<FacebookAnswer> callback);

    void Get(string query, Action<FacebookAnswer> callback);

    void LogPurchase(float amount, string currency, IReadOnlyDictionary<string, object> parameters);

    void LogOut();
}

/// <param name="Values">What was asked for, or what went wrong in more detail.</param>
public sealed record FacebookAnswer(string? Error, IReadOnlyDictionary<string, object?>? Values = null);

/// <summary>The network makes no library for desktops, so it never comes up here and nobody is signed in.</summary>
public sealed class FacebookProxy : IFacebookProxy
{
    private static readonly FacebookAnswer NoLibrary = new("There is no such library on this machine");

    public bool IsInitialized => false;

    public bool IsLoggedIn => false;

    public string? SafeUserId => null;

    public string? SafeTokenString => null;

    public string? ClientAccessToken => null;

    public void Init(Action onInitComplete)
    {
    }

    public void ActivateApp()
    {
    }

    public void SetAutoLogAppEventsEnabled(bool isEnabled)
    {
    }

    public void LogInWithReadPermissions(IReadOnlyList<string> permissions, Action<FacebookAnswer> callback) => callback(NoLibrary);

    public void Get(string query, Action<FacebookAnswer> callback) => callback(NoLibrary);

    public void LogPurchase(float amount, string currency, IReadOnlyDictionary<string, object> parameters)
    {
    }

    public void LogOut()
    {
    }
}
