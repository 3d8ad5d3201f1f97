/*
 * Connects the game to the customer support kit and keeps the number of unread answers. The
 * constructor installs the kit, registers itself as listener and subscribes Login to the barrier
 * service. Login then asks for the unread count, and the answer comes back through
 * HandleHelpshiftEvent into UnreadMessageCount. Calls to the kit pass through With, which logs an
 * error instead if the installation failed.
 */
using System.Globalization;
using Halcyra.Helpshift;

/// <summary>Opens the customer support, and counts the answers that wait there. Without its kit nothing happens but a note in the log.</summary>
public sealed class LorvaneHelpshift : ILorvaneHelpshift, IHelpshiftEventsListener, IDisposable
{
    private readonly ILorvaneApp lorvaneApp;
    private readonly ILorvaneHelpshiftUser helpshiftUser;
    private readonly ILorvaneHelpshiftConversationConfigs conversationConfigs;
    private readonly IBarrierService barrierService;
    /// <summary>
    /// Stays null if Install throws, which With checks on each call.
    /// </summary>
    private readonly HelpshiftSdk? helpshiftSdk;

    public LorvaneHelpshift(ILorvaneApp lorvaneApp, ILorvaneHelpshiftUser helpshiftUser, ILorvaneHelpshiftConversationConfigs conversationConfigs,
        IBarrierService barrierService)
    {
        (this.lorvaneApp, this.helpshiftUser, this.conversationConfigs, this.barrierService) = (lorvaneApp, helpshiftUser, conversationConfigs, barrierService);
        Note("Create");
        // Install throws if a domain is set without a platform id or is not a DNS name. The
        // failure is logged and the game goes on without support; an empty domain is accepted.
        try
        {
            var settings = DeploymentSettings.Inst;
            helpshiftSdk = HelpshiftSdk.Install(settings.supportPlatformId, settings.supportDomain, new() { ["enableLogging"] = true });
            // Must precede the first Login, or the answer to its count request finds no listener.
            helpshiftSdk.SetHelpshiftEventsListener(this);
            Note("Initialized");
        }
        catch (Exception exception)
        {
            HOKU.Error("Unable to InitializeHelpshift.", HOKU.Topic.HELPSHIFT, exception);
        }
        barrierService.OnAfterBarrier += Login;
    }

    public bool IsEnabled => lorvaneApp.IsHelpshiftEnabled;

    public bool IsEnabledForPrivacyOptions => IsEnabled && lorvaneApp.IsHelpshiftEnabledForPrivacyOptions;

    /// <summary>
    /// Changed by a count event and by opening the conversation; it is 0 until then.
    /// </summary>
    public int UnreadMessageCount { get; private set; }

    public bool HasUnreadMessage => UnreadMessageCount > 0;

    public void Login()
    {
        Note(nameof(Login));
        With(nameof(Login), sdk =>
        {
            // The log-in comes before the request, so that the count is asked for the player just
            // logged in.
            sdk.Login(helpshiftUser.GetUserData(), true);
            RequestUnreadMessageCount();
        });
    }

    public void Logout()
    {
        Note(nameof(Logout));
        With(nameof(Logout), static sdk => sdk.Logout());
    }

    public void ShowConversation()
    {
        Note(nameof(ShowConversation));
        With(nameof(ShowConversation), sdk =>
        {
            sdk.ShowConversation(conversationConfigs.GetConfigMap());
            // Opening the conversation counts as reading it. Without the kit this is not reached
            // and the count stays.
            UnreadMessageCount = 0;
        });
    }

    public void ShowFAQs()
    {
        Note(nameof(ShowFAQs));
        With(nameof(ShowFAQs), sdk => sdk.ShowFAQs(conversationConfigs.GetConfigMap()));
    }

    public void ShowSingleFAQ(string id)
    {
        Note(nameof(ShowSingleFAQ));
        With(nameof(ShowSingleFAQ), sdk => sdk.ShowSingleFAQ(id, conversationConfigs.GetConfigMap()));
    }

    /// <summary>
    /// Hands over an empty configuration, so no data about the player goes along.
    /// </summary>
    public void ShowSingleFAQWithNoCustomConfig(string id) => With(nameof(ShowSingleFAQWithNoCustomConfig), sdk => sdk.ShowSingleFAQ(id, []));

    public void RequestUnreadMessageCount()
    {
        Note(nameof(RequestUnreadMessageCount));
        With(nameof(RequestUnreadMessageCount), static sdk => sdk.RequestUnreadMessageCount(true));
    }

    /// <summary>
    /// Other events are only logged. Missing data or a missing count is logged as an error and
    /// leaves the last known count in place.
    /// </summary>
    public void HandleHelpshiftEvent(string eventName, Dictionary<string, object>? eventData)
    {
        // Null data is read as empty here, so the event is logged before the null check below
        // reports it.
        Note($"Helpshift - event_{eventName} {string.Concat((eventData ?? []).Select(static entry => $"{entry.Key}:{entry.Value}"))}");
        if (eventName != HelpshiftEvent.RECEIVED_UNREAD_MESSAGE_COUNT)
            return;
        if (eventData == null)
        {
            HOKU.Error("HelpshiftEvent.DATA_MESSAGE_COUNT eventData == null", HOKU.Topic.HELPSHIFT);
            return;
        }
        if (!eventData.TryGetValue(HelpshiftEvent.DATA_MESSAGE_COUNT, out var count))
        {
            HOKU.Error("HelpshiftEvent.DATA_MESSAGE_COUNT eventData does not contain key HelpshiftEvent.DATA_MESSAGE_COUNT", HOKU.Topic.HELPSHIFT);
            return;
        }
        Note($"eventData[HelpshiftEvent.DATA_MESSAGE_COUNT] = {count}");
        // The value arrives as an object, so a number and a text such as "3" both work; text that
        // is no number throws.
        UnreadMessageCount = Convert.ToInt32(count, CultureInfo.InvariantCulture);
        Note($"unreadMessageCount = {UnreadMessageCount}");
    }

    public void AuthenticationFailedForUser(HelpshiftAuthenticationFailureReason reason) => Note($"Helpshift - Authentication Failed for reason {reason}");

    /// <summary>
    /// Unsubscribing matters: the barrier service would otherwise keep this object alive and log it
    /// in again after its disposal.
    /// </summary>
    public void Dispose()
    {
        Logout();
        barrierService.OnAfterBarrier -= Login;
    }

    private static void Note(string message) => HOKU.Warn(message, HOKU.Topic.HELPSHIFT);

    /// <summary>
    /// Runs the action at once and lets its exceptions through to the caller. The operation's name
    /// serves the log alone.
    /// </summary>
    private void With(string operation, Action<HelpshiftSdk> action)
    {
        if (helpshiftSdk == null)
            HOKU.Error($"{operation}() - helpshiftSdk == null", HOKU.Topic.HELPSHIFT);
        else
            action(helpshiftSdk);
    }
}
