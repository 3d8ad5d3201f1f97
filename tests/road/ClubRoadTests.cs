/*
 * Plays the club features through simulated taps and checks what the player then sees, owns and
 * belongs to. A test brings a player to a level with RoadPlayer, clicks scene paths, steps the
 * game until a condition holds, and compares club, coins, texts and buttons. Trouble on the line
 * is staged through RoadPlayer.OnTheWay, a static hook that looks at a request and returns null to
 * let it pass, so a test that needs a whole line again sets the hook back to null. HearWelcome
 * clears guide, pages and gift out of the way before the home's buttons are used.
 */
namespace Tests.Road;

/// <summary>Into the first club by one tap, home to it and out again, and a club of one's own.</summary>
public sealed class ClubRoadTests : IDisposable
{
    /// <summary>
    /// Paths into the scene, used both to click and, through Find, as signs of a state: Join stands
    /// for "clubs are on offer", Exit for "the home can be left". Renaming an object in the scene
    /// breaks them here.
    /// </summary>
    private const string Door = "club button/panel/button", Join = "banner(Clone)/join", Exit = "Club Home/panel/close", Introduced = "Introduction/panel/window/content/ok",
        Gift = "panel/collect/button", Found = "Club Founding/panel/window/content/create";

    /// <summary>
    /// xUnit makes a new instance for each test case, so no two cases share a saved game. Within
    /// one test, a second start on the same folder goes on with the same game.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-clubs").FullName;

    /// <summary>
    /// Reads the cache anew at each use and is null while he has no club. A test that compares
    /// before and after must keep the old value in a local first.
    /// </summary>
    private static ClubModel? Club => ClubsCachedDataCenter.Inst.MyClub;

    /// <summary>
    /// Runs after the test method has returned, so its "using" players are already disposed when
    /// the folder goes.
    /// </summary>
    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void OneTapLeadsIntoAClubWhoseHomeCanBeLeftAndFoundAgain()
    {
        using var player = RoadPlayer.AtLevel(RoadPlayer.Wherever(27), folder, 3);
        var music = Jukebox.InstNoCreate!.LastPlayedMusic;
        // Taken before the first visit: the map must come back with these buttons, and the coins
        // must grow by one gift.
        var (coins, buttons) = (RoadPlayer.Coins, Ways(player));
        player.Click(Door);
        // The game asks twice, and joins once.
        RoadPlayer.LoseAnAnswer("clubs/members");
        player.Click(Join);
        HearWelcome(player);
        Assert.Contains(PlayerData.GetPlayerData().userId, Members(player));
        // One gift of 1000, although the request went out twice. Paying with each request would
        // give 2000 here.
        Assert.Equal(coins + 1000, RoadPlayer.Coins);
        // Visits 0, 2 and 4 are left by the button, 1 and 3 by the back key, so both ways out are
        // followed by a way in. A round ends inside the home again, where the steps after the loop
        // begin.
        for (var visit = 0; visit < 5; visit++)
        {
            if (visit % 2 == 0)
                player.Click(Exit);
            else
                player.PressBack();
            player.StepUntil("the map comes back", () => RoadPlayer.IsOnMap && player.Find(Door) != null);
            player.Step(120);
            // The club may have news that cover them first.
            player.StepUntil("all buttons are there again", () => buttons.SequenceEqual(Ways(player)));
            Assert.False(ClubMainScreenController.IsShowing);
            // The map's own music must be back, and a count above 0 would mean that the home still
            // holds the back key.
            Assert.Equal((music, 0), (Jukebox.InstNoCreate.LastPlayedMusic, RoadPlayer.BackButtonPauses));
            player.Click(Door);
            HearWelcome(player);
        }
        player.Click("village/house");
        player.StepUntil("the guide explains the ticks", static () => RoadPlayer.IsGuideSpeaking);
        player.FollowGuide();
        player.Click("rows/member(Clone)");
        player.Click("sheet/rows/friend");
        player.Click("buttons/ok");
        player.Click("panel/actions");
        player.Click("buttons/leave");
        // Must be read before "yes", because Club is null once he has left.
        var left = Club!.clubId;
        player.Click("buttons/yes");
        player.StepUntil("other clubs can be joined", () => player.Find(Join) != null);
        Assert.Null(Club);
        ClubModel[]? offered = null;
        // A failed answer leaves "offered" null, so the wait below runs out instead of comparing
        // with nothing.
        ClubsOperationManager.Inst.GetRecommendedClubs_ClubEntry_JoinNow(1, (found, _) => offered = found?.clubs);
        player.StepUntil("the first is known", () => offered != null);
        // The club he has just walked out of must not be recommended to him straight away.
        Assert.DoesNotContain(offered!, club => club.clubId == left);
        player.AssertContent();
    }

