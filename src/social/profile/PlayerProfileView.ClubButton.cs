using System.Collections;

// What the club button's rules do with the profile.
public partial class PlayerProfileView
{
    public void ShowClubButton(string text)
    {
        clubBtnTextUI?.Text = text;
        clubBtnGO?.SetActive(true);
    }

    public void HideClubButton() => clubBtnGO?.SetActive(false);

    public void SetClubButtonInteractable(bool state) => clubBtn?.Interactable = state;

    public void InitFriendCenterButton() => UpdateMgr.Inst.StartSequence(GameObject, ShowFriendButton());

    public bool ViewStillActive() => this.Exists();

    /// <summary>The friend button needs name and picture of the new friend.</summary>
    private IEnumerator ShowFriendButton()
    {
        while (fetchingPlayerName || fetchingPlayerPicId)
            yield return null;
        friendBtnGO?.SetActive(FriendCenterButtonView.Exists());
        FriendCenterButtonView.OrNull()?.Init(new DatastoreFriendProfileModel
        {
            playerId = profileShowCfg?.userId ?? "", fbId = profileShowCfg?.fbId, picId = picId, displayName = nameInputField?.Text ?? "",
        });
    }
}
