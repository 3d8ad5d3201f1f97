/*
 * Sets up what accompanies a freshly dealt board: event cards and rewards hidden below other
 * cards, tutorials, touch input, a boss banner and the login button. HideMiniMokuCards gathers the
 * eligible playfield cards for AssignAndPlaceMiniMokuCards, so the layout must be dealt before it
 * runs. Touches are taken only once CheckAndPlayInGameTutorials has subscribed a handler; when a
 * story plays first, its callback makes that call. CheckFirstTimeLogin shows the login button and
 * CheckPlayedCards hides it. IsEligibleLevelForDozoduvezProgression marks a level as entered, and
 * GiveBackEntry takes the mark away.
 */
using System.Collections;
using static Card;
using static LorvaneActiveGameInfo;

/// <summary>What is looked at once when a game starts: tutorials, hidden cards, events, the offer to log in.</summary>
public partial class Lorvane
{
    /// <summary>
    /// The login button goes when the waste pile holds more than this, so with the sixth card.
    /// </summary>
    private const int mCardsToBePlayed = 5;
    private const float mLoginPromptDelay = 1.5f;

    private static readonly FaceValue[] MiniMokuFaces = [FaceValue.Jack, FaceValue.Queen, FaceValue.King, FaceValue.Ace];

    private IInGameSeasonalEventScoreController? inGameSeasonalEventScoreController;

    public IInGameSeasonalEventScoreController InGameSeasonalEventScoreController() =>
        inGameSeasonalEventScoreController ??= Services.Of<IInGameSeasonalEventScoreController>();

    /// <summary>
    /// Walks the live list, so the action must not add or remove mini moku cards.
    /// </summary>
    public void ProcessOnAllMiniMokuCards(Action<Card> action)
    {
        foreach (var card in myMiniMokuCards)
            action(card);
    }

    public void PauseAnyMiniMokuTimers() => ProcessOnAllMiniMokuCards(static card => card.PauseMiniMokuTimer());

    public void ResumeAnyMiniMokuTimers() => ProcessOnAllMiniMokuCards(static card => card.UnPauseMiniMokuTimer());

    public void StopAnyMiniMokuTimers() => ProcessOnAllMiniMokuCards(static card => card.StopMiniMokuTimer());

    public void PausePlayableCardTimers() => PauseAnyMiniMokuTimers();

    public void ResumePlayableCardTimers() => ResumeAnyMiniMokuTimers();

    /// <summary>Hides the cards of the seasonal event behind others. They show kings, queens, jacks and aces, as evenly as may be.</summary>
    public void AssignAndPlaceMiniMokuCards(FastList<Card> eligible)
    {
        if (ActiveGameType != LorvaneGameType.SeasonalEvent)
            return;
        // A failure is logged and the game goes on with the cards that were placed so far.
        try
        {
            var pool = myDeckOfCards!.miniMokuCards;
            // The smallest of the request, the pool and 16, which is four of each face. A request
            // of 20 with a pool of 12 gives 12. The field is lowered too, so no more cards are
            // asked for than can exist.
            var wanted = miniMokuCardsToBeFound = Math.Min(Math.Min(miniMokuCardsToBeFound, pool.Length), 4 * MiniMokuFaces.Length);
            // The last argument is a quarter of the cards, rounded up: 3 for 9 to 12 cards, 4 for
            // 13 to 16. Below 9 it is 2. Times four faces, it covers the wanted number in each
            // case.
            var faces = CardFaceValueRandomizer.RandomFaceValues(wanted, MiniMokuFaces, wanted >= 9 ? (wanted + 3) / 4 : 2);
            var placed = 0;
            for (; placed < wanted && eligible.Count > 0; placed++)
            {
                // The last one stays unless it is alone.
                var hiding = eligible[Chance.Range(0, eligible.Count - 1)];
                // Taken out, so that no two event cards hide behind the same card.
                eligible.Remove(hiding);
                var card = pool[placed]!;
                card.SetMiniMokuCard(faces[placed], (Suit)Chance.Range((int)Suit.Spade, (int)Suit.Diamond), hiding);
                myMiniMokuCards.Add(card);
                card.TagAsPlayfield();
            }
            // Happens when the eligible cards run out. With 6 wanted and 4 eligible, 4 are placed,
            // and the scoring below is started with both numbers, 4 and 6.
            if (placed < wanted)
                HOKU.Error($"HideNSeek.  Not enough cards eligible to hide a MiniMoku card behind, only placed:{placed}, request was for:{wanted}",
                    HOKU.Topic.NONE);
            InGameSeasonalEventScoreController().StartScoring(Services.Of<ISeasonalEventConfig>().GetPointsConfigForCurrentEvent(), placed,
                miniMokuCardsToBeFound);
        }
        catch (Exception e)
        {
            HOKU.Error("Exception in AssignAndPlaceMiniMokuCards for HideNSeek", HOKU.Topic.SOLITAIRE_GAME, e);
        }
    }

