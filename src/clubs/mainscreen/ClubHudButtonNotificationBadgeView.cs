/// <summary>Marks the way to the club while something waits there.</summary>
public class ClubHudButtonNotificationBadgeView : Component
{
    public GameObject? notifyGO;

    private ClubsOperationManager clubs = null!;

    protected override void OnCreated()
    {
        clubs = ClubsOperationManager.Inst;
        clubs.onSuccessfullyCreatedClub += Update;
        clubs.onSuccessfullyJoinedClub += Update;
        clubs.onSuccessfullyUpdatedPlayerClub += Update;
        clubs.onSuccessfullyLeftClub += OnLeft;
    }

    protected override void OnDestroyed()
    {
        clubs.onSuccessfullyCreatedClub -= Update;
        clubs.onSuccessfullyJoinedClub -= Update;
        clubs.onSuccessfullyUpdatedPlayerClub -= Update;
        clubs.onSuccessfullyLeftClub -= OnLeft;
    }

    protected override void OnEnabled() => Update(ClubsCachedDataCenter.Inst.MyClub);

    private void OnLeft(ClubModel? left) => Update(null);

    private void Update(ClubModel? club)
    {
        if (BottomHudFtueUIController.ShowShowHudFtue(FtueType.FTUE_CLUBS))
            return;
        var isWaiting = ClubHudButtonController.CheckClubLevelLimit() && HasActionAvailable(club);
        notifyGO!.SetActive(isWaiting);
        if (isWaiting || club == null)
            return;
        clubs.CheckClubFreeGift(club.clubId, (gift, _) =>
        {
            if (this.Exists())
                notifyGO.SetActive(gift != null && GiftShopManager.Inst.CheckAndChangeState(gift) is FreeItemState.READY_TO_START or FreeItemState.READY_TO_UNLOCK);
        }, true);
    }

    private static bool HasActionAvailable(ClubModel? club) => club != null && SeenNotes.HasNews(club)
        || ClubPerkTributeManager.Inst.NextTributeLocation != null
        || Services.Of<IClubCompetitionUIManager>().HasActionAvailable()
        || Services.Of<IClubRaceSolitaireGameUIManager>().HasActionAvailable();
}
