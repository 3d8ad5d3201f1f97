/// <summary>The application object, which holds the back button's handlers.</summary>
[NotBuilt]
public partial class VexoApplication
{
    public delegate void HardwareBackPressedHandler();

    /// <summary>None until the application has been made.</summary>
    public static VexoApplication? Instance { get; private set; }
}
