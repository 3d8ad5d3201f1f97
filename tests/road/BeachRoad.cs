namespace Tests.Road;

/// <summary>Brings about what the guide of the road that begins on the beach has something to say to.</summary>
internal static class BeachRoad
{
    private const Card.FaceValue OnTable = Card.FaceValue.Two;
    private const Card.FaceValue OnPile = Card.FaceValue.Seven;

    /// <summary>What the guide says on the way, with the level behind which everybody has heard it.</summary>
    private static readonly (string Lesson, int Level)[] Lessons =
    [
        (LorvaneFtueKeys.ISLAND0a_MAP, 0), (LorvaneFtueKeys.UNDO_TUTORIAL_CATEGORY, 0), (LorvaneFtueKeys.LAST_CARD_MATCH_TUTORIAL, 3),
        (LorvaneFtueKeys.MORECARDS_TUTORIAL_CATEGORY, 3), (LorvaneFtueKeys.ISLAND0a_ZUV, 3), (LorvaneFtueKeys.ISLAND0a_ZUV_2, 3), (LorvaneFtueKeys.ISLAND_INBOX, 8),
        (LorvaneFtueKeys.WILD_TUTORIAL_INTRO_ISLANDS, 10), (LorvaneFtueKeys.ONBOARDING_QUEST_TUTORIAL, 14), (LorvaneFtueKeys.ONBOARDING_VOLCANO_TUTORIAL, 14),
        (LorvaneFtueKeys.ONBOARDING_FC_TUTORIAL, 20), (LorvaneFtueKeys.ONBOARDING_GOLDENMOKU_TUTORIAL, 25), (LorvaneFtueKeys.ONBOARDING_LB_TUTORIAL, 30),
    ];

    private static Lorvane Table => Lorvane.Inst!;

    /// <summary>As if the guide had said all that he says to whoever comes so far.</summary>
    public static void Remember(int next)
    {
        foreach (var (lesson, level) in Lessons)
            if (next > level + 1)
                Locator.Inst.GetRequiredService<LorvaneFtueController>().FinishCategory(lesson);
        // Each of these has its turn on the map at the latest two visits after it is due.
        foreach (var (tip, level) in LorvaneOnboardingConfig.Inst!.mapTutorialsFromLevel)
            if (next > level + 2)
                Locator.Inst.GetRequiredService<IFtueDataMgr>().FinishFtue(tip);
    }

    /// <summary>Somebody who began there and has come so far, but was taught nothing except the way to the next level.</summary>
    /// <param name="prepare">Happens a visit earlier.</param>
    public static RoadPlayer AtLevel(int level, string folder, HeadlessWindow? window = null, Action? prepare = null)
    {
        using (var earlier = RoadPlayer.AtLevel(level, folder, 8, window))
        {
            for (var game = 0; game < IntroIslandTests.Levels; game++)
                PlayerData.GetPlayerData().UpdateLevelProgress(PlayfieldDataDB.ONBOARDING_TRACK_ID, game, true, true, true, true);
            PlayerData.GetPlayerData().SyncLocalLevelData();
            // Whoever turns on past a card that fits would hear of that instead.
            foreach (var known in (string[])[LorvaneFtueKeys.ISLAND0a_MAP, LorvaneFtueKeys.UNDO_TUTORIAL_CATEGORY])
                Locator.Inst.GetRequiredService<LorvaneFtueController>().FinishCategory(known);
            prepare?.Invoke();
            var isKept = false;
            PlayerData.GetPlayerData().SaveNewPlayerOnboardingState(_ => isKept = true);
            earlier.StepUntil("the backend knows", () => isKept);
        }
        return new RoadPlayer(folder, 8, window);
    }

    public static void Begin(RoadPlayer player)
    {
        player.ComeHome();
        player.ChooseLevel();
        player.HearGuideOut();
        player.BeginLevel();
        player.HearLessonsOut();
    }

    /// <summary>To the table and back, as somebody who has seen enough.</summary>
    public static void LookAtLevel(RoadPlayer player)
    {
        player.ComeHome();
        player.ChooseLevel();
        player.HearGuideOut();
        player.BeginLevel();
        Table.EndGame(null, false, false);
        player.StepUntil("the results can be closed", () => player.Find("results/panel/window/close") != null);
        player.Click("results/panel/window/close");
    }

    /// <summary>The pile is turned to its end, and nothing fits.</summary>
    /// <param name="fits">But one card.</param>
    public static void Strand(RoadPlayer player, bool fits = false)
    {
        Table.WastePileCards().TopWasteCard()!.faceValue = OnPile;
        foreach (var card in Table.PlayfieldCards().GetAllCards())
            card.faceValue = OnTable;
        while (RoadPlayer.StockCard is { } next)
        {
            var isLast = Table.StockCards().NumberOfCardsLeft() == 1;
            (next.cardType, next.suit) = (Card.CardType.Normal, Card.Suit.Spade);
            next.faceValue = fits && isLast ? Card.FaceValue.Jack : OnPile;
            if (fits && isLast)
                Table.PlayfieldCards().GetPlayableCards()[0].faceValue = Card.FaceValue.Ten;
            player.TurnStock();
            if (!isLast)
                player.WaitForTable();
        }
    }

    /// <summary>Takes cards away until so many are left, those with powers first.</summary>
    public static void Leave(int cards)
    {
        while (Table.MyPFCardsCount() > cards)
        {
            var card = Table.PlayfieldCards().GetPlayableCards().MinBy(static card => card.cardType == Card.CardType.Normal)!;
            Table.RemoveCardFromMyPlayField(card);
            card.SetVisible(false);
            Table.FlipOpenCoveredCards(card);
        }
    }

    /// <summary>A game in which the guide has something to say to each end of the pile. Its level has nothing that may be left on the table.</summary>
    /// <param name="hear">Called while he speaks, with what it is about.</param>
    public static void RunOut(RoadPlayer player, Action<string> hear)
    {
        Begin(player);
        Strand(player, fits: true);
        player.Click("over/slide/end/panel/button");
        Listen(player, "the last card that fits", hear);
        player.PlayCard();
        Listen(player, "more cards", hear);
        player.Click("over/slide/more/panel/button");
        player.WaitForTable();
        Leave(1);
        Strand(player);
        Listen(player, "wild card", hear);
        player.FollowGuide();
    }

    /// <summary>A game with a volcano card and a golden moku.</summary>
    public static void MeetPowers(RoadPlayer player, Action<string> hear)
    {
        Begin(player);
        Leave(7);
        RoadPlayer.LetOnlyOneFit(0);
        player.PlayCard();
        Listen(player, "volcano", hear);
        player.FollowGuide();
        RoadPlayer.StockCard!.cardType = Card.CardType.MokuGolden;
        player.TurnStock();
        Listen(player, "golden moku", hear);
        player.FollowGuide();
    }

    private static void Listen(RoadPlayer player, string subject, Action<string> hear)
    {
        player.StepUntil($"the guide speaks of {subject}", static () => RoadPlayer.IsGuideSpeaking);
        player.Step(100);
        hear(subject);
    }

    /// <summary>He has buried something on a level of the first island.</summary>
    public static void BringDog(int level, int found = 0)
    {
        var dog = ZuvsTreasurePlayerData.Inst;
        (dog.currentZuvsTreasureTrackID.Data, dog.currentZuvsTreasureIslandID.Data, dog.currentZuvsTreasureLevelNum.Data) = ("0", "1", $"{level}");
        dog.timesZuvsTreasureCompleted.ApplyDelta(found);
        dog.tutorialPopUpShown.Data = found > 0;
        dog.Flush();
    }
}
