using Tests.Road;

namespace Tests.Home;

/// <summary>The villagers beside the table, and the game that their singers play.</summary>
public sealed class VillagerTests : IDisposable
{
    private const int Level = 167;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-villagers").FullName;

    private static MiniMokuSingGame Singers => MiniMokuSingGame.Inst!;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void Who_finds_the_order_of_the_singers_hears_the_big_one()
    {
        using var player = RoadPlayer.AtLevel(Level, folder, 3);
        player.ChooseLevel();
        player.BeginLevel();
        player.StepUntil("this table's boomerang is explained", static () => BottomHudFtueUIController.IsShowing);
        player.StepUntil("he knows it", static () => !BottomHudFtueUIController.IsShowing);
        player.WaitForTable();
        string[] names = ["low", "middle", "high"];
        foreach (var (touches, sings) in new (int[], bool)[] { ([0, 1, 2, 1], false), ([0, 2, 1], true) })
        {
            Singers.count = 0;
            foreach (var singer in touches)
                player.Click(Camera.Main!.WorldToScreen(Singers.Transform.Find(names[singer])!.TransformPoint(new Vector3(0, 60, 0))), 1, names[singer]);
            Assert.Equal(sings, Singers.Kahuna!.StateOn().Is("sing"));
        }
        player.AssertContent();
    }
}
