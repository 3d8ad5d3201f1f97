namespace Brontal;

/// <summary>What the game tells the SDK, and asks of it.</summary>
public sealed class CoreApi(UserIdProvider userId, UserDataProvider userData, AdvertisingIdProvider advertisingId, GameLocaleProvider gameLocale)
{
    private List<Uri>? pendingDeepLinks = [];

    public event Action? OnBrontalSDKInitComplete;

    /// <summary>The program was opened by a link. Links that come before the game is ready wait for it.</summary>
    public event Action<Uri>? OnDeepLinkRequested;

    public string? UserId => userId.UserId;

    public bool UserEmailExists => userData.ExistsUserEmail();

    public bool GooglePlayAdTrackingEnabled => advertisingId.AdTrackingEnabled;

    /// <summary>None for a player who has left.</summary>
    public void SetProfileUserId(string? profileUserId) => userId.UserIdChanged(profileUserId);

    public void SetUserData(string? userName, string? email, string? firstName, string? lastName) =>
        userData.UserDataChanged(new UserData(userName, email, firstName, lastName));

    /// <summary>Refuses what isn't written as en_US.</summary>
    public void SetGameLocale(string locale) => gameLocale.GameLocaleChanged(locale);

    public void SetReadyForDeepLinks()
    {
        var waiting = pendingDeepLinks ?? [];
        pendingDeepLinks = null;
        waiting.ForEach(NotifyDeeplink);
    }

    public void HandleNativeOpenUrl(string text)
    {
        if (GetUriForString(text) is { } link)
            NotifyDeeplink(link);
    }

    /// <summary>None for a text that is no address.</summary>
    public static Uri? GetUriForString(string text)
    {
        if (Uri.TryCreate(text, UriKind.Absolute, out var link))
            return link;
        ZBLogger.LogWarning("Failed to parse deep link uri");
        return null;
    }

    public void NotifyDeeplink(Uri link)
    {
        if (pendingDeepLinks != null)
            pendingDeepLinks.Add(link);
        else
            OnDeepLinkRequested?.Invoke(link);
    }

    internal void NotifySdkInitComplete() => OnBrontalSDKInitComplete?.Invoke();
}
