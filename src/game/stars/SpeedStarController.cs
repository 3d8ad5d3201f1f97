using static LorvaneActiveGameInfo;

/// <summary>Turns the time that is left into warnings, and at zero into the offer of more time.</summary>
public class SpeedStarController : ISpeedStarController
{
    private const string DELIMETER = ":";
    /// <summary>
    /// Both limits are inclusive: 30 seconds already turns the text yellow, and 10 turns it red.
    /// </summary>
    private const int Soon = 30;
    private const int VerySoon = 10;

    /// <summary>
    /// Never null, so no call needs a check; until a view registers, each call is logged instead.
    /// </summary>
    private ISpeedStarView speedStarView = new NullView();
    private GoldStarsHUDCfg? goldStarsHUDCfg;
    /// <summary>
    /// Stands at -1 when there is no reading yet. As that is below any real time, the first reading
    /// counts as time added: a start at 0:25 resets the text and then turns it yellow.
    /// </summary>
    private int priorSecondsLeft = -1;
    /// <summary>
    /// A field and not a local, so that it keeps the last good reading when a text cannot be
    /// parsed.
    /// </summary>
    private int secondsLeft;
    private Func<bool> isInGameFn = static () => false;
    private LorvaneGameType gameType;
    private Func<bool> boosterHudIsPowerUpActiveFn = static () => false;
    private Action boosterHudActivateMoreTimeFn = static () => { };

    public void RegisterView(ISpeedStarView view)
    {
        speedStarView = view;
        // Without this the controller would go on calling a view that has been destroyed.
        view.ViewDestroyed += ForgetView;
    }

    public void Reset(GoldStarsHUDCfg cfg, Func<bool> boosterHudIsPowerUpActiveFn, Action boosterHudActivateMoreTimeFn, Func<bool> isInGameFn,
        LorvaneGameType gameType)
    {
        goldStarsHUDCfg = cfg;
        this.boosterHudIsPowerUpActiveFn = boosterHudIsPowerUpActiveFn;
        this.boosterHudActivateMoreTimeFn = boosterHudActivateMoreTimeFn;
        this.isInGameFn = isInGameFn;
        this.gameType = gameType;
        // Otherwise the first reading of this game would be compared with the last one of the game
        // before.
        priorSecondsLeft = -1;
        speedStarView.RefreshView();
        speedStarView.HideMoreTimeButton();
        // Both cases set the sprites, because the view may still show the shovels of an earlier
        // club competition.
        if (gameType == LorvaneGameType.ClubCompetition)
            speedStarView.ChangeStarsToShovel();
        else
            speedStarView.EnsureGoldStarsAreStars();
    }

    public void UpdateTimer(string timeLeft)
    {
        var (shown, pulses) = (timeLeft, false);
        try
        {
            secondsLeft = CalculateSecondsLeft(timeLeft);
            // Has to run before priorSecondsLeft is overwritten below, since crossing a limit
            // shows only in the step from the old reading to the new.
            ActivateOrClearAnyThresholds(secondsLeft, priorSecondsLeft);
            // From 10 down the bare seconds are shown, and they pulse only below 10: 0:10 becomes
            // 10 and stands still, 0:09 becomes 9 and pulses.
            if (secondsLeft <= VerySoon)
            {
                (shown, pulses) = (secondsLeft.ToString(), secondsLeft < VerySoon);
                if (secondsLeft == 0 && UseMoreTimeOption())
                    speedStarView.ShowMoreTimeButton();
            }
        }
        catch (Exception e)
        {
            // The timer goes on after a bad text, which is shown as it came and without a pulse.
            HOKU.Error($"SpeedStarController cannot read the time {timeLeft}", HOKU.Topic.NONE, e);
            (shown, pulses) = (timeLeft, false);
        }
        priorSecondsLeft = secondsLeft;
        speedStarView.SetTimerText(shown, pulses);
    }

    public void StarWon() => speedStarView.ShowStarAchieved();

    /// <summary>
    /// A click does nothing once the game is over, even if the button is still on the screen.
    /// </summary>
    public void OnClickMoreTimeButton()
    {
        if (isInGameFn())
            boosterHudActivateMoreTimeFn();
    }

