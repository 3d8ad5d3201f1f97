/*
 * Walks through the animal sanctuary in three ways: a full visit with purchases, a decoration that
 * is won, and the guided first animal. Keeper supplies the door, the exit and the longer stretches
 * of play. The first two tests settle an animal before they go in, then enter the panda's habitat
 * and work through AnimalHabitatView.Inst, which they may touch only once the habitat is open.
 * Steps between clicks give windows time to come and go, so their order matters.
 */
namespace Tests.Road;

public sealed partial class PhotoTour
{
    /// <summary>The map of the animals, a habitat, and what can be done there.</summary>
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(1280, 720, "de")]
    [View(960, 600, "en")]
    [View(2560, 1080, "de")]
    public void Animals(int width, int height, string language)
    {
        using var album = OpenAlbum("animals", width, height, language);
        RoadPlayer.Reach(36, folder, 3, album.Window);
        using var player = new RoadPlayer(folder, 3, album.Window);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        // The panda's habitat is entered and raised a level further on, so this has to come before
        // the door is used.
        Keeper.Settle(player, 1);
        player.Click(Keeper.Door);
        player.StepUntil("the greeting comes", static () => Keeper.IsInSanctuary);
        player.Step(150);
        album.Photograph("greeting");
        player.Step(300);
        album.Photograph("map");
        player.Click("panel/map/panda");
        player.Step(300);
        album.Photograph("entering");
        // The exit is found once the habitat is there, which makes it the sign that the view
        // behind Inst can be used.
        player.StepUntil("the habitat opens", () => player.Find(Keeper.Exit) != null);
        player.Step(120);
        album.Photograph("habitat");
        // Opens the shop through the view rather than by a click, so the picture does not depend
        // on how hungry the animal is.
        AnimalHabitatView.Inst!.feedingView.CreateKibbleShopPopup(false);
        player.Step(60);
        album.Photograph("food");
        player.Click("/packs/pack(Clone)/buy");
        player.Step(60);
        album.Photograph("the question about food");
        player.Click("question/window/buy");
        player.Step(120);
        album.Photograph("food bought");
        // The celebration comes up after the purchase and has to be collected before the shop
        // behind it can be closed.
        player.Click("SanctuaryCelebration/panel/collect/button");
        player.Step(90);
        album.Photograph("after food");
        player.Click("kibble shop(Clone)/window/close");
        player.Step(60);
        // Plays the sequence directly, without feeding the animal up to a new level. GetHabitat
        // must already know the panda.
        AnimalHabitatView.Inst!.ShowLevelUpSequence(Services.Of<IAnimalSanctuaryManager>().GetHabitat("panda")!, null);
        player.Step(90);
        album.Photograph("level up");
        player.Click("level up(Clone)/panel/ok");
        player.Step(60);
        // Clicks the view of the slot itself, looked up by its id, so no path in the scene is
        // needed.
        player.Click(AnimalHabitatView.Inst!.MapView!.FindDecoSlotById("slot3")!.DecoView!);
        player.Step(60);
        album.Photograph("decorations");
        player.Click("/1/face/deco_icon_button");
        player.Step(60);
        album.Photograph("trying one");
        player.Click("/yes");
        player.Step(120);
        album.Photograph("bought");
        // The same celebration is photographed in stages: 120 steps after the purchase, and again
        // 240 steps later, before it is collected.
        player.Step(240);
        album.Photograph("what it brings");
        player.Click("SanctuaryCelebration/panel/collect/button");
        player.Step(150);
        album.Photograph("its points");
        player.Click("/ok");
        player.Step(120);
        album.Photograph("after it");
        player.Click(Keeper.Exit);
        // Leaving goes back in two stages, from the habitat to the map of animals and from there
        // to the island.
        player.StepUntil("the map of animals comes back", static () => Keeper.IsInSanctuary);
        player.Step(120);
        album.Photograph("back");
        player.Click("hud/close");
        player.StepUntil("the map comes back", static () => RoadPlayer.IsOnMap);
        player.Step(60);
        album.Photograph("island");
        player.AssertContent();
    }

    /// <summary>While streak mania runs, one of its prizes is a decoration.</summary>
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(960, 600, "de")]
    public void DecorationToWin(int width, int height, string language)
    {
        using var album = OpenAlbum("decoration to win", width, height, language);
        using var player = AtTime(60, new DateTimeOffset(2027, 3, 4, 20, 0, 0, TimeSpan.Zero), album);
        Keeper.Settle(player, 1);
        player.Click(Keeper.Door);
        player.StepUntil("the sanctuary comes", static () => Keeper.IsInSanctuary);
        // Being in the sanctuary is not enough: the panda's button must also be there before it is
        // clicked.
        player.StepUntil("its map can be touched", () => player.Find("panel/map/panda") != null);
        player.Step(300);
        player.Click("panel/map/panda");
        player.StepUntil("the habitat opens", () => player.Find(Keeper.Exit) != null);
        player.Step(120);
        var place = AnimalHabitatView.Inst!.MapView!.FindDecoSlotById("slot2")!.DecoView!;
        // Brings the slot into focus first and allows 60 steps for it, so that the click after it
        // meets the slot.
        AnimalHabitatView.Inst.FocusSlot(place.Transform, null, 0.3f, false);
        player.Step(60);
        player.Click(place);
        player.Step(60);
        album.Photograph("decorations");
        // Single demands exactly one such list in the scene and throws otherwise, so the
        // decorations have to be open by now.
        SceneManager.FindComponents<LoopVerticalScrollRect>().Single().JumpToRow(1);
        player.Step(20);
        // More than one button can end in this path, so the last match is taken and clicked as an
        // object. Last throws if there is none.
        player.Click(player.Buttons().Last(static button => RoadPlayer.NameOf(button).EndsWith("/1/face/deco_icon_button")));
        player.Step(60);
        album.Photograph("where it is won");
        // Claims the prize directly, which shows the same decoration as won without playing for
        // it.
        Services.Of<IRewardClaimCenter>().ClaimAndShowRewardSequence("rw_deco_dragon", "tour", "");
        player.Step(120);
        album.Photograph("won");
        player.AssertContent();
    }

    /// <summary>The guide leads to the first animal and through all that it needs.</summary>
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(960, 600, "de")]
    public void FirstAnimal(int width, int height, string language)
    {
        using var album = OpenAlbum("first animal", width, height, language);
        // Unlike the other visits, this one says that the animals are still unknown, so that the
        // guide has something to teach.
        RoadPlayer.Reach(34, folder, 3, album.Window, knowsAnimals: false);
        using var player = new RoadPlayer(folder, 3, album.Window);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        // LearnAll and GoHome take their own pictures through the camera they are given, and they
        // run in this order because the way home starts where the lessons end.
        Keeper.LearnAll(player, album.Photograph);
        Keeper.GoHome(player, album.Photograph);
        player.Step(120);
        album.Photograph("home");
        player.AssertContent();
    }
}
