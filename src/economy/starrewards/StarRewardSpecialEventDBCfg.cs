public enum StarBonusBashEventCardVersion
{
    VERSION_1 = 0,
    VERSION_2 = 1,
}

public interface IStarRewardsSpecialEventConfig
{
    string GetEventCenterCardUrl(StarBonusBashEventCardVersion version);

    string GetEventId();

    bool HasEventEndDate();

    DateTime GetEventEndDate();
}

/// <summary>The event in which every fourth star chest earns a great one.</summary>
public class StarRewardSpecialEventDBCfg : DataAsset
{
    public string eventId = "";

    /// <summary>The benefit that names the event's star reward.</summary>
    public string benefitId = "";
    public string eventEndDate = "";
    public string eventCenterCardUrl = "";
    public string eventCenterCardUrlV2 = "";

    public static StarRewardSpecialEventDBCfg? Inst => LorvaneGlobals.Inst?.starRewardSpecialEventDBCfg;
}

public sealed class StarRewardsSpecialEventConfigWrapper : IStarRewardsSpecialEventConfig
{
    public string GetEventCenterCardUrl(StarBonusBashEventCardVersion version) => StarRewardSpecialEventDBCfg.Inst is not { } config ? ""
        : version == StarBonusBashEventCardVersion.VERSION_2 ? config.eventCenterCardUrlV2 : config.eventCenterCardUrl;

    public string GetEventId() => StarRewardSpecialEventDBCfg.Inst?.eventId ?? "";

    public bool HasEventEndDate() => !string.IsNullOrEmpty(StarRewardSpecialEventDBCfg.Inst?.eventEndDate);

    /// <summary>In UTC; the text means Pacific time unless it names another.</summary>
    public DateTime GetEventEndDate()
    {
        if (StarRewardSpecialEventDBCfg.Inst is not { } config)
            return DateTime.MinValue;
        if (!string.IsNullOrEmpty(config.eventEndDate))
            return TimeUtils.GetDateTimeFromString(config.eventEndDate, TimeUtils.DefaultTimeZone.Pacific).ToUniversalTime();
        HOKU.Error("Star Rewards event has no end date but trying to get one", HOKU.Topic.STAR_REWARD);
        return DateTime.MinValue;
    }
}