    /// <summary>
    /// With a colon the first part counts as minutes: 1:05 gives 1 * 60 + 5 = 65. Without one the
    /// text is taken as seconds, so 45 gives 45. Anything that is not a number throws, which
    /// UpdateTimer catches.
    /// </summary>
    public static int CalculateSecondsLeft(string timeLeft) => timeLeft.Split(DELIMETER) is [var minutes, var seconds, ..]
        ? int.Parse(minutes) * 60 + int.Parse(seconds)
        : int.Parse(timeLeft);

    /// <summary>
    /// Needs the switch, an active booster and a level that does not end at zero. Before the first
    /// Reset there is no config, and the answer is no.
    /// </summary>
    public bool UseMoreTimeOption() =>
        goldStarsHUDCfg is { speedStarMoreTimeEnabled: true } && boosterHudIsPowerUpActiveFn() && !IsVidoruvurevLevelAndTimed();

    public bool IsVidoruvurevLevelAndTimed() =>
        gameType == LorvaneGameType.Vidoruvurev && Services.Of<IVidoruvurevEventDataProvider>().IsCurrentLevelTimed();

    /// <summary>
    /// Equal readings do not count as added, so a repeated text does not reset the warnings.
    /// </summary>
    public static bool TimeWasAdded(int secondsLeft, int priorSecondsLeft) => priorSecondsLeft < secondsLeft;

    /// <summary>A jump across two thresholds tells the first one.</summary>
    public void ActivateOrClearAnyThresholds(int secondsLeft, int priorSecondsLeft)
    {
        // Added time is handled apart from the countdown: going from 5 to 20 clears the red and
        // the scale, then sets yellow because 20 is still within the first limit.
        if (TimeWasAdded(secondsLeft, priorSecondsLeft))
        {
            // At 0 the button must stay, since this is where UpdateTimer offers it; from 1 second
            // on it is no longer needed.
            if (secondsLeft >= 1 && UseMoreTimeOption())
                speedStarView.HideMoreTimeButton();
            speedStarView.ResetTextScaleAndColor();
            if (secondsLeft <= Soon)
                Activate30SecondThreshold();
        }
        else if (secondsLeft <= Soon && priorSecondsLeft > Soon)
            Activate30SecondThreshold();
        else if (secondsLeft <= VerySoon && priorSecondsLeft > VerySoon)
            Activate10SecondThreshold();
        else if (secondsLeft == 0 && priorSecondsLeft >= 1)
            Activate0SecondThreshold();
    }

    public void Activate30SecondThreshold() => speedStarView.ChangeTextColorToYellow();

    public void Activate10SecondThreshold()
    {
        speedStarView.ChangeTextColorToRed();
        speedStarView.ScaleUpText();
    }

    public void Activate0SecondThreshold()
    {
        // Only a timed Vidoruvurev level is ended from here. In other games reaching zero changes
        // nothing at this step.
        if (IsVidoruvurevLevelAndTimed() && Lorvane.Inst.Exists())
            Lorvane.Inst.EndGame(null, false, true);
    }

    private void ForgetView()
    {
        speedStarView.ViewDestroyed -= ForgetView;
        speedStarView = new NullView();
    }

    /// <summary>Stands in before the view is there, and after it.</summary>
    private sealed class NullView : ISpeedStarView
    {
        public event Action ViewDestroyed
        {
            add => Complain();
            remove => Complain();
        }

        public void ChangeStarsToShovel() => Complain();
        public void EnsureGoldStarsAreStars() => Complain();
        public void RefreshView() => Complain();
        public void SetTimerText(string timeLeft, bool pulseText) => Complain();
        public void ShowStarAchieved() => Complain();
        public void ChangeTextColorToYellow() => Complain();
        public void ChangeTextColorToRed() => Complain();
        public void ChangeTextColorToGreen() => Complain();
        public void ChangeTextColorToDefault() => Complain();
        public void ScaleUpText() => Complain();
        public void ResetTextScaleAndColor() => Complain();
        public void ShowMoreTimeButton() => Complain();
        public void HideMoreTimeButton() => Complain();

        /// <summary>
        /// Logs and returns, so a call at the wrong moment leaves a trace without stopping the
        /// game.
        /// </summary>
        private static void Complain() => HOKU.Error(
            "The view is null for ISpeedStarView, most likely the controller is being called before the view has been created.", HOKU.Topic.NONE);
    }
}
