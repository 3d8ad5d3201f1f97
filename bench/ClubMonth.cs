using Tests;

namespace Bench;

/// <summary>
/// How long the backend works for the first question about a club after a month away, in which everything that clubs do has happened. What else the
/// machine does meanwhile doesn't count.
/// </summary>
internal static class ClubMonth
{
    private const int Months = 8, Days = 30;

    public static int Run()
    {
        using var game = new ClubGame();
        game.Join(ClubGame.OpenClub);
        var times = Enumerable.Range(0, Months).Select(_ =>
        {
            game.Wait(Days);
            var start = Environment.CpuUsage.TotalTime;
            game.MyClub();
            return (Environment.CpuUsage.TotalTime - start).TotalMilliseconds;
        }).ToList();
        Console.WriteLine($"the club after {Days} days away: the first time {times[0]:F0} ms, later {times.Min():F0} to {times.Skip(1).Max():F0} ms");
        return 0;
    }
}
