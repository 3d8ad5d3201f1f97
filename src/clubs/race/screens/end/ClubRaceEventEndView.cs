/*
 * Shows the results of a race with their own music, decoration and animations. Show saves the
 * music that was playing, then lets the controller fill the screen through the setters of this
 * view. The screen is left through OnClickExit, called by the button or by the countdown when it
 * runs out; it restores the music and has the controller hide the view. OnCreated must have run
 * before Show, since it makes the controller.
 */
using System.Collections;
using System.Globalization;

public interface IClubRaceEventEndView
{
    void SetMyRank(ClubRaceClub myClub, string? giftboxId);

    void SetTitleRankText(int rank, bool consolationReward);

    void SetClubRankView(List<ClubRaceClub> clubs, string myClubId);

    void SetClubCompletionText(bool rewardReady);

    void Reset();

    void PlayShowAnim(bool canCollect);

    void PlayHideAnim(bool canCollect);

    void PlayIdleAnim();

    void ShowConsolationRewardDialog();
}

/// <inheritdoc cref="ClubRaceEventEndController"/>
public class ClubRaceEventEndView : Component, IClubRaceEventEndView
{
    private const string Music = "Music_vipNight", Night = "Night";
    private const float MusicFade = 1.2f, SecondsBetweenTaps = 3;

    /// <summary>
    /// The hiding states count as well, so IsShowing stays true until the screen has played its way
    /// out.
    /// </summary>
    private static readonly string[] Shown = ["reward_show", "reward_idle", "reward_hide", "show", "idle", "hide"];

    public ClubRaceClubRankView? rankView;
    public Animator? animator;
    public Label? titleRankText;
    public Label? clubsCompletionText;
    public Label? clubsCompletionMessageText;
    public Label? myRankText;
    public ClubRaceClubRankListItemView? myClubRank;
    public GameObject? clubRaceDeco_Original;
    public GameObject? clubRaceDeco_Night;
    public GameObject? decoContainer;

    private IClubRaceEventEndController controller = null!;
    private IClubRaceNextRaceCountdownController? nextRaceTimer;
    /// <summary>
    /// Runs for three seconds after a tap on collect; null before the first one.
    /// </summary>
    private CoroutineHandle? spamPrevention;
    private string? prevMusicKey;

    public void Show(IClubRaceMainView mainView, IClubRaceNextRaceCountdownController nextRaceTimer)
    {
        // Read before the new track starts, so that it names the one to return to.
        prevMusicKey = Jukebox.InstNoCreate?.LastPlayedMusic;
        Jukebox.InstNoCreate?.PlayMusic(Music, MusicFade);
        controller.Show(mainView, nextRaceTimer);
        this.nextRaceTimer = nextRaceTimer;
        // When the time to the next race runs out, the screen closes just as if exit had been
        // tapped. OnClickExit removes the handler again.
        nextRaceTimer.OnTimerOut += OnClickExit;
        decoContainer!.SetActive(true);
        // With no race, or any other theme, the original decoration is shown.
        var isNight = Services.Of<IClubRaceSolitaireGameUIManager>().GetClubRace()?.themeId == Night;
        clubRaceDeco_Night!.SetActive(isNight);
        clubRaceDeco_Original!.SetActive(!isNight);
    }

    /// <summary>Wired to the exit button.</summary>
    public void OnClickExit()
    {
        Jukebox.InstNoCreate?.PlayMusic(prevMusicKey, MusicFade);
        // Without this, the countdown could call for an exit after the screen has been left, and
        // another Show would add a second handler.
        nextRaceTimer?.OnTimerOut -= OnClickExit;
        controller.Hide();
    }

    /// <summary>Wired to the button that takes the reward.</summary>
    public void OnClickCollect()
    {
        // A null handle or a finished one lets the tap through. A tap one second after the last is
        // dropped, whether or not the server has answered.
        if (spamPrevention is { IsDone: false })
            return;
        controller.OnClickCollect();
        spamPrevention = UpdateMgr.Inst.StartSequence(GameObject, DoWait());

        static IEnumerator DoWait()
        {
            yield return SecondsBetweenTaps;
        }
    }

    public bool IsShowing() => Array.Exists(Shown, state => AnimatorHelper.IsAnimationStatePlaying(animator, state));

    public void SetMyRank(ClubRaceClub myClub, string? giftboxId)
    {
        // No prefab is passed, so this row gets no boat. The rank is the club's own, not one
        // worked out by RanksOf as in the list.
        myClubRank!.SetupClubRank(myClub, null, true, myClub.rank, nameof(ClubRaceEventEndView));
        myClubRank.SetupRewardImg(giftboxId);
    }

    public void SetTitleRankText(int rank, bool consolationReward)
    {
        // The translated title is a format string that takes the translated name of the place, so
        // rank 2 looks up cr_club_rank_2.
        titleRankText!.Text = string.Format(CultureInfo.InvariantCulture, Translate("club_race_rank"), Translate($"cr_club_rank_{rank}"));
        myRankText!.Text = consolationReward ? Translate("cr_consolation_reward_title") : titleRankText.Text;
    }

    public void SetClubRankView(List<ClubRaceClub> clubs, string myClubId) => rankView!.SetClubRanks(clubs, myClubId);

    public void SetClubCompletionText(bool rewardReady)
    {
        // Just one of the two texts is visible: the count while a reward waits, the plain results
        // message otherwise.
        clubsCompletionText!.GameObject.SetActive(rewardReady);
        clubsCompletionMessageText!.GameObject.SetActive(!rewardReady);
        // The clubs that crossed the line come first and all clubs second, for example 2 and 5. A
        // translation has to keep those two slots.
        clubsCompletionText.Text = string.Format(CultureInfo.InvariantCulture, Translate(ClubsText.CLUBS_COMPLETION),
            rankView!.GetClubsThatReachedGoalQuantity(), rankView.GetClubsQuantity());
        clubsCompletionMessageText.Text = Translate("club_race_results");
    }

    public void Reset() => rankView!.ClearClubRanks();

    public void PlayShowAnim(bool canCollect) => Play(canCollect ? "reward_show" : "show");

    public void PlayHideAnim(bool canCollect)
    {
        Play(canCollect ? "reward_hide" : "hide");
        // The decoration goes at once and does not wait for the animation to end.
        decoContainer!.SetActive(false);
    }

    public void PlayIdleAnim() => Play("idle");

    public void ShowConsolationRewardDialog() => Services.Of<IGenericDialogManager>().Alert("cr_game_title", "cr_consolation_reward_alert");

    protected override void OnCreated()
    {
        // The view passes itself in, and the controller talks back to it through the interface.
        controller = Services.Make<ClubRaceEventEndController>(this);
        decoContainer!.SetActive(false);
    }

    private static string Translate(string key) => Text.Inst.TranslateIfContains(key);

    /// <summary>
    /// Time zero starts the state from its beginning.
    /// </summary>
    private void Play(string state) => AnimatorHelper.PlayAnimation(animator, state, normalizedTime: 0, waitToEnableAnimator: true);
}
