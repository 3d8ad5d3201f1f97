/*
 * Tests the animals that cross the table, in a played game with a folder of its own for each case.
 * Send makes the spawner release one animal and returns it. The first is touched and must pay and
 * flee, while the second is left alone and must go by itself.
 */
using Tests.Road;

namespace Tests.Home;

public sealed class CritterTests : IDisposable
{
    private const int Coins = 10;
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-critters").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    [Theory]
    [InlineData(20, typeof(PufferFishSpawner), typeof(PufferFish), 150)]
    [InlineData(185, typeof(FloatingPenguinSpawner), typeof(FloatingPenguin), 240)]
    public void An_animal_pays_one_tap_and_goes_by_itself_without_one(int level, Type spawner, Type animal, int framesUntilSeen)
    {
        using var player = RoadPlayer.AtLevel(level, folder, 3, new HeadlessWindow(1280, 720));
        player.ChooseLevel();
        player.HearGuideOut();
        player.BeginLevel();
        player.WaitForTable();
        // The animals are sent only once the level's time runs and the game is not paused.
        player.StepUntil("time runs", static () => Lorvane.Inst is { currentResultsTime: > 0, IsGamePaused: false }, 5);

        var first = Send();
        player.Step(framesUntilSeen);
        // Read just before the touch, so that only the animal's 10 coins make the difference.
        var coins = RoadPlayer.Coins;
        player.Touch(first, 3, "the animal");
        Assert.Equal(coins + Coins, RoadPlayer.Coins);
        player.StepUntil("it has fled", () => !first.Exists(), 3);

        var second = Send();
        player.StepUntil("it has passed", () => !second.Exists(), 20);
        player.AssertContent();

        Component Send()
        {
            var source = SceneManager.FindComponents<Component>().Single(spawner.IsInstanceOfType);
            // The spawner's type comes from the test row, so its method is called by name. The
            // step after it lets the animal appear before it is looked up.
            spawner.GetMethod("Spawn")!.Invoke(source, null);
            player.Step(1);
            return SceneManager.FindComponents<Component>().Single(animal.IsInstanceOfType);
        }
    }
}
