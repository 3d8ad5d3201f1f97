namespace Brontal;

/// <summary>What the device lets the game do.</summary>
public static class NativePermissions
{
    private const string Manager = "com.brontal.engine.PermissionManager";
    private const string Prefix = "android.permission.";

    private static Action<bool>? answer;

    public static bool IsPermitted(string permission) => NativeCalls.Call<bool>(Manager, "hasPermission", Prefix + permission);

    /// <summary>A later question takes the place of one that the player hasn't answered.</summary>
    public static void Request(string permission, Action<bool> tell)
    {
        if (IsPermitted(permission))
        {
            tell(true);
            return;
        }
        answer = tell;
        NativeCalls.Call(Manager, "requestPermission", Prefix + permission);
    }

    /// <summary>The device's side calls it when the player has chosen.</summary>
    public static void Answer(bool isGranted)
    {
        var told = answer;
        answer = null;
        told?.Invoke(isGranted);
    }
}
