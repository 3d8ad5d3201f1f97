using Engine;
using Tests.Road;

namespace Bench;

/// <summary>What a frame costs while 384 points fly to a find of the club's season within a second, from the player and from the club.</summary>
internal static class FlyingPoints
{
    private const int Points = 384, Level = 80;

    public static int Run()
    {
        var folder = Directory.CreateTempSubdirectory("lorvane-points").FullName;
        var clock = new Watch(2027, 1, 20);
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        using (var player = new RoadPlayer(folder, 3, clock: clock))
        {
            player.StepUntil("the map comes", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
            ClubMember.Join(player);
            player.Click("dig button/panel/button");
            player.StepUntil("the story is told and the screen is free", () =>
            {
                if ((player.Find("story/go on") ?? player.Find("Introduction/panel/window/close") ?? player.Find("reward/panel/exit") ?? player.Find("chest/panel/exit")) is { } next)
                    player.Click(next);
                return player.Find("bottom/play") != null && player.Find("Dig/panel/ui/top/close") != null;
            }, 120);
            player.Step(120);
            var visuals = SceneManager.FindComponents<ClubSeasonalEventScoringVisualsView>().Single();
            var find = SceneManager.FindComponents<ClubSeasonalEventNodeView>().First();
            FrameReport.Of("at rest", player, For(180));
            foreach (var _ in new[] { 1, 2 })
            {
                var landed = 0;
                visuals.InitScoringItems(Points, Points);
                visuals.AnimatePersonalScoringItems(find, Points, 1, () => landed++);
                visuals.AnimateClubMembersScoringItems(find, Points, 0, 1, 1, () => landed++);
                FrameReport.Of("points fly", player, For(120));
                Console.WriteLine($"{landed} of {2 * Points} have arrived");
            }
        }
        Directory.Delete(folder, true);
        return 0;

        static Func<bool> For(int frames) => () => --frames == 0;
    }
}
