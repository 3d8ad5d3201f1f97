using System.Collections;
using System.Globalization;
using Reward = ZuvsTreasureCard.ZuvsTreasureCardReward;
using Treasure = ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType;

/// <summary>The skull has come up: what was missed shows itself, what was won is celebrated, and the level follows.</summary>
public abstract partial class ZuvsTreasureGameBase
{
    private const float BetweenWins = 0.45f;
    private const float TextAside = 0.95f;
    private const float PitWidth = 4.5f, PitMiddle = 0.5f;

    /// <summary>What all won coins come to, below their cards.</summary>
    public GameObject? sum;
    public Label? sumText;

    /// <summary>The won cards, the last of the table first.</summary>
    private IEnumerable<ZuvsTreasureCard> Won => treasureCards.Reverse().Where(static card => card.starBurstGO is { ActiveSelf: true });

    public void EndGame()
    {
        InputMgr.Inst.onTouchBegin.Unsubscribe(CheckInput);
        checkInput = false;
        var details = new Dictionary<string, string>();
        var isDouble = ZuvsTreasure.Inst.OrNull()?.IsZuvDoubleRewardEligible(details) ?? false;
        Pay(isDouble, details);
        UpdateMgr.Inst.StartSequence(GameObject, DoGameEnded(isDouble));
    }

    /// <summary>The way on: the screen before the level where the treasure lay.</summary>
    public IEnumerator ExitGame()
    {
        gameState = ZuvsTreasureGameState.Exiting;
        yield return TransitionManager.TransitionIn(TransType.IRIS, 0);
        yield return new RunAfterCurrentCoroutine(_ => BackButton.Release());
        confettiFX.OrNull()?.SetActive(false);
        sum.OrNull()?.SetActive(false);
        Game.CutsceneCamLookUp(null);
        var isAtEndOfWorld = IsAtEndOfWorld;
        LorvanePreGame.LoadAndCall(preGame =>
        {
            if (isAtEndOfWorld)
                Services.Of<IGameModeManager>().EnableGameMode(GameModeKeys.EndOfWorld);
            preGame?.Show();
        }, false, true);
        foreach (var card in treasureCards)
            card.GameObject.SetActive(false);
        zuvLocator.OrNull()?.SetActive(false);
        table.OrNull()?.SetActive(false);
        newOnboardingTitleGrp.OrNull()?.SetActive(false);
        newOnboardingInfoTextObj.OrNull()?.SetActive(false);
        TransitionManager.TransitionOut(0);
        SeasonalController.Inst.OrNull()?.ClearFX();
    }

    /// <summary>At once and together with the note that this treasure is found, so that whoever leaves during the show has it all.</summary>
    private void Pay(bool isDouble, Dictionary<string, string> details)
    {
        SendZuvRewardActivateEvent(isDouble, details);
        var coins = 0L;
        foreach (var card in Won)
            if (card.GetRewardType() == Treasure.Coins)
                coins += CoinsOf(card) * (isDouble ? 2 : 1);
            else
                ZuvsTreasurePayout.Give(card, card.zuvsTreasureCardReward, GetNonCoinRewardAmount(card.zuvsTreasureCardReward, isDouble));
        if (coins > 0)
            ZuvsTreasurePayout.GiveCoins(coins);

        var player = ZuvsTreasurePlayerData.Inst;
        player.lastCompletionTimeString.Data = player.lastMoveTimeString.Data = CurrentTime.Now().ToString(CultureInfo.InvariantCulture);
        player.timesZuvsTreasureCompleted.ApplyDelta(1);
        player.ResetZuvLocation();
        player.Flush();
        PCBasicProgressSyncData.ReportProgress(PCGoalTaskType.COLLECT_ZUVS_TREASURE, 1);
        LorvaneGlobals.Inst?.zuvsTreasureConfig?.CoolingDown = true;
        ZuvsTreasure.Inst.OrNull()?.activeOnMap = false;
    }

    private long CoinsOf(ZuvsTreasureCard card) =>
        card.GetRewardType() == Treasure.Coins ? (long)MathF.Round(card.zuvsTreasureCardReward.coinRewardAmount * GetCoinRewardMultiplier()) : 0;

