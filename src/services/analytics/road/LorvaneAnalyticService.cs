using LorvaneEvents;

/// <summary>The application's own events also have a newer form, and either or both may be sent.</summary>
public sealed class LorvaneAnalyticService : AnalyticEventService
{
    private static readonly string[] DevelopmentKeys = ["attr50", "attr51", "attr52"];

    public override void Publish(IAnalyticEvent analyticEvent)
    {
        if (!OvmarkAnalyticHelper.CanSendOvmarkEventToV3(analyticEvent))
        {
            base.Publish(analyticEvent);
            return;
        }
        if (analyticEvent is AnalyticEvent own && !DevelopmentKeys.Any(own.EventData.ContainsKey))
            AddDevelopmentData(own);
        MigrationExperimentService.TryRunTrialFromLocator<IAnalyticsMigrationExperiment>(AnalyticsMigrationExperimentNames.Ovmark,
            () => PublishOlder(analyticEvent), () => SendNewer(analyticEvent));
    }

    private static void SendNewer(IAnalyticEvent analyticEvent)
    {
        if (!OvmarkAnalyticHelper.TrySendOvmarkEventV3(analyticEvent))
            VexoApplication.LogError($"Failed to find and send V3 event for {analyticEvent.GetType().Name}");
    }

    private void PublishOlder(IAnalyticEvent analyticEvent)
    {
        if (AnalyticsMigrationExperiment.Inst is { } experiment && !experiment.HasTag(analyticEvent))
            experiment.TagAnalyticEventForFuture(analyticEvent);
        base.Publish(analyticEvent);
    }

    private static void AddDevelopmentData(AnalyticEvent analyticEvent)
    {
        var build = Services.Of<IDevelopmentBuildEventDataProvider>();
        analyticEvent.Add("attr50", build.RestartSequenceNum);
        analyticEvent.Add("attr51", build.SvnRevision);
        analyticEvent.Add("attr52", build.SvnBranch);
    }
}
