using System.Globalization;

/// <summary>What the card shows of a step.</summary>
public sealed class SequentialEventCardMainUiController(ITextWrapper text, IGoalSyncNamespace goals, IScavengerHuntV2ImageService huntImages)
{
    public void Show(ISequentialEventCardView view, IQuestDisplaySnapshot quest, ISequentialEventHubConfig config)
    {
        var (count, index) = (config.GetNumGoals(), config.GetGoalIndex(quest.goalId));
        var remaining = count - index;
        var isFinal = remaining == 1;
        view.SetTitle(text.TranslateIfContains(quest.infoBubbleTitle, []));
        view.ToggleChallengesRemainingVisible(true);
        view.SetChallengesRemainingCount(remaining.ToString(CultureInfo.InvariantCulture));
        view.SetChallengesRemainingLabel(text.GetText(isFinal ? "event_center_sequential_one_remaining" : "event_center_sequential_many_remaining"));
        if (isFinal && quest.isComplete)
            view.SetupEventFinishedView();
        view.SetCurrentRewardLabel(text.GetText("event_center_sequential_cur_challenge_reward"));
        view.UpdateCurrentProgressMeter(Math.Min(quest.current, quest.target), quest.target);
        view.UpdateCurrentReward(quest.rewardId);
        view.ToggleFinalRewardVisibile(!isFinal);
        view.UpdateFinalReward(goals.GetBaseDataForGoal(config.GetFinalGoalId()!)?.rewardId ?? "");
        view.ToggleFinalChallengeObjects(isFinal);
        view.UpdateProgressImage(index < count / 2 ? config.FirstHalfChallengeImageUrl
            : isFinal ? config.FinalChallengeImageUrl
            : config.SecondHalfChallengeImageUrl);
        ShowTask(view, quest);
    }

    private void ShowTask(ISequentialEventCardView view, IQuestDisplaySnapshot quest)
    {
        var isHunt = quest.IsScavengerHunt();
        view.SetCurrentChallengeDescription(isHunt
            ? text.TranslateIfContains(quest.infoBubbleDesc, [quest.target.Grouped()])
            : quest.questTitle);
        view.ToggleCurrentChallengeIconText(!isHunt);
        view.SetCurrentChallengeIconText(quest.GetCollectDescWithIcon("{0}"));
        view.SetScavengerHuntImageVisible(isHunt, isHunt ? 0.1f : 0);
        if (isHunt)
            view.SetScavengerHuntImageUrl(huntImages.GetIconUrl(quest.GetSpecialEventGoalData()));
    }
}
