/// <summary>The clubhouse on the first island: another way to the club, lit for those who may have one.</summary>
public class ClubhouseIslandUI : Component
{
    private const string WasVisited = "club_house_island1_anim";

    public Image? clubIconImg;
    public Image? clubIconImg2;
    public Animator? houseAnimator;

    private ClubsOperationManager clubs = null!;

    /// <summary>Wired to the house.</summary>
    public CoroutineHandle? OnClick()
    {
        if (ClubHudButtonController.CheckClubLevelLimit())
            Services.Of<IOwnPrefsService>().SetInt(WasVisited, 1);
        return ClubHudButtonController.Inst.OrNull()?.OnClicked();
    }

    public void OnPlayerClubUpdate(ClubModel? club)
    {
        clubIconImg!.Sprite = ClubIconData.Inst.OrNull()?.FindSprite(club?.iconId);
        clubIconImg2!.Sprite = clubIconImg.Sprite;
    }

    protected override void OnCreated()
    {
        clubs = ClubsOperationManager.Inst;
        clubs.onSuccessfullyUpdatedPlayerClub += OnPlayerClubUpdate;
        clubs.onSuccessfullyCreatedClub += OnPlayerClubUpdate;
        clubs.onSuccessfullyJoinedClub += OnPlayerClubUpdate;
        clubs.onSuccessfullyLeftClub += OnPlayerLeftClub;
        OnPlayerClubUpdate(ClubsCachedDataCenter.Inst.MyClub);
    }

    protected override void OnDestroyed()
    {
        clubs.onSuccessfullyUpdatedPlayerClub -= OnPlayerClubUpdate;
        clubs.onSuccessfullyCreatedClub -= OnPlayerClubUpdate;
        clubs.onSuccessfullyJoinedClub -= OnPlayerClubUpdate;
        clubs.onSuccessfullyLeftClub -= OnPlayerLeftClub;
    }

    protected override void OnEnabled()
    {
        if (!ClubHudButtonController.CheckClubLevelLimit())
            return;
        if (Services.Of<IOwnPrefsService>().GetInt(WasVisited) == 1)
            AnimatorHelper.PlayAnimation(houseAnimator, "clubhouseMap_lightIdle");
        else
            houseAnimator!.SetBool("lightup", true);
    }

    private void OnPlayerLeftClub(ClubModel? club) => OnPlayerClubUpdate(null);
}
