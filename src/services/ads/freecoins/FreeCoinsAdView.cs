namespace Ads;

/// <summary>What the next film brings.</summary>
public sealed class FreeCoinsAdView : Component
{
    public GameObject? coinRewardGroup;
    public GameObject? freePlayRewardGroup;
    public GameObject? wildRewardGroup;
    public GameObject? upToText;
    public Label? coinAmountText;
    public GameObject? watchLook;
    public GameObject? tomorrowLook;

    /// <param name="reward">As the way of the day's films calls its last prize.</param>
    /// <param name="isUpTo">The amount is the most that there may be.</param>
    public void ShowReward(string reward, int amount, bool isUpTo)
    {
        freePlayRewardGroup!.SetActive(reward == GamificationMeter.FreePlay);
        wildRewardGroup!.SetActive(reward == GamificationMeter.Wild);
        coinRewardGroup!.SetActive(!freePlayRewardGroup.ActiveSelf && !wildRewardGroup.ActiveSelf);
        upToText!.SetActive(isUpTo);
        coinAmountText!.Text = amount.Grouped();
    }

    public void ShowNoReward()
    {
        foreach (var group in new[] { coinRewardGroup, freePlayRewardGroup, wildRewardGroup })
            group!.SetActive(false);
    }

    public void ShowCanWatch(bool on)
    {
        watchLook!.SetActive(on);
        tomorrowLook!.SetActive(!on);
    }
}
