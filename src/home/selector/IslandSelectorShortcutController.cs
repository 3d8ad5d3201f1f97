/// <summary>The bar above the island selector's strip, with a shortcut to each world.</summary>
public class IslandSelectorShortcutController : Component
{
    /// <summary>
    /// These indices are positions in the list of shortcuts, which follows the order of the
    /// database's worlds. SectionAt hands them to Highlight, so constants and data must keep the
    /// same order.
    /// </summary>
    public const int MOKU_BEACHES_INDEX = 0;
    public const int MOKU_SKIES_INDEX = 1;
    public const int MOKU_SEAS_INDEX = 2;
    public const int MOKU_PARADISE_INDEX = 3;
    public const int MOKU_PREHISTORIC_INDEX = 4;
    public const int END_OF_WORLD_INDEX = 5;
    public const int MOKU_SHORTCUT_COUNT = 6;

    public GameObject? shortcutContentLayoutGroup;
    public GameObject? shortcutItemPrefab;

    /// <summary>Holds the shortcut to the end of the world, of which there is only one.</summary>
    public GameObject? shortuctItemEndOfWorldPrefab;

    private readonly FastList<IslandSelectorShortcutItem> islandSelectorShortcutItems = new(64);

    public static IslandSelectorShortcutController? Inst { get; protected set; }

    /// <summary>
    /// Destroys the cloned shortcuts but spares the one for the end of the world, which
    /// MakeShortcut uses directly instead of cloning; once destroyed, it could not be shown again.
    /// </summary>
    public void ResetIslandSelectorShortcutItemsList()
    {
        foreach (var item in islandSelectorShortcutItems)
            if (item.shortcutType != IslandSelectorShortcutItemType.END_OF_WORLD)
                Destroy(item.GameObject);
        islandSelectorShortcutItems.Clear();
    }

    /// <summary>
    /// Appends to the list without emptying it, so ResetIslandSelectorShortcutItemsList must run
    /// before a refill or worlds appear twice.
    /// </summary>
    public void RefreshShortcutItems()
    {
        if (IslandSelectorController.Inst.OrNull() is not { islandSelectorDB: { } database } selector || !shortcutContentLayoutGroup.Exists())
            return;
        foreach (var world in database.islandSelectorWorldData)
        {
            // MakeShortcut stands last, so no clone is made for a world that stays hidden.
            if (world == null || !selector.ShouldShowIslandSelectorTrack(world.shortcutType, world.trackId)
                || MakeShortcut(world.shortcutType) is not { } item)
                continue;
            item.Transform.SetParent(shortcutContentLayoutGroup.Transform, false);
            // Keeps the bar in database order, also for the end of the world shortcut, which may
            // already be among the children.
            item.Transform.SetAsLastSibling();
            item.Transform.LocalScale = Vector3.one;
            item.GameObject.SetActive(true);
            item.Refresh(world);
            // Taken before Add, so it equals the item's place in the list: the first gets 0.
            item.multiHighlightViewIndex = islandSelectorShortcutItems.Count;
            islandSelectorShortcutItems.Add(item);
        }
    }

    /// <summary>
    /// The end of the world is found by its type and trackId is ignored; a world is found by
    /// trackId. Null means that it has no shortcut in the bar.
    /// </summary>
    public IslandSelectorShortcutItem? GetIslandSelectorShortcutItem(int trackId, IslandSelectorShortcutItemType shortcutItemType) =>
        shortcutItemType switch
        {
            IslandSelectorShortcutItemType.END_OF_WORLD => islandSelectorShortcutItems.FirstOrDefault(item => item.shortcutType == shortcutItemType),
            IslandSelectorShortcutItemType.WORLD_TRACK => islandSelectorShortcutItems.FirstOrDefault(item => item.trackId == trackId),
            _ => null,
        };

    /// <summary>Marks the world that the player has scrolled to.</summary>
    public void ScrollAreaChanged(Vector2 newPos)
    {
        // During an automatic scroll the highlight stays as it is, or it would run through the
        // worlds passed on the way; the shortcut's OnClick has set it already.
        if (IslandSelectorController.Inst.OrNull() is { } selector && !selector.IsAutoScrolling() && SectionAt(newPos.x) is { } section)
            selector.Highlight(section);
    }

    public void SetClickable(bool clickable)
    {
        foreach (var item in islandSelectorShortcutItems)
            item.SetClickable(clickable);
    }

    protected override void OnCreated()
    {
        // The first living controller keeps the place; a second one does not replace it.
        if (!Inst.Exists())
            Inst = this;
    }

    protected override void OnDestroyed()
    {
        // A controller that never became Inst must not clear the one that did.
        if (Inst == this)
            Inst = null;
    }

    /// <summary>A section whose shortcut is missing has no known end, and neither has any after it.</summary>
    private int? SectionAt(float x)
    {
        var items = islandSelectorShortcutItems;
        if (items.Count > MOKU_SHORTCUT_COUNT)
            return null;
        // Takes the first right bound that x does not pass, so bounds must rise along the bar.
        // With bounds 0.2 and 0.4, x = 0.3 gives 1, and x = 0.2 still gives 0. With three
        // shortcuts, an x beyond the third gives null.
        for (var i = MOKU_BEACHES_INDEX; i < END_OF_WORLD_INDEX; i++)
        {
            if (i >= items.Count)
                return null;
            if (x <= items[i].scrollRectRightBound)
                return i;
        }
        // Reached when x lies past the first five bounds; the sixth shortcut then takes the rest,
        // without its own bound being read.
        return items.Count > END_OF_WORLD_INDEX ? END_OF_WORLD_INDEX : null;
    }

    /// <summary>
    /// Gives null if the prefab or its component is missing, and the world is then skipped. Cloning
    /// needs shortcutContentLayoutGroup, which RefreshShortcutItems has checked.
    /// </summary>
    private IslandSelectorShortcutItem? MakeShortcut(IslandSelectorShortcutItemType type)
    {
        if (type == IslandSelectorShortcutItemType.END_OF_WORLD)
            return shortuctItemEndOfWorldPrefab.OrNull()?.GetComponentInChildren<IslandSelectorShortcutItem>(true);
        return shortcutItemPrefab.OrNull()?.GetComponentInChildren<IslandSelectorShortcutItem>(true) is { } template
            ? Instantiate(template, shortcutContentLayoutGroup!.Transform)
            : null;
    }
}
