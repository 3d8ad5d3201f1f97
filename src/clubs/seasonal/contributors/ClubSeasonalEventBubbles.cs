/// <param name="Values">What there is of it, and what is wanted.</param>
public sealed record ClubSeasonalEventGoal(string Label, string Values, bool IsComplete);

/// <summary>What a find wants of the club and of the player. What is done has a tick in place of its numbers.</summary>
public class ClubSeasonalEventGoalsBubbleView : Component
{
    public Label? ClubGoalLabel;
    public Label? ClubGoalValues;
    public GameObject? ClubGoalCheck;
    public Label? PersonalGoalLabel;
    public Label? PersonalGoalValues;
    public GameObject? PersonalGoalCheck;

    public void Fill(ClubSeasonalEventGoal club, ClubSeasonalEventGoal personal)
    {
        Show(club, ClubGoalLabel!, ClubGoalValues!, ClubGoalCheck!);
        Show(personal, PersonalGoalLabel!, PersonalGoalValues!, PersonalGoalCheck!);
    }

    private static void Show(ClubSeasonalEventGoal goal, Label label, Label values, GameObject check)
    {
        (label.Text, values.Text) = (goal.Label, goal.Values);
        values.GameObject.SetActive(!goal.IsComplete);
        check.SetActive(goal.IsComplete);
    }
}

/// <summary>What the club gets when enough of its members play today, and how long today lasts.</summary>
public class ClubSeasonalEventDailyContributorBubbleView : Component
{
    private const string TOOLTIP_TIME_STRING = "cse_dailyContributor_tooltip_timeRemaining";

    public Label? TitleLabel;
    public Label? BodyLabel;
    public Label? TimeRemainingLabel;

    private DateTime end;
    private long shownSecond = -1;

    public void Fill(string title, string body, TimeSpan timeRemaining)
    {
        (TitleLabel!.Text, BodyLabel!.Text) = (title, body);
        (end, shownSecond) = (CurrentTime.Now() + timeRemaining, -1);
        OnStep();
    }

    protected override void OnStep()
    {
        var left = end > CurrentTime.Now() ? end - CurrentTime.Now() : TimeSpan.Zero;
        if ((long)left.TotalSeconds == shownSecond)
            return;
        shownSecond = (long)left.TotalSeconds;
        TimeRemainingLabel!.Text = Text.Inst.TranslateIfContains(TOOLTIP_TIME_STRING, [TimeUtils.GetTimeString_V2_Localized(left)]);
    }
}
