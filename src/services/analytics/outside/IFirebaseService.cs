/// <summary>
/// Declares what the analytics code asks of the outside platform: taking events, screens and user
/// properties, and giving out callable functions, with a switch for analytics and a state that
/// tells how far initialization has come.
/// </summary>
public enum FirebaseServiceState
{
    NOTINTIALIZED = 0,
    INITIALIZING = 1,
    SAFE_TO_USE = 2,
    NOT_SAFE_TO_USE = 3,
}

public interface IHttpsCallableReference;

/// <summary>The outside platform for crash reports, analytics and messages.</summary>
public interface IFirebaseService
{
    void LogEvent(string eventName, IDictionary<string, object?>? parameters);

    void SetUserProperty(string name, string? property);

    void SetUserId(string? userId);

    bool AnalyticsEnabled { get; set; }

    IHttpsCallableReference CloudFunction(string functionName);

    void SetCurrentScreen(string screenName, string? screenClass);

    void Initialize();

    FirebaseServiceState State { get; }

    event Action InitializationCompleted;
}
