public interface IIslandPanel
{
    IMokuLevelNodeBase? GetILevelNode(int levelNum);

    IIslandInfo? GetIIslandInfo();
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
}
