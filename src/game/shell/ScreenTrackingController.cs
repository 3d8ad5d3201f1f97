/// <summary>Reports which screen the player sees.</summary>
[NotBuilt]
public partial class ScreenTrackingController
{
    public string LastScreenCategory => "";

    public string LastScreenName => "";

    public static void TrackUIScreenVisible(string screenName, string screenClassName, string? screenCategory)
    {
    }

    public static void TrackUIScreenHidden(string screenClassName)
    {
    }

    public static void TrackIslandVisible(string islandName, string islandClassName)
    {
    }

    public static void TrackBaseLayerFocusChange(string name, string className, string? category)
    {
    }

    public static void SkipHideNotifyUntilNextShow()
    {
    }

    public static void UndoSkipHideNotify()
    {
    }

    public record struct ScreenTrackingData(string screenClassName, string screenName, string screenCategory)
    {
        public override readonly string ToString() => screenName == screenClassName ? screenName : $"{screenName} ({screenClassName})";
    }
}
