using System.Globalization;
using Halcyra.CoreModule.Settings;
using Halcyra.SkAdNetwork;

namespace Halcyra.JointMarketing;

public sealed class JointMarketingServiceSettings : HalcyraSettings<JointMarketingServiceSettings>
{
    /// <summary>By the names that the game asks for.</summary>
    public Dictionary<string, ClientConfig> configs = [];

    /// <summary>Whoever comes back later begins a new session.</summary>
    public double inactiveAfterMinutes;

    public SKAdNetworkConfig skAdNetwork = new();

    /// <summary>The first that fits an event counts.</summary>
    public List<EventMapping> eventMappings = [];
}

public sealed class ClientConfig
{
    public string appName = "";
    public string platform = "";
}

/// <summary>One of the game's events that the marketing partners hear of.</summary>
public sealed class EventMapping
{
    /// <summary>What it is called there.</summary>
    public string eventName = "";

    /// <summary>Counts only in so many whole hours after the installation; 0 for always.</summary>
    public int hoursSinceInstall;

    /// <summary>What the event says, in any letter case.</summary>
    public OrderedDictionary<string, string> keys = [];

    /// <summary>Numbers of the event that go with it, and their names there.</summary>
    public Dictionary<string, string> numbers = [];

    public bool Matches(IDictionary<string, object?> gameEvent, double hours)
    {
        if (keys.Count == 0 || hoursSinceInstall > 0 && Math.Round(hours) >= hoursSinceInstall)
            return false;
        foreach (var (key, expected) in keys)
            if (!gameEvent.TryGetValue(key, out var value)
                || !expected.Equals(Convert.ToString(value, CultureInfo.InvariantCulture), StringComparison.OrdinalIgnoreCase))
                return false;
        return true;
    }

    /// <summary>By their names there. What the event leaves out, or says in no number, doesn't go with it.</summary>
    public OrderedDictionary<string, long> NumbersOf(IDictionary<string, object?> gameEvent)
    {
        var found = new OrderedDictionary<string, long>();
        foreach (var (key, name) in numbers)
            if (gameEvent.TryGetValue(key, out var value)
                && decimal.TryParse(Convert.ToString(value, CultureInfo.InvariantCulture), NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
                && Math.Round(number) is >= long.MinValue and <= long.MaxValue and var whole)
                found.Add(name, (long)whole);
        return found;
    }
}
