/// <summary>
/// The strip is built at each show: the worlds in the order of the journey, then the end of the world, and last the expert levels.
/// </summary>
public partial class IslandSelectorController
{
    private const int UsualLength = 64;

    private readonly FastList<IslandSelectorItemDivider> islandSelectorItemDividers = new(UsualLength);
    private readonly FastList<IslandSelectorItem> islandSelectorItems = new(UsualLength);

    public IslandSelectorItem? GetIslandSelectorItemByIslandInfo(IslandInfo? islandInfo) =>
        islandSelectorItems.FirstOrDefault(item => item.IsIslandInfoSame(islandInfo));

    public bool ShouldShowIslandSelectorTrack(IslandSelectorShortcutItemType type, int track) => type switch
    {
        IslandSelectorShortcutItemType.END_OF_WORLD => ShouldShowEndOfWorldIslandSelectorPanel,
        IslandSelectorShortcutItemType.WORLD_TRACK => PlayfieldDataDB.IsTrackReleased(track),
        _ => false,
    };

    public void RefreshIslandPanels(int trackId)
    {
        if (FindWorldPanel(trackId) is { } world && !PlayfieldDataDB.IsTrackUnlocked(trackId))
            Place(world);
        else if (trackId == PlayfieldDataDB.EXPERT_TRACK_ID)
            PlaceExpertLevels();
        else
        {
            AddDivider(trackId);
            AddIslands(trackId);
        }
    }

    public void RefreshEventPanels(IslandSelectorEventPanelType type)
    {
        if (type == IslandSelectorEventPanelType.END_OF_WORLD && ShouldShowEndOfWorldIslandSelectorPanel && worldItemEndOfWorldEventPrefab.Exists())
            Place(worldItemEndOfWorldEventPrefab);
    }

    private static bool ShouldShowEndOfWorldIslandSelectorPanel => Services.Of<IEndOfWorldManager>().ShouldShowIslandSelectorPanel();

    private void RefreshAllPanelItems()
    {
        ClearStrip();
        foreach (var track in PlayfieldDataDB.GetNormalMapTracksAscending(false))
            RefreshIslandPanels(track);
        RefreshEventPanels(IslandSelectorEventPanelType.END_OF_WORLD);
        RefreshIslandPanels(PlayfieldDataDB.EXPERT_TRACK_ID);
    }

    /// <summary>A hide that turned round leaves what the show before it had built.</summary>
    private void ClearStrip()
    {
        foreach (var divider in islandSelectorItemDividers)
            Destroy(divider.GameObject);
        foreach (var item in islandSelectorItems)
            Destroy(item.GameObject);
        islandSelectorItemDividers.Clear();
        islandSelectorItems.Clear();
        GameObject?[] panels = [.. worldItemPrefabs.Select(static world => world.prefab), worldItemExpertPrefab, worldItemEndOfWorldEventPrefab];
        foreach (var panel in panels)
            panel.OrNull()?.SetActive(false);
    }

    /// <summary>Nobody is sent to levels that don't exist yet.</summary>
    private void PlaceExpertLevels()
    {
        var track = LorvaneGlobals.Inst.OrNull()?.playfieldDataDB?.GetTrack(PlayfieldDataDB.EXPERT_TRACK_ID);
        if (worldItemExpertPrefab.Exists() && track is { playfieldDatas: not [] })
            Place(worldItemExpertPrefab);
    }

    private void AddDivider(int trackId)
    {
        if (CloneInto<IslandSelectorItemDivider>(islandItemDividerPrefab) is not { } divider)
            return;
        divider.PrepDivider(trackId);
        Place(divider.GameObject);
        islandSelectorItemDividers.Add(divider);
    }

    private void AddIslands(int trackId)
    {
        var islands = IslandManager.Inst.OrNull();
        for (var id = 1; id <= (islands?.GetIslandCountByTrack(trackId) ?? 0); id++)
        {
            if (islands!.GetIslandInfo(trackId, id) is not { comingSoon: false } island
                || CloneInto<IslandSelectorItem>(islandItemPrefab) is not { } item)
                continue;
            Place(item.GameObject);
            item.Refresh(island);
            islandSelectorItems.Add(item);
        }
    }

    private T? CloneInto<T>(GameObject? holder) where T : Component =>
        islandContentLayoutGroup.Exists() && holder.OrNull()?.GetComponentInChildren<T>(true) is { } template
            ? Instantiate(template, islandContentLayoutGroup.Transform)
            : null;

    /// <summary>Whatever is placed next follows at its right.</summary>
    private void Place(GameObject item)
    {
        if (!islandContentLayoutGroup.Exists())
            return;
        item.Transform.SetParent(islandContentLayoutGroup.Transform, false);
        item.Transform.SetAsLastSibling();
        item.Transform.LocalScale = Vector3.one;
        item.SetActive(true);
    }

    private GameObject? FindWorldPanel(int trackId) =>
        Array.Find(worldItemPrefabs, world => world.trackId == trackId && world.prefab.Exists())?.prefab;
}
