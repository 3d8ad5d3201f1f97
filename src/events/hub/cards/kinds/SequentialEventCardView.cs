using System.Collections;

public interface ISequentialEventCardView : IHubOptInCardView
{
    void SetTitle(string text);

    void ToggleChallengesRemainingVisible(bool isVis);

    void SetChallengesRemainingCount(string text);

    void SetChallengesRemainingLabel(string text);

    void SetCurrentChallengeDescription(string text);

    void SetCurrentRewardLabel(string text);

    void SetCurrentChallengeIconText(string text);

    void UpdateCurrentProgressMeter(int current, int target);

    void UpdateCurrentReward(string rewardId);

    void UpdateFinalReward(string rewardId);

    void ToggleFinalRewardVisibile(bool isVis);

    void ToggleFinalChallengeObjects(bool isVis);

    void ToggleCurrentChallengeIconText(bool isVis);

    void SetScavengerHuntImageVisible(bool isVis, float delay);

    void SetScavengerHuntImageUrl(string url);

    /// <summary>For steps that have no end, or are all done.</summary>
    void HideTimer();

    /// <summary>All steps are done.</summary>
    void SetupEventFinishedView();
}

/// <summary>The card of an event in steps.</summary>
public class SequentialEventCardView : HubOptInCardView, ISequentialEventCardView
{
    public Label? Title;
    public GameObject? ChallengesRemainingArea;
    public Label? ChallengesRemainingCountText;
    public Label? ChallengesRemainingLabel;
    public Label? CurrentChallengeDescription;

    [OptionalReference]
    public Label? CurrentChallengeIconText;

    [OptionalReference]
    public Label? CurrentRewardLabel;
    public SingleRewardView? CurrentRewardView;
    public SingleRewardView? FinalRewardView;
    public ProgressMeterController? CurrentProgressMeter;
    public GameObject[] FinalChallengeObjects = [];

    [OptionalReference]
    public UrlToUIImage? ScavengerHuntImage;

    [OptionalReference]
    public GameObject? CongratsLabel;

    [OptionalReference]
    public GameObject? timer;

    public void SetTitle(string text) => Title.OrNull()?.Text = text;

    public void ToggleChallengesRemainingVisible(bool isVis) => ChallengesRemainingArea.OrNull()?.SetActive(isVis);

    public void SetChallengesRemainingCount(string text) => ChallengesRemainingCountText.OrNull()?.Text = text;

    public void SetChallengesRemainingLabel(string text) => ChallengesRemainingLabel.OrNull()?.Text = text;

    public void SetCurrentChallengeDescription(string text) => CurrentChallengeDescription.OrNull()?.Text = text;

    public void SetCurrentRewardLabel(string text) => CurrentRewardLabel.OrNull()?.Text = text;

    public void SetCurrentChallengeIconText(string text) => CurrentChallengeIconText.OrNull()?.Text = text;

    public void UpdateCurrentProgressMeter(int current, int target) => CurrentProgressMeter.OrNull()?.AnimateProgressBar(current, target, 0, true, true);

    public void UpdateCurrentReward(string rewardId) => CurrentRewardView.ShowReward(rewardId);

    public void UpdateFinalReward(string rewardId) => FinalRewardView.ShowReward(rewardId);

    public void ToggleFinalRewardVisibile(bool isVis) => FinalRewardView.OrNull()?.GameObject.SetActive(isVis);

    public void ToggleFinalChallengeObjects(bool isVis) => Array.ForEach(FinalChallengeObjects, part => part.SetActive(isVis));

    public void ToggleCurrentChallengeIconText(bool isVis) => CurrentChallengeIconText.OrNull()?.GameObject.SetActive(isVis);

    public void SetScavengerHuntImageVisible(bool isVis, float delay) => UpdateMgr.Inst.StartSequence(GameObject, SwitchHuntImage(isVis, delay));

    public void SetScavengerHuntImageUrl(string url) => ScavengerHuntImage.OrNull()?.DownloadImage(url);

    public void SetupEventFinishedView()
    {
        ToggleChallengesRemainingVisible(true);
        CongratsLabel.OrNull()?.SetActive(true);
        ChallengesRemainingCountText.OrNull()?.GameObject.SetActive(false);
        ChallengesRemainingLabel.OrNull()?.GameObject.SetActive(false);
        HideTimer();
    }

    public void HideTimer() => timer.OrNull()?.SetActive(false);

    private IEnumerator SwitchHuntImage(bool isVis, float delay)
    {
        if (delay > 0)
            yield return delay;
        ScavengerHuntImage.OrNull()?.GameObject.SetActive(isVis);
    }
}
