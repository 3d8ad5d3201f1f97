/// <summary>The first form of the way in: one club that fits.</summary>
public class ClubEntryController : ClubEntryScreen
{
    private const string LockOpen = "lock_unlockedidle", LockOpens = "unlock";

    public ClubEntryV2UI? joinPage;

    /// <summary>On the button that founds a club. It opens once, before the player's eyes.</summary>
    public Animator? creationLockAnimator;

    protected override string Version => "v1";

    protected override void LoadClubs()
    {
        joinPage!.GameObject.SetActive(false);
        loadingJoinGO!.SetActive(true);
        var filter = ClubsCfg.Inst!.ShouldDoClientFiltering();
        ClubsOperationManager.Inst.GetRecommendedClubs_ClubEntry_JoinNow(filter ? ClubsCfg.Inst.querySizeForRecommendations : 1, (found, error) =>
        {
            if (!this.Exists())
                return;
            loadingJoinGO.SetActive(false);
            if (error != null)
                Alert(error);
            else if (found?.clubs is { Length: > 0 } clubs)
                Offer(filter ? Choose(clubs, found.perks) : clubs[0], found.perks);
        });
    }

    protected override void SetCreateButtonState(bool isOpen)
    {
        var clubs = ClubsOperationManager.Inst;
        base.SetCreateButtonState(isOpen);
        if (isOpen)
            AnimatorHelper.PlayAnimation(creationLockAnimator, clubs.HasShownClubCreationLockAnimation ? LockOpen : LockOpens);
        clubs.HasShownClubCreationLockAnimation |= isOpen;
    }

    /// <summary>One with room in which somebody has played lately; if there is none, the first.</summary>
    private static ClubModel Choose(ClubModel[] clubs, ClubPerksModel[]? perks)
    {
        var lively = Array.FindAll(clubs, club => !club.HasMaxMembers() && ClubRecommendationModel.FindPerkThroughClubId(perks, club.clubId)?.HasBeenUpdatedRecently() == true);
        if (lively.Length > 0)
            return lively[Chance.Range(0, lively.Length)];
        TempAnalyticHelper.SendTempAnalytic("join_filter_failed");
        return clubs[0];
    }

    private void Offer(ClubModel club, ClubPerksModel[]? perks)
    {
        joinPage!.GameObject.SetActive(true);
        joinPage.SetClub(new ClubEntryV2Data(club, ClubRecommendationModel.FindPerkThroughClubId(perks, club.clubId), -1, "", Context, club.recommendedResultType));
        joinPage.Register_JoinButtonClicked_Callback(JoinButtonClicked);
    }
}
