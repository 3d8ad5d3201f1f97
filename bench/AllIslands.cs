using Engine;
using Tests.Road;

namespace Bench;

/// <summary>Each island at rest, and the chart that shows them all while it moves.</summary>
internal static class AllIslands
{
    private const int Frames = 300;

    public static int Run()
    {
        var folder = Directory.CreateTempSubdirectory("lorvane-islands").FullName;
        var clock = new Watch(2027, 2, 6);
        RoadPlayer.Reach(Server.Islands.LastLevel, folder, 3, clock: clock);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            player.ComeHome();
            foreach (var island in IslandInfo.All.Where(static one => PlayfieldDataDB.IsNormalMapTrack(one.trackID)).ToArray())
            {
                Sail(player, island.trackID, island.islandID);
                Watch(island.Name, player, static _ => { });
            }
            player.OpenChart();
            var strip = IslandSelectorController.Inst!.GetComponentInChildren<ScrollView>()!;
            Watch("chart", player, frame => strip.HorizontalNormalizedPosition = frame / (float)Frames);
        }
        Directory.Delete(folder, true);
        return 0;
    }

    private static void Sail(RoadPlayer player, int track, int island)
    {
        if (IsThere())
            return;
        player.OpenChart();
        IslandSelectorController.Inst!.GetIslandSelectorItemByIslandInfo(IslandManager.Inst!.GetIslandInfo(track, island))!.OnClick();
        player.StepUntil("the island comes", () => RoadPlayer.IsOnMap && IsThere());
        player.ComeHome();

        bool IsThere() => IslandController.CurrentController is { } map && (map.trackID, map.islandID) == (track, island);
    }

    private static void Watch(string what, RoadPlayer player, Action<int> act)
    {
        var (frame, calls) = (0, 0);
        FrameReport.Of(what, player, () =>
        {
            act(++frame);
            calls = Math.Max(calls, Drawing.Frame.Batches.Length);
            return frame == Frames;
        });
        Console.WriteLine($"{"",12}at most {calls} draw calls");
    }
}
