/// <summary>The event that multiplies what levels pay. Only the live configuration switches it on.</summary>
public class MultiplierEventConfig : DataAsset
{
    public bool isEnabled;
    public int minTrack;
    public int minLevel;

    /// <summary>With both at 0 there is no end.</summary>
    public int maxTrack;
    public int maxLevel;
    public string endDate = "";
    public string eventType = "";
    public float eventMultiplier;
    public string imageUrlDefault = "";
    public string imageUrlEndOfWorld = "";
    public string announcementIdEndOfWorld = "";
}

public enum MultiplierEventType
{
    NONE = 0,
    COINS = 1,
    CLUB_POINTS = 2,
}
