public enum VexoApplicationState
{
    Active = 0,
    Modal = 1,
}

public partial class VexoApplication
{
    private int modalRefCount;

    public static VexoApplication? Inst => Instance;

    public bool IsModal => modalRefCount > 0;

    /// <summary>The table takes no touches meanwhile.</summary>
    public bool IsModalOrSpinner => IsModal || IsSpinner;

    /// <summary>Each "modal" needs an "active" of its own.</summary>
    public VexoApplicationState ApplicationState
    {
        get => IsModal ? VexoApplicationState.Modal : VexoApplicationState.Active;
        set => modalRefCount = Math.Max(0, modalRefCount + (value == VexoApplicationState.Modal ? 1 : -1));
    }

    public IPlatformInfo PlatformInfo => Locator.Inst.GetRequiredService<IPlatformInfo>();
}

public partial interface IPlatformProvider
{
    /// <summary>In the middle of the screen.</summary>
    void StartActivity() => StartActivity(0.5f, 0.5f);
}
