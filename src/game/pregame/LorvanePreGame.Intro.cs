/*
 * Decides which parts of the pre-game screen a new player sees, by the current level of an intro
 * island or by the onboarding path. CheckAndUpdatePreGameForNewIntroIslandAndTrackOne is the
 * entry: it picks the layout, then fills the stars, then settles the story tip. The layout methods
 * leave their choice of stars in preGameStarShowState, which the entry method hands to
 * SetUpCompletedStars. It runs after ShowLevel has filled the screen, because it switches off
 * parts that ShowLevel has just set. On the finger level a sequence also waits for the screen to
 * settle and then points at the play button.
 */
using System.Collections;
using static LorvanePreGameShowCfgForNewIntroIslands;

/// <summary>New players see less of the screen. It grows level by level, with a finger and a story.</summary>
public partial class LorvanePreGame
{
    private const int LevelWithFinger = 2;
    private const float FingerDelay = 0.5f;

    /// <summary>
    /// Anchored position and size of the story box on the main track: 32 units down, 560 wide and
    /// 150 high.
    /// </summary>
    private static readonly (Vector2 Place, Vector2 Size) StoryBelowStars = (new(0, -32), new(560, 150));

    [OptionalReference]
    public GameObject? palm_leaves_intro;

    [OptionalReference]
    public GameObject? banner_grp_intro;

    [OptionalReference]
    public GameObject? banner_grp;

    [OptionalReference]
    public Label? banner_grp_intro_level_text;

    [OptionalReference]
    public GameObject? star_wood_block_group;

    [OptionalReference]
    public GameObject? star_socket_speed_intro;

    [OptionalReference]
    public GameObject? star_socket_speed;

    [OptionalReference]
    public GameObject? star_socket_streak_intro;

    [OptionalReference]
    public GameObject? star_socket_streak;

    [OptionalReference]
    public GameObject? story_grp;

    [OptionalReference]
    public Label? storyOrTipText;

    [OptionalReference]
    public FtueFingerTapManager? fingerObj;

    [OptionalReference]
    public Canvas? fingerObjCanvas;

    /// <summary>From the play button.</summary>
    public Vector2 fingerPositionOffset;

    /// <summary>
    /// Written by the two layout methods and kept between shows. A plain refresh doesn't read it,
    /// but passes ALL.
    /// </summary>
    private PreGameStarShowState preGameStarShowState = PreGameStarShowState.NONE;

    public void CheckAndUpdatePreGameForNewIntroIslandAndTrackOne()
    {
        var (isIntro, isNewPath) = (LorvaneOnboardingConfig.IsActiveNewIntroIsland(), LorvaneOnboardingConfig.IsNewOnboardingPath());
        // Without either onboarding flag, or without a live island, the screen stays as ShowLevel
        // left it.
        if (!isIntro && !isNewPath || IslandController.CurrentController.OrNull()?.IslandInfo is not { } island)
            return;
        if (isIntro)
        {
            // The intro layout comes first and the complete one second, so where both flags hold
            // on the main track the complete one has the last word.
            SetPregameUIStatesForIntroIslands(island);
            if (island.CurrentLevelNum == LevelWithFinger)
                UpdateMgr.Inst.StartSequence(GameObject, DoFingerTap());
        }
        if (isNewPath && island.GetTrackID() == PlayfieldDataDB.MAIN_TRACK_ID)
            SetPregameUIStatesForOnboardingWorldOne(island);
        SetUpCompletedStars(preGameStarShowState);
        CheckAndSetStoryTips(island);
    }

