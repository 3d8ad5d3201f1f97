/*
 * Plays the whole stay of a panda in the sanctuary through the real buttons, and separately lines
 * up animals of three kinds to photograph their animations. In the first tour a clock that is
 * moved by hand replaces the long waits, and StepUntil holds the script back until the next button
 * exists. Friends and Slot look up the current animals and the occupied place whenever they are
 * read, so the script sees growth and changes without keeping references.
 */
namespace Tests.Road;

public sealed partial class PhotoTour
{
    /// <summary>The life of a panda: it is found, greeted and named, eats, grows up and goes home.</summary>
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(960, 600, "de")]
    public void Friend(int width, int height, string language)
    {
        using var album = OpenAlbum("friend", width, height, language);
        var clock = new Watch(2026, 12, 28);
        RoadPlayer.Reach(36, folder, 3, album.Window, clock);
        using var player = new RoadPlayer(folder, 3, album.Window, clock);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        Keeper.Settle(player, 0);
        player.Click(Keeper.Door);
        player.StepUntil("the sanctuary comes", () => player.Find("/rescue_button") != null);
        player.Step(60);
        album.Photograph("before the rescue");
        player.Click("/rescue_button");
        foreach (var moment in new[] { "searching", "still searching", "eyes" })
        {
            player.Step(95);
            album.Photograph(moment);
        }
        player.StepUntil("the search is over", () => player.Find("/rescue_now_button") != null);
        // The button that would end the search at once is only awaited, not pressed. Nine hours
        // pass on the clock instead, which brings the search to its end.
        album.Photograph("on the way");
        clock.Pass(TimeSpan.FromHours(9));
        player.StepUntil("somebody is found", () => player.Find("celebration/ok") != null, 90);
        player.Step(60);
        album.Photograph("found");
        player.Click("celebration/ok");
        player.Step(60);
        album.Photograph("waiting");
        player.Click("/greet_button");
        player.StepUntil("it wants a name", () => player.Find("ask/ok") != null);
        player.Step(60);
        album.Photograph("naming");
        player.Click("/dice");
        player.Step(30);
        album.Photograph("named");
        player.Click("ask/ok");
        player.StepUntil("it has one", () => player.Find("done/go") != null);
        player.Step(60);
        album.Photograph("welcome");
        player.Click("done/go");
        player.StepUntil("the habitat opens", () => player.Find(Keeper.Exit) != null);
        player.Step(90);
        album.Photograph("habitat");
        // One round is one meal, after which nine hours pass so that the animal can be fed again.
        // The loop ends as soon as an animal may be released; the limit of 30 keeps a panda that
        // never grows up from holding the test forever.
        for (var meal = 0; meal < 30 && !Friends.Any(static friend => friend.ReadyToRelease); meal++)
        {
            // Kept from before the meal, because growth is recognised below by comparing the age
            // before and after eating.
            var age = Friends[0].Age;
            // The last feeding time may just be ending.
            for (var taps = 0; taps < 10 && player.Find("/feed_confirm_button") == null; taps++)
            {
                // The feed button is pressed only while the feeding view is closed. If feeding
                // time ends between two tries, the next try opens it again; otherwise only the tap
                // on the animal is repeated, until the confirm button shows or ten tries are used
                // up.
                if (!SceneManager.FindComponents<AnimalHabitatFeedingView>().First().IsActive())
                    player.Click("feeding hud/feed");
                player.Step(40);
                player.Click(Slot.GameObject.GetComponentInChildren<AnimalView>()!);
                player.Step(40);
            }
            if (meal == 0)
                album.Photograph("feeding");
            player.Click("/feed_confirm_button");
            player.Step(70);
            if (meal == 0)
                album.Photograph("eating");
            var hasGrown = Friends[0].Age != age;
            // Runs only if this meal changed the age: five pictures, 32 frames apart, named after
            // the new age, follow the change.
            for (var shot = 1; hasGrown && shot <= 5; shot++)
            {
                album.Photograph($"{Friends[0].Age} {shot}");
                player.Step(32);
            }
            // Waits up to 900 frames for the feed button to return. It goes frame by frame because
            // the growing dialog may come up at any moment in between and has to be closed with
            // its own button before the habitat can go on.
            for (var patience = 0; patience < 900 && player.Find("feeding hud/feed") == null; patience++)
            {
                player.Step();
                // The pattern both tests that the button exists and keeps it, so the same object
                // is clicked after the picture.
                if (player.Find("growing(Clone)/ok") is { } ok)
                {
                    player.Step(30);
                    album.Photograph("rarity");
                    player.Click(ok);
                }
            }
            // The clock moves only after the meal is finished and its dialogs are closed. The 60
            // frames let the habitat take notice of the new time before the next round looks at
            // it.
            clock.Pass(TimeSpan.FromHours(9));
            player.Step(60);
        }
        player.StepUntil("it gets its crown", () => player.Find("ready(Clone)/ok") != null);
        player.Step(60);
        album.Photograph("ready");
        player.Click("ready(Clone)/ok");
        player.Step(60);
        player.StepUntil("feeding time goes on", () => player.Find("sign/end") != null);
        player.Step(60);
        album.Photograph("feeding goes on");
        player.Click("sign/end");
        player.Step(60);
        album.Photograph("grown");
        player.Click(Slot.GameObject.GetComponentInChildren<AnimalView>()!);
        player.Step(90);
        album.Photograph("about it");
        player.Click("panel/return_button");
        player.Step(60);
        album.Photograph("question");
        player.Click("content/free");
        player.StepUntil("it says goodbye", () => player.Find("/bye") != null);
        player.Step(60);
        album.Photograph("goodbye");
        player.Click("/bye");
        player.Step(60);
        album.Photograph("thanks");
        player.Click("/collect");
        player.Step(90);
        album.Photograph("points");
        // One gift shows on a card, several in a row.
        var gifts = "";
        // The assignments inside the condition leave in gifts the path that was found: if the
        // first is there, || stops and "collect/button" stays, otherwise the second is tried and
        // remembered. The click below then fits whichever screen came.
        player.StepUntil("the gifts are celebrated", () => player.Find(gifts = "collect/button") != null || player.Find(gifts = "reward/panel/exit") != null, 90);
        player.Step(60);
        album.Photograph("gifts");
        player.Click(gifts);
        // Either ending is accepted, since the points from the release may raise the habitat's
        // level and put a dialog in front of the exit.
        player.StepUntil("the habitat comes back, or has grown", () => player.Find(Keeper.Exit) != null || player.Find("level up(Clone)/panel/ok") != null, 90);
        player.Step(60);
        album.Photograph("afterwards");
        player.AssertContent();
    }

    /// <summary>Every kind at every age. Each walks, plays and eats in its own way.</summary>
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    public void Families(int width, int height, string language)
    {
        using var album = OpenAlbum("families", width, height, language);
        using var player = RoadPlayer.AtLevel(36, folder, 3, album.Window);
        // These are the endings of the prefab names: "baby_female" with "panda" loads
        // "sanctuary/animals/animal_panda_baby_female". Their order is also the order from left to
        // right.
        string[] ages = ["baby_female", "child_male", "teen_female", "adult_male_common", "adult_female_uncommon", "adult_male_rare"];
        foreach (var kind in new[] { "panda", "lion", "seal" })
        {
            var page = Tests.Ui.DialogStage.Place("ui/window");
            page.RectTransform.SizeDelta = new Vector2(1240, 680);
            // Six columns, 200 apart, run from x = -500 to x = 500 and so fit the page of 1240.
            // ToList creates the animals at once and keeps their animators, so the states below
            // are played on the same six objects.
            var animals = ages.Select((age, column) =>
            {
                var animal = EngineObject.Instantiate(Resources.Load<GameObject>($"sanctuary/animals/animal_{kind}_{age}"), page.Transform);
                (animal.RectTransform.AnchoredPosition, animal.Transform.LocalScale) = (new Vector2(-500 + column * 200, -100), Vector3.one * 1.4f);
                return animal.GetComponent<Animator>()!;
            }).ToList();
            foreach (var state in new[] { "Idle", "Walk", "Play", "Eat", "Nap", "Joy" })
            {
                animals.ForEach(animal => animal.Play(state));
                // Walk and Play get four pictures and the other states two, which makes 16 for a
                // kind.
                for (var moment = 1; moment <= (state is "Walk" or "Play" ? 4 : 2); moment++)
                {
                    player.Step(40);
                    album.Photograph($"{kind} {state} {moment}");
                }
            }
            // The page goes before the next kind is placed, or the kinds would stand on top of
            // each other.
            EngineObject.Destroy(page);
        }
    }

    /// <summary>
    /// Read anew at each use. The habitat of the panda must exist, and Friends[0] needs at least
    /// one animal in it.
    /// </summary>
    private static IReadOnlyList<IAnimalSanctuaryAnimalModel> Friends => Services.Of<IAnimalSanctuaryManager>().GetHabitat("panda")!.Animals;

    /// <summary>
    /// Takes the first occupied place and throws if all are empty, so it can be used only once an
    /// animal lives in the habitat.
    /// </summary>
    private static AnimalSlotView Slot => SceneManager.FindComponents<AnimalSlotView>().First(static slot => !slot.IsEmpty());
}
