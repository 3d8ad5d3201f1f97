using System.Collections;
using System.Globalization;
using static LoginStreakBonusItem.BlockColorStates;

/// <summary>One day on the belt. Its colour tells whether it is over, is today's or comes.</summary>
public partial class LoginStreakBonusItem : Component
{
    private const float MoveDelay = 0.5f;
    private const float MoveSpeed = 3.5f;
    private const float MoveTime = 3;
    private const int FirstFadingPlace = 3;

    private static readonly Color pastDayColor = new(126 / 255f, 111 / 255f, 97 / 255f);
    private static readonly Color currentDayColor = new(1, 198 / 255f, 75 / 255f);
    private static readonly Color nextDayColor = new(182 / 255f, 113 / 255f, 75 / 255f);
    private static readonly Color defaultGreyMatColor = new(0.73f, 0.73f, 0.73f);

    public GameObject? normalRewardObj;
    public GameObject? milestoneObj;
    public RectTransform blockRectTransform = null!;
    public Label? bonusDayCount;
    public Label? milestoneDayCount;
    public Label? bonusDayRewardText;
    public Image? bonusDayRewardImage;
    public SingleRewardView? milestoneRewardView;
    public Image bonusDayBoard = null!;
    public Image milestoneDayBoard = null!;

    [OptionalReference]
    public Material? greyTextMat;

    [OptionalReference]
    public Material? goldenTextMat;
    public GameObject? dailyBonusGreenMark;
    public GameObject? milestoneGreenMark;
    public GameObject? dailyBonusCrossMark;
    public GameObject? milestoneCrossMark;
    public GameObject? risingTextObj;
    public GameObject? newDayGlow;
    public GameObject? startNowText;
    public TokenFlyOver? tokenFlyOver;

    /// <summary>How far the belt moves the block.</summary>
    public float blockMoveOffset = 200;

    private RewardItem? rewardItem;
    private bool isMilestoneBlock;
    private BlockColorStates currentBlockColorState;
    private Vector2? restingPlace;

    public enum BlockColorStates
    {
        NEW_BONUS_DAY_1 = 0,
        NEW_BONUS_DAY_2 = 1,
        NEW_BONUS_PASS_DAY_2 = 2,
        MISSED_BONUS_BEFORE_DAY_3 = 3,
        MISSED_BONUS_PASS_DAY_3 = 4,
    }

    private Image Board => isMilestoneBlock ? milestoneDayBoard : bonusDayBoard;

    private static LoginStreakController Streak => Locator.Inst.GetRequiredService<LoginStreakController>();

    public void InitializeBlockItem(RewardItem? reward, int day, bool isMilestone, int blockIndex, int bonusDay, int lastBonusDay, bool isNewBonusDay)
    {
        isMilestoneBlock = isMilestone;
        blockRectTransform.AnchoredPosition = restingPlace ??= blockRectTransform.AnchoredPosition;
        normalRewardObj.OrNull()?.SetActive(!isMilestone);
        milestoneObj.OrNull()?.SetActive(isMilestone);
        (isMilestone ? milestoneDayCount : bonusDayCount).OrNull()?.Text = day.ToString(CultureInfo.InvariantCulture);
        currentBlockColorState = !isNewBonusDay ? lastBonusDay > 3 ? MISSED_BONUS_PASS_DAY_3 : MISSED_BONUS_BEFORE_DAY_3
            : bonusDay switch { > 2 => NEW_BONUS_PASS_DAY_2, 2 => NEW_BONUS_DAY_2, 1 => NEW_BONUS_DAY_1, _ => currentBlockColorState };
        ProcessBlockColorState(blockIndex);
        ShowReward(reward);
        if (isNewBonusDay && bonusDay >= 3)
            Run(DoMoveBlocksByOffset(blockMoveOffset));
        else if (lastBonusDay > 3)
        {
            blockRectTransform.AnchoredPosition += new Vector2(blockMoveOffset, 0);
            Run(DoMoveBlocksByOffset(-blockMoveOffset));
        }
    }

    public IEnumerator DoMoveBlocksByOffset(float offset)
    {
        yield return MoveDelay;
        var from = blockRectTransform.AnchoredPosition;
        var to = from + new Vector2(offset, 0);
        Jukebox.InstNoCreate?.PlaySFX("SFX_skullReveal");
        for (var f = 0f; f < MoveTime; f += MoveSpeed * Clock.Delta)
        {
            blockRectTransform.AnchoredPosition = Vector2.Lerp(from, to, MathUtil.Clamp01(f));
            yield return null;
        }
        blockRectTransform.AnchoredPosition = to;
    }

    private void Run(IEnumerator routine) => UpdateMgr.Inst.StartSequence(GameObject, routine);

    private void ShowReward(RewardItem? reward)
    {
        rewardItem = reward;
        if (reward == null)
            return;
        startNowText.OrNull()?.SetActive(!isMilestoneBlock && Streak.IsTimedReward(reward));
        if (isMilestoneBlock)
        {
            milestoneRewardView.OrNull()?.SetReward(reward, RewardMaterialSetting.Normal);
            return;
        }
        if (Locator.Inst.GetRequiredService<LoginStreakRewardVisuals>().GetIconForRewardType(reward) is { } icon)
            bonusDayRewardImage.OrNull()?.Sprite = icon;
        bonusDayRewardText.OrNull()?.Text = reward.DisplayText(useIcon: false, useItemName: true, hideAmountIf1: true);
    }

    private void ProcessBlockColorState(int index)
    {
        var isPast = currentBlockColorState switch
        {
            NEW_BONUS_DAY_2 => index == 0,
            NEW_BONUS_PASS_DAY_2 => index < 2,
            MISSED_BONUS_PASS_DAY_3 => index >= FirstFadingPlace,
            _ => false,
        };
        // Behind the last day that was collected lie those that the player would have got.
        var isLost = isPast && currentBlockColorState == MISSED_BONUS_PASS_DAY_3 && index > FirstFadingPlace;
        Board.Color = isPast ? pastDayColor : nextDayColor;
        DressText(isPast);
        foreach (var mark in new[] { dailyBonusGreenMark, milestoneGreenMark })
            mark.OrNull()?.SetActive(isPast && !isLost);
        foreach (var mark in new[] { dailyBonusCrossMark, milestoneCrossMark })
            mark.OrNull()?.SetActive(isLost);
        bonusDayRewardImage.OrNull()?.Color = Color.white;
        newDayGlow.OrNull()?.SetActive(false);
    }

    private void DressText(bool isGrey)
    {
        if (!isMilestoneBlock)
            bonusDayRewardText.OrNull()?.Material = isGrey ? greyTextMat : goldenTextMat;
    }
}
