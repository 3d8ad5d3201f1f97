using static ShopMainStore.EStoreType;

/// <summary>Leads to more games and doubled points. A banner counts down while one of them is on offer.</summary>
public class ClubSeasonalEventShopButtonView : Component
{
    private const string NO_OFFER_IDLE_ANIM = "Idle";
    private const string ACTIVE_OFFER_ANIM = "showText02";
    private const string OTHER_ACTIVE_OFFER_ANIM = "showText01";
    private const float SecondsBetweenUpdates = 1;

    public BetterButton? betterButton;
    public Animator? bannerTextAnimator;
    public Label? timerText;

    private IShopMainStore? store;
    private float secondsUntilNextUpdate;

    public void MainViewShown()
    {
        store = Services.Of<IClubSeasonalEventManager>().IsCseShopEnabled()
            ? Services.Of<IShopV3ConfigDBWrapper>().TryGetCurrentStoreForUser(CLUB_SEASONAL_EVENT) : null;
        GameObject.SetActive(store != null);
    }

    /// <summary>Wired to the button.</summary>
    public void OnClicked()
    {
        Services.Of<IClubSeasonalEventManager>().DismissToolTipForProgressingNode();
        Services.Of<IShopV3Manager>().ShowMainShop("cseMainView", "seahorse ticket", store);
    }

    protected override void OnStep()
    {
        secondsUntilNextUpdate -= Clock.Delta;
        if (secondsUntilNextUpdate > 0)
            return;
        secondsUntilNextUpdate = SecondsBetweenUpdates;
        UpdateTimerText();
    }

    private void UpdateTimerText()
    {
        var left = Services.Of<IDipsManager>().TryGetFirstExpiringActiveDipsCampaignInstanceData(CLUB_SEASONAL_EVENT) is { } offer
            ? Services.Of<ITimerTextUtils>().GetTimerText(offer) : "";
        if (string.IsNullOrWhiteSpace(left))
        {
            Play(NO_OFFER_IDLE_ANIM);
            return;
        }
        timerText!.Text = left;
        if (!AnimatorHelper.IsAnimationStatePlaying(bannerTextAnimator, OTHER_ACTIVE_OFFER_ANIM))
            Play(ACTIVE_OFFER_ANIM);
    }

    private void Play(string state)
    {
        if (!AnimatorHelper.IsAnimationStatePlaying(bannerTextAnimator, state))
            AnimatorHelper.PlayAnimation(bannerTextAnimator, state, 0);
    }
}
