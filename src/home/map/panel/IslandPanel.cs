using System.Globalization;

public interface IIslandPanel
{
    IMokuLevelNodeBase? GetILevelNode(int levelNum);

    IIslandInfo? GetIIslandInfo();

    MokuLevelNode? GetMultiplierEventNode();

    IMokuLevelNodeBase? GetMultiplierEventINode();

    List<IMokuLevelNodeBase> GetPerkTributeNodesAsInterface();
}

/// <summary>The part of an island's map that holds its levels.</summary>
public partial class IslandPanel : Component, IIslandPanel
{
    /// <summary>The stars won here, of all that can be.</summary>
    public Label? starCountUI;

    public Label? islandNameUI;

    private IslandController? m_IslandCtrl;
    private MokuLevelNode[]? m_LevelNodes;
    private IslandInfo? m_IslandInfo;

    [Stored("reveruvObj")]
    private GameObject? reveruvObj;

    public IslandController? IslandCtrl
    {
        get
        {
            if (m_IslandCtrl.Exists())
                return m_IslandCtrl;
            m_IslandCtrl = GameObject.GetComponentInParent<IslandController>(true);
            if (m_IslandCtrl == null)
                Log.Error("There is no island Controller for island panel", this);
            return m_IslandCtrl;
        }
    }

    public MokuLevelNode[] LevelNodes => m_LevelNodes ??= GameObject.GetComponentsInChildren<MokuLevelNode>(true);

    public IslandInfo? IslandInfo =>
        m_IslandInfo ??= IslandCtrl is { } island ? IslandManager.Inst.OrNull()?.TryGetIslandInfo(island.trackID, island.islandID) : null;

    public IIslandInfo? GetIIslandInfo() => IslandInfo;

    /// <param name="notRefreshNodes">Levels whose own animation brings them up to date.</param>
    public void Refresh(int[]? notRefreshNodes)
    {
        if (starCountUI.Exists() && IslandInfo is { } island)
            starCountUI.Text = string.Create(CultureInfo.InvariantCulture,
                $"{island.GoldStarCount}/{(island.endLevelNum - island.startLevelNum) * 3 + 3}");
        if (islandNameUI.Exists())
            islandNameUI.Text = IslandInfo?.islandName ?? "";
        foreach (var node in LevelNodes)
            if (!ContainsIntNumber(notRefreshNodes, node.LevelNum))
                node.Refresh();
    }

    public MokuLevelNode? GetLevelNode(int levelNum) => Array.Find(LevelNodes, node => node.LevelNum == levelNum);

    public IMokuLevelNodeBase? GetILevelNode(int levelNum) => GetLevelNode(levelNum);

    public MokuLevelNode[] GetAllLevelNodes() => LevelNodes;

    public MokuLevelNode? GetCurrentLevelNode() => IslandInfo is { } island ? GetLevelNode(island.CurrentLevelNum) : null;

    public MokuLevelNode? GetZuvTreasureNode() => ZuvsTreasureConfig.Inst.IsFeatureEnabled() && ZuvsTreasure.Inst is { } treasure
        && IslandInfo is { } island && treasure.ZuvLevelNodeFromCurrentIsland(island) ? GetLevelNode(treasure.levelNum) : null;

    public List<MokuLevelNode> GetPerkTributeNodes()
    {
        var nodes = new List<MokuLevelNode>(64);
        if (IslandInfo is not { } island || !ClubPerkTributeManager.Inst.TributeFromCurrentIsland(island) || !IslandManager.Inst.Exists())
            return nodes;
        foreach (var tribute in ClubPerkTributeManager.GetTributeLocationInfo() ?? [])
            if (tribute.available && tribute.trackId == island.trackID
                && IslandManager.Inst.GetIslandInfoThroughLevelNum(tribute.trackId, tribute.levelNum, true)?.islandID == island.islandID
                && GetLevelNode(tribute.levelNum) is { } node)
                nodes.Add(node);
        return nodes;
    }

    public List<IMokuLevelNodeBase> GetPerkTributeNodesAsInterface() => [.. GetPerkTributeNodes()];

    /// <summary>Before the end of the world the event follows the player's own way.</summary>
    public MokuLevelNode? GetMultiplierEventNode()
    {
        if (IslandInfo is not { } island)
            return null;
        if (Services.Of<IPlayerInfoUtil>().IsEndOfMainWorldProgressReached())
            return Services.Of<IMultiplierEventConfig>().GetNextTrackAndLevel() is { } next && next.trackId == island.trackID
                ? GetLevelNode(next.level)
                : null;
        return GetCurrentLevelNode() is { } current && !island.IsLevelCompleted(current.LevelNum) ? current : null;
    }

    public IMokuLevelNodeBase? GetMultiplierEventINode() => GetMultiplierEventNode();

    public ReveruvOnIsland? GetReveruvOnIsland() => reveruvObj.Exists() ? reveruvObj.GetComponentInChildren<ReveruvOnIsland>(true) : null;

    public static bool ContainsIntNumber(int[]? array, int checkInt) => array != null && Array.IndexOf(array, checkInt) >= 0;

    protected override void OnCreated()
    {
        if (GetComponent<Canvas>() is { } canvas)
            canvas.WorldCamera = Camera.Main;
    }
}
