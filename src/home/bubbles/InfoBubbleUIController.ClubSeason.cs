/// <summary>What a find of the club's season wants, and what its days bring.</summary>
public partial class InfoBubbleUIController
{
    public ClubSeasonalEventGoalsBubbleView clubSeasonGoals = null!;
    public ClubSeasonalEventDailyContributorBubbleView clubSeasonDay = null!;

    /// <param name="duration">In seconds, if it comes by itself; 0 for who asks, and then it stays the usual time.</param>
    public void DisplayClubSeasonalGoalsTooltip(Transform caller, ClubSeasonalEventGoal club, ClubSeasonalEventGoal personal, float duration)
    {
        clubSeasonGoals.Fill(club, personal);
        Display(clubSeasonGoals.GameObject, caller, Vector3.zero, anchorPoints.BottomCenter, null, "", null, duration);
        if (duration > 0)
            LeaveEscape();
    }

    public void DisplayClubSeasonalEventDailyContributorTooltip(Transform caller, string title, string body, TimeSpan timeRemaining)
    {
        clubSeasonDay.Fill(title, body, timeRemaining);
        Display(clubSeasonDay.GameObject, caller, Vector3.zero, anchorPoints.BottomCenter, null, "", null);
    }
}
