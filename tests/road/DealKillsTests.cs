using Tests.Data;
using Xunit.Abstractions;

namespace Tests.Road;

/// <summary>Whatever is paid for or fetched while the line is bad and the program is killed is there after the next start, once.</summary>
public sealed class DealKillsTests(ITestOutputHelper output) : IDisposable
{
    private const int Players = 4;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-customer").FullName;
    private readonly Watch clock = new(2027, 1, 7);

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void Whoever_kills_the_program_over_a_payment_has_paid_once_and_has_all()
    {
        var kills = int.TryParse(Environment.GetEnvironmentVariable("KILLS"), out var wanted) ? wanted : Players;
        Prepare();
        var said = Enumerable.Range(0, Players).AsParallel().WithDegreeOfParallelism(Players).SelectMany(player => Play(player, kills / Players)).ToArray();
        foreach (var line in said)
            output.WriteLine(line);
        Assert.DoesNotContain(said, static line => line.Contains(KilledCustomer.Wrong));
    }

    /// <summary>He keeps animals, is in a club, knows the harbour and has bought his first coins.</summary>
    private void Prepare()
    {
        RoadPlayer.Reach(60, folder, 3, clock: clock);
        File.WriteAllText(Path.Combine(folder, "store.json"), """{"purse":100000,"filledUntil":"2027-01-07"}""");
        using var player = RoadPlayer.Return(folder, clock);
        ClubMember.Join(player);
        Keeper.Settle(player, 1);
        player.ComeHome();
        player.FindHub();
        player.ComeHome();
        ShopV3ConfigDB.Inst.GetShopItemForProduct("coins1")!.Purchase(null);
        player.Click("StoreSheet/panel/window/content/buy");
        player.ComeHome();
        // The letters that his level brings.
        ((Server.BackendDoor)Halcyra.Networking.NetworkDoor.Handler).Backend.Transact(static store => store.Run($"delete from inbox"));
        player.StepUntil("all of it is kept", static () => SessionHost.IsSettled);
    }

    private List<string> Play(int seed, int kills)
    {
        var (own, chance, said) = (TestFolder.Copy(folder), new Random(seed), new List<string>());
        try
        {
            for (var run = 0; run <= kills; run++)
            {
                // Some die while the program starts, and some only after several deals.
                int? death = run == kills ? null : chance.Next(6) switch { 0 => -chance.Next(500, 10_000), 1 => chance.Next(5000, 20_000), _ => chance.Next(0, 3000) };
                string[] arguments = ["robbed", own, $"{clock.Ahead}", $"{seed * 1000 + run}", .. death == null ? new[] { "last" } : []];
                said.AddRange(Victim.Run(own, death, arguments).Select(line => $"player {seed}, run {run}: {line}"));
            }
            return said;
        }
        finally
        {
            TestFolder.Remove(own);
        }
    }
}
