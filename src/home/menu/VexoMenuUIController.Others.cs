/// <summary>What the player can do with somebody whose profile he sees, and the way to the larger profile, where there is one.</summary>
public partial class VexoMenuUIController : IPlayerProfileClubButtonView
{
    public GameObject? aboutMeBtn;

    /// <summary>Takes the place of the settings.</summary>
    public GameObject? socialGrp;
    public BetterButton? socialBtn;
    public Label? socialBtnTextUI;
    public FriendCenterProfileButtonView? FriendCenterButtonView;

    private PlayerProfileClubButtonController clubButton = null!;

    // Both are wired to their buttons.

    public void OnClickSocialButton() => clubButton.OnClickClubButton(profileShowCfg);

    public void OnClickAboutMe() => PlayerProfileView.LoadAndCall(profile =>
    {
        Hide();
        profile!.profileShowCfg = null;
        profile.Show();
    }, false, true);

    public void ShowClubButton(string text)
    {
        socialBtnTextUI!.Text = text;
        socialBtn!.GameObject.SetActive(true);
    }

    public void HideClubButton() => socialBtn!.GameObject.SetActive(false);

    public void SetClubButtonInteractable(bool state) => socialBtn!.Interactable = state;

    public void InitFriendCenterButton() => UpdateMgr.Inst.StartSequence(GameObject, reader.WaitForFriend(profileShowCfg, FriendCenterButtonView!.Init));

    public bool ViewStillActive() => this.Exists();

    private void RefreshOthersButtons()
    {
        aboutMeBtn!.SetActive(IsOwn && Services.Of<IPlayerProfile_CfgDB_Wrapper>().V2FeatureEnabled());
        socialGrp!.SetActive(!IsOwn);
        if (IsOwn)
            clubButton.DisableClubButton();
        else
            clubButton.UpdateClubButtons(PlayerData.GetPlayerData(), profileShowCfg);
    }
}
