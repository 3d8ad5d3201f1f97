/*
 * Plays through the events of clubs by moving the game's clock and sending what the game would
 * send. Each test starts with a player who has just joined the open club in a week B, and the
 * waits are counted from there, so their order and length decide which phase an event is in. Many
 * requests are sent twice on purpose, because a repeated one must not count or pay again. Coins
 * are compared with the 2500 that a player starts with. Other clubs and members are invented, so
 * their results are checked by ranges.
 */
using System.Text.Json.Nodes;
using Server;

namespace Tests;

/// <summary>What clubs do against each other and together: leagues, tasks, gold digging, the boat race and the season.</summary>
public sealed class ClubEventTests : IDisposable
{
    private readonly ClubGame game = new();
    private readonly string club = ClubGame.OpenClub;

    /// <summary>The first Monday with a gold digging, an hour after it has begun.</summary>
    public ClubEventTests()
    {
        while (Week.Of(game.Now).Letter != 'B') game.Wait(7);
        game.Join(club);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheLeaguesTableIsPaidAsItStoodOnMonday()
    {
        var week = PerkWeek.At(game.Now).Id;
        game.Post("clubs/perks", new { clubId = club, eventId = week, coinNum = 200_000 });
        // One second before the end the table is as good as final, yet the reward is still "not
        // found". It appears only once the week is over.
        game.Wait(PerkWeek.At(game.Now).End - game.Now - TimeSpan.FromSeconds(1));
        var season = Season(week);
        var table = season["rankings"]!.AsArray();
        Assert.Equal(14, table.Count);
        Assert.Equal(table.Select(static one => (long)one!["perk"]!["totalPoints"]!)
            .OrderDescending(), table.Select(static one => (long)one!["perk"]!["totalPoints"]!));
        var (place, league) = ((int)season["rank"]!, (int)season["leagueId"]!);
        Assert.Equal(club, (string)table[place - 1]!["club"]!["clubId"]!);
        Assert.Equal("not found", ClubGame.ErrorOf(Reward(week)));

        game.Wait(TimeSpan.FromMinutes(1));
        var prize = ClubLeague.PrizeFor(league, place);
        // Other kinds of prize, or none for this place, leave the coins as they were.
        var coins = prize is { Kind: "COIN" } ? prize.Amount : 0;
        Assert.Equal(prize == null, ClubGame.ErrorOf(Reward(week)) == "not found");
        // The first claim succeeds if there is a prize, and the second is refused. Without a prize
        // both are refused.
        foreach (var claim in new[] { true, false })
            Assert.Equal(claim && prize != null ? null : "invalid target",
                ClubGame.ErrorOf(game.Post("clubs/perks/event_rank_claim/v2",
                new { clubId = club, eventGroupId = week, rewardType = "COIN", rewardValue = 999_999 })));
        // The claim asked for 999,999 coins, but what is paid is the amount of the league's own
        // prize.
        Assert.Equal(2500 + coins, Coins());
        // After a week a club moves up or down by one league at most.
        Assert.InRange((int)Season(PerkWeek.At(game.Now).Id)["leagueId"]!, league - 1, league + 1);
    }

    [Fact]
    public void AllClubsHaveOnePlaceAndPagesFitTogether()
    {
        game.Wait(3);
        var top = new List<JsonNode?>();
        // The first request has an empty cursor, and a null cursor in the answer marks the last
        // page.
        for (string? cursor = ""; cursor != null;)
        {
            var page = game.Get($"clubs/perks/rank/top?eventGroupId={PerkWeek.At(game.Now).Id}&limit=50&startRank=1&cursorStr={cursor}");
            top.AddRange(page["array"]!.AsArray());
            cursor = (string?)page["cursorStr"];
        }
        // The ranks must run from 1 to the number of clubs without a gap or a repeat, also where
        // one page meets the next.
        Assert.Equal(Enumerable.Range(1, People.Clubs), top.Select(static one => (int)one!["rank"]!));
        Assert.Equal(People.Clubs, top.Select(static one => (string)one!["club"]!["clubId"]!).Distinct().Count());
        var around = game.Get($"clubs/perks/rank/aroundme/v2?clubId={club}&upLimit=3&botLimit=3")["clubs"]!.AsArray();
        Assert.Contains(around, one => (string)one!["club"]!["clubId"]! == club);
        // The part of the table around the club must have consecutive ranks too, from whatever
        // rank it begins at.
        Assert.Equal(around.Select(static one => (int)one!["rank"]!), Enumerable.Range((int)around[0]!["rank"]!, around.Count));
    }

    [Fact]
    public void ATaskTakesSeveralAndPaysWhoHasHelpedOnce()
    {
        var quest = Quest("");
        var (id, most) = ((string)quest["questInstanceId"]!, (int)quest["playerMax"]!);
        // One player can't do the task alone: 9,999 are sent, but only the player's maximum is
        // counted.
        Assert.Equal(most, (int)Quest("/progress", $"&questInstanceId={id}&progressToAdd=9999&forceProgress=true")["playerContribution"]!);
        Assert.Equal([game.Player], game.Get($"clubquest/v2/maxedClubQuestMembers?clubId={club}&questId={id}")["maxedClubMemberIds"]!.AsArray()
            .Select(static one => (string)one!));
        // Putting the task away at once has no effect, and the same one comes back.
        Assert.Equal(id, (string)Quest("/resolve", $"&questInstanceId={id}")["questInstanceId"]!);
        game.Wait(1.1);
        quest = Quest("");
        // Whether the others have finished it after 1.1 days depends on the task, so the expected
        // pay is worked out from what the backend tells.
        var isDone = (int)quest["currentProgress"]! >= (int)quest["targetProgress"]!;
        var next = Quest("/resolve", $"&questInstanceId={id}");
        Assert.NotEqual(id, (string?)next["questInstanceId"]);
        // The amount is the end of the reward's name: "rw_coins_300" gives 300 and a balance of
        // 2800. An unfinished task or another reward leaves 2500.
        Assert.Equal(2500 + (isDone && (string)quest["rewardId"]! is "rw_coins_300" or "rw_coins_500" ? int.Parse(((string)quest["rewardId"]!)[^3..]) : 0), Coins());
        Quest("/resolve", $"&questInstanceId={id}");
        // A single prize brings at most 3000. Paid twice, even the smaller one would make 3100 and
        // fall out of the range.
        Assert.InRange(Coins(), 2500, 3000);
    }

    /// <summary>Two play at one computer, and the first puts the task away.</summary>
    [Fact]
    public void ThePrizeOfATaskWaitsForEachPlayerWhoHasHelped()
    {
        // The second player becomes the current one here, so the Join that follows is his. The
        // first has joined in the constructor.
        string[] players = [game.Player, game.ChangePlayer()];
        game.Join(club);
        JsonObject quest;
        // Tasks are worked through until one is finished whose reward is an undo item, which can
        // be counted apart from coins.
        do
        {
            foreach (var player in players)
            {
                game.ChangePlayer(player);
                // The old task has to be put away first, so that the help on the next line goes to
                // the current one.
                Quest("/resolve", $"&questInstanceId={Quest("")["questInstanceId"]}");
                Quest("/progress", $"&questInstanceId={Quest("")["questInstanceId"]}&progressToAdd=9999&forceProgress=true");
            }
            game.Wait(0.9);
            quest = Quest("");
        }
        while ((string)quest["rewardId"]! != "rw_undo_1" || (int)quest["currentProgress"]! < (int)quest["targetProgress"]!);
        // Both players come round twice. The second still gets his item after the first has put
        // the task away, and the second round adds nothing to the one item that each has.
        foreach (var player in players.Concat(players))
        {
            game.ChangePlayer(player);
            Quest("/resolve", $"&questInstanceId={quest["questInstanceId"]}");
            Assert.Equal(1, (int)game.Inventory("undoItemCount"));
            Assert.NotEqual((string?)quest["questInstanceId"], (string?)Quest("")["questInstanceId"]);
        }
    }

    /// <summary>Tributes are hunted for, too, while the volcano is awake.</summary>
    [Fact]
    public void TheGameKnowsEveryTask()
    {
        var goals = new HashSet<string>();
        for (var day = 0; day < 14; day++)
        {
            var quest = Quest("");
            if ((string?)quest["goalId"] is { } goal) goals.Add(goal);
            game.Wait(1.1);
            Quest("/resolve", $"&questInstanceId={(string?)quest["questInstanceId"]}");
        }
        // Two weeks of tasks must include a hunt for tributes, or the check of known goals would
        // miss that kind.
        Assert.Contains(goals, static goal => goal.StartsWith("club_tribute_", StringComparison.Ordinal));
        var known = File.ReadAllText(Path.Combine(Resources.Folder, "data", "tables", "goalDb", "clubs.json"));
        // The goal is searched for with its quotation marks, so a name that is only part of a
        // longer one doesn't count.
        Assert.All(goals, goal => Assert.Contains($"\"{goal}\"", known));
    }

    [Fact]
    public void OthersGoOnDiggingWhereThePlayerBegan()
    {
        var id = (string)Dig("club_competition")["currentEvent"]!["clubCompetitionEventConfig"]!["eventId"]!;
        Assert.Equal(2, (int)Do("qualify", new { totalShovelsEarned = 2 })["clubCompetitionParticipant"]!["totalShovelsEarned"]!);
        // On the first day shovels can be earned, but digging begins only on the next.
        Assert.Equal("ERROR_EVENT_NOT_ACTIVE", (string)Do("dig", new { row = 1, column = 1 })["error"]!);
        game.Wait(1);
        var member = Do("play", new { })["participantModel"]!;
        Assert.Equal((4, 1), ((int)member["totalPlays"]!, (int)member["totalPlaysUsed"]!));
        // 99 shovels are reported, but the total goes only from 2 to 5, and the same report sent
        // again adds nothing.
        foreach (var _ in new[] { 1, 2 }) Assert.Contains(Do("play_result", new { totalShovelsEarned = 99 })["participantModels"]!.AsArray(), one =>
            (string)one!["tuid"]! == game.Player && (int)one["totalShovelsEarned"]! == 5);

        // The cell needs more than three digs and is untouched, so it stays unfinished through the
        // digs that follow and its count can be read.
        var deep = Cells(Dig("club_competition")["currentEvent"]!).First(static one => (int)one["numDigsRequired"]! > 3 && (int)one["currentDigs"]! == 0);
        var place = new { row = (int)deep["row"]!, column = (int)deep["column"]! };
        // The second dig at the same place comes at once and is taken for a repeat, so one shovel
        // is used.
        foreach (var _ in new[] { 1, 2 }) Assert.Equal(1, (int)Do("dig", place)["clubCompetitionParticipantModel"]!["totalShovelsUsed"]!);
        game.Wait(TimeSpan.FromMinutes(10));
        Assert.True((int)Cells(Dig("club_competition")["currentEvent"]!)
            .Single(one => (int)one["row"]! == place.row && (int)one["column"]! == place.column)["currentDigs"]! >= 2);
        // Ten minutes later the same request is a new dig and costs a second shovel.
        Assert.Equal(2, (int)Do("dig", place)["clubCompetitionParticipantModel"]!["totalShovelsUsed"]!);

        game.Wait(2);
        var result = Dig("club_competition")["currentEvent"]!;
        var clubs = result["otherClubsClubModels"]!.AsArray().Append(result["clubCompetitionClubModel"]!.DeepClone()).ToList();
        Assert.Equal(("EVENT_RESULTS", 5), ((string)result["clubCompetitionStatus"]!, clubs.Count));
        Assert.Equal([1, 2, 3, 4, 5], clubs.Select(static one => (int)one!["ranking"]!).Order());
        Assert.All(clubs, static one => Assert.InRange((int)one!["numGoldBars"]!, 10, 200));
        // Collecting twice is no error, but the gems compared below have been paid once.
        foreach (var _ in new[] { 1, 2 }) Assert.Equal("",
            (string)game.Post("club_competition_v2/collect_reward", new { eventId = id, clubId = club, tuid = game.Player })["error"]!);
        Assert.Equal((int)result["clubCompetitionClubModel"]!["numGemsToAwardForCurrentRanking"]!, (int)game.Inventory("gemCount"));

        // Adds the ids of event, club and player that each of these posts needs, so callers give
        // only their own fields.
        JsonObject Do(string what, object fields)
        {
            var body = System.Text.Json.JsonSerializer.SerializeToNode(fields)!.AsObject();
            (body["eventId"], body["clubId"], body["tuid"]) = (id, club, game.Player);
            return game.Post("club_competition/" + what, body);
        }

        JsonObject Dig(string what) => game.Get($"club_competition/{what}?clubId={club}&tuid={game.Player}");

        static IEnumerable<JsonNode> Cells(JsonNode digging) => digging["clubCompetitionPlayField"]!["cellModels"]!.AsArray().Select(static one => one!);
    }

    [Fact]
    public void ABoatSailsByItsCrewsGamesAndThePrizeComesOnce()
    {
        game.Wait(3);
        // Race reads this variable, so it needs a value before the first call, although fetching
        // the race doesn't use it.
        var id = "";
        var race = Race("");
        id = (string)race["eventId"]!;
        Assert.Equal(2, (int)race["state"]!);
        Race("/qualification");
        Race("/stars_earned_qualification", new { starsEarned = 3 });
        game.Wait(1.05);
        race = Race("");
        Assert.Equal((4, 5), ((int)race["state"]!, race["clubs"]!.AsArray().Count));
        var way = Way(race);
        // No game has been announced with play_used yet, so the stars don't move the boat.
        Race("/stars_earned_travel", new { starsEarned = 3 });
        Assert.Equal(way, Way(Race("")));
        // Now the chest of the boat's place is his, and the screen has to show that one.
        Assert.True((bool)Race("/play_used", new { gameType = 2 })["participants"]![game.Player]!["playedGames"]!);
        race = Race("/stars_earned_travel", new { starsEarned = 3, encounterGame = true, encounterBonus = 0.15 });
        // Three stars on a travel game are worth 12 points, and the bonus of 0.15 makes 12 × 1.15
        // = 13.8.
        Assert.Equal(13.8, (double)race["participants"]![game.Player]!["lastGameTravelPointsTotal"]!, 3);
        Assert.Null(race["encounter"]);
        Assert.NotEqual(way, Way(race));
        // The game announced above has been used up by the first result, so a second one moves
        // nothing.
        Assert.Equal(Way(race), Way(Race("/stars_earned_travel", new { starsEarned = 3 })));
        // Of each pair only one play counts: the second request comes 40 seconds after the first,
        // while the next pair follows after three minutes. That makes four plays, five with the
        // travel game before, and then none are left.
        for (var i = 0; i < 4; i++)
        {
            // The second is the first, whose answer was lost.
            foreach (var seconds in new[] { 40, 180 })
            {
                Race("/play_used", new { gameType = 3 });
                game.Wait(TimeSpan.FromSeconds(seconds));
            }
        }
        Assert.Equal("no plays", (string)game.Post("club_race/play_used", new { eventId = id, gameType = 3 })["error"]!);

        game.Wait(3.2);
        race = Race("");
        Assert.Equal(5, (int)race["state"]!);
        Assert.Equal([1, 2, 3, 4, 5], race["clubs"]!.AsArray().Select(static one => (int)one!["rank"]!).Order());
        var ways = race["clubs"]!.AsArray().Select(static one => (double)one!["progressDistance"]!).ToList();
        // The ways are put into the message because they depend on invented crews, and a failure
        // should show how far off they are.
        Assert.True(ways.Min() > 100 && ways.Max() < 2000, string.Join(" ", ways));
        var coins = Coins();
        var paid = game.Post("club_race/collect_reward", new { eventId = id })["rewardsToDisplay"]!;
        coins += paid.AsArray().Where(static one => (string)one!["rewardType"]! == "COIN").Sum(static one => (int)one!["rewardNum"]!);
        // A second collection returns the same list, so the game can show the prize again, but the
        // balance stays.
        Assert.Equal(paid.ToJsonString(), game.Post("club_race/collect_reward", new { eventId = id })["rewardsToDisplay"]!.ToJsonString());
        Assert.Equal(coins, Coins());
        // The next weeks have no race, and the last one stays.
        game.Wait(14);
        Assert.NotNull(Race("")["eventId"]);

        // An empty name fetches the race, anything else is posted with the race's id and has to
        // come back without an error. A call that is expected to fail therefore goes to game.Post
        // directly.
        JsonObject Race(string what, object? fields = null)
        {
            if (what == "") return game.Get("club_race")["clubRace"]!.AsObject();
            var body = System.Text.Json.JsonSerializer.SerializeToNode(fields ?? new { })!.AsObject();
            body["eventId"] = id;
            var reply = game.Post("club_race" + what, body);
            Assert.Equal("", (string)reply["error"]!);
            return reply["clubRace"]!.AsObject();
        }

        double Way(JsonObject told) => (double)told["clubs"]!.AsArray().Single(one => (string)one!["clubId"]! == club)!["progressDistance"]!;
    }

    /// <summary>So that the last day's games count, also those of a player who sails in the evening.</summary>
    [Fact]
    public void MostClubsAreStillAtSeaInTheLastNight()
    {
        var occasion = new BoatRace().In(Week.Of(game.Now)).Single();
        var start = BoatRace.SailingStart(occasion);
        var boats = Enumerable.Range(0, 50).Select(number => Sail(ClubRecord.IdOf(3 * number), Race.Volunteers(occasion.Id, People.OfClub(3 * number)))).ToList();
        // Rank 0 means that a boat hasn't arrived. At least one of the 50 has to be in by then,
        // but no more than ten.
        Assert.InRange(boats.Count(static boat => boat.Rank == 0), 40, 49);

        Boat Sail(string club, List<string> crew)
        {
            var race = Race.Against(occasion, new Boat { Club = club, Name = "", Crew = crew }, false);
            // The player sails 10, 34 and 58 hours after the start, which makes three evenings.
            for (var evening = start.AddHours(10); evening < start.AddDays(3); evening = evening.AddDays(1))
            {
                // The race has to catch up with the clock before the player's games, so that they
                // fall at the right moment among those of the others.
                race.LiveUntil(evening);
                // The first three games of an evening move the boat, and the rest of the day's
                // plays are spent on attacks.
                for (var played = 0; played < RaceTrack.PlaysADay; played++)
                    race.Play(race.Own, game.Player, "", "", evening, played < 3 ? RaceGame.Travel : RaceGame.Attack, 2, 0, "");
            }
            // 66 hours are six before the end of the third day, when the last night isn't over.
            race.LiveUntil(start.AddHours(66));
            return race.Own;
        }
    }

    /// <summary>The game knows the latest event of each kind.</summary>
    [Fact]
    public void WhatNobodyHasFetchedComesByLetterWhenTheNextBegins()
    {
        var perks = PerkWeek.At(game.Now).Id;
        for (var won = 190_000; won < 190_010; won++) game.Post("clubs/perks", new { clubId = club, eventId = PerkWeek.At(game.Now).Id, coinNum = won });
        var id = (string)game.Get($"club_competition/club_competition?clubId={club}&tuid={game.Player}")["currentEvent"]!["clubCompetitionEventConfig"]!["eventId"]!;
        game.Post("club_competition/qualify", new { eventId = id, clubId = club, tuid = game.Player, totalShovelsEarned = 3 });
        game.Wait(1);
        // Digging along a whole row takes part in the event and should uncover something to be
        // paid for, without a look at the field.
        for (var column = 1; column <= GoldField.Columns; column++)
            game.Post("club_competition/dig", new { eventId = id, clubId = club, tuid = game.Player, row = 1, column });
        game.Wait(2.1);
        game.Post("club_race/qualification", new { eventId = (string)game.Get("club_race")["clubRace"]!["eventId"]! });
        // All three events have been joined by now, but no letter may come while the prizes can
        // still be fetched.
        Assert.Empty(Prizes());

        game.Wait(7);
        Assert.Contains(Prizes(), static prize => prize.ContainsKey(RaceTrack.Consolation));
        // That the game was told of its league's coins doesn't mean that it has heard of them.
        Assert.Null(ClubGame.ErrorOf(Reward(perks)));
        game.Wait(21);
        // Three more weeks have brought the next event of each kind. Each prize has come in
        // exactly one letter, so a later event doesn't send it again.
        foreach (var kind in new[] { RaceTrack.Consolation, "gem", "Coins", "WoodBox" }) Assert.Single(Prizes(), prize => prize.ContainsKey(kind));

        // The data of a letter is JSON written as a string, so it has to be parsed once more
        // before its title can be read.
        List<JsonObject> Prizes() => [.. game.Letters("cs_msg").Select(static letter => JsonNode.Parse((string)letter["data"]!)!.AsObject())
            .Where(static data => (string?)data["title"] == "Something from your club")];
    }

    [Fact]
    public void AHitBoatLiesStillUntilItIsRepairedAndAShieldStopsTheNextHit()
    {
        // The boats have no crews, so nobody else plays and only the calls below change the race.
        var (own, other) = (new Boat { Club = "own", Name = "", Crew = [] }, new Boat { Club = "other", Name = "", Crew = [] });
        var (race, time) = (new Race { Id = "", Fleet = [own, other] }, game.Now);
        Attack();
        Assert.True(own.IsDamaged);
        // While the boat is damaged, a travel game is turned into a repair. Three of them mend it,
        // and the fourth sails again.
        Assert.Equal([RaceGame.Repair, RaceGame.Repair, RaceGame.Repair, RaceGame.Travel], Enumerable.Range(0, 4).Select(_ => Play(own, RaceGame.Travel)));
        // Only the fourth game moved the boat, by the 12 points of three stars.
        Assert.Equal((false, 12 * RaceTrack.Scale), (own.IsDamaged, own.Way));
        time += TimeSpan.FromHours(5);
        Attack();
        // Five hours after the first hit the attack fails although the boat has no shield, and the
        // attacker's log tells of the failure.
        Assert.Equal((false, 2), (own.IsDamaged, other.Log[^1].Failure));
        time += TimeSpan.FromDays(1);
        own.Shields["nets"] = 1;
        Attack();
        // A day later an attack could hit again, so here it is the shield that stops it. It is
        // used up, and the boat's own log records the block.
        Assert.Equal((false, 0, RaceDeed.HasBlocked), (own.IsDamaged, own.Shields["nets"], own.Log[^1].Deed));

        void Attack()
        {
            for (var i = 0; i < 4; i++) Play(other, RaceGame.Attack);
        }

        RaceGame Play(Boat boat, RaceGame kind) => race.Play(boat, "", "", "", time, kind, 3, 0, "");
    }

    [Fact]
    public void ASeasonCountsEachGameOnce()
    {
        // Two weeks after a week B the season is running.
        game.Wait(14.1);
        var season = EventCalendar.Running("clubseason", game.Now)!.Id;
        var before = Score();
        // Both posts name the same level session, so the second adds nothing of the player's.
        // Members may score in the meantime, hence bounds instead of an exact sum.
        foreach (var _ in new[] { 1, 2 }) Assert.True((long)Post("one")["clubScore"]! >= before + 40);
        Assert.True(Score() < before + 80);
        Assert.Contains(game.Player, Post("two")["dailyContributors"]!.AsArray().Select(static one => (string)one!));
        // One game in between never arrived, but the player's own total has it.
        Post("four", 120 + 15);
        game.Wait(13.9);
        // The season is over, so this game is refused and is missing from the total below.
        Assert.Equal("ended", (string)Post("three")["error"]!);
        var places = game.Get($"club_seasonal_event/player/leaderboard?clubId={club}&eventId={season}")["playerRankings"]!.AsArray();
        // Sessions one, two and four bring 40 each, which makes 120, and the game that never
        // arrived adds 15.
        Assert.Equal(135, (int)places.Single(one => (string)one!["tuid"]! == game.Player)!["score"]!);
        Assert.InRange(places.Count, 10, 25);
        Assert.Equal(3, game.MembersOf(club).Count(HasStar));
        var seenByFriends = game.Get("friend_center/profiles?requestedProfileTuids=" + string.Join(',', places.Select(static one => one!["tuid"])))["profiles"]!.AsArray();
        // The same stars are looked up through the friends' profiles, which also tell the club,
        // and one of the three may be missing there.
        Assert.InRange(seenByFriends.Count(one => HasStar(one!.AsObject()) && (string)one["clubLeaguesPlayerData"]!["lastKnownClubId"]! == club), 2, 3);

        bool HasStar(JsonObject one) => (string?)one["clubSeasonalEventMvpPlayerData"]?["lastEventId"] == season;

        long Score() => (long)game.Get($"club_seasonal_event/club_status?clubId={club}&eventId={season}&dailyContributorStartTimeFromEpoch=0")["clubScore"]!;

        JsonObject Post(string levelSessionId, int clientTotalScore = 0) => game.Post("club_seasonal_event/post_score", new
        {
            tuid = game.Player, clubId = club, eventId = season, levelSessionId, score = 40, clientTotalScore,
                dailyContributorStartTimeFromEpoch = (game.Now - TimeSpan.FromHours(1)).ToUnixTimeMilliseconds(),
        });
    }

    [Fact]
    public void AProfileTellsOfTheLastWeekTheBestAndAll()
    {
        foreach (var tributes in new[] { 5, 3, 1 })
        {
            game.Post("clubs/perks", new { clubId = club, eventId = PerkWeek.At(game.Now).Id, tributeNum = tributes });
            // After the last post no time passes, so the third week is still running when the
            // profile is read.
            game.Wait(tributes == 1 ? 0 : 7);
        }
        // The week with 3 is the latest completed one. The lifetime sum of 5 + 3 + 1 = 9 already
        // includes the running week, and the best week is the first, with 5.
        Assert.Equal("{\"stats\":[{\"type\":3,\"mostRecentlyCompleted\":3,\"lifeTime\":9,\"singleEventHighScore\":5}]}", Stats(game.Player).ToJsonString());
        var keenest = People.All.MaxBy(static one => one.Pace)!;
        var before = Stats(keenest.Id)["stats"]!.AsArray();
        Assert.Equal(4, before.Count);
        game.Wait(60);
        // The statistics are paired by position, which relies on their order staying the same.
        // Each lifetime sum must have grown in the sixty days.
        Assert.All(Stats(keenest.Id)["stats"]!.AsArray().Zip(before), static pair => Assert.True((long)pair.First!["lifeTime"]! > (long)pair.Second!["lifeTime"]!));

        var miles = People.All.Take(60).SelectMany(one => Stats(one.Id)["stats"]!.AsArray()).Where(static one => (int)one!["type"]! == 1);
        // Invented people must not all have the same result: 60 of them need at least 15 different
        // numbers.
        Assert.InRange(miles.Select(static one => (int)one!["mostRecentlyCompleted"]!).Distinct().Count(), 15, 60);

        JsonObject Stats(string who) => game.Get("player_profile/event_stats?tuid=" + who);
    }

    private JsonObject Season(string week) => game.Get($"clubLeagues/seasonStatus?clubId={club}&eventGroupId={week}&getRankings=true");

    private JsonObject Reward(string week) => game.Get($"clubs/perks/event_rank_reward/v2?userId={game.Player}&eventGroupId={week}&maxAllowed=1000");

    /// <summary>
    /// An empty name fetches the current task, and the others change it by a post. All values go
    /// into the address, and the body stays empty.
    /// </summary>
    private JsonObject Quest(string what, string more = "")
    {
        var path = $"clubquest/v2{what}?playerId={game.Player}&clubId={club}{more}";
        return what == "" ? game.Get(path) : game.Post(path, new { });
    }

    private long Coins() => (long)game.Backend.Get($"player/v2?hashedUUID={game.HashedId}")[0]!["tokenBalance"]!;
}
