/// <summary>Which quests a search leaves out.</summary>
public class GoalSearchParams
{
    public bool IncludeChained = true;
    public bool IncludeScavengerHunt = true;
    public bool IncludeCompleted = true;

    public static GoalSearchParams DefaultSearchParams() => new();

    public static GoalSearchParams NotCompleted() => new() { IncludeCompleted = false };
}
