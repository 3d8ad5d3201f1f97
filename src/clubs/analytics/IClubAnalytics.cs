/// <summary>Reports what players do with clubs.</summary>
public interface IClubAnalytics
{
    /// <summary>
    /// For callers without a number to report; ClubAnalytics sends 0 in its place.
    /// </summary>
    void ClubEntry(string value_varchar2, string value_varchar3, string value_varchar4, string value_varchar5);

    void ClubEntry(string value_varchar2, string value_varchar3, string value_varchar4, string value_varchar5, int value_int);

    void ClubLprMemberFlaggedMessageDoNotRemoveClicked(string lapsedUserId);

    /// <summary>
    /// Takes no user id, unlike the report above, so the event's own values do not say which member
    /// was flagged.
    /// </summary>
    void ClubLprMemberFlaggedMessageMoreInfoClicked();

    void ClubLprMemberRemovedMessageMoreInfoClicked();

    /// <summary>
    /// The text is sent as given, after the club id.
    /// </summary>
    void ClubLprMemberKickedDialogViewed(string clubId, string text);

    void ClubLprMemberKickedDialogRejoinClicked(string clubId);

    void ClubLprMemberKickedDialogFindClicked(string clubId);

    void ClubLprMemberKickedDialogRequestJoinClicked(string clubId);

    void SendClubHelpButtonClickedEvent();

    void SendUserInactiveShowEvent(string clubId);

    void SendClubHomeQuestGoButtonClickEvent();

    void SendClubHomeFindTributesButtonClickEvent();

    void SendClubHomeInfoButtonClickEvent();

    void SendClubHomeFtueEvent(string ftueKey);

    /// <summary>
    /// The event type is passed on unchecked, so callers must agree among themselves on the words
    /// for opening and closing.
    /// </summary>
    void SendClubHomeScreenOpenCloseEvent(string eventType);
}
