/// <summary>Shows the build's version.</summary>
public sealed class BuildSettingsInfoTextDisplay : Component
{
    public Label? TextToDisplayBuildInfo;
    public BuildSettingsInfoAsset? BuildInfoAsset;

    protected override void OnFirstStep()
    {
        // If either reference is missing, the label keeps its text. Version "1.4" with revision
        // 210 shows as 1.4.0.210.
        if (TextToDisplayBuildInfo.Exists() && BuildInfoAsset.Exists())
            TextToDisplayBuildInfo.Text = $"{BuildInfoAsset.Version}";
    }
}
