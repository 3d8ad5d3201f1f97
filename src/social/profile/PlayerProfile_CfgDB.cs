/// <summary>Whether profiles have a screen of their own, or the menu shows them.</summary>
public class PlayerProfile_CfgDB : DataAsset
{
    public bool v2FeatureEnabled;

    public static PlayerProfile_CfgDB Inst => LorvaneGlobals.Inst.OrNull()?.playerProfile_CfgDB ?? new PlayerProfile_CfgDB();
}

public interface IPlayerProfile_CfgDB_Wrapper
{
    bool V2FeatureEnabled();
}

public sealed class PlayerProfile_CfgDB_Wrapper : IPlayerProfile_CfgDB_Wrapper
{
    public bool V2FeatureEnabled() => PlayerProfile_CfgDB.Inst.v2FeatureEnabled;
}
