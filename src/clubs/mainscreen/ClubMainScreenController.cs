/// <summary>The club's home as other screens see it.</summary>
public static class ClubMainScreenController
{
    public static bool IsShowing => ClubMainScreenViewV2.Inst is { } home && home.IsShowing();

    /// <summary>Makes room for another screen; the home can come back.</summary>
    public static CoroutineHandle? SafeHide() => IsShowing ? ClubMainScreenViewV2.Inst!.WaitHide() : null;
}