    /// <summary>
    /// Old and new variants of a part have thresholds of their own, so moving one doesn't move the
    /// other. Keep a pair in step when changing it, or both variants may show, or neither.
    /// </summary>
    public void SetPregameUIStatesForIntroIslands(IIslandInfo islandInfo)
    {
        var level = islandInfo.CurrentLevelNum;
        ShowIntroLeaves(level < levelToShowPalmLeavesNew);
        palm_leaves?.SetActive(level >= levelToShowPalmLeavesOld);
        banner_grp_intro?.SetActive(level < levelToShowBannerNew);
        banner_grp?.SetActive(level >= levelToShowBannerOld);
        banner_grp_intro_level_text?.Text = Lorvane.Inst!.GetLevelNameForUI();
        // The intro banner carries the level name here, so the usual label goes.
        levelText?.GameObject.SetActive(false);
        star_wood_block_group?.SetActive(level >= levelToShowStarWoodBlock);
        star_socket_speed_intro?.SetActive(level is >= levelToShowSpeedIntroMin and <= levelToShowSpeedIntroMax);
        star_socket_speed?.SetActive(level >= levelToShowSpeedOld);
        star_socket_streak_intro?.SetActive(level is >= levelToShowStreakIntroMin and <= levelToShowStreakIntroMax);
        star_socket_streak?.SetActive(level >= levelToShowAll);
        // The arms are tried from the top, so the highest threshold must stay first. Below
        // levelToShowGoal the field keeps its value, which is NONE on a fresh instance.
        preGameStarShowState = level switch
        {
            >= levelToShowAll => PreGameStarShowState.ALL,
            >= levelToShowGoalSpeed => PreGameStarShowState.GOALSPEED,
            >= levelToShowGoal => PreGameStarShowState.GOAL,
            _ => preGameStarShowState,
        };
        foreach (var part in BoosterGOs().Append(selectBoostersText))
            part?.SetActive(false);
    }

    /// <summary>From the first island on, the screen is complete.</summary>
    public void SetPregameUIStatesForOnboardingWorldOne(IIslandInfo islandInfo)
    {
        // Sets the same leaves, banners and sockets that the intro layout may have switched the
        // other way on this instance.
        ShowIntroLeaves(false);
        foreach (var part in (GameObject?[])[banner_grp_intro, star_socket_speed_intro, star_socket_streak_intro])
            part?.SetActive(false);
        foreach (var part in (GameObject?[])[palm_leaves, banner_grp, star_wood_block_group, star_socket_speed, star_socket_streak])
            part?.SetActive(true);
        // The intro island has hidden it.
        levelText?.GameObject.SetActive(true);
        preGameStarShowState = PreGameStarShowState.ALL;
    }

    /// <summary>
    /// With a story to tell, the box shows and the parent of the usual tip is hidden; without one
    /// it is the reverse. The box is moved on the main track, and elsewhere it keeps the place it
    /// has.
    /// </summary>
    public void CheckAndSetStoryTips(IIslandInfo islandInfo)
    {
        var tips = new StoryTipsService();
        var hasTip = tips.ShouldShowStoryTip(islandInfo, LorvaneOnboardingConfig.Inst);
        story_grp?.SetActive(hasTip);
        // On the islands the stars stand above it.
        if (hasTip && story_grp is { RectTransform: { } place } && islandInfo.GetTrackID() == PlayfieldDataDB.MAIN_TRACK_ID)
            (place.AnchoredPosition, place.SizeDelta) = StoryBelowStars;
        // He tells one thing at a time.
        this.tip.OrNull()?.Transform.Parent?.GameObject.SetActive(!hasTip);
        // An empty or missing text leaves the label as it was. The pattern variable is in scope in
        // the whole method body, which is why the field above is written with "this".
        if (hasTip && tips.GetStoryTipToShow(LorvaneGlobals.Inst?.newIslandsPreGameStoryConfig, Lorvane.Inst!.GetCurrentTrackAndLevel(), islandInfo)
            is { Length: > 0 } tip)
            storyOrTipText?.Text = tip;
    }

    /// <summary>
    /// Object and canvas are switched together: an active object whose canvas stayed off would draw
    /// nothing.
    /// </summary>
    private void ShowIntroLeaves(bool on)
    {
        palm_leaves_intro?.SetActive(on);
        palm_leaves_intro?.GetComponent<Canvas>()?.Enabled = on;
    }

    /// <summary>
    /// Waits for the delay, then frame by frame until the transition and the coin lesson are over.
    /// </summary>
    private IEnumerator DoFingerTap()
    {
        yield return FingerDelay;
        // It points at what the lesson about coins holds back.
        while (InTransitioning || coinLesson is { IsDone: false })
            yield return null;
        // Looked at after the waits, since the player may have left meanwhile or the objects may
        // be gone.
        if (didStartHiding || !fingerObj.Exists() || !fingerObjCanvas.Exists() || !preGamePlayBtnLoc.Exists())
            yield break;
        fingerObjCanvas.Enabled = true;
        // The offset shifts x and y and leaves the depth alone: a button at (100, 50, 3) with the
        // offset (10, -20) puts the finger at (110, 30, 3).
        fingerObjCanvas.Transform.Position = preGamePlayBtnLoc.Position + new Vector3(fingerPositionOffset.x, fingerPositionOffset.y, 0);
        fingerObj.ShowFinger();
    }
}
