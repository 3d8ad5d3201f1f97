[NotBuilt, GameService]
public partial class LorvaneFtueController : ILorvaneFtueController
{
    public LorvaneFtueCfgDB.LorvaneFtueCfg? CheckShow(string categoryName) => null;

    public bool ShouldShow(string categoryName) => false;

    public void FinishCategory(string categoryName)
    {
    }

    public bool IsShowing() => false;

    public LorvaneFtueCfgDB.LorvaneFtueCfg? GetConfig() => null;

    public void HideView()
    {
    }

    public bool IsCategoryFinished(string categoryName) => true;

    public bool IsCategoryStarted(string categoryName) => false;

    public void ResetFTUE(string categoryName)
    {
    }
}
