/// <summary>Adds keys and notes to later crash reports.</summary>
[GameService]
public interface ICrashlyticsService
{
    void Crash();

    void SetUserId(string userIdentifier);

    string GetUserId();

    void Log(string message);

    void LogException(Exception e);

    void SetCustomKey(string key, string? value);

    bool IsCrashlyticsCollectionEnabled { get; set; }
}
