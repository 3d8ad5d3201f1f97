using static LorvaneFtueCfgDB;

namespace Tests.Road;

/// <summary>Brings about what the guide of the road that begins on the beach has something to say to.</summary>
internal static class BeachRoad
{
    private const Card.FaceValue OnTable = Card.FaceValue.Two;
    private const Card.FaceValue OnPile = Card.FaceValue.Seven;

    /// <summary>What he explains at a table waits until it helps. Most people have heard all of it by this level.</summary>
    private const int TableExplained = 20;

    private static Lorvane Table => Lorvane.Inst!;

    /// <summary>
    /// As if the guide had said all that he says by himself to whoever comes so far. What he explains when somebody opens a place for the first time is still to come.
    /// </summary>
    public static void Remember(int next)
    {
        var config = LorvaneOnboardingConfig.Inst!;
        Dictionary<string, int> levels = new(config.boostersToTutorialKeyForNewOnboarding
            .Select(booster => KeyValuePair.Create(booster.Value, config.boostersToShowOnLevelForNewOnboarding[booster.Key])))
        {
            [LorvaneFtueKeys.ISLAND_INBOX] = InboxCfg.Inst.minLevel,
            [LorvaneFtueKeys.ISLAND0a_ZUV] = config.startLevelToShowIslandZuvForNewOnboardingFlow,
            [LorvaneFtueKeys.ISLAND0a_ZUV_2] = config.startLevelToShowIslandZuvForNewOnboardingFlow,
            [LorvaneFtueKeys.ONBOARDING_QUEST_TUTORIAL] = config.startLevelForQuestsNewOnboardingFlow,
            [LorvaneFtueKeys.ONBOARDING_FC_TUTORIAL] = config.startLevelForFriendCenterNewOnboardingFlow,
            [LorvaneFtueKeys.ONBOARDING_LB_TUTORIAL] = config.startLevelForLeaderboardsNewOnboardingFlow,
        };
        foreach (var lesson in LorvaneFtueCfgDB.Inst!.ftues)
            if (lesson.screens[0].source is var source and (FTUE_SOURCE.ONBOARDING or FTUE_SOURCE.INGAME)
                && next > levels.GetValueOrDefault(lesson.name, source == FTUE_SOURCE.INGAME ? TableExplained : 0))
                Locator.Inst.GetRequiredService<LorvaneFtueController>().FinishCategory(lesson);
        foreach (var (tip, level) in config.mapTutorialsFromLevel)
            if (next > level)
                Locator.Inst.GetRequiredService<IFtueDataMgr>().FinishFtue(tip);
        foreach (var world in Server.Islands.Worlds)
            foreach (var words in LorvaneGlobals.Inst!.playfieldDataDB!.tracks[world.Track].playfieldDatas.Take(world.Won(next))
                .SelectMany(static level => level.cardData).Select(static card => $"first_{card.cardType}").Distinct().Where(Text.Inst.Contains))
                FlagInventory.Inst.SetBool(words, true, false);
        FlagInventory.Inst.Flush(null);
    }

    /// <summary>Somebody who was taught nothing except the way to the next level.</summary>
    /// <param name="prepare">Happens a visit earlier.</param>
    public static RoadPlayer AtLevel(int level, string folder, HeadlessWindow? window = null, Action? prepare = null)
    {
        RoadPlayer.Reach(level, folder, 8, window, live: _ =>
        {
            Remember(1);
            // Whoever turns on past a card that fits would hear of that instead.
            Locator.Inst.GetRequiredService<LorvaneFtueController>().FinishCategory(LorvaneFtueKeys.UNDO_TUTORIAL_CATEGORY);
            prepare?.Invoke();
        });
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

    /// <summary>Takes cards away until so many are left, none of them with a power. A moku would act at once.</summary>
    public static void Leave(int cards)
    {
        foreach (var card in Table.PlayfieldCards().GetAllCards())
            (card.cardType, card.suit) = (Card.CardType.Normal, Card.Suit.Heart);
        while (Table.MyPFCardsCount() > cards)
        {
            var card = Table.PlayfieldCards().GetPlayableCards()[0];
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
