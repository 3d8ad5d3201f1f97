using System.Collections;
using static LorvaneFtueCfgDB;
using static LorvaneFtueKeys;
using static PowerUp;

/// <summary>Tips in the middle of a game, each given once, at the moment when its button helps. Who has none gets some to try it.</summary>
public partial class LorvaneFtueSequenceController
{
    private const float TipDelay = 0.5f;
    private const float LongestLoad = 5;
    private const float Glance = 1;
    private const int CardsLeftForVolcano = 6;
    private const int StreakWorthSaving = 3;

    private bool isInGameTutorialActive;

    /// <summary>The table changed while another tip was on its way out.</summary>
    private bool isTableUnjudged;

    private Lorvane? watchedGame;

    private static HudBottomController? Bar => HudBottomController.Inst.OrNull();

    private static LorvaneOnboardingConfig? Onboarding => LorvaneOnboardingConfig.Inst;

    private static bool IsStuck => Lorvane.Inst is { } game && !game.AnyMovesLeft() && game.MyPFCardsCount() > 0;

    private static bool IsStockEmpty => Lorvane.Inst is { } game && !game.StockCards().AreNotEmpty();

    public void SubscribeEventsForInGameTutorials()
    {
        UnSubscribeEventsForInGameTutorials();
        if (Lorvane.Inst is not { } game)
            return;
        watchedGame = game;
        game.flipNextStockCardForTutorialTrigger += OnNextStockCardFlipEvent;
        game.onIncreaseStreakCounter += OnStreakCounterUpdateEvent;
        game.onNotifyMissedCard += OnMissedCardEvent;
    }

    public void UnSubscribeEventsForInGameTutorials()
    {
        isInGameTutorialActive = false;
        if (watchedGame is not { } game)
            return;
        game.flipNextStockCardForTutorialTrigger -= OnNextStockCardFlipEvent;
        game.onIncreaseStreakCounter -= OnStreakCounterUpdateEvent;
        game.onNotifyMissedCard -= OnMissedCardEvent;
        watchedGame = null;
    }

    public void OnNextStockCardFlipEvent(Card? card)
    {
        if (card is null or { cardType: Card.CardType.Normal })
            TryTriggerInGameTutorial(false);
    }

    /// <summary>The card is counted before it leaves the table.</summary>
    public void OnStreakCounterUpdateEvent() =>
        UpdateMgr.Inst.StartSequence(GameObject, Lorvane.NextFrame(() => TryTriggerInGameTutorial(true)));

    /// <summary>The player turned the stock though a card fitted.</summary>
    public void OnMissedCardEvent(Card? card)
    {
        if (isInGameTutorialActive || card is not (null or { cardType: Card.CardType.Normal }))
            return;
        if (IsUnfinished(UNDO_TUTORIAL_CATEGORY) && Onboarding?.CanTriggerUndoTutorial() == true)
            Begin(UndoTip);
    }

    public void CheckAndPlayGoalTutorials() => CheckAndTriggerSurplusStockGoalTutorial();

    /// <summary>Today's quest counts the cards that are left on the pile.</summary>
    public bool CheckAndTriggerSurplusStockGoalTutorial()
    {
        var plainGoals = new GoalSearchParams { IncludeChained = false };
        if (!GoalSyncNamespace.Inst.HasActiveSpecialEventGoal(plainGoals)
            || GoalSyncNamespace.Inst.GetFirstActiveSpecialEventGoal(plainGoals)?.GetProgressType() != GoalSpecialEventData.ProgressType.SURPLUS_STOCK_CARDS
            || LorvaneFtueView.IsShowing() || isInGameTutorialActive || !IsUnfinished(SURPLUS_STOCK_GOAL_CATEGORY))
            return false;
        Begin(() => Tip(SURPLUS_STOCK_GOAL_CATEGORY, new SurplusStockGoalTutorialShowFTUEEventParams(), new SurplusStockGoalTutorialHideFTUEEventParams(),
            static () => true, static () => { }));
        return true;
    }

