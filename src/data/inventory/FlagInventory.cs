/// <summary>What the player has seen, reached and unlocked once for all, and counters by day.</summary>
[GameService]
public interface IFlagInventory
{
    bool FirstSyncComplete { get; set; }

    void HandleonSyncServerDataComplete();

    T GetValue<T>(string key, T defaultValue);

    void SetValue<T>(string key, T value, bool flush);

    int GetInt(string key, int defaultValue);

    void SetInt(string key, int value, bool flush);

    string GetString(string key, string defaultValue);

    void SetString(string key, string value, bool flush);

    float GetFloat(string key, float defaultValue);

    void SetFloat(string key, float value, bool flush);

    bool GetBool(string key, bool defaultValue);

    void SetBool(string key, bool value, bool flush);

    int GetMergedInt(string key, int defaultValue);

    void ApplyDelta(string key, int delta, bool flush);

    bool GetMergedBoolean(string key);

    void EnableBoolData(string key, bool flush);

    void RecordDailyAnalytics(IReadOnlyList<string> keys, bool flush, int delta, bool allowNegative);

    int GetNumDaysWithEvent(string key, int daysAgoStart, int daysAgoEnd);

    int GetTotalNumEvents(string key, int daysAgoStart, int daysAgoEnd);

    int GetMostRecentDayWithEvent(string key);

    bool EverJoinedClub { get; set; }
}

[NotBuilt]
public partial class FlagInventory : SyncDataPlayerNamespace, IFlagInventory
{
    private static FlagInventory? inst;

    public SyncBoolData world2Unlock = new();
    public SyncBoolData world3Unlock = new();
    public SyncBoolData world4Unlock = new();
    public SyncBoolData world5Unlock = new();
    public SyncBoolData world6Unlock = new();
    public SyncBoolData inboxTutorialDone = new();
    public SyncBoolData volcanoCardTutorialSeen = new();
    public SyncBoolData trapTorchMokuCardTutorialSeen = new();
    public SyncBoolData sharkHookMokuCardTutorialSeen = new();
    public SyncBoolData bombDefuserMokuCardTutorialSeen = new();
    public SyncBoolData waveBreakerMokuCardTutorialSeen = new();
    public SyncBoolData defrosterMokuCardTutorialSeen = new();
    public SyncBoolData everJoinedClub = new();
    public SyncBoolData clubRaceAttackGameFTUEShown = new();
    public SyncBoolData clubRaceShieldGameFTUEShown = new();
    public SyncBoolData clubRacerRepairdGameFTUEShown = new();
    public SyncDictData flags = new();
    public SyncDictData firstDay = new();
    public SyncDictData segmentValues = new();

    public static FlagInventory Inst => Loaded(ref inst);

    public bool FirstSyncComplete { get; set; }

    public bool World2Unlock
    {
        get => world2Unlock.Enabled;
        set => world2Unlock.Enabled = value;
    }

    public bool World3Unlock
    {
        get => world3Unlock.Enabled;
        set => world3Unlock.Enabled = value;
    }

    public bool World4Unlock
    {
        get => world4Unlock.Enabled;
        set => world4Unlock.Enabled = value;
    }

    public bool World5Unlock
    {
        get => world5Unlock.Enabled;
        set => world5Unlock.Enabled = value;
    }

    public bool World6Unlock
    {
        get => world6Unlock.Enabled;
        set => world6Unlock.Enabled = value;
    }

    public bool InboxTutorialDone
    {
        get => inboxTutorialDone.Enabled;
        set => inboxTutorialDone.Enabled = value;
    }

    public bool VolcanoCardTutorialSeen
    {
        get => volcanoCardTutorialSeen.Enabled;
        set => volcanoCardTutorialSeen.Enabled = value;
    }

    public bool TrapTorchMokuCardTutorialSeen
    {
        get => trapTorchMokuCardTutorialSeen.Enabled;
        set => trapTorchMokuCardTutorialSeen.Enabled = value;
    }

    public bool SharkHookMokuCardTutorialSeen
    {
        get => sharkHookMokuCardTutorialSeen.Enabled;
        set => sharkHookMokuCardTutorialSeen.Enabled = value;
    }

    public bool BombDefuserMokuCardTutorialSeen
    {
        get => bombDefuserMokuCardTutorialSeen.Enabled;
        set => bombDefuserMokuCardTutorialSeen.Enabled = value;
    }

    public bool WaveBreakerMokuCardTutorialSeen
    {
        get => waveBreakerMokuCardTutorialSeen.Enabled;
        set => waveBreakerMokuCardTutorialSeen.Enabled = value;
    }

    public bool DefrosterMokuCardTutorialSeen
    {
        get => defrosterMokuCardTutorialSeen.Enabled;
        set => defrosterMokuCardTutorialSeen.Enabled = value;
    }

    public bool EverJoinedClub
    {
        get => everJoinedClub.Enabled;
        set => everJoinedClub.Enabled = value;
    }

    public bool ClubRaceAttackGameFTUEShown
    {
        get => clubRaceAttackGameFTUEShown.Enabled;
        set => clubRaceAttackGameFTUEShown.Enabled = value;
    }

    public bool ClubRaceShieldGameFTUEShown
    {
        get => clubRaceShieldGameFTUEShown.Enabled;
        set => clubRaceShieldGameFTUEShown.Enabled = value;
    }

    public bool ClubRaceRepairdGameFTUEShown
    {
        get => clubRacerRepairdGameFTUEShown.Enabled;
        set => clubRacerRepairdGameFTUEShown.Enabled = value;
    }

    public void HandleonSyncServerDataComplete() => FirstSyncComplete = true;

    public T GetValue<T>(string key, T defaultValue) =>
        flags[key] is SyncPrimitiveData<T> known && known.Data is { } value ? value : defaultValue;

    public void SetValue<T>(string key, T value, bool flush) => flags[key] = new SyncPrimitiveData<T>(value);

    public int GetInt(string key, int defaultValue) => GetValue(key, defaultValue);

    public void SetInt(string key, int value, bool flush) => SetValue(key, value, flush);

    public string GetString(string key, string defaultValue) => GetValue(key, defaultValue);

    public void SetString(string key, string value, bool flush) => SetValue(key, value, flush);

    public float GetFloat(string key, float defaultValue) => GetValue(key, defaultValue);

    public void SetFloat(string key, float value, bool flush) => SetValue(key, value, flush);

    public bool GetBool(string key, bool defaultValue) => GetValue(key, defaultValue);

    public void SetBool(string key, bool value, bool flush) => SetValue(key, value, flush);

    public int GetMergedInt(string key, int defaultValue) => defaultValue;

    public void ApplyDelta(string key, int delta, bool flush)
    {
    }

    public bool GetMergedBoolean(string key) => false;

    public void EnableBoolData(string key, bool flush)
    {
    }

    public void RecordDailyAnalytics(IReadOnlyList<string> keys, bool flush, int delta, bool allowNegative)
    {
    }

    public int GetNumDaysWithEvent(string key, int daysAgoStart, int daysAgoEnd) => 0;

    public int GetTotalNumEvents(string key, int daysAgoStart, int daysAgoEnd) => 0;

    public int GetMostRecentDayWithEvent(string key) => int.MinValue;

    public bool IsTrackUnlocked(int trackId) => false;

    public void SetTrackUnlocked(int trackId)
    {
    }
}
