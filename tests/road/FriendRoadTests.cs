/*
 * Plays the friends' pages, relays, club invitations and gifts for newcomers against the backend,
 * often with answers that are late, lost or refused. Most tests bring a player to a level with
 * Reach and then make one or more visits on the same folder, so that what one visit did is found
 * by the next. The clock is shared by all visits of a test, which lets hours or days go by in
 * between. RoadPlayer.OnTheWay and LoseAnAnswer disturb chosen requests, and the checks then ask
 * whether coins, friends and gifts are still right.
 */
namespace Tests.Road;

/// <summary>Friends, from the first invitation to the chest that two of them have run for.</summary>
public sealed class FriendRoadTests : IDisposable
{
    private const int FirstLevel = 20, LeagueLevel = 60;
    private const string ToGifts = "signs/gifts", Helped = "helped(Clone)/take";
    /// <summary>
    /// A gift comes in one of two windows, so whoever waits for it has to look for both Gift and
    /// GiftBox.
    /// </summary>
    private const string Share = "Referral/panel/share", Take = "gifts/take", Gift = "reward/panel/exit", GiftBox = "chest/panel/exit";

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-friends").FullName;
    /// <summary>
    /// One clock for all visits of a test. Pass is called while a player is running, and Ahead is
    /// moved for the time between two visits, also backwards.
    /// </summary>
    private readonly Watch clock = new(2026, 12, 28);

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void AFriendSendsCoinsAndRunsARelay()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(FirstLevel + 1), folder, 3, clock: clock);
        using (var player = Visit())
        {
            Runner.MakeFriends(player);
            player.Click(ToGifts);
            player.Click("take/ask");
            player.Step(60);
            // The friend needs time to answer the request for coins. Going to another page and
            // back then shows the gifts anew.
            clock.Pass(TimeSpan.FromHours(4));
            player.Click("signs/friends");
            player.Click(ToGifts);
            // Noted before the help is taken, as the test only asks that there are more coins
            // afterwards.
            var coins = RoadPlayer.Coins;
            player.StepUntil("a friend has helped", () => player.Find(Helped) != null);
            // The answer to the taking is lost on purpose. The coins must arrive all the same, and
            // the entry must go.
            RoadPlayer.LoseAnAnswer("collect_coin_help");
            player.Click(Helped);
            player.StepUntil("the coins are there", () => RoadPlayer.Coins > coins);
            player.StepUntil("they are put away", () => player.Find(Helped) == null);
            // The lost answer is expected to leave this complaint, so it is struck out before
            // AssertContent.
            player.Complaints.RemoveAll(static one => one.Contains("collect_coin_help", StringComparison.Ordinal));
            RoadPlayer.LoseAnAnswer("friend_challenge/create");
            Runner.BeginRelay(player);
            player.Click("signs/invites");
            player.StepUntil("the relays make way for the page", () => player.Find("relays/close") == null);
            player.AssertContent();
        }
        // The friend has answered when the player comes back.
        clock.Ahead += TimeSpan.FromMinutes(2);
        using (var player = Visit())
        {
            player.Click("relay/sign");
            RoadPlayer.LoseAnAnswer("friend_challenge/progress");
            // The callback lets half an hour go by whenever Runner asks for it, so that the run
            // does not have to wait in real time.
            Runner.Run(player, () => clock.Pass(TimeSpan.FromMinutes(30)));
            RoadPlayer.LoseAnAnswer("friend_challenge/claim_reward_v2");
            player.Click(Runner.Chest);
            player.StepUntil("the chest can be put away", () => player.Find("chest/panel/exit") != null);
            player.Click("chest/panel/exit");
            // A count of 2 means that the first round's chest was accepted although its answer was
            // lost. The window has to be there too, since the next line closes it.
            player.StepUntil("the next round begins", () => Relay.GetStreakCount() == 2 && player.Find("Relay/panel/close") != null);
            player.Click("Relay/panel/close");
            player.StepUntil("he is back at his relays", () => player.Find("relays/close") != null);
            // The relays have to stay. Seeing them once is not enough, as something that comes
            // late could still take them away.
            player.Step(90);
            Assert.NotNull(player.Find("relays/close"));
            // The condition clicks by itself: each time it is asked it presses the button again,
            // until there is none left. Anything that a hasty click hits underneath would show in
            // the checks that follow.
            player.StepUntil("the relays go, however hastily one clicks", () =>
            {
                if (player.Find("relays/close") is not { } close)
                    return true;
                player.Click(close);
                return false;
            });
            player.Click("Friends/panel/close");
            player.StepUntil("the map comes back", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
            player.Step(60);
            Assert.Equal(0, RoadPlayer.BackButtonPauses);
            player.AssertContent();
        }
    }

    /// <summary>Its time runs out while he looks at the level.</summary>
    [Fact]
    public void NoTurnBeginsAfterTheEndOfARelay()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(FirstLevel + 1), folder, 3, clock: clock);
        using (var player = Visit())
        {
            Runner.MakeFriends(player);
            Runner.BeginRelay(player);
        }
        // The friend answers between the visits, so the relay can be run in the second one.
        clock.Ahead += TimeSpan.FromMinutes(2);
        using (var player = Visit())
        {
            player.Click("relay/sign");
            // ComeToTurn gives back what has to be clicked to begin the turn, and this click leads
            // only as far as the window before the level.
            player.Click(Runner.ComeToTurn(player, () => clock.Pass(TimeSpan.FromMinutes(30))));
            player.StepUntil("the game could begin", () => player.Find("play/button") != null);
            player.Step(60);
            var coins = RoadPlayer.Coins;
            // The week goes by after the window has opened and before the button is pressed. The
            // relay is over at the very moment when the player wants to pay for his turn.
            clock.Pass(TimeSpan.FromDays(7));
            player.Click("play/button");
            player.StepUntil("the relays are back", () => player.Find("relays/close") != null && !RoadPlayer.IsBeforeLevel);
            player.Step(60);
            // The turn was refused, so the entry must not have been paid.
            Assert.Equal(coins, RoadPlayer.Coins);
            player.AssertContent();
        }
    }

    /// <summary>The map has asked for them already, and waits.</summary>
    [Fact]
    public void NobodyHearsThatHeHasNoRelaysBeforeTheAnswer()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(FirstLevel + 1), folder, 3, clock: clock);
        using var player = Visit();
        var relays = Services.Of<IFriendChallengeLocalCache>();
        // A request that is already under way would answer without the delay set below, and the
        // test would prove nothing.
        player.StepUntil("nobody asks", () => !relays.SyncingToServer());
        // Six seconds during which the program doesn't know yet whether there are relays.
        RoadPlayer.OnTheWay = static request => request.Path.EndsWith("friend_challenge/challenges") ? new Server.Trouble { Delay = TimeSpan.FromSeconds(6) } : null;
        relays.SyncChallengesFromServer(null);
        player.Click("relay/sign");
        player.StepUntil("he hears that there are none", static () =>
            SceneManager.FindComponents<CoOpChallenge_MainScreen_View_V2>().Any(static list => list.announcementObj!.ActiveInHierarchy));
        // Asked in the moment when the announcement is first seen: if the request were still
        // running then, the page would have spoken too early.
        Assert.False(relays.SyncingToServer(), "Nobody has said so yet.");
    }

    [Fact]
    public void ARelayThatCannotBeginIsExplained()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(FirstLevel + 1), folder, 3, clock: clock);
        using var player = Visit();
        Runner.MakeFriends(player);
        // BeRefused makes the relay fail and checks the explanation. This test has nothing to add
        // at that point, so its callback does nothing.
        Runner.BeRefused(player, folder, clock, static _ => { });
    }

    /// <summary>His face on the map opens his profile. The very first whom somebody invites says yes at once.</summary>
    [Fact]
    public void AFriendStandsOnTheLevelThatHeHasReached()
    {
        RoadPlayer.Reach(FirstLevel + 1, folder, 3, clock: clock);
        // FirstLevel + 2 is 22, so the friend stands somewhere from 23 to 29. The player has
        // reached 21, and the two are never on the same level.
        var friend = Server.People.All.First(static one => one.Level is > FirstLevel + 2 and < 30);
        using (var player = Visit())
        {
            new ChangeFriendshipRequest().SendRequest(LorvaneGame.Network.lorvane.friend_center.change_friendship.FriendshipChange.Invite, friend.Id, null);
            player.Step(60);
            // Time for the friend to say yes. His face is looked for only on the next visit.
            clock.Pass(TimeSpan.FromHours(1));
        }
        using (var player = RoadPlayer.Return(folder, clock))
        {
            var face = $"LevelNode_{friend.Level}/friend/friend";
            player.StepUntil("his face is on the map", () => player.Find(face) != null);
            player.Click(face);
            // Until the profile is there the comparison is simply false. The id makes sure that it
            // is this friend's and not somebody else's.
            player.StepUntil("his profile opens", () => PlayerProfileView.Inst.OrNull()?.profileShowCfg?.userId == friend.Id);
        }
    }

    [Fact]
    public void FriendsOnOneLevelStepApart()
    {
        RoadPlayer.Reach(FirstLevel + 1, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        var friends = Server.People.All.Take(3).Select(static one => one.Id).ToList();
        // The three are put on the level directly, which spares the test three invitations and
        // their answers.
        IslandManager.Inst!.PlaceFriends(new() { [FirstLevel] = friends }, []);
        var group = $"LevelNode_{FirstLevel}/friend/friend";
        // While they stand together there is no third face to click. It appears only after a click
        // on the group, and must be gone again at the end.
        Assert.Null(player.Find(group + "/friends/3"));
        player.Click(group);
        player.StepUntil("all are there", () => player.Find(group + "/friends/3") != null);
        player.Step(30);
        player.Click(group + "/friends/3");
        // Any of the three will do, because the test doesn't say who stands in which place.
        player.StepUntil("his profile opens", () => friends.Contains(PlayerProfileView.Inst.OrNull()?.profileShowCfg?.userId ?? ""));
        player.Click("Profile/panel/window/close");
        player.StepUntil("they are together again", () => player.Find(group) != null && player.Find(group + "/friends/3") == null);
        player.AssertContent();
    }

    /// <summary>Who asks for coins or says goodbye without a connection is told, and has lost neither his turn nor his friend.</summary>
    [Fact]
    public void WhatNeverReachedTheOthersIsTakenBack()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(FirstLevel + 1), folder, 3, clock: clock);
        using var player = Visit();
        Runner.MakeFriends(player);
        // Set after the friends were made, which needs the connection. From here on nothing under
        // friend_center gets through.
        RoadPlayer.OnTheWay = static request => request.Path.Contains("friend_center/", StringComparison.Ordinal) ? Server.Trouble.NoConnection : null;
        player.Click(ToGifts);
        player.Click("take/ask");
        player.Click("content/buttons/ok");
        // The request never arrived, so it must not count as today's.
        Assert.True(Services.Of<IFriendCenterCoinSharingTracker>().CanRequestCoins());
        player.Click("signs/friends");
        player.Step(60);
        player.Click(SceneManager.FindComponents<ConfirmedFriendshipEntryView>().First().MainEntryButton!);
        player.Click("friend/goodbye");
        player.Click("buttons/yes");
        player.Click("content/buttons/ok");
        // MakeFriends leaves him with two friends. The goodbye failed, so both must still be
        // there.
        Assert.Equal(2, Services.Of<IFriendshipTracker>().GetConfirmedFriends().Count);
    }

    /// <summary>The backend is busy with other things when the player looks for his friends.</summary>
    [Fact]
    public void NobodyIsSaidToHaveNoFriendsBeforeTheBackendWasHeard()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(FirstLevel + 1), folder, 3, clock: clock);
        using (var player = Visit())
            Runner.MakeFriends(player);
        // Started directly and not through Visit, so that the refusal below is in place before the
        // program has come to the map and asked for friends.
        using (var player = new RoadPlayer(folder, 3, clock: clock) { ReadsMessages = true })
        {
            RoadPlayer.OnTheWay = static request => request.Path.EndsWith("friend_center/friendships", StringComparison.Ordinal)
                ? new() { Instead = Server.Reply.Refusal("server busy", "", 500) } : null;
            player.StepUntil("the map comes", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
            player.Step(60);
            player.Click(Runner.Door);
            // Long enough for a page to show its message, had it taken the refusal for an empty
            // list.
            player.Step(200);
            Assert.False(Page<MainScreenConfirmedFriendsView>().NoFriends!.ActiveInHierarchy);
            player.Click(ToGifts);
            player.Step(60);
            Assert.False(Page<MainScreenShareView>().NoFriendsInfo!.ActiveInHierarchy);
            player.Click("signs/invites");
            player.Step(60);
            Assert.False(Page<MainScreenInvitesView>().NoInvitesReceivedInfo!.ActiveInHierarchy);
            player.Click("signs/friends");
            // Nobody opens the page again: the program has to ask once more by itself and fill the
            // list that is in view.
            RoadPlayer.OnTheWay = null;
            player.StepUntil("both friends are there", static () => SceneManager.FindComponents<ConfirmedFriendshipEntryView>().Count() == 2);
        }

        // Single throws if a page is missing or there twice, so a check can't pass by looking at
        // nothing.
        static T Page<T>() where T : FriendSectionView => SceneManager.FindComponents<T>().Single();
    }

    /// <summary>The list of friends is as old as the gift when the line breaks.</summary>
    [Fact]
    public void AGiftThatWasTakenIsNotOfferedAgain()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(FirstLevel + 1), folder, 3, clock: clock);
        using var player = Visit();
        Runner.MakeFriends(player);
        player.Click(ToGifts);
        player.Click("take/ask");
        player.Step(60);
        // Thirteen hours bring the help and also let him ask again, which the end of the test
        // needs.
        clock.Pass(TimeSpan.FromHours(13));
        player.Click("signs/friends");
        player.Click(ToGifts);
        player.StepUntil("a friend has helped", () => player.Find(Helped) != null);
        player.Click(Helped);
        player.StepUntil("the coins are put away", () => player.Find(Helped) == null);
        // The line breaks only after the gift was taken. The list of friends that the program
        // still holds may be from before that.
        RoadPlayer.OnTheWay = static request => request.Path.Contains("friend_center/", StringComparison.Ordinal) ? Server.Trouble.NoConnection : null;
        player.Click("take/ask");
        player.Click("content/buttons/ok");
        player.Step(60);
        // Taking back the failed request must not bring back the gift that was already taken.
        Assert.Empty(SceneManager.FindComponents<FriendCenterCoinCollectView>());
    }

    /// <summary>Relays lie over the pages: each sign leads away from them, and whoever comes back at once finds them.</summary>
    [Fact]
    public void SignsLeadToRelaysAndAway()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(FirstLevel + 1), folder, 3, clock: clock);
        using var player = Visit();
        player.Click("relay/sign");
        player.Click("Introduction/panel/window/content/ok");
        player.Step(60);
        player.Click("signs/friends");
        // Ten frames only: the sign is pressed again while the page may still be changing, and the
        // relays must come nevertheless.
        player.Step(10);
        player.Click("relay/sign");
        player.Step(90);
        Assert.NotNull(player.Find("relays/close"));
        player.Click("signs/invites");
        player.Step(90);
        // The relays lie above the pages, so it is not enough that the page below has changed.
        Assert.Null(player.Find("relays/close"));
        player.Click("sent/none");
        player.StepUntil("there are people to invite", () => player.Find("suggested/more") != null);
        player.AssertContent();
    }

    [Fact]
    public void WhoHasNoFriendIsLedToPeopleAndToAClub()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(27), folder, 3, clock: clock);
        using var player = Visit();
        player.Click("relay/sign");
        player.Click("Introduction/panel/window/content/ok");
        player.Click("free/go");
        player.Click("nobody/find");
        // First way out of having no friends: people who have asked for his friendship and can be
        // answered here.
        player.StepUntil("he sees who wants to be his friend", () => player.Find("plank/asks/yes") != null);
        player.Click("signs/suggested");
        player.Step(120);
        player.Click("suggested/more");
        // Second way out: the button under the suggested people leads to clubs that can be joined.
        player.StepUntil("there are clubs to join", () => player.Find("banner(Clone)/join") != null);
        player.PressBack();
        player.StepUntil("the map comes back", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
        player.AssertContent();
    }

    /// <summary>Whoever has won a star this week knows the people of his league, and can invite them.</summary>
    [Fact]
    public void PeopleOfTheLeagueCanBeInvited()
    {
        using var player = RoadPlayer.AtLevel(RoadPlayer.Wherever(LeagueLevel), folder, 3);
        player.ChooseLevel();
        player.BeginLevel();
        // The win brings the star that puts him among the people of his league.
        player.WinLevel();
        player.ReturnToMap();
        player.Click(Runner.Door);
        player.Click("signs/suggested");
        player.Click("stranger/invite");
        player.Click("content/buttons/ok");
        player.Click("signs/invites");
        player.StepUntil("the invitation waits for an answer", () => player.Find("asked/back") != null);
        player.AssertContent();
    }

    /// <summary>Two have asked, and one of them was answered.</summary>
    [Fact]
    public void OnlyFriendsAreChosenToComeAlongToTheClub()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(27), folder, 3, clock: clock);
        using (var visitor = Visit())
        {
            visitor.Click("signs/invites");
            visitor.Click("plank/asks/yes");
            // The friendship has to be confirmed before he leaves for the club, as the second
            // visit counts on exactly one friend.
            visitor.StepUntil("one is a friend", static () => Services.Of<IFriendshipTracker>().GetConfirmedFriends().Count == 1);
            visitor.ComeHome();
            ClubMember.Join(visitor);
        }
        using var player = new RoadPlayer(folder, 3, clock: clock);
        // Three seconds of delay leave a time in which the dialog is already open and the friends
        // are still unknown.
        RoadPlayer.OnTheWay = static request => request.Path.Contains("friend_center/", StringComparison.Ordinal) ? new Server.Trouble { Delay = TimeSpan.FromSeconds(3) } : null;
        player.StepUntil("the map comes", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
        ClubInviteUIController.LoadAndCall(static invitation => invitation!.Show(), false, true);
        player.StepUntil("his friends are looked for", static () => ClubInviteUIController.Inst is { IsAlreadyIdle: true });
        // The dialog has come to rest, but the delayed answer may still be out. Saying now that he
        // has no friends would be a guess.
        Assert.False(ClubInviteUIController.Inst!.nofriendsMsg!.ActiveSelf, "Nobody has said yet that he has no friends.");
        player.StepUntil("the friend is chosen", static () => Faces().Any(static face => face.checkmark!.ActiveInHierarchy));
        // The other one who asked was never answered, so a second face would mean that an open
        // request was taken for a friendship.
        Assert.Single(Faces());
        player.PressBack();
        player.StepUntil("he asks nobody", static () => ClubInviteUIController.Inst is not { IsShowing: true });
        // Shown for his own club this time: those who are members already must not be offered,
        // which leaves nobody.
        ClubInviteUIController.LoadAndCall(static invitation => invitation!.ShowOldClubMates(ClubsCachedDataCenter.Inst.MyClubId!), false, true);
        player.StepUntil("nobody is asked who is there already", static () => ClubInviteUIController.Inst is { nofriendsMsg.ActiveInHierarchy: true });

        // Looks the faces up anew at each call, because the list is filled only after the friends
        // have come.
        static ClubInviteListItem[] Faces() => [.. SceneManager.FindComponents<ClubInviteListItem>()];
    }

    [Fact]
    public void WhoHasNobodyToInviteFindsTheWayToFriends()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(27), folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        // He is in a club but has made no friends, so the dialog has nobody to offer and shows the
        // way to them instead.
        ClubMember.Join(player);
        ClubInviteUIController.LoadAndCall(static invitation => invitation!.Show(), false, true);
        player.Click("none/find");
        player.StepUntil("he can answer those who ask", () => player.Find("plank/asks/yes") != null);
    }

    /// <summary>The partners of his relays are known, his friends are not.</summary>
    [Fact]
    public void WhoseFriendsAreUnknownHearsNothingOfHavingNone()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(27), folder, 3, clock: clock);
        using var player = new RoadPlayer(folder, 3, clock: clock);
        RoadPlayer.OnTheWay = static request => request.Path.EndsWith("friend_center/friendships", StringComparison.Ordinal) ? Server.Trouble.NoConnection : null;
        player.StepUntil("the map comes", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
        var profiles = Services.Of<IFriendCenterProfilesService>();
        // Profiles are now loaded although the friendships never came. Whoever took loaded
        // profiles as a sign that the friends are known would say that there are none.
        profiles.SetRelayTuids(["partner"]);
        player.StepUntil("the partner is looked up", profiles.ProfilesAreLoaded);
        ClubInviteUIController.LoadAndCall(static invitation => invitation!.Show(), false, true);
        player.StepUntil("he hears that something went wrong", () => player.Find("content/buttons/ok") != null);
        // He is told of the failure, and not at the same time that he has no friends.
        Assert.False(ClubInviteUIController.Inst!.nofriendsMsg!.ActiveSelf);
    }

    /// <summary>The player shares his link now and then, and finds a gift for each who came by it, until the first five are taken.</summary>
    [Fact]
    public void NewcomersBringGifts()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(121), folder, 3, clock: clock);
        var gifts = 0;
        // Goes on day by day until five gifts were taken. The number of days is not fixed, as it
        // depends on how many newcomers each day brings.
        for (var day = 0; gifts < 5; day++)
        {
            // Without this limit the loop would run on for ever if newcomers stayed away.
            Assert.True(day < 5, $"Only {gifts} newcomers");
            using var player = RoadPlayer.Return(folder, clock);
            player.Step(60);
            OpenNewcomers(player, day == 0);
            // One answer gets lost on each day. The gift must still be counted exactly once.
            RoadPlayer.LoseAnAnswer("reduce_gifts_unclaimed");
            // Waiting is read anew before each gift: with two waiting, left is 2, then 1, and at 0
            // the loop ends. The count in gifts goes on over all days.
            for (int left; (left = Waiting) > 0; gifts++)
            {
                player.Click(Take);
                player.StepUntil("the gift is shown", () => player.Find(Gift) != null || player.Find(GiftBox) != null);
                player.Click(player.Find(Gift) ?? player.Find(GiftBox)!);
                // Exactly one less, so a gift that was counted twice or not at all stops the test.
                // The button to share shows that the window has gone.
                player.StepUntil("one gift less waits", () => Waiting == left - 1 && player.Find(Share) != null);
            }
            for (var link = 0; link < 3; link++)
            {
                player.Click(Share);
                player.Click("content/buttons/ok");
            }
            player.Click("Referral/panel/close");
            player.StepUntil("the map comes back", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
            // Traces of the answers that were lost on purpose, struck out before the content is
            // checked.
            player.Complaints.RemoveAll(static one => one.Contains("ReduceGiftsUnclaimed", StringComparison.Ordinal));
            player.AssertContent();
            // An hour more than a day, so that he may share again on the next visit.
            clock.Ahead += TimeSpan.FromHours(25);
        }
    }

    [Fact]
    public void TheGuideShowsTheGiftsForFriendsOnce()
    {
        RoadPlayer.Reach(121, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        player.Step(60);
        var guide = Services.Of<ILorvaneFtueController>();
        // The guide may have shown this on the way to the level already. Resetting it makes sure
        // that he begins again.
        guide.ResetFTUE(RoadPlayer.FriendGifts);
        player.Click("UI_FreeCoinsButton/panel/button");
        // The condition also acts: it clicks each bubble away as it comes, until the guide counts
        // the subject as finished.
        player.StepUntil("the guide has shown them", () =>
        {
            if (player.Find("Guide Speaks/panel/speaker/bubble") is { } bubble)
                player.Click(bubble);
            return guide.IsCategoryFinished(RoadPlayer.FriendGifts);
        });
        // Closed and opened again to walk the same way without the guide, whose lesson is over.
        player.Click("free coins/panel/window/close");
        player.Click("UI_FreeCoinsButton/panel/button");
        player.Click("window/bring friends");
        player.Click("Introduction/panel/window/content/ok");
        player.AssertContent();
    }

    [Fact]
    public void WhoComesByTheLinkWhileThePlayerLooksIsSeenAtOnce()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(121), folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        player.Step(60);
        OpenNewcomers(player, true);
        ShareLink(player);
        // Sharing alone brings no gift; somebody has to come first.
        Assert.Null(player.Find(Take));
        // The panel stays open all the while, so the program has to ask the backend again and show
        // the gift without being told to.
        clock.Pass(TimeSpan.FromMinutes(61));
        player.StepUntil("there is a gift", () => player.Find(Take) != null);
    }

    /// <summary>The server has given it, and he leaves before he hears of it.</summary>
    [Fact]
    public void AGiftForANewcomerSurvivesALostAnswerAndARestart()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(121), folder, 3, clock: clock);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            player.Step(60);
            OpenNewcomers(player, true);
            player.Click(Share);
            player.Click("content/buttons/ok");
        }
        clock.Ahead += TimeSpan.FromHours(25);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            player.Step(60);
            OpenNewcomers(player, false);
            // There must be exactly one gift before anything is disturbed, or the later visits
            // would prove nothing about this one.
            Assert.Equal(1, Waiting);
            var isLost = false;
            // The request to take the gift reaches the backend but its answer is lost, and the
            // player's own data can't be fetched either, so the program can't find out what became
            // of it. isLost is only ever set, so requests that follow don't clear it.
            RoadPlayer.OnTheWay = request =>
            {
                isLost |= request.Path.EndsWith("reduce_gifts_unclaimed", StringComparison.Ordinal);
                return request.Path.EndsWith("reduce_gifts_unclaimed", StringComparison.Ordinal) ? Server.Trouble.LostReply
                    : request.Path.EndsWith("get_self_data", StringComparison.Ordinal) ? Server.Trouble.NoConnection : null;
            };
            player.Click(Take);
            player.StepUntil("the answer is lost", () => isLost);
            player.Step(60);
            // Without an answer he must not be shown a gift. It is made up for on the next visit.
            Assert.Null(player.Find(Gift));
        }
        // The first visit has to bring the gift, the second must not bring it again.
        for (var visit = 0; visit < 2; visit++)
        {
            using var player = RoadPlayer.Return(folder, clock);
            player.Step(60);
            player.Click("UI_FreeCoinsButton/panel/button");
            player.Click("window/bring friends");
            if (visit == 0)
                player.StepUntil("the gift is there", () => player.Find(Gift) != null);
            // Both visits wait equally long, so a gift that wrongly comes once more has the time
            // to appear.
            player.Step(300);
            Assert.Equal(visit == 0, player.Find(Gift) != null);
        }
    }

    /// <summary>The backend was busy when the game began, and is heard when he looks at his gifts.</summary>
    [Fact]
    public void TheSecondNewcomerBringsTheSecondGift()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(121), folder, 3, clock: clock);
        // The clock moves on after each visit has ended, as the step of the loop runs once the
        // player is disposed of.
        for (var day = 0; day < 3; day++, clock.Ahead += TimeSpan.FromHours(25))
        {
            using var player = new RoadPlayer(folder, 3, clock: clock) { ReadsMessages = true };
            // The refusal lasts only until the map has come. It is lifted before he opens his
            // gifts, which is when the data must be asked for again.
            RoadPlayer.OnTheWay = static request => request.Path.EndsWith("get_self_data", StringComparison.Ordinal)
                ? new() { Instead = Server.Reply.Refusal("server busy", "", 500) } : null;
            player.StepUntil("the map comes", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
            player.Step(60);
            RoadPlayer.OnTheWay = null;
            OpenNewcomers(player, day == 0);
            player.Step(60);
            // Nobody has come on day 0, and on day 1 the first gift still waits, so both show no
            // mark. Day 2 shows one, for the gift taken on day 1.
            Assert.Equal(Math.Max(day - 1, 0), SceneManager.FindComponents<FriendReferralRewardItemView>().Count(static gift => gift.checkMarkGO!.ActiveSelf));
            if (day > 0)
            {
                player.Click(Take);
                player.StepUntil("the gift is shown", () => player.Find(Gift) != null || player.Find(GiftBox) != null);
                player.Click(player.Find(Gift) ?? player.Find(GiftBox)!);
                player.StepUntil("it is put away", () => player.Find(Share) != null);
            }
            // Each day's link brings the newcomer of the next day, and the steps let the backend
            // hear of it before the program ends.
            player.Click(Share);
            player.Step(60);
        }
    }

    [Fact]
    public void AClockThatRanAheadKeepsNobodyFromAskingForCoins()
    {
        var days = TimeSpan.FromDays(8);
        RoadPlayer.Reach(RoadPlayer.Wherever(FirstLevel + 1), folder, 3, clock: clock);
        // He asks for coins while the clock is eight days ahead, and the time of asking is kept
        // with that date.
        clock.Ahead += days;
        using (var player = Visit())
        {
            Runner.MakeFriends(player);
            player.Click(ToGifts);
            player.Click("take/ask");
            player.Step(120);
        }
        clock.Ahead -= days;
        using (var player = Visit())
        {
            player.Step(300);
            // At most a day, or 1440 minutes. Counted from the wrong date he would have to wait
            // more than eight days. At least 1, since he has asked and his turn is not free yet.
            Assert.InRange(Services.Of<IFriendCenterCoinSharingTracker>().GetMinutesUntilRequestAvailable(), 1, 24 * 60);
        }
    }

    /// <summary>Who shared his link then finds that they have come, and may share it again tomorrow.</summary>
    [Fact]
    public void AClockThatRanAheadKeepsNoNewcomersAway()
    {
        var days = TimeSpan.FromDays(8);
        RoadPlayer.Reach(RoadPlayer.Wherever(121), folder, 3, clock: clock);
        clock.Ahead += days;
        using (var player = RoadPlayer.Return(folder, clock))
        {
            player.Step(60);
            OpenNewcomers(player, true);
            ShareLink(player);
        }
        // Now the link seems to have been shared in the future.
        clock.Ahead -= days;
        // The gifts are left untaken, so they add up: one on the first visit, two on the second.
        // The first is there without moving the clock on, and the link shared in that visit brings
        // the other after 25 hours.
        for (var newcomers = 1; newcomers < 3; newcomers++, clock.Ahead += TimeSpan.FromHours(25))
            using (var player = RoadPlayer.Return(folder, clock))
            {
                player.Step(60);
                OpenNewcomers(player, false);
                Assert.Equal(newcomers, Waiting);
                ShareLink(player);
            }
    }

    private static void ShareLink(RoadPlayer player)
    {
        player.Click(Share);
        player.Click("content/buttons/ok");
        // Nobody comes unless the backend hears of it.
        player.Step(60);
    }

    /// <summary>
    /// The introduction comes only once for a folder, so isFirst must be true on the first opening
    /// and false afterwards, or the click waits for something that isn't there. Returns only when
    /// the data has come, which Waiting needs.
    /// </summary>
    private static void OpenNewcomers(RoadPlayer player, bool isFirst)
    {
        player.Click("UI_FreeCoinsButton/panel/button");
        player.Click("window/bring friends");
        if (isFirst)
            player.Click("Introduction/panel/window/content/ok");
        player.StepUntil("the newcomers are shown", () => player.Find(Share) != null && Newcomers != null);
    }

    /// <summary>
    /// Null until the backend has told the program about the player's newcomers.
    /// </summary>
    private static FriendReferralSelfData? Newcomers => Services.Of<IFriendReferralManager>().GetCachedSelfData();

    /// <summary>
    /// Throws while Newcomers is null, so it may be read only after OpenNewcomers.
    /// </summary>
    private static int Waiting => Newcomers!.giftsUnclaimed;

    /// <summary>
    /// Takes the first relay and throws if there is none, so it is for tests that have begun one.
    /// </summary>
    private static IFriendChallengeModel Relay => Services.Of<IFriendChallengeUIManager>().GetActiveChallenges()[0];

    /// <summary>
    /// Starts the program on the test's folder and clock and opens the friends' pages. The caller
    /// owns the player and must dispose of it before the next visit to the same folder.
    /// </summary>
    private RoadPlayer Visit()
    {
        var player = RoadPlayer.Return(folder, clock);
        player.Step(60);
        player.Click(Runner.Door);
        return player;
    }
}
