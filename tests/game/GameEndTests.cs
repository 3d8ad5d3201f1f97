/*
 * Checks that a finished game gets back to the map, and that the guide's figure can be moved
 * before the results and back again. The first test empties the board, ends the game twice in one
 * frame and steps until the ending is over, once with working services and once with some that
 * throw. Broken makes such a service from an interface through Failing, and Break puts it into the
 * container in place of the real one.
 */
using System.Reflection;

namespace Tests.Game;

/// <summary>From the last card to the map.</summary>
public class GameEndTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheEndIsReachedWhateverFails(bool doReportsFail)
    {
        using var table = new DealtTable();
        table.Deal(DealtTable.Level(1));
        if (doReportsFail)
        {
            // Broken only after the deal, so that dealing still works and the failures meet the
            // end of the game.
            Break<IPowerStreakProgressionController>();
            Break<IDozodUVezProgressionController>();
            Break<ICardAnalyticHelper>();
            // The game holds this one in a field of its own, so it is set there and not through
            // the container.
            table.Game.multiplierEventCfg = Broken<IMultiplierEventConfig>();
        }
        var coins = PlayerData.GetPlayerData().GetCoins();
        var mode = Services.Of<ICurrentLevelOverrideConfiguration>();
        // Set to a special mode so that the last assertion can show that the ending clears it.
        mode.GameModeKey = GameModeKeys.EndOfWorld;
        table.Game.PlayfieldCards().ClearDeck();

        // Two reasons to end it in one frame.
        table.Game.EndGame(null, false, false);
        table.Game.EndGame(null, false, true);
        table.StepUntil(() => !table.Game.IsGameEnding);

        Assert.True(Lorvane.savedData!.GetExistingLevelStatus(0, 1)!.completed);
        Assert.True(PlayerData.GetPlayerData().GetCoins() > coins);
        Assert.True(table.Game.ShouldCheckInput());
        Assert.True(DoesBackButtonWork());
        // The next level of the map is an ordinary game again.
        Assert.Equal("", mode.GameModeKey);
    }

    [Fact]
    public void TheGuideComesBeforeTheResultsAndGoesBackToHisPlace()
    {
        using var table = new DealtTable();
        var camera = new GameObject("Camera") { Tag = "MainCamera" }.AddComponent<Camera>();
        camera.Transform.Position = new Vector3(1, 2, -10);
        table.Step();
        var guide = new GameObject("Guide").AddComponent<Rig>();
        guide.mRoot = new GameObject("Figure").Transform;
        guide.mRoot.SetParent(guide.Transform, false);
        // With the guide at the origin the figure is (2, -2, 15) away from the camera, about 15.3.
        // In front of the results it should be at 0.35 of that, about 5.3.
        guide.mRoot.LocalPosition = new Vector3(3, 0, 5);
        table.Game.mokuGuy = guide;
        var place = guide.mRoot.Position;

        // The second round starts from what the first has left, so a parent, place or scale that
        // was not restored shows up.
        for (var times = 0; times < 2; times++)
        {
            table.Game.SetMokuInFrontOfResult(true);
            var distance = (guide.mRoot.Position - camera.Transform.Position).magnitude;
            Assert.Equal(0.35f, distance / (place - camera.Transform.Position).magnitude, 2);
            table.Game.SetMokuInFrontOfResult(false);
            // The cast to int cuts off the fraction: a deviation of 0.0004 gives 0 and passes, one
            // of 0.001 or more fails.
            Assert.Equal((guide.Transform, 0, 1), (guide.mRoot.Parent, (int)((guide.mRoot.Position - place).magnitude * 1000), guide.mRoot.LocalScale.x));
        }
    }

    /// <summary>
    /// Registers a handler of its own and sends the event. The flag is read right after sending, so
    /// the handler has to run within that call.
    /// </summary>
    private static bool DoesBackButtonWork()
    {
        var isPressed = false;
        Locator.Inst.GetRequiredService<IHardwareEventUtils>().RegisterBackButtonEvent("Test", () => isPressed = true);
        Locator.Inst.GetRequiredService<VexoApplication>().SendHardwareBackEvent();
        return isPressed;
    }

    private static void Break<T>() where T : class =>
        Locator.Inst.GetRequiredService<IServiceContainer>().AddService(Broken<T>());

    private static T Broken<T>() where T : class => DispatchProxy.Create<T, Failing>();

    /// <summary>
    /// DispatchProxy.Create derives a class from this one at run time, so it can't be sealed and
    /// needs a parameterless constructor.
    /// </summary>
    public class Failing : DispatchProxy
    {
        protected override object? Invoke(MethodInfo? method, object?[]? arguments) => throw new InvalidOperationException($"{method!.Name} is broken");
    }
}
