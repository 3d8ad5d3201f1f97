/// <summary>Which tutorial screens the player has seen, and which comes next.</summary>
public interface ILorvaneFtueController
{
    LorvaneFtueCfgDB.LorvaneFtueCfg? CheckShow(string categoryName);

    bool ShouldShow(string categoryName);

    void FinishCategory(string categoryName);

    bool IsShowing();

    LorvaneFtueCfgDB.LorvaneFtueCfg? GetConfig();

    void HideView();

    bool IsCategoryFinished(string categoryName);

    bool IsCategoryStarted(string categoryName);

    void ResetFTUE(string categoryName);
}
