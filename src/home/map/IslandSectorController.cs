[NotBuilt]
public partial class IslandSectorController : Component
{
    /// <summary>
    /// Track and island id name an island together; IslandSectorCfgDB.GetCfg compares the same
    /// pair.
    /// </summary>
    public int trackID;
    public int islandID;

    public void Refresh()
    {
    }

    public void DisableLastFlagSignNodeIfNextIslandIsAvailable()
    {
    }

    public void ShowFlagSignDialog()
    {
    }
}
