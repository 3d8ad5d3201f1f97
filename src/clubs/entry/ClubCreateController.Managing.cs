/// <summary>The same form changes the player's club, all but its name.</summary>
public partial class ClubCreateController
{
    private const string Managing = "clubs_main_ui";

    public Label? titleTextUI;
    public Label? createTextUI;
    public GameObject? costGO;

    private ClubModel? managed;
    private Action<ClubModel>? whenManaged;

    public void Manage(ClubModel club, Action<ClubModel> whenManaged)
    {
        (managed, this.whenManaged) = (club, whenManaged);
        UIAnalyticHelper.SendLegacyUIEvent(Managing, "manage_show", club.clubId);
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

    /// <summary>What was typed stays, if the server refuses it.</summary>
    private void SaveChanges(ClubModel club, int island, ClubType type)
    {
        var motto = mottoInputField!.Text.Trim();
        UIAnalyticHelper.SendLegacyUIEvent(Managing, "apply_clicked", club.clubId, $"{type}", "", island);
        ClubsOperationManager.Inst.ManageClub(club.clubId, motto, iconId, island, type, (changed, error) =>
        {
            isFounding = false;
            if (changed == null)
            {
                RefuseChanges(club, error!);
                return;
            }
            UIAnalyticHelper.SendLegacyUIEvent(Managing, "apply_success", motto, $"{type}", "", island);
            whenManaged?.Invoke(changed);
            if (this.Exists())
                Hide();
            Dialogs.Alert(ClubsText.GENERAL_CLUB_SUCCESS_TITLE, ClubsText.CLUB_MANAGE_SUCCESS);
        });
    }

    private static void RefuseChanges(ClubModel club, ClubsOperationError error)
    {
        if (error.code != ZOZNetworkError.SERVER_BUSY)
            HOKU.Error("Failed managing club:", HOKU.Topic.CLUBS, "clubId = " + club.clubId, error.ToString());
        Dialogs.Alert(error.alertTitle, error.code switch
        {
            ZOZNetworkError.NOT_FOUND => ClubsText.CLUB_NOT_FOUND,
            ZOZNetworkError.AUTH_FAIL => ClubsText.CLUB_AUTH_FAIL_MANAGE,
            _ => error.alertMessage,
        });
        UIAnalyticHelper.SendLegacyUIEvent(Managing, "apply_failed", error.code, club.clubId);
    }
}
