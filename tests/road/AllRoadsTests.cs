/*
 * Walks through the game at random to find screens that lead nowhere. Each way is a Wander of a
 * few Acts with pauses between, after which ComeHome must reach the map, the content must be sound
 * and the back button must never have paused the game. Count keeps what was done, and the end of
 * the test prints it with the slowest frames.
 */
using System.Globalization;
using Xunit.Abstractions;

namespace Tests.Road;

/// <summary>An impatient player takes every way between the screens in random order. The number of ways may be set from outside.</summary>
public sealed class AllRoadsTests(ITestOutputHelper output) : IDisposable
{
    private const int Ways = 12;

    private static readonly (int Width, int Height)[] Sizes = [(1280, 720), (960, 600), (960, 540), (2560, 1080), (3840, 2160), (1600, 1000)];

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-roads").FullName;
    private readonly Dictionary<string, int> taken = [];
    /// <summary>
    /// A fixed seed, so the same choices are drawn in each run and a failure can be walked again.
    /// </summary>
    private readonly Random random = new(11);

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void TheMapAlwaysComesBack()
    {
        // ROADS unset or not a number gives 12 ways.
        var ways = int.TryParse(Environment.GetEnvironmentVariable("ROADS"), out var wanted) ? wanted : Ways;
        using var player = new RoadPlayer(folder, 5);
        player.StepUntil("the first level opens by itself", static () => RoadPlayer.CanPlay);
        for (var way = 0; way < ways; way++)
        {
            Wander(player);
            player.ComeHome();
            player.AssertContent();
            Assert.Equal(0, RoadPlayer.BackButtonPauses);
        }
        output.WriteLine(string.Join('\n', taken.OrderBy(static way => way.Key).Select(static way => $"{way.Value,5} x {way.Key}")));
        foreach (var (doing, time) in player.SlowFrames.OrderByDescending(static slow => slow.Value).Take(12))
            output.WriteLine(string.Create(CultureInfo.InvariantCulture, $"a frame of {time:F0} ms after {doing}"));
    }

    /// <summary>Some steps of which none waits for the one before.</summary>
    private void Wander(RoadPlayer player)
    {
        // Two to eight steps, as the upper bound is left out.
        for (var steps = random.Next(2, 9); steps > 0; steps--)
        {
            Act(player);
            // Pauses of 1 to 9, 10 to 59 or 60 to 239 frames, each group equally likely, so clicks
            // also fall into windows still opening.
            player.Step(random.Next(3) switch { 0 => random.Next(1, 10), 1 => random.Next(10, 60), _ => random.Next(60, 240) });
        }
    }

    private void Act(RoadPlayer player)
    {
        // A case whose condition fails passes its number on. A 3 chooses a level on the map,
        // starts it in the window before a level, plays it once inside, and anywhere else presses
        // some button.
        switch (random.Next(12))
        {
            case 0:
                player.PressBack();
                break;
            case 1:
                var (width, height) = Sizes[random.Next(Sizes.Length)];
                player.Resize(width, height);
                break;
            case < 5 when RoadPlayer.IsOnMap:
                player.ChooseLevel();
                break;
            case < 7 when RoadPlayer.IsBeforeLevel && player.Find("play/button") is { } play:
                player.Click(play, random.Next(1, 3));
                break;
            case < 8 when RoadPlayer.CanPlay:
                player.PlayLevel();
                break;
            default:
                var buttons = player.Buttons().ToArray();
                if (buttons.Length == 0)
                    break;
                var button = buttons[random.Next(buttons.Length)];
                // One press in four is a double click.
                player.Click(button, random.Next(4) == 0 ? 2 : 1);
                break;
        }
        Count(player.Doing);
    }

    private void Count(string way) => taken[way] = taken.GetValueOrDefault(way) + 1;
}
