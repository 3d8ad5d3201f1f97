/*
 * Leads the player through the opening of the race's map, one step after another. Registering the
 * track controller starts DoOpen, which waits for the other three controllers and then initialises
 * the track. From there each step is the callback of the one before: the message about the day's
 * time, the playback of what has happened, then at most one tutorial at a time. A tap to skip only
 * sets a flag, which the playback reads through a function.
 */
using System.Collections;

/// <inheritdoc/>
public sealed class ClubRaceFeatureController(IUpdateMgrService updateMgr, ILorvaneFtueController tutorials, IClubRaceAnalytics analytics,
    IClubRaceSolitaireGameUIManager race, ChatManager chat) : IClubRaceFeatureController
{
    /// <summary>
    /// ClubRaceMainView hides the tutorial by this same key when the results come up.
    /// </summary>
    public const string MapTutorial = "CLUB_RACE_MAP_FTUE";

    private const string AttackIntroduction = "club_race_attack_ftue";

    private IClubRaceMainController? mainController;
    private IClubRaceTrackController? trackController;
    private IClubRaceActivityHudController? activityHudController;
    private IClubRaceDayTimeLeftController? dayTimeLeftController;
    /// <summary>
    /// Set together with the stored flag in FlagInventory; either of them is enough to keep the
    /// attack introduction from being shown again.
    /// </summary>
    private bool clubRaceAttackFTUESeen;
    private bool playBackInterrupted;

    private string EventId => race.GetClubRace()?.eventId ?? "";

    public void RegisterMainController(IClubRaceMainController controller) => mainController = controller;

    public void RegisterActivityHudController(IClubRaceActivityHudController controller) => activityHudController = controller;

    public void RegisterDayTimeLeftController(IClubRaceDayTimeLeftController controller) => dayTimeLeftController = controller;

    public void RegisterTrackController(IClubRaceTrackController controller)
    {
        trackController = controller;
        // The other controllers may register before or after this one, since DoOpen looks again
        // until all four are there.
        updateMgr.StartSequence(DoOpen());
    }

    public void TapToSkipPressed() => playBackInterrupted = true;

    public void ShowTapToSkipButton() => mainController?.ShowTapToSkipButton();

    public void InitActivityHUD() => activityHudController?.Init();

    private IEnumerator DoOpen()
    {
        while (mainController == null || trackController == null || activityHudController == null || dayTimeLeftController == null)
            yield return null;
        trackController.Init(ShowDayTimeLeft);
    }

    private void ShowDayTimeLeft()
    {
        mainController!.HidePlayButtonGroup();
        dayTimeLeftController!.ResolveDisplayMessage(ShowPlayback);
    }

    private void ShowPlayback()
    {
        // Cleared for each playback, or a tap during an earlier one would skip this one as well.
        playBackInterrupted = false;
        mainController!.HidePlayButtonGroup();
        // The second argument is a function and not the flag's value, because the tap comes while
        // the playback is already under way.
        trackController!.ShowPlayBack(() =>
        {
            mainController.HideTapToSkipButton();
            mainController.ShowPlayButtonGroupIfAllowed();
            // The map tutorial calls TryShowFTUE itself when it ends, so the two never start
            // together.
            if (race.CheckPlayerEligibleToPlay() && tutorials.ShouldShow(MapTutorial))
                ShowFTUE();
            else
                TryShowFTUE();
        }, () => playBackInterrupted);
    }

    /// <summary>The chat comes back whatever becomes of the talk.</summary>
    private void ShowFTUE()
    {
        mainController!.HideMoreInfoIfOpen();
        chat.TryHide();
        updateMgr.StartSequence(DoTalk());
        analytics.ShowFtue(EventId);

        IEnumerator DoTalk()
        {
            // Handed over before the talk begins: code placed after the last yield wouldn't run if
            // the sequence were stopped halfway.
            yield return new RunAfterCurrentCoroutine(_ =>
            {
                chat.TryShow();
                TryShowFTUE();
            });
            yield return LorvaneFtueView.ShowCategory(MapTutorial, false, true, "");
        }
    }

    private void TryShowFTUE()
    {
        // The introduction needs an active race with the attack feature on and a player who has
        // qualified; if one of these is missing, nothing is marked as seen and a later playback
        // asks again.
        if (clubRaceAttackFTUESeen || FlagInventory.Inst.ClubRaceAttackGameFTUEShown || !race.IsV1_1Enabled()
            || race.GetClubRaceState() != ClubRaceState.ACTIVE || !race.PlayerHasQualified() || !race.AttackAndRepairFeaturesEnabled())
            return;
        BottomHudFtueUIController.LoadAndCall(view =>
        {
            // The callback can arrive without a view. Leaving before the flags are set keeps the
            // introduction available for another time.
            if (!view.Exists())
                return;
            view.InitializeFtueAndShow(FtueType.FTUE_CLUB_RACE_ATTACK, true, null);
            // The first attack would begin with the same pictures.
            clubRaceAttackFTUESeen = FlagInventory.Inst.ClubRaceAttackGameFTUEShown = true;
            analytics.Show3PanelFTUE(EventId, AttackIntroduction);
        }, true, true);
    }
}
