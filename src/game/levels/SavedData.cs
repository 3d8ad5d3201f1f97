/// <summary>The player's progress on all levels.</summary>
[NotBuilt]
public partial class SavedData : IStorableRoot, IStorableRootWithPriority
{
    public const string KEY = "LorvaneSavedData";

    public LevelStatusData[] levelData = [];
    public BonusLevelTrack[] bonusLevelTracks = [];

    /// <summary>Boosters that were paid for and whose effect has not been used up.</summary>
    public PowerUp.PowerUpType powerUpPurchased;
    public int gamesPlayed;
    public int lastCompletedTrackId;
    public int lastCompletedLevelId = 1;

    public LevelStatusData? GetExistingLevelStatus(int trackId, int levelId) => null;

    public LevelStatusData[] GetLevelDataForTrack(int trackId) => [];

    public LevelStatusData GetOrCreateLevelStatus(int trackId, int levelId) => new() { levelID = levelId.ToString() };

    public ILevelStatusData GetOrCreateILevelStatus(int trackId, int levelId) => GetOrCreateLevelStatus(trackId, levelId);

    public void ClearAllLevelData()
    {
    }

    public void GetInfo(out string KEY) => KEY = SavedData.KEY;

    public void GetPriorityInfo(out float secondsBetweenFlushes) => secondsBetweenFlushes = CommonSecondsBetweenFlushesValues.Important;

    public IStorable Clone() => (IStorable)MemberwiseClone();

    /// <summary>The levels of one track other than the main one.</summary>
    public partial class BonusLevelTrack
    {
        public int trackId;
        public LevelStatusData[] levelDatas = [];
    }
}
