/// <summary>The object of the whole application: its back button, its own events, and whether the player has to wait. Services are the locator's.</summary>
public partial class VexoApplication
{
    private readonly BackButtonManager backButtonManager = new();

    /// <summary>Whatever ends the process without a word has been reported before.</summary>
    static VexoApplication() => AppDomain.CurrentDomain.UnhandledException += static (_, end) =>
    {
        if (end.ExceptionObject is Exception exception)
            LogError("Unhandled Exception", exception);
    };

    public VexoApplication(IPlatformProvider platformProvider)
    {
        PlatformProvider = platformProvider;
        Instance = this;
        var owner = new GameObject(nameof(VexoApplication));
        SceneManager.KeepAcrossLoads(owner);
        owner.AddComponent<VexoApplicationBehaviour>();
    }

    public delegate void HardwareBackPressedHandler();

    /// <summary>None until the application has been made.</summary>
    public static VexoApplication? Instance { get; private set; }

    public IPlatformProvider PlatformProvider { get; set; }

    /// <summary>When the player's folder was made.</summary>
    public DateTime InstallDate { get; } = FileIOHelper.GetCreationTime(Application.DataFolder);

    public bool IsSpinner => PlatformProvider.HasActivityIndicator;

    public void AddHardwareBackEventCallback(HardwareBackPressedHandler handler) => backButtonManager.AddHardwareBackEventCallback(handler);

    public void RemoveHardwareBackEventCallback(HardwareBackPressedHandler handler) => backButtonManager.RemoveHardwareBackEventCallback(handler);

    /// <summary>Nothing lies over the screen with this handler: it would hear the next Escape, and no dialog and no wait keeps the player from it.</summary>
    public static bool IsOnTop(HardwareBackPressedHandler handler) =>
        Instance is { IsModalOrSpinner: false } application && application.backButtonManager.IsNext(handler);

    public IDisabledBackButtonContext RetainDisableBackButtonHandler() => backButtonManager.RetainDisableBackButtonHandler();

    public void ReleaseDisableBackButtonHandler(IDisabledBackButtonContext? context) => backButtonManager.ReleaseDisableBackButtonHandler(context);

    public void ResetHardwareBackButtonCallbacksAndLocks() => backButtonManager.Reset();

    /// <summary>A press is lost while the player has to wait.</summary>
    public void SendHardwareBackEvent()
    {
        if (!IsSpinner)
            backButtonManager.SendHardwareBackButtonEvent();
    }
}
