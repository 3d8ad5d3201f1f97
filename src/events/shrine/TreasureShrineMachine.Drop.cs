using System.Collections;

/// <summary>One drop, from the press to the prize.</summary>
public partial class TreasureShrineMachine
{
    /// <param name="forceSlot">The prize, or -1 to draw one.</param>
    public void TryDropBall(int forceSlot)
    {
        if (isDropping || playback!.ball!.IsPlaying || IsPrizeBoardZoomed() || !CanAffordDrop() || isClosingMachine)
            tsDropButton!.OnDropFinish();
        else
            Start(DoDrop(forceSlot));
    }

    /// <summary>For testers: from now on, all drops win this, until the prizes are set up again.</summary>
    public void DEBUG_ForceSlot(int slot)
    {
        if (slot is >= 0 and <= TreasureShrineCfg.Jackpot)
            playback!.SetChances([.. Enumerable.Range(0, TreasureShrineCfg.Jackpot + 1).Select(each => each == slot ? 1f : 0)]);
    }

    private IEnumerator DoDrop(int forceSlot)
    {
        winDisplayCoro?.StopIncludingAllWaitHandles();
        Zoom(Rest);
        isDropping = true;
        zoomInBtn!.Interactable = false;
        Play("sfx_tShrine_levelUp_xp");
        ballRayParticle!.SetActive(true);
        ballSparkParticle!.SetActive(false);
        exitButton!.SetActive(false);
        yield return DROP_DELAY_DURATION;

        // A medallion that is won now must not pay for its own drop.
        var paysWithMedallion = TreasureShrineCfgDB.Inst.AvailableMedallions > 0;
        medallionGuid = Guid.NewGuid().ToString();
        if (StartFall(forceSlot) is not { } track)
        {
            HOKU.Error("There is no fall for this prize", HOKU.Topic.TREASURE_SHRINE, $"{forceSlot}");
            ballRayParticle.SetActive(false);
            zoomInBtn.Interactable = true;
            ResetHUDForPlay();
            yield break;
        }
        Pay(paysWithMedallion);
        playback!.onResultIndexHit += OnResult;
        ProcessReward(track.resultIndex);
        tsBoard!.ClearBoard();
        Start(DoZoomIn());
        tsDropButton!.OnDropStart();
        UIAnalyticHelper.SendLegacyUIEvent(ReportAction, "drop_medallion", paysWithMedallion ? "inventory" : "coins", medallionGuid,
            attr36: TreasureShrineCfgDB.Inst.REWARD_CFG_ID);
        tsDropButton.RefreshDisplay(true);
        BatteryOptimizer.WakeUp(track.keyframes[^1].time - track.keyframes[0].time + AwakeAfterFall);
    }

    private PhysicsRecordingData.Track? StartFall(int forceSlot)
    {
        if (forceSlot >= 0)
            return playback!.PlayPredetermined(forceSlot);
        var next = FlagInventory.Inst.GetInt(cfgIdNextRiggedResult, -1);
        if (next < 0)
            return playback!.Play();
        FlagInventory.Inst.SetInt(cfgIdNextRiggedResult, -1, true);
        return playback!.PlayPredetermined(next);
    }

    /// <summary>The counter shows the price at once, and the prize only when the medallion has landed.</summary>
    private void Pay(bool withMedallion)
    {
        if (withMedallion)
        {
            Store.ApplyMedallionDelta(-1, "shrine_drop", true, "", medallionGuid);
            return;
        }
        var player = PlayerData.GetPlayerData();
        player.ChangeCoins(new MedallionPurchaseTokenAdjustment(-currentTsConfig.coinCost, "medallion", medallionGuid), true, true, true, false, false);
        ShowCoins(player.GetCoins());
    }

    private IEnumerator DoZoomIn()
    {
        yield return 1.5f;
        if (!isDropping)
            yield break;
        coinMeterObj!.SetActive(false);
        Zoom("zoom_in");
        miniMokuAnim.OrNull()?.Play(Chance.Range(0, 2) == 0 ? "dance1" : "dance2");
    }

    private void ProcessReward(int slot)
    {
        if (slot == TreasureShrineCfg.Jackpot)
        {
            PostJackpotWinner();
            GiveReward(slot - 1);
        }
        GiveReward(slot);
    }

