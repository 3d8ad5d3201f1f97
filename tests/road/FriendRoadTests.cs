namespace Tests.Road;

/// <summary>Friends, from the first invitation to the chest that two of them have run for.</summary>
public sealed class FriendRoadTests : IDisposable
{
    private const int FirstLevel = 20;
    private const string Door = "friends button/panel/button", Accept = "plank/asks/yes", ToInvites = "signs/invites", ToGifts = "signs/gifts", ToRelays = "relay/sign";

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-friends").FullName;
    private readonly Keeper.Watch clock = new();

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void AFriendSendsCoinsAndRunsARelay()
    {
        RoadPlayer.Reach(FirstLevel + 1, folder, 3, clock: clock);
        using (var player = Visit())
        {
            player.Click(Door);
            player.Click(ToInvites);
            player.Click(Accept);
            player.StepUntil("the other one is left", () => Friends == 1 && player.Find(Accept) != null);
            player.Click(Accept);
            player.StepUntil("both are friends", static () => Friends == 2);

            player.Click(ToGifts);
            player.Click("take/ask");
            player.Step(60);
            Wait(TimeSpan.FromHours(4));
            player.Click("signs/friends");
            player.Click(ToGifts);
            var coins = RoadPlayer.Coins;
            player.StepUntil("a friend has helped", () => player.Find("helped(Clone)/take") != null);
            player.Click("helped(Clone)/take");
            player.StepUntil("the coins are there", () => RoadPlayer.Coins > coins);

            player.Click(ToRelays);
            player.StepUntil("relays are explained", () => player.Find("Introduction/panel/window/content/ok") != null);
            player.Click("Introduction/panel/window/content/ok");
            player.Click("free/go");
            player.Click("rows/runner(Clone)");
            player.Click("Runners/panel/window/content/go");
            player.Step(60);
            player.AssertContent();
        }
        // The friend has answered when the player comes back.
        clock.Ahead += TimeSpan.FromMinutes(2);
        using (var player = Visit())
        {
            player.Click(Door);
            player.Click(ToRelays);
            for (var turns = 0; player.Find("chest/open") == null; turns++)
            {
                Assert.True(turns < 30, $"The relay doesn't end: {player.Describe()}");
                player.Step(60);
                if (player.Find("stage/play") is { } turn)
                    Play(player, turn);
                else if ((player.Find("relay/go") ?? player.Find("relay/watch")) is { } relay)
                    player.Click(relay);
                else
                    Wait(TimeSpan.FromMinutes(30));
            }
            player.Click("chest/open");
            player.Step(120);
            player.AssertContent();
        }
    }

    private static int Friends => Services.Of<IFriendshipTracker>().GetConfirmedFriends().Count;

    private static void Play(RoadPlayer player, Jorn.V1_1.BetterButton turn)
    {
        player.Click(turn);
        player.BeginLevel();
        player.WinLevel();
        player.Click("window/close");
        player.StepUntil("the relay comes back", () => player.Find("Relay/panel/close") != null);
        player.Step(60);
    }

    private RoadPlayer Visit()
    {
        var player = new RoadPlayer(folder, 3, clock: clock);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        player.Step(60);
        return player;
    }

    private void Wait(TimeSpan time)
    {
        clock.Ahead += time;
        CurrentTime.Inst.SetServerTime(clock.GetUtcNow().ToUnixTimeMilliseconds() / 1000.0);
    }
}
