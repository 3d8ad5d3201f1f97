public enum GoldStarType
{
    /// <summary>For clearing the table.</summary>
    Goal = 0,
    Speed = 1,
    Streak = 2,
}