    private void PostJackpotWinner() => TreasureShrineNetwork.Inst.PostJackpotWinner(PlayerData.GetPlayerData().userId, currentTsConfig.reward_5, (_, error) =>
    {
        if (error != null)
            HOKU.Error("Failed to post winner information.", HOKU.Topic.TREASURE_SHRINE, error.message);
        if (this.Exists())
            Start(DoWelcomeWinner());
    });

    /// <summary>Who sees his own name there already knows where the medallion falls.</summary>
    private IEnumerator DoWelcomeWinner()
    {
        while (isDropping)
            yield return null;
        tsBoard!.RefreshText();
        likeBoard!.Initialize();
    }

    private void GiveReward(int slot)
    {
        claimedRewardItem = null;
        try
        {
            if (currentTsConfig.GetRewardIdForIndex(slot) is { } rewardId)
            {
                claimedRewardItem = RewardClaimCenter.ClaimRewards(rewardId, "shrine_win", medallionGuid).FirstOrDefault();
                UIAnalyticHelper.SendLegacyUIEvent(ReportAction, "result", rewardId, medallionGuid, value_int: slot, attr36: TreasureShrineCfgDB.Inst.REWARD_CFG_ID);
            }
            else
                HOKU.Error(slot == TreasureShrineCfg.Jackpot ? "rewardId null, not logging jackpot winner treasure_shrine result analtyic"
                    : "rewardId null, not logging treasure_shrine result analtyic for result index", HOKU.Topic.TREASURE_SHRINE, $"{slot}");
            if (claimedRewardItem == null)
                Refund(slot);
        }
        catch (Exception exception)
        {
            HOKU.Error(slot == TreasureShrineCfg.Jackpot ? "GiveReward jackpot winner" : "GiveReward", HOKU.Topic.TREASURE_SHRINE, exception);
        }
    }

    private void Refund(int slot)
    {
        Services.Of<IGenericDialogManager>().Alert("whoops", "ts_error_free_medal", "OK");
        Store.ApplyMedallionDelta(1, "shrine_refund", true, sourceId: medallionGuid);
        HOKU.Error("GiveReward null or claimedRewardItem reward, giving player a free medallion", HOKU.Topic.TREASURE_SHRINE, $"{slot}");
    }

    private void OnResult(int slot, float recordedTime)
    {
        playback!.onResultIndexHit -= OnResult;
        ballRayParticle!.SetActive(false);
        ballSparkParticle!.SetActive(true);
        PauseClock();
        time = recordedTime;
        Play("sfx_tShrine_win_big");
        if (slot == TreasureShrineCfg.Jackpot)
            Start(DoPlayJackpot());
        Start(DoZoomOut(slot, claimedRewardItem));
    }

    private IEnumerator DoPlayJackpot()
    {
        yield return 1f;
        Play("sfx_tShrine_win_jackpot");
    }

    /// <summary>Without a prize, which was made good already, the machine is only made ready.</summary>
    private IEnumerator DoZoomOut(int slot, RewardItem? prize)
    {
        yield return WIN_PAUSE_DURATION;
        if (prize == null)
        {
            Zoom(Rest);
            ResetHUDForPlay();
            zoomInBtn!.Interactable = true;
            tsBoard!.CycleText();
            yield break;
        }
        chestRewardSprite!.Sprite = GetRewardImage(prize);
        Zoom(slot == TreasureShrineCfg.Jackpot ? "zoom_out_jackpot" : "zoom_out");
        Play("sfx_tShrine_levelUp");
        yield return Start(WaitFor(Won));
        yield return 1f;
        ResetHUDForPlay();
        winDisplayCoro = Start(DoShowWin(prize));
    }

    private IEnumerator DoShowWin(RewardItem prize)
    {
        yield return Start(tsBoard!.DoShowWinInfo(prize, coinMeterXfm, coinMeterText));
        Zoom("winning_chest&board_ending");
        yield return Start(WaitFor(Rest));
        tsBoard.CycleText();
        zoomInBtn!.Interactable = true;
        SetupMachineConfig();
    }
}
