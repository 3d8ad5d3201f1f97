/*
 * Shows the plate and switches its parts to suit the kind of game and the level on the intro
 * island. GoldStarHUDController reaches it through Inst, which the first living view holds until
 * it is destroyed. Show picks the background, turns the panel on and then plays the entry
 * animation, while Hide only plays the exit and leaves the panel to TurnOffPanel. Lessons point at
 * a star by pulsing it with an arrow and later put it back to idle. Streak changes and the
 * sunshine booster are passed on only in club seasonal events.
 */
using System.Collections;
using static GoldStarShowCfgForNewIntroIslands;
using static LorvaneActiveGameInfo;

/// <summary>The plate with the three stars at the upper edge of the table.</summary>
public partial class GoldStarsHUDView : Component
{
    /// <summary>
    /// Shared with GoldStarViewBase, so that both put their root canvas at the same distance from
    /// the camera.
    /// </summary>
    public const float PlaneDistance = 4;

    /// <summary>
    /// What the pulse sequence yields between two looks at the panel.
    /// </summary>
    private const float PanelCheck = 0.1f;

    public Transform? streakTextLocator;
    public Transform? timeTextLocator;
    public GameObject? panel;
    public Animator? goldStarHUDAnim;
    public GameObject? streakMeterV1bGO;
    /// <summary>
    /// Stands in for the speed star on the intro island until its level is reached;
    /// timeStarObjForOld then takes over.
    /// </summary>
    public GameObject? timeStarObjForNewIntroIsland;
    public GameObject? timeStarObjForOld;
    public GameObject? streakStarObjForNewIntroIsland;
    public GameObject? streakStarObj;
    public GameObject? streakStarEmptyObj;
    public GameObject? streakStarTextObj;
    public GameObject? streakBackgroundObj;
    public Animator? goalStarAnim;
    public Animator? streakStarAnim;
    public Animator? timeStarAnim;
    public GameObject? goalStarArrow;
    public GameObject? streakStarArrow;
    public GameObject? timeStarArrow;
    public StreakMeterHUDv1b? StreakMeterHUD;
    public Image[] defaultImages = [];

    [OptionalReference]
    public ClubSeasonalEventStreakMeterView? ClubSeasonalEventStreakMeterView;

    /// <summary>
    /// The view in use. It can be null before a view is created and after it is destroyed.
    /// </summary>
    public static GoldStarsHUDView? Inst { get; protected set; }

    public void Show(LorvaneGameType gameType)
    {
        foreach (var image in defaultImages)
            image.Enabled = true;
        // Only these two kinds of game bring their own color. The others start on wood, and the
        // controller's tier calls can change that afterwards.
        switch (gameType)
        {
            case LorvaneGameType.ClubCompetition:
                ShowBackgroundColorClubCompetition();
                break;
            case LorvaneGameType.FriendChallenge:
                ShowBackgroundColorFriendChallenge();
                break;
            default:
                ShowBackgroundTierWood();
                break;
        }
        if (ClubSeasonalEventStreakMeterView.Exists())
        {
            // Cleans up for each kind of game, so nothing from an earlier seasonal event stays;
            // only a new seasonal event then starts the meter.
            ClubSeasonalEventStreakMeterView.CleanUpStreakMeterObjects();
            if (gameType == LorvaneGameType.ClubSeasonalEvent)
                ClubSeasonalEventStreakMeterView.GameStarted();
        }
        // Comes before the entry animation, so that the panel is already on when it starts.
        if (panel.Exists() && !panel.ActiveInHierarchy)
            panel.SetActive(true);
        ShowStreakMeterV1b();
        if (goldStarHUDAnim.Exists())
            goldStarHUDAnim.Play("Show", -1, 0);
    }

    public void Hide()
    {
        // Only the animation is started here. The panel is not switched off, so IsShowingHud does
        // not turn false through this call.
        if (goldStarHUDAnim.Exists())
            goldStarHUDAnim.Play("Hide", -1, 0);
    }

    public void TurnOffPanel() => panel.SetActiveIfThere(false);

    /// <summary>
    /// ActiveSelf is enough, so a panel that is on beneath an inactive parent counts as showing.
    /// </summary>
    public bool IsShowingHud() => panel.Exists() && (panel.ActiveSelf || panel.ActiveInHierarchy);

    public IStreakMeterHUD? GetStreakMeterHUD() => StreakMeterHUD.OrNull();

