// Each fact explains itself when it is touched.
public partial class PlayerProfileView
{
    public InfoBubbleUICaller? clubInfoBubble;
    public InfoBubbleUICaller? islandInfoBubble;
    public InfoBubbleUICaller? weeklyShareInfoBubble;
    public InfoBubbleUICaller? tribueInfoBubble;
    public InfoBubbleUICaller? clubRaceInfoBubble;
    public InfoBubbleUICaller? cseInfoBubble;
    public InfoBubbleUICaller? clubCompetitionInfoBubble;
    public InfoBubbleUICaller? mostRecentlyCompletedInfoBubble;
    public InfoBubbleUICaller? lifeTimeInfoBubble;
    public InfoBubbleUICaller? singleEventHighScoreInfoBubble;
    public InfoBubbleUICaller? goldStarsInfoBubble;
    public InfoBubbleUICaller? redStarsInfoBubble;
    public InfoBubbleUICaller? zudizazStarsInfoBubble;
    public InfoBubbleUICaller? clubPointsInfoBubble;
    public string GOLD_STAR_INFO_BUBBLE_KEY = "gold_star";
    public string RED_STAR_INFO_BUBBLE_KEY = "red_star";
    public string ZUDIZAZ_STAR_INFO_BUBBLE_KEY = "zudizaz_star";
    public string CLUB_POINTS_INFO_BUBBLE_KEY = "club_points";
    public string MOST_RECENTLY_COMPLETED_INFO_BUBBLE_KEY = "most_recently_completed";
    public string LIFE_TIME_INFO_BUBBLE_KEY = "life_time";
    public string SINGLE_EVENT_HIGH_SCORE_INFO_BUBBLE_KEY = "single_event_high_score";
    public string ISLAND_INFO_BUBBLE_KEY = "island_info";
    public string CLUB_INFO_BUBBLE_KEY = "club_info";
    public string WEEKLY_SHARE_INFO_BUBBLE_KEY = "weekly_share";
    public string TRIBUTE_INFO_BUBBLE_KEY = "tribute_info";
    public string CLUB_RACE_INFO_BUBBLE_KEY = "club_race";
    public string CSE_INFO_BUBBLE_KEY = "club_seasonal_event";
    public string CLUB_COMPETITION_INFO_BUBBLE_KEY = "club_competition";

    public void OnClickGoldStarsButton() => Explain(goldStarsInfoBubble, GOLD_STAR_INFO_BUBBLE_KEY);

    public void OnClickRedStarsButton() => Explain(redStarsInfoBubble, RED_STAR_INFO_BUBBLE_KEY);

    public void OnClickZudizazStarsButton() => Explain(zudizazStarsInfoBubble, ZUDIZAZ_STAR_INFO_BUBBLE_KEY);

    public void OnClickClubPointsButton() => Explain(clubPointsInfoBubble, CLUB_POINTS_INFO_BUBBLE_KEY);

    public void OnClickMostRecentlyCompleted() => Explain(mostRecentlyCompletedInfoBubble, MOST_RECENTLY_COMPLETED_INFO_BUBBLE_KEY);

    public void OnClickLifeTime() => Explain(lifeTimeInfoBubble, LIFE_TIME_INFO_BUBBLE_KEY);

    public void OnClickSingleEventHighScore() => Explain(singleEventHighScoreInfoBubble, SINGLE_EVENT_HIGH_SCORE_INFO_BUBBLE_KEY);

    public void OnClickIslandInfo() => Explain(islandInfoBubble, ISLAND_INFO_BUBBLE_KEY);

    public void OnClickClubInfo() => Explain(clubInfoBubble, CLUB_INFO_BUBBLE_KEY);

    public void OnClickWeeklyShare() => Explain(weeklyShareInfoBubble, WEEKLY_SHARE_INFO_BUBBLE_KEY);

    public void OnClickTributeInfo() => Explain(tribueInfoBubble, TRIBUTE_INFO_BUBBLE_KEY);

    public void OnClickRaceInfo() => Explain(clubRaceInfoBubble, CLUB_RACE_INFO_BUBBLE_KEY);

    public void OnClickCSEInfo() => Explain(cseInfoBubble, CSE_INFO_BUBBLE_KEY);

    public void OnClickClubCompetitionInfo() => Explain(clubCompetitionInfoBubble, CLUB_COMPETITION_INFO_BUBBLE_KEY);

    private void Explain(InfoBubbleUICaller? bubble, string text) => (OnSingleLine(bubble) ?? bubble.OrNull())?.ShowBubbleInfoWithTextAndLayer(text, "Default");

    /// <summary>While the events roll by in a single line, their own ones are hidden.</summary>
    private InfoBubbleUICaller? OnSingleLine(InfoBubbleUICaller? bubble) => bubble is not { bubbleId: not "" } ? null
        : playerProfileStatsView?.singleRowRoot?.GameObject.GetComponentsInChildren<InfoBubbleUICaller>(false)
            .FirstOrDefault(one => one.bubbleId == bubble.bubbleId);
}
