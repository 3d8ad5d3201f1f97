/// <summary>What kind of device it is. A desktop is none of these.</summary>
public partial class VexoApplication
{
    public static bool IsTablet => false;

    public static bool IsPhone => false;
}
