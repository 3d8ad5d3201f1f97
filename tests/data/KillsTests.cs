/*
 * Starts the killed program again and again on one folder per player, ends it at odd moments, and
 * checks each purse it finds against what the earlier runs reported. Play keeps the list of purses
 * that may be true, and Run turns the program's output into entries for it. After a last run that
 * ends by itself, the backend's store is opened directly and compared with the one purse left.
 */
using System.Globalization;
using Server;

namespace Tests.Data;

public sealed class KillsTests
{
    private const int Players = 4;

    /// <summary>Every start must find what the killed run had for good, and nothing that it never had.</summary>
    [Fact]
    public async Task Whoever_kills_the_program_loses_nothing_and_gains_nothing()
    {
        // The division rounds down: the default 8 gives 2 kills a player, KILLS=10 also 2, and
        // KILLS=3 none, which leaves only the run that settles.
        var kills = int.TryParse(Environment.GetEnvironmentVariable("KILLS"), out var wanted) ? wanted : Players * 2;
        var wrong = await Task.WhenAll(Enumerable.Range(0, Players).Select(player => Task.Run(() => Play(player, kills / Players))));
        Assert.Empty(wrong.SelectMany(static one => one));
    }

    private static List<string> Play(int seed, int kills)
    {
        var folder = Directory.CreateTempSubdirectory("lorvane-killed").FullName;
        try
        {
            var chance = new Random(seed);
            var wrong = new List<string>();
            List<(long Coins, int Wilds)> possible = [(2500, 0)];
            for (var run = 0; run <= kills; run++)
            {
                // The early ones die while the program starts.
                var report = Run(folder, run == kills ? null : chance.Next(4) == 0 ? -chance.Next(500, 4000) : chance.Next(0, 1500));
                // A run killed before its first word gives an empty report, which proves nothing
                // and leaves the list as it was.
                if (report is [var (_, found), ..] && !possible.Contains(found))
                    wrong.Add($"player {seed}, run {run}: {found} instead of {string.Join(" or ", possible)}");
                foreach (var (isKept, purse) in report)
                {
                    // After "has 2500 0" and "wants 2550 1" both purses are possible; a following
                    // "has 2550 1" leaves only that one.
                    if (isKept)
                        possible.Clear();
                    possible.Add(purse);
                }
            }
            using var backend = new Backend(new BackendOptions { DataFolder = Path.Combine(folder, "backend") });
            var atServer = backend.Transact(static store => (store.One<long>($"select sum(coins) from player"), store.One<long>($"select count(*) from player")));
            // Single holds because the settled run ends with "has".
            var expected = (possible.Single().Coins, 1L);
            if (atServer != expected)
                wrong.Add($"player {seed}: the server has {atServer} instead of {expected}");
            return wrong;
        }
        finally
        {
            TestFolder.Remove(folder);
        }
    }

    /// <summary>Kills so many milliseconds after the game has begun, or, below 0, after the program has started.</summary>
    private static List<(bool IsKept, (long Coins, int Wilds) Purse)> Run(string folder, int? death)
    {
        var report = new List<(bool, (long, int))>();
        foreach (var line in Victim.Run(folder, death, ["killed", folder, .. death == null ? new[] { "settle" } : []]))
            // The last word may have been cut.
            if (line.Split(' ') is [var what, var coins, var wilds])
                report.Add((what == "has", (long.Parse(coins, CultureInfo.InvariantCulture), int.Parse(wilds, CultureInfo.InvariantCulture))));
        return report;
    }
}
