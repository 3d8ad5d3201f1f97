using System.Collections;

/// <summary>The gift of the day, as the shop shows it: to be taken, or with the time until the next one.</summary>
public sealed class FreeOffersController(FreeOffersView freeOffersView, string sectionId, IShopV3FreeOfferService shopV3FreeOfferService,
    IShopV3Manager shopV3Manager, IUpdateMgrService updateMgrService, IShopBehaviorController shopBehaviorController)
{
    private CoroutineHandle? timeLeftCoro;
    private CoroutineHandle? waitForView;

    private string Guid => shopV3Manager.GetShopCurrentGuid();

    private string Source => shopV3Manager.GetShopOpenSource();

    private string ShopItemId => shopV3FreeOfferService.CurrentRewardIdForAnalytics();

    private bool IsReady => shopV3FreeOfferService.CurrentState() == ShopV3FreeOfferStates.ReadyToCollect;

    public void Show()
    {
        freeOffersView.Init(this);
        SetState();
    }

    public void SetState()
    {
        waitForView?.Stop();
        waitForView = updateMgrService.StartSequence(DoSetState());
    }

    public void CollectButtonClick()
    {
        var (item, rewardId) = (ShopItemId, RewardId());
        // Taken first, so that two quick clicks take it once.
        if (!IsReady)
            return;
        shopV3FreeOfferService.JustCollected();
        ShopV3Analytics.SendPurchaseStartedEvent(Guid, Source, sectionId, item);
        new RewardClaimCenterWrapper().ClaimAndShowRewardWithNewPurchaseCelebration(rewardId, "", "daily_gift", "", "", () =>
        {
            ShopV3Analytics.SendPurchaseDoneEvent(Guid, Source, sectionId, item, 0, "", "");
            SetState();
        });
        shopBehaviorController.OnCollectedDailyGift();
    }

    public void StartTimer()
    {
        timeLeftCoro?.Stop();
        timeLeftCoro = updateMgrService.StartSequence(DoStartCollectedCountDownTimer());
    }

    public void SetText_OfferAvailableAt(TimeSpan remaining) => freeOffersView.SetText_OfferAvailableAt(TimeUtils.GetTimeString_V2_Localized(remaining));

    public bool ViewVisible() => freeOffersView.Exists() && freeOffersView.IsVisible();

    public string RewardId() => shopV3FreeOfferService.CurrentRewardId();

    private IEnumerator DoSetState()
    {
        while (freeOffersView.Exists() && !freeOffersView.IsVisible())
            yield return null;
        if (!freeOffersView.Exists())
            yield break;
        switch (shopV3FreeOfferService.CurrentState())
        {
            case ShopV3FreeOfferStates.ReadyToCollect when RewardCfgDB.Inst.GetRewards(RewardId()) is [var reward, ..]:
                freeOffersView.SetStateToReadyToCollect(reward);
                break;
            case ShopV3FreeOfferStates.Collected:
                freeOffersView.SetStateToCollected();
                StartTimer();
                break;
        }
    }

    private IEnumerator DoStartCollectedCountDownTimer()
    {
        while (ViewVisible() && shopV3FreeOfferService.CurrentState() == ShopV3FreeOfferStates.Collected)
        {
            SetText_OfferAvailableAt(shopV3FreeOfferService.NextOfferAvailableAt());
            yield return 1f;
        }
        while (ViewVisible() && !IsReady)
            yield return 0.1f;
        if (IsReady)
            shopV3FreeOfferService.TriggerStateChange();
        SetState();
    }
}

public class FreeOffersView : Component
{
    public GameObject? collectBtnGO;
    public GameObject? rewardGroupGO;
    public Image? rewardImage;
    public GameObject? collectedGroupGO;
    public GameObject? titleGO;
    public Label? rewardCountText;
    public Label? timeRemainingText;

    private FreeOffersController? freeOffersController;

    /// <summary>At midnight there is another gift, also for whoever looks at the one before.</summary>
    public void Init(FreeOffersController controller)
    {
        freeOffersController = controller;
        this.Follow(controller.RewardId, controller.SetState);
    }

    public void CollectButtonClick() => freeOffersController?.CollectButtonClick();

    public void SetStateToReadyToCollect(IRewardItem reward)
    {
        ShowReward(reward);
        SetState(isReady: true);
    }

    public void SetStateToCollected() => SetState(isReady: false);

    public void ShowReward(IRewardItem reward)
    {
        SetRewardImage(rewardImage, reward);
        SetRewardCount(reward.GetAmount());
    }

    public void SetRewardImage(Image? image, IRewardItem reward)
    {
        if (ShopOfferPrefabs.Inst?.GetSpriteForRewardType(reward.GetRewardType(), reward.GetSubType(), false) is not { } art)
        {
            HOKU.Error("FreeOffersView.SetRewardImage() - No image data for reward entry", HOKU.Topic.SHOP_V3, reward.DisplayText(false, true));
            return;
        }
        image?.Enabled = true;
        image?.Sprite = art.sprite;
        image?.Material = art.material;
    }

    public void SetRewardCount(long count) => rewardCountText?.Text = $"x{count:n0}";

    public void SetText_OfferAvailableAt(string text) => timeRemainingText?.Text = text;

    public bool IsVisible() => GameObject.ActiveInHierarchy;

    protected override void OnCreated()
    {
        foreach (var part in new[] { collectBtnGO, rewardGroupGO, collectedGroupGO, titleGO })
            part?.SetActive(false);
    }

    private void SetState(bool isReady)
    {
        titleGO?.SetActive(true);
        rewardGroupGO?.SetActive(isReady);
        collectBtnGO?.SetActive(isReady);
        collectedGroupGO?.SetActive(!isReady);
    }
}
