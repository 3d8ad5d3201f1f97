/// <summary>
/// Stands for the outside platform on a machine that has none: it is ready at once, and what it is told stays here and is only counted. It
/// takes nothing before the player has passed the consents.
/// </summary>
public sealed class FirebaseService : IFirebaseService
{
    private const string PLAYERPREFSKEY_ENABLED = "firebaseservice.analytics.enabled";

    private readonly IPlayerPrefsService _playerPrefsService;
    private readonly IPrivacyFlowStatus _privacyFlowStatus;
    private readonly ICustomLogger _logger;
    private bool _analyticsEnabled;
    private bool _analyticsEnabledRequested;

    public FirebaseService(IPlayerPrefsService playerPrefsService, IPrivacyFlowStatus privacyFlowStatus, ICustomLogger logger)
    {
        (_playerPrefsService, _privacyFlowStatus, _logger) = (playerPrefsService, privacyFlowStatus, logger);
        // A missing setting counts as 1, so analytics is wanted by default. If consent is still
        // open, the wish stays true while _analyticsEnabled is put back to false until
        // OnPastPrivacyFlow is raised.
        _analyticsEnabled = _analyticsEnabledRequested = playerPrefsService.GetInt(PLAYERPREFSKEY_ENABLED, 1) == 1;
        if (!_analyticsEnabled || privacyFlowStatus.IsPastPrivacyFlow)
            return;
        _analyticsEnabled = false;
        privacyFlowStatus.OnPastPrivacyFlow += ApplyRequest;
    }

    /// <summary>It is always completed.</summary>
    public event Action InitializationCompleted
    {
        // The handler is called within the subscription and not stored, which leaves nothing to
        // remove.
        add => value();
        remove { }
    }

    public FirebaseServiceState State => FirebaseServiceState.SAFE_TO_USE;

    /// <summary>How many events it was told.</summary>
    public int EventCount { get; private set; }

    public bool AnalyticsEnabled
    {
        get => _analyticsEnabled;
        set
        {
            // Noted before the early returns, because ApplyRequest reads it. Wanted at the start
            // and then switched off before consent, the value is already false and the setter
            // returns below, yet the noted wish keeps analytics off when consent comes.
            _analyticsEnabledRequested = value;
            if (_analyticsEnabled == value)
                return;
            if (value && !_privacyFlowStatus.IsPastPrivacyFlow)
            {
                _logger.DebugLog("Blocked attempt to enable FirebaseAnalytics before gameplay consent has been granted");
                return;
            }
            _analyticsEnabled = value;
            _logger.DebugLog(value ? "Enable FirebaseAnalytics" : "Disable FirebaseAnalytics");
            _playerPrefsService.SetInt(PLAYERPREFSKEY_ENABLED, value ? 1 : 0);
            _playerPrefsService.Save();
        }
    }

    public void Initialize()
    {
    }

    public void LogEvent(string eventName, IDictionary<string, object?>? parameters) => EventCount++;

    public void SetUserProperty(string name, string? property)
    {
    }

    public void SetUserId(string? userId)
    {
    }

    public void SetCurrentScreen(string screenName, string? screenClass) => EventCount++;

    public IHttpsCallableReference CloudFunction(string functionName) => throw new InvalidOperationException("Cloudfunctions are disabled.");

    private void ApplyRequest()
    {
        // Unsubscribes first, so the wish is applied once. It goes through the setter, which
        // checks the consent again; IsPastPrivacyFlow must therefore already be true when the
        // event is raised.
        _privacyFlowStatus.OnPastPrivacyFlow -= ApplyRequest;
        AnalyticsEnabled = _analyticsEnabledRequested;
    }
}