    [Fact]
    public void TheRaceIntroducesItselfOnTheFirstVisitOnly()
    {
        const string Race = "race/panel/button", Come = "Race Lobby(Clone)/come";
        using var player = RoadPlayer.AtLevel(RoadPlayer.Wherever(40), folder, 3);
        ClubMember.Join(player);
        player.Click(Door);
        HearWelcome(player);
        player.Click(Race);
        // On the first visit the introduction stands before the lobby and has to be closed.
        player.Click(Introduced);
        player.StepUntil("the boat can be boarded", () => player.Find(Come) != null);
        player.ComeHome();
        player.Click(Door);
        HearWelcome(player);
        player.Click(Race);
        // Nothing clicks an introduction away this time, so the boat has to appear without that.
        // The 240 steps after it give a late window time to come.
        player.StepUntil("the boat can be boarded again", () => player.Find(Come) != null);
        player.Step(240);
        Assert.NotNull(player.Find(Come));
    }

    /// <summary>Not even whether it has any.</summary>
    [Fact]
    public void AClubsPointsAreUnknownUntilTheBackendTellsThem()
    {
        using var player = RoadPlayer.AtLevel(RoadPlayer.Wherever(27), folder, 3);
        ClubModel? other = null;
        ClubsOperationManager.Inst.GetRecommendedClubs_ClubEntry_JoinNow(1, (found, _) => other = found!.clubs![0]);
        player.StepUntil("there is a club", () => other != null);
        // Set only after the club has been fetched. The three seconds hold back the points alone,
        // so that the window can be seen open without them.
        RoadPlayer.OnTheWay = static request => request.Path.Contains("rank", StringComparison.Ordinal) ? new Server.Trouble { Delay = TimeSpan.FromSeconds(3) } : null;
        // The callback gets the loaded window, and m_Club is set before Show so that it opens on
        // this club and not on the player's own.
        ClubInfoUIController.LoadAndCall(info =>
        {
            info!.m_Club = other;
            info.Show();
        }, false, false);
        player.StepUntil("it shows", static () => ClubInfoUIController.Inst is { IsShowing: true });
        // Checked while the ranking is still on its way. A "0" here would claim something that
        // nobody has told the game yet.
        Assert.Equal("-", Points());
        // Takes a plain number such as "950" by its digits and a grouped one such as "12,400" by
        // its comma; "-" passes neither check.
        player.StepUntil("its points have come", static () => Points().All(char.IsAsciiDigit) || Points().Contains(','));

        static string Points() => ClubInfoUIController.Inst!.head!.totalPointsTextUI!.Text;
    }

