/// <summary>The application object, which holds the back button's handlers.</summary>
[NotBuilt]
public class VexoApplication : Component
{
    public delegate void HardwareBackPressedHandler();
}
