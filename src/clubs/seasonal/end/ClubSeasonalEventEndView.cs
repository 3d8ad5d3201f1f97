/*
 * Shows the result of a finished season from an inbox message and books the star that the player
 * has won. InitAndShow has to come first: it stores the message, fills texts and portraits, books
 * the star and calls Show. The callbacks of the base class do the rest, and they read the stored
 * message. Once the show has finished, the season is reported as seen and PlaySeaStars lets the
 * stars appear one by one. After hiding, the prefab instance is unloaded, at once or when the
 * screen leaves the hidden list.
 */
using System.Collections;
using State = GameStateMachine.State;

/// <summary>How a season has ended: the best of the club on their stones, and a star for each who has won one.</summary>
[CanUnloadPrefabInstance]
public class ClubSeasonalEventEndView : FullScreenView
{
    public const string SCREEN_KEY = nameof(ClubSeasonalEventEndView);

    /// <summary>
    /// By place, the first place first; places after the third use the last sound again.
    /// </summary>
    private static readonly string[] Fanfares = ["SFX_star1", "SFX_star2", "SFX_star3"];

    public Label? TitleText;
    public Label? BodyText;
    public GameObject? characterParticleSystem;
    public Animator? leftCharAnimator;
    public string leftCharDefaultAnimStateName = "Idle";
    public string leftCharCelebrateAnimStateName = "Cheer";

    /// <summary>The first place first.</summary>
    public UserPortraitUIController[] UserPortraits = [];
    /// <summary>
    /// Needs at least as many entries as UserPortraits, because ShowPlayer uses the same index for
    /// both.
    /// </summary>
    public Label[] UserNames = [];
    public float secondsBeforePlaySeaStarShow = 1;
    /// <summary>
    /// Counted from the start of a star's show, beside which PlayFanfare runs.
    /// </summary>
    public float secondsBeforeSeaStarShowSfx = 0.3f;
    public float secondsBetweenPlaySeaStarShow = 0.5f;

    private ClubSeasonalEventEndController? controller;
    private InboxClubSeasonalEventEndMessageModel? message;

    public override string ScreenKey => SCREEN_KEY;

    protected override State GameState => State.ClubSeasonalEventEnd;

    /// <summary>
    /// The smallest of the stars to give, the players ranked and the portraits at hand, so that
    /// PlaySeaStars stays within the portraits and shows no star on an empty place. With 3 stars, 2
    /// players and 3 portraits it is 2. It is 0 when too few members took part or no message is
    /// set.
    /// </summary>
    private int StarsOnPodium => message is { IsMinMembersMet: true } ? Math.Min(Math.Min(message.SeaStarCount, message.PlayerRankings.Count), UserPortraits.Length) : 0;

    public void InitAndShow(InboxClubSeasonalEventEndMessageModel eventEndMessageModel)
    {
        message = eventEndMessageModel;
        var isAwarding = message.IsMinMembersMet;
        TitleText!.Text = Text.Inst.TranslateIfContains("cse_event_end_title");
        BodyText!.Text = isAwarding ? Text.Inst.TranslateIfContains("cse_event_end_body")
            : Text.Inst.TranslateIfContains("cse_event_end_min_members_body", [$"{message.SeaStarMinRequirement}"]);
        // Goes by portraits, not by rankings: a place without a player gets null and is hidden,
        // and players ranked below the last portrait are not drawn.
        for (var place = 0; place < UserPortraits.Length; place++)
            ShowPlayer(place, message.PlayerRankings.ElementAtOrDefault(place));
        // Booked before Show, so the star does not depend on the player watching the show to its
        // end.
        TakeOwnStar(message);
        characterParticleSystem!.SetActive(isAwarding);
        AnimatorHelper.PlayAnimation(leftCharAnimator, isAwarding ? leftCharCelebrateAnimStateName : leftCharDefaultAnimStateName, waitToEnableAnimator: true);
        Show();
    }

    /// <summary>
    /// Releases the instance that OnDidFinishHide has kept because the screen was still on the
    /// hidden list.
    /// </summary>
    public override void RemovedFromCurrentlyHiddenList() => UnloadPrefabInstance();

