/*
 * Runs the coroutines that keep an open chest up to date and the one that collects it.
 * DoUpdateTimer counts down to the opening and DoWatchCoins looks for new coins; when either sees
 * a new state it starts DoCheckState and ends, and Refresh then starts the routines that the new
 * state needs. DoAddCoin and DoChangeToHalf meet through shouldWaitForCoinDrop, so that a coin
 * falls before the chest looks half full. DoCollect goes from writing the taking to asking for it,
 * waiting a short while and paying if no answer came.
 */
using System.Collections;
using static FreeCoinV2Manager;

/// <summary>What goes on while the chest is looked at: the countdown, and coins that drop into it.</summary>
public partial class FreeCoinV2UIController
{
    private const float TimerInterval = 0.3f;
    private const float CoinInterval = 3;
    private const float CoinDropTime = 0.8f;
    private const float BenefitPause = 1;
    private const float Patience = 3;

    private CoroutineHandle? changetoHalfHandle;
    private CoroutineHandle? updateCoinHandle;
    private CoroutineHandle? updateTimerHandle;
    private CoroutineHandle? addCoinAnimHandle;
    private CoroutineHandle? coinTextHandle;
    /// <summary>
    /// Set by DoWatchCoins when the chest is about to become HALF, and cleared by DoAddCoin or when
    /// the panel is disabled. DoChangeToHalf holds its animation back as long as it is true.
    /// </summary>
    private bool shouldWaitForCoinDrop;
    /// <summary>
    /// Cleared only in OnDisabled, so the pause before the benefit comes once for each time the
    /// panel is open.
    /// </summary>
    private bool alreadyPaused;
    /// <summary>
    /// True from the press in CollectCoins until DoCollect has settled the payment; a second press
    /// meanwhile does nothing.
    /// </summary>
    private bool isAsking;

    /// <summary>
    /// Whole days are counted into the hours: 65 seconds give 1:05, and a day, an hour, 3 minutes
    /// and 9 seconds give 25:03:09.
    /// </summary>
    public static string FormatCountdown(TimeSpan remaining) => remaining.TotalHours < 1
        ? $"{remaining.Minutes}:{remaining.Seconds:00}"
        : $"{(int)remaining.TotalHours}:{remaining.Minutes:00}:{remaining.Seconds:00}";

    private void Start(ref CoroutineHandle? handle, IEnumerator routine) => UpdateMgr.Inst.StartSequence(ref handle, GameObject, routine);

    /// <summary>
    /// Leaves out coinTextHandle, so a new state does not cut off the text that is just presenting
    /// a benefit. OnDisabled stops that one itself.
    /// </summary>
    private void StopSequences()
    {
        foreach (var handle in new[] { changetoHalfHandle, updateCoinHandle, updateTimerHandle, addCoinAnimHandle })
            handle?.StopIncludingAllWaitHandles();
    }

    private IEnumerator DoCollect()
    {
        // The balance is noted before anything is asked for, because its growth is the sign of
        // success further down.
        var (taking, coins) = (BeginTaking(), PlayerData.GetPlayerData().GetCoins());
        // The taking has to be written before it is asked for, so the request waits here.
        yield return GamePrefs.Inst.WaitUntilWritten([FreeCoinTimerSyncData.Inst]);
        AskForTakings();
        // Waits frame by frame for an answer, but for no more than 3 seconds of real time.
        // PayUnanswered is called in both cases and gets the same taking.
        for (var end = Clock.RealTime + Patience; IsUnanswered(taking) && Clock.RealTime < end;)
            yield return null;
        PayUnanswered(taking);
        isAsking = false;
        if (PlayerData.GetPlayerData().GetCoins() > coins)
            Celebrate();
        else if (this.Exists())
            CheckStateAndSetUI();
    }

    private IEnumerator DoChangeToHalf(string? animation)
    {
        while (shouldWaitForCoinDrop)
            yield return null;
        if (animation != null)
            chestAnim.OrNull()?.Play(animation);
    }

