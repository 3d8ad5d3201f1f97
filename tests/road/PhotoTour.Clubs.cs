/*
 * Photographs club life in four tours: the dig, a newly founded village, a member's weekend and a
 * dig watched from outside. The first joins a club on the map and the second founds one, while the
 * last two come back as members through ReturnAsMember and go into the village through
 * EnterVillage. News, gifts and the guide can stand in the way at many points, so several waits
 * have conditions that also click or follow the guide until the wanted button is there. The clocks
 * start on set days, since what is open depends on the date.
 */
namespace Tests.Road;

/// <summary>What clubs do together, apart from their gifts.</summary>
public sealed partial class PhotoTour
{
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(960, 540, "de")]
    [View(2560, 1080, "de")]
    public void DeepFinds(int width, int height, string language)
    {
        using var album = OpenAlbum("deep finds", width, height, language);
        var clock = new Watch(2027, 1, 20);
        RoadPlayer.Reach(80, folder, 3, album.Window, clock);
        using var player = new RoadPlayer(folder, 3, album.Window, clock);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        ClubMember.Join(player);
        player.Click("dig button/panel/button");
        // The story has two pages with the same button, so each page is awaited, photographed and
        // then turned.
        for (var page = 0; page < 2; page++)
        {
            player.StepUntil("somebody has told something", () => player.Find("story/go on") != null);
            album.Photograph("story");
            player.Click("story/go on");
        }
        player.StepUntil("the season is explained", () => player.Find("Introduction/panel/window/close") != null);
        player.Step(60);
        album.Photograph("explained");
        player.Click("Introduction/panel/window/close");
        // Clicks away each reward or chest as it appears; the play button at the bottom shows that
        // none is left in front.
        player.StepUntil("all that is new was shown", () =>
        {
            if ((player.Find("reward/panel/exit") ?? player.Find("chest/panel/exit")) is { } prize)
                player.Click(prize);
            return player.Find("bottom/play") != null;
        });
        // There must be exactly one scroll view whose grandparent is named Dig, or Single throws.
        // The search reads the grandparent of the views it finds, so a view without one would
        // break it too.
        var tunnel = SceneManager.FindComponents<ScrollView>().Single(static view => view.Transform.Parent!.Parent!.Name == "Dig");
        // The position runs from 0 at one end to 1 at the other, so 0.2 lies a fifth of the way
        // along.
        foreach (var (place, name) in new[] { (0, "the shaft"), (0.2f, "the digger") })
        {
            tunnel.HorizontalNormalizedPosition = place;
            player.Step(60);
            album.Photograph(name);
        }
        player.AssertContent();
    }

    /// <summary>A village in which nobody else lives yet.</summary>
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(960, 540, "de")]
    [View(2560, 1080, "de")]
    public void NewClub(int width, int height, string language)
    {
        using var album = OpenAlbum("new club", width, height, language);
        using var player = RoadPlayer.AtLevel(60, folder, 3, album.Window);
        // The answer is ignored; that the club exists is seen by its chat, which the next line
        // awaits.
        ClubsOperationManager.Inst.CreateClub("Quiet Corner", "Come in", "crest3", 1, ClubType.invite_only, static (_, _) => { });
        player.StepUntil("the club's chat is there", () => player.Find(ClubMember.Chat) != null);
        player.Click("club button/panel/button");
        player.StepUntil("the village is explained", () =>
        {
            player.FollowGuideOn();
            return player.Find("Introduction/panel/window/content/ok") != null;
        });
        player.Click("Introduction/panel/window/content/ok");
        // The same kind of wait as before the introduction, but now the guide is followed until
        // his gift can be collected.
        player.StepUntil("the guide has given his gift", () =>
        {
            player.FollowGuideOn();
            return player.Find("panel/collect/button") != null;
        });
        player.Click("panel/collect/button");
        player.StepUntil("the village is free", () => player.Find("panel/league/sign") != null);
        player.Step(60);
        album.Photograph("village");
        player.Click("panel/league/sign");
        player.Step(240);
        album.Photograph("league");
        player.AssertContent();
    }

    /// <summary>On the map, the next time after he has joined a club.</summary>
    private RoadPlayer ReturnAsMember(HeadlessWindow window, Watch clock)
    {
        // Starts the program three times in one folder: to reach level 40, to join, and to return.
        // The joining player is disposed before the last start, so that the returning one begins
        // with the membership already in the save. The caller disposes the player it gets.
        RoadPlayer.Reach(40, folder, 3, window, clock);
        using (var member = RoadPlayer.Return(folder, clock, window))
            ClubMember.Join(member);
        return RoadPlayer.Return(folder, clock, window);
    }

    /// <summary>On a weekend with a sale: the village, what the club writes, and a level with tributes that is given up.</summary>
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(1280, 720, "de")]
    [View(960, 540, "en")]
    [View(960, 540, "de")]
    public void MembersWeekend(int width, int height, string language)
    {
        using var album = OpenAlbum("weekend", width, height, language);
        var clock = new Watch(2027, 1, 8);
        using var player = ReturnAsMember(album.Window, clock);
        player.Step(600);
        album.Photograph("map");
        EnterVillage(player);
        album.Photograph("village");
        player.ComeHome();
        // Sets the state of the club's recommendation by hand, in this order and before the inbox
        // is opened, so that its letter can be among those photographed.
        Services.Of<IClubRecommendationFlow>().PlaceIntoDiscoveryMode("");
        ClubRecommendationSyncData.Inst.inboxMsgPendingOptInOrDismiss.Data = true;
        Services.Of<IClubRecommendationFlow>().JoinedClub();
        player.Click("inbox button/panel/button");
        player.StepUntil("the inbox has looked", () => player.Find("letters-tab") != null);
        player.Click("letters-tab");
        player.Step(60);
        album.Photograph("letters");
        player.ComeHome();
        // Ties the first tribute to level 40, the one to which the save was brought, so that
        // giving up this level leaves a tribute behind.
        ClubPerksTributeData.Inst.Slots.First().tributeLevelId.Data = 40;
        player.BeginLevel();
        player.WaitForTable();
        player.Click("panel/menu");
        player.Step(60);
        Open(player, album, "options/quit", "leaving tributes behind");
        player.AssertContent();
    }

    /// <summary>He has missed the day on which one could join, and watches the others.</summary>
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(1280, 720, "de")]
    [View(960, 540, "en")]
    [View(960, 540, "de")]
    public void OthersDig(int width, int height, string language)
    {
        using var album = OpenAlbum("others dig", width, height, language);
        var clock = new Watch(2027, 1, 4);
        using var player = ReturnAsMember(album.Window, clock);
        player.Step(600);
        album.Photograph("map");
        // Moves the clock while the program runs, from 4 to 5 January, so the day passes without a
        // new start. The map is photographed before it and the village after it.
        clock.Ahead += TimeSpan.FromHours(24);
        EnterVillage(player);
        album.Photograph("village");
        player.Click("gold-rush/way");
        // The lobby's close button can be there while its data is still loading, so both are
        // awaited before the picture.
        player.StepUntil("the lobby opens", () => player.Find("Gold Rush/panel/close") != null && !Services.Of<IClubCompetitionUIManager>().DataLoading());
        player.Step(120);
        album.Photograph("lobby");
        player.AssertContent();
    }

    /// <summary>
    /// Opens the village from the map and returns only when nothing more comes up by itself.
    /// Callers can then photograph it or click in it at once.
    /// </summary>
    private static void EnterVillage(RoadPlayer player)
    {
        player.Click("club button/panel/button");
        // Counts the checks in a row in which the village was open and the guide silent. One gift
        // or lesson follows another with gaps between, so a single quiet moment proves nothing.
        var quiet = 0;
        player.StepUntil("the village is free", () =>
        {
            player.FollowGuideOn();
            // The introduction is looked for before the gift, and one of them at most is clicked
            // in each check.
            if ((player.Find("Introduction/panel/window/content/ok") ?? player.Find("panel/collect/button")) is { } news)
                player.Click(news);
            // Any disturbance sets the count back: after 200 quiet checks a word from the guide
            // makes it 0, and 241 in a row are needed again.
            quiet = player.Find("Club Home/panel/close") != null && !RoadPlayer.IsGuideSpeaking ? quiet + 1 : 0;
            return quiet > 240;
        });
    }
}
