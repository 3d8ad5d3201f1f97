/// <summary>The short tutorials that a feature starts itself, and which of them the player has seen.</summary>
public interface IFtueDataMgr
{
    FtueFlow? ConsructFtueFlowByFtueName(string name);

    bool ShouldShow(string name);

    void FinishFtue(string name);

    void SetFtueShownFlag(string name);

    bool IsFtueAlreadyShown(string name);

    void DEBUG_ResetFtueWithKey(string key);
}
