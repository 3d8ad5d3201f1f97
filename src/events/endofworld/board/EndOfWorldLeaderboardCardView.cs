public interface IEndOfWorldLeaderboardCardView : INonGoalCardView
{
    void SetOpenLeaderboardButtonVisibility(bool isVisible);

    void SetRankBubbleVisibility(bool isVisible);

    void SetRankText(string text);

    void SetGoalDescText(string text);

    void SetTitleSubTypeText(string text);

    void SetTitleBookendImages(GoalSpecialEventData.ProgressType progressType);

    void OpenLeaderboard(GenericLeaderboardEvent board);

    void SetNetworkAlertVisibility(bool isVisible);

    event Action? ViewLeaderboardClicked;
}

/// <summary>The board of a season in the harbour: the player's place, the way to the list, and later his reward.</summary>
public class EndOfWorldLeaderboardCardView : NonGoalCardView, IEndOfWorldLeaderboardCardView
{
    public Label? RankText;
    public Label? TitleSubTypeText;
    public Label? GoalDescText;
    public Image[] TitleBookendImages = [];
    public GameObject? RankBubble;
    /// <summary>What there is to win, for who has no place yet.</summary>
    public GameObject? PrizeBeforeRank;
    public GameObject? OpenLeaderboardButton;

    /// <summary>Points are still on their way.</summary>
    public GameObject? networkAlertGroup;

    public event Action? ViewLeaderboardClicked;

    public void SetOpenLeaderboardButtonVisibility(bool isVisible) => OpenLeaderboardButton!.SetActive(isVisible);

    public void SetRankBubbleVisibility(bool isVisible)
    {
        RankBubble!.SetActive(isVisible);
        PrizeBeforeRank!.SetActive(!isVisible);
    }

    public void SetRankText(string text) => RankText!.Text = text;

    public void SetGoalDescText(string text) => GoalDescText!.Text = text;

    public void SetTitleSubTypeText(string text) => TitleSubTypeText!.Text = text;

    public void SetTitleBookendImages(GoalSpecialEventData.ProgressType progressType)
    {
        foreach (var image in TitleBookendImages)
            GenericLeaderboardVisualsDB.Inst?.GetEndOfWorldVisualConfig(progressType)?.ShowOn(image);
    }

    public void OpenLeaderboard(GenericLeaderboardEvent board) => EndOfWorldLeaderboardView.Open(board);

    public void SetNetworkAlertVisibility(bool isVisible) => networkAlertGroup!.SetActive(isVisible);

    public void OnViewLeaderboardClicked() => ViewLeaderboardClicked?.Invoke();
}
