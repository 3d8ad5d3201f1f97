using Engine;
using Tests.Road;

namespace Bench;

/// <summary>The event hub with more events than any day has: how long it takes to come, and what the row costs at rest and while it moves.</summary>
internal static class TenBoats
{
    private const int Boats = 10;
    private const int NextLevel = 150;
    private const int Frames = 600;

    public static int Run()
    {
        var folder = Directory.CreateTempSubdirectory("lorvane-boats").FullName;
        using (var player = RoadPlayer.AtLevel(NextLevel, folder, 3))
        {
            FlagInventory.Inst.SetBool("event_center_ftue", true, false);
            player.Click("event hub button/panel/button");
            FrameReport.Of("opening", player, static () => EventHubMainView.Inst?.IsShowing() == true);
            player.Step(120);
            var hub = EventHubMainView.Inst!;
            var row = hub.CenterSnapControl!.Scroller;
            // Before the water at the end.
            for (var boats = row.Content!.ChildCount - 2; boats < Boats; boats++)
            {
                hub.CreateCardBackSelectorCardView()!.InitView(hub);
                row.Content.Children.Last().SiblingIndex = 1;
            }
            player.Step(120);
            var frame = 0;
            FrameReport.Of("resting", player, () => ++frame == Frames);
            frame = 0;
            FrameReport.Of("moving", player, () =>
            {
                row.HorizontalNormalizedPosition = MathF.Abs(frame % 240 - 120) / 120f;
                return ++frame == Frames;
            });
            Console.WriteLine($"{Drawing.Frame.Batches.Length} draw calls");
        }
        Directory.Delete(folder, true);
        return 0;
    }
}
