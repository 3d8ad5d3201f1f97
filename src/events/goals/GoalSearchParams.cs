/// <summary>Which goals a search leaves out.</summary>
public partial class GoalSearchParams
{
    public bool IncludeChained = true;
    public bool IncludeScavengerHunt = true;
    public bool IncludeCompleted = true;
}
