/*
 * Checks the calendar that the backend computes from a date alone: when weeks begin, which events
 * run, and what the weekly sheets tell the game. Most tests take a fixed date, step through weeks
 * with After, and read the rows of EventCalendar.Sheets, where a row's data holds its content
 * under a key such as "campaigns[campaignId]". Rows of another kind lack that key, so the queries
 * filter out nulls. Several tests compare the sheets with the tables and texts in the resource
 * folder, so a change on either side can fail them.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using Server;

namespace Tests;

public sealed class CalendarTests
{
    /// <summary>
    /// Announcements must stay below this priority: the test of the map buttons accepts 0 to 39.
    /// </summary>
    private const int FirstOffer = 40;

    /// <summary>
    /// Monday's midnight in the Pacific zone is 08:00 UTC in winter and 07:00 in summer. Letters
    /// run from A to D and repeat: 2026-03-09 is 114 weeks after the A week of 2024-01-01, and 114
    /// leaves 2 when divided by 4, hence C. The week before that first one is D, so the count has
    /// to work backwards too. The last case is 23:30 on a Sunday, after the clocks went back that
    /// day, and still belongs to the week that began in summer time.
    /// </summary>
    [Theory]
    [InlineData("2024-01-01T08:00Z", 'A', "2024-01-01T08:00Z")]
    [InlineData("2024-01-01T07:59Z", 'D', "2023-12-25T08:00Z")]
    [InlineData("2026-12-27T12:00Z", 'D', "2026-12-21T08:00Z")]
    [InlineData("2026-03-09T07:00Z", 'C', "2026-03-09T07:00Z")]
    [InlineData("2026-11-02T07:30Z", 'D', "2026-10-26T07:00Z")]
    public void WeeksBeginOnMondayAtThePacific(string time, char letter, string start)
    {
        var week = Week.Of(Time(time));
        Assert.Equal((letter, Time(start)), (week.Letter, week.At(DayOfWeek.Monday)));
    }

    /// <summary>The hour that a clock loses or gains on a Sunday belongs to the day.</summary>
    [Fact]
    public void ADayEndsAtMidnight() => Assert.Equal("2026-03-09 00:00:00 P", Week.Text(Week.Of(Time("2026-03-05T00:00Z")).At(DayOfWeek.Sunday, 24)));

    [Fact]
    public void TheGameHearsOfWhatTheBackendKnowsToRun()
    {
        var saturday = Week.Of(Time("2026-12-09T00:00Z")).At(DayOfWeek.Saturday);
        var one = EventCalendar.Running("multiplier", saturday)!;
        Assert.Equal(("multiplier261212", "2026-12-12 00:00:00 P", "2026-12-14 00:00:00 P"), (one.Id, one.StartText, one.EndText));
        // The end is exclusive: at that very moment the event no longer runs.
        Assert.Null(EventCalendar.Running("multiplier", one.End));
        Assert.Equal(one, EventCalendar.Find(one.Id));
        // An id holds its kind and its first day as yymmdd. The 11th is a Friday, when no such
        // event begins, so a well-formed id isn't enough to be found.
        Assert.Null(EventCalendar.Find("multiplier261211"));
        // A start is told in the week of the event and already in the week before. From its end on
        // it is gone.
        Assert.Equal([one.StartText], StartsTold(one.Start));
        Assert.Equal([one.StartText], StartsTold(one.Start.AddDays(-7)));
        Assert.Empty(StartsTold(one.End));
    }

    /// <summary>The game puts back only what a sheet wrote that it gets again.</summary>
    [Fact]
    public void EachWeekBringsTheSameSheets()
    {
        var week = Week.Of(Time("2026-12-29T00:00Z"));
        // The names are compared as sequences, so their order counts as well. Steps of one to four
        // weeks pass through the other three letters and come back to the first.
        Assert.All(Enumerable.Range(1, 4), weeks => Assert.Equal(Names(week), Names(week.After(weeks))));

        static IEnumerable<string> Names(Week week) => EventCalendar.Sheets(week).Select(static sheet => sheet.Key);
    }

    /// <summary>The steps can be taken in an hour, new levels won in a row can't.</summary>
    [Theory]
    [InlineData("coconuts261228", "2026-12-30 00:00:00 P")]
    [InlineData("steps261230", "2027-01-01 00:00:00 P")]
    public void NobodyBeginsNewLevelsOnTheLastDay(string id, string lastInvitation)
    {
        // Cutting the six digits of the date off the id leaves the name of the sheet:
        // "coconuts261228" is looked up in "coconuts".
        var campaigns = EventCalendar.Sheets(Week.Of(Time("2026-12-29T00:00Z")))[id[..^6]]!.AsArray().Select(static row => row!["data"]!["campaigns[campaignId]"]);
        Assert.Equal(lastInvitation, (string)campaigns.Single(campaign => (string?)campaign?["campaignId"] == id)!["validTo"]!);
    }

    /// <summary>A league with a table of coins that doesn't exist would pay nothing. One of the four weeks has tables of its own.</summary>
    [Fact]
    public void EveryLeagueWeekPays()
    {
        var known = JsonNode.Parse(File.ReadAllText(Path.Combine(Resources.Folder, "data", "tables", "leaderboardV2EventDB.json")))!["coinRewards"]!.AsArray()
            .Select(static row => (string?)row!["coinRewardId"]).ToHashSet();
        var named = Enumerable.Range(0, 4).SelectMany(static week => EventCalendar.Sheets(Week.Of(Time("2026-12-29T00:00Z")).After(week))["rsl"]!.AsArray())
            .Select(static row => (string?)row!["data"]!["leagues[]"]?["coinRewardId"]).OfType<string>().ToHashSet();
        // Equality works both ways: a league can't name a table that doesn't exist, and a table
        // that no league names within the four weeks fails as well.
        Assert.Equal(known.Order(), named.Order());
    }

    [Fact]
    public void AGarlandLastsAsLongAsItsEvents()
    {
        var garlands = EventCalendar.Sheets(Week.Of(Time("2027-01-12T00:00Z")))["chain"]!.AsArray()
            .Select(static row => row!["data"]!["chainedEventConfigs[eventId]"]).OfType<JsonObject>().ToArray();
        Assert.NotEmpty(garlands);
        // The lowest possible date leaves the range open below, so only the end matters: an event
        // in a garland may end with it, but not later.
        foreach (var garland in garlands)
            Assert.All(garland["eventsData"]!.AsArray(), one => Assert.InRange(
                EventCalendar.Find((string)one!["eventId"]!)!.End, DateTimeOffset.MinValue, EventCalendar.Find((string)garland["eventId"]!)!.End));
    }

    /// <summary>Texts and pictures of all that events ask for exist, and nothing is asked for twice in a week.</summary>
    [Fact]
    public void EachWeekAsksForSomethingElse()
    {
        var first = Week.Of(Time("2026-12-29T00:00Z"));
        var weeks = Enumerable.Range(0, 12)
            .Select(one => string.Join(" ", Enumerable.Range(0, Demand.PerWeek).Select(place => Demand.Drawn(first.After(one), place).Name))).ToArray();
        // Exactly one of the twelve weeks repeats the draw of another, names and order included.
        // The number is exact, so a change to the drawing can fail here without anything being
        // asked for twice within a week.
        Assert.Equal(11, weeks.Distinct().Count());
        // Names are joined with spaces and split again, so a name that held a space would be
        // counted as two.
        Assert.All(weeks, static week => Assert.Equal(Demand.PerWeek, week.Split(' ').Distinct().Count()));
        var asked = Enumerable.Range(0, 12).SelectMany(week => EventCalendar.Sheets(first.After(week))).SelectMany(static sheet => sheet.Value!.AsArray())
            .Select(static row => row!["data"]!["specialEventGoals[id]"]).OfType<JsonObject>().ToArray();
        var texts = Directory.GetFiles(Path.Combine(Resources.Folder, "texts"), "*.txt").SelectMany(File.ReadLines).ToHashSet();
        string[] words = ["titleStrId", "descStrId", "infoBubbleDesc", "infoBubbleTitle"];
        // A text key has to match a whole line of a text file. Quests may lack some of the four
        // fields, and those are skipped.
        Assert.All(asked.SelectMany(quest => words.Select(word => quest[word])).OfType<JsonNode>(), key => Assert.Contains((string)key!, texts));
        Assert.True(asked.Select(static quest => (string)quest["progressType"]!).Distinct().Count() >= 15);
    }

    /// <summary>Red stars want a league, and tributes a volcano that is awake: it sleeps until the club has made some points in the week.</summary>
    [Fact]
    public void WhatIsAskedForCanBeDoneOnThoseDays()
    {
        var customs = new Customs(null, Path.Combine(Resources.Folder, "data", "tables"), TimeZoneInfo.Utc);
        var asked = new HashSet<string>();
        for (var week = 0; week < 4; week++)
            foreach (var quest in EventCalendar.Sheets(Week.Of(Time("2026-12-29T00:00Z")).After(week)).SelectMany(static sheet => sheet.Value!.AsArray())
                         .Select(static row => row!["data"]!["specialEventGoals[id]"]).OfType<JsonObject>().Where(static quest => (string?)quest["slotId"] == "special_event_slot"))
            {
                // The sheet names the last day itself, so one day is added to get the moment when
                // the quest is over. The league is therefore asked for one second earlier, still
                // within that last day.
                var (start, end) = (Day(quest, "start"), Day(quest, "end").AddDays(1));
                var task = (string)quest["progressType"]!;
                asked.Add(task);
                Assert.True(task switch
                {
                    "COLLECT_RED_STAR" => EventCalendar.Running("rsl", start) != null && EventCalendar.Running("rsl", end.AddSeconds(-1)) != null,
                    "COLLECT_TRIBUTES" => AwakeVolcanoes(start) > 0.95,
                    "COLLECT_SCAVENGER" => (bool?)quest["isScavengerHunt"] == true,
                    _ => true,
                }, $"{quest["id"]} asks for {task}");
            }
        // The check above lets any other task pass, so without this line the test would prove
        // nothing if the calendar stopped asking for these three.
        Assert.Superset(new HashSet<string> { "COLLECT_RED_STAR", "COLLECT_TRIBUTES", "COLLECT_SCAVENGER" }, asked);

        // The average of ones and zeros is the share of clubs whose points are above the volcano's
        // threshold at that time. The quest needs more than 95 percent of them.
        double AwakeVolcanoes(DateTimeOffset time) => Enumerable.Range(0, People.Clubs)
            .Average(club => customs.PointsOf(club, EventCalendar.Running("perk", time)!, time) > Volcano.Stirring * customs.PerkPoints ? 1 : 0);

        // Year, month and day stand in fields of their own and mean a day in the Pacific zone, not
        // in UTC.
        static DateTimeOffset Day(JsonNode quest, string which) =>
            Week.InPacific(new DateTime((int)quest[which + "Year"]!, (int)quest[which + "Month"]!, (int)quest[which + "Day"]!));
    }

    /// <summary>Of what has a button of its own on the map players hear once, before any offer comes, in words that exist.</summary>
    [Theory]
    [InlineData("balloon")]
    [InlineData("bar")]
    [InlineData("bosstrack")]
    [InlineData("clubseason")]
    [InlineData("mania")]
    [InlineData("reef")]
    public void WhatHasAButtonIsAnnounced(string kind)
    {
        var texts = Directory.GetFiles(Path.Combine(Resources.Folder, "texts"), "*.txt").SelectMany(File.ReadLines).ToHashSet();
        var first = Week.Of(Time("2026-12-29T00:00Z"));
        for (var week = 0; week < 8; week++)
        {
            var rows = EventCalendar.Sheets(first.After(week))[kind]!.AsArray().Select(static row => row!["data"]!).ToArray();
            // Building the dictionary throws if an id is announced twice in one week's sheet.
            var announced = rows.Select(static row => row["announcements[id]"]).OfType<JsonObject>().ToDictionary(static one => (string)one["id"]!);
            Assert.NotEmpty(announced);
            // Every announcement must also be listed once as an active campaign, and nothing may
            // be listed that isn't announced.
            Assert.Equal(announced.Keys.Order(), rows.Select(static row => (string?)row["activeCampaignIds[]"]).OfType<string>().Order());
            Assert.All(rows.Select(static row => row["campaigns[campaignId]"]).OfType<JsonObject>(), static one => Assert.InRange((int)one["priority"]!, 0, FirstOffer - 1));
            Assert.All(announced.Values, one => Assert.Subset(texts, new HashSet<string> { (string)one["title"]!, (string)one["content"]! }));
        }
    }

    /// <summary>The backend invents and announces by levels of its own.</summary>
    [Fact]
    public void ClubsAndTheirDigOpenWhereTheGameOpensThem()
    {
        // The backend's constants are compared with the levels in three tables of the game, so a
        // level changed on one side only is caught here.
        Assert.Equal([ClubRecord.FirstLevel, ClubRecord.FirstLevel, ClubSeason.FromLevel],
            new[] { Table("clubsCfg")["levelRequiredToHaveClubFeature"], Table("lorvaneOnboardingConfig")["startLevelForClubsNewOnboardingFlow"],
                Table("clubseasonalEventConfigDB")["generalConfigs"]![0]!["minLevel"] }.Select(static one => (int)one!));

        static JsonObject Table(string name) => ConfigurationFiles.ReadTable(Path.Combine(Resources.Folder, "data", "tables"), name);
    }

    /// <summary>The album always knows the portraits of all seasons, each once, and two of them can be won.</summary>
    [Fact]
    public void OneSeasonFollowsTheOther()
    {
        var first = Week.Of(Time("2026-12-29T00:00Z"));
        // 110 weeks are more than two years, enough to pass several changes of season and the turn
        // of the year.
        for (var week = 0; week < 110; week++)
        {
            var monday = first.After(week).Monday;
            var quests = EventCalendar.Sheets(first.After(week))["portraits"]!.AsArray().Select(static row => row!["data"]!["specialEventGoals[id]"]!).ToArray();
            Assert.Equal(8, quests.Length);
            Assert.Equal(8, quests.DistinctBy(static quest => (string)quest["id"]!).Count());
            // First and last day both count, so a season that ends on this Monday would still be
            // included.
            Assert.Equal(2, quests.Count(quest => Day(quest, "start") <= monday && monday <= Day(quest, "end")));
        }

        static DateTime Day(JsonNode quest, string which) => new((int)quest[which + "Year"]!, (int)quest[which + "Month"]!, (int)quest[which + "Day"]!);
    }

    /// <summary>Who has won all islands loads another map, and plays other levels.</summary>
    [Fact]
    public void WhatOpensOnTheMapOpensBehindTheLastIslandToo()
    {
        (string Island, string Behind)[] pairs =
        [
            ("ISLAND_MAP_LOAD", "END_OF_WORLD_MAP_LOAD"), ("AFTER_LEVEL", "END_OF_WORLD_AFTER_LEVEL"), ("AFTER_RESULTS_WIN", "END_OF_WORLD_AFTER_WIN"),
            ("AFTER_RESULTS_LOSE", "END_OF_WORLD_AFTER_LOSS"),
        ];
        // The tables contain comments, which the JSON parser rejects unless it is told to skip
        // them.
        var comments = new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip };
        // The search takes in subfolders, and files without campaigns add nothing.
        var own = Directory.GetFiles(Path.Combine(Resources.Folder, "data", "tables"), "*.json", SearchOption.AllDirectories)
            .Where(static file => file.Contains("dipsCfg")).SelectMany(file => JsonNode.Parse(File.ReadAllText(file), null, comments)!["campaigns"]?.AsArray() ?? []);
        var told = Enumerable.Range(0, 4).SelectMany(static week => EventCalendar.Sheets(Week.Of(Time("2026-12-29T00:00Z")).After(week)))
            .SelectMany(static sheet => sheet.Value!.AsArray()).Select(static row => row!["data"]!["campaigns[campaignId]"]);
        foreach (var campaign in own.Concat(told).OfType<JsonObject>())
        {
            // Campaigns with an upper level above 0 are exempt. A limit that is missing or 0
            // counts as none, and then the rule applies.
            if (campaign["levelTriggerConditions"]?.AsArray().Any(static levels => (int?)levels!["maxLevel"] > 0) == true)
                continue;
            var triggers = campaign["triggers"]?.AsArray().Select(static one => (string)one!).ToArray() ?? [];
            // The rule goes one way: a trigger on the island map needs its counterpart behind the
            // last island, but the counterpart may stand alone.
            Assert.All(pairs.Where(pair => triggers.Contains(pair.Island)),
                pair => Assert.True(triggers.Contains(pair.Behind), $"{campaign["campaignId"]} lacks {pair.Behind}"));
        }
    }

    /// <summary>
    /// The times lie around midday in the Pacific zone, well away from the change of day. In
    /// February the gift runs on the 12th and is over on the 13th.
    /// </summary>
    [Theory]
    [InlineData("2027-02-12T20:00Z", true)]
    [InlineData("2027-02-13T20:00Z", false)]
    [InlineData("2027-03-14T20:00Z", true)]
    [InlineData("2027-12-15T20:00Z", true)]
    public void AHolidayBeginsWithAGift(string time, bool isGiven) => Assert.Equal(isGiven, EventCalendar.Running("holidaygift", Time(time)) != null);

    /// <summary>As that of a computer whose battery is empty.</summary>
    [Fact]
    public void AClockBeforeTheFirstWeekHasACalendarToo() => Assert.NotEmpty(EventCalendar.Sheets(Week.Of(Time("2004-04-03T00:00Z"))));

    /// <summary>
    /// The start is read from the row itself, not from its data, and only rows of type COINS are
    /// taken, which in these weeks leaves the multiplier.
    /// </summary>
    private static IEnumerable<string> StartsTold(DateTimeOffset now) =>
        EventCalendar.Sheets(Week.Of(now))[EventCalendar.Changes]!.AsArray().Where(static row => (string?)row!["data"]!["eventType"] == "COINS")
            .Select(static row => (string)row!["startDate"]!);

    /// <summary>
    /// The texts end in Z, so the result doesn't depend on the time zone of the computer that runs
    /// the tests.
    /// </summary>
    private static DateTimeOffset Time(string text) => DateTimeOffset.Parse(text, CultureInfo.InvariantCulture);
}
