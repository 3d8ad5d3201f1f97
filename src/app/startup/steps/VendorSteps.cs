// Bring up what other makers' services the game uses. None waits for an answer.

public sealed class SSInitializeFirebase(Func<IFirebaseService> firebaseService) : InstantStep
{
    protected override void Run() => firebaseService().Initialize();
}

/// <summary>Crash reports are collected only while the player is past the consents.</summary>
public sealed class SSInitializeCrashlytics(
    Func<ICrashlyticsService> crashlyticsService,
    Func<IPlatformInfo> platformInfo,
    Func<IPrivacyFlowStatus> privacyFlowStatus) : InstantStep
{
    protected override void Run()
    {
        var crashlytics = crashlyticsService();
        var privacy = privacyFlowStatus();
        crashlytics.SetUserId(platformInfo().InstallId);
        crashlytics.IsCrashlyticsCollectionEnabled = privacy.IsPastPrivacyFlow;
        privacy.OnPastPrivacyFlow += () => crashlytics.IsCrashlyticsCollectionEnabled = true;
        privacy.OnResetPrivacyFlow += () => crashlytics.IsCrashlyticsCollectionEnabled = false;
    }
}

/// <summary>Never asks the player by itself whether notifications may come.</summary>
public sealed class SSInitializeNotificationService(ILorvaneNotificationService notificationService) : InstantStep
{
    protected override void Run() => notificationService.TryInitialize(false);
}
