using System.Text.Json.Nodes;

namespace Server;

/// <summary>The way that the boats take, and what games are worth on it. It is longer for bigger crews, and each race has its own order of dangers.</summary>
internal static class RaceTrack
{
    public const double Scale = 2;

    /// <summary>For whoever came along without a game.</summary>
    public const string Consolation = "CrewBox";

    public const int PlaysADay = 5, Days = 3, ShieldPoints = 20, AttackPoints = 40, RepairPoints = 30, SetbackPoints = 10;

    /// <summary>A player sails as far as four of the others. So most boats are still on their way in the last evening.</summary>
    private const int WayOfASailor = 76, PlayerCounts = 4;

    private const int Hazards = 8;

    /// <summary>Parts of the way.</summary>
    private const double FirstHazard = 0.19, Distance = 0.11;

    /// <summary>So far above the way stand the dangers, where boats don't hide them.</summary>
    private const int BesideTheWay = 66;

    public static readonly TimeSpan AttackPause = TimeSpan.FromHours(4);

    /// <summary>What helps against what.</summary>
    public static readonly (string Shield, string Hazard)[] Kinds =
        [("wind", "hazard_storm"), ("nets", "hazard_jellyfish"), ("anchor", "hazard_whirlpool"), ("bumper", "hazard_rocks")];

    /// <summary>By the stars of a game.</summary>
    private static readonly double[] Points = [2, 5, 8, 12];

    /// <summary>How likely each rank is to be attacked.</summary>
    public static readonly double[] Weights = [10, 8, 6, 4, 2];

    private static readonly (int Tier, int Fewest, int Most)[] Tiers = [(1, 0, 4), (2, 5, 9), (3, 10, 14), (4, 15, ClubRecord.MostMembers)];

    public static double LengthFor(int crew) => WayOfASailor * (crew + PlayerCounts);

    public static double PointsFor(int stars) => Points[Math.Clamp(stars, 0, Points.Length - 1)];

    /// <summary>The more of a club sail along, the more places get the better chest.</summary>
    public static string BoxFor(int tier, int rank) => rank <= tier ? "GoldBox" : "WoodBox";

    public static int TierFor(int participants) => Array.FindLast(Tiers, one => one.Fewest <= participants).Tier;

    /// <summary>The dangers of a race, in their order.</summary>
    public static IEnumerable<Hazard> HazardsOf(string race, double length) => Enumerable.Range(0, Hazards).Select(place =>
        new Hazard("h" + place, Dice.Pick(Kinds, race, place).Hazard, Math.Round(length * (FirstHazard + Distance * place)), Math.Round(Dice.Between(0.35, 0.6, race, place, 1), 2)));

    public static JsonObject Tell(string race, string club, double length, int participants)
    {
        var told = new JsonObject
        {
            ["eventId"] = race, ["groupId"] = Dice.Id(race + club), ["splineId"] = "race", ["totalDistance"] = length, ["distanceScale"] = Scale,
            ["giftBoxIds"] = new JsonArray([.. Enumerable.Range(1, Race.Boats).Select(rank => (JsonNode)BoxFor(TierFor(participants), rank))]), ["consolationGiftBoxId"] = Consolation,
            ["hazards"] = new JsonArray([.. HazardsOf(race, length).Select(static one => (JsonNode)new JsonObject
            {
                ["key"] = one.Key, ["hazardID"] = one.Kind, ["distanceFromStart"] = one.Place, ["trackOffSetY"] = BesideTheWay, ["impactFactor"] = 1, ["hitProbability"] = one.Chance,
                ["maxHits"] = 1,
                ["type"] = 0, ["setbackTravelPoints"] = SetbackPoints,
            })]),
            ["shieldInfo"] = new JsonObject(Kinds.Select(static one => KeyValuePair.Create(one.Shield, (JsonNode?)new JsonObject
            {
                ["shieldId"] = one.Shield, ["name_loc_key"] = "cr_shield_" + one.Shield, ["desc_loc_key"] = $"cr_shield_{one.Shield}_text",
                ["hazardId"] = one.Hazard,
                ["defensePointsRequiredToEarnAShield"] = ShieldPoints,
            }))),
            ["hazardInfo"] = new JsonObject(Kinds.Select(static one => KeyValuePair.Create(one.Hazard, (JsonNode?)new JsonObject
            {
                ["hazardId"] = one.Hazard, ["name_loc_key"] = one.Hazard, ["desc_loc_key"] = one.Hazard + "_text",
            }))),
            ["attackInfo"] = new JsonObject
            {
                ["cooldownInMinutes"] = AttackPause.TotalMinutes, ["rankAttackChanceWeight"] = new JsonArray([.. Weights.Select(static one => (JsonNode)(int)one)]),
                ["prevAttackedWeightFactor"] = 0.5, ["attackPointsRequiredToDamageABoat"] = AttackPoints, ["attackPointCfgId"] = "attack",
            },
            ["repairInfo"] = new JsonObject { ["repairPointsRequiredToRepairABoat"] = RepairPoints, ["repairPointCfgId"] = "repair" },
        };
        string[] counts = ["Zero", "One", "Two", "Three"];
        for (var stars = 0; stars < Points.Length; stars++)
        {
            var star = stars == 1 ? "Star" : "Stars";
            (told[$"defensePointsFor{counts[stars]}Gold{star}Earned"], told[$"movementFor{counts[stars]}Gold{star}Earned"]) = (Points[stars], Points[stars]);
            (told["attackInfo"]![$"attackPointsFor{stars}Gold{star}Earned"],
                told["repairInfo"]![$"repairPointsFor{stars}Gold{star}Earned"]) = (Points[stars], Points[stars]);
        }
        return told;
    }

    public static JsonArray TellRewards() => [.. Tiers.Select(one => (JsonNode)new JsonObject
    {
        ["tier"] = one.Tier, ["rewardSetId"] = "boats", ["minParticipants"] = one.Fewest, ["maxParticipants"] = one.Most,
        ["rewards"] = new JsonArray([.. Enumerable.Range(1, Race.Boats)
            .Select(rank => (JsonNode)new JsonObject { ["rank"] = rank, ["rewardId"] = BoxFor(one.Tier, rank), ["giftBoxId"] = BoxFor(one.Tier, rank) })]),
    })];
}

/// <param name="Chance">How often it hits a boat without a shield.</param>
internal sealed record Hazard(string Key, string Kind, double Place, double Chance);
