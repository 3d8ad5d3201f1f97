using System.Collections;
using Brontal;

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

/// <summary>Tells the identity service whom its analytics speak of.</summary>
public sealed class SSInitializeBrontalIdConfig(string resourcePath) : InstantStep
{
    protected override void Run()
    {
        BrontalIdConfig.Initialize(Resources.Load<BrontalIdConfig>(resourcePath));
        StandardAnalytics.Install();
        PlayerData.GetPlayerData().NotifyOnUserId += SetBrontalProfileUserId;
    }

    private static void SetBrontalProfileUserId(string userId) => BrontalIdConfig.Analytics.GameUserId = userId;
}

/// <summary>Once per process: a restart of the game finds the SDK as it left it.</summary>
public sealed class SSInitializeBrontalSdk : StartupStep
{
    public override IEnumerator RunStep(IStartupServiceBridge startupServiceBridge) => BrontalPlatform.Exists ? Enumerable.Empty<object>().GetEnumerator() : SdkPackages.SetUp();
}

/// <summary>Tells the SDK who plays, and lets it begin when the game has time for it.</summary>
public sealed class BrontalPlatformStartupStep : InstantStep
{
    protected override void Run()
    {
        PlayerData.GetPlayerData().NotifyOnUserId += SetBrontalProfileUserId;
        if (!BrontalPlatform.Instance.Enabled)
            BrontalPlatform.Instance.StartRoutine(SdkPackages.EnableWhenMapStands());
    }

    private static void SetBrontalProfileUserId(string userId)
    {
        if (CorePackage.CoreApi is { } core && core.UserId != userId)
            core.SetProfileUserId(userId);
    }
}

/// <summary>Gives the social network's own part a frame to wake. There is none on a desktop, so nothing of its chatter has to be silenced.</summary>
public sealed class FacebookStartupStep : StartupStep
{
    public override IEnumerator RunStep(IStartupServiceBridge startupServiceBridge)
    {
        yield return null;
    }
}

public sealed class InstrumentationServiceStartupStep(IInstrumentationService instrumentationService) : StartupStep
{
    public override IEnumerator RunStep(IStartupServiceBridge startupServiceBridge)
    {
        yield return null;
        instrumentationService.Start();
    }
}
