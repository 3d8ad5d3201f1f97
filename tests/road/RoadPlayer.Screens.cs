using Tests.Ui;

namespace Tests.Road;

internal sealed partial class RoadPlayer
{
    private const string StoryGoesOn = "Story Stage/go on";

    /// <summary>What leads out of dialogs and screens, in the order of trying. A screen that calls it otherwise marks it.</summary>
    public static readonly string[] WaysOut =
        [MarkedWay, "/close", "/ok", "/cancel", "/collect", "/collect/button", "/exit", BackToWheel, "buttons/no", "film cards/panel/one"];

    /// <summary>Whether a button of the map leads to another screen, without ending the game.</summary>
    public static bool IsDoor(string button) => button.EndsWith("panel/button", StringComparison.Ordinal) || button.EndsWith("Suitcase/case", StringComparison.Ordinal);

    /// <summary>Nothing lies over the map that could be closed.</summary>
    private bool IsHome => IsOnMap && IsUndisturbed && !IsGuideSpeaking && CanTouchLevels && WaysOut.All(way => Find(way) == null);

    /// <summary>Some screens begin with a show that has no buttons.</summary>
    private bool CanTouchLevels => Buttons().Any(static button => button.Name.StartsWith("LevelNode", StringComparison.Ordinal) || button.Name == "level(Clone)");

    /// <summary>Closes what is open, as somebody who wants to see the map.</summary>
    /// <param name="look">Called before each thing that goes.</param>
    public void ComeHome(Action? look = null)
    {
        for (var patience = 80; patience > 0; patience--)
        {
            if (IsHome)
            {
                Step(90);
                if (IsHome)
                    return;
            }
            if (IsGuideSpeaking)
                FollowGuide();
            else if (IsDigging)
                DigUpTreasure();
            else if (WaysOut.Select(Find).FirstOrDefault(static button => button != null) is { } wayOut)
            {
                if (look != null)
                {
                    Step(90);
                    look();
                }
                // An animal has to be given a name before one may go.
                if (Find("naming(Clone)/ask/dice") is { } dice)
                    Click(dice);
                if (CanTouch(wayOut))
                    Click(wayOut);
            }
            else if (CanPlay)
                PlayLevel();
            else if (patience % 8 == 0)
                PressBack();
            else
            {
                // What he waits for may come from the backend, which doesn't run ahead.
                Thread.Sleep(100);
                Step(60);
            }
        }
        Assert.Fail($"The map doesn't come back: {Describe()}");
    }

    /// <summary>From the map to the choice of islands.</summary>
    public void OpenChart()
    {
        Click("back/panel/button");
        StepUntil("the islands can be chosen", static () => IslandSelectorController.Inst is { IsAlreadyIdle: true } chart && !chart.IsAutoScrolling());
    }

    /// <summary>
    /// Opens a screen by itself, wherever the game is: by its controller, by the path of its template or the end of that. A template without a place
    /// in the scene is shown as it is.
    /// </summary>
    public void OpenScreen(string name)
    {
        if (SceneManager.FindComponents<PrefabInstance>(true).FirstOrDefault(one => StandsFor(one, name)) is { } placeholder)
        {
            GameObject? screen = null;
            placeholder.Instantiate(copy => screen = copy?.GameObject);
            StepUntil($"{name} is loaded", () => screen != null);
            // Without a key, whoever asks for the screen brings its contents.
            if (placeholder.GetComponent<PrefabInstanceLocator>()!.typeKeys.FirstOrDefault() is { } key)
                Show(screen!.GetComponentsInChildren<Component>(true).First(TypeNames.Find(key)!.IsInstanceOfType));
            return;
        }
        if (SceneManager.FindComponents<Component>(true).FirstOrDefault(component => component.GetType().Name == name) is { } standing)
        {
            Show(standing);
            return;
        }
        var copy = DialogStage.Place(name);
        if (copy.GetComponentInChildren<UIBaseController>() is { } controller)
            Show(controller);
    }

    /// <summary>Whether the dog's cards take the place of a level, from the map or after another one.</summary>
    public static bool IsDigging => ZuvsTreasureGameV2.Inst is ZuvsTreasureGameV2 { table.ActiveInHierarchy: true };

    /// <summary>A click may be lost where something else opens at the same moment.</summary>
    private void TryDigging()
    {
        var patience = 900;
        StepUntil("the dog has dealt, or nothing comes", () =>
        {
            if (Find(Introduced) is { } ok)
                Click(ok);
            return IsDigging || patience-- < 0;
        });
        if (IsDigging)
            DigUpTreasure();
    }

    /// <summary>Turns the dog's cards up to the skull and goes on to the level. Answers with the coins that they bring, which may be twice what they show.</summary>
    public long DigUpTreasure(Action<string>? photograph = null, bool leavesByEscape = false)
    {
        var won = TurnTreasure(photograph);
        for (var second = 0; photograph != null && second < 16; second++)
        {
            photograph($"{second} s after the skull");
            Step(60);
        }
        if (leavesByEscape)
        {
            StepUntil("he can go on", () => Find("screen/bar/go") != null);
            PressBack();
        }
        else
            Click("screen/bar/go");
        StepUntil("the level follows", static () => IsBeforeLevel);
        return won;
    }

    /// <summary>The same, up to the skull.</summary>
    public long TurnTreasure(Action<string>? photograph = null)
    {
        StepUntil("the dog deals his cards", () =>
        {
            // He introduces himself the first time.
            if (Find(Introduced) is { } ok)
                Click(ok);
            return ZuvsTreasureGameV2.Inst is ZuvsTreasureGameV2 game && game.treasureCards.All(static card => card.GameObject.ActiveInHierarchy);
        });
        Step(120);
        photograph?.Invoke("cards");
        var (won, found, times) = (0L, ZuvsTreasurePlayerData.Inst.TimesCompleted, ZuvsTreasure.Inst!.IsZuvDoubleRewardEligible(null) ? 2 : 1);
        foreach (var card in ((ZuvsTreasureGameV2)ZuvsTreasureGameV2.Inst!).treasureCards)
        {
            // Somebody may have turned them before.
            if (ZuvsTreasurePlayerData.Inst.TimesCompleted > found || Find("screen/bar/go") != null)
                break;
            Click(Camera.Main!.WorldToScreen(card.Transform.Position), 1, "a card");
            Step(20);
            Assert.True(card.faceUp);
            won += card.GetRewardType() == ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType.Coins ? card.zuvsTreasureCardReward.coinRewardAmount * times : 0;
        }
        return won;
    }

    /// <summary>What a controller wants to know beyond that is up to --do.</summary>
    private static void Show(Component controller)
    {
        var show = controller.GetType().GetMethods().Where(static method => method.Name == "Show").MinBy(static method => method.GetParameters().Length);
        show?.Invoke(controller, new object?[show.GetParameters().Length]);
    }

    /// <summary>Whether a placeholder holds the screen, by the path of its template, the end of that, or its controller.</summary>
    private static bool StandsFor(PrefabInstance placeholder, string name) => placeholder.lazyPrefab.OrNull() is { resourcePath: var path }
        && (path == name || path.EndsWith("/" + name) || placeholder.GetComponent<PrefabInstanceLocator>()?.typeKeys.Contains(name) == true);
}