    public bool CanTriggerGoldenMokuTutorialForNewOnboardingFlow() => !isInGameTutorialActive
        && Onboarding?.CanTriggerGoldenMokuTutorialForNewOnboarding() == true && IsUnfinished(ONBOARDING_GOLDENMOKU_TUTORIAL);

    public void TryTriggerGoldenMokuTutorial(GameObject cardObject)
    {
        UpdateMgr.Inst.StartSequence(GameObject, Teach());

        IEnumerator Teach()
        {
            yield return 0.1f;
            if (EntryOf(ONBOARDING_GOLDENMOKU_TUTORIAL) is not { } entry || GameObject.Find("StockCardHighlight") is not { } frame
                || !cardObject.Exists())
                yield break;
            frame.Transform.Position = cardObject.Transform.Position with { z = frame.Transform.Position.z };
            entry.highlightObjs = [frame.Name];
            ShowTip(entry, new GoldenMokuTutorialShowFTUEEventParams(), null, () =>
            {
                entry.highlightObjs = [];
                FTUEAnalyticHelper.SendEventForParams(new GoldenMokuTutorialHideFTUEEventParams());
            });
        }
    }

    /// <summary>True if a card still fits and the lesson about it has begun.</summary>
    public bool CheckAndTriggerLastCardMatchTutorial()
    {
        if (isInGameTutorialActive || !LorvaneOnboardingConfig.IsNewOnboardingPath() || !IsUnfinished(LAST_CARD_MATCH_TUTORIAL)
            || !IsUnfinished(MORECARDS_TUTORIAL_CATEGORY) || Onboarding?.CanTriggerLastCardMatchTutorial() != true
            || Lorvane.Inst is not { } game || game.IsPowerUpActive(PowerUpType.MagicEye) || !game.AnyMovesLeft()
            || game.MyPFCardsCount() == 0 || !IsStockEmpty)
            return false;
        Begin(LastMatchTip);
        return true;
    }

    public void TryTriggerBoosterTutorial(PowerUpType boosterType, string boosterPos)
    {
        if (boosterPos == "" || Onboarding?.boostersToTutorialKeyForNewOnboarding.GetValueOrDefault(boosterType) is not { } key
            || isInGameTutorialActive || EntryOf(key) is not { } entry)
            return;
        entry.fingerLocationContext = $"booster_finger_{boosterPos}";
        var booster = boosterType.ToString();
        // He speaks of two that he gives: also to who owns some from elsewhere, and no more to who has used them up.
        Begin(() => Tip(key, new BoosterTutorialShowFTUEEventParams(booster), new BoosterTutorialHideFTUEEventParams(),
            () => !HasGiven(entry) || StoreInventory.Inst.GetBoosterCount(booster) > 0, () =>
        {
            if (!HasGiven(entry))
                StoreInventory.Inst.ApplyBoosterDelta(booster, 2, "onboarding_booster_tutorial", true);
            FlagInventory.Inst.SetBool(GiftOf(entry), true, true);
            BoosterTutorials.MarkBoosterTutorialSeen(boosterType);
            BoosterHUD.Inst.OrNull()?.UpdateBoosterCountForType(boosterType);
        }));
    }

    private static string WildTipOfRoad => LorvaneOnboardingConfig.IsNewOnboardingPath() ? WILD_TUTORIAL_INTRO_ISLANDS : WILD_TUTORIAL_CATEGORY;

    private static bool IsUnfinished(string category) => EntryOf(category) != null;

    private static LorvaneFtueCfg? EntryOf(string category) =>
        Locator.Inst.GetRequiredService<LorvaneFtueController>().GetCurrentActiveCategoryCfg(category);

