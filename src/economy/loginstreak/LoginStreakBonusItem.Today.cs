using System.Collections;

/// <summary>What happens to the block of the day.</summary>
public partial class LoginStreakBonusItem
{
    private const float BlendPart = 0.25f;
    private const float CollectTime = 0.25f;
    private const float RisingTime = 1.2f;

    private static readonly Vector3 RisingStart = new(0, 250, 0);

    public void ProcessNewBonusDayBlockSequence() => Run(DoProcessNewBonusDayBlockSequence());

    public IEnumerator ProcessNewBonusDayCollectSequence(string? rewardText)
    {
        yield return UpdateMgr.Inst.StartSequence(GameObject, DoProcessNewBonusDayCollectSequence(rewardText));
    }

    public void PlayRisingText(string? rewardText)
    {
        if (!risingTextObj.Exists() || string.IsNullOrEmpty(rewardText))
            return;
        var rising = Instantiate(risingTextObj, Transform.GetChild(0));
        (rising.Transform.LocalPosition, rising.Transform.LocalRotation, rising.Transform.LocalScale) = (RisingStart, Quaternion.identity, Vector3.one);
        rising.GetComponentInChildren<Label>(true)?.Text = rewardText;
        Destroy(rising, RisingTime);
    }

    private IEnumerator DoProcessNewBonusDayBlockSequence()
    {
        Jukebox.InstNoCreate?.PlaySFX("SFX_winReveal");
        var before = Board.Color;
        for (var f = 0f; f < BlendPart; f += MoveSpeed * Clock.Delta)
        {
            Board.Color = Color.Lerp(before, currentDayColor, f);
            yield return null;
        }
        Board.Color = currentDayColor;
        DressText(isGrey: false);
        newDayGlow.OrNull()?.SetActive(true);
    }

    private IEnumerator DoProcessNewBonusDayCollectSequence(string? rewardText)
    {
        bonusDayBoard.Color = pastDayColor;
        DressText(isGrey: true);
        bonusDayRewardImage.OrNull()?.Color = defaultGreyMatColor;
        dailyBonusGreenMark.OrNull()?.SetActive(true);
        newDayGlow.OrNull()?.SetActive(false);
        if (rewardItem?.rewardType == RewardType.COIN)
            tokenFlyOver.OrNull()?.Fly(VexoHud.Inst.OrNull()?.coinImg.OrNull()?.Transform, VexoHud.Inst.OrNull()?.tokenBalanceText, withAnim: true, prefabOverride: null, updateVexoHud: true,
                isEffectForPrizeMatch: false, parent: null, finishedCallback: null, animCompleteCallback: null);
        else
            PlayRisingText(rewardText);
        yield return CollectTime;
    }
}
