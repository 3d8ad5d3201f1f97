using System.Collections;

/// <summary>One sentence by the guide when a player meets something for the first time.</summary>
public partial class LorvaneFtueSequenceController
{
    private const float ShortestReading = 2;
    private const float ReadingPerLetter = 0.05f;

    private static readonly (string Text, Func<Lorvane, bool> IsThere)[] PowersOfTable =
    [
        ("first_hold_card", static game => game.IsHoldCardEnabled()),
        ("first_double_waste", static game => game.IsDoubleWasteEnabled()),
        ("first_mini_mokus", static game => game.myMiniMokuCards.Count > 0),
        ("first_boomerang", static game => game.IsBoomerangActiveForCurrentLorvaneLevel),
        ("first_kangaroo", static game => game.IsKangarooCardActiveForCurrentLevel()),
    ];

    /// <summary>What is too new for a sentence is shown in three pictures.</summary>
    private static readonly Dictionary<string, FtueType> Pictured = new()
    {
        ["first_boomerang"] = FtueType.FTUE_BOOMERANG,
        ["first_kangaroo"] = FtueType.FTUE_KANGAROO,
        ["first_HazardDinoEgg"] = FtueType.FTUE_HAZARD_DINO,
        ["first_HazardFlyingCard"] = FtueType.FTUE_HAZARD_FLYING_CARD,
        ["first_SplitCard"] = FtueType.FTUE_SPLIT_CARD,
    };

    private readonly Queue<string> firstWords = [];

    /// <summary>
    /// Says it in the running game as soon as no lesson and no tip needs the table, and never again to this player. It holds nobody up: the cards can be touched
    /// meanwhile. Call it whenever the thing shows; what has been said already is ignored.
    /// </summary>
    /// <param name="textKey">The sentence in the table of texts, by convention <c>first_...</c>; the player's record remembers it.</param>
    public static void SayOnce(string textKey)
    {
        if (Inst is not { } guide || !guide.Exists() || FlagInventory.Inst.GetBool(textKey, false) || guide.firstWords.Contains(textKey))
            return;
        guide.firstWords.Enqueue(textKey);
        if (guide.firstWords.Count == 1)
            UpdateMgr.Inst.StartSequence(guide.GameObject, guide.SayFirstWords());
    }

    /// <summary>A kind of card that has a text <c>first_KIND</c> is explained when it first lies open. The golden moku may have a lesson of his own.</summary>
    public static void Introduce(Card.CardType kind)
    {
        if (kind != Card.CardType.Normal && !(kind == Card.CardType.MokuGolden && Onboarding?.CanTriggerGoldenMokuTutorialForNewOnboarding() == true) && Inst.Exists() && $"first_{kind}" is var words && Text.Inst.Contains(words))
            SayOnce(words);
    }

    /// <summary>Explains what lies beside the cards, the mokus, who are known by their backs, and what would disturb a running game.</summary>
    public static void IntroduceTable(Lorvane game)
    {
        foreach (var (text, isThere) in PowersOfTable)
            if (isThere(game))
                SayOnce(text);
        foreach (var card in game.PlayfieldCards().GetAllCards())
            if (card.cardType.IsMokuCard() || Pictured.ContainsKey($"first_{card.cardType}"))
                Introduce(card.cardType);
    }

    private static bool IsGameRunning => Lorvane.Inst is { } game && game.Exists() && (game.isPlayingGame || game.dealing);

    private IEnumerator SayFirstWords()
    {
        yield return new RunAfterCurrentCoroutine(_ => firstWords.Clear());
        while (IsGameRunning && firstWords.TryPeek(out var key))
        {
            if (Lorvane.Inst is { dealing: true } or { currentTutorialCoro.IsDone: false } || IsVisible || Lorvane.IsCovered)
            {
                yield return null;
                continue;
            }
            FlagInventory.Inst.SetBool(key, true, true);
            if (Lorvane.Inst is { ActiveGameType: LorvaneActiveGameInfo.LorvaneGameType.Normal } && Pictured.TryGetValue(key, out var feature))
                yield return GetTutorialSequenceThreePanelFtue(feature).StartTutorialSequence();
            else
                yield return Say(Text.Inst.TranslateIfContains(key));
            firstWords.Dequeue();
        }
    }

    private IEnumerator Say(string words)
    {
        TutorialSound.Chime();
        yield return Show(words);
        for (var left = ShortestReading + words.Length * ReadingPerLetter; left > 0 && IsGameRunning; left -= Clock.Delta)
            yield return null;
        yield return HideBanner();
    }
}