    private void TryTriggerInGameTutorial(bool isStreak)
    {
        isTableUnjudged = isInGameTutorialActive;
        if (isInGameTutorialActive || Onboarding is not { } onboarding || Lorvane.Inst is not { isPlayingGame: true } game)
            return;
        if (IsStuck && IsStockEmpty && IsUnfinished(MORECARDS_TUTORIAL_CATEGORY) && onboarding.CanTriggerMoreCardsTutorial())
            Begin(() => MoreCardsTip(TutorialMiscConfig.moreCardsDefaultHighlightSize));
        else if (GetWildTutorialKeyFromCurrentPlayfieldState() is { } key && IsUnfinished(key) && onboarding.CanTriggerWildTutorial())
            Begin(() => WildTip(key));
        else if (isStreak && game.MyPFCardsCount() == CardsLeftForVolcano && IsUnfinished(ONBOARDING_VOLCANO_TUTORIAL)
            && onboarding.CanTriggerVolcanoTutorialForNewOnboarding())
            Begin(VolcanoTip);
    }

    /// <summary>Nothing unless a wild card is what helps now.</summary>
    private static string? GetWildTutorialKeyFromCurrentPlayfieldState()
    {
        if (!IsStuck || Lorvane.Inst is not { } game)
            return null;
        var isLast = game.MyPFCardsCount() == 1;
        var isWorthIt = LorvaneOnboardingConfig.IsNewOnboardingPath() ? isLast && IsStockEmpty : isLast || game.currentCardStreak > StreakWorthSaving;
        return isWorthIt ? WildTipOfRoad : null;
    }

    private void Begin(Func<IEnumerator> tip)
    {
        (isInGameTutorialActive, isTableUnjudged) = (true, false);
        UpdateMgr.Inst.StartSequence(GameObject, tip());
    }

    /// <summary>What the player did to send one tip away may be what the next one is for.</summary>
    private void EndTip()
    {
        isInGameTutorialActive = false;
        if (isTableUnjudged && this.Exists())
            TryTriggerInGameTutorial(false);
    }

    private IEnumerator UndoTip() => Tip(UNDO_TUTORIAL_CATEGORY, new UndoTutorialShowFTUEEventParams(), new UndoTutorialHideFTUEEventParams(),
        static () => Lorvane.Inst!.GetMyUndoInfos().Count > 0, static () =>
        {
            Lorvane.Inst!.SetupAndShowUndo(true);
            Bar?.undoGrp.UpdateViewController();
        }, new Gift(RewardType.UNDO, "tip_undo", static () => StoreInventory.Inst.ApplyUndoItemDelta(2, "undoTutorial", true)));

    private IEnumerator MoreCardsTip(Vector2 highlight) => Tip(MORECARDS_TUTORIAL_CATEGORY, new MoreCardsTutorialShowFTUEEventParams(),
        new MoreCardsTutorialHideFTUEEventParams(), static () => IsStuck && IsStockEmpty, () =>
        {
            Bar?.moreCardsGrp.UpdateTutorialHighlightObjRectSize(highlight.x, highlight.y);
            Bar?.moreCardsGrp.SetUpPrice();
        }, new Gift(RewardType.MORE_CARDS, "tip_more_cards", static () => StoreInventory.Inst.ApplyMoreCardsDelta(5, "moreCardsTutorial", true)));

    private IEnumerator WildTip(string key) => Tip(key, new WildTutorialShowFTUEEventParams(), new WildTutorialHideFTUEEventParams(),
        static () => GetWildTutorialKeyFromCurrentPlayfieldState() != null, static () =>
        {
            Bar?.wildGrp.WaitShow();
            Bar?.wildGrp.Refresh();
        }, new Gift(RewardType.WILD, "tip_wild", static () => StoreInventory.Inst.ApplyWildDelta(3, "wildOnboardingTutorial", true)));

    private IEnumerator VolcanoTip() => Tip(ONBOARDING_VOLCANO_TUTORIAL, new VolcanoTutorialShowFTUEEventParams(),
        new VolcanoTutorialHideFTUEEventParams(), static () => true, static () => Bar?.volcanoGrp.Refresh(),
        new Gift(RewardType.VOLCANO_CARD, "tip_volcano", static () => StoreInventory.Inst.ApplyVolcanoDelta(2, "volcanoOnboardingTutorial", true)));

