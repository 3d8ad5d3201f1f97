using Button = Jorn.V1_1.BetterButton;

namespace Tests.Road;

/// <summary>How somebody plays.</summary>
/// <param name="Look">Seconds from seeing something to clicking it.</param>
/// <param name="Read">Seconds for what the guide says.</param>
/// <param name="Foresight">How many cards ahead a run is thought through.</param>
/// <param name="Clicks">How often somebody goes on clicking where the last card of the pile was.</param>
/// <param name="Skips">Takes every way to see less.</param>
internal sealed record Temper(float Look, float Read, int Foresight, int Clicks, bool Skips = false)
{
    public static readonly Temper Careful = new(0.9f, 2.5f, 8, 0);
    public static readonly Temper Careless = new(0.4f, 0.8f, 1, 5);

    /// <summary>Knows the game and wants the next level.</summary>
    public static readonly Temper Hurried = new(0.25f, 0.25f, 1, 0, true);
}

/// <summary>Plays by what can be seen, at a person's pace, and keeps a diary of all coins and waits.</summary>
/// <param name="pass">Hears how many seconds have gone.</param>
internal sealed class Person(RoadPlayer player, Temper temper, Action<string> write, Action<string> photograph, Action<float> pass)
{
    /// <summary>Seconds between the clicks of a tapping finger.</summary>
    private const float Rhythm = 0.2f;

    /// <summary>Where nothing lies that could be pressed.</summary>
    private static readonly Vector2 Corner = new(2, 2);

    /// <summary>Seconds until a screen has stopped moving.</summary>
    private const float Arrival = 0.8f;

    /// <summary>The buttons that lead on, the most urgent first.</summary>
    private static readonly string[] WaysOn =
        ["speaker/bubble/ok", "buttons/next", "buttons/retry", "play/button", RoadPlayer.DailyGift,
            RoadPlayer.MarkedWay, "/close", "/ok", "/collect", "/exit"];

    private static readonly string[] Skips = ["Celebration/skip", "tap/skip"];

    /// <summary>Seconds between the pictures of a film of it all.</summary>
    private readonly float film = float.Parse(Environment.GetEnvironmentVariable("HOUR_FILM") ?? "Infinity");

    private readonly string[] ways = temper.Skips ? [.. Skips, .. WaysOn] : WaysOn;
    private readonly List<float> waits = [];
    private long coins = RoadPlayer.Coins;
    private float now;
    private float idleSince = -1;
    private float pictureAt = float.PositiveInfinity;
    private float filmedAt;
    private string place = "";
    private bool hasPlayed;

    private static Lorvane Table => Lorvane.Inst!;

    /// <summary>Cards can be played before the last helpers have come to the table.</summary>
    private static bool CanMove => Lorvane.Inst.OrNull() is { isPlayingGame: true } table && table.ShouldCheckInput() && !BottomHudFtueUIController.IsShowing;

    private static int OpenLevel => Lorvane.Inst.OrNull()?.GetUnlockedLevel(0) ?? 0;

    /// <summary>Plays until this level is open, or the patience is at its end.</summary>
    public void PlayTo(int level, float minutes)
    {
        while (OpenLevel < level && now < minutes * 60)
            if (!Act())
                Wait(player.Frame);
        write($"{now / 60:0.0} minutes for {level} levels; from the last card to the next level's first move on average {waits.DefaultIfEmpty().Average():0.0} s");
    }

    /// <summary>Does what the screen asks for; false while there is nothing to do.</summary>
    private bool Act()
    {
        if (temper.Skips && Haste.IsPossible)
        {
            Wait(temper.Look);
            player.Click(Corner, 1, "a corner, to hurry");
        }
        // What he says beside the table stops nobody.
        if (RoadPlayer.IsGuideSpeaking && !RoadPlayer.IsGuideExplaining && !(CanMove && BestCard() != null && player.Find("speaker/slim") != null))
        {
            Wait(temper.Read);
            player.FollowGuide();
            return true;
        }
        if (RoadPlayer.IsDigging)
        {
            player.DigUpTreasure();
            return true;
        }
        if (player.Find(RoadPlayer.Story) is { } story)
            return Press(story);
        if (CanMove && !RoadPlayer.IsGuideExplaining && !LorvaneUpsellBoosterUIController.IsPowerUpDialogOpen())
            return Play();
        if (!RoadPlayer.IsAtTable && ways.Select(player.Find).FirstOrDefault(static button => button != null) is { } way)
            return Press(way);
        if (RoadPlayer.IsAtTable || !RoadPlayer.IsOnMap || !player.IsUndisturbed)
            return new[] { "speaker/bubble/ok", "panel/window/close", "Skip Story/skip" }.Select(player.Find).FirstOrDefault(static button => button != null)
                is { } close && Press(close);
        Wait(temper.Look);
        // Something may have opened meanwhile, and the map lies behind it.
        if (RoadPlayer.IsOnMap && player.IsUndisturbed && !RoadPlayer.IsGuideExplaining && ways.All(way => player.Find(way) == null))
            player.ChooseLevel();
        return true;
    }

