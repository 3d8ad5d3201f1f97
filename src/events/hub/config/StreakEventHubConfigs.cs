using System.Globalization;
using static StockDealer;

/// <summary>Wins in a row, with a benefit in the next game at each node.</summary>
public interface IPowerStreakEventHubConfig : IOptInConfig
{
    int[]? GetAllStreakNodes();

    string[]? GetAllStreakNodeBenefits();

    int GetTargetStreakNodeValue();

    DateTime GetStartDate();

    string[]? GetAllStreakBenefitPositions();

    CardToAddLocation[]? GetAllStreakBenefitPositionsAsCardToAddLocation();

    string BackgroundImageUrl { get; }

    string StreakBackgroundImageUrl { get; }

    string IconImageUrl { get; }

    int ExpirationDurationInHours { get; }

    bool StackPowerUps { get; }

    bool AddStockCards { get; }

    PowerStreakEventHubConfig Clone();
}

public class PowerStreakEventHubConfig : OptInConfig, IPowerStreakEventHubConfig
{
    public string backgroundImageUrl = "";
    public string streakBackgroundImageUrl = "";
    public string iconImageUrl = "";
    public int[]? streaks;
    public string[]? benefits;
    public string[]? benefitsPositions;
    public int durationHours;
    public bool stackPowerUps;
    public bool addStockCards;

    public string BackgroundImageUrl => backgroundImageUrl;

    public string StreakBackgroundImageUrl => streakBackgroundImageUrl;

    public string IconImageUrl => iconImageUrl;

    public int ExpirationDurationInHours => durationHours;

    public bool StackPowerUps => stackPowerUps;

    public bool AddStockCards => addStockCards;

    public int[]? GetAllStreakNodes() => streaks?.ToArray();

    public string[]? GetAllStreakNodeBenefits() => benefits?.ToArray();

    public string[]? GetAllStreakBenefitPositions() => benefitsPositions?.ToArray();

    public int GetTargetStreakNodeValue() => streaks is { Length: > 0 } ? streaks[^1] : -1;

    public DateTime GetStartDate()
    {
        if (!string.IsNullOrEmpty(startDate))
            return StartTimeUTC;
        Complain($"StartDate for {eventId} is null.");
        return DateTime.MinValue;
    }

    public CardToAddLocation[]? GetAllStreakBenefitPositionsAsCardToAddLocation()
    {
        if (benefitsPositions is { Length: > 0 })
            return Array.ConvertAll(benefitsPositions, Parse);
        Complain(benefitsPositions == null ? "benefitsPositions is null" : "benefitsPositions length is zero");
        return null;
    }

    public PowerStreakEventHubConfig Clone()
    {
        var copy = (PowerStreakEventHubConfig)MemberwiseClone();
        (copy.streaks, copy.benefits, copy.benefitsPositions) = (GetAllStreakNodes(), GetAllStreakNodeBenefits(), GetAllStreakBenefitPositions());
        return copy;
    }

    private static CardToAddLocation Parse(string position)
    {
        if (Enum.TryParse<CardToAddLocation>(position, out var location))
            return location;
        Complain($"Could not parse {position} as CardToAddLocation enum.");
        return CardToAddLocation.RANDOM;
    }

    private static void Complain(string problem) => HOKU.Error($"PowerStreakEventHubConfig - {problem}", HOKU.Topic.POWER_STREAK);
}

public interface IPowerStreakEventConfigValidator
{
    bool IsPowerStreakEventValid(IPowerStreakEventHubConfig? config);
}

public class PowerStreakEventConfigValidator(ICustomLogger logger) : IPowerStreakEventConfigValidator
{
    public bool IsPowerStreakEventValid(IPowerStreakEventHubConfig? config)
    {
        if (FindProblem(config) is not { } problem)
            return true;
        logger.ErrorLog(string.Format(CultureInfo.InvariantCulture, $"PowerStreakEventConfigValidator - {problem}", config?.Id), null);
        return false;
    }

    private static string? FindProblem(IPowerStreakEventHubConfig? config)
    {
        if (config == null)
            return "no active event config found";
        if (config.GetAllStreakNodeBenefits() is not { Length: > 0 } benefits)
            return "benefits liveops config list is empty: {0}";
        if (config.GetAllStreakBenefitPositionsAsCardToAddLocation() is not { Length: > 0 } positions)
            return "benefit positions liveops config list is empty: {0}";
        if (config.GetAllStreakNodes() is not { Length: > 0 } nodes)
            return "UpdateProgressionView => nodes liveops config list is null: {0}";
        if (nodes.Length != benefits.Length)
            return "Streak benefits & Streak Nodes length mismatch: {0}";
        return benefits.Length != positions.Length ? "Streak benefits & benefit positions length mismatch: {0}" : null;
    }
}

/// <summary>Wins in a row, with a reward at each node.</summary>
public interface IDozodUVezEventHubConfig : IOptInConfig
{
    int[] GetAllStreakNodes();

    string[] GetAllStreakNodeRewards();

    int GetTargetStreakNodeValue();

    string BackgroundImageUrl { get; }

    string IconImageUrl { get; }

    int ExpirationDurationInHours { get; }
}

public class DozodUVezEventHubConfig : OptInConfig, IDozodUVezEventHubConfig
{
    public const string ANALYTIC_ACTION = "whack-a-win";

    public string backgroundImageUrl = "";
    public string iconImageUrl = "";
    public int[] streaks = [];
    public string[] rewards = [];
    public int durationHours;

    public string BackgroundImageUrl => backgroundImageUrl;

    public string IconImageUrl => iconImageUrl;

    public int ExpirationDurationInHours => durationHours;

    public int[] GetAllStreakNodes() => streaks;

    /// <summary>The last node's comes first.</summary>
    public string[] GetAllStreakNodeRewards() => [.. rewards.Reverse().Select(static reward => $"rw_{reward}")];

    public int GetTargetStreakNodeValue() => streaks.Length > 0 ? streaks[^1] : -1;
}
