/*
 * Runs a level node on an island: it finds its number and path dots, answers taps and marker
 * jumps, and plays the unlock sequence. Lock state, saved status and taps all go through the
 * IslandController among its parents, and without one Refresh does nothing. Enabling the node
 * calls Init, which reads the number and then refreshes; the base class picks the locked or
 * unlocked look, and an unlocked node whose unlock hasn't been shown comes back to
 * PlayUnlockAnimation. That sequence ends by setting and saving the level's
 * unlockedAnimationPlayed flag.
 */
using System.Collections;
using System.Globalization;

/// <summary>
/// A level on an island. It is named by its number, "LevelNode_12", or else its parent is; the dots that lead to it lie under "Path_12", beside
/// the nodes or below the island's path root.
/// </summary>
public partial class MokuLevelNode : MokuLevelNodeBase
{
    private IslandController? m_islandCtrl;
    private Image[]? m_PathDots;
    private CoroutineHandle? unlockAnimationCoro;

    /// <summary>
    /// A cached controller that no longer exists is looked up again, and inactive parents are
    /// searched too.
    /// </summary>
    public IslandController? IslandCtrl => m_islandCtrl = m_islandCtrl.OrNull() ?? GameObject.GetComponentInParent<IslandController>(true);

    /// <summary>
    /// -1 means not read yet, so the number is available even before Init has run.
    /// </summary>
    public override int LevelNum => m_LevelNum == -1 ? m_LevelNum = ReadLevelNum() : m_LevelNum;

    /// <summary>Counts the levels of all worlds before this one.</summary>
    public override int LevelNumForFacebookScore
    {
        get
        {
            var track = IslandCtrl?.trackID ?? PlayfieldDataDB.MAIN_TRACK_ID;
            // Tracks outside the range of worlds, and any track while the level data isn't loaded,
            // use the plain level number.
            if (track is < PlayfieldDataDB.MOKUSKIES_TRACK_ID or > PlayfieldDataDB.MOKUPARADISE_TRACK_ID
                || LorvaneGlobals.Inst.OrNull()?.playfieldDataDB is not { } levels)
                return LevelNum;
            var before = levels.MainTrackPlayfields.Length;
            // The loop stops short of the node's own world. With 500 main levels and 100 in the
            // first world, level 7 of the first world gives 507 and level 7 of the second gives
            // 607.
            for (var world = PlayfieldDataDB.MOKUSKIES_TRACK_ID; world < track; world++)
                before += levels.GetTrack(world)?.numAvailableLevelsAndroid ?? 0;
            return LevelNum + before;
        }
    }

    /// <summary>
    /// A null result isn't kept, so a node without a path searches again on each call; a found
    /// array is reused.
    /// </summary>
    public override Image[]? PathDots => m_PathDots ??= FindPathDots();

    private IslandInfo? Island => IslandCtrl?.IslandInfo;

