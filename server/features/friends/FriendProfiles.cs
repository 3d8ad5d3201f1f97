using System.Text.Json.Nodes;

namespace Server;

/// <summary>How friends see each other.</summary>
internal static class FriendProfiles
{
    private const int Slots = 5;

    public static JsonObject Of(Store store, Person person, Friendship? friendship, Whereabouts places, DateTimeOffset now)
    {
        var day = now.UtcTicks / TimeSpan.TicksPerDay;
        var lastSeen = now.AddMinutes(-Math.Pow(Dice.Between(1.7, 16, "seen", person.Number, day), 3)).ToUnixTimeMilliseconds();
        // Who has just answered was here.
        if (friendship != null) lastSeen = Math.Max(lastSeen, Math.Max(friendship.AnswersAt <= now.ToUnixTimeMilliseconds() ? friendship.AnswersAt : 0, friendship.HelpFrom(person.Id)));
        // Who has just become a friend has a place left for the first relay.
        var isNew = friendship is { IsConfirmed: true } && now.ToUnixTimeMilliseconds() - friendship.Updated < TimeSpan.MillisecondsPerDay;
        var isBusy = !isNew && Dice.Roll("busy", person.Number, day / 3) < 0.125;
        var profile = Entry(person.Id, person.Name, person.Portrait(now), lastSeen, isBusy ? Slots : (int)(4 * Dice.Roll("relays", person.Number, day)),
            Math.Max(1 + (int)(person.Trait("best relay") * 30), friendship?.BestRelay ?? 0));
        if (ClubBook.OfMember(store, person.Id) is { } club)
        {
            profile["clubMVPPlayerData"] = ClubWeeks.HonourOf(store, club.Id, person.Id, now);
            profile["clubSeasonalEventMvpPlayerData"] = ClubSeasons.StarOf(store, club.Id, person.Id);
            profile["clubLeaguesPlayerData"] = new JsonObject { ["lastKnownClubId"] = club.Id };
        }
        (profile["level"], profile["trailLevel"]) = (places.LevelOf(person), places.TrailLevelOf(person));
        return profile;
    }

    public static JsonObject Of(Player player, DateTimeOffset now)
    {
        var profile = Entry(player.Uuid, (string?)player.Record["playerName"] ?? "", (string?)player.Record["picId"] ?? "", now.ToUnixTimeMilliseconds(), 0, 1);
        foreach (var member in new[] { "clubMVPPlayerData", "clubLeaguesPlayerData", "clubSeasonalEventMvpPlayerData" })
            profile[member] = player.Record[member]?.DeepClone();
        profile["level"] = player.OpenLevel;
        return profile;
    }

    private static JsonObject Entry(string id, string name, string portrait, long lastSeen, int relays, int bestRelay) => new()
    {
        ["playerId"] = id, ["fbId"] = "", ["displayName"] = name, ["picId"] = portrait, ["lastUpdate"] = lastSeen,
        ["highestFriendChallengeStreak"] = bestRelay, ["numActiveChallenges"] = relays, ["inChallengeExperiment"] = true,
    };
}
