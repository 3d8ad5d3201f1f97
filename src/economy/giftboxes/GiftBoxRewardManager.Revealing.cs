using System.Collections;

/// <summary>The chest opens, and one card for each reward flies into its place. A touch hurries them.</summary>
public partial class GiftBoxRewardManager
{
    private const string WoodChestVideo = "woodchest";
    private const string StarChestVideo = "starchest";
    private const float FirstPause = 0.5f;
    private const float CardPause = 0.49f;
    private const float HurriedPause = 0.15f;
    private const float HurrySeconds = 0.5f;
    private const float OpeningPuff = 0.28f;
    private const float CardPuff = 0.3f;

    /// <summary>A chest that doesn't open keeps nobody waiting for longer.</summary>
    private const float LongestOpening = 3;

    public Transform[] TreasureListItems = [];
    public Transform? cardRewardPool;
    public GameObject? cardReward;
    public ParticleSystem? puff;
    public Transform? ctrlPoint1;
    public Transform? ctrlPoint2;
    public Transform? exitCtrlPoint;
    public Transform? cardStartPos;
    public Transform? cardExitPos;
    public Vector3 cardScale = Vector3.one;

    [NotStored]
    public bool isWoodChestRewardVideoEnabled;

    [NotStored]
    public bool isStarChestRewardVideoEnabled;

    private BezierPathController? bezierCurve;
    private bool woodChestRewardVideoWatched;
    private bool starChestRewardVideoWatched;
    private bool isUpsellCardReveal;
    private bool isSkipping;
    private bool isClosing;

    private int MostCards => Math.Min(TreasureListItems.Length, GiftBoxRewardData.Inst.OrNull()?.maxcards ?? int.MaxValue);

