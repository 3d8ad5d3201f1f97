/// <summary>Stands where invitations would be that the player has sent, and leads to people whom he may invite.</summary>
public class NoInvitesSentInfoHelper : Component
{
    /// <summary>Wired to the notice.</summary>
    public void OnClick() => GetComponentInParent<FriendCenterMainViewBase>(true)?.GoToSuggestedFriendsUI();
}

/// <summary>Stands where friends would be, and leads to people who may become some.</summary>
public class NoFriendsHelper : Component
{
    public Label? MainText;

    /// <summary>Wired to the notice.</summary>
    public void OnClick() => GetComponentInParent<FriendCenterMainViewBase>(true)?.FindFriends();

    protected override void OnCreated()
    {
        if (!Locator.Inst.GetRequiredService<IFriendCenterCoinShareConfig>().IsFeatureEnabled())
            MainText!.Text = Text.Inst.TranslateIfContains("fc_no_friends_no_sharing");
    }
}