    /// <summary>He was advised to look around, and does it while he stands in his old club's village.</summary>
    [Fact]
    public void WhoChangesHisClubFindsEverythingOfTheNewOne()
    {
        using var player = RoadPlayer.AtLevel(RoadPlayer.Wherever(27), folder, 3);
        player.Click(Door);
        player.Click(Join);
        HearWelcome(player);
        // Kept as an object, since Club points to another one after the change.
        var old = Club!;
        // Puts him where the advice would have led him. The id given here is the one that
        // PriorClub has to return after the change.
        Services.Of<IClubRecommendationFlow>().PlaceIntoDiscoveryMode(old.clubId);
        ClubhouseUIV2Controller.FindClubs(null);
        player.StepUntil("other clubs are listed", () => Rows().Any());
        player.Step(60);
        player.Click(Rows().First());
        player.Click("window/join");
        player.Click("buttons/yes");
        // Club may be null between leaving and joining, so the condition asks for a club and for a
        // different id.
        player.StepUntil("he is in the other club", () => Club is { } club && club.clubId != old.clubId);
        // The condition acts as well as looks: while the guide speaks it follows him, and it ends
        // when the invitation is idle and can take the back key.
        player.StepUntil("he can ask his old mates along", () =>
        {
            if (RoadPlayer.IsGuideSpeaking)
                player.FollowGuide();
            return ClubInviteUIController.Inst is { IsAlreadyIdle: true };
        });
        Assert.Equal(old.clubId, Services.Of<IClubRecommendationFlow>().PriorClub());
        player.PressBack();
        player.StepUntil("they are asked", () => ClubInviteUIController.Inst is not { IsShowing: true });
        // The village has been open since he was in the old club, so its label shows whether an
        // open home takes over the new club's name.
        var village = ClubMainScreenView.Inst!.GameObject;
        Assert.Equal(Club!.name, village.GetComponentInChildren<ClubInfoView>(true)!.clubNameTextUI!.Text);
        player.Click(Exit);
        player.StepUntil("the map comes back", () => RoadPlayer.IsOnMap && player.Find(Door) != null);
        player.StepUntil("the way to the other islands is there", () => player.Find("back/panel/button") != null);
        player.StepUntil("the new club's chat is there", () => player.Find(ClubMember.Chat) != null);
        // The chat is checked apart from the village, because it has name labels of its own that
        // could still carry the old club.
        Assert.Contains(Club.name, ClubChatScreen.Inst!.clubName.Select(static label => label.Text));
        player.AssertContent();

        // Empty while the clubhouse isn't loaded or isn't showing, so callers can poll it from the
        // start. Rows that are inactive don't count.
        static IEnumerable<Jorn.V1_1.BetterButton> Rows() => ClubhouseUIV2Controller.Inst is not { IsShowing: true } house ? []
            : house.browseTabListRootNode!.GetComponentsInChildren<Jorn.V1_1.BetterButton>(false);
    }

    /// <summary>The line is slow, and he doesn't wait for it.</summary>
    [Fact]
    public void WhoClosesTheChoiceWhileHeIsLetInHearsOfHisClub()
    {
        using var player = RoadPlayer.AtLevel(RoadPlayer.Wherever(27), folder, 3);
        player.Click(Door);
        player.StepUntil("there is a choice", () => player.Find(Join) != null);
        // Two seconds are enough for the back key to close the choice before the answer to his
        // joining arrives.
        RoadPlayer.OnTheWay = static request => request.Path.EndsWith("clubs/members") ? new Server.Trouble { Delay = TimeSpan.FromSeconds(2) } : null;
        player.Click(Join);
        player.PressBack();
        player.StepUntil("he is in", static () => Club != null);
        // Either outcome will do, a message or the home itself, as long as he isn't left without a
        // word.
        player.StepUntil("he hears of it, or sees it", () => player.Find("buttons/ok") != null || ClubMainScreenController.IsShowing);
        player.ComeHome();
        player.StepUntil("his club's chat is there", () => player.Find(ClubMember.Chat) != null);
        // Breaking off in the middle must not leave overlays and popups held back once he is on
        // the map.
        Assert.False(ClubsOperationManager.Inst.AreOverlaysAndPopupsSuppressed());
    }

    /// <summary>The line breaks as the club lets him in, so that he taps once more.</summary>
    [Fact]
    public void WhoDidntHearThatHeWasLetInComesInWithTheNextTap()
    {
        using var player = RoadPlayer.AtLevel(RoadPlayer.Wherever(27), folder, 3);
        player.Click(Door);
        player.StepUntil("there is a choice", () => player.Find(Join) != null);
        // Joining gets no reply while this is set, so the game can't tell whether he was let in.
        RoadPlayer.OnTheWay = static request => request.Path.EndsWith("clubs/members") ? Server.Trouble.LostReply : null;
        player.Click(Join);
        player.Click("buttons/ok");
        // The second tap needs its answer, so the line is mended before it.
        RoadPlayer.OnTheWay = null;
        // Without an answer the game must not act as if he were a member, even if the server
        // already counts him as one.
        Assert.Null(Club);
        player.Step(60);
        player.Click(Join);
        player.StepUntil("he is in his club's home", static () => Club != null && ClubMainScreenController.IsShowing);
    }

