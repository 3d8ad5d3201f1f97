namespace Halcyra.Helpshift;

/// <summary>What a listener hears of the customer support.</summary>
public static class HelpshiftEvent
{
    public const string RECEIVED_UNREAD_MESSAGE_COUNT = "receivedUnreadMessageCount";
    public const string DATA_MESSAGE_COUNT = "count";
}

public enum HelpshiftAuthenticationFailureReason
{
    AUTH_TOKEN_NOT_PROVIDED,
    INVALID_AUTH_TOKEN,
    UNKNOWN,
}

public interface IHelpshiftEventsListener
{
    void HandleHelpshiftEvent(string eventName, Dictionary<string, object>? eventData);

    void AuthenticationFailedForUser(HelpshiftAuthenticationFailureReason reason);
}

/// <summary>
/// The kit of the customer support. A phone shows its screens inside the game; a desktop opens its pages in the browser, or the help that
/// comes with the program where no support is set up. What describes the player stays here: an address is no place for it.
/// </summary>
public sealed class HelpshiftSdk
{
    private readonly string domain;
    private IHelpshiftEventsListener? listener;

    private HelpshiftSdk(string domain) => this.domain = domain;

    public static HelpshiftSdk Install(string platformId, string domain, Dictionary<string, object> configuration)
    {
        if (domain.Length > 0 && (platformId.Length == 0 || Uri.CheckHostName(domain) != UriHostNameType.Dns))
            throw new ArgumentException($"There is no support for \"{platformId}\" at \"{domain}\"", nameof(domain));
        return new(domain);
    }

    public void SetHelpshiftEventsListener(IHelpshiftEventsListener events) => listener = events;

    /// <summary>The browser keeps its own log-in.</summary>
    public void Login(Dictionary<string, string> userData, bool clearAnonymousUser)
    {
    }

    /// <inheritdoc cref="Login"/>
    public void Logout()
    {
    }

    /// <summary>Conversations are held in the browser, so none waits to be read here.</summary>
    public void RequestUnreadMessageCount(bool fetchFromServer) => listener?.HandleHelpshiftEvent(HelpshiftEvent.RECEIVED_UNREAD_MESSAGE_COUNT,
        new() { [HelpshiftEvent.DATA_MESSAGE_COUNT] = 0 });

    public void ShowConversation(Dictionary<string, object> config) => Open("contact/");

    public void ShowFAQs(Dictionary<string, object> config) => Open("");

    public void ShowSingleFAQ(string id, Dictionary<string, object> config) => Open($"faq/{Uri.EscapeDataString(id)}/");

    private void Open(string path) => OpenHyperlinks.Open(domain.Length == 0 ? OpenHyperlinks.SupportPage : $"https://{domain}/{path}");
}
