/// <summary>The customer support, where players write and read answers.</summary>
public interface ILorvaneHelpshift
{
    bool IsEnabled { get; }

    bool IsEnabledForPrivacyOptions { get; }

    int UnreadMessageCount { get; }

    bool HasUnreadMessage { get; }

    void Login();

    void Logout();

    void ShowConversation();

    void ShowFAQs();

    void ShowSingleFAQ(string id);

    void ShowSingleFAQWithNoCustomConfig(string id);

    void RequestUnreadMessageCount();
}
