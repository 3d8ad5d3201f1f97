/// <summary>A portrait for all gold stars of an island.</summary>
[NotBuilt("portrait collections")]
public static class GoalAllStarData
{
    public static void CheckProgress()
    {
    }
}
