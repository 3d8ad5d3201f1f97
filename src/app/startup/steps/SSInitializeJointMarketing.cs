/*
 * Starts the joint marketing service and supplies it with the user id and with the synthetic id
 * from the configuration. Run subscribes to both sources, initializes the service, and last
 * watches the service itself as a dependency. When that dependency is removed,
 * HandleJointMarketingChanged takes back all three subscriptions. The nested reporter forwards
 * events between StartProcessing and StopProcessing.
 */
using Halcyra.Analytics;

/// <summary>Starts the marketing partner's service and tells it who the player is, as soon as that is known.</summary>
public sealed class SSInitializeJointMarketing(
    IJointMarketingService jointMarketingService,
    IServiceDependency serviceDependency,
    IPlayerData playerData,
    IEnvironmentSelector environmentSelector) : InstantStep
{
    protected override void Run()
    {
        serviceDependency.AddDependency<IVexoConfiguration>(HandleConfigurationChanged);
        // Heard at once when the player is known already.
        playerData.NotifyOnUserId += HandleUserIdChanged;
        // If the start fails, the exception is logged and the subscriptions stay, and the removal
        // of the service is still watched below.
        try
        {
            jointMarketingService.Initialize(environmentSelector.IsProduction ? "Android-Release" : "Android-Debug", Device.IsDebugBuild);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
        serviceDependency.AddDependency<IJointMarketingService>(HandleJointMarketingChanged);
    }

    private void HandleUserIdChanged(string userId) => jointMarketingService.SetAppUserId(userId);

    private void HandleConfigurationChanged(IVexoConfiguration configuration, bool isAdded)
    {
        // A missing id comes back as "" and fails the length pattern, so the service is not given
        // an empty one. The removal of a configuration changes nothing.
        if (isAdded && configuration.GetConfigurationString("syntheticId", "") is { Length: > 0 } syntheticId)
            jointMarketingService.SetSyntheticId(syntheticId);
    }

    private void HandleJointMarketingChanged(IJointMarketingService service, bool isAdded)
    {
        if (isAdded)
            return;
        // Each subscription made in Run needs its counterpart here, with the same handler; one
        // added there must be added here too.
        serviceDependency.RemoveDependency<IJointMarketingService>(HandleJointMarketingChanged);
        serviceDependency.RemoveDependency<IVexoConfiguration>(HandleConfigurationChanged);
        playerData.NotifyOnUserId -= HandleUserIdChanged;
    }

    /// <summary>Passes the game's events on to the marketing partner.</summary>
    public sealed class AnalyticsReporter(IJointMarketingService jointMarketingService) : IAnalyticsReporter
    {
        public string ReporterName => "JointMarketing";

        public bool IsProcessing { get; private set; }

        public void ReportEvent(IDictionary<string, object?> evt)
        {
            // An event that comes while processing is off is dropped, not kept for later.
            if (IsProcessing)
                jointMarketingService.ReportEvent(evt);
        }

        public void StartProcessing() => IsProcessing = true;

        public void StopProcessing() => IsProcessing = false;

        /// <summary>Nothing waits here.</summary>
        public void ImmediatelySendPendingAnalyticEvents()
        {
        }
    }
}
