/// <summary>The player's progress on all levels.</summary>
public partial class SavedData : IStorableRootWithPriority
{
    public const string KEY = "LorvaneSavedData";

    public LevelStatusData[] levelData = [];
    public BonusLevelTrack[] bonusLevelTracks = [];

    /// <summary>Boosters that were paid for and whose effect has not been used up.</summary>
    public PowerUp.PowerUpType powerUpPurchased;
    public int gamesPlayed;
    public int lastCompletedTrackId;
    public int lastCompletedLevelId = 1;

    // A host that starts is a new run of the program.
    static SavedData() => FrameSystems.AddReset(static () => Lorvane.savedData = null);

    public LevelStatusData? GetExistingLevelStatus(int trackId, int levelId) => trackId == PlayfieldDataDB.MAIN_TRACK_ID
        ? GetExistingMainTrackLevelStatus(LevelStatusData.TextOf(levelId))
        : GetExistingBonusLevelTrack(trackId)?.GetExistLevelData(levelId);

    public LevelStatusData? GetExistingMainTrackLevelStatus(string levelID) => Find(levelData, levelID);

    public BonusLevelTrack? GetExistingBonusLevelTrack(int trackId) => Array.Find(bonusLevelTracks, track => track.trackId == trackId);

    public LevelStatusData[] GetLevelDataForTrack(int trackId) =>
        trackId == PlayfieldDataDB.MAIN_TRACK_ID ? levelData : GetExistingBonusLevelTrack(trackId)?.levelDatas ?? [];

    public LevelStatusData GetOrCreateLevelStatus(int trackId, int levelId) => trackId == PlayfieldDataDB.MAIN_TRACK_ID
        ? GetOrCreateMainTrackLevelStatus(LevelStatusData.TextOf(levelId))
        : GetOrCreate(ref GetOrCreateBonusLevelTrack(trackId).levelDatas, LevelStatusData.TextOf(levelId));

    public ILevelStatusData GetOrCreateILevelStatus(int trackId, int levelId) => GetOrCreateLevelStatus(trackId, levelId);

    public LevelStatusData GetOrCreateMainTrackLevelStatus(string levelID)
    {
        if (levelData == null!)
            HOKU.Error("levelData is null! input levelID is: {info1}", HOKU.Topic.SOLITAIRE_GAME, levelID);
        return GetOrCreate(ref levelData!, levelID);
    }

    public BonusLevelTrack GetOrCreateBonusLevelTrack(int trackId)
    {
        if (GetExistingBonusLevelTrack(trackId) is { } known)
            return known;
        var added = new BonusLevelTrack { trackId = trackId };
        bonusLevelTracks = [.. bonusLevelTracks, added];
        return added;
    }

    /// <summary>With the boosters that were bought for them.</summary>
    public void ClearAllLevelData()
    {
        (levelData, bonusLevelTracks) = ([], []);
        (powerUpPurchased, gamesPlayed, lastCompletedTrackId, lastCompletedLevelId) = (PowerUp.PowerUpType.None, 0, 0, 1);
    }

    public void GetInfo(out string KEY) => KEY = SavedData.KEY;

    public void GetPriorityInfo(out float secondsBetweenFlushes) =>
        secondsBetweenFlushes = CommonSecondsBetweenFlushesValues.ExtremelyImportant;

    public IStorable Clone()
    {
        var copy = (SavedData)MemberwiseClone();
        copy.levelData = GamePrefs.CloneStorableArray(levelData)!;
        copy.bonusLevelTracks = GamePrefs.CloneStorableArray(bonusLevelTracks)!;
        return copy;
    }

    private static LevelStatusData? Find(LevelStatusData?[]? levels, string levelID) =>
        levels == null ? null : Array.Find(levels, level => level?.levelID == levelID);

    private static LevelStatusData GetOrCreate(ref LevelStatusData[] levels, string levelID)
    {
        if (Find(levels, levelID) is { } known)
            return known;
        var added = new LevelStatusData { levelID = levelID };
        levels = [.. levels ?? [], added];
        return added;
    }

    /// <summary>The levels of one track other than the main one.</summary>
    public partial class BonusLevelTrack : IStorable
    {
        [WeaklyStored]
        public int trackId;
        public LevelStatusData[] levelDatas = [];

        /// <summary>Looks first where the level lies if the list has no gaps.</summary>
        public LevelStatusData? GetExistLevelData(int levelId)
        {
            var text = LevelStatusData.TextOf(levelId);
            if (levelDatas.Length > 0 && int.TryParse(levelDatas[0].levelID, out var first)
                && levelDatas.ElementAtOrDefault(levelId - first) is { } expected && expected.levelID == text)
                return expected;
            return GetExistLevelData(text);
        }

        public LevelStatusData? GetExistLevelData(string levelId) => Find(levelDatas, levelId);

        public IStorable Clone() => new BonusLevelTrack { trackId = trackId, levelDatas = GamePrefs.CloneStorableArray(levelDatas)! };
    }
}