    /// <summary>Only who has none gets some, and only then does the guide speak of a gift.</summary>
    private static void Offer(Gift gift, LorvaneFtueCfg entry)
    {
        var isNeeded = Owned(gift.Type) < 1;
        entry.message = isNeeded ? gift.Text : $"{gift.Text}_owned";
        if (!isNeeded)
            return;
        FlagInventory.Inst.SetBool(GiftOf(entry), true, true);
        gift.Give();
    }

    /// <summary>Whoever has used it, though he didn't hear the guide out, knows what it is for and gets no second one.</summary>
    private static bool HasUsed(Gift gift, LorvaneFtueCfg entry) => Owned(gift.Type) < 1 && HasGiven(entry);

    private static bool HasGiven(LorvaneFtueCfg entry) => FlagInventory.Inst.GetBool(GiftOf(entry), false);

    private static string GiftOf(LorvaneFtueCfg entry) => $"gift_of_{entry.category}";

    /// <summary>
    /// The buttons for wild cards and undos wait for their tips, so that a player's first ones are the gifts. Who owns some, or has come so far without a tip, has them at once.
    /// </summary>
    public static bool IsButtonKnown(RewardType type) => Owned(type) > 0 || Onboarding?.HasManagedWithoutTips() != false
        || !IsUnfinished(type == RewardType.WILD ? WildTipOfRoad : UNDO_TUTORIAL_CATEGORY);

    private static int Owned(RewardType type) => StoreInventory.Inst.GetInventoryCountForRewardType(type);

    /// <summary>
    /// Until the guide has been answered. He forces nobody: a tap on him, what he points at, or any other move sends him away. Whoever plays on before he can have
    /// read it hears of it again another time.
    /// </summary>
    /// <param name="onPassedOver">Hears that it was no tap on him.</param>
    public static IEnumerator Advise(LorvaneFtueCfg entry, Action? onPassedOver = null)
    {
        for (var end = Clock.Time + LongestLoad; !(IsShown() && LorvaneFtueView.IsShowing()) && Clock.Time < end;)
            yield return null;
        var (table, since) = (Table(), Clock.Time);
        while (IsShown() && !Lorvane.IsBehindDialog && Table() == table)
        {
            // What a moku clears is no move.
            var isMove = Lorvane.Inst is not { IsMokuActing: true };
            yield return null;
            if (!isMove)
                table = Table();
        }
        if (!IsShown())
            yield break;
        // Behind a dialog he has not been heard out.
        if (!Lorvane.IsBehindDialog && (Clock.Time - since > Glance || Lorvane.Inst is not { isPlayingGame: true } played || played.AnyItemsUsedThisLevel()))
            LorvaneFtueView.Inst!.FinishShowForCfg(entry);
        LorvaneFtueView.Inst!.Hide();
        onPassedOver?.Invoke();

        bool IsShown() => LorvaneFtueView.Inst.OrNull()?.cfg == entry;

        static (Card?, int, int, PowerUpType) Table() => Lorvane.Inst is { isPlayingGame: true } game
            ? (game.WastePileCards().TopWasteCard(), game.MyPFCardsCount(), game.StockCards().NumberOfCardsLeft(), Lorvane.myActivePowerUps) : default;
    }

    /// <param name="isDue">The player may have helped himself meanwhile.</param>
    /// <param name="prepare">What the guide points at has to be right before he speaks.</param>
    private IEnumerator Tip(string category, FTUEEventParams shown, FTUEEventParams hidden, Func<bool> isDue, Action prepare, Gift? gift = null)
    {
        yield return new RunAfterCurrentCoroutine(_ => EndTip());
        yield return TipDelay;
        while (Lorvane.IsCovered || IsVisible || HugeWinBannerController.IsShowing || Lorvane.Inst is { dealing: true } or { IsMokuActing: true })
            yield return null;
        if (Lorvane.Inst is not { isPlayingGame: true } || !isDue() || EntryOf(category) is not { } entry)
            yield break;
        if (gift != null && HasUsed(gift, entry))
        {
            Tutorials.FinishCategory(category);
            yield break;
        }
        ShowTip(entry, shown, () =>
        {
            if (gift != null)
                Offer(gift, entry);
            prepare();
        }, static () => { });
        yield return Advise(entry);
        FTUEAnalyticHelper.SendEventForParams(hidden);
    }

