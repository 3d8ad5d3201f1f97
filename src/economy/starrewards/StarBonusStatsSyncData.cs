[GameService]
public interface IStarBonusStatsSyncData
{
    void CollectGoldStarCount(int delta, int currentLevel, bool needFlush);
}

/// <summary>How many gold stars count towards the next star reward.</summary>
[NotBuilt]
public partial class StarBonusStatsSyncData : SyncDataPlayerNamespace, IStarBonusStatsSyncData
{
    private static StarBonusStatsSyncData? inst;

    public static StarBonusStatsSyncData Inst => Loaded(ref inst);

    public void CollectGoldStarCount(int delta, int currentLevel, bool needFlush)
    {
    }
}
