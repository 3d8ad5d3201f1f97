using System.Text.Json.Nodes;

namespace Tests.Road;

/// <summary>Whoever closes the window between the last card and the results has what the game has brought.</summary>
public sealed class ClosedShowTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-show").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void Streak_mania_keeps_its_points()
    {
        var clock = new Watch(2027, 1, 8);
        RoadPlayer.Reach(60, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        player.Click("streak mania button/panel/button");
        player.Click("window/content/ok");
        player.Click("Streak Mania/panel/play");
        player.WaitForTable();
        while (Services.Of<IDadideZevuzInGameScoreHudController>().GetFinalScore() == 0)
            player.PlayCard();
        var score = Services.Of<IDadideZevuzInGameScoreHudController>().GetFinalScore();
        player.PressBack();
        player.Click("panel/window/content/cancel");
        CloseInShow(player);
        Assert.Equal(score, DadideZevuzSyncData.Inst.GetCurrentPoints());
    }

    [Fact]
    public void A_relay_keeps_its_turn()
    {
        var clock = new Watch(2026, 12, 28);
        RoadPlayer.Reach(121, folder, 3, clock: clock);
        using (var player = Visit())
        {
            Runner.MakeFriends(player);
            Runner.BeginRelay(player);
        }
        clock.Ahead += TimeSpan.FromMinutes(2);
        using (var player = Visit())
        {
            player.Click("relay/sign");
            player.Click(Runner.ComeToTurn(player, () => clock.Pass(TimeSpan.FromMinutes(30))));
            player.BeginLevel();
            player.WaitForTable();
            while (!Lorvane.Inst!.IsGameEnding)
            {
                if (RoadPlayer.CanPlay && !Lorvane.Inst.IsCardInMotion())
                {
                    RoadPlayer.LetOnlyOneFit(0);
                    player.PlayCard();
                }
                player.Step();
            }
            CloseInShow(player);
            player.Step(600);
            var relay = ((Server.BackendDoor)Halcyra.Networking.NetworkDoor.Handler).Backend.Transact(static store => store.One<string>($"select record from relay"));
            Assert.NotEqual(0, (int)JsonNode.Parse(relay!)!["Current"]!["Tasks"]![0]!["Progress"]!);
        }

        RoadPlayer Visit()
        {
            var player = RoadPlayer.Return(folder, clock);
            player.Step(60);
            player.Click(Runner.Door);
            return player;
        }
    }

    private static void CloseInShow(RoadPlayer player)
    {
        player.StepUntil("the game is counted", static () => Lorvane.Inst is { IsGameEnding: true, IsCounting: false });
        player.Step(30);
        player.CloseWindow();
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
    }
}
