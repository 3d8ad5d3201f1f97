using Server;

namespace Tests.Road;

/// <summary>A week of perks ends: chests for the inbox, and a show for those who gave most.</summary>
public sealed class ClubWeekRoadTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-week").FullName;
    private readonly Watch clock = new(2027, 1, 7);

    private static ClubsOperationManager Clubs => ClubsOperationManager.Inst;

    private static int Chests => StoreInventory.Inst.giftboxes.Keys.Sum(StoreInventory.Inst.GetGiftboxCount);

    public void Dispose() => TestFolder.Remove(folder);

    /// <summary>The second time the show is seen to its end, with fewer people on the stage.</summary>
    [Fact]
    public void Chests_are_there_whether_or_not_one_sees_the_show()
    {
        int before;
        using (var player = ComeBackOnMonday())
        {
            before = Chests;
            player.Click("event-end/ok", 2);
            player.StepUntil("the show begins", static () => EventEndController.IsShowing);
            player.Step(300);
        }
        using var returned = new RoadPlayer(folder, 3, clock: clock);
        returned.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        var perks = Clubs.GetCurrentPerkWithoutNetworkCall()!;
        Assert.InRange(Chests - before, 1, perks.perksInfo!.Length);
        Assert.False(InboxManager.Inst.GiftMgr.CachedEventEnd.isReady);

        foreach (var people in new[] { 3, 2, 1 })
        {
            var pauses = RoadPlayer.BackButtonPauses;
            var best = Enumerable.Range(0, 3).Select(place => place < people ? new ClubMemberModel { userId = $"{place}", name = "Ann", coinContribution = 100 - place } : null).ToArray();
            EventEndController.LoadAndCall(show => show!.Show(perks, 20, best), false, true);
            returned.StepUntil("the show begins", static () => EventEndController.IsShowing);
            returned.StepUntil("the inbox is open again", static () => !EventEndController.Inst.Exists() && InboxUIController.Inst?.IsShowing() == true);
            returned.Step(60);
            Assert.Equal(pauses, RoadPlayer.BackButtonPauses);
        }
    }

    [Fact]
    public void Chests_whose_answer_was_lost_come_in_the_same_evening()
    {
        using var player = ComeBackOnMonday();
        var before = Chests;
        RoadPlayer.OnTheWay = static request => request.Path.EndsWith("event_claim/v2", StringComparison.Ordinal) ? Server.Trouble.LostReply : null;
        player.Click("event-end/ok");
        player.StepUntil("the chests are there", () => Chests > before, 180);
    }

    /// <summary>Either list may come late, though within the three seconds that the game waits: of who took part, and of who is in the club now.</summary>
    [Theory]
    [InlineData("event_rank_reward/v2/members")]
    [InlineData("clubs/members")]
    public void The_show_waits_for_its_people(string list)
    {
        using var player = ComeBackOnMonday();
        RoadPlayer.OnTheWay = request => request.Path.EndsWith(list, StringComparison.Ordinal) ? new Server.Trouble { Delay = TimeSpan.FromSeconds(0.8) } : null;
        player.Click("event-end/ok");
        player.StepUntil("the show begins", static () => EventEndController.IsShowing);
        player.StepUntil("the best is honoured", static () => EventEndController.Inst!.places[0].nameText!.Text.Length > 0 && EventEndController.Inst.places[0].GameObject.ActiveInHierarchy);
        player.AssertContent();
    }

    /// <summary>It comes by letter, leads to other clubs, and from there he can ask his old mates along.</summary>
    [Fact]
    public void Who_outshines_a_weak_club_is_advised_to_look_around()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(40), folder, 3, clock: clock);
        string? weak = null;
        using (var member = RoadPlayer.Return(folder, clock))
        {
            Clubs.GetTopClubRanks((found, _) => weak = found!.array!.Last(static one => ClubRecord.Original(one.club!.clubId) is { IsPublic: true, Island: 1 }).club!.clubId, 50, People.Clubs - 49);
            member.StepUntil("the last clubs are known", () => weak != null);
            ClubMember.Join(member, weak);
            for (var games = 0; games < 4; games++)
                GiveSomething(member);
        }
        clock.Ahead += TimeSpan.FromDays(5);
        using var player = RoadPlayer.Return(folder, clock);
        var advice = Services.Of<IClubRecommendationFlow>();
        OpenLetters("club-recommendation/ok");
        player.Click("club-recommendation/ok");
        player.StepUntil("other clubs are listed", () => Rows().Any());
        Assert.Equal((true, weak), (advice.InDiscoveryMode(), advice.PriorClub()));
        player.Step(60);
        player.Click(Rows().First());
        player.Click("window/join");
        player.Click("buttons/yes");
        player.StepUntil("he is in another club", () => ClubsCachedDataCenter.Inst.MyClubId is { } mine && mine != weak);
        Assert.True(advice.InNewClubMode());
        player.ComeHome();
        OpenLetters("club-recommendation-invite/ok");
        player.Click("club-recommendation-invite/ok");
        player.StepUntil("he can choose among his old mates", static () => ClubInviteUIController.Inst is { IsAlreadyIdle: true });
        player.StepUntil("they are listed", static () => Mates().Length > 0);
        var (first, all) = (Mates()[0].UserId, Mates().Length);
        Mates()[0].ToggleSelection();
        player.Click("window/invite");
        player.Click("buttons/ok");
        player.StepUntil("the first is asked", static () => ClubInviteUIController.Inst is not { IsShowing: true });
        ClubInviteUIController.LoadAndCall(invite => invite!.ShowOldClubMates(weak!), false, true);
        player.StepUntil("the others are offered", () => ClubInviteUIController.Inst is { IsAlreadyIdle: true } && Mates().Length == all - 1);
        Assert.DoesNotContain(Mates(), mate => mate.UserId == first);
        player.PressBack();
        player.StepUntil("he has thought better of it", static () => ClubInviteUIController.Inst is not { IsShowing: true });
        player.AssertContent();
        RoadPlayer.OnTheWay = static request => request.Path.EndsWith("clubs/members", StringComparison.Ordinal) ? new() { Instead = Server.Reply.Refusal("server busy") } : null;
        ClubInviteUIController.LoadAndCall(invite => invite!.ShowOldClubMates(weak!), false, true);
        player.StepUntil("the list doesn't come", static () => ClubInviteUIController.Inst is { IsAlreadyIdle: true, loadingObj.ActiveSelf: false });
        Assert.False(ClubInviteUIController.Inst!.nofriendsMsg!.ActiveSelf, "Nobody can say that he left nobody behind.");

        void OpenLetters(string row)
        {
            player.Click("inbox button/panel/button");
            player.StepUntil("the inbox has looked", () => player.Find("letters-tab") != null);
            player.Click("letters-tab");
            player.StepUntil("the letter is there", () => player.Find(row) != null);
        }

        static ClubInviteListItem[] Mates() => [.. SceneManager.FindComponents<ClubInviteListItem>()];

        static IEnumerable<Jorn.V1_1.BetterButton> Rows() => ClubhouseUIV2Controller.Inst is not { IsShowing: true } house ? []
            : house.browseTabListRootNode!.GetComponentsInChildren<Jorn.V1_1.BetterButton>(false);
    }

    /// <summary>On Monday the league has news and the guide invites to the gold rush, whoever of them is quicker.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void The_guide_and_the_league_speak_one_after_another(int secondsLate)
    {
        clock.Ahead -= TimeSpan.FromDays(3);
        RoadPlayer.Reach(RoadPlayer.Wherever(40), folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        ClubMember.Join(player);
        FlagInventory.Inst.SetBool("CLUB_MAIN_INTRO_PANEL_FTUE_SHOWN", true, true);
        FlagInventory.Inst.SetBool("CLUB_FTUE_GIFT_FLAG", true, true);
        Services.Of<ILorvaneFtueController>().FinishCategory("CLUB_MAIN_WELCOME_FTUE");
        Clubs.SetOverlaysAndPopupsAllowed(true);
        PlayerData.GetPlayerData().clubLeaguesPlayerData =
            new ClubLeaguesPlayerData { lastKnownClubId = ClubsCachedDataCenter.Inst.MyClubId, lastKnownEventId = "the week before", lastKnownLeagueId = ClubLeaguesPromotionView.TOP_LEAGUE_ID };
        RoadPlayer.OnTheWay = request => request.Path.EndsWith("seasonStatus", StringComparison.Ordinal) ? new Server.Trouble { Delay = TimeSpan.FromSeconds(secondsLate) } : null;

        player.Click("club button/panel/button");
        var (heardGuide, heardLeague) = (false, false);
        player.StepUntil("both were heard", () =>
        {
            var (guide, league) = (LorvaneFtueView.IsShowing(), ClubLeaguesPromotionView.Inst is { IsAlreadyExit: false });
            Assert.False(guide && league, $"guide {heardGuide}, league {heardLeague}");
            (heardGuide, heardLeague) = (heardGuide || guide, heardLeague || league);
            if (player.Find("Guide Speaks/panel/speaker/bubble") is { } bubble)
                player.Click(bubble);
            if (player.Find("Club League Change/panel/window/content/ok") is { } ok)
                player.Click(ok);
            return heardGuide && heardLeague && !guide && !league;
        });
        player.AssertContent();
    }

    /// <summary>To the row of the inbox that the last week has left.</summary>
    private RoadPlayer ComeBackOnMonday()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(40), folder, 3, clock: clock);
        using (var member = new RoadPlayer(folder, 3, clock: clock))
        {
            member.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
            ClubMember.Join(member);
            GiveSomething(member);
        }
        clock.Ahead += TimeSpan.FromDays(5);
        var player = RoadPlayer.Return(folder, clock);
        player.Click("inbox button/panel/button");
        player.StepUntil("the week's end is told", () => player.Find("rewards-tab") != null && InboxManager.Inst.GiftMgr.CachedEventEnd.isReady);
        player.Click("rewards-tab");
        player.Step(60);
        var list = InboxUIController.Inst!.RewardTabCtrl!.loopScroll!;
        list.JumpToRow(list.Count - 1);
        player.StepUntil("one can collect", () => player.Find("event-end/ok") != null);
        return player;
    }

    /// <summary>Only those who helped have a share.</summary>
    private static void GiveSomething(RoadPlayer member)
    {
        var isHeard = false;
        Clubs.SyncClubPerks(ClubPerksCfgManager.Inst.CurrentEvent!.eventId, Clubs.GetMyCachedClubIdWithoutNetworkCall()!, "", (perks, _) => isHeard = perks != null, coinNum: 50_000);
        member.StepUntil("the club has it", () => isHeard);
    }
}