    private static void ShowTip(LorvaneFtueCfg entry, FTUEEventParams shown, Action? give, Action afterTap) => LorvaneFtueView.LoadAndCall(view =>
    {
        // Whoever was quicker than the guide is on his way to a level, where nothing that he could point at can be touched.
        if (view == null || IslandController.CurrentController.OrNull() is { State: IslandController.IslandControllerState.ENTERING_GAME })
        {
            // The next tip may do better.
            Inst.OrNull()?.isInGameTutorialActive = false;
            return;
        }
        give?.Invoke();
        view.ShowWithCfg(entry, (_, _) =>
        {
            LorvaneFtueView.Inst.OrNull()?.Hide();
            afterTap();
        }, null, "");
        FTUEAnalyticHelper.SendEventForParams(shown);
    }, true, true);

    private IEnumerator LastMatchTip()
    {
        yield return TipDelay;
        if (EntryOf(LAST_CARD_MATCH_TUTORIAL) is not { } entry || Lorvane.Inst!.WastePileCards().AreEmpty())
        {
            isInGameTutorialActive = false;
            SwitchButtons(true);
            yield break;
        }
        // What recommends the next cards would lie over the one that fits.
        Bar?.moreCardsGrp.DisableClick();
        InfoBubbleUIController.Inst.OrNull()?.QuickDismiss();
        var highlight = Services.Of<ICardHighlighter>().ShowCardHighlighter(TutorialArrowType.PlayablePFCards);
        LorvaneFtueView.LoadAndCall(view => view?.ShowWithCfg(entry, null, null, ""), false, true);
        FTUEAnalyticHelper.SendEventForParams(new LastCardMatchTutorialShowFTUEEventParams());
        SwitchButtons(false);
        while (!highlight.IsDone && Lorvane.Inst is { isPlayingGame: true })
            yield return 0.1f;
        LastCardMatchClickHandler(entry);
    }

    private void LastCardMatchClickHandler(LorvaneFtueCfg entry)
    {
        if (LorvaneFtueView.Inst is { } view && view.Exists())
        {
            view.FinishShowForCfg(entry);
            view.Hide();
        }
        isInGameTutorialActive = false;
        SwitchButtons(true);
        if (IsStuck && IsStockEmpty && IsUnfinished(MORECARDS_TUTORIAL_CATEGORY) && Onboarding?.CanTriggerMoreCardsTutorial() == true)
            Begin(() => MoreCardsTip(TutorialMiscConfig.moreCardsHighlightSizePostLastCardMatchTutorial));
        FTUEAnalyticHelper.SendEventForParams(new LastCardMatchTutorialHideFTUEEventParams());
    }

    private static void SwitchButtons(bool on)
    {
        BoosterHUD.Inst.OrNull()?.ToggleBoosterButtons(on);
        foreach (var button in (Selectable?[])[VexoHud.Inst.OrNull()?.vexoButton, VexoHud.Inst.OrNull()?.buyButtonNew])
            button.OrNull()?.Interactable = on;
        if (Bar is not { } bar)
            return;
        foreach (var button in (BetterButton?[])[bar.undoGrp.undoBtn, bar.moreCardsGrp.moreCardBtn, bar.endGameGrp.endGameBtn, bar.volcanoGrp.volcanoBtn,
            bar.wildGrp.wildBtn])
            button.OrNull()?.Interactable = on;
    }

    /// <param name="Text">Speaks of a gift. With "_owned" behind its key it is for who has some.</param>
    private sealed record Gift(RewardType Type, string Text, Action Give);
}