    /// <summary>Answers whether the story of the first island plays; the level's tutorial follows it.</summary>
    public bool CheckAndPlayIntroIslandMokuStoryFtue(PlayfieldData level, bool allTutorialsDisabled)
    {
        // On false no callback is registered, so the caller has to start the tutorials and the
        // touch input itself.
        if (!LorvaneOnboardingConfig.IsActiveNewIntroIsland() || LorvaneFtueSequenceController.Inst is not { } tutorials)
            return false;
        return tutorials.CheckAndTriggerNewOnboardingStoryFtue(level.TrackId, level.LevelNum, MokuStoryType.InGame, () =>
        {
            // The story is marked as shown before the tutorials start.
            tutorials.savedData.SetStoryFtueFlagAsShown(LorvaneFtueSequenceController.StoryId(level.TrackId, level.LevelNum, MokuStoryType.InGame));
            CheckAndPlayInGameTutorials(level, allTutorialsDisabled);
        });
    }

    /// <summary>From here on the table takes touches, under the eyes of a tutorial where there is one.</summary>
    public void CheckAndPlayInGameTutorials(PlayfieldData currentLevelPFData, bool allTutorialsDisabled)
    {
        var tutorials = LorvaneFtueSequenceController.Inst.OrNull();
        var isTaught = currentLevelPFData.playfieldTutorialState != LorvaneFtueType.NoTutorial;
        if (isTaught)
            currentTutorialCoro = tutorials?.LoadTutorialSequence(currentLevelPFData);
        // The handler follows from the level's own data. The flag allTutorialsDisabled does not
        // change it and only holds back the event subscriptions below.
        InputMgr.Inst.onTouchBegin.Subscribe(isTaught ? CheckTutorialInput : CheckInput, SubscriptionPriority.Normal, "");
        if (!allTutorialsDisabled)
            tutorials?.SubscribeEventsForInGameTutorials();
    }

    public IEnumerator CheckAndLoadVidoruvurev()
    {
        if (ActiveGameType != LorvaneGameType.Vidoruvurev)
            yield break;
        // Reported for each game of this type, even where no banner follows.
        Services.Of<IVidoruvurevStateHandler>().OnGameLoaded();
        var banner = Services.Of<IVidoruvurevBossLevelCautionBannerController>();
        if (!banner.ShouldShowBanner())
            yield break;
        banner.LoadAndShow();
        // Holds up whoever waits for this coroutine until the banner has finished.
        yield return banner.DoWaitWhileLoadingAndPlaying();
    }

    public void SendVidoruvurevInGameAnalyticIfShould()
    {
        if (ActiveGameType == LorvaneGameType.Vidoruvurev)
            Services.Of<IVidoruvurevAnalytics>().SendInGameEvent();
    }

    /// <summary>Only levels that are still to be won count for the streak.</summary>
    public bool IsEligibleLevelForDozoduvezProgression(LevelStatusData? status)
    {
        // More than a question: on a yes the level is marked as entered and saved. Call it only
        // when the level is really being entered.
        var progression = Services.Of<IDozodUVezProgressionController>();
        if (!progression.IsEligibleToUpdateStreakState())
            return false;
        // For these levels the status passed in is replaced by the one the end-of-world manager
        // keeps.
        if (IsCurrentLevelFromEndOfWorld())
            status = Services.Of<IEndOfWorldManager>().GetLevelStatusData(EndOfWorldLevelIndex);
        // A missing status counts as not eligible, just like a completed level.
        if (status is not { completed: false })
            return false;
        if (progression.LevelDataCache is { } cache)
        {
            cache.isNewLevelEntered = true;
            GamePrefs.Inst.Save(cache, true);
        }
        return true;
    }

