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
    public float duration;
    public string startDateTime = "";
    public string endDateTime = "";
    public string themeId = "";

    private ReadTime start;
    private ReadTime end;

    public string Id => id;

    public string MultiplierTierId => multiplierTierId;

    public string DipsCampaignId => dipsCampaignId;

    public string ThemeId => themeId;

    public DateTime StartTimeUTC => start.Of(startDateTime);

    public DateTime EndTimeUTC => end.Of(endDateTime);

    public TimeSpan GetTimeRemaining() => EndTimeUTC - CurrentTime.NowUTC();

    public bool IsActive() => CurrentTime.NowUTC() is var now && StartTimeUTC < now && EndTimeUTC > now;

    public bool IsExpired() => CurrentTime.NowUTC() > EndTimeUTC;

    public bool IsActiveSoon(TimeSpan leeway) => PredictableFeatureUtils.CheckTime(StartTimeUTC, EndTimeUTC, leeway);

    /// <summary>The bet is asked for with each card that is cleared, so its times are read once. New configuration brings new texts.</summary>
    private struct ReadTime
    {
        private string? text;
        private DateTime time;

        public DateTime Of(string newText)
        {
            if (!ReferenceEquals(text, newText))
                (text, time) = (newText, TimeUtils.GetDateTimeFromString(newText));
            return time;
        }
    }
}

/// <summary>A bet that can be chosen.</summary>
[Serializable]
public class MultiplierTier
{
    public string tierId = "";
    public int multiplier = 1;

    /// <summary>Those of one event, the smallest first.</summary>
    public static MultiplierTier[] Of(string tierId, MultiplierTier[]? all) =>
        [.. (all ?? []).Where(tier => tier.tierId == tierId).OrderBy(static tier => tier.multiplier)];
}
