/*
 * Plays a season's ranking and its prize through the running game, as a player would who leaves
 * and comes back. A test first brings the save in the folder behind the last island, then opens
 * short visits on it, and each visit goes on from what the one before has left. Time comes from
 * the shared clock, which the tests move between visits to the season's end. Points are put down
 * locally first and count as delivered once the local list is empty, so the tests wait for that
 * before they rely on the server's numbers.
 */
namespace Tests.Road;

/// <summary>The board of a season behind the last island, from its boat in the harbour to its prize.</summary>
public sealed class SeasonBoardRoadTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-season").FullName;

    /// <summary>Three days before a season ends.</summary>
    private readonly SetClock clock = new(new DateTimeOffset(2027, 1, 22, 20, 0, 0, TimeSpan.Zero));

    private static IEndOfWorldLeaderboardManager Boards => Services.Of<IEndOfWorldLeaderboardManager>();

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void NewLevelsBringAPlaceThatIsPaidOnce()
    {
        RoadPlayer.Reach(Server.Islands.LevelBehindAll, folder, 3, clock: clock);
        using (var player = Visit())
        {
            var board = Boards.GetRunningBoard()!;
            var (waiting, post) = (Services.Of<ILocalGenericLeaderboardDataManager>(), Services.Of<IAddScoreToGenericLeaderboard>());
            EndOfWorldSyncNamespace.Inst.ReportLevelPlayed(0, true, false, false);
            // Three scores of 4 go in under two names. The second "one" replaces the first, so the
            // row further down shows 4 + 4 = 8 and not 12.
            foreach (var game in (string[])["one", "two", "one"])
                waiting.AddScoreAndRemoveOldScores(game, board, 4);
            post.SendPlayerRequestWithLocalData(board, null);
            player.StepUntil("the server has taken the points", () => waiting.GetScores(board.LeaderboardId, board.EventId, 1).Count == 0);
            player.OpenHub();
            player.Click("Introduction/panel/window/content/ok");
            TurnToSeason(player);
            player.Click("content/board");
            player.StepUntil("the list comes", static () => EndOfWorldLeaderboardView.Inst?.NumOfItems() == 50);
            player.StepUntil("the player's own row shows", static () => EndOfWorldLeaderboardView.Inst!.ThisPlayerRankInfo!.GameObject.ActiveInHierarchy);
            Assert.Equal("8", EndOfWorldLeaderboardView.Inst!.ThisPlayerRankInfo!.scoreText!.Text);
            player.Click("Season Board/panel/window/close");
            player.Step(60);
            player.Click("Event Hub/panel/close");
            player.StepUntil("the hub's button tells the place", static () => SceneManager.FindComponents<EventHubHudButtonEventStatusGroupView>(true)
                .Any(static info => info.StateText!.Text.StartsWith('#')));
            // The season still has three days to run, so a place is shown but no prize may wait
            // yet.
            Assert.False(Boards.IsPrizeWaiting());
            // The window closes before these are sent.
            for (var game = 0; game < 7; game++)
                waiting.AddScoreAndRemoveOldScores($"late {game}", board, 1);
            player.AssertContent();
        }
        using (var player = Visit())
        {
            var (board, waiting) = (Boards.GetRunningBoard()!, Services.Of<ILocalGenericLeaderboardDataManager>());
            // The late points were put down just before the last visit closed. They have to
            // outlive it and go out here without a send from the test.
            player.StepUntil("the server has taken the rest", () => waiting.GetScores(board.LeaderboardId, board.EventId, 1).Count == 0);
            player.AssertContent();
        }
        clock.Now += TimeSpan.FromDays(3);
        using (var player = Visit())
        {
            player.StepUntil("the prize is known", static () => Boards.IsPrizeWaiting());
            player.OpenHub();
            TurnToSeason(player);
            // Taken before the press, as the payment is recognised by the coins rising above this
            // number.
            var coins = RoadPlayer.Coins;
            // Has to be set before the press, so that this claim is the one whose answer goes
            // missing. The prize must arrive all the same.
            RoadPlayer.LoseAnAnswer("claim_reward");
            player.Click("buttons/collect");
            player.StepUntil("the prize is paid", () => RoadPlayer.Coins > coins);
            // The close button shows that the hub is open. Without it, a missing collect button
            // could simply mean that there is no hub.
            player.StepUntil("the boat goes", () => player.Find("Event Hub/panel/close") != null && player.Find("buttons/collect") == null);
            player.AssertContent();
        }
        using (var player = Visit())
        {
            // The end date must lie ahead, or the season that is over could still satisfy the
            // wait.
            player.StepUntil("the new season counts", static () => Boards.HasEvent() && Boards.GetEndDate() > CurrentTime.NowUTC());
            player.AssertContent();
        }
    }

    [Fact]
    public void TheBestOpenTheirChest()
    {
        RoadPlayer.Reach(Server.Islands.LevelBehindAll, folder, 3, clock: clock);
        using (var player = Visit())
        {
            var (board, waiting) = (Boards.GetRunningBoard()!, Services.Of<ILocalGenericLeaderboardDataManager>());
            EndOfWorldSyncNamespace.Inst.ReportLevelPlayed(0, true, false, false);
            waiting.AddScoreAndRemoveOldScores("one", board, 4);
            Services.Of<IAddScoreToGenericLeaderboard>().SendPlayerRequestWithLocalData(board, null);
            // The update below reaches rows that exist, so the server must have taken the points
            // first. It has no condition and sets all rows to 9000, the player's among them.
            player.StepUntil("the server has taken the points", () => waiting.GetScores(board.LeaderboardId, board.EventId, 1).Count == 0);
            ((Server.BackendDoor)Halcyra.Networking.NetworkDoor.Handler).Backend.Transact(static store => store.Run($"update season_points set points = 9000"));
        }
        clock.Now += TimeSpan.FromDays(3);
        using (var player = Visit())
        {
            player.StepUntil("the prize is known", static () => Boards.IsPrizeWaiting());
            player.FindHub();
            player.Click("buttons/collect");
            player.Click("chest/panel/exit");
            player.StepUntil("the boat goes", () => player.Find("Event Hub/panel/close") != null && player.Find("buttons/collect") == null);
            player.AssertContent();
        }
    }

    private RoadPlayer Visit()
    {
        var player = new RoadPlayer(folder, 3, clock: clock);
        // Behind the last island the game may open in the night instead of on a map, so either
        // view ends the wait.
        player.StepUntil("a map comes", static () => RoadPlayer.IsOnMap || Services.Of<IEndOfWorldManager>().IsIslandViewStateShowing());
        return player;
    }

    private static void TurnToSeason(RoadPlayer player)
    {
        // Single throws unless there is exactly one season card. The frames after it let the
        // turning come to rest before the next click.
        SceneManager.FindComponents<EndOfWorldLeaderboardCardView>().Single().CenterOnCard();
        player.Step(90);
    }
}
