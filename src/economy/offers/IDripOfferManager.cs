/// <summary>An offer that pays a little every day.</summary>
[GameService]
public interface IDripOfferManager
{
    bool IsFeatureEnabled();

    bool IsAfterCollectDateTime();

    CoroutineHandle? TryShowCurrentDripOfferAnnouncement();

    bool IsAnnouncementPanelViewVisible();

    bool IsDripOfferAnnouncement(string announcementId);
}
