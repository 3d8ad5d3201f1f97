/// <summary>What a find of the club's season wants, and what its days bring.</summary>
public partial class InfoBubbleUIController
{
    public ClubSeasonalEventGoalsBubbleView clubSeasonGoals = null!;
    public ClubSeasonalEventDailyContributorBubbleView clubSeasonDay = null!;

    /// <param name="duration">In seconds; 0 for the usual time.</param>
    public void DisplayClubSeasonalGoalsTooltip(Transform caller, ClubSeasonalEventGoal club, ClubSeasonalEventGoal personal, float duration)
    {
        clubSeasonGoals.Fill(club, personal);
        Display(clubSeasonGoals.GameObject, caller, Vector3.zero, anchorPoints.BottomCenter, null, "", null, duration);
    }

    public void DisplayClubSeasonalEventDailyContributorTooltip(Transform caller, string title, string body, TimeSpan timeRemaining)
    {
        clubSeasonDay.Fill(title, body, timeRemaining);
        Display(clubSeasonDay.GameObject, caller, Vector3.zero, anchorPoints.BottomCenter, null, "", null);
    }
}
