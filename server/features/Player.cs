using System.Text.Json.Nodes;

namespace Server;

/// <summary>One player as the backend keeps him.</summary>
internal sealed class Player(string uuid, string hashedUuid, string deviceId)
{
    /// <summary>Members of a post that replace the stored ones. A null says nothing.</summary>
    private static readonly string[] Replaced =
    [
        "playerName", "picId", "leaderboardEventId", "hasNewOnboardingFlow", "isPlayerCurrentlyInClubState",
        "clubLeaguesPlayerData", "shopV2PlayerData", "clubMVPPlayerData", "clubSeasonalEventMvpPlayerData", "languageSelectionPlayerData",
    ];

    /// <summary>Those that hold members of their own end with this.</summary>
    private const string Records = "PlayerData";

    /// <summary>The one of them that the backend writes, too: it names the best of a club, and counts how often.</summary>
    private const string Title = "clubMVPPlayerData", Titles = "lifetimeClubMVPCount";

    private static readonly string[] Public =
    [
        "playerName", "picId", "facebookId", "thanksCount", "levelData", "leaderboardEventId", "clubLeaguesPlayerData",
        "clubMVPPlayerData", "clubSeasonalEventMvpPlayerData", "totalZudizazStarsEarned", "isPlayerCurrentlyInClubState",
    ];

    public string Uuid => uuid;
    public string HashedUuid => hashedUuid;
    public string DeviceId => deviceId;
    public long Version { get; set; }
    public long Coins { get; set; }
    public DateTimeOffset Created { get; init; }

    /// <summary>All that the game's own columns don't hold, under the names that travel.</summary>
    public JsonObject Record { get; init; } = [];

    public int Island => (OpenLevel - 1) / Islands.LevelsOfEach + 1;

    public void Merge(JsonObject post)
    {
        if (post["playerName"] is { } name && !JsonNode.DeepEquals(name, Record["playerName"]))
            Record["nameChangeCount"] = ((int?)Record["nameChangeCount"] ?? 0) + 1;
        foreach (var member in Replaced)
            if (post[member] is { } value && value is JsonObject == member.EndsWith(Records, StringComparison.Ordinal) && !IsOutdated(member, value))
                Record[member] = value.DeepClone();
        if ((bool?)post["redStarBoosterTutorial"] == true) Record["redStarBoosterTutorial"] = true;
        Record["totalZudizazStarsEarned"] = Math.Max((long?)Record["totalZudizazStarsEarned"] ?? 0, (long?)post["totalZudizazStarsEarned"] ?? 0);
        if (post["levelData"] is JsonArray tracks) MergeLevels(tracks);
    }

    public JsonObject ForOwner(DateTimeOffset now)
    {
        var record = Record.DeepClone().AsObject();
        record["uuid"] = uuid;
        record["hashedUUID"] = hashedUuid;
        record["deviceId"] = deviceId;
        record["tokenBalance"] = Coins;
        record["version"] = Version;
        record["error"] = "";
        record["created"] = CreatedText;
        record["serverTimestamp"] = now.ToUnixTimeMilliseconds() / 1000.0;
        return record;
    }

    public JsonObject ForOthers()
    {
        var record = new JsonObject { ["uuid"] = uuid, ["created"] = CreatedText };
        foreach (var member in Public)
            if (Record[member] is { } value) record[member] = value.DeepClone();
        return record;
    }

    /// <summary>The highest level of the map that is open. A world that was bought counts once the player has come there.</summary>
    public int OpenLevel
    {
        get
        {
            var open = 1;
            foreach (var world in Islands.Worlds)
                if (open > world.Before) open = world.Before + LastWon(world) + 1;
            return open;
        }
    }

    private string CreatedText => Created.UtcDateTime.ToString("yyyy-MM-dd'T'HH:mm:ss'Z'");

    /// <summary>Each level has three bits, the first of which tells that it was won.</summary>
    private int LastWon(Islands.World world)
    {
        var track = (Record["levelData"] as JsonArray)?.FirstOrDefault(track => (int)track!["trackId"]! == world.Track);
        var flags = Convert.FromBase64String((string?)track?["unlocked"] ?? "");
        for (var level = flags.Length * 8 / 3; level > 0; level--)
            if ((flags[(level - 1) * 3 / 8] & (0x80 >> ((level - 1) * 3 % 8))) != 0) return level;
        return 0;
    }

    /// <summary>A post may have been on its way when the title was given.</summary>
    private bool IsOutdated(string member, JsonNode value) => member == Title && (int?)value[Titles] < (int?)Record[Title]?[Titles];

    private void MergeLevels(JsonArray posted)
    {
        if (Record["levelData"] is not JsonArray stored) Record["levelData"] = stored = [];
        foreach (var track in posted.OfType<JsonObject>())
        {
            var same = stored.FirstOrDefault(other => (int)other!["trackId"]! == (int)track["trackId"]!);
            if (same == null) stored.Add(same = track.DeepClone());
            same["unlocked"] = LevelFlags.Union((string?)same["unlocked"] ?? "", (string?)track["unlocked"] ?? "");
        }
    }
}
