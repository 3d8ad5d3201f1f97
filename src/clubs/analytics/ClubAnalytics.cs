/// <inheritdoc cref="IClubAnalytics"/>
public class ClubAnalytics(ILorvaneAnalyticsV2Service analyticService) : IClubAnalytics
{
    /// <summary>
    /// These texts, not the constants' names, are what the reports carry. Renaming a constant
    /// changes nothing in the data, while editing its text does.
    /// </summary>
    private const string ACTION_CLUBS_ENTRY = "clubs_entry";
    private const string ACTION_CLUBS_LPR_FLAGGED_MESSAGE = "inactive_player_removal_message";
    private const string ACTION_CLUBS_LPR_REMOVED_MESSAGE = "inactive_player_removed_message";
    private const string ACTION_CLUBS_LPR_KICKED_MESSAGE = "inactive_player_kicked_message";
    private const string ACTION_CLUBS_SCREEN = "clubs_island";
    private const string ACTION_CLUB_HOME_V2 = "club_home";
    private const string MoreInfo = "more_info_button_clicked";

    /// <summary>
    /// Fills in 0 as the number and goes through the longer overload, so both forms send an event
    /// of the same shape.
    /// </summary>
    public void ClubEntry(string value_varchar2, string value_varchar3, string value_varchar4, string value_varchar5) =>
        ClubEntry(value_varchar2, value_varchar3, value_varchar4, value_varchar5, 0);

    public void ClubEntry(string value_varchar2, string value_varchar3, string value_varchar4, string value_varchar5, int value_int) =>
        analyticService.SendUIEvent(ACTION_CLUBS_ENTRY, value_varchar2, value_varchar3, value_varchar4, value_varchar5, value_int);

    /// <summary>
    /// The action names the message and the first value names the button. A click for user "u1" is
    /// sent as "inactive_player_removal_message", "do_not_remove_button_clicked", "u1".
    /// </summary>
    public void ClubLprMemberFlaggedMessageDoNotRemoveClicked(string lapsedUserId) =>
        analyticService.SendUIEvent(ACTION_CLUBS_LPR_FLAGGED_MESSAGE, "do_not_remove_button_clicked", lapsedUserId);

    /// <summary>
    /// The flagged and the removed message send the same button text, so only the action tells
    /// their clicks apart.
    /// </summary>
    public void ClubLprMemberFlaggedMessageMoreInfoClicked() => analyticService.SendUIEvent(ACTION_CLUBS_LPR_FLAGGED_MESSAGE, MoreInfo);

    public void ClubLprMemberRemovedMessageMoreInfoClicked() => analyticService.SendUIEvent(ACTION_CLUBS_LPR_REMOVED_MESSAGE, MoreInfo);

    /// <summary>
    /// Shares its action with the three button reports of the same dialog. The value after the
    /// action separates a view from a click, and the club id follows it in all four.
    /// </summary>
    public void ClubLprMemberKickedDialogViewed(string clubId, string text) =>
        analyticService.SendUIEvent(ACTION_CLUBS_LPR_KICKED_MESSAGE, "viewed", clubId, text);

    public void ClubLprMemberKickedDialogRejoinClicked(string clubId) =>
        analyticService.SendUIEvent(ACTION_CLUBS_LPR_KICKED_MESSAGE, "rejoin_club", clubId);

    public void ClubLprMemberKickedDialogFindClicked(string clubId) =>
        analyticService.SendUIEvent(ACTION_CLUBS_LPR_KICKED_MESSAGE, "find_other_club", clubId);

    public void ClubLprMemberKickedDialogRequestJoinClicked(string clubId) =>
        analyticService.SendUIEvent(ACTION_CLUBS_LPR_KICKED_MESSAGE, "request_to_join", clubId);

    /// <summary>
    /// The method's name goes only into the log entry of a failure, not into the event.
    /// </summary>
    public void SendClubHelpButtonClickedEvent() => Send(nameof(SendClubHelpButtonClickedEvent), static one => one.value_varchar2("show_me_clicked"));

    /// <summary>
    /// The builder sets values by name, so the club id can go into value_varchar5 while the third
    /// and fourth stay unset.
    /// </summary>
    public void SendUserInactiveShowEvent(string clubId) =>
        Send(nameof(SendUserInactiveShowEvent), one => one.value_varchar2("show").value_varchar5(clubId));

    public void SendClubHomeQuestGoButtonClickEvent() => SendHome("club_quest_go_click");

    public void SendClubHomeFindTributesButtonClickEvent() => SendHome("find_tribute");

    public void SendClubHomeInfoButtonClickEvent() => SendHome("info_click");

    /// <summary>
    /// The key takes the same place as the fixed texts of the other home reports, so a key such as
    /// "info_click" could not be told from the click of that name.
    /// </summary>
    public void SendClubHomeFtueEvent(string ftueKey) => SendHome(ftueKey);

    public void SendClubHomeScreenOpenCloseEvent(string eventType) => SendHome(eventType);

    /// <summary>
    /// Calls the service outside the try that Send uses, so an exception from it reaches the
    /// caller.
    /// </summary>
    private void SendHome(string what) => analyticService.SendUIEvent(ACTION_CLUB_HOME_V2, what);

    /// <summary>What isn't named stays unset, and a report that fails disturbs nobody.</summary>
    private void Send(string operation, Func<IUIEventBuilder, IUIEventBuilder> fill)
    {
        // Covers filling in the values as well as sending them, so a failure in either is logged
        // under the operation's name.
        try
        {
            // Build is called on what fill returns, so fill has to hand back the builder it was
            // given or the one its last call returned.
            analyticService.SendUIEvent(fill(new UIEventBuilder().action(ACTION_CLUBS_SCREEN)).Build());
        }
        catch (Exception exception)
        {
            HOKU.Error($"ClubAnalytics.{operation} exception", HOKU.Topic.CLUBS, exception);
        }
    }
}
