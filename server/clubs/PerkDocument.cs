using System.Text.Json.Nodes;

namespace Server;

/// <summary>A club's perks and its volcano as they travel.</summary>
internal static class PerkDocument
{
    public static JsonObject Tell(Club club, string reader)
    {
        Volcano.Rise(club);
        var told = New(club.Record, club.Customs, PerkWeek.At(club.Now), club.Now, [.. club.Customs.Perks.Select((_, perk) => Perks.ProgressOf(club, perk))],
            Perks.PointsOf(club));
        (told["volcanoId"], told["volcanoMeter"], told["volcanoCoolDownCounter"]) = (Volcano.IdOf(club), Volcano.HeightOf(club), Volcano.EatenBy(club));
        if (Volcano.IsStirring(club) && !Volcano.IsErupting(club)) told["estimatedEruptionTime"] = ClubRecord.DateText(Volcano.EruptionTime(club));
        told["clubLeagueBucketId"] = ClubLeague.GroupOf(club);
        told["crownPlayerRank"] = 1 + club.Members.Count(one => one.Points > club.Find(reader)?.Points);
        told["perkIndexFromDisplayOrder"] = new JsonArray([.. Perks.Order(club).Select(static one => (JsonNode)one)]);
        return told;
    }

    /// <summary>Of a club that nobody knows from inside, or a week that is over.</summary>
    public static JsonObject Tell(ClubRecord club, Customs customs, Occasion week, DateTimeOffset now, long total, string group, int[]? progress = null)
    {
        var told = New(club, customs, week, now, progress ?? Spread(customs, total), total);
        told["clubLeagueBucketId"] = group;
        return told;
    }

    private static JsonObject New(ClubRecord club, Customs customs, Occasion week, DateTimeOffset now, int[] progress, long total) => new()
    {
        ["clubId"] = club.Id, ["eventId"] = week.Id, ["eventGroupId"] = week.Id, ["clubPerksId"] = week.Id + club.Id, ["lastUpdate"] = ClubRecord.DateText(now),
        ["totalPoints"] = total, ["clubRankRewardVersion"] = 0,
        ["perksInfo"] = new JsonArray([.. customs.Perks.Select((perk, place) => (JsonNode)new JsonObject
        {
            ["perkId"] = PerkWeek.NameOf(perk.Id, week), ["progress"] = progress[place], ["max"] = perk.Max, ["speedModifier"] = perk.Speed,
        })]),
        ["volcanoSetting"] = new JsonObject
        {
            ["volcanoMax"] = Volcano.Top, ["volcanoReset"] = 0, ["volcanoCoolDownMax"] = Volcano.Hunger, ["volcanoIgnitePoint"] = Volcano.Stirring,
            ["coinToContribution"] = PerkWeek.PointsPerCoin, ["tributeToContribution"] = Perks.PerTribute, ["volcanoVersion"] = PerkWeek.VolcanoVersion,
            ["cpToVpRatio"] = 0,
        },
        ["volcanoSpeedInfo"] = new JsonArray([.. Volcano.Slopes
            .Select(static one => (JsonNode)new JsonObject { ["seg"] = one.Height, ["speed"] = one.Speed, ["totalHours"] = 0 })]),
    };

    /// <summary>How far so many points fill the perks, one after the other.</summary>
    private static int[] Spread(Customs customs, long points) => [.. customs.Perks.Select(perk =>
    {
        var part = (int)Math.Min(points, perk.Max);
        points -= part;
        return part;
    })];
}
