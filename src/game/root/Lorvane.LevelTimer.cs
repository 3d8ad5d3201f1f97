/*
 * Counts currentResultsTime down to 0 and shows it in whole seconds. StartNewGameLevelTimer notes
 * the start and leads, with or without extra time, to StartLevelTimer, which runs DoLevelStarTimer
 * under a new id. With extra time CountUp comes first. A run whose id is no longer the newest ends
 * itself.
 */
using System.Collections;

/// <summary>The time for the speed star.</summary>
public partial class Lorvane
{
    private const float ExtraSeconds = 30;

    /// <summary>
    /// The second shown last. DoLevelStarTimer sets it to -1 so that the first time is shown, even
    /// 0.
    /// </summary>
    private int shownSeconds;

    public void StartNewGameLevelTimer(bool gameStartedWithPowerUp)
    {
        levelStartTime = CurrentTime.Now();
        if (gameStartedWithPowerUp)
            GiveMoreTimeAndStartLevelTimer();
        else
            StartLevelTimer(false);
    }

    public void GiveMoreTimeAndStartLevelTimer()
    {
        UseUpPurchase(PowerUp.PowerUpType.MoreTime);
        StartLevelTimer(true);
        if (BoosterHUD.Inst is { } boosters && boosters.Exists())
            boosters.MoreTime_SetPowerUpPurchasedShow();
    }

    public void StartLevelTimer(bool applyPowerUp) =>
        UpdateMgr.Inst.StartSequence(ref currentLevelTimerCoro, DoLevelStarTimer(++doLevelStarTimerId, applyPowerUp));

    public IEnumerator DoHideStarTimer(float delay)
    {
        yield return delay;
        if (starTimerEventStates.Exists())
            starTimerEventStates.ChangeStateTo("hiding");
    }

    private IEnumerator DoLevelStarTimer(int id, bool applyPowerUp)
    {
        shownSeconds = -1;
        if (applyPowerUp)
            yield return CountUp();
        // Drops the fraction, so 45.7 starts from 45.
        currentResultsTime = (int)currentResultsTime;
        ShowTimeLeft(currentResultsTime);
        yield return 1f;
        while (currentResultsTime > 0)
        {
            // A paused game keeps the loop running but takes no time off.
            if (!isGamePaused)
                currentResultsTime = MathF.Max(currentResultsTime - Clock.Delta, 0);
            ShowTimeLeft(currentResultsTime);
            yield return null;
            // Checked straight after the wait, so an outdated run stops before it takes off more
            // time.
            if (id == doLevelStarTimerId)
                continue;
            HOKU.Error($"DoLevelStarTimer Error. Two coroutines running, this id:{id} and the master id:{doLevelStarTimerId}.  Stopping:{id}",
                HOKU.Topic.SOLITAIRE_GAME);
            yield break;
        }
    }

    private IEnumerator CountUp()
    {
        var before = currentResultsTime;
        // The full time counts at once and only the display climbs: from 20, halfway through, it
        // shows 35 of 50.
        currentResultsTime += ExtraSeconds;
        ShowBanner(Text.Inst.TranslateIfContains("more_time_event"), "SFX_powerUpTime", PowerUp.PowerUpType.MoreTime);
        for (float t = 0; t < 1; t += Clock.Delta)
        {
            ShowTimeLeft(before + ExtraSeconds * t);
            yield return null;
        }
        ShowTimeLeft(currentResultsTime);
        yield return 0.5f;
    }

    private void ShowTimeLeft(float seconds)
    {
        // Called each frame, but the display changes only with the whole second: 9.9 and 9.1 both
        // show 9.
        if ((int)seconds == shownSeconds)
            return;
        shownSeconds = (int)seconds;
        GetGameHud?.UpdateTimeLeft(UIHelper.FormatTime(shownSeconds), shownSeconds);
    }
}