    /// <summary>The volcano covers the home before the clouds do.</summary>
    [Fact]
    public void WhoLeavesTheHomeWhileItsVolcanoOpensCanLeaveItAgain()
    {
        using var player = RoadPlayer.AtLevel(RoadPlayer.Wherever(27), folder, 3);
        player.Click(Door);
        player.Click(Join);
        HearWelcome(player);
        player.Click("village/perks/touch");
        // Called directly and straight after the tap, so that the way out begins while the volcano
        // is still opening. Waiting in between would test the ordinary exit.
        ClubMainScreenView.Inst!.TriggerExit();
        player.ComeHome();
        Assert.False(ClubMainScreenController.IsShowing);
        player.AssertContent();
    }

    /// <summary>He is faster than the map, on which his marker still has to land.</summary>
    [Fact]
    public void WhoDoesntPlayForTheClubsQuestAfterAllFindsTheWholeMap()
    {
        using var player = RoadPlayer.AtLevel(RoadPlayer.Wherever(46), folder, 3);
        // Noted before the club is entered, to tell afterwards whether one of the map's buttons
        // stayed hidden.
        var buttons = Ways(player);
        player.Click(Door);
        player.Click(Join);
        HearWelcome(player);
        player.Click("club-row(Clone)/press");
        player.Click("bubble/play");
        player.StepUntil("a level is offered", () => player.Find("play/button") != null);
        // Going back here cuts short the way from the club to the level, so the map has to put its
        // buttons back without a level having been played.
        player.PressBack();
        player.StepUntil("all buttons are there again", () => buttons.SequenceEqual(Ways(player)));
        player.AssertContent();
    }

    /// <summary>
    /// Two places in the village that ask about the club in different ways; both must notice that
    /// he is no longer a member.
    /// </summary>
    [Theory]
    [InlineData("village/house")]
    [InlineData("village/perks/touch")]
    public void WhomHisClubHasLetGoFindsTheWayToOthers(string place)
    {
        using var player = RoadPlayer.AtLevel(RoadPlayer.Wherever(27), folder, 3);
        player.Click(Door);
        player.Click(Join);
        HearWelcome(player);
        // Goes to the network directly and without a callback, so the open home isn't told and
        // still shows a club that he is out of.
        ClubsNetwork.Inst.LeaveClub(PlayerData.GetPlayerData().userId!, null);
        player.Step(60);
        player.Click(place);
        // The guide may have his lesson to give first, and it is followed inside the condition
        // because the message can come only before or after it.
        player.StepUntil("he hears of it", () =>
        {
            if (RoadPlayer.IsGuideSpeaking)
                player.FollowGuide();
            return player.Find("buttons/ok") != null;
        });
        player.Step(30);
        player.Click("buttons/ok");
        player.StepUntil("other clubs can be joined", () => player.Find(Join) != null);
        // The game must have dropped the club from its cache, and not just closed the home.
        Assert.Null(Club);
        player.AssertContent();
    }