    /// <summary>
    /// Parses what follows the last underscore: "LevelNode_12" gives 12. Without an underscore the
    /// whole name is parsed, so "12" gives 12 and "LevelNode" gives 0.
    /// </summary>
    public static int ExtractLevelNumFrom(string name) =>
        int.TryParse(name.AsSpan(name.LastIndexOf('_') + 1), NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>
    /// Compares character by character, so "Dot_10" sorts before "Dot_2"; numbers in dot names need
    /// equal length to keep their order.
    /// </summary>
    public static int SortPathDots(Image img1, Image img2) => string.CompareOrdinal(img1.Name, img2.Name);

    public override bool IsUnlocked() => Island?.IsLevelUnlocked(LevelNum) ?? false;

    public override bool IsInProgress() =>
        LorvaneGlobals.Inst.OrNull()?.islandCfg is { useNewPlayerLevelMarker: true } && Island?.IsLevelInProgress(LevelNum) == true;

    public override LevelStatusData? GetLevelStatusData() =>
        IslandCtrl is { } island ? Lorvane.savedData?.GetOrCreateLevelStatus(island.trackID, LevelNum) : null;

    public override void Init()
    {
        theAnimator = theAnimator.OrNull() ?? GetComponent<Animator>();
        if (IslandCtrl == null)
            Log.Error(" Moku node has no parent island controller! ", this);
        // Read afresh even if already cached, and before Refresh, because the status, texts and
        // dots all depend on it.
        m_LevelNum = ReadLevelNum();
        Refresh();
    }

    public override void Refresh()
    {
        if (IslandCtrl != null)
            base.Refresh();
    }

    public override CoroutineHandle? OnClick()
    {
        if (IslandCtrl is not { } island)
            return null;
        // Checked before the lock state, so a level that needs an upgrade brings up the dialog
        // even while it is locked.
        if (!Services.Of<IForcedUpgradeAccessCheck>().CanAccessLevel(LevelNum, island.trackID))
        {
            Services.Of<IForcedUpgradePopupService>().ShowSuggestedForcedUpgradeDialog("level_node");
            return null;
        }
        if (LorvanePreGame.Inst.OrNull()?.IsShowing() == true || ClubhouseUIV2Controller.Inst.OrNull()?.IsShowing == true || !IsUnlocked())
            return null;
        // A node in progress keeps its own animation, since the tapped state would switch the
        // animator to the old set.
        if (!IsInProgress())
        {
            PlayOldControllerAnimation(Tapped, false);
            Services.Of<IJukeboxWrapper>().PlaySFX("SFX_ButtonConfirm", 1);
        }
        return island.OnClickLevelNode(this);
    }

    public override void OnMokuJumpFromMe() => ReactToMarker();

    public override void OnMokuJumpOnMe() => ReactToMarker();

    public override CoroutineHandle? PlayUnlockAnimation()
    {
        // Several refreshes within a show ask for the same one.
        if (unlockAnimationCoro is not { IsDone: false })
            unlockAnimationCoro = base.PlayUnlockAnimation();
        return unlockAnimationCoro;
    }

    protected override IEnumerator DoPlayUnlockAnimation()
    {
        // The dots are started but not waited for, so they come up while the node's own unlock
        // animation plays.
        UpdateMgr.Inst.StartSequence(GameObject, DoShowPathDotsIfApplicable(), runWhileInactive: true);
        InitLevelInfo();
        Play(animatorController_old, Unlock);
        yield return UpdateMgr.Inst.StartSequence(GameObject, WaitFor(Unlock), runWhileInactive: true);
        if (GetLevelStatusData() is not { unlockedAnimationPlayed: false } status)
            yield break;
        // Set only after the animation has ended; if the sequence is stopped earlier, the flag
        // stays unset and nothing is saved.
        status.unlockedAnimationPlayed = true;
        GamePrefs.Inst.Save(Lorvane.savedData, false);
    }

    private void ReactToMarker()
    {
        if (!IsInProgress())
            PlayOldControllerAnimation(MarkerMoves, true);
    }

    private int ReadLevelNum()
    {
        var own = ExtractLevelNumFrom(Name);
        // Levels start at 1, so 0 from the node's own name means no number was found and the
        // parent's name is tried. With no number there either, the result is 0.
        return own >= 1 ? own : ExtractLevelNumFrom(Transform.Parent?.Name ?? "");
    }

    private Image[]? FindPathDots()
    {
        // The island's first level has no path leading to it.
        if (Island is not { } island || LevelNum == island.startLevelNum)
            return null;
        var name = $"Path_{LevelNumAsString}";
        // Looks beside the node's parent first, then below the island's path root. Island was not
        // null above, so IslandCtrl can't be null here.
        var path = Transform.Parent?.Parent?.Find(name) ?? IslandCtrl!.pathRoot.OrNull()?.Transform.Find(name);
        if (path == null)
            return null;
        // Inactive dots are included, because a locked node hides its dots and would otherwise
        // find none.
        var dots = path.GetComponentsInChildren<Image>(true);
        Array.Sort(dots, SortPathDots);
        return dots;
    }
}