    /// <summary>A game that never began costs nothing: no entry, no heart and no streak.</summary>
    private static void GiveBackEntry()
    {
        // Without an entry to give back, the streak marks stay as they are.
        if (!PaidEntry.Inst.GiveBack())
            return;
        var coconuts = Services.Of<IDozodUVezProgressionController>().LevelDataCache;
        var powers = Services.Of<IPowerStreakProgressionController>().LevelDataCache;
        // Both marks are cleared before either is saved. The first is the one
        // IsEligibleLevelForDozoduvezProgression sets.
        coconuts.isNewLevelEntered = powers.isNewLevelEntered = false;
        GamePrefs.Inst.Save(coconuts, true);
        GamePrefs.Inst.Save(powers, true);
        Services.Of<IVidoruvurevManager>().ForgetLevelStarted();
    }

    private IEnumerator CheckFirstTimeLogin()
    {
        var login = Services.Of<INetConfigMgr>().GetConfiguration<FirstTimeLoginNetConfig>();
        yield return mLoginPromptDelay;
        IsFirstLoginPromptEnabled = login?.IsFirstTimeLogin ?? false;
        // The new intro island shows the button even without a first login. Whether the tutorial
        // is done is asked after the delay, so finishing it meanwhile keeps the button away.
        if ((IsFirstLoginPromptEnabled || LorvaneOnboardingConfig.IsActiveNewIntroIsland()) && !IsTutorialDone()
            && HudBottomController.Inst is { } bar && bar.Exists())
            bar.ShowLoginButton();
    }

    /// <summary>Who has begun to play is not asked to log in any more.</summary>
    private IEnumerator CheckPlayedCards()
    {
        // Looked at once a frame for as long as the pile holds five cards or fewer.
        while (coreGame.WastePileCards().NumberOfCardsLeft() <= mCardsToBePlayed)
            yield return null;
        if (HudBottomController.Inst is { } bar && bar.Exists())
            bar.HideLoginButton(true);
    }

    private void HideMiniMokuCards()
    {
        var eligible = new FastList<Card>(64);
        var cards = coreGame.PlayfieldCards().GetAllCards();
        for (var i = 0; i < cards.Count; i++)
            if (cards[i].IsCardEligibleToHideAMiniMokuCard())
                eligible.Add(cards[i]);
        // Returns at once outside the seasonal event, while the steps below run for all game
        // types.
        AssignAndPlaceMiniMokuCards(eligible);
        TablePart.ForEach(static part => part.Begin());
        miniMokuCardsAlreadyFoundOrGone = 0;
        SetUpGameAfterDealingCards();
        Services.Of<IFriendChallengeGameScoreService>().ShowInGameHUD();
    }

    /// <summary>Tributes for the club's volcano, and other things below the cards.</summary>
    private void HideRewards(PlayfieldData level)
    {
        var available = Services.Of<IAvailableHiddenRewardTypes>();
        // Comes before LevelStarted, which is handed this object to see what may be hidden in the
        // level.
        available.SetHiddenRewardsAvailableForLevel(trackId, GetCurrentLevelId());
        var rewards = Services.Of<IHiddenRewardManager>();
        rewards.LevelStarted(available, level.cardData.Length, level);
        var tributes = ClubPerkTributeManager.Inst;
        tributes.tributeSessionActive = tributes.LevelContainTributes(trackId, GetCurrentLevelId());
        // The volcano's state is noted as it is at the start of the level. Without a perk at hand
        // the two values keep what they held.
        if (Services.Of<IClubsOperationManager>().GetCurrentPerkWithoutNetworkCall() is { } perk)
        {
            tributes.levelStartVolcanoErupted = perk.IsVolcanoErupted();
            tributes.levelStartTributeCount = perk.GetVolcanoCoolDownCounter();
        }
        LorvaneResultsManager.Inst.CachePregamePerkStatus();
    }
}
