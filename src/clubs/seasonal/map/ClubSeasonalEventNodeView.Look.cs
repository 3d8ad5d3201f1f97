using System.Collections;
using static ClubSeasonalEventNodeLook;

/// <summary>The states of a find's picture, by the names that its animation has for them.</summary>
internal static class ClubSeasonalEventNodeLook
{
    public const string Locking = "locking";
    public const string Locked = "locked";

    /// <summary>The club has a longer way to it than the player.</summary>
    public const string MiniLock = "far";
    public const string Unlocking = "unlocking";
    public const string Unlocked = "unlocked";
    public const string Rewarding = "rewarding";
    public const string Rewarded = "rewarded";
}

/// <summary>How a find looks, and what it says when it is touched.</summary>
public partial class ClubSeasonalEventNodeView
{
    private const string GOALS_CLUB_LABEL = "cse_goals_clubGoalLabel";
    private const string GOALS_PERSONAL_LABEL = "cse_goals_personalGoalLabel";
    private const string GOALS_VALUES = "cse_goals_values";
    private const string GOAL_ALREADY_COLLECTED = "cse_goals_claimed";

    /// <summary>Raised as the two great moments begin.</summary>
    public EventCallback personalUnlocked = new();
    public EventCallback objectRewarded = new();

    private static Text Words => Text.Inst;

    private bool IsFar => personalRequirements.SegmentRequirement < clubRequirements.RequirementRemaining
        || personalRequirements.RequirementRemaining < clubRequirements.RequirementRemaining
        || personalRequirements.CurrentScore < personalRequirements.StartingRequirement && PreviousNode?.IsCollected != true;

    /// <summary>Wired to its button.</summary>
    public void OnClick()
    {
        if (!IsCollected)
        {
            if (IsUnlocked)
                return;
            ShowGoalRequirementsPopup(0);
            analytics.SendRewardTooltipEvent(NodeIndex, RewardId, "goal_requirement");
        }
        // Who changed his club may have less now than he had when he collected it.
        else if (manager.TryGetCurrentSeason()?.GetLastCompletedNodeIndex(int.MaxValue, clubRequirements.CurrentScore) < NodeIndex)
        {
            InfoBubbleUIController.Inst.OrNull()?.DisplayInfoBubble(tooltipLocation!, GOAL_ALREADY_COLLECTED, Vector3.zero,
                InfoBubbleBase.anchorPoints.BottomCenter, null);
            analytics.SendRewardTooltipEvent(NodeIndex, RewardId, "already_collected");
        }
    }

    public void ShowGoalRequirementsPopup(float durationOverride) => InfoBubbleUIController.Inst.OrNull()?.DisplayClubSeasonalGoalsTooltip(tooltipLocation!,
        new(Words.TranslateIfContains(GOALS_CLUB_LABEL), Values(clubRequirements, clubRequirements.CurrentScore), clubRequirements.IsComplete()),
        new(Words.TranslateIfContains(GOALS_PERSONAL_LABEL), Values(personalRequirements, Scores.PersonalScore), personalRequirements.IsComplete()), durationOverride);

    public void DismissTooltip() => InfoBubbleUIController.Inst.OrNull()?.QuickDismiss();

    private static string Values(ISegmentRequirements requirements, int score) =>
        Words.TranslateIfContains(GOALS_VALUES, [$"{score}", $"{requirements.CompletionRequirement}"]);

    private void ShowClubScore()
    {
        if (clubRequirements.IsCurrentScoreInSegmentRange())
            manager.SetClubScoreTextOnMainView($"{clubRequirements.CurrentScore}");
    }

    private void ShowClubMeter()
    {
        clubMeterFill!.SetSize(0, clubRequirements.CurrentMeterFillPercent * root!.Rect.width);
        if (clubRequirements.IsCurrentScoreInSegmentRange())
            manager.SetClubScorePositionOnMainView(GetClubMeterFillWorldPosition(clubRequirements.CurrentMeterFillPercent).x);
    }

    private void ShowPersonalRequirement() => personalRequirementText!.Text =
        Words.TranslateIfContains("cse_personal_requirement", [$"{Math.Max(personalRequirements.RequirementRemaining, 0)}"]);

    private void ShowReward() => rewardView!.UpdateSprite(RewardId,
        clubRequirements.CurrentScore < clubRequirements.StartingRequirement ? RewardMaterialSetting.Dimmed : RewardMaterialSetting.Normal);

    /// <param name="isIdle">Without the way there.</param>
    private void ShowState(bool isIdle)
    {
        if (IsCollected)
            Play(isIdle ? Rewarded : Rewarding);
        else if (personalRequirements.IsComplete())
            Play(isIdle || IsPlaying(MiniLock) ? Unlocked : Unlocking);
        else if (IsFar)
            Play(MiniLock);
        else
            Play(isIdle ? Locked : Locking);
    }

    /// <summary>What is over needn't be played again, and nothing leads back from it.</summary>
    private void Play(string state)
    {
        string[] over = state switch
        {
            Rewarding or Rewarded => [Rewarding, Rewarded],
            Unlocking or Unlocked => [Unlocking, Unlocked, Rewarding, Rewarded],
            Locking or Locked => [Locking, Locked],
            _ => [state],
        };
        if (Array.Exists(over, IsPlaying))
            return;
        if (state is Unlocking or Unlocked)
            personalUnlocked.Invoke();
        else if (state is Rewarding or Rewarded)
            objectRewarded.Invoke();
        rewardObjectAnimator!.Play(state);
    }

    private bool IsPlaying(string state) => AnimatorHelper.IsAnimationStatePlaying(rewardObjectAnimator, state);

    private IEnumerator WaitWhile(string state)
    {
        while (GameObject.ActiveInHierarchy && IsPlaying(state))
            yield return null;
    }
}
