/*
 * Photographs five levels with hazards before, at and after the deal, and then the use of a
 * booster. The local function Visit does one level with two players on the same folder: the first
 * brings the progress to the level and is disposed, the second starts from the map with that
 * progress. The language is set on the device before any player starts.
 */
namespace Tests.Road;

public sealed partial class PhotoTour
{
    /// <summary>The levels that introduce a hazard, what comes of waiting, and the booster against it.</summary>
    [WhenAskedTheory]
    [InlineData(1280, 720, "en")]
    [InlineData(2560, 1080, "de")]
    public void Hazards(int width, int height, string language)
    {
        using var album = new PhotoAlbum(Path.Combine(Album!, $"hazards {width}x{height} {language}"), width, height);
        Device.LanguageCode = language;
        Visit("trap", 31, []);
        Visit("sharks", 46, []);
        Visit("dynamite", 61, [10, 25, 30.3f, 30.7f, 32]);
        Visit("wave", 76, [2.3f, 2.6f, 2.9f, 3.4f]);
        Visit("ice", 91, []);

        void Visit(string name, int level, float[] moments)
        {
            // The block closes this player before the second one opens the same folder.
            using (var before = new RoadPlayer(folder, level, album.Window))
            {
                before.StepUntil("the game stands", static () => RoadPlayer.CanPlay || RoadPlayer.IsOnMap);
                Reach(level);
            }
            using var player = new RoadPlayer(folder, level, album.Window);
            player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
            // One of every booster goes into the store before the level is opened, so the slot
            // clicked later has something to use.
            foreach (var booster in Enum.GetNames<PowerUp.PowerUpType>())
                StoreInventory.Inst.ApplyBoosterDelta(booster, 1, "tour", false);
            player.Click(IslandController.CurrentController!.GetCurrentLevel()!);
            player.Step(90);
            album.Photograph($"before {name}");
            player.Click("play/button");
            player.StepUntil("the level is dealt", static () => RoadPlayer.CanPlay);
            player.UncoverAll();
            player.Step(60);
            album.Photograph(name);
            // Counts the frames since the cards were uncovered, beginning with the 60 just
            // stepped. Moments are seconds of 60 frames and must rise from at least 1: for 10 and
            // 25 the loop steps 600 - 60 = 540 and then 1500 - 600 = 900 frames.
            var frame = 60;
            foreach (var moment in moments)
            {
                player.Step((int)(moment * 60) - frame);
                frame = (int)(moment * 60);
                album.Photograph($"{name} after {moment} s");
            }
            // Waiting may have ended the game. Then there is no table to use a booster on, and the
            // visit ends here.
            if (!RoadPlayer.CanPlay)
                return;
            player.Click("third/slot/button");
            foreach (var frames in new[] { 30, 45, 15, 15, 60 })
            {
                player.Step(frames);
                album.Photograph($"{name} and its booster");
            }
            player.AssertContent();
        }
    }
}