    private bool Play()
    {
        if (idleSince >= 0)
        {
            waits.Add(now - idleSince);
            write($"{now,7:0.0} level {Lorvane.currentLevelText} begins {now - idleSince:0.0} s after the last card, with {RoadPlayer.Coins} coins");
            idleSince = -1;
        }
        Wait(temper.Look);
        if (!CanMove)
            return true;
        var cards = Table.MyPFCardsCount();
        if (BestCard() is { } card)
            player.Touch(card);
        else if (RoadPlayer.StockCard is { } stock)
            Turn(stock);
        else if (player.Find("over/slide/end/panel/button") is { } end)
            return Press(end);
        else
            return false;
        Wait(player.Frame);
        if (!hasPlayed && (hasPlayed = Table.MyPFCardsCount() < cards))
            write($"{now,7:0.0} has taken the first card");
        if (Table.WonGame())
            idleSince = now;
        return true;
    }

    private void Turn(Card stock)
    {
        var place = Camera.Main!.WorldToScreen(stock.Transform.Position);
        player.Touch(stock);
        if (RoadPlayer.StockCard != null)
            return;
        for (var clicks = temper.Clicks; clicks > 0; clicks--)
        {
            Wait(Rhythm);
            player.Click(place, 1, "the place of the pile");
        }
    }

    private bool Press(Button button)
    {
        Wait(button.Name is "ok" or "go on" ? temper.Read : temper.Look);
        if (!button.Exists() || !player.Buttons().Contains(button))
            return true;
        if (RoadPlayer.NameOf(button).Contains("over/slide/end"))
            idleSince = now;
        write($"{now,7:0.0} presses {RoadPlayer.NameOf(button)}");
        player.Click(button);
        return true;
    }

    /// <summary>Lets time pass and notes what it brings.</summary>
    private void Wait(float seconds)
    {
        for (var end = now + seconds; now < end; now += player.Frame)
        {
            player.Step();
            pass(player.Frame);
            if (RoadPlayer.Coins is var purse && purse != coins)
            {
                if (purse < coins || purse - coins > 50)
                    write($"{now,7:0.0} {purse - coins:+#;-#} coins after {player.Doing}");
                coins = purse;
            }
            if (PlaceNow() is var next && next != place)
            {
                write($"{now,7:0.0} {place = next}");
                pictureAt = now + Arrival;
            }
            if (now >= filmedAt + film)
                photograph($"film {filmedAt = now:0000}");
            if (now >= pictureAt)
            {
                pictureAt = float.PositiveInfinity;
                photograph($"{now:0000} {place} {Lorvane.currentLevelText}");
            }
        }
    }

    private static string PlaceNow() =>
        RoadPlayer.IsGuideSpeaking ? "guide" : CanMove ? "table" : RoadPlayer.IsBeforeLevel ? "before" : RoadPlayer.IsOnMap ? "map"
            : Lorvane.Inst.OrNull()?.showResults == true ? "results" : "between";

    /// <summary>The one that begins the longest run that can be seen from here.</summary>
    private Card? BestCard()
    {
        var open = Table.coreGame.PlayfieldCards().GetPlayableCards().ToArray();
        return open.Where(static card => Table.CheckCardClearable(card, false, false, false))
            .MaxBy(card => Run(card, [.. open.Where(other => other != card)], temper.Foresight));
    }

    private static int Run(Card from, Card[] others, int most) => most <= 1
        ? 1
        : 1 + others.Where(card => IsNext(from, card)).Select(card => Run(card, [.. others.Where(other => other != card)], most - 1)).DefaultIfEmpty().Max();

    private static bool IsNext(Card one, Card other) =>
        Card.IncreaseFaceValue(one.faceValue) == other.faceValue || Card.IncreaseFaceValue(other.faceValue) == one.faceValue;
}
