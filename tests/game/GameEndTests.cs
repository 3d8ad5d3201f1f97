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
            Break<IPowerStreakProgressionController>();
            Break<IDozodUVezProgressionController>();
            Break<ICardAnalyticHelper>();
            table.Game.multiplierEventCfg = Broken<IMultiplierEventConfig>();
        }
        var coins = PlayerData.GetPlayerData().GetCoins();
        table.Game.PlayfieldCards().ClearDeck();

        // Two reasons to end it in one frame.
        table.Game.EndGame(null, false, false);
        table.Game.EndGame(null, false, true);
        table.StepUntil(() => !table.Game.IsGameEnding);

        Assert.True(Lorvane.savedData!.GetExistingLevelStatus(0, 1)!.completed);
        Assert.True(PlayerData.GetPlayerData().GetCoins() > coins);
        Assert.True(table.Game.ShouldCheckInput());
        Assert.True(DoesBackButtonWork());
    }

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

    public class Failing : DispatchProxy
    {
        protected override object? Invoke(MethodInfo? method, object?[]? arguments) => throw new InvalidOperationException($"{method!.Name} is broken");
    }
}