    public void ShowStreakMeterV1b()
    {
        if (!streakMeterV1bGO.Exists())
            return;
        streakMeterV1bGO.SetActive(true);
        if (LorvaneOnboardingConfig.IsActiveNewIntroIsland())
            UpdateGoldStarsForNewIntroIslands();
    }

    public void HideStreakMeterV1b() => streakMeterV1bGO.SetActiveIfThere(false);

    public void UpdateGoldStarsForNewIntroIslands()
    {
        // Without an island there is no level to go by, and the objects stay as they are.
        if (IslandController.Inst.OrNull()?.IslandInfo is not { } island)
            return;
        var hasTime = island.CurrentLevelNum >= levelToShowTimerStar;
        timeStarObjForNewIntroIsland.SetActiveIfThere(!hasTime);
        timeStarObjForOld.SetActiveIfThere(hasTime);
        var hasStreak = island.CurrentLevelNum >= levelToShowStreakStar;
        streakStarObjForNewIntroIsland.SetActiveIfThere(!hasStreak);
        streakStarObj.SetActiveIfThere(hasStreak);
        streakStarTextObj.SetActiveIfThere(hasStreak);
        streakBackgroundObj.SetActiveIfThere(hasStreak);
    }

    public void StreakChanged(int newStreakValue, bool isStreakBoosterActive, LorvaneGameType gameType)
    {
        if (gameType == LorvaneGameType.ClubSeasonalEvent && ClubSeasonalEventStreakMeterView.Exists())
            ClubSeasonalEventStreakMeterView.StreakChanged(newStreakValue, isStreakBoosterActive, StreakMeterHUD!);
    }

    public void PowerupActivated(int curStreakValue, PowerUp.PowerUpType type, LorvaneGameType gameType)
    {
        // Other boosters and other kinds of game are dropped here without a sign.
        if (type == PowerUp.PowerUpType.SunShine && gameType == LorvaneGameType.ClubSeasonalEvent && ClubSeasonalEventStreakMeterView.Exists())
            ClubSeasonalEventStreakMeterView.StreakBoosterActivated(curStreakValue, StreakMeterHUD!);
    }

    /// <summary>A lesson may ask before the plate has come.</summary>
    public void CheckForActivePanelAndPlayPulseAnimForType(GoldStarType type)
    {
        UpdateMgr.Inst.StartSequence(GameObject, Pulse());

        IEnumerator Pulse()
        {
            // Asks Inst again on each round, since the view and its panel may appear or vanish
            // while it waits. It sets no time limit of its own.
            while (!Inst.Exists() || !Inst.panel.Exists() || !Inst.panel.ActiveSelf)
                yield return PanelCheck;
            PlayStarPusleAnimForType(type);
        }
    }

    public void PlayStarPusleAnimForType(GoldStarType type)
    {
        var (animator, arrow, pulse) = OfStar(type);
        if (animator.Exists())
        {
            // PlayStarIdleAnimForType leaves the animator switched off, so it has to be on again
            // before the pulse can run.
            animator.Enabled = true;
            animator.Play(pulse);
        }
        arrow.SetActiveIfThere(true);
    }

    public void PlayStarIdleAnimForType(GoldStarType type)
    {
        var (animator, arrow, _) = OfStar(type);
        if (animator.Exists())
        {
            // Idle is asked for before the animator goes off, because a disabled animator does not
            // advance.
            animator.Play(hudIdleAnim);
            animator.Enabled = false;
        }
        arrow.SetActiveIfThere(false);
    }

    protected override void OnCreated()
    {
        // The first living view keeps the place; a second one does not push it out.
        if (!Inst.Exists())
            Inst = this;
        if (GameObject.GetComponentInParent<Canvas>(true) is { } canvas)
            (canvas.Root.WorldCamera, canvas.Root.PlaneDistance) = (Camera.Main, PlaneDistance);
    }

    protected override void OnDestroyed()
    {
        // Only the holder clears the place, so destroying a second view does not take the first
        // one away.
        if (Inst == this)
            Inst = null;
    }

    /// <summary>
    /// Keeps animator, arrow and pulse name of a star together for both callers. An unknown type
    /// gives nulls, on which they do nothing.
    /// </summary>
    private (Animator? Animator, GameObject? Arrow, string Pulse) OfStar(GoldStarType type) => type switch
    {
        GoldStarType.Goal => (goalStarAnim, goalStarArrow, goalPulseAnim),
        GoldStarType.Speed => (timeStarAnim, timeStarArrow, timerPulseAnim),
        GoldStarType.Streak => (streakStarAnim, streakStarArrow, streakPulseAnim),
        _ => default,
    };
}
