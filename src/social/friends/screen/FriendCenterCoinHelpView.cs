/// <summary>A friend who asked for coins. They cost the player one press.</summary>
public class FriendCenterCoinHelpView : LeavingView
{
    public UserPortraitUIController? Portrait;
    public Label? NameText;

    private ILorvaneFriendshipModel? _friendship;

    private static IFriendCenterAnalytics Analytics => Locator.Inst.GetRequiredService<IFriendCenterAnalytics>();

    /// <summary>
    /// Must run before a press, because OnHelpClicked takes the friend from the field set here.
    /// </summary>
    public void Init(ILorvaneFriendshipModel friendship)
    {
        _friendship = friendship;
        var profile = Locator.Inst.GetRequiredService<IFriendCenterProfilesService>().GetProfileForFriendshipModel(friendship);
        FriendPortrait.Show(Portrait, profile);
        NameText!.Text = profile.GetName();
        Analytics.SendHelpShownEvent(friendship.GetNonClientUserId());
    }

    /// <summary>Wired to the button that sends coins.</summary>
    public void OnHelpClicked()
    {
        var friend = _friendship!.GetNonClientUserId();
        // The friend leaves the list before the request goes out, so a list rebuilt in the
        // meantime is made without this row.
        Locator.Inst.GetRequiredService<IFriendCenterCoinSharingTracker>().RemoveFriendFromListOfHelps(_friendship);
        // The answer can come after the row is destroyed. The static callback captures nothing of
        // it, and goal progress is counted only when the request was heard.
        new FriendCenterCoinHelpRequest().SendRequest(friend, static isHeard =>
        {
            if (isHeard)
                PCBasicProgressSyncData.ReportProgress(PCGoalTaskType.HELP_FRIEND, 1);
        });
        Analytics.SendFriendHelpedEvent(friend);
        HideAndDestroy();
    }
}
