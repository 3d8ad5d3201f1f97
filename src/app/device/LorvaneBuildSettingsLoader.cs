public sealed class LorvaneBuildSettingsLoader : Component
{
    public BuildSettingsInfoAsset? buildSettings;

    protected override void OnCreated()
    {
        if (buildSettings.Exists())
            AndroidSustainedPerformanceMode.NotifyOfBuildSettings(buildSettings.sustainedPerformanceMode);
    }
}
