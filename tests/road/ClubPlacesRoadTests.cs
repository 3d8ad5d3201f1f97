/*
 * Checks the rankings, leagues and prizes of clubs in the running game, mostly by cutting the line
 * for a while and seeing that the game asks again by itself. Every test starts with Reach, which
 * prepares the folder, then Return, which opens the game on it, and then joins a club;
 * BecomeMember does all three. The folder and the clock are shared by all games of one test, so a
 * later game finds what an earlier one left. RoadPlayer.OnTheWay decides which requests fail, and
 * setting it to null brings the line back.
 */
using Halcyra.Networking;
using Server;

namespace Tests.Road;

/// <summary>The places of all clubs, of which only some come at a time.</summary>
public sealed class ClubPlacesRoadTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-places").FullName;
    /// <summary>
    /// A Thursday. Each game gets this same object, so moving it ahead moves the time for whichever
    /// game comes next.
    /// </summary>
    private readonly Watch clock = new(2027, 1, 7);

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void Whoever_scrolls_on_sees_every_place_once()
    {
        RoadPlayer.Reach(40, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        ClubMember.Join(player);
        ClubhouseUIV2Controller.ShowTopClubs();
        player.StepUntil("the clubhouse shows", static () => ClubhouseUIV2Controller.Inst is { IsShowing: true });
        var house = ClubhouseUIV2Controller.Inst!;

        ScrollToEnd(player, house.topClubDelegate!, static list => list.Count - 1);
        // Rows count from 0 and places from 1: with 50 clubs, row 49 must say "50".
        Assert.Equal(People.Clubs.ToString(), PlaceIn(house.topClubDelegate!, People.Clubs - 1));

        var near = house.aroundMeDelegate!;
        // The line is cut before the tab is opened, so this list starts with nothing and has to
        // fill without another tap.
        RoadPlayer.OnTheWay = static _ => Trouble.NoConnection;
        house.tabButtons[2].IsOn = true;
        player.StepUntil("nothing is known", () => near.noneGo!.ActiveInHierarchy);
        RoadPlayer.OnTheWay = null;
        player.StepUntil("the player's club is in view", () => near.scrollRect!.Content!.GetComponentsInChildren<ClubEntryV2UI>(false)
            .Any(static row => row.curClub?.clubId == ClubsCachedDataCenter.Inst.MyClubId));
        // This list starts around his own club and grows both ways, so it is followed down to its
        // end and then up.
        ScrollToEnd(player, near, static list => list.Count - 1);
        ScrollToEnd(player, near, static _ => 0);
        // The count shows that no place came twice or was left out, and the first row that the top
        // was reached.
        Assert.Equal((People.Clubs, "1"), (near.NumOfItems(), PlaceIn(near, 0)));
    }

    /// <summary>After some minutes in the village nobody knows how his club does now, until the backend has told it again.</summary>
    [Fact]
    public void Who_has_stood_in_the_village_for_long_sees_his_league_too()
    {
        using var player = BecomeMember();
        // Null empties what the game remembers of his club, which spares the test the minutes of
        // waiting.
        ClubsCachedDataCenter.Inst.AddOrUpdateCurrentClubPerkInfo(null);
        ClubLeagueRankingsView.Open();
        AwaitLeague(player);
        player.AssertContent();
    }

    [Fact]
    public void WhoOpensHisLeagueWhileTheLineIsDownSeesItLater()
    {
        using var player = BecomeMember();
        RoadPlayer.OnTheWay = static request => request.Path.EndsWith("seasonStatus", StringComparison.Ordinal) ? Trouble.NoConnection : null;
        ClubLeagueRankingsView.Open();
        // Both are needed: the screen still loads, and the request has surely failed. Otherwise
        // the line could be back before anything went wrong.
        player.StepUntil("nothing comes", static () => ClubLeagueRankingsView.Inst is { LoadingGraphic.ActiveInHierarchy: true } && ClubLeaguesSeasonStatusModel.Inst.FinishedInFailure);
        RoadPlayer.OnTheWay = null;
        // Nobody opens the screen again, so it must ask anew by itself.
        AwaitLeague(player);
    }

    /// <summary>Whether the backend has heard him or not, he asks again, and is paid once.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_coins_for_a_clubs_place_wait_for_an_answer(bool isHeard)
    {
        const string Row = "top-club-reward/ok";
        RoadPlayer.Reach(40, folder, 3, clock: clock);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            ClubMember.Join(player);
            var isTold = false;
            // Only an answer without an error counts as told.
            ClubsOperationManager.Inst.SyncClubPerks(ClubPerksCfgManager.Inst.CurrentEvent!.eventId, ClubsCachedDataCenter.Inst.MyClubId!, null,
                (_, error) => isTold = error == null, coinNum: 500_000);
            player.StepUntil("he has helped his club", () => isTold);
        }
        // The game is closed by now, so the test can open the backend's data itself and raise the
        // counters directly.
        using (var backend = new Backend(new BackendOptions { DataFolder = Path.Combine(folder, "backend") }))
            backend.Transact(static store => store.Run($"update club_count set value = value + 10000000 where name = {Perks.All}"));
        // From 7 to 14 January, so that the week he helped in is over when he returns.
        clock.Ahead += TimeSpan.FromDays(7);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            player.ComeHome();
            player.Click("inbox button/panel/button");
            player.Click("rewards-tab");
            var coins = RoadPlayer.Coins;
            // Either way the game hears nothing. With a lost reply the backend has already paid,
            // without a connection it never heard of him.
            RoadPlayer.OnTheWay = request => !request.Path.EndsWith("event_rank_claim/v2") ? null : isHeard ? Trouble.LostReply : Trouble.NoConnection;
            Take();
            player.Click("buttons/ok");
            Assert.Equal(coins, RoadPlayer.Coins);
            RoadPlayer.OnTheWay = null;
            // While the game still thinks itself offline, a second try would prove nothing.
            player.StepUntil("the backend is found again", static () => Services.Of<IIntegratedNetwork>().NetworkStatusDetector.CurrentStatus == NetworkStatus.Online);
            // After a click all rows rest for a moment.
            player.Step(120);
            Take();
            player.StepUntil("the coins are there", () => RoadPlayer.Coins > coins);
            player.Step(300);
            // From here on this is the gain: 1000 before and 1500 now leave 500. His club's place
            // isn't known here, so the gain only has to match one of the coin prizes.
            coins = RoadPlayer.Coins - coins;
            Assert.Contains(ClubLeague.AllPrizes, one => one.Prize.Kind == "COIN" && one.Prize.Amount == coins);
            Assert.False(IsThere());

            void Take()
            {
                player.StepUntil("his club's place is told", IsThere);
                player.Click(Row);
            }

            // FirstOrDefault gives null while no reward is known, so the data and its button are
            // both waited for.
            bool IsThere() => RoadPlayer.LookFor(InboxManager.Inst.ClubLbMgr.CachedClubLbRewardData.FirstOrDefault()) && player.Find(Row) != null;
        }
    }

    [Fact]
    public void The_village_asks_for_its_league_until_it_is_told()
    {
        RoadPlayer.Reach(40, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        ClubMember.Join(player);
        RoadPlayer.OnTheWay = static request => request.Path.EndsWith("seasonStatus", StringComparison.Ordinal) ? Trouble.NoConnection : null;
        player.Click("club button/panel/button");
        player.StepUntil("the village shows", static () => ClubMainScreenController.IsShowing);
        // For 2700 steps the league stays unknown, and the sign must stay hidden all that time.
        player.Step(45 * 60);
        var sign = SceneManager.FindComponents<ClubLeagueInfoViewV2>().Single().leaguesSign!;
        Assert.False(sign.ActiveSelf);
        RoadPlayer.OnTheWay = null;
        // No tap comes between, so the village itself must have kept asking.
        player.StepUntil("the league shows", () => sign.ActiveSelf);
    }

    /// <summary>
    /// Jumps to one end until that brings no more rows. With 20 rows known and 40 after the jump it
    /// goes on; when 40 stay 40 it stops. The row is worked out anew each time, since the last one
    /// moves as the list grows.
    /// </summary>
    private static void ScrollToEnd(RoadPlayer player, ClubhouseRankingList places, Func<LoopScrollRect, int> end)
    {
        // With an empty list the loop would end before its first jump.
        player.StepUntil("the list is there", () => places.NumOfItems() > 0);
        for (var known = 0; known < places.NumOfItems();)
        {
            known = places.NumOfItems();
            places.scrollRect!.JumpToRow(end(places.scrollRect));
            player.Step(60);
        }
    }

    /// <summary>
    /// The row must be in view, as it is after ScrollToEnd; otherwise it has no cell to read.
    /// </summary>
    private static string PlaceIn(ClubhouseRankingList places, int row) => places.scrollRect!.CellOf(row)!.GetComponent<ClubEntryV2UI>()!.clubRankTextUI!.Text;

    private static void AwaitLeague(RoadPlayer player) => player.StepUntil("its clubs are listed",
        static () => ClubLeagueRankingsView.Inst is { LoadingGraphic.ActiveSelf: false } list && list.Content!.ChildCount > 0);

    /// <summary>
    /// The game is handed over open, so the caller has to dispose it.
    /// </summary>
    private RoadPlayer BecomeMember()
    {
        RoadPlayer.Reach(40, folder, 3, clock: clock);
        var player = RoadPlayer.Return(folder, clock);
        ClubMember.Join(player);
        player.Step(60);
        return player;
    }
}
