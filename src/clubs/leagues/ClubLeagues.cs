public interface IClubLeaguesSeasonStatusModel
{
    string GetClubId();

    string GetEventGroupId();

    int GetLeagueIdForServerUpdate();

    int GetRank();

    int GetTotalPoints();
}

[NotBuilt]
public partial class ClubLeaguesFeatureConfig : DataAsset
{
    public bool isEnabled;

    public static ClubLeaguesFeatureConfig? Inst => LorvaneGlobals.Inst?.clubLeaguesFeatureConfig;
}

[NotBuilt]
public partial class ClubLeaguesLocalChatMonitor
{
    public static ClubLeaguesLocalChatMonitor Inst { get; } = new();

    public void UpdateAndCheckForReminders()
    {
    }
}

[NotBuilt]
public partial class ClubLeaderboardSyncData : SyncDataPlayerNamespace
{
    private static ClubLeaderboardSyncData? inst;

    public static ClubLeaderboardSyncData Inst => Loaded(ref inst);
}
