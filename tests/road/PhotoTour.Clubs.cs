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
        player.StepUntil("all that is new was shown", () =>
        {
            if ((player.Find("reward/panel/exit") ?? player.Find("chest/panel/exit")) is { } prize)
                player.Click(prize);
            return player.Find("bottom/play") != null;
        });
        var tunnel = SceneManager.FindComponents<ScrollView>().Single(static view => view.Transform.Parent!.Parent!.Name == "Dig");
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
        ClubsOperationManager.Inst.CreateClub("Quiet Corner", "Come in", "crest3", 1, ClubType.invite_only, static (_, _) => { });
        player.StepUntil("the club's chat is there", () => player.Find(ClubMember.Chat) != null);
        player.Click("club button/panel/button");
        player.StepUntil("the village is explained", () =>
        {
            player.FollowGuideOn();
            return player.Find("Introduction/panel/window/content/ok") != null;
        });
        player.Click("Introduction/panel/window/content/ok");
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
}
