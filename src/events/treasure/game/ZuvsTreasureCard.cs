using System.Collections;
using Jorn.V1_0;

public interface IZuvsTreasureCard
{
    PowerUp.PowerUpType GetLevelBooster();

    ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType GetRewardType();
}

/// <summary>Where the second card of a doubled reward lies on the first.</summary>
public static class DoubleRewardCardPosition
{
    public const float localPosX = 0.28f;
    public const float localPosY = -0.08f;
    public const float localPosZ = -0.15f;
    public const float localRotX = 0;
    public const float localRotY = 0;
    public const float localRotZ = 334;
}

/// <summary>One card of the buried treasure: face down until it is dug up, then a reward or the skull.</summary>
public partial class ZuvsTreasureCard : Component, IZuvsTreasureCard
{
    public const float cardWidthFromCenter = 0.3f;
    public const float cardHeightFromCenter = 0.45f;

    private const float Growth = 1.4f;
    private const float Rise = 0.2f;

    [NotStored]
    public ZuvsTreasureCardReward zuvsTreasureCardReward = new();
    public ZuvsTreasureCard? doubleRewardCard;

    /// <summary>Up to 500 coins, up to 1000, and more.</summary>
    public GameObject[] coinsGOs = [];
    public GameObject? dynamicVisualCfgCard;
    public GameObject? endGO;
    public TokenFlyOver? CoinFX;
    public Image? DynamicVisualCfgImage;
    public Label? NonCoinItemAmountText;
    public GameObject? starBurstGO;
    public Anim2dPlayer? animPlayer;
    public Label? rewardText;
    public SpriteRenderer? frontRenderer;
    public SpriteRenderer? backRenderer;
    public Material? zuvNewOnboardingCardBackMat;
    public ParticleSystem? doubleRewardBurstEffect;
    public Color dayColor = Color.white;
    public Color sunsetColor = Color.white;
    public Color nightColor = Color.white;

    private PowerUp.PowerUpType levelBoosterType;

    public bool faceUp { get; private set; }

    public ZuvsTreasureCardReward.RewardType GetRewardType() => zuvsTreasureCardReward.rewardType;

    public PowerUp.PowerUpType GetLevelBooster() => levelBoosterType;

    public void SetLevelBooster(PowerUp.PowerUpType type) => levelBoosterType = type;

    public void ResetCard()
    {
        HideAllCardElements();
        zuvsTreasureCardReward = new ZuvsTreasureCardReward();
    }

    public void SetupTreasureCard(ZuvsTreasureCardReward reward, bool starBurst, float coinMulti)
    {
        zuvsTreasureCardReward = reward;
        if (reward.rewardType == ZuvsTreasureCardReward.RewardType.Coins)
            rewardText.OrNull()?.Text = Written(reward.coinRewardAmount * coinMulti);
        EnabledTreasureCardGOs(true);
        if (starBurst)
            starBurstGO.OrNull()?.SetActive(true);
    }

    public void EnabledTreasureCardGOs(bool enable)
    {
        HideAllCardElements();
        if (!enable)
            return;
        switch (GetRewardType())
        {
            case ZuvsTreasureCardReward.RewardType.Coins:
                EnableCoinGO(true);
                break;
            case ZuvsTreasureCardReward.RewardType.End:
                endGO.OrNull()?.SetActive(true);
                break;
            case ZuvsTreasureCardReward.RewardType.Wild or ZuvsTreasureCardReward.RewardType.RedStarBooster or ZuvsTreasureCardReward.RewardType.LevelBooster
                or ZuvsTreasureCardReward.RewardType.Freeplay or ZuvsTreasureCardReward.RewardType.GEM or ZuvsTreasureCardReward.RewardType.VolcanoCard
                or ZuvsTreasureCardReward.RewardType.MEDALLION or ZuvsTreasureCardReward.RewardType.MoreCardsItem
                or ZuvsTreasureCardReward.RewardType.UndoItem or ZuvsTreasureCardReward.RewardType.ClubPointBooster
                or ZuvsTreasureCardReward.RewardType.RewardVideo or ZuvsTreasureCardReward.RewardType.TributeDoubler:
                dynamicVisualCfgCard.OrNull()?.SetActive(true);
                SetUpCardVisualsFromRewardVisualCfg();
                break;
        }
    }

    public void HideAllCardElements()
    {
        NonCoinItemAmountText.OrNull()?.Text = "";
        starBurstGO.OrNull()?.SetActive(false);
        endGO.OrNull()?.SetActive(false);
        dynamicVisualCfgCard.OrNull()?.SetActive(false);
        EnableCoinGO(false);
    }

    public void EnableCoinGO(bool enable)
    {
        var shown = !enable ? -1 : zuvsTreasureCardReward.coinRewardAmount switch { <= 500 => 0, <= 1000 => 1, _ => 2 };
        for (var i = 0; i < coinsGOs.Length; i++)
            coinsGOs[i].SetActive(i == shown);
        rewardText.OrNull()?.GameObject.SetActive(enable);
    }

