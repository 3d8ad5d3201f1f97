/// <summary>One theme of the welcome screen and when it may show.</summary>
public interface ISplashScreenConfig
{
    string Id { get; }

    bool ImageToggle { get; }

    DateTime StartTime { get; }

    DateTime EndTime { get; }

    int MinLevelRequirement { get; }

    /// <summary>Lower numbers win.</summary>
    int Priority { get; }

    ISplashScreenConfig Clone();
}

public interface ISplashScreenConfigValidator
{
    bool IsValid(ISplashScreenConfig config);
}

public interface ISplashScreenAnalytics
{
    void SendWelcomeScreenIdEvent(string screenId);
}

/// <summary>The rules by which a theme is chosen.</summary>
public interface ISplashScreenConfigAccess
{
    bool IsActive(ISplashScreenConfig config);

    ISplashScreenConfig? GetConfig(ISplashScreenConfigDb db, string id);

    ISplashScreenConfig? GetActiveSplashScreenConfig(ISplashScreenConfigDb db, ISplashScreenConfigValidator? additionalValidator);
}

/// <summary>The themes as the live configuration has them.</summary>
public interface ISplashScreenConfigDb
{
    bool IsFeatureEnabled();

    ISplashScreenConfig? GetActiveSplashScreenConfig(ISplashScreenConfigValidator? additionalValidator);

    ISplashScreenConfig? GetSplashScreenConfigById(string? id);

    IReadOnlyList<ISplashScreenConfig>? SplashScreenConfigs { get; }

    bool IsSplashScreenActive();
}

/// <summary>Remembers a theme, so that the next start can show it before anything is downloaded.</summary>
public interface ISplashScreenConfigController
{
    SplashScreenSavedData SavedData { get; }

    void SetSplashScreenConfigForNextStartUp();

    void SetSaveData(ISplashScreenConfig? config);
}
