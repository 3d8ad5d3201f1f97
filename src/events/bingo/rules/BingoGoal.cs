public enum BingoGoalType
{
    Standard = 0,

    /// <summary>Known to the configuration, but never tested.</summary>
    Diamond = 1,
}

public static class BingoGoalUtils
{
    public static readonly Dictionary<string, BingoGoalType> BingoGoalTypeStringToEnum = new()
    {
        ["standard"] = BingoGoalType.Standard, ["diamond"] = BingoGoalType.Diamond,
    };

    public static readonly Dictionary<BingoGoalType, int> BingoGoalTypeToNumDaubRequiredForBingo = new()
    {
        [BingoGoalType.Standard] = 5, [BingoGoalType.Diamond] = 8,
    };
}

/// <summary>What the first kind of bingo asks for.</summary>
public sealed class BingoGoal(BingoGoalType type)
{
    /// <summary>A word that nobody knows means plain lines.</summary>
    public BingoGoal(string type) : this(BingoGoalUtils.BingoGoalTypeStringToEnum.GetValueOrDefault(type))
    {
    }

    public BingoGoalType BingoGoalType => type;

    public int NumDaubRequiredForBingo => BingoGoalUtils.BingoGoalTypeToNumDaubRequiredForBingo[type];
}
