// Components that scenes may carry from development. They keep their settings and do nothing.

public class AudioCapture : Component
{
    /// <summary>
    /// The path is ignored and no file is opened, so neither the number nor the order of calls
    /// matters.
    /// </summary>
    public void Initialize(string path)
    {
    }
}

public class ScreenCapture : Component
{
    /// <summary>
    /// These are the values of a newly made component; captureVideo being true starts no capture.
    /// </summary>
    public string folder = "ScreenshotFolder";
    public int frameRate = 30;
    public bool captureVideo = true;
    public bool captureAudio;
}

/// <summary>
/// The type has to exist for scenes that name it, even with an empty body. Behaviour added here
/// would run wherever a scene still carries it.
/// </summary>
public class CrappyFrameRate : Component;

public class CrappySpeakerSimulator : Component;

public class DebugResourceViewer : Component;

public class DebugCollisionRenderer : Component
{
    public bool renderOnlyWhenSelected;
    public float enlargeFactor = 1.01f;
    public float solidOpacity = 0.45f;
    public float triggerOpacity = 0.25f;
}

public class DebugLevelLoader : Component
{
    public float intervalInSec = 5;
}

public class DebugObjectWarning : Component
{
    public string text = "WARNING";

    /// <summary>
    /// Attaches nothing and never looks at obj, so null is accepted.
    /// </summary>
    public static void AttachWarning(GameObject? obj, string text)
    {
    }
}

public class DebugWorldTextMgr : Component
{
    /// <summary>
    /// Both templates are null until somebody assigns them.
    /// </summary>
    public GameObject? leftTextTemplate;
    public GameObject? rightTextTemplate;
}

public class DebugWaitForResourceMonitor : Component
{
    public string levelToLoad = "Startup";
}

public class FPSStats : Component
{
    public float updateInterval = 0.5f;
}

public class AssetInfoComponent : Component
{
    public DataAsset? asset;
    /// <summary>
    /// The arrays start empty, not null, and can be looped over at once; asset can be null.
    /// </summary>
    public string[] referencedByScenes = [];
    public string[] referencedByResources = [];
    public string[] referencedByBundles = [];
    public string node = "";
}

public class ResourceLog : Component
{
    public bool logSceneObjects = true;
    /// <summary>
    /// The one switch here that starts off.
    /// </summary>
    public bool logComponents;
    public bool logTextures = true;
    public bool logMeshes = true;
    public bool logAnimations = true;
    public bool logSounds = true;
    public bool logMaterials = true;
    public bool logTemplates = true;
    public bool skipStackTraces = true;
}
