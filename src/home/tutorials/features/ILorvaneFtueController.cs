/// <summary>Which tutorial screens the player has seen, and which comes next.</summary>
[GameService]
public interface ILorvaneFtueController
{
    LorvaneFtueCfgDB.LorvaneFtueCfg? CheckShow(string categoryName);

    bool ShouldShow(string categoryName);

    void FinishCategory(string categoryName);

    bool IsShowing();

    LorvaneFtueCfgDB.LorvaneFtueCfg? GetConfig();

    void HideView();

    [WhenAbsent(true)]
    bool IsCategoryFinished(string categoryName);

    bool IsCategoryStarted(string categoryName);

    void ResetFTUE(string categoryName);
}
