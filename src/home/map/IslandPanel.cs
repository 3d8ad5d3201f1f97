/// <summary>
/// Hands out the level nodes of one island's map. The interface returns them largely as
/// IMokuLevelNodeBase, for callers that do not need the concrete type, while IslandPanel adds
/// counterparts that return MokuLevelNode itself. A lookup of a single node may answer null; arrays
/// and lists come back empty instead.
/// </summary>
public interface IIslandPanel
{
    IMokuLevelNodeBase? GetILevelNode(int levelNum);

    IIslandInfo? GetIIslandInfo();

    MokuLevelNode? GetMultiplierEventNode();

    IMokuLevelNodeBase? GetMultiplierEventINode();

    List<IMokuLevelNodeBase> GetPerkTributeNodesAsInterface();
}

/// <summary>The part of an island's map that holds its levels.</summary>
[NotBuilt]
public partial class IslandPanel : Component, IIslandPanel
{
    public IslandController? IslandCtrl => null;

    public MokuLevelNode[] LevelNodes => [];

    public IslandInfo? IslandInfo => null;

    public IIslandInfo? GetIIslandInfo() => null;

    public void Refresh(int[]? notRefreshNodes)
    {
    }

    public MokuLevelNode? GetLevelNode(int levelNum) => null;

    public IMokuLevelNodeBase? GetILevelNode(int levelNum) => null;

    public MokuLevelNode[] GetAllLevelNodes() => [];

    public MokuLevelNode? GetCurrentLevelNode() => null;

    public MokuLevelNode? GetMultiplierEventNode() => null;

    public IMokuLevelNodeBase? GetMultiplierEventINode() => null;

    /// <summary>
    /// Each call makes a new list, so a caller may change it freely.
    /// </summary>
    public List<IMokuLevelNodeBase> GetPerkTributeNodesAsInterface() => [];
}
