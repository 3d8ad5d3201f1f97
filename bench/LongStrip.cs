using Engine;
using Jorn.V1_1;
using Tests.Road;

namespace Bench;

/// <summary>What the way behind the last island costs: to build its hundred pieces at once, and to scroll along them.</summary>
internal static class LongStrip
{
    private const int Frames = 900;
    private const float Speed = 3000;

    public static int Run()
    {
        var folder = Directory.CreateTempSubdirectory("lorvane-strip").FullName;
        RoadPlayer.Reach(Server.Islands.LevelBehindAll, folder, 3);
        using (var player = new RoadPlayer(folder, 3))
        {
            player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
            player.Step(240);
            EndOfWorldManager.Liveops_ShowEndOfWorld();
            FrameReport.Of("opening", player, static () => Sole<EndOfWorldMainView>.Inst is { IsShowFlowFinished: true });
            var (content, frame) = (Sole<EndOfWorldMainView>.Inst!.scrollingListView!.scrollingContentLocator!, 0);
            FrameReport.Of("scrolling", player, () =>
            {
                content.AnchoredPosition -= new Vector2(Speed / 60, 0);
                return ++frame == Frames;
            });
            Console.WriteLine($"{Drawing.Frame.Batches.Length} draw calls");
        }
        Directory.Delete(folder, true);
        return 0;
    }
}
