/// <summary>The club's name, motto and crest. A tap leads into the clubhouse.</summary>
public class ClubInfoView : Component
{
    public Label? clubNameTextUI;
    public Label? clubMottoText;
    public Image? clubIconImgUI;

    private ClubsOperationManager clubs = null!;

    /// <summary>Wired to the panel.</summary>
    public void OnClubInfoButtonClicked()
    {
        Services.Of<IClubFtueManager>().TryShowClubHouseFtueIfShould();
        ClubhouseUIV2Controller.ShowMyClub();
    }

    protected override void OnCreated()
    {
        clubs = ClubsOperationManager.Inst;
        clubs.onSuccessfullyUpdatedPlayerClub += UpdateClubInfo;
    }

    protected override void OnDestroyed() => clubs.onSuccessfullyUpdatedPlayerClub -= UpdateClubInfo;

    protected override void OnEnabled() => UpdateClubInfo(ClubsCachedDataCenter.Inst.MyClub);

    private void UpdateClubInfo(ClubModel? club)
    {
        if (club == null)
            return;
        clubNameTextUI!.Text = club.name;
        clubMottoText!.Text = club.motto;
        clubIconImgUI!.Sprite = ClubIconData.Inst.OrNull()?.FindSprite(club.iconId);
    }
}
