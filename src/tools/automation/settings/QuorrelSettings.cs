/*
 * Holds the project's settings for automated tests, kept as an asset in the build's resources, and
 * names the classes that record, find targets and play. The shared instance is looked up when
 * first needed. Two values are settled at each reading: the service address comes from the asset's
 * override or else from the configuration provider, and the product name from its override or else
 * from the app's info service.
 */
namespace Brontal.Quorrel;

public class QuorrelSettings : DataAsset
{
    private const string AssetName = "Tessick Settings";

    private static QuorrelSettings? instance;

    [Stored("ProductName")]
    private string? productNameOverride;

    [Stored("CustomQuorrelServicesApiRoot")]
    private string? customQuorrelServicesApiRoot;

    public static QuorrelSettings? Instance
    {
        get
        {
            // Only a found asset is kept. While it is missing, each reading searches and logs
            // again, and callers get null.
            instance = instance.OrNull() ?? LoadTessickSettings();
            if (instance == null)
                Log.Error("Tessick settings can't be loaded - an instance of the TessickSettings asset should be in the build's Resources folder");
            return instance;
        }
    }

    [Stored]
    public string ProjectBellwynApiKey { get; set; } = "enter the project's key";

    /// <summary>Layers whose things tests may touch, a bit each.</summary>
    [Stored]
    public int Interactable3dLayers { get; set; }

    [Stored]
    public bool AutoNotifyInteractions { get; set; }

    [Stored]
    public float MinSecondsBetweenActions { get; set; } = 0.85f;

    [Stored]
    public string? InteractionsCameraName { get; set; }

    [Stored]
    public bool AutoRecordInputFields { get; set; }

    /// <summary>Whatever is set, tests run at the game's own speed.</summary>
    [Stored]
    public float SpeedMultiplier
    {
        get => 1;
        set => _ = value;
    }

    [Stored]
    public bool ClickOnObjectsSendingEventsDirectly { get; set; }

    [Stored]
    public bool ShowAdvancedSettings { get; set; }

    /// <summary>Takes the place of <see cref="HarboryUrl"/>; ends with a slash.</summary>
    public string? CustomQuorrelServicesApiRoot
    {
        get
        {
            var root = customQuorrelServicesApiRoot?.Trim();
            // An unset root stays null and a blank one becomes empty, and HarboryUrl takes both as
            // no override. " host/api " becomes "host/api/".
            return string.IsNullOrEmpty(root) || root.EndsWith('/') ? root : root + "/";
        }
        set => customQuorrelServicesApiRoot = value;
    }

    public string? HarboryUrl
    {
        get => CustomQuorrelServicesApiRoot is { Length: > 0 } root ? root : AutomationConfigProvider.HarboryUrl;
        // Goes to the provider, not to the override, so the new value is seen here only while no
        // override is set.
        set => AutomationConfigProvider.HarboryUrl = value;
    }

    public string ProductName
    {
        get => productNameOverride is { Length: > 0 } name ? name : Services.Of<IVexoAppInfo>().ProductName;
        set => productNameOverride = value;
    }

    public static QuorrelSettings? LoadTessickSettings() => Resources.Find<QuorrelSettings>(AssetName);

    /// <summary>
    /// Checks the form alone. The default text is no GUID, so a project that never entered a key
    /// fails.
    /// </summary>
    public bool IsAValidBellwynApiKey() => Guid.TryParse(ProjectBellwynApiKey, out _);
}

/// <summary>Which classes record, look for targets and play tests.</summary>
public static class QuorrelServiceConfig
{
    public static Type RecorderType { get; set; } = typeof(QuorrelRecorder);

    public static Type TargetFinderType { get; set; } = typeof(TargetFinder);

    public static Type TestRunnerType { get; set; } = typeof(QuorrelTestRunner);
}

public class QuorrelTestSettingDto
{
    public string? key;
    public string? value;
}
