using System.Collections;

public partial class FtueMainUiShowScreens
{
    /// <summary>Follows the player's club, leads there, and counts what waits in it.</summary>
    public sealed class ClubsManager : IDisposable
    {
        private readonly GameObject? arrowGo;
        private readonly Label? badgeTextUI;
        private ClubModel? curClub;

        /// <summary>A club event has told whether there is a club; until then each tap asks the server.</summary>
        private bool initialized;
        private bool clubMainLoading;

        public ClubsManager(GameObject? arrow, Label? badgeText)
        {
            (arrowGo, badgeTextUI) = (arrow, badgeText);
            var clubs = ClubsOperationManager.Inst;
            clubs.onSuccessfullyCreatedClub += OnClubKnown;
            clubs.onSuccessfullyJoinedClub += OnClubKnown;
            clubs.onSuccessfullyLeftClub += OnLeftClub;
            clubs.onSuccessfullyUpdatedPlayerClub += OnClubKnown;
            ChatManager.Inst.onGetMessageAuthFailed += OnGetMessageAuthFailed;
        }

        public void Dispose()
        {
            var clubs = ClubsOperationManager.Inst;
            clubs.onSuccessfullyCreatedClub -= OnClubKnown;
            clubs.onSuccessfullyJoinedClub -= OnClubKnown;
            clubs.onSuccessfullyLeftClub -= OnLeftClub;
            clubs.onSuccessfullyUpdatedPlayerClub -= OnClubKnown;
            ChatManager.Inst.onGetMessageAuthFailed -= OnGetMessageAuthFailed;
        }

        /// <summary>An impatient second tap finds the way taken.</summary>
        public CoroutineHandle? OnClicked()
        {
            if (clubMainLoading)
                return null;
            clubMainLoading = true;
            ClubPerkRecovery.Inst.TryRecoverPerkProgress();
            return UpdateMgr.Inst.StartSequence(DoClick());
        }

        private IEnumerator DoClick()
        {
            yield return new RunAfterCurrentCoroutine(_ => clubMainLoading = false);
            if (!ClubHudButtonController.CheckClubLevelLimit())
            {
                ClubHudButtonController.ShowClubLevelLimitDialog();
                yield break;
            }
            ClubHudButtonController.EverClicked = true;
            var (isKnown, club) = (initialized, curClub);
            if (!isKnown)
                yield return ClubHudButtonController.AskForClub(found => (isKnown, club) = (true, found));
            if (isKnown)
                yield return club == null ? ClubHudButtonController.GoToClubEntry() : ClubHudButtonController.GoToClub(ClubMainScreenEntranceSource.FTUE);
        }

        private void OnLeftClub(ClubModel? club) => OnClubKnown(null);

        private void OnClubKnown(ClubModel? club)
        {
            (initialized, curClub) = (true, club);
            UpdateBadge();
        }

        private void OnGetMessageAuthFailed(string clubId)
        {
            OnClubKnown(null);
            ChatManager.Inst.TryHide();
        }

        private void UpdateBadge()
        {
            if (!arrowGo.Exists() || !badgeTextUI.Exists())
                return;
            ClubPerkTributeManager.Inst.GenerateNewTributeLocationsIfShould();
            var tributes = ClubPerkTributeManager.Inst.AvailableTributeCount;
            var hasJoined = FlagInventory.Inst.EverJoinedClub;
            arrowGo.SetActive(!hasJoined || tributes > 0);
            badgeTextUI.Text = hasJoined ? $"{tributes}" : "!";
            if (hasJoined && curClub != null)
                ClubsOperationManager.Inst.CheckClubFreeGift(curClub.clubId, (gift, error) => CountGift(tributes, gift, error), true);
        }

        private void CountGift(int tributes, ClubFreeGiftModel? gift, ClubsOperationError? error)
        {
            if (!arrowGo.Exists() || error != null && error.code != ZOZNetworkError.NOT_FOUND)
                return;
            if (gift != null && GiftShopManager.Inst.CheckAndChangeState(gift) is not (FreeItemState.READY_TO_START or FreeItemState.READY_TO_UNLOCK))
                return;
            arrowGo.SetActive(true);
            badgeTextUI!.Text = $"{tributes + 1}";
        }
    }
}
