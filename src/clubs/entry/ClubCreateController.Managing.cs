/// <summary>The same form changes the player's club, all but its name.</summary>
public partial class ClubCreateController
{
    public Label? titleTextUI;
    public Label? createTextUI;
    public GameObject? costGO;

    private ClubModel? managed;
    private Action<ClubModel>? whenManaged;

    public void Manage(ClubModel club, Action<ClubModel> whenManaged)
    {
        (managed, this.whenManaged) = (club, whenManaged);
        Show();
    }

    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        if (managed == null)
            return;
        managed = null;
        (nameInputField!.Text, mottoInputField!.Text, iconId, curIdx, clubTypeCurIdx) = ("", "", "", 0, 0);
    }

    private void ShowPurpose()
    {
        titleTextUI!.Text = Text.Inst.TranslateIfContains(managed == null ? ClubsText.BTN_CREATE_CLUB : ClubsText.MANAGE_LABEL);
        createTextUI!.Text = Text.Inst.TranslateIfContains(managed == null ? "club_found" : "club_notes_keep");
        costGO!.SetActive(managed == null);
        nameInputField!.Interactable = managed == null;
        if (managed is not { } club)
            return;
        (nameInputField.Text, mottoInputField!.Text, iconId) = (club.name, club.motto, club.iconId);
        (curIdx, clubTypeCurIdx) = (club.requiredIslandId - 1, (int)(club.membership == ClubModel.Membership_Invite ? ClubType.invite_only : ClubType.public_club));
    }

    private void SaveChanges(ClubModel club, int island, ClubType type) => ClubsOperationManager.Inst.ManageClub(club.clubId, mottoInputField!.Text.Trim(), iconId, island, type,
        (changed, error) =>
        {
            isFounding = false;
            if (changed == null)
            {
                Dialogs.Alert(error!.alertTitle, error.code switch
                {
                    ZOZNetworkError.NOT_FOUND => ClubsText.CLUB_NON_EXIST,
                    ZOZNetworkError.AUTH_FAIL => ClubsText.CLUB_AUTH_FAIL_MANAGE,
                    _ => error.alertMessage,
                });
                return;
            }
            whenManaged?.Invoke(changed);
            if (this.Exists())
                Hide();
        });
}
