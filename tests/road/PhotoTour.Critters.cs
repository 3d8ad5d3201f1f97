/*
 * Taps things on three islands and photographs the answers, then sends a character marker over a
 * fourth island and photographs its flight. The local function Touch opens a player for its island
 * and disposes it before the next one opens, while one album collects the pictures of the whole
 * run.
 */
namespace Tests.Road;

/// <summary>What on the islands answers a tap.</summary>
public sealed partial class PhotoTour
{
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    public void Critters(int width, int height, string language)
    {
        using var album = OpenAlbum("critters", width, height, language);
        Touch(1, "things/whale");
        Touch(5, "things/cannon-1", "things/barrels-2", "things/barrels-2", "things/barrels-2");
        Touch(2, "things/jellyfish");

        using var walker = VisitIsland(album, 4);
        var marker = Locator.Inst.GetRequiredService<IPlayerMarkerController>();
        marker.ChangeMarkerType(PlayerMarkerType.Character, "Parrot");
        walker.StepUntil("the character comes", marker.IsCharacterLoaded);
        marker.MoveMarker(IslandController.CurrentController!.islandPanel!.GetLevelNode(50)!, false, false, true, false, false);
        for (var i = 0; i < 6; i++)
        {
            walker.Step(14);
            album.Photograph("the parrot flies");
        }

        void Touch(int island, params string[] things)
        {
            using var player = VisitIsland(album, island);
            foreach (var thing in things)
            {
                player.Click(thing);
                player.Step(10);
                // The slice drops the seven characters of "things/", so "things/whale" gives
                // "whale at once".
                album.Photograph($"{thing[7..]} at once");
                player.Step(12);
                album.Photograph($"{thing[7..]} then");
                // Fails if the tap has led away from the map 22 frames later.
                Assert.True(RoadPlayer.IsOnMap);
                player.Step(150);
            }
            player.AssertContent();
        }
    }
}
