using Engine;
using Tests.Road;

namespace Bench;

/// <summary>The clubs' race with its log open: what a frame costs while five boats lie on the water, and while all of them sail.</summary>
internal static class RaceSea
{
    private const int Frames = 600;

    public static int Run()
    {
        var folder = Directory.CreateTempSubdirectory("lorvane-race").FullName;
        using (var player = RaceDay.Begin(folder))
        {
            var view = SceneManager.FindComponents<ClubRaceTrackView>().Single();
            var clubs = Services.Of<IClubRaceDataService>().GetClubs();
            var track = Services.Of<IClubRaceDataService>().GetTrack()!;
            SceneManager.FindComponents<ClubRaceActivityPopupView>(true).Single().OnClickOpen();
            player.Step(120);
            var frame = 0;
            FrameReport.Of("at anchor", player, () => ++frame == Frames);
            foreach (var club in clubs)
                view.MoveBoatAsync(track, 0, track.totalDistance, club.clubId, club == clubs[0], Frames / 60f, null, null);
            frame = 0;
            FrameReport.Of("under sail", player, () => ++frame == Frames);
            Console.WriteLine($"{Drawing.Frame.Batches.Length} draw calls");
        }
        Directory.Delete(folder, true);
        return 0;
    }
}
