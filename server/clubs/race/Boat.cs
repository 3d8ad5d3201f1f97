using System.Text.Json.Nodes;

namespace Server;

/// <summary>A club's boat in a race, as it is kept from look to look.</summary>
internal sealed class Boat
{
    private const int LogLength = 25;

    public required string Club { get; init; }
    public required string Name { get; init; }

    /// <summary>Who of the islands' people sails with it.</summary>
    public required List<string> Crew { get; init; }

    public double Way { get; set; }
    public double ShieldPoints { get; set; }
    public double AttackPoints { get; set; }
    public double RepairPoints { get; set; }
    public bool IsDamaged { get; set; }
    public bool WasRepaired { get; set; }
    public int Rank { get; set; }

    /// <summary>Not before, it may attack again.</summary>
    public DateTimeOffset Armed { get; set; }

    public DateTimeOffset LastAttacked { get; set; }
    public Dictionary<string, int> Shields { get; init; } = [];
    public Dictionary<string, double> ShieldProgress { get; init; } = [];

    /// <summary>By danger: 'h' hit, 'c' cleared by a shield, 'm' missed.</summary>
    public Dictionary<string, char> Met { get; init; } = [];

    public List<Doing> Log { get; init; } = [];

    public void Write(Doing doing)
    {
        Log.Add(doing);
        if (Log.Count > LogLength) Log.RemoveAt(0);
    }

    public JsonObject Tell(string race, string group) => new()
    {
        ["clubId"] = Club, ["groupId"] = group, ["clubName"] = Name, ["state"] = 2, ["rank"] = Rank, ["progressDistance"] = Way,
        ["travelPoints"] = Way / RaceTrack.Scale,
        ["defensePoints"] = ShieldPoints, ["attackPoints"] = AttackPoints, ["repairPoints"] = RepairPoints, ["boatState"] = IsDamaged ? 1 : WasRepaired ? 2 : 0,
        ["attackAvailableUTC"] = ClubRecord.DateText(Armed), ["recentActivities"] = new JsonArray([.. Log.Select(static one => (JsonNode)one.Tell())]),
        ["hazardInteractions"] = new JsonObject(Met.Select(static one => KeyValuePair.Create(one.Key, (JsonNode?)new JsonObject
        {
            ["key"] = one.Key, ["hit"] = one.Value == 'h', ["cleared"] = one.Value != 'h', ["clearedByProbability"] = one.Value == 'm',
            ["hitCount"] = one.Value == 'h' ? 1 : 0,
        }))),
    };

    public JsonObject TellShields(string race) => new(RaceTrack.Kinds.Select(kind => KeyValuePair.Create(kind.Shield, (JsonNode?)new JsonObject
    {
        ["eventId"] = race, ["clubId"] = Club, ["shieldId"] = kind.Shield, ["hazardId"] = kind.Hazard, ["count"] = Shields.GetValueOrDefault(kind.Shield),
        ["defensePointsTowardsNextShield"] = ShieldProgress.GetValueOrDefault(kind.Shield),
    })));
}

/// <summary>An entry of a boat's log.</summary>
internal sealed record Doing(long Number, DateTimeOffset Time, string Who, string Name, string Portrait, RaceDeed Deed)
{
    public RaceGame Played { get; init; }
    public double Points { get; init; }
    public double From { get; init; }
    public double To { get; init; }
    public string? Hazard { get; init; }
    public string? HazardKind { get; init; }
    public double HazardPlace { get; init; }
    public string? Shield { get; init; }
    public int ShieldsAdded { get; init; }
    public string? Other { get; init; }
    public int Failure { get; init; }
    public bool HadEncounter { get; init; }

    public JsonObject Tell() => new()
    {
        ["number"] = Number, ["tuid"] = Who, ["playerName"] = Name, ["picId"] = Portrait, ["fbId"] = "", ["activityType"] = (int)Deed,
        ["withEncounter"] = HadEncounter,
        ["hazardKey"] = Hazard ?? "", ["hazardId"] = HazardKind ?? "", ["hazardDistance"] = HazardPlace, ["shieldId"] = Shield ?? "", ["shieldsAdded"] = ShieldsAdded,
        ["otherClubId"] = Other ?? "",
        ["priorBoatDistance"] = From, ["newBoatDistance"] = To, ["created"] = ClubRecord.DateText(Time), ["originalGameTypePlayed"] = (int)Played,
        ["actionFailureType"] = Failure,
        [Deed switch
        {
            RaceDeed.ShieldsMade => "defensePoints",
            RaceDeed.Attacking or RaceDeed.HasHit or RaceDeed.WasBlocked => "attackPoints",
            RaceDeed.Repairing or RaceDeed.Repaired => "repairPoints",
            _ => "travelPoints",
        }] = Points,
    };
}

/// <summary>The numbers are the game's.</summary>
internal enum RaceGame
{
    None, Qualification, Travel, Defense, Attack, Repair,
}

/// <summary>The numbers are the game's.</summary>
internal enum RaceDeed
{
    None, Moved, HazardHit, HazardCleared, ShieldsMade, HazardMissed, Qualified, Attacking, HasHit, WasBlocked, WasHit, HasBlocked, Repairing, Repaired,
}
