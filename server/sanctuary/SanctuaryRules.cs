using System.Text.Json;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>How animals live, and what there is for them: <c>sanctuary/*.json</c>.</summary>
internal sealed record SanctuaryRules
{
    private static readonly JsonSerializerOptions Reading = new() { PropertyNameCaseInsensitive = true };

    public Dictionary<string, int> StartItems { get; init; } = [];
    public Dictionary<string, int> Gift { get; init; } = [];
    public int[] Crates { get; init; } = [];
    public int[] RescueMinutes { get; init; } = [];
    public string RescueProduct { get; init; } = "";
    public RarityRule[] Rarities { get; init; } = [];
    public int RareAtLatest { get; init; }
    public AgeRule[] Ages { get; init; } = [];
    public int MoodMinutes { get; init; }
    public int[] LevelUpXp { get; init; } = [];
    public int[] Rooms { get; init; } = [];
    public DecorationRule[] Decorations { get; init; } = [];

    /// <summary>Decorations that come on a day of their own, and cost what rare ones do.</summary>
    public Dictionary<string, DateTime> Arrivals { get; init; } = [];
    public string DecorationProduct { get; init; } = "";
    public Dictionary<string, HabitatRule> Habitats { get; init; } = [];

    public static SanctuaryRules Read(string? configurationFolder)
    {
        var all = new JsonObject();
        foreach (var (_, content) in ConfigurationFiles.Read(configurationFolder, "sanctuary"))
            foreach (var (name, value) in content) all[name] = value?.DeepClone();
        return all.Deserialize<SanctuaryRules>(Reading)!;
    }

    public bool IsDecoration(string habitat, string place, string name) => RankOf(habitat, place, name) >= 0;

    /// <summary>Null for the default of a place, and for what nobody knows.</summary>
    public DecorationRule? DecorationOf(string habitat, string place, string name)
    {
        var rank = RankOf(habitat, place, name);
        if (rank > 0 && Arrivals.TryGetValue(name, out var day)) return Array.FindLast(Decorations, static one => !one.Won)! with { From = day };
        return rank < 1 ? null : Habitats[habitat].SoldInStore == name ? Decorations[rank - 1] with { Paws = 0 } : Decorations[rank - 1];
    }

    public int LevelAt(int xp) => 1 + LevelUpXp.SkipLast(1).Count(needed => needed <= xp);

    private int RankOf(string habitat, string place, string name) =>
        Habitats.GetValueOrDefault(habitat)?.Decorations?.GetValueOrDefault(place) is { } names ? Array.IndexOf(names.Split(' '), name) : -1;

    internal sealed record RarityRule(string Name, int Weight, int Xp, int[] ClubPoints, string Reward, string[] Pays);

    internal sealed record AgeRule(string Name, int Meals, int HungryAfterMinutes);

    /// <param name="Won">A prize of events, which asks for no payment.</param>
    /// <param name="From">Before this day nobody can have it.</param>
    internal sealed record DecorationRule(string Rarity, int Paws, int Xp, bool Won = false, DateTime From = default);

    /// <param name="After">The habitat that has to reach <paramref name="AfterLevel"/> first.</param>
    /// <param name="Decorations">For each place the default, then one of each rarity, and maybe one that events give.</param>
    /// <param name="SoldInStore">The one that paws don't buy.</param>
    internal sealed record HabitatRule(string? After, int AfterLevel, bool ComingSoon, Dictionary<string, string>? Decorations, string? SoldInStore);
}