    protected override void OnCreated()
    {
        base.OnCreated();
        // An instance whose claim is refused stops here and gets neither camera nor controller.
        if (!Sole<ClubSeasonalEventEndView>.Claim(this))
            return;
        MainCanvas?.WorldCamera = Camera.Main;
        controller = Services.Make<ClubSeasonalEventEndController>();
        controller.RegisterView(this);
    }

    protected override void OnDestroyed()
    {
        Sole<ClubSeasonalEventEndView>.Leave(this);
        base.OnDestroyed();
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        Jukebox.InstNoCreate?.PlayMusic("Music_happyDays", 0.5f);
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        // Waits for the end of the show, so a screen that never gets that far is not reported as
        // seen.
        Services.Of<IClubSeasonalEventManager>().ReportEventEndViewSeen(message!.EventId);
        Services.Of<IClubSeasonalEventAnalytics>().SendEventEndUiOpenEvent(message.ClubId, message.EventId);
        UpdateMgr.Inst.StartSequence(GameObject, PlaySeaStars());
    }

    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        Jukebox.InstNoCreate?.PlayMusic("Music_mokuMenu", 1.2f);
        // A screen that the manager lists as hidden is kept; unloading it then falls to
        // RemovedFromCurrentlyHiddenList.
        if (!Services.Of<IUiFullScreenManager>().IsScreenHidden(SCREEN_KEY))
            UnloadPrefabInstance();
    }

    /// <summary>Also for places that have no stone here.</summary>
    private static void TakeOwnStar(InboxClubSeasonalEventEndMessageModel message)
    {
        var player = PlayerData.GetPlayerData();
        // Gives -1 for a player who is not ranked, which the check below turns away. The index
        // starts at 0 but the place is booked from 1: with 3 stars, index 2 is booked as place 3
        // and index 3 gets nothing.
        var place = message.PlayerRankings.FindIndex(one => one.UserId == player.userId);
        if (!message.IsMinMembersMet || string.IsNullOrEmpty(player.userId) || place < 0 || place >= message.SeaStarCount)
            return;
        (player.clubSeasonalEventMvpPlayerData ??= new ClubSeasonalEventMvpPlayerData()).TryIncrementLifetimeMvpCount(message.EventId, message.ClubId, place + 1);
        player.SaveAndSyncToServer();
    }

    private void ShowPlayer(int place, IClubSeasonalEventPlayerRank? player)
    {
        UserPortraits[place].GameObject.SetActive(player != null);
        UserNames[place].GameObject.SetActive(player != null);
        if (player == null)
            return;
        UserPortraits[place].SetPortraitByTuid(player.UserId);
        UserNames[place].Text = player.PlayerName;
    }

    private IEnumerator PlaySeaStars()
    {
        yield return secondsBeforePlaySeaStarShow;
        for (var place = 0; place < StarsOnPodium; place++)
        {
            // Waits frame by frame until this portrait can show its star. The places go strictly
            // in order, so a later one waits here even if its own portrait is ready.
            while (!UserPortraits[place].IsPortraitSeaStarReady)
                yield return null;
            // Runs as a sequence of its own so that the sound's delay passes during the star's
            // show. If it were yielded here, the star would start only after the delay.
            UpdateMgr.Inst.StartSequence(GameObject, PlayFanfare(Fanfares[Math.Min(place, Fanfares.Length - 1)]));
            yield return UserPortraits[place].PlaySeaStarShow();
            yield return secondsBetweenPlaySeaStarShow;
        }
    }

    private IEnumerator PlayFanfare(string cue)
    {
        yield return secondsBeforeSeaStarShowSfx;
        Jukebox.InstNoCreate?.PlaySFX(cue);
    }
}

/// <summary>Closes the end of a season by its button and the back button.</summary>
public sealed class ClubSeasonalEventEndController(IUiFullScreenManager fullScreens, IHardwareEventUtils hardwareUtils)
    : FullScreenViewController<ClubSeasonalEventEndView>(fullScreens, hardwareUtils)
{
    protected override void ViewRegistered()
    {
    }

    protected override void ViewDestroyed()
    {
    }
}
