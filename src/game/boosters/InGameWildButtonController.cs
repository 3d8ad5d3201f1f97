using System.Collections;

/// <summary>The button that plays or sells a wild card.</summary>
public class InGameWildButtonController : InGameCardButton
{
    private const int WILDNUMBER_SALE = -1;
    private const string Bounce = "WildCard_bounce";
    private const float HintCheck = 0.5f;
    private const int StreakWorthSaving = 4;

    public Label wildCountTextUI = null!;
    public BetterButton wildBtn = null!;

    private int wildNumberShowing = -2;

    protected override string StoreId => ShopV3ConfigDB.Inst.IN_GAME_WILD_STORE_ID;

    private static int Owned => StoreInventory.Inst.GetInventoryCountForRewardType(RewardType.WILD);

    /// <summary>A wild card that lies ready is gone for the player, though it is not paid yet.</summary>
    public void Refresh()
    {
        var count = Owned;
        var isPending = Lorvane.Inst is { PendingWildState: Lorvane.PendingWildOrigin.FromInventory, IsWildCardReady: true };
        if (count > 0 && isPending)
            count--;
        if (count == 0 && !isPending)
            count = WILDNUMBER_SALE;
        else if (count > 0 && count == wildNumberShowing)
            return;
        ShowSale(count == WILDNUMBER_SALE);
        counterObj.SetActive(count > 0);
        if (count > 0)
            wildCountTextUI.Text = count.ToString();
        wildNumberShowing = count;
    }

    public void EnableClick() => wildBtn.Interactable = true;

    public void DisableClick() => wildBtn.Interactable = false;

    public void CheckAndShowWildCard()
    {
        if (LorvaneOnboardingConfig.Inst is not { } onboarding)
            return;
        if (onboarding.CanShowWildGrp() && LorvaneFtueSequenceController.IsButtonKnown(RewardType.WILD))
            WaitShow();
        if (onboarding.CanTriggerWildPulsingAnim())
            UpdateMgr.Inst.StartSequence(DoCheckAndDoWildPop());
    }

    public void PlayWildAnim(string state) => GetComponentInChildren<Animator>(true)?.Play(state);

    public void OnWildButtonClicked()
    {
        PlayerData.GetPlayerData().shopPlayerData?.UpdateWildClickCount();
        var usesShop = UsesShop;
        Refresh();
        if (Lorvane.Inst is not { } game)
            return;
        var canUse = game.UserCanUseWild();
        // The second tap of a hasty player finds the card on its way.
        if (game.IsWildCardReady && !game.IsCardInMotion() && (!canUse || Owned > 0))
            Refuse();
        if (!canUse)
            return;
        if (!usesShop)
        {
            ReportTap();
            game.StartBuyWild();
        }
        else if (game.CanFlipWildCard())
        {
            UpdateMgr.Inst.StartSequence(game.FlipWildCardWhenAble());
            Calm();
            CalmBoomerang();
        }
        else if (Owned == 0)
            OpenShop(InGameShopTypes.wild);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        Refresh();
    }

    /// <summary>Bounces while a wild card is all that helps.</summary>
    private IEnumerator DoCheckAndDoWildPop()
    {
        while (Lorvane.Inst is not { isPlayingGame: true })
            yield return HintCheck;
        var hadStar = Lorvane.Inst.GetGameHud is IGoldStarGameHUD stars && stars.WasStreakStarAchieved();
        while (this.Exists() && Lorvane.Inst is { isPlayingGame: true } game)
        {
            var left = game.MyPFCardsCount();
            if (Owned > 0 && left > 0 && !game.AnyMovesLeft() && !game.IsWildCardReady
                && (left == 1 || !hadStar && game.currentCardStreak >= StreakWorthSaving))
                PlayWildAnim(Bounce);
            else
                Calm();
            yield return HintCheck;
        }
    }

    private void Calm()
    {
        if (GetComponentInChildren<Animator>(true) is { } animator && animator.StateOn().Name == Bounce)
            animator.Play("Idle");
    }
}