    public void SetUpCardVisualsFromRewardVisualCfg()
    {
        var look = Services.Of<IRewardVisualCfg>().GetConfig(this);
        DynamicVisualCfgImage.OrNull()?.Sprite = look.Sprite;
        DynamicVisualCfgImage.OrNull()?.Material = look.GetMaterial(RewardMaterialSetting.Normal);
        var amount = zuvsTreasureCardReward.nonCoinRewardAmount;
        if (amount < 1)
            return;
        if (GetRewardType() == ZuvsTreasureCardReward.RewardType.GEM && rewardText.Exists())
            UseCoinTextForGems();
        else
            NonCoinItemAmountText.OrNull()?.Text = $"x{amount}";
    }

    public void UseCoinTextForGems()
    {
        rewardText!.Text = Written(zuvsTreasureCardReward.nonCoinRewardAmount);
        rewardText.GameObject.SetActive(true);
    }

    public bool DidTouchHitCard(TouchRef touch)
    {
        if (euInput.Inst is { } router && router.Exists() && router.IsModalCanvasActive() || !GameObject.ActiveInHierarchy)
            return false;
        var at = Transform.InverseTransformPoint(touch.GetWorldPos(Transform.Position));
        return MathF.Abs(at.x) <= cardWidthFromCenter && MathF.Abs(at.y) <= cardHeightFromCenter;
    }

    public void FlipToFaceUp()
    {
        if (faceUp)
            return;
        faceUp = true;
        if (Act("Play_reveal"))
            Jukebox.InstNoCreate?.PlaySFX("SFX_cardPlace", Chance.Range(0.85f, 1.15f));
    }

    public void PlayFaceDownIntro2() => faceUp &= !Act("Play_intro2");

    /// <summary>It can't be turned any more.</summary>
    public void PlayInvalid() => faceUp |= Act("Play_invalid");

    public void PlayGameEndAnim()
    {
        if (Act("Play_losing2"))
            Jukebox.InstNoCreate?.PlaySFX("SFX_unDeal_lose");
    }

    public void ResetFaceUpValue() => faceUp = false;

    public CoroutineHandle PlaySkullDisplay()
    {
        return UpdateMgr.Inst.StartSequence(GameObject, DoShow());

        IEnumerator DoShow()
        {
            yield return 0.5f;
            if (!Act("Play_invalid"))
                yield break;
            Jukebox.InstNoCreate?.PlaySFX("SFX_totemHeyaheya");
            PuffUp();
        }
    }

    public CoroutineHandle PuffUp()
    {
        return UpdateMgr.Inst.StartSequence(GameObject, DoPuff());

        IEnumerator DoPuff()
        {
            var (scale, place) = (Transform.LocalScale, Transform.LocalPosition);
            yield return new RunAfterCurrentCoroutine(_ =>
            {
                if (this.Exists())
                    Show(0);
            });
            for (var t = 0f; t < 1; t += RealTime.DeltaTime * 6)
            {
                Show(t);
                yield return null;
            }
            for (var t = 1f; t > 0; t -= RealTime.DeltaTime * 3)
            {
                Show(t);
                yield return null;
            }

            void Show(float t) =>
                (Transform.LocalScale, Transform.LocalPosition) = (scale * (1 + (Growth - 1) * t), place - new Vector3(0, 0, Rise * t));
        }
    }

    public void TriggerTokenFlyOver(Transform? target) => CoinFX.OrNull()?.Fly(target, null, true, null, false, false, null, null, null);

    public void ColorTimeOfDay(LorvaneGetAways.TimeOfDay timeOfDay)
    {
        var light = timeOfDay switch
        {
            LorvaneGetAways.TimeOfDay.sunset => sunsetColor,
            LorvaneGetAways.TimeOfDay.night => nightColor,
            _ => dayColor,
        };
        frontRenderer.OrNull()?.Color = light;
        backRenderer.OrNull()?.Color = light;
    }

    /// <summary>A paw, or the back that the player has chosen.</summary>
    public void SetCardBackFromCardType(bool isInactive)
    {
        if (!backRenderer.Exists())
            return;
        var hasOwn = zuvNewOnboardingCardBackMat != null
            && (Services.Of<IZuvsTreasureConfig>().IsZuvsTreasureV2UpdatesEnabled() || LorvaneOnboardingConfig.IsNewOnboardingPath());
        if ((hasOwn ? zuvNewOnboardingCardBackMat : LorvaneGlobals.Inst?.cardGlobals is { } cards
                ? cards.GetCardTypeData(GetNormalCardBackType()).GetBackMaterial(cards, isInactive) : null) is { } back)
            backRenderer.Material = back;
    }

    public void UpdateCardBackTexture() => SetCardBackFromCardType(false);

    public CardGlobals.ExCardType GetNormalCardBackType() => Services.Of<ICardBackManager>().GetCurrentCardBackTextureType();

    private static string Written(float amount) => ((long)MathF.Round(amount)).Grouped();

    private bool Act(string action)
    {
        animPlayer.OrNull()?.Action(action);
        return animPlayer.Exists();
    }
}
