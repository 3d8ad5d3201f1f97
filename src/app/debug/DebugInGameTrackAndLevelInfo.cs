/// <summary>A label with the current track and level; the shipped game never shows it.</summary>
[NotBuilt]
public partial class DebugInGameTrackAndLevelInfo : Component
{
    public static void Show()
    {
    }

    public static void Refresh()
    {
    }

    public static void Hide()
    {
    }
}