    /// <summary>By Sunday some stones are full, and on Monday all are to be filled anew.</summary>
    [Fact]
    public void WhoStandsInTheVillageSeesTheNewWeekBegin()
    {
        // 10 January 2027 is a Sunday, so one day more leads into the new week.
        var clock = new Watch(2027, 1, 10);
        // Brings the saved game to the level first; the player that the test goes on with is then
        // started from that folder with the same clock.
        RoadPlayer.Reach(RoadPlayer.Wherever(27), folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        player.Click(Door);
        player.Click(Join);
        HearWelcome(player);
        // The ground for the test: had no stone been full on Sunday, the zero on Monday would show
        // nothing.
        Assert.NotEqual(0, FullStones());
        // The day passes while the village is open, so the stones have to change without his
        // coming in anew.
        clock.Pass(TimeSpan.FromDays(1));
        player.StepUntil("the new stones are there", static () => FullStones() == 0);

        // Counts the ticks that are visible, on stones that are active themselves.
        static int FullStones() => ClubMainScreenView.Inst!.GameObject.GetComponentsInChildren<PerkStoneView>(false).Count(static stone => stone.tick!.ActiveInHierarchy);
    }

    /// <summary>The game asks for the player's club at any time, and the line may be slow.</summary>
    [Fact]
    public void AnAnswerFromBeforeHeJoinedTakesNobodyOutOfHisClub()
    {
        using var player = RoadPlayer.AtLevel(RoadPlayer.Wherever(27), folder, 3);
        var isAnswered = false;
        // Ten seconds hold back the answer to the question below, which is asked while he has no
        // club.
        RoadPlayer.OnTheWay = static request => request.Path.EndsWith("lorvane/clubs") ? new Server.Trouble { Delay = TimeSpan.FromSeconds(10) } : null;
        ClubsOperationManager.Inst.GetClubByUserId(PlayerData.GetPlayerData().userId!, (_, _) => isAnswered = true, true);
        player.Step(5);
        // By now the question is under way with its delay. The line is quick again, so joining
        // overtakes the old answer.
        RoadPlayer.OnTheWay = null;
        ClubMember.Join(player);
        player.StepUntil("the late answer is there", () => isAnswered);
        // The late answer knows nothing of his joining. If it were written into the cache as it
        // came, Club would be null here.
        Assert.NotNull(Club);
    }

    /// <summary>What the game knew of his club was out of date.</summary>
    [Fact]
    public void WhoGoesOnBeforeHisClubIsFoundIsntCalledBack()
    {
        using var player = RoadPlayer.AtLevel(RoadPlayer.Wherever(40), folder, 4);
        ClubMember.Join(player);
        player.StepUntil("he may go there", () => player.Find(Door) != null);
        // Makes the door look his club up again, which opens the gap in which he can go on to a
        // level.
        ClubHudButtonController.Inst!.ForgetClub();
        var isAnswered = false;
        // Notes that the lookup was made and lets other requests pass. The flag is set as the
        // request goes by, 2.5 seconds before its answer.
        RoadPlayer.OnTheWay = request =>
        {
            if (!request.Path.EndsWith("lorvane/clubs"))
                return null;
            isAnswered = true;
            return new() { Delay = TimeSpan.FromSeconds(2.5) };
        };
        player.Click(Door);
        player.ChooseLevel();
        player.StepUntil("the level can begin", static () => RoadPlayer.IsBeforeLevel);
        // Gives the delayed answer time to arrive, since that is what could wrongly open the home
        // over the level.
        player.Step(300);
        // Without this the test would also pass if the door had asked for nothing.
        Assert.True(isAnswered);
        Assert.False(ClubMainScreenController.IsShowing);
    }

    /// <summary>A leader writes, and the line is bad.</summary>
    [Fact]
    public void OnABadLineTheBoardShowsWhatTheClubHas()
    {
        using var player = RoadPlayer.AtLevel(RoadPlayer.Wherever(40), folder, 4);
        // The server runs in the same process, and this cast reaches its store, so that the test
        // can read what has been recorded there.
        var backend = ((Server.BackendDoor)Halcyra.Networking.NetworkDoor.Handler).Backend;
        ClubsOperationManager.Inst.CreateClub("Quiet Corner", "Come in", "crest3", 1, ClubType.invite_only, static (_, _) => { });
        player.StepUntil("there is a club", static () => Club != null);
        ClubBulletinUIController.LoadAndCall(static notes => notes!.Show(), false, true);
        // The server answers but refuses, which is not the same as a lost line: the game learns
        // for certain that the note wasn't taken.
        RoadPlayer.OnTheWay = static request => request.Path.Contains("bulletin") ? new() { Instead = Server.Reply.Refusal("server busy") } : null;
        Write("Lost on the way");
        player.StepUntil("he hears that it didn't work", () => player.Find("buttons/ok") != null);
        player.Step(60);
        // A note that was refused must not stay on the board as if it had been pinned.
        Assert.Empty(Papers());
        player.Click("buttons/ok");
        player.Step(60);
        // Escape ends the typing, then it gives up the note, and the board stays.
        player.PressBack();
        player.PressBack();
        RoadPlayer.OnTheWay = null;
        Write("Arrived");
        player.StepUntil("it hangs there", static () => Club!.GetClubBulletinsLength() > 0);
        player.Step(60);
        Assert.Equal(["Arrived"], Papers());
        // Events are gathered before they go out, so they are sent now instead of waiting for
        // their time.
        Services.Of<ILorvaneOvmarkAnalyticsReporter>().ImmediatelySendPendingAnalyticEvents();
        player.StepUntil("the backend knows of both as notes of the newer chat", () =>
            backend.Transact(static store => Server.AnalyticEvents.Find(store, "ui_events", "clubs_notes")).Count(static told => $"{told["value_varchar2"]}" == "add_note") == 2);

        // With five seconds for each answer, the second note is written while the first is still
        // on its way. Both must end up on the board, in the order of writing.
        RoadPlayer.OnTheWay = static request => request.Path.Contains("bulletin") ? new() { Delay = TimeSpan.FromSeconds(5) } : null;
        Write("Slow");
        Write("Right after it");
        player.StepUntil("the last one hangs there", static () => Club!.clubBulletins!.Any(static note => note.bulletinMessage == "Right after it"));
        player.Step(60);
        Assert.Equal(["Arrived", "Slow", "Right after it"], Papers());

        void Write(string text)
        {
            player.Click("buttons/add");
            player.StepUntil("he can write", () => player.Find("field/save") != null);
            // Only the paper that is being written has its input field active, and that tells it
            // from the notes already hanging there.
            Board().GetComponentsInChildren<ClubBulletinListItem>(false).First(static paper => paper.messageInputField!.GameObject.ActiveInHierarchy).messageInputField!.Text = text;
            player.Click("field/save");
        }

        static GameObject Board() => ClubBulletinUIController.Inst!.notesRoot!;

        // The game's own notes hang there, too.
        static List<string> Papers() => [.. Board().GetComponentsInChildren<ClubBulletinListItem>(false).Select(static paper => paper.msgText!.Text)
            .Except((Club!.adminBulletins ?? []).Select(static note => note.GetText()))];
    }

    /// <summary>He looks at the letters in the clubhouse, and then at the fire.</summary>
    [Fact]
    public void ALeaderSeesAtTheFireWhomHeHasLetInOrSentAway()
    {
        // Filled by the callback in the founder's session and needed after it, for the address of
        // the letter and in its text.
        string? id = null;
        using (var founder = RoadPlayer.AtLevel(RoadPlayer.Wherever(40), folder, 4))
        {
            ClubsOperationManager.Inst.CreateClub("Quiet Corner", "Come in", "crest3", 1, ClubType.invite_only, (club, _) => id = club!.clubId);
            founder.StepUntil("there is a club", () => id != null);
        }
        // Somebody without a club, so that nothing stands against letting him in.
        var person = Server.People.OfClub(null).First();
        // The letter is laid into the club's own mailbox between the two sessions, so the leader
        // finds it there on his return.
        Postman.Bring(folder, [("request", $$"""{"clubId":"{{id}}","requesterId":"{{person.Id}}","requesterName":"{{person.Name}}","userId":"{{person.Id}}"}""")], "club_" + id);
        using var player = RoadPlayer.Return(folder);
        player.Click(Door);
        HearWelcome(player);
        ClubhouseUIV2Controller.ShowInbox();
        player.Click("request/ok");
        player.StepUntil("the letter is answered", () => player.Find("request/ok") == null);
        player.Step(60);
        player.PressBack();
        // Two seats, the leader's and the newcomer's. The exit must be back as well, for only then
        // is the clubhouse closed and the fire in view.
        player.StepUntil("the newcomer sits there", () => player.Find(Exit) != null && Sitting() == 2, 10);
        ClubsOperationManager.Inst.KickMember(person.Id, static (_, _) => { });
        player.StepUntil("nobody else sits there", () => Sitting() == 1, 10);

        static int Sitting() => SceneManager.FindComponents<CampfireSeat>().Count(static seat => seat.GameObject.ActiveInHierarchy);
    }

    /// <summary>The club thinks about it, and the answer comes by letter.</summary>
    [Fact]
    public void WhoHasAskedToJoinIsntOfferedToAskAgain()
    {
        const string ask = "window/join";
        using var player = RoadPlayer.AtLevel(RoadPlayer.Wherever(40), folder, 4);
        // Takes the first club that isn't public, because an open one would let him in at once and
        // leave nothing to wait for.
        var id = Enumerable.Range(0, Server.People.Clubs).Select(Server.ClubRecord.Original).First(static club => club is { IsPublic: false, Island: 1 }).Id;
        ClubModel? closed = null;
        ClubsOperationManager.Inst.GetClubByClubId(id, (found, _) => closed = found);
        player.StepUntil("the club is known", () => closed != null);
        Look();
        player.Click(ask);
        player.Click("buttons/ok");
        player.Step(60);
        Assert.Null(player.Find(ask));
        player.PressBack();
        player.StepUntil("it closes", static () => ClubInfoUIController.Inst is not { IsShowing: true });
        // Shows the same ClubModel as before, fetched before he asked. That he has asked must
        // therefore be known from elsewhere.
        Look();
        Assert.Null(player.Find(ask));

        // Waits for the member rows before anything is judged, since the join button's absence
        // means nothing while the window is still filling.
        void Look()
        {
            ClubInfoUIController.LoadAndCall(info =>
            {
                info!.m_Club = closed;
                info.Show();
            }, false, false);
            player.StepUntil("its members show", () => player.Find("rows/member(Clone)") != null);
            player.Step(60);
        }
    }

    [Fact]
    public void AClubIsFoundedOnceForItsPrice()
    {
        using var player = RoadPlayer.AtLevel(RoadPlayer.Wherever(40), folder, 4);
        player.Click(Door);
        player.Click("Club Entry/panel/create");
        player.StepUntil("it can be named", () => player.Find(Found) != null);
        var founding = ClubCreateController.Inst!;
        (founding.nameInputField!.Text, founding.mottoInputField!.Text) = ("Fucking Palms", "We like the shade");
        // The wording of the name is refused here: a message comes, and no club is founded.
        player.Click(Found);
        player.Click("content/buttons/ok");
        Assert.Null(Club);
        founding.nameInputField.Text = "Seven Palms";
        var (coins, price) = (RoadPlayer.Coins, ClubsCfg.Inst!.costToCreateClub);
        // One coin more than he has: with 5000 coins the price is 5001. The name is a good one by
        // now, so the price alone stands in the way.
        ClubsCfg.Inst.costToCreateClub = (int)coins + 1;
        player.Step(60);
        player.Click(Found);
        player.Click("content/buttons/ok");
        Assert.Null(Club);
        // The configuration is shared by the whole process, so the price must go back before the
        // founding that is meant to succeed.
        ClubsCfg.Inst.costToCreateClub = price;
        player.Step(60);
        RoadPlayer.LoseAnAnswer("lorvane/clubs");
        player.Click(Found, 2);
        player.StepUntil("the club is there", static () => Club != null);
        player.Step(120);
        // The lost answer makes the game ask again, and the price must be gone once all the same.
        // The steps before give a second charge time to show.
        Assert.Equal(("Seven Palms", coins - price), (Club!.name, RoadPlayer.Coins));
        player.AssertContent();
    }

    /// <summary>The line breaks as his club is founded, so that he taps once more.</summary>
    [Fact]
    public void WhoDidntHearThatHisClubWasFoundedPaysForItOnce()
    {
        using var player = RoadPlayer.AtLevel(RoadPlayer.Wherever(40), folder, 4);
        player.Click(Door);
        player.Click("Club Entry/panel/create");
        player.StepUntil("it can be named", () => player.Find(Found) != null);
        (ClubCreateController.Inst!.nameInputField!.Text, ClubCreateController.Inst.mottoInputField!.Text) = ("Seven Palms", "We like the shade");
        var coins = RoadPlayer.Coins;
        // Limited to POST, because lookups of clubs use the same path and should go on working.
        RoadPlayer.OnTheWay = static request => request.Method == "POST" && request.Path.EndsWith("lorvane/clubs") ? Server.Trouble.LostReply : null;
        player.Click(Found);
        player.Click("content/buttons/ok");
        RoadPlayer.OnTheWay = null;
        Assert.Null(Club);
        player.Step(60);
        // The form still holds the name and motto, so the same founding is sent again. He must get
        // his club and not a refusal because the name is taken.
        player.Click(Found);
        player.StepUntil("he is in his club's home", static () => Club != null && ClubMainScreenController.IsShowing);
        Assert.Equal(("Seven Palms", coins - ClubsCfg.Inst!.costToCreateClub), (Club!.name, RoadPlayer.Coins));
    }

    /// <summary>On a Monday the gold rush begins, on a Thursday the race. He hasn't looked at his club since the start.</summary>
    [Theory]
    [InlineData(4, true)]
    [InlineData(7, false)]
    public void TheMapCallsMembersToTheirClubsEvent(int day, bool isGoldRush)
    {
        // 4 January 2027 is a Monday and 7 January a Thursday, which are the days that the two
        // cases need.
        var clock = new Watch(2027, 1, day);
        RoadPlayer.Reach(RoadPlayer.Wherever(40), folder, 3, clock: clock);
        // Joins in a session of its own, so that the next one starts with a member who hasn't
        // opened his club yet.
        using (var member = RoadPlayer.Return(folder, clock))
            ClubMember.Join(member);
        using var player = RoadPlayer.Return(folder, clock);
        var tray = SceneManager.FindComponents<ClubHudButtonEventTrayView>().Single();
        player.StepUntil("the map tells of it", () => tray.eventTrayGO!.ActiveInHierarchy);
        // Compares the picture object itself, so a tray that is visible but tells of the other
        // event fails.
        Assert.Same(isGoldRush ? tray.competition : tray.race, tray.image!.Sprite);
    }

    /// <summary>The game asks without the letters that it doesn't know.</summary>
    [Theory]
    [InlineData("Grüne Insel", "grüne")]
    [InlineData("Seven Palms", "seven palms")]
    public void WhoLooksForHisOwnClubFindsIt(string name, string words)
    {
        using var player = RoadPlayer.AtLevel(RoadPlayer.Wherever(40), folder, 4);
        // The club is open to invited players only, so the search has to find it although nobody
        // can simply join it.
        ClubsOperationManager.Inst.CreateClub(name, "Come in", "crest3", 1, ClubType.invite_only, static (_, _) => { });
        player.StepUntil("there is a club", static () => Club != null);
        ClubhouseUIV2Controller.FindClubs(null);
        player.StepUntil("he can search", () => player.Find("browse/go") != null);
        var house = ClubhouseUIV2Controller.Inst!;
        house.searchInputUI!.Text = words;
        player.Click("browse/go");
        // Compared by id, as another club might have a similar name.
        player.StepUntil("it is found", () => house.browseTabListRootNode!.GetComponentsInChildren<ClubEntryV2UI>(false).Any(static row => row.curClub?.clubId == Club!.clubId));
    }

    /// <summary>
    /// The names are sorted, so two lists are equal when the same buttons are there, in whatever
    /// order the scene gives them.
    /// </summary>
    private static List<string> Ways(RoadPlayer player) => [.. player.Buttons().Select(RoadPlayer.NameOf).Where(static name => name.Contains("button/panel")).Order()];

    /// <summary>
    /// Turns the callback into a result by stepping the game until it has run. A null list becomes
    /// an empty one, so the wait ends and the caller's check fails instead.
    /// </summary>
    private static List<string?> Members(RoadPlayer player)
    {
        List<string?>? members = null;
        ClubsOperationManager.Inst.GetMemberList(Club!.clubId, (list, _) => members = [.. (list ?? []).Select(static member => member.userId)]);
        player.StepUntil("the members are known", () => members != null);
        return members!;
    }

    /// <summary>Pictures, some words, and a gift.</summary>
    private static void HearWelcome(RoadPlayer player)
    {
        // The parts of the welcome come with pauses between them, so one quiet moment isn't the
        // end. This counts the quiet checks in a row.
        var quiet = 0;
        player.StepUntil("the welcome is over", () =>
        {
            // Pages and gift go before the guide. What appears is dealt with inside the condition,
            // because neither number nor order is known beforehand.
            if ((player.Find(Introduced) ?? player.Find(Gift)) is { } next)
                player.Click(next);
            else if (RoadPlayer.IsGuideSpeaking)
                player.FollowGuide();
            // Starts again at 0 when the guide speaks or the exit is gone: if he speaks after 200
            // quiet checks, 241 new ones are needed.
            quiet = player.Find(Exit) != null && !RoadPlayer.IsGuideSpeaking ? quiet + 1 : 0;
            return quiet > 240;
        });
    }
}
