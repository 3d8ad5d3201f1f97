namespace Tests.Road;

/// <summary>Friends, from the first invitation to the chest that two of them have run for.</summary>
public sealed class FriendRoadTests : IDisposable
{
    private const int FirstLevel = 20;
    private const string ToGifts = "signs/gifts", Helped = "helped(Clone)/take";

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-friends").FullName;
    private readonly Keeper.Watch clock = new();

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void AFriendSendsCoinsAndRunsARelay()
    {
        RoadPlayer.Reach(FirstLevel + 1, folder, 3, clock: clock);
        using (var player = Visit())
        {
            Runner.MakeFriends(player);
            player.Click(ToGifts);
            player.Click("take/ask");
            player.Step(60);
            Runner.Wait(clock, TimeSpan.FromHours(4));
            player.Click("signs/friends");
            player.Click(ToGifts);
            var coins = RoadPlayer.Coins;
            player.StepUntil("a friend has helped", () => player.Find(Helped) != null);
            player.Click(Helped);
            player.StepUntil("the coins are there", () => RoadPlayer.Coins > coins);
            Runner.BeginRelay(player);
            player.AssertContent();
        }
        // The friend has answered when the player comes back.
        clock.Ahead += TimeSpan.FromMinutes(2);
        using (var player = Visit())
        {
            player.Click("relay/sign");
            Runner.Run(player, () => Runner.Wait(clock, TimeSpan.FromMinutes(30)));
            player.Click(Runner.Chest);
            player.StepUntil("the chest can be put away", () => player.Find("chest/panel/exit") != null);
            player.Click("chest/panel/exit");
            player.StepUntil("the next round begins", () => Relay.GetStreakCount() == 2 && player.Find("Relay/panel/close") != null);
            player.Click("Relay/panel/close");
            player.Click("Friends/panel/close");
            player.StepUntil("the map comes back", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
            player.Step(60);
            Assert.Equal(0, RoadPlayer.BackButtonPauses);
            player.AssertContent();
        }
    }

    private static IFriendChallengeModel Relay => Services.Of<IFriendChallengeUIManager>().GetActiveChallenges()[0];

    private RoadPlayer Visit()
    {
        var player = new RoadPlayer(folder, 3, clock: clock);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        player.Step(60);
        player.Click(Runner.Door);
        return player;
    }
}
