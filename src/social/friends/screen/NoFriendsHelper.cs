/// <summary>Stands where friends would be, and leads to people who may become some.</summary>
public class NoFriendsHelper : Component
{
    public Label? MainText;

    /// <summary>Wired to the notice.</summary>
    public void OnClick()
    {
        if (GetComponentInParent<FriendCenterMainViewBase>(true) is not { } screen)
            return;
        if (Locator.Inst.GetRequiredService<IFriendshipTracker>().GetPendingFriendsByOrigin(false).Count > 0)
            screen.GoToInvitesUI();
        else
            screen.GoToSuggestedFriendsUI();
    }

    protected override void OnCreated()
    {
        if (!Locator.Inst.GetRequiredService<IFriendCenterCoinShareConfig>().IsFeatureEnabled())
            MainText!.Text = Text.Inst.TranslateIfContains("fc_no_friends_no_sharing");
    }
}
