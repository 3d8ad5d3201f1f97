/// <summary>Where a player goes who has just come into a club, whichever screen let him in.</summary>
public static class ClubArrival
{
    /// <param name="news">For who is elsewhere by now, and hears of it there.</param>
    public static void Lead(ClubMainScreenEntranceSource source, string news = ClubsText.JOIN_CLUB_SUCCESS_MSG)
    {
        // The village shows another club by itself.
        if (ClubMainScreenController.IsShowing)
            return;
        if (Sole<ClubEntryScreen>.Inst is { IsShowing: true } entry)
            entry.SetPostJoinStateAndHide();
        else if (Lorvane.Inst.OrNull()?.IsHomeScreenShowing() == true && !Services.Of<IGameStateMachine>().IsAtGame())
            Services.Of<IClubMainScreenEntranceFlow>().EnterClubMainScreen(source, null, null);
        else
        {
            ClubsOperationManager.Inst.SetOverlaysAndPopupsAllowed(true);
            Services.Of<IGenericDialogManager>().Alert(ClubsText.GENERAL_CLUB_SUCCESS_TITLE, news, ClubsText.JOIN_CREATE_CONFIRM_BTN_MSG);
        }
    }
}
