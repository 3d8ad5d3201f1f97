/// <summary>The choice of islands.</summary>
[NotBuilt]
public partial class IslandSelectorController : UIBaseController
{
    public const int END_OF_WORLD_TRACK_ID = -1;

    public static IslandSelectorController? Inst { get; protected set; }

    public static bool IsShowing => false;

    public static void LoadAndCall(Action<IslandSelectorController?> action, bool callOnFailure, bool activityIndicator)
    {
        if (callOnFailure)
            action(null);
    }

    public CoroutineHandle? TryShow(IslandSelectorShowConfig showConfig) => null;

    public void FocusOnIslandSelectorItem(IslandInfo islandInfo)
    {
    }

    public void FocusOnIslandSelectorItem(IslandSelectorShortcutItemType shortcutItemType, int trackId, float smoothTime, int islandId)
    {
    }

    public IslandSelectorItem? GetIslandSelectorItemByIslandInfo(IslandInfo islandInfo) => null;

    public CoroutineHandle? WaitForItemsToPopulate() => null;

    public void SetClickable(bool clickable)
    {
    }

    public class IslandSelectorShowConfig
    {
        public bool showExitbutton = true;
    }
}

public enum IslandSelectorShortcutItemType
{
    WORLD_TRACK,
    END_OF_WORLD,
}

public enum IslandSelectorEventPanelType
{
    END_OF_WORLD,
}
