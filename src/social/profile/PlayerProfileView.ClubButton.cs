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

    public void InitFriendCenterButton() => UpdateMgr.Inst.StartSequence(GameObject, reader.WaitForFriend(profileShowCfg, friend =>
    {
        friendBtnGO?.SetActive(FriendCenterButtonView.Exists());
        FriendCenterButtonView.OrNull()?.Init(friend);
    }));

    public bool ViewStillActive() => this.Exists();
}
