/*
 * Turns one refuge, the rules and a single moment into the JSON that the game reads. Write builds
 * the whole: it asks Describe for the animal being searched for and Habitat for each type in the
 * rules, and Habitat in turn uses Describe, Opens and Decorations. Describe and Inventory can also
 * be called alone, for a smaller answer. Moods and arrivals are judged by the same moment, so one
 * answer agrees with itself. Nothing is saved here, yet looking up a home may add an empty one to
 * the refuge.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>The sanctuary as the game reads it.</summary>
internal sealed class SanctuaryAnswer(Refuge refuge, SanctuaryRules rules, DateTime now)
{
    private const string Always = "meadow";
    /// <summary>
    /// Indexed by the mood from Animal.MoodAt, which runs from 0 to 2, so the order counts and a
    /// higher top mood needs another word here.
    /// </summary>
    private static readonly string[] Moods = ["content", "happy", "thriving"];

    /// <summary>
    /// Habitats follow the rules and not the homes, so a home whose type the rules lack is left
    /// out. Without a search the mission is written as null.
    /// </summary>
    public JsonObject Write() => new()
    {
        ["id"] = refuge.Id,
        ["inventory"] = Inventory(refuge),
        ["rescueResources"] = new JsonObject
        {
            ["crates"] = new JsonObject { ["resourceType"] = "crates", ["requiredAmount"] = refuge.CratesFor(rules) },
        },
        ["rescueMission"] = refuge.Search is not { } search ? null : new JsonObject
        {
            ["missionId"] = search.Id, ["rescueDoneTimeUTC"] = Time(search.Done), ["productId"] = rules.RescueProduct, ["seenRescuePopup"] = search.IsSeen,
            ["animal"] = Describe(search.Animal),
        },
        ["habitats"] = new JsonObject(rules.Habitats.Keys.Select(type => KeyValuePair.Create(type, (JsonNode?)Habitat(type)))),
    };

    public static JsonObject Inventory(Refuge refuge) =>
        new() { ["items"] = new JsonObject(refuge.Items.Select(static item => KeyValuePair.Create(item.Key, (JsonNode?)item.Value))) };

    /// <summary>
    /// The release date is written only when one is given. The animal's age must be an index into
    /// the ages of the rules.
    /// </summary>
    public JsonObject Describe(Animal animal, DateTime? released = null)
    {
        // The stored mood is stale, so it is worked out for now: mood 2 with 60 minutes a step is,
        // after 90 minutes, mood 1 with 0.5 of the step gone.
        var (mood, gone) = animal.MoodAt(now, rules);
        // Throws when the rules have no rarity of that name, the empty name of a new Animal
        // included, unless they list it.
        var points = rules.Rarities.First(rarity => rarity.Name == animal.Rarity).ClubPoints;
        var described = new JsonObject
        {
            ["id"] = animal.Id, ["habitatId"] = animal.Kind, ["habitatType"] = animal.Kind, ["animalName"] = animal.Name,
            ["age"] = rules.Ages[animal.Age].Name, ["gender"] = animal.IsFemale ? "female" : "male", ["adultRarity"] = animal.Rarity,
            ["happiness"] = Moods[mood], ["happinessDecayProgress"] = gone, ["growthProgress"] = animal.Growth(rules),
            ["readyToRelease"] = animal.IsReady(rules), ["feedCooldownEndUTC"] = Time(animal.HungryAt),
            ["thrivingPreAdultClubPointReward"] = points[0], ["thrivingAdultClubPointReward"] = points[1],
        };
        if (released is { } date) described["releasedDate"] = Time(date);
        return described;
    }

    /// <summary>Without a zone, or the game would take it for local time.</summary>
    private static string Time(DateTime time) => time.ToString("yyyy-MM-ddTHH:mm:ss.fff", CultureInfo.InvariantCulture);

    private JsonObject Habitat(string type)
    {
        // HomeOf stores a new home when there is none. Write walks the keys of the rules
        // meanwhile, so this doesn't disturb its loop.
        var (rule, home) = (rules.Habitats[type], refuge.HomeOf(type));
        var level = rules.LevelAt(home.Xp);
        // The three XP gains are read by position, so the rules need at least three rarities, in
        // the order common, uncommon, rare. A habitat that is coming soon shows level 1 alone, and
        // one that isn't open has room for 0.
        return new JsonObject
        {
            ["id"] = type, ["habitatType"] = type, ["habitatLevel"] = level, ["xpBalance"] = home.Xp, ["maxAnimals"] = refuge.RoomIn(type, rules),
            ["habitatState"] = rule.ComingSoon ? "ComingSoon" : refuge.IsOpen(type, rules) ? "Unlocked" : "Locked",
            ["releaseCount"] = home.Released, ["opensAfter"] = rule.After, ["opensAtLevel"] = rule.AfterLevel,
            ["animals"] = new JsonObject(home.Animals.Select(animal => KeyValuePair.Create(animal.Id, (JsonNode?)Describe(animal)))),
            ["decoSlots"] = new JsonObject(Places(rule).Take(PlacesAt(level))
                .Select(place => KeyValuePair.Create(place.Key, (JsonNode?)Decorations(type, place.Key, place.Value)))),
            ["unlockConfigs"] = new JsonArray([.. Enumerable.Range(1, rule.ComingSoon ? 1 : rules.Rooms.Length).Select(one => Opens(rule, one))]),
            ["animalBenefitsConfigs"] = new JsonArray([.. rules.Rarities.Select(rarity => new JsonObject
            {
                ["habitatType"] = type, ["adultRarity"] = rarity.Name, ["happinessDecayRateMinutes"] = rules.MoodMinutes,
                ["thrivingPreAdultClubPointReward"] = rarity.ClubPoints[0], ["thrivingAdultClubPointReward"] = rarity.ClubPoints[1],
                ["releaseRewardChestId"] = rarity.Pays[^1],
            })]),
            ["levelingConfig"] = new JsonObject
            {
                ["levelUpXp"] = new JsonArray([.. rules.LevelUpXp.Select(static xp => (JsonNode)xp)]),
                ["releaseCommonGainHabitatXp"] = rules.Rarities[0].Xp, ["releaseUncommonGainHabitatXp"] = rules.Rarities[1].Xp,
                ["releaseRareGainHabitatXp"] = rules.Rarities[2].Xp,
            },
            ["displayRewards"] = new JsonObject { ["chestId"] = rules.Rarities.FirstOrDefault(rarity => rarity.Name == home.LastReleased)?.Reward ?? "" },
        };
    }

    /// <summary>
    /// The order of the places matters, since the first ones open first.
    /// </summary>
    private static Dictionary<string, string> Places(SanctuaryRules.HabitatRule rule) => rule.Decorations ?? [];

    /// <summary>Three at first, and one more with each level.</summary>
    private static int PlacesAt(int level) => 2 + level;

    /// <summary>What a level adds to those before it.</summary>
    private JsonObject Opens(SanctuaryRules.HabitatRule rule, int level)
    {
        // Only the difference is listed: with rooms 2, 3, 5, level 3 adds a4 and a5. Rooms must
        // not shrink from one level to the next, or the range gets a negative count and throws.
        var (room, before) = (rules.Rooms[level - 1], level == 1 ? 0 : rules.Rooms[level - 2]);
        // Level 1 brings the first three places, level 3 only the fifth; once the places run out,
        // the list is empty.
        return new JsonObject
        {
            ["habitatLevel"] = level, ["maxAnimals"] = rule.ComingSoon ? 0 : room,
            ["enabledZones"] = level == 1 ? new JsonArray(Always) : [],
            ["animalLocators"] = new JsonArray([.. Enumerable.Range(before + 1, room - before).Select(static number => (JsonNode)$"a{number}")]),
            ["decoSlots"] = new JsonArray([.. Places(rule).Keys.Take(PlacesAt(level)).Skip(level == 1 ? 0 : PlacesAt(level - 1)).Select(static place => (JsonNode)place)]),
        };
    }

    private JsonArray Decorations(string type, string place, string names)
    {
        var home = refuge.HomeOf(type);
        return new JsonArray([.. names.Split(' ').Select(name =>
        {
            // Null for the default, which is therefore written as common, free and available.
            var rule = rules.DecorationOf(type, place, name);
            // A day still to come outranks being a prize. A price of 0 paws is what brings in the
            // store's product id.
            var deco = new JsonObject
            {
                ["decoId"] = name, ["slotId"] = place, ["habitatId"] = type, ["habitatType"] = type, ["rarity"] = rule?.Rarity ?? "common",
                ["decoState"] = rule?.From > now ? "comingSoon" : rule is { Won: true } ? "eventReward" : "available", ["isEventReward"] = rule is { Won: true },
                ["productId"] = rule is { Paws: 0 } ? rules.DecorationProduct : "", ["pawsToPurchase"] = rule?.Paws ?? 0, ["decoGainHabitatXp"] = rule?.Xp ?? 0,
                ["isDefault"] = rule == null, ["selected"] = home.Selected.GetValueOrDefault(place) == name,
            };
            // The key must match the one under which the refuge keeps it, place before name.
            // Without an entry there is no date at all.
            if (home.Decorations.TryGetValue($"{place}/{name}", out var date)) deco["purchaseDate"] = Time(date);
            return (JsonNode)deco;
        })]);
    }
}
