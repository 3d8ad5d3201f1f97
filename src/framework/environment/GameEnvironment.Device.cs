/*
 * Describes device, build and display as keys in named groups, against which requirements are
 * tested. SetPermanentEnvironment pushes the platform facts and calls SetBuildEnvironment, which
 * loads the build settings that FullAppVersion and the game keys read later. The display keys
 * depend on the screen size, so WatchScreenSize compares it every frame and has them built again
 * after a change.
 */
using System.Collections;

/// <summary>The groups about device, build and display.</summary>
public partial class GameEnvironment
{
    /// <summary>
    /// The size is shared by all instances, and WatchScreenSize overwrites it when it starts.
    /// </summary>
    private static int prevScreenWidth;
    private static int prevScreenHeight;

    private BuildSettingsInfoAsset? buildSettings;
    private bool permanentEnvironmentSet;
    private bool buildEnvironmentSet;

    public Version FullAppVersion()
    {
        var version = _vexoAppInfo.AppVersion;
        // Version uses -1 for a build number that was not given, but its constructor refuses
        // negative parts, hence the 0. "2.5" with revision 1234 becomes 2.5.0.1234. Without
        // settings or with a negative revision the plain version is returned.
        return buildSettings is { svnRevision: >= 0 and var revision }
            ? new Version(version.Major, version.Minor, Math.Max(version.Build, 0), revision)
            : version;
    }

    private void SetPermanentEnvironment()
    {
        // Holds the watchers of these groups back while many keys come in. The same groups must be
        // enabled again at the end, or their watchers stay silent.
        DisableChangeCallbacks(platformKey, productionEnvironmentKey, definesKey);
        AddEnvironmentDescriptor("ENGINE_ANDROID", definesKey);
        AddEnvironmentDescriptor("RELEASE_BUILD", buildKey, definesKey);
        AddEnvironmentDescriptor("prod", productionEnvironmentKey);
        object[] facts =
        [
            DeviceInfo.BuildPlatformId, "device", DeviceInfo.PlatformId, Device.Platform, DeviceInfo.IsDecent ? "decent" : "crappy",
            Device.GraphicsVersion, Device.GraphicsName, Device.OperatingSystemText, DeviceInfo.PhoneModel, Device.Type,
        ];
        foreach (var fact in facts)
            AddEnvironmentDescriptor(fact, platformKey);
        SetPermanentUserEnvironment();
        SetBuildEnvironment();
        permanentEnvironmentSet = true;
        ReenableChangeCallbacks(platformKey, productionEnvironmentKey, definesKey);
    }

    private void SetBuildEnvironment()
    {
        // Set before the settings are looked for, so it tells that this step ran, not that
        // settings were found.
        buildEnvironmentSet = true;
        buildSettings = buildSettings.OrNull() ?? BuildSettingsInfoAsset.Get();
        if (buildSettings == null)
            return;
        SetBuildEnvironmentGame(buildKey, gameKey);
        AddEnvironmentDescriptor($"v{buildSettings.bundleVersion}", buildKey);
        if (buildSettings.svnRevision >= 0)
            AddEnvironmentDescriptor($"v{buildSettings.Version}", buildKey);
        AddEnvironmentDescriptor($"r{buildSettings.svnRevision}", buildKey);
        // Cutting starts at the second separator: "ENABLE_FAST_MODE" also gives "ENABLE_FAST", but
        // not the far too general "ENABLE".
        foreach (var define in buildSettings.scriptCompilationDefines)
            if (define != "ENGINE_EDITOR")
                AddEnvironmentDescriptor(define, false, 2, 4, definesKey);
    }

    private void SetBuildEnvironmentGame(params string[] environmentNames)
    {
        // The game group is also filled from SetGameEnvironment, which may run while there are no
        // settings.
        if (!buildSettings.Exists())
            return;
        AddEnvironmentDescriptor(buildSettings.bundleIdentifier, false, 2, 5, environmentNames);
        // The name goes in whole, without its beginnings, but also with blanks: "My-Game" gives
        // "My Game" as well.
        AddEnvironmentDescriptor(buildSettings.productName, true, 0, 1, environmentNames);
    }

    private void SetDisplayEnvironment() => Refill(displayKey, () =>
    {
        var (width, height) = (DeviceInfo.ScreenWidth, DeviceInfo.ScreenHeight);
        // The longer side decides, so turning the device keeps the class: 1080 by 1920 and 1920 by
        // 1080 are both "hiRes". 1600 by 900 is "standardPlus", 1280 by 720 "standardMinus".
        string[] resolution = Math.Max(width, height) switch
        {
            >= 1920 => ["hiRes", "highRes", "highResolution"],
            >= 1440 => ["standard", "standardRes", "standardResolution", "standardPlus"],
            >= 960 => ["standard", "standardRes", "standardResolution", "standardMinus"],
            _ => ["loRes", "lowRes", "lowResolution"],
        };
        foreach (var name in resolution)
            AddEnvironmentDescriptor(name, displayKey);
        AddEnvironmentDescriptor(height < width ? "landscape" : width < height ? "portrait" : "square", displayKey);
    });

    private IEnumerator WatchScreenSize()
    {
        (prevScreenWidth, prevScreenHeight) = (Screen.Width, Screen.Height);
        while (this.Exists())
        {
            // The size at the start is only remembered. The display keys are built here only when
            // a later frame differs from it.
            if (prevScreenWidth != Screen.Width || prevScreenHeight != Screen.Height)
            {
                (prevScreenWidth, prevScreenHeight) = (Screen.Width, Screen.Height);
                SetDisplayEnvironment();
            }
            yield return null;
        }
    }
}
