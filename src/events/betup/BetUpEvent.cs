public enum BetupTheme
{
    Default = 0,
    AnimalSanctuary = 1,
}

public interface IBetupEvent
{
    string Id { get; }

    string MultiplierTierId { get; }

    /// <summary>Its pop-up explains the event.</summary>
    string DipsCampaignId { get; }

    DateTime StartTimeUTC { get; }

    DateTime EndTimeUTC { get; }

    string ThemeId { get; }

    TimeSpan GetTimeRemaining();

    bool IsActive();
}

/// <summary>Some days on which the player may raise the bet of a game.</summary>
[Serializable]
public class BetUpEvent : IBetupEvent
{
    public string id = "";

    /// <summary>All tiers with this id can be chosen.</summary>
    public string multiplierTierId = "";
    public string dipsCampaignId = "";
    public string startDateTime = "";
    public string endDateTime = "";
    public string themeId = "";

    public string Id => id;

    public string MultiplierTierId => multiplierTierId;

    public string DipsCampaignId => dipsCampaignId;

    public string ThemeId => themeId;

    public DateTime StartTimeUTC => TimeUtils.GetDateTimeFromString(startDateTime);

    public DateTime EndTimeUTC => TimeUtils.GetDateTimeFromString(endDateTime);

    public TimeSpan GetTimeRemaining() => EndTimeUTC - CurrentTime.NowUTC();

    public bool IsActive() => CurrentTime.NowUTC() is var now && StartTimeUTC < now && EndTimeUTC > now;

    public bool IsActiveSoon(TimeSpan leeway) => PredictableFeatureUtils.CheckTime(StartTimeUTC, EndTimeUTC, leeway);
}

/// <summary>A bet that can be chosen.</summary>
[Serializable]
public class MultiplierTier
{
    public string tierId = "";
    public int multiplier = 1;
}
