using System.Collections;

public partial class FtueMainUiShowScreens
{
    /// <summary>Follows the player's club, leads there, and counts what waits in it.</summary>
    public sealed class ClubsManager : IDisposable
    {
        private readonly GameObject? arrowGo;
        private readonly Label? badgeTextUI;
        private readonly KnownClub known;
        private bool clubMainLoading;

        public ClubsManager(GameObject? arrow, Label? badgeText)
        {
            (arrowGo, badgeTextUI) = (arrow, badgeText);
            known = new KnownClub(UpdateBadge);
        }

        public void Dispose() => known.Dispose();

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
            var (isKnown, club) = (known.IsKnown, known.Club);
            if (!isKnown)
                yield return ClubHudButtonController.AskForClub(found => (isKnown, club) = (true, found));
            if (isKnown)
                yield return club == null ? ClubHudButtonController.GoToClubEntry() : ClubHudButtonController.GoToClub(ClubMainScreenEntranceSource.FTUE);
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
            if (hasJoined && known.Club is { } club)
                ClubsOperationManager.Inst.CheckClubFreeGift(club.clubId, (gift, error) => CountGift(tributes, gift, error), true);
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