    private IEnumerator DoGameEnded(bool isDouble)
    {
        yield return Haste.UntilEnd();
        newOnboardingInfoTextObj.OrNull()?.SetActive(false);
        Sound("SFX_skullReveal");
        zuvAnimPlayer.OrNull()?.BlendTo("scare1b");
        yield return DoRevealUnopenedCards();
        OnCardsRevealed();
        yield return DoGather(isDouble);
        if (isDouble)
            yield return DoStartDoubleRewardsSequence();
        Jukebox.InstNoCreate?.PlayMusic("Music_mokuMenu", 1);
        HugeWinBannerController.Inst.OrNull()?.ConfigureBannerAndPlayShowAnim(Text.Inst.TranslateIfContains("zuv_collect_treasure"), PowerUp.PowerUpType.None, "SFX_categoryWin", isDouble);
        yield return 0.2f;
        Sound("SFX_dogBarkFast");
        yield return 0.8f;
        foreach (var (number, card) in Won.Index())
            yield return Celebrate(card, number, isDouble);
        selectedRewardSequence = null;
        ShowSum(Won.Sum(CoinsOf) * (isDouble ? 2 : 1));
        yield return 0.3f;

        Sound("SFX_audienceApplause");
        for (var i = 0; i < (isDouble ? 2 : 1); i++)
        {
            RisingTextFX.RisingText(0, InFrontOfCamera(3, 0.3f * i - 0.15f), Text.Inst.TranslateIfContains("awesome") + "!!!", 1);
            confettiFX.OrNull()?.SetActive(true);
            yield return 0.15f;
        }
        PlayerData.GetPlayerData().RollUpCoinsToCurrentBalance(withSFX: true, setPrevCoinsToCurrentlyDisplayedCoins: true);
        yield return 1f;
        foreach (var card in treasureCards.Except(Won))
            card.GameObject.SetActive(false);
        OnGameEnding();
        if (!ShouldWaitForUserToExitGame())
            yield return ExitGame();
    }

    /// <summary>The cards that stay are what the player has won.</summary>
    private IEnumerator DoRevealUnopenedCards()
    {
        yield return 1f;
        var leaving = new List<ZuvsTreasureCard>();
        foreach (var card in treasureCards.Reverse())
        {
            if (!card.faceUp)
            {
                card.FlipToFaceUp();
                var missed = selectedRewardSequence?.rewardSequence.ElementAtOrDefault(currentRewardIdx++)?.Copy() ?? new Reward(Treasure.End, 0, 0);
                if (missed.rewardType == Treasure.LevelBooster)
                    card.SetLevelBooster(GetRandomCurrentLevelBooster());
                card.SetupTreasureCard(missed, false, GetCoinRewardMultiplier());
                leaving.Add(card);
            }
            else if (card.GetRewardType() == Treasure.End)
                leaving.Add(card);
            yield return null;
        }
        yield return 1.2f;
        zuvAnimPlayer.OrNull()?.BlendTo("idle1");
        yield return 0.7f;
        foreach (var card in leaving)
        {
            card.PlayGameEndAnim();
            yield return 0.1f;
        }
    }

    /// <summary>To the middle of the pit, as large as it has room for them: in one row, or in two.</summary>
    private IEnumerator DoGather(bool isDouble)
    {
        ZuvsTreasureCard[] won = [.. Won.Reverse()];
        if (won.Length == 0)
            yield break;
        var inRow = won.Length > 5 ? (won.Length + 1) / 2 : won.Length;
        var room = isDouble ? 1.1f : 0.78f;
        var scale = Math.Min(won.Length > 5 ? 0.95f : 1.45f, PitWidth / (inRow * room));
        Sound("SFX_cardPlace");
        foreach (var (number, card) in won.Index())
        {
            var (row, column) = (number / inRow, number % inRow);
            var cards = Math.Min(inRow, won.Length - row * inRow);
            var place = new Vector3(((column - (cards - 1) / 2f) * room - (isDouble ? DoubleRewardCardPosition.localPosX / 2 : 0)) * scale, won.Length > 5 ? PitMiddle + 0.4f - row * 0.9f : PitMiddle, card.Transform.LocalPosition.z);
            Tween.Move(card.Transform, place, 0.5f, true).With("quadInOut");
            Tween.Scale(card.Transform, new Vector3(scale, scale, 1), 0.5f).With("quadInOut");
        }
        yield return 0.55f;
    }

