using LorvaneEvents;

/// <summary>
/// Sends one happening in the older form, the newer one, or both. What goes wrong there is only told as a warning: an error would be an
/// event again, and the game goes on in any case.
/// </summary>
internal static class Trials
{
    public static EventDefinitions Events => LorvaneAnalyticsV3.LocatorInst.Events;

    public static void Run(string trialName, Action older, Action newer)
    {
        try
        {
            MigrationExperimentService.TryRunTrialFromLocator<IAnalyticsMigrationExperiment>(trialName, older, newer);
        }
        catch (Exception exception)
        {
            Log.Warning($"An event was not sent ({trialName}): {exception}");
        }
    }
}
