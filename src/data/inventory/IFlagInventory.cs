/// <summary>What the player has seen, reached and unlocked once for all, and counters by day.</summary>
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

    /// <summary>
    /// With "a,b" and a delta of 2, both of today's counters get the 2. Without flush, one is
    /// queued.
    /// </summary>
    void RecordDailyAnalytics(string keys, bool flush, int delta, bool allowNegative);

    /// <summary>
    /// Days count back from today, which is 0, so 0 to 6 covers seven days. Five events on one day
    /// add just one.
    /// </summary>
    int GetNumDaysWithEvent(string key, int daysAgoStart, int daysAgoEnd);

    /// <summary>
    /// Sums the counters instead: 5 and 3 on two days make 8.
    /// </summary>
    int GetTotalNumEvents(string key, int daysAgoStart, int daysAgoEnd);

    /// <summary>
    /// 0 means today, so test for a negative result, not for zero, to learn that nothing was found.
    /// </summary>
    int GetMostRecentDayWithEvent(string key);

    bool EverJoinedClub { get; set; }
}
