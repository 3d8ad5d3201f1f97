public interface IRankedEventQuestDisplayView
{
    void TurnOnLeaderboardButton(string text);

    void SetRewardTitle(string text);

    void SetRewardMultiplier(string text);
}

/// <summary>Dresses a quest's note as a race.</summary>
public sealed class RankedEventQuestDisplayController(IRankedEventQuestDisplayView view, IRankedEventsConfigDB? config, ITextWrapper text, string eventId)
{
    private const string REWARD_TITLE_TEXT = "grl_top_reward";
    private const string LB_BUTTON_TEXT = "grl_totem_button";

    public void Init()
    {
        view.TurnOnLeaderboardButton(text.GetText(LB_BUTTON_TEXT));
        view.SetRewardTitle(text.GetText(REWARD_TITLE_TEXT));
        if (config?.GetRewardForRank(eventId, 1) is { } reward)
            view.SetRewardMultiplier($"x{reward.GetAmount()}");
    }
}
