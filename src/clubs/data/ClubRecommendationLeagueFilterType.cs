public enum ClubRecommendationLeagueFilterType
{
    LEAGUE_FILTER_NORMAL = 1,
    LEAGUE_FILTER_VEXO_NUDGE = 2,
}
