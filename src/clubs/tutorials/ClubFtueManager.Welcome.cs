using System.Collections;

/// <summary>
/// Who comes into a club for the first time sees three pictures, hears some sentences, gets a gift, and is shown where to go.
/// </summary>
public partial class ClubFtueManager
{
    private const string Source = "ClubHomeV2Ftue";
    private const float Breath = 0.1f;

    private bool HasGift => !_flagInventory.GetBool(CLUB_FTUE_GIFT_FLAG, false) && !_playerData.isPlayerCurrentlyInClubState && IsDue(CLUB_MAIN_INACTIVE_PLAYER_GIFT);

    public bool TryShowFtueIfShould(bool wasAway)
    {
        if (LorvaneFtueView.IsShowing())
            return false;
        if (IsOriginal)
            return TryShowOriginalFtue(wasAway);
        if (WasIntroduced)
        {
            Welcome();
            return false;
        }
        BottomHudFtueUIController.LoadAndCall(view =>
        {
            if (!view.Exists())
                return;
            view.InitializeFtueAndShow(FtueType.FTUE_CLUB_HOME_REFRESH, false, Welcome);
            _flagInventory.SetBool(CLUB_MAIN_INTRO_PANEL_FTUE_SHOWN_KEY, true, true);
            _clubAnalytics.SendClubHomeFtueEvent("display_3_panel_ftue");
        }, true, true);
        return false;
    }

    private void Welcome() => _updateMgr.DelayedCall(Breath, () =>
    {
        if (!SayNext())
            GiveGift(true);
    });

    private bool SayNext()
    {
        var entry = Show(CLUB_MAIN_WELCOME_FTUE, () =>
        {
            if (SayNext())
                return;
            // He stays for the gift, or it would come over whatever the player opens meanwhile.
            if (!HasGift)
                HideView();
            GiveGift(false);
        });
        if (entry != null)
            _clubAnalytics.SendClubHomeFtueEvent(entry.id);
        return entry != null;
    }

    /// <param name="isLate">The sentences were heard another time, so only a gift that is left would be news.</param>
    private void GiveGift(bool isLate)
    {
        if (HasGift)
            _updateMgr.StartSequence(DoGiveGift());
        else if (!isLate)
            EndWelcome();
    }

    private IEnumerator DoGiveGift()
    {
        while (ClubChatScreen.Inst is { IsShowing: true })
            yield return Breath;
        if (Show(CLUB_MAIN_INACTIVE_PLAYER_GIFT, TakeGift) is { } entry)
            _clubAnalytics.SendClubHomeFtueEvent(entry.category);
    }

    private void TakeGift()
    {
        HideView();
        _flagInventory.SetBool(CLUB_FTUE_GIFT_FLAG, true, true);
        _rewardClaim.ClaimAndShowRewardSequence("rw_" + ClubsCfg.Inst!.GetClubHomeV2FtueGiftRewardId(), Source, Source, EndWelcome);
    }

    /// <summary>Pop-ups were held back since the player joined.</summary>
    private static void EndWelcome()
    {
        ClubsOperationManager.Inst.SetOverlaysAndPopupsAllowed(true);
        if (ClubMainScreenController.IsShowing)
            ClubMainScreenView.Inst!.ShowFtueArrows();
    }
}
