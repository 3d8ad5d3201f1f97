using System.Text.Json.Nodes;

namespace Server;

/// <summary>Which rounds follow each other, and what their players are asked to do, from the game's own table.</summary>
internal sealed class RelayRules(string? tables)
{
    private readonly Lazy<JsonObject> table = new(() => ConfigurationFiles.ReadTable(tables, "friendCenterRelay_CfgDB"));

    public int Slots => (int)table.Value["FriendCenterRelayGeneralConfigs"]![0]!["numberOfChallengeSlots"]!;

    private JsonArray Rounds => table.Value["FriendCenterRelayStreakConfigs"]!.AsArray();

    /// <summary>The rounds repeat. In each the player begins, and then they take turns.</summary>
    public RelayRound Round(Relay relay, int number)
    {
        var kind = Rounds[(number - 1) % Rounds.Count]!;
        var round = new RelayRound { Kind = (string)kind["streakId"]!, Type = (string)kind["streakType"]!, Number = number, Reward = (string)kind["rewardId"]! };
        var first = People.Get(relay.Creator) == null ? relay.Creator : relay.Friend;
        var choice = table.Value["FriendCenterRelayTaskConfigs"]!.AsArray().Where(task => (string)task!["eligibleStreakId"]! == round.Kind)
            .OrderBy(task => Dice.Number((string)task!["taskId"]! + relay.Id, number)).ToList();
        for (var place = 0; place < (int)kind["numTasks"]!; place++)
        {
            var task = choice[place % choice.Count]!;
            round.Tasks.Add(new RelayTask
            {
                Kind = (string)task["taskId"]!, Type = (string)task["taskType"]!, Subtype = (string?)task["taskSubtype"] ?? "ANY", Goal = (int)task["targetProgress"]!,
                Player = place % 2 == 0 ? first : relay.OtherThan(first),
            });
        }
        return round;
    }

    /// <summary>What a finished round adds to the relay.</summary>
    public TimeSpan TimeFor(RelayRound round)
    {
        var kind = Rounds.First(kind => (string)kind!["streakId"]! == round.Kind)!;
        return TimeSpan.FromMinutes((int)kind["minutesRewardedToDuration"]! + round.Tasks.Sum(static task => task.Wins) * (int)kind["numMinsPerWin"]!);
    }
}
