using System.Diagnostics;
using System.Globalization;
using Desktop;
using Engine;
using Tests.Road;

namespace Bench;

/// <summary>
/// Goes from screen to screen in a real window, at the pace of a player, and tells how long each way took and what its slowest frame cost.
/// What the second time takes less than the first is loading and building.
/// </summary>
internal sealed class RoadWatch : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-road").FullName;
    private readonly PacedWindow window = new();
    private readonly RoadPlayer player;

    private RoadWatch()
    {
        player = new RoadPlayer(folder, 3, window);
        window.Doing = () => player.Doing;
    }

    public static int Run()
    {
        using var watch = new RoadWatch();
        watch.Walk();
        return 0;
    }

    public void Dispose()
    {
        player.Dispose();
        window.Close();
        Directory.Delete(folder, true);
    }

    private void Walk()
    {
        Time("start to first picture", () => player.Step(2));
        Time("picture to first card", () => player.StepUntil("the first level can be played", static () => RoadPlayer.CanPlay));
        // Nobody plays before he has read what the guide says.
        player.Step(180);
        for (var round = 1; round <= 2; round++)
        {
            Time("playing a level", player.PlayLevel);
            Time("results", () => player.StepUntil("the results offer a way on", () => player.Find("window/close") != null));
            Time("results to map", () => ClickUntil("window/close", static () => RoadPlayer.IsOnMap));
            player.Step(120);
            Visit("UI_FreeCoinsButton/panel/button", "free coins/panel/window/close");
            Visit("Home Top/Coins/panel/menu", "Game Menu/panel/window/close");
            Time("map to pre-game", () =>
            {
                player.ChooseLevel();
                player.StepUntil("the level can be started", () => RoadPlayer.IsGuideSpeaking || player.Find("play/button") != null);
            });
            player.HearGuideOut();
            player.Step(60);
            Time("pre-game to first card", player.BeginLevel);
        }
    }

    private void Visit(string button, string close)
    {
        Time(button.Split('/')[^1] == "menu" ? "menu" : "free coins", () => ClickUntil(button, () => player.Find(close) != null));
        player.Click(close);
        player.Step(60);
    }

    private void ClickUntil(string button, Func<bool> hasCome)
    {
        player.Click(button);
        player.StepUntil($"\"{button}\" has led on", hasCome);
    }

    private void Time(string way, Action go)
    {
        window.Slowest = default;
        var start = Stopwatch.GetTimestamp();
        go();
        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{way,-24}{seconds,8:F2} s   slowest frame {window.Slowest.TotalMilliseconds,6:F1} ms after {window.AfterWhat}"));
    }

    /// <summary>Hears a script, but draws and waits as the real one does.</summary>
    private sealed class PacedWindow : HeadlessWindow
    {
        private readonly RaylibWindow real = new("Road", 1280, 720);

        public TimeSpan Slowest { get; set; }

        public override bool IsLive => true;

        public string AfterWhat { get; private set; } = "";

        public Func<string> Doing { get; set; } = static () => "the start";

        public override void ReadInput(InputFrame input)
        {
            real.NextFrame();
            base.ReadInput(input);
        }

        public override void Show(DrawnFrame frame)
        {
            real.Show(frame);
            if (real.Cost.Work > Slowest)
                (Slowest, AfterWhat) = (real.Cost.Work, Doing());
        }

        public void Close() => real.Dispose();
    }
}
