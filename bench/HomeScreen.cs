using Engine;
using Tests.Road;

namespace Bench;

/// <summary>The home screen on a day on which everything runs, and the table that it leads to, in the real program.</summary>
internal static class HomeScreen
{
    private const int NextLevel = 150;
    private const int Frames = 600;

    public static int Run()
    {
        var folder = Directory.CreateTempSubdirectory("lorvane-home").FullName;
        var clock = new Watch(2027, 2, 6);
        RoadPlayer.Reach(NextLevel, folder, 3, clock: clock);
        using (var player = new RoadPlayer(folder, 3, clock: clock))
        {
            player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
            player.ComeHome();
            Rest("home screen", player);
            player.ChooseLevel();
            player.HearGuideOut();
            player.BeginLevel();
            player.WaitForTable();
            Rest("table", player);
        }
        Directory.Delete(folder, true);
        return 0;
    }

    private static void Rest(string what, RoadPlayer player)
    {
        var (frame, most) = (0, 0);
        FrameReport.Of(what, player, () =>
        {
            most = Math.Max(most, Drawing.Frame.Batches.Length);
            return ++frame == Frames;
        });
        Console.WriteLine($"at most {most} draw calls, {GC.GetTotalMemory(true) / 1e6:n0} MB held");
    }
}
