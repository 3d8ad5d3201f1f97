/*
 * Sets out what the star controllers and their views ask of each other. Views register with the
 * completion and speed controllers, which get cards and time from GoldStarHUDController and answer
 * with calls on the view. The streak meter's controller has no registration here; its view is
 * handed out by GoldStarsHUDView. The views share the switch between stars and shovels, and two of
 * them announce their end through ViewDestroyed.
 */
using static LorvaneActiveGameInfo;

public interface IGoldStarViewBase
{
    void ChangeStarsToShovel();

    void EnsureGoldStarsAreStars();
}

/// <summary>The star for clearing the table.</summary>
public interface ICompletionStarController
{
    void RegisterView(ICompletionStarView view);

    /// <summary>
    /// Comes with each Show of the HUD, while Reset comes with its Hide. The config is a default
    /// one when the game has no scoring table.
    /// </summary>
    void Setup(ScoringTable.CompletionStarConfig config, GoldStarsHUDCfg cfg, LorvaneGameType gameType);

    void Reset();

    /// <summary>
    /// Gets the cards that must be cleared and, counted apart, the golden and shark cards in the
    /// playfield.
    /// </summary>
    void UpdateCardsLeft(int allCardsLeft, int goldenMokuCardsLeft, int sharkCardsLeft);

    /// <summary>
    /// Tells of the goal alone; whether the game was won is not asked for.
    /// </summary>
    bool WasCompletionStarAcheived();
}

/// <summary>The star for winning in time.</summary>
public interface ISpeedStarController
{
    void RegisterView(ISpeedStarView view);

    /// <summary>
    /// Starts a new game. The functions are kept and asked again during play, so they must stay
    /// usable until the next Reset.
    /// </summary>
    void Reset(GoldStarsHUDCfg cfg, Func<bool> boosterHudIsPowerUpActiveFn, Action boosterHudActivateMoreTimeFn, Func<bool> isInGameFn,
        LorvaneGameType gameType);

    /// <summary>
    /// Takes minutes and seconds parted by a colon, or seconds alone.
    /// </summary>
    void UpdateTimer(string timeLeft);

    void StarWon();

    void OnClickMoreTimeButton();
}

/// <summary>The meter of cleared runs, with its star at the end.</summary>
public interface IStreakMeterHUDControllerV1
{
    void UpdateTimer(string timeLeft);

    void PlayTimeWonAnim();

    void Stop();

    void Start(LorvaneGameType gametype);

    /// <summary>
    /// Used for reading the sum, and may be asked before PayBonuses is called.
    /// </summary>
    long CalculateBonus();

    void PayBonuses();

    bool WasStreakStarAcheived();

    void HideStreakStarAcheivedAsGameWasNotWon();

    /// <summary>
    /// The table may be null, as it comes straight from the game.
    /// </summary>
    int CardStreakCountAtPriorMilestone(int currentMeterCardStreak, ScoringTable? table);

    int GetNumStreakSegmentsCompleted();
}

public interface ICompletionStarView : IGoldStarViewBase
{
    event Action ViewDestroyed;

    void ResetView(ScoringTable.CompletionStarConfig config);

    void ShowGoalAsBasic();

    void ShowGoalAsGoldenMoku();

    void ShowGoalAsShark();

    void ShowStarAchieved();

    void UpdateCardsLeft(int cardsLeft, bool pulseText);

    void ScaleUpText();

    void BoldText();

    void RestTextFont();

    void ChangeTextColorToLowThreshold();

    void ChangeTextColorToDefault();

    void PlaySFX_5CardsLeft();

    void PlaySFX_0CardsLeft();
}

public interface ISpeedStarView : IGoldStarViewBase
{
    event Action ViewDestroyed;

    void RefreshView();

    /// <summary>
    /// The controller asks for the pulse only below 10 seconds, and then hands in bare seconds.
    /// </summary>
    void SetTimerText(string timeLeft, bool pulseText);

    void ShowStarAchieved();

    void ChangeTextColorToYellow();

    void ChangeTextColorToRed();

    void ChangeTextColorToGreen();

    void ChangeTextColorToDefault();

    void ScaleUpText();

    /// <summary>
    /// Undoes the yellow, the red and the larger text when time is added.
    /// </summary>
    void ResetTextScaleAndColor();

    void ShowMoreTimeButton();

    void HideMoreTimeButton();
}

public interface IStreakMeterHUD : IGoldStarViewBase
{
    void Show();

    void Hide();

    void PlayStreakOneAnim();

    void PlayStreakTwoAnim();

    void PlayStreakStarAnim();

    void SetProgress(float progress);

    void ClearStarAchieved();

    void PlayAnimationOnStreakMeter(string anim);

    void PlayAnimationOnSocket(int socketIndex, string anim);

    Transform? StreakOneRoot_Transform();

    Transform? StreakTwoRoot_Transform();

    Transform? StreakStarRoot_Transform();

    void ShowBackgroundTierWood();

    void ShowBackgroundFriendChallenge();

    void ShowBackgroundColorClubCompetition();

    void ShowBackgroundVidoruvurevBoss();
}

public interface ISpeedStarHUD
{
    void UpdateTimer(string timeLeft);

    void PlayTimeWonAnim();
}
