using System.Collections;

/// <summary>The wheel's sign on the last level of an island. It grows with the way that is left to it.</summary>
public class WheelV2LevelNodeIcon : Component
{
    public const string SPIN_KEY = "wheelv2_spin";

    private const float Pause = 0.1f;

    public GameObject? indicator;
    public Transform? locatorTopRight;
    public Transform? locatorTopLeft;
    public Transform? locatorBottomRight;
    public Transform? locatorBottomLeft;
    public Label? spinText;

    /// <param name="levelsLeft">How many levels lie before the last one.</param>
    public static float ScaleFor(int levelsLeft) => levelsLeft switch { < 4 => 1, < 7 => 1.16f, < 10 => 1.32f, _ => 1.5f };

    /// <summary>Tells when one may spin.</summary>
    public void OnClick() => InfoBubbleUIController.Inst.OrNull()?.DisplayPreGameInfoBubble(indicator!.Transform, "wheel_title", "wheel_sign_info");

    protected override void OnEnabled()
    {
        UpdateMgr.Inst.StartSequence(GameObject, DoMoveToFront());
        var locator = FindLocator();
        indicator.OrNull()?.Transform.SetParent(locator, false);
        if (IslandManager.Inst.OrNull()?.GetFirstUnbeatenIslandInfo(0) is { } island)
            locator?.LocalScale = Vector3.one * ScaleFor(island.endLevelNum - island.CurrentLevelNum);
        spinText?.Text = Text.Inst.TranslateIfContains(SPIN_KEY);
    }

    /// <summary>Above the other decorations of the node.</summary>
    private IEnumerator DoMoveToFront()
    {
        yield return Pause;
        Transform.SetAsLastSibling();
    }

    private Transform? FindLocator() => IslandController.CurrentController is not { } map || !map.Exists()
        ? locatorBottomRight
        : Services.Of<IWheelV2ConfigWrapper>().GetIndicatorLocation(map.trackID, map.islandID) switch
        {
            WheelV2MapIndicatorLocation.TopRight => locatorTopRight,
            WheelV2MapIndicatorLocation.TopLeft => locatorTopLeft,
            WheelV2MapIndicatorLocation.BottomRight => locatorBottomRight,
            _ => locatorBottomLeft,
        };
}
