/*
 * Decides whether the play buttons or a reason for their absence is shown, and starts the game
 * that was chosen. While the view is enabled each change of the race runs UpdateView, which asks
 * whether the player may play and then either sets the number of games left or has Explain choose
 * a message. One of those messages is a countdown that runs as a sequence, so its handle is kept
 * and stopped before each new update.
 */
using System.Collections;
using static LorvaneActiveGameInfo;

public interface IClubRacePlayButtonGroupController
{
    void OnEnableView();

    void OnDisableView();

    void OnPlayButtonClicked(IClubRaceMainView mainView, LorvaneGameSubType gameSubType);

    ClubRaceBoatState GetBoatState();
}

/// <inheritdoc cref="ClubRacePlayButtonGroupView"/>
public sealed class ClubRacePlayButtonGroupController(IClubRacePlayButtonGroupView view, IClubRaceSolitaireGameUIManager race, ITextWrapper text, ITimeUtils timeUtils)
    : IClubRacePlayButtonGroupController
{
    private const float SecondsBeforeGame = 0.5f;

    private CoroutineHandle? updateIneligibleTextHandle;

    /// <summary>
    /// Without a club the boat counts as intact.
    /// </summary>
    public ClubRaceBoatState GetBoatState() => race.GetMyClub()?.boatState ?? ClubRaceBoatState.INTACT;

    public void OnEnableView()
    {
        race.OnClubRaceChanged += OnClubRaceChanged;
        UpdateView();
    }

    public void OnDisableView() => race.OnClubRaceChanged -= OnClubRaceChanged;

    public void OnPlayButtonClicked(IClubRaceMainView mainView, LorvaneGameSubType gameSubType)
    {
        UpdateView();
        mainView.Hide();
        // Started without a GameObject, unlike the countdown below, so it isn't bound to the view
        // that has just been hidden.
        UpdateMgr.Inst.StartSequence(DoPlay());

        IEnumerator DoPlay()
        {
            yield return SecondsBeforeGame;
            race.StartGame(gameSubType);
        }
    }

    private void OnClubRaceChanged(ClubRace? changed) => UpdateView();

    private void UpdateView()
    {
        // A countdown left running would write over the text that this update sets.
        updateIneligibleTextHandle?.Stop();
        updateIneligibleTextHandle = null;
        // Outside the active state the view is left as it was, but the countdown has already been
        // stopped.
        if (race.GetClubRaceState() != ClubRaceState.ACTIVE)
            return;
        var canPlay = race.CheckPlayerEligibleToPlay();
        view.EnableIneligibleText(!canPlay);
        view.EnablePlayButtons(canPlay);
        if (canPlay)
            view.SetGamesLeft(race.PlaysRemainingToday());
        else
            Explain();
    }

    private void Explain()
    {
        // The reasons are tried in order. A club or player that hasn't qualified gets the
        // qualification message. After that the day decides: on day 3 of 5 under v1.1 the time
        // until more games is counted down, while on day 5 of 5 there is no further day to wait
        // for and the plain message stands.
        if (race.GetClubRaceClubState() != ClubRaceClubState.QUALIFIED || !race.PlayerHasQualified())
            view.UpdateIneligibleText(race.GetQualificationMsg(race.GetPlayerQualificationState()));
        else if (race.IsV1_1Enabled() && race.CurrentDayInRace() < race.TotalDaysInRace())
            updateIneligibleTextHandle = UpdateMgr.Inst.StartSequence(view.GameObject, DoCountToTomorrow());
        else
            view.UpdateIneligibleText(text.TranslateIfContains("cr_max_play_reached", []));
    }

    private IEnumerator DoCountToTomorrow()
    {
        var more = text.TranslateIfContains("cr_max_play_reached_today_more_in", []);
        TimeSpan left;
        // The test follows the writing, so the text is set at least once, even if no time is left
        // at the start.
        do
        {
            left = race.TimeLeftInCurrentRaceDay();
            view.UpdateIneligibleText($"{more} {timeUtils.GetTimeString_V2_Localized(left)}");
            yield return 1f;
        }
        while (left > TimeSpan.Zero);
    }
}