    private void ShowSum(long coins)
    {
        sumText.OrNull()?.Text = coins.Grouped();
        sum.OrNull()?.SetActive(coins > 0);
    }

    private IEnumerator DoStartDoubleRewardsSequence()
    {
        doubleRewardBannerPanel.OrNull()?.SetActive(true);
        DoubleRewardBannerAboutToShow();
        AnimatorHelper.PlayAnimation(doubleRewardBannerAnimator, "show");
        yield return 0.5f;
        Sound("SFX_newIsland");
        Sound("SFX_dogBarkFast");
        yield return 1.5f;
        doubleRewardBannerPanel.OrNull()?.SetActive(false);
        foreach (var card in Won)
        {
            if (card.doubleRewardCard.OrNull() is not { } second)
                continue;
            second.GameObject.SetActive(true);
            second.Transform.LocalPosition = new Vector3(DoubleRewardCardPosition.localPosX, DoubleRewardCardPosition.localPosY, DoubleRewardCardPosition.localPosZ);
            second.Transform.LocalRotation = Quaternion.Euler(DoubleRewardCardPosition.localRotX, DoubleRewardCardPosition.localRotY, DoubleRewardCardPosition.localRotZ);
            second.FlipToFaceUp();
            Sound("SFX_collectibleReveal");
            second.doubleRewardBurstEffect.OrNull()?.Play();
            second.SetLevelBooster(card.GetLevelBooster());
            second.SetupTreasureCard(card.zuvsTreasureCardReward, false, GetCoinRewardMultiplier());
            yield return 0.3f;
            second.doubleRewardBurstEffect.OrNull()?.Stop();
        }
    }

    /// <summary>The texts rise side by side by turns, for each stays longer than the next card waits.</summary>
    private IEnumerator Celebrate(ZuvsTreasureCard card, int number, bool isDouble)
    {
        for (var i = 0; i < (isDouble ? 2 : 1); i++)
        {
            var (coins, place) = (CoinsOf(card), InFrontOfCamera(6, 0.45f * i - 0.8f, (number % 3 - 1) * TextAside));
            Sound(isDouble ? "SFX_magicExplosion" : coins > 0 ? "SFX_stockBonus" : "SFX_wildCardPurchase");
            (i == 0 ? card : card.doubleRewardCard.OrNull() ?? card).PuffUp();
            if (coins > 0)
                ShowWinTokensFx(card, coins, place);
            else
                ShowWinItemFx(card);
            RisingTextFX.RisingText(coins, place, ZuvsTreasurePayout.NameOf(card.GetRewardType()), 1);
            yield return isDouble ? 0.2f : BetweenWins;
        }
        if (isDouble)
            yield return 0.145f;
    }

    private static Vector3 InFrontOfCamera(float distance, float height, float aside = 0) =>
        Camera.Main is { } camera ? camera.Transform.Position + camera.Transform.Forward * distance + new Vector3(aside, height, 0) : Vector3.zero;

    private void SendZuvRewardActivateEvent(bool isDouble, Dictionary<string, string> details)
    {
        UIAnalyticHelper.SendLegacyUIEvent(ZuvsTreasureAnalytics.EVENT_NAME, "zuv_reward_activate", ZuvsTreasurePlayerData.Inst.zuvsTreasureSessionId.Data,
            selectedRewardSequence?.rewardId, isDouble ? "double_rewards_event" : "normal_rewards_event", attr36: Detail("inst"), attr37: Detail("levelStatusCheck"),
            attr38: Detail("isInited"), attr39: Detail("isOnUnreleasedLevel"), attr40: Detail("isDouble"), attr41: Detail("isEndOfWorldAvailable"));

        string Detail(string name) => details.GetValueOrDefault(name, "no_" + name);
    }
}