    public IEnumerator DoStartGiftRewardSequence()
    {
        isClosing = false;
        PauseAndroidBackButton();
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            ResumeAndroidBackButton();
            AddEventForBackButton(OnClickThankButton);
        });
        var count = (rewardCfgList?.Count ?? 0) + (isWoodChestRewardVideoEnabled || isStarChestRewardVideoEnabled ? 1 : 0);
        AdBannerController.Inst.DestroyBannerAd("banner", Context);
        for (var i = 0; i < TreasureListItems.Length; i++)
            TreasureListItems[i].GameObject.SetActive(i < count);
        yield return FirstPause;
        yield return DoRevealRewards();
    }

    public IEnumerator DoRevealRewards()
    {
        EnableTreasureChest();
        AnimatorHelper.PlayAnimation(curChest, "Show");
        Start(PlayPuff(OpeningPuff));
        for (var left = LongestOpening; left > 0 && curChest.Exists() && !AnimatorHelper.IsAnimationStatePlaying(curChest, "Idle"); left -= Clock.Delta)
            yield return null;
        yield return DoRevealTreasureListItems();
        var hasGiver = !string.IsNullOrEmpty(thankId);
        thankGroupObj.OrNull()?.SetActive(hasGiver);
        ExitButtonObj.OrNull()?.SetActive(!hasGiver);
        CardRevealComplete?.Invoke(rewardCfgList);
    }

    public IEnumerator DoRevealTreasureListItems()
    {
        if (rewardCfgList == null)
            yield break;
        bezierCurve!.CanSkip = true;
        OfferVideo(isWoodChestRewardVideoEnabled, WoodChestVideo);
        OfferVideo(isStarChestRewardVideoEnabled, StarChestVideo);
        foreach (var (reward, slot) in Dealt())
        {
            var card = GetCard();
            InitializeItem(card.GetComponent<GiftCardController>()!, reward, (int)reward.amnt, slot);
            Start(MoveCard(card.Transform, cardStartPos!, slot));
            AnimatorHelper.PlayAnimation(curChest, "ReleaseCard", normalizedTime: 0);
            Start(PlayPuff(CardPuff));
            if (reward.RewardType == RewardType.REWARD_VIDEO)
                AnimatorHelper.PlayAnimation(card.GetComponent<Animator>(), "rewardVideo_show");
            yield return isSkipping ? HurriedPause : CardPause;
            if (isSkipping)
                Start(ResetSkipping());
        }
        bezierCurve.CanSkip = false;
        AnimatorHelper.PlayAnimation(curChest, "Idle");
    }

    /// <summary>Deals all once more, for who bought them double.</summary>
    public IEnumerator RepeatRevealTreasureListItems(float SecondsBeforeCardRevealToShowBanner)
    {
        (isUpsellCardReveal, isSkipping) = (true, false);
        yield return SecondsBeforeCardRevealToShowBanner;
        yield return DoRevealTreasureListItems();
    }

    public IEnumerator ResetSkipping()
    {
        yield return HurrySeconds;
        isSkipping = false;
    }

    public IEnumerator PlayPuff(float delay)
    {
        if (giftboxType == GiftBoxType.zivo)
            yield break;
        yield return delay;
        puff.OrNull()?.Restart();
    }

    public IEnumerator MoveCard(Transform card, Transform start, Transform slot)
    {
        yield return bezierCurve!.Move(card, start, ctrlPoint1!.Position, ctrlPoint2!.Position, slot, bezierCurve.speed1, bezierCurve.factor1, null, null, 1);
        if (!card.Exists() || !slot.Exists())
            yield break;
        card.SetParent(slot);
        (card.LocalPosition, card.LocalScale) = (Vector3.one, cardScale);
        if (isUpsellCardReveal)
            LayAskew(card);
    }

    public IEnumerator HideCard(Transform card)
    {
        var way = exitCtrlPoint!.Position;
        yield return bezierCurve!.Move(card, card, way, way, cardExitPos!, bezierCurve.speed2, bezierCurve.factor2, null, null, 1);
        if (card.Exists())
            Destroy(card.GameObject);
    }

    public GameObject GetCard()
    {
        var card = Instantiate(cardReward!, cardRewardPool);
        card.Transform.LocalScale = Vector3.one;
        card.SetActive(true);
        return card;
    }

    public void HideTreasureListItems()
    {
        Jukebox.InstNoCreate?.PlaySFX("SFX_cardDeal");
        foreach (var slot in TreasureListItems)
            foreach (var card in slot.Children.Reverse().ToArray())
            {
                var animator = card.GameObject.GetComponent<Animator>();
                AnimatorHelper.PlayAnimation(animator, "Hide");
                AnimatorHelper.PlayAnimation(animator, "rewardVideo_hide");
                card.SetParent(cardExitPos);
                UpdateMgr.Inst.StartSequence(HideCard(card));
            }
    }

    /// <summary>The video was watched.</summary>
    public void rewardVideoCardFlip()
    {
        starChestRewardVideoWatched |= giftboxType == GiftBoxType.star_chest;
        woodChestRewardVideoWatched |= giftboxType == GiftBoxType.wood_box;
        foreach (var (_, slot) in Dealt().Where(static dealt => dealt.Reward.RewardType == RewardType.REWARD_VIDEO))
            foreach (var card in slot.Children)
            {
                AnimatorHelper.PlayAnimation(card.GameObject.GetComponent<Animator>(), "rewardVideo_flip");
                UpdateMgr.Inst.StartSequence(card.GameObject, PlayPuff(CardPuff));
            }
    }

    protected override void OnStep()
    {
        if (Input.AnyDown)
            isSkipping = true;
    }

    private static void LayAskew(Transform card)
    {
        card.LocalRotation *= Quaternion.Euler(0, 0, 20);
        card.Position += new Vector3(-0.04f, 0, -0.05f);
        card.LocalScale = Vector3.one * 0.8f;
    }

    private IEnumerable<(RewardShowCfg Reward, Transform Slot)> Dealt() =>
        (rewardCfgList ?? []).Where(static reward => reward != null).Take(MostCards).Select((reward, index) => (reward, TreasureListItems[index])).ToArray();

    private void OfferVideo(bool isOffered, string placement)
    {
        if (!isOffered)
            return;
        rewardCfgList!.Add(new RewardShowCfg(0, RewardType.REWARD_VIDEO, ""));
        AdRewardVideoController.Inst.BrontalAdsDisplayRewardedButtonShown(placement);
    }

    private void Start(IEnumerator routine) => UpdateMgr.Inst.StartSequence(GameObject, routine);
}
