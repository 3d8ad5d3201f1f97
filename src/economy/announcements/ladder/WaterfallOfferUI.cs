/// <summary>
/// Turns the waterfall level into the look of three steps. The level is the number of steps done,
/// so with indexes from 0 it is also the index of the step now on sale. Init fills the badges, and
/// Update then draws in parts: everything on opening, buttons and rewards once the celebration is
/// shown, and the marks of finished steps once it is hidden.
/// </summary>
public enum WaterfallOfferUpdateState
{
    FromOpen = 0,
    FromPurchaseCelebrationShowFinished = 1,
    FromPurchaseCelebrationHideFinished = 2,
}

public interface IWaterfallOfferUI
{
    void Update(int waterfallLevel, bool hasFreeLevel, WaterfallOfferUpdateState updateState);

    void Init(IAnnouncementCfg? cfg);
}

/// <summary>Shows how far the player has come on the steps.</summary>
public class WaterfallOfferUI(IWaterfallOfferAnnouncementPanel view, IWaterfallOfferCompleteView completeView) : IWaterfallOfferUI
{
    private const int Steps = 3;
    private const float ALREADY_PURCHASED_REWARD_ALPHA = 0.5f;
    private const float NOT_PURCHASED_REWARD_ALPHA = 1;

    public void Init(IAnnouncementCfg? cfg)
    {
        if (cfg == null)
        {
            HOKU.Error("Cannot finish waterfall init because the announcement cfg is not waterfall", HOKU.Topic.ANNOUNCEMENT);
            return;
        }
        var badges = view.GetBadgeViews();
        // A badge without a configuration at its index gets null, which leaves its texts hidden.
        for (var i = 0; i < badges.Count; i++)
            badges[i].SetUpController(cfg.GetWaterfallBadgeConfigs()?.ElementAtOrDefault(i));
    }

    public void Update(int waterfallLevel, bool hasFreeLevel, WaterfallOfferUpdateState updateState)
    {
        // The arrows depend on the free step alone, not on the level, so drawing them on opening
        // is enough.
        if (updateState == WaterfallOfferUpdateState.FromOpen)
            UpdateArrows(hasFreeLevel);
        if (updateState != WaterfallOfferUpdateState.FromPurchaseCelebrationHideFinished)
        {
            UpdateButtons(waterfallLevel, hasFreeLevel);
            UpdateRewards(waterfallLevel, hasFreeLevel);
        }
        // Held back while the celebration still covers the panel; the update after its hiding
        // brings the marks.
        if (updateState != WaterfallOfferUpdateState.FromPurchaseCelebrationShowFinished)
            completeView.UpdateView(waterfallLevel);
    }

    private void UpdateArrows(bool hasFreeLevel)
    {
        view.SetArrowVisibilityState(0, true);
        // With a free last step, the plus sign takes the place of the second arrow.
        view.SetArrowVisibilityState(1, !hasFreeLevel);
        view.SetFreePlusVisibilityState(hasFreeLevel);
    }

    /// <summary>Only the next step can be bought. A free one comes with the step before.</summary>
    private void UpdateButtons(int level, bool hasFreeLevel)
    {
        // At level 1 the first button is hidden, the second is green, open and shining, and the
        // third is grey and locked. At level 3 the loop doesn't run and the buttons keep their
        // last state.
        for (var i = 0; i < Steps && level < Steps; i++)
        {
            view.SetButtonVisibleState(i, i >= level);
            view.SetButtonColor(i, i == level ? "Green" : "Grey");
            view.SetButtonInteractableState(i, i == level);
            view.SetButtonLockIconState(i, i != level);
            view.SetButtonShineState(i, i == level);
        }
        // Has to follow the loop, which makes the last button visible at every level below 3.
        if (hasFreeLevel)
            view.SetButtonVisibleState(Steps - 1, false);
    }

    private void UpdateRewards(int level, bool hasFreeLevel)
    {
        for (var i = 0; i < Steps; i++)
        {
            // The view needs a reward view for each of the three steps.
            var rewards = view.RewardViews[i];
            if (level < Steps)
            {
                rewards.SetAlphaOnRewards(i < level ? ALREADY_PURCHASED_REWARD_ALPHA : NOT_PURCHASED_REWARD_ALPHA);
                // At level 1 with a free step, the second and third rewards are both lit, as one
                // purchase brings both. At level 0 just the first is lit, and the others are
                // dimmed.
                if (i >= level)
                    rewards.UpdateMaterialSettingOnRewards(i == level || hasFreeLevel && level == 1 ? RewardMaterialSetting.Normal : RewardMaterialSetting.Dimmed);
            }
            // The particles sit on the next step. Once all are done, Math.Min(3, 2) keeps them on
            // the last one.
            rewards.UpdateRewardParticles(i == Math.Min(level, Steps - 1));
        }
    }
}
