/// <summary>Leads to one world of the island selector.</summary>
public class IslandSelectorShortcutItem : Component
{
    /// <summary>
    /// How long the strip takes to scroll to the world after a tap.
    /// </summary>
    private const float ScrollTime = 0.5f;

    public IslandSelectorShortcutItemType shortcutType;
    public int trackId;

    /// <summary>Its place in the bar.</summary>
    public int multiHighlightViewIndex;
    public Color panelColor = Color.white;

    /// <summary>The lock, which goes once the world is open.</summary>
    public GameObject? unlockObj;

    [OptionalReference]
    public GameObject? stickerZuvTrackObj;

    [OptionalReference]
    public GameObject? stickerTributeTrackObj;
    public Label? worldNameTMPText;
    public Image? panelImg;
    public BetterButton? panelBtn;

    /// <summary>Where the world lies in the strip, from 0 to 1.</summary>
    public float scrollRectLeftBound;
    /// <summary>
    /// SectionAt compares the scroll position with this bound; a position exactly on it still
    /// belongs to this world.
    /// </summary>
    public float scrollRectRightBound;

    /// <summary>
    /// A world asks for its track, while the end of the world has its own rule and needs no
    /// trackId.
    /// </summary>
    private bool IsAccessible => shortcutType switch
    {
        IslandSelectorShortcutItemType.WORLD_TRACK => PlayfieldDataDB.IsTrackUnlocked(trackId),
        IslandSelectorShortcutItemType.END_OF_WORLD => Services.Of<IEndOfWorldManager>().CanAccessEndOfWorld(),
        _ => false,
    };

    /// <summary>
    /// Type and track are stored first because IsAccessible reads them below. The lock is only ever
    /// hidden here, so it has to be visible in the prefab for a locked world to show it.
    /// </summary>
    public void Refresh(IslandSelectorDB.IslandSelectorWorldData worldData)
    {
        (shortcutType, trackId) = (worldData.shortcutType, worldData.trackId);
        worldNameTMPText.OrNull()?.Text = Text.Inst.TranslateIfContains(worldData.worldName);
        panelImg.OrNull()?.Color = worldData.worldColor;
        if (IsAccessible)
            unlockObj.OrNull()?.SetActive(false);
    }

    public void OnClick()
    {
        if (IslandSelectorController.Inst.OrNull() is not { } selector)
            return;
        selector.FocusOnIslandSelectorItem(shortcutType, trackId, ScrollTime, 0);
        // Set here directly, since ScrollAreaChanged leaves the highlight alone while the strip
        // scrolls by itself. The index is the one RefreshShortcutItems gave.
        selector.Highlight(multiHighlightViewIndex);
    }

    public void SetClickable(bool clickable) => panelBtn.OrNull()?.Interactable = clickable;
}
