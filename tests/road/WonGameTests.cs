using System.Globalization;
using Tests.Data;
using Xunit.Abstractions;

namespace Tests.Road;

/// <summary>What a game has brought is the player's before the show tells of it.</summary>
public sealed class WonGameTests(ITestOutputHelper output) : IDisposable
{
    private const int Players = 2;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-winner").FullName;
    private readonly Watch clock = new(2027, 1, 7);

    public void Dispose() => TestFolder.Remove(folder);

    /// <summary>The power fails right after the last card of a game. Another world, in which it didn't, tells what there must be.</summary>
    [Theory]
    [InlineData(56)]
    [InlineData(Server.Islands.LevelBehindAll)]
    public void Whoever_loses_the_program_after_the_last_card_has_won_all_the_same(int level)
    {
        RoadPlayer.Reach(level, folder, 3, clock: clock);
        string? left = null;
        string[] wanted;
        using (var player = RoadPlayer.Return(folder, clock))
        {
            player.ChooseLevel();
            player.HearGuideOut();
            player.BeginLevel();
            RoadPlayer.CopyAtLastCard(copy => left = copy);
            player.WinLevel();
            player.StepUntil("the results stand", static () => Lorvane.Inst!.showResults);
            Assert.NotNull(left);
            wanted = Winnings();
        }
        try
        {
            using var player = RoadPlayer.Return(left, clock);
            player.StepUntil("the backend has all", static () => SessionHost.IsSettled);
            Assert.Equal(wanted, Winnings());
            player.AssertContent();
        }
        finally
        {
            TestFolder.Remove(left);
        }
    }

    /// <summary>With KILLS, as often as it says.</summary>
    [Fact]
    public void Whoever_kills_the_program_after_a_win_finds_every_coin()
    {
        var kills = int.TryParse(Environment.GetEnvironmentVariable("KILLS"), out var wanted) ? wanted : Players;
        RoadPlayer.Reach(56, folder, 3, clock: clock);
        var said = Enumerable.Range(0, Players).AsParallel().WithDegreeOfParallelism(Players).SelectMany(player => Play(player, kills / Players)).ToArray();
        foreach (var line in said)
            output.WriteLine(line);
        Assert.DoesNotContain(said, static line => line.Contains("wrong", StringComparison.Ordinal));
    }

    private static string[] Winnings() =>
    [
        $"{RoadPlayer.Coins} coins", $"{StoreInventory.Inst.wildCount.Data} wild cards", $"level {Lorvane.Inst!.GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID)}",
        $"level {EndOfWorldSyncNamespace.Inst.CurrentSeasonProgressingLevelIndex} of the endless way", $"{StarBonusStatsSyncData.Inst.GoldStarCount} stars for the chest",
        $"{Lorvane.savedData!.GetExistingLevelStatus(PlayfieldDataDB.MAIN_TRACK_ID, 56)?.starCount} stars on the level",
        .. GoalSyncNamespace.Inst.Goals.Where(static quest => quest.Current > 0).Select(static quest => $"{quest.Current} of {quest.Id}").Order(),
    ];

    private List<string> Play(int seed, int kills)
    {
        var (own, said, known) = (TestFolder.Copy(folder), new List<string>(), new List<string>());
        try
        {
            for (var run = 0; run <= kills; run++)
            {
                string[] arguments = ["won", own, clock.Ahead.ToString(null, CultureInfo.InvariantCulture), $"{seed * 1000 + run}", .. run == kills ? new[] { "last" } : []];
                var lines = Victim.Run(own, null, arguments);
                said.AddRange(lines.Select(line => $"player {seed}, run {run}: {line}"));
                var found = lines.FirstOrDefault(static line => line.StartsWith("has", StringComparison.Ordinal));
                // What was only about to be won may be lost, but not half of it.
                if (known.Count > 0 && (known[^1].StartsWith("has", StringComparison.Ordinal) ? known[^1] != found : WinsIn(found) == WinsIn(known[^1]) && found![4..] != known[^1][5..]))
                    said.Add($"player {seed}, run {run}: wrong, it was \"{known[^1]}\"");
                known = lines;
            }
            return said;
        }
        finally
        {
            TestFolder.Remove(own);
        }
    }

    private static string? WinsIn(string? line) => line?.Split(' ')[1];
}
