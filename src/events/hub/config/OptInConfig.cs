public interface IBaseEventHubConfig
{
    string EventType { get; }

    /// <summary>The smallest comes first.</summary>
    int Priority { get; }
}

/// <summary>An event that the player joins.</summary>
public interface IOptInConfig : IBaseEventHubConfig
{
    string Id { get; }

    string InvitationCampaignId { get; }

    string InvitationImageUrl { get; }

    string QuestChain { get; }

    TimeSpan GetRemainingTime();

    double GetRemainingTimeInTotalSeconds();

    bool IsElibigle(DipsEligibilityMode eligibilityMode);

    bool IsScavengerHuntV2();

    bool IsInTimeWindow();

    bool IsAutoOptIn();

    DateTime StartTimeUTC { get; }

    DateTime EndTimeUTC { get; }
}

public abstract class BaseEventHubConfig : IBaseEventHubConfig
{
    public string eventType = "";
    public int priority;

    public string EventType => eventType;

    public int Priority => priority;
}

public class OptInConfig : BaseEventHubConfig, IOptInConfig
{
    private const string JoinsByItself = "chained_event_v2";

    public string eventId = "";

    /// <summary>Names the campaign and the announcement that invite to it.</summary>
    public string invitationCampaignId = "";
    public string invitationImageUrl = "";
    public string questChain = "";
    public string startDate = "";
    public string endDate = "";
    public bool scavengerHuntV2;

    public string Id => eventId;

    public string InvitationCampaignId => invitationCampaignId;

    public string InvitationImageUrl => invitationImageUrl;

    public string QuestChain => questChain;

    public DateTime StartTimeUTC => TimeUtils.GetDateTimeFromString(startDate);

    public DateTime EndTimeUTC => TimeUtils.GetDateTimeFromString(endDate);

    /// <summary>Nothing without an end, and less than nothing after it.</summary>
    public virtual TimeSpan GetRemainingTime()
    {
        if (string.IsNullOrEmpty(endDate))
            return TimeSpan.Zero;
        try
        {
            return EndTimeUTC - CurrentTime.Now();
        }
        catch (Exception exception)
        {
            HOKU.Error("GetRemainingTime", HOKU.Topic.EVENT_HUB, exception);
            return TimeSpan.Zero;
        }
    }

    public double GetRemainingTimeInTotalSeconds() => GetRemainingTime().TotalSeconds;

    public bool IsScavengerHuntV2() => scavengerHuntV2;

    public bool IsAtOrPassedStartDate() => CurrentTime.Now() >= StartTimeUTC;

    public bool IsInTimeWindow() => IsAtOrPassedStartDate() && GetRemainingTime() > TimeSpan.Zero;

    public bool IsAutoOptIn() => string.IsNullOrEmpty(invitationCampaignId) && eventType == JoinsByItself;

    public bool IsAnnouncementActive() =>
        AnnouncementCfgCollection.Inst?.GetAnnouncementCfgById(invitationCampaignId) is { } announcement
        && TimeUtils.GetDateTimeFromString(announcement.timerEndDate) > CurrentTime.Now();

    /// <summary>An invitation lasts as long as its announcement; the event's own window counts only where nobody invites.</summary>
    public bool IsElibigle(DipsEligibilityMode eligibilityMode)
    {
        if (IsAutoOptIn() && IsInTimeWindow())
            return true;
        return DIPSCfg.Inst?.GetCampaignByID(invitationCampaignId) is { } campaign
            && Services.Of<IDipsEligibilityCheck>().CheckEligible(campaign, "", eligibilityMode, true, DIPSTriggerType.NONE, true) == DipsEligibility.Eligible
            && IsAnnouncementActive();
    }
}
