public interface ILocalSeasonalEventData
{
    int GetScore(string? eventId);

    void SetScore(int score, string? eventId);
}

/// <summary>The points of one event, as this device last knew them.</summary>
public class LocalSeasonalEventData : IStorableRoot, ILocalSeasonalEventData
{
    public int score;
    public string? eventId;

    public void GetInfo(out string KEY) => KEY = nameof(LocalSeasonalEventData);

    public IStorable Clone() => (IStorable)MemberwiseClone();

    /// <summary>Those of another event are forgotten.</summary>
    public int GetScore(string? eventId) => this.eventId == eventId ? score : score = 0;

    public void SetScore(int score, string? eventId)
    {
        (this.score, this.eventId) = (score, eventId);
        Save(this);
    }

    private static void Save(LocalSeasonalEventData data) => GamePrefs.Inst.Save(data, true);
}

public interface ILocalSeasonalEventDataManager
{
    int GetScore(string? eventId);

    void SetScore(int score, string? eventId);
}

public sealed class LocalSeasonalEventDataManager : ILocalSeasonalEventDataManager
{
    private LocalSeasonalEventData? localData;

    private LocalSeasonalEventData LocalData
    {
        get
        {
            GamePrefs.Inst.Load(ref localData);
            return localData!;
        }
    }

    public int GetScore(string? eventId) => LocalData.GetScore(eventId);

    public void SetScore(int score, string? eventId) => LocalData.SetScore(score, eventId);
}
