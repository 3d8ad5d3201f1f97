using System.Globalization;

public interface IFriendCenterInfoBubbleView
{
    void ConfirmFriendRemoval(string title, string body);
}

/// <summary>What can be done about a player from the bubble beside him.</summary>
public class FriendCenterInfoBubbleView : Component, IFriendCenterInfoBubbleView
{
    [OptionalReference]
    public Label? NameText;

    [NotStored]
    public IFriendCenterProfileModel? FriendProfile;

    /// <summary>The friend's row, which takes him off the list.</summary>
    [NotStored]
    public IConfirmedFriendshipEntryController? SourceEntryController;

    public string AnalyticsSource = "";

    /// <summary>Wired to a button, as the next ones are.</summary>
    public void OnAddFriendClicked()
    {
        if (FriendProfile != null)
            FriendInvitation.TrySend(FriendProfile, AnalyticsSource);
    }

    public void OnRemoveFriendClicked() => ConfirmFriendRemoval(Text.Inst.TranslateIfContains("fc_remove_confirm_title"),
        string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains("fc_remove_confirm_body"), FriendProfile!.GetName()));

    public void OnViewProfileClicked() => FriendProfile?.ShowVexoProfile();

    public void ConfirmFriendRemoval(string title, string body)
    {
        var row = SourceEntryController;
        Locator.Inst.GetRequiredService<IGenericDialogManager>().Confirm(title, body, callback_: yes =>
        {
            if (yes)
                row?.RemoveFriend();
        });
    }
}
