/// <summary>What a goal of a collection counts.</summary>
public enum PCGoalTaskType
{
    NO_TYPE = 0,
    USE_WILD = 1,
}
