namespace Tests.Road;

public sealed partial class PhotoTour
{
    /// <summary>What the guide teaches those who began on the beach.</summary>
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(960, 600, "de")]
    public void LessonsOfTheBeach(int width, int height, string language)
    {
        using var album = OpenAlbum("lessons of the beach", width, height, language);
        using (var player = new RoadPlayer(folder, 5, album.Window, beach: true))
        {
            player.StepUntil("the story begins", static () => SceneManager.FindComponents<LorvaneStoryFtueView>().Any(static story => story.panel is { ActiveInHierarchy: true }));
            player.Step(60);
            album.Photograph("story");
            player.StepUntil("the lesson begins", static () => RoadPlayer.IsGuideSpeaking);
            player.Step(150);
            album.Photograph("first lesson");
        }
        using (var player = BeachRoad.AtLevel(12, Directory.CreateDirectory(Path.Combine(folder, "later")).FullName, album.Window))
        {
            BeachRoad.Begin(player);
            BeachRoad.Strand(player, fits: true);
            player.Step(60);
            player.Click("over/slide/end/panel/button");
            Watch(player, "last match");
            player.PlayCard();
            Watch(player, "more cards");
            player.Click("over/slide/more/panel/button");
            player.WaitForTable();
            BeachRoad.Leave(1);
            BeachRoad.Strand(player);
            Watch(player, "wild card");
            player.PlayLevel();
            player.ReturnToMap();
            BeachRoad.Begin(player);
            BeachRoad.Leave(7);
            RoadPlayer.LetOnlyOneFit(0);
            player.PlayCard();
            Watch(player, "volcano");
            player.FollowGuide();
            RoadPlayer.StockCard!.cardType = Card.CardType.MokuGolden;
            player.TurnStock();
            Watch(player, "golden moku");
            player.AssertContent();
        }

        void Watch(RoadPlayer player, string name)
        {
            player.StepUntil($"the guide speaks: {name}", static () => RoadPlayer.IsGuideSpeaking);
            player.Step(100);
            album.Photograph(name);
        }
    }
}
