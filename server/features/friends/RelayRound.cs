/*
 * Holds one round of a relay: its tasks in the order of play, who was paid and who has seen the
 * reward. The first task not done is the turn under way. Begin plans a turn of one of the other
 * people, and PlayUntil later works out from the time alone how far he is, so nothing has to run
 * in between. Relay stores all this as JSON without read-only properties, so new state needs a
 * public setter to last.
 */
using System.Text.Json.Nodes;

namespace Server;

internal sealed class RelayRound
{
    public string Id { get; set; } = Guid.NewGuid().ToString();
    public string Kind { get; set; } = "";
    public string Type { get; set; } = "";
    public int Number { get; set; }
    public string Reward { get; set; } = "";
    public List<RelayTask> Tasks { get; set; } = [];
    public bool IsCapped { get; set; }

    /// <summary>What each player got out of the reward.</summary>
    public Dictionary<string, List<RewardItem>> Paid { get; set; } = [];

    /// <summary>Who has seen it.</summary>
    public HashSet<string> Seen { get; set; } = [];

    /// <summary>
    /// Null when all tasks are done, but also for a round without tasks, which Relay.RewardFor
    /// rules out by the count.
    /// </summary>
    public RelayTask? Ongoing => Tasks.Find(static task => !task.IsDone);

    /// <summary>The next task is on. One of the other people decides now when he plays it.</summary>
    public void Begin(DateTimeOffset now, bool isFirst)
    {
        // A turn that has an end is left alone, so calling again doesn't plan it anew. Only the
        // first planned turn of a round can be the short one.
        if (Ongoing is { Ends: null } task && People.Get(task.Player) is { } person) task.Plan(person, now, isFirst && Tasks.TrueForAll(static one => one.Ends == null));
    }

    public JsonObject Describe(bool withTasks)
    {
        var players = Tasks.Select(static task => task.Player).Distinct().ToList();
        return new JsonObject
        {
            ["streakInstanceId"] = Id, ["streakId"] = Kind, ["streakType"] = Type, ["streakSequence"] = Number, ["loopStreakSequence"] = Number, ["rewardId"] = Reward,
            ["bonusTimeCapped"] = IsCapped,
            ["isRewarded"] = Marks(player => Paid.ContainsKey(player)), ["isRewardDisplayed"] = Marks(Seen.Contains),
            ["tasks"] = new JsonArray([.. withTasks ? Tasks.Select((task, place) => task.Describe(place)) : []]),
        };

        // The other people always count as marked, whatever Paid and Seen hold.
        JsonObject Marks(Func<string, bool> isMarked) => new(players.Select(player => KeyValuePair.Create(player, (JsonNode?)(People.Get(player) != null || isMarked(player)))));
    }
}

/// <summary>One player's turn.</summary>
internal sealed class RelayTask
{
    public string Id { get; set; } = Guid.NewGuid().ToString();
    public string Kind { get; set; } = "";
    public string Type { get; set; } = "";
    public string Subtype { get; set; } = "";
    public int Goal { get; set; }
    public string Player { get; set; } = "";
    public int Progress { get; set; }
    public int Wins { get; set; }

    /// <summary>One of the other people plays so many games from then till then.</summary>
    public DateTimeOffset? Starts { get; set; }
    public DateTimeOffset? Ends { get; set; }
    public int Games { get; set; }
    public int GamesWon { get; set; }

    public bool IsDone => Progress >= Goal;

    public void Plan(Person person, DateTimeOffset now, bool isFirst)
    {
        var turn = now.ToUnixTimeSeconds();
        var minutes = isFirst ? 1 : Dice.Between(5, 40, "turn", person.Number, turn);
        (Starts, Ends) = (now + TimeSpan.FromSeconds(isFirst ? 5 : 30), now + TimeSpan.FromMinutes(minutes));
        // To win 3 games he plays 4. For a task of neither named type, a roll of 0.5 gives 3 + 1
        // games, and the same roll for wins gives 1 + 1.
        Games = Type == "WIN_GAMES" ? Goal + 1 : Type == "PLAY_GAMES" ? Goal : 3 + (int)(3 * Dice.Roll("games", person.Number, turn));
        GamesWon = Type == "WIN_GAMES" ? Goal : Math.Min(Games, 1 + (int)(2 * Dice.Roll("wins", person.Number, turn)));
    }

    public bool PlayUntil(DateTimeOffset time)
    {
        // Needs a planned turn. Fractions are cut off, so the goal is met only with the last game:
        // with goal 3 and 4 games, halfway gives 2 played and progress 3 * 2 / 4 = 1.
        var played = time >= Ends ? Games : time <= Starts ? 0 : (int)(Games * (time - Starts!.Value) / (Ends!.Value - Starts.Value));
        var (progress, wins) = (Goal * played / Games, GamesWon * played / Games);
        // False tells Live that this turn gives no reason to save.
        if (progress == Progress && wins == Wins) return false;
        (Progress, Wins) = (progress, wins);
        return true;
    }

    public JsonObject Describe(int place) => new()
    {
        ["numPlayers"] = 1, ["taskInstanceId"] = Id, ["taskId"] = Kind, ["taskType"] = Type, ["taskSubtype"] = Subtype, ["goal"] = Goal, ["goalOrder"] = place,
        ["wins"] = Wins, ["playerId"] = Player, ["progress"] = Progress,
    };
}