    private IEnumerator DoUpdateTimer()
    {
        while (true)
        {
            var remaining = FreeCoinTimerCfg.Inst!.minDurationForCollect * TimeSpan.TicksPerMinute - GetTicksSinceLastCollect();
            if (remaining <= 0)
                break;
            timerText_tmp.OrNull()?.Text = FormatCountdown(new TimeSpan(remaining));
            // Shorter than a second, so the countdown does not visibly skip one.
            yield return TimerInterval;
        }
        // The next state stops this routine, so it begins a frame later, from outside.
        UpdateMgr.Inst.StartSequence(GameObject, DoCheckState(), syncStart: false);
    }

    private IEnumerator DoCheckState()
    {
        CheckStateAndSetUI();
        yield break;
    }

    private IEnumerator DoWatchCoins()
    {
        // Zero means that nothing has been seen yet, so coins that were there before the watch
        // began do not drop in.
        var known = 0L;
        while (true)
        {
            var state = GetChestState();
            if (state is ChestStates.OPEN_FULL or ChestStates.HALF && state != prevChestState)
            {
                // The first coin has to fall before the chest looks fuller.
                shouldWaitForCoinDrop = state == ChestStates.HALF;
                UpdateMgr.Inst.StartSequence(GameObject, DoCheckState(), syncStart: false);
                // Refresh starts a new watch for the new state, except for a full chest, where
                // nothing more can come.
                yield break;
            }
            var coins = GetCoins();
            if (known != 0 && coins != known)
                Start(ref addCoinAnimHandle, DoAddCoin());
            known = coins;
            yield return CoinInterval;
        }
    }

    private IEnumerator DoAddCoin()
    {
        // Registered ahead of the early exits below, so that DoChangeToHalf is released even if no
        // coin is shown falling.
        yield return new RunAfterCurrentCoroutine(_ => shouldWaitForCoinDrop = false);
        // A drop that is still playing is left to finish instead of being started over.
        if (!coinAddAnim.Exists() || !AnimatorHelper.IsAnimationStatePlaying(coinAddAnim, "Empty"))
            yield break;
        coinAddAnim.GameObject.SetActive(true);
        coinAddAnim.Play("freeCoinV2_addCoins");
        if (prevChestState == ChestStates.OPEN_FULL)
            yield break;
        // The chest bounces and the numbers grow only once the coin has landed. prevChestState is
        // read again afterwards, as it may have changed during the wait.
        yield return CoinDropTime;
        if (prevChestState is ChestStates.OPEN or ChestStates.HALF)
            chestAnim.OrNull()?.Play(prevChestState == ChestStates.OPEN ? "addCoins_filled_bounce" : "addCoins_halfFilled_bounce");
        SetCoinAndProgress();
    }

    private void SetCoinTextByAmount(long baseCoins)
    {
        // A text routine that is still running is left alone and this amount is dropped; that
        // routine reads the current coins itself before it ends.
        if (coinTextHandle is not { IsDone: false })
            Start(ref coinTextHandle, DoSetCoinText(baseCoins));
    }

    /// <summary>A benefit is shown by itself once, so that the player sees what it adds.</summary>
    private IEnumerator DoSetCoinText(long baseCoins)
    {
        originalCoinTextUI_tmp.OrNull()?.Text = Format(baseCoins);
        if (!BenefitManager.Inst.TryGetTotalBenefit(BenefitType.MULT_FREE_COINS, out var benefit, false))
            yield break;
        if (!alreadyPaused)
        {
            alreadyPaused = true;
            yield return BenefitPause;
            perkAnim.OrNull()?.Play("PerkBonus_free_coins_show2");
        }
        // Asks for the coins anew instead of using baseCoins, so those that came during the pause
        // are counted.
        if (originalCoinTextUI_tmp.Exists())
            (originalCoinTextUI_tmp.Material, originalCoinTextUI_tmp.Text) = (perkMat, Format(GetCoinsWithBenefits()));
        // A percVal of 1.5 is shown as +50%.
        perkEffectTextUI.OrNull()?.Text = $"+{(int)(benefit.percVal * 100 - 100)}%";
    }
}
