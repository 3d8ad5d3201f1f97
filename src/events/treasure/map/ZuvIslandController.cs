/*
 * Places the dog on a level of the island map, draws him or the double reward display, and answers
 * clicks on him. Show hangs him on a node and picks the visuals, while Hide stops his animation
 * sequence and switches him off. currentNode is shared with the jump, which uses it to tell a
 * first arrival from a move. The stored tutorialPopUpShown flag decides whether ShowFtue explains
 * him, and the setting UseNewFtueTech decides in which of two ways. A small service chooses
 * between this controller and its second version.
 */
using System.Collections;

public interface IZuvIslandController
{
    CoroutineHandle? MoveZuv(IMokuLevelNodeBase? levelNode);

    CoroutineHandle? Show(IMokuLevelNodeBase? levelNode);

    CoroutineHandle? ShowFtue(Action? onComplete);

    void Hide();
}

/// <summary>The dog who waits beside the treasure, on the level where it lies.</summary>
public partial class ZuvIslandController : AutoUnparentOnPrefabInstanceUnload, IZuvIslandController
{
    private const float RunSeconds = 4;
    /// <summary>
    /// The longest wait, in seconds, for the tutorial panel to appear.
    /// </summary>
    private const float LongestLoad = 5;

    public Vector3 defaultScaling = Vector3.one;
    public Vector3 defaultPos;

    /// <summary>Its object is the dog's body.</summary>
    public AnimationPlayer? animationPlayer;
    public GameObject? zuvBtn;
    public GameObject? chest;
    public GameObject? starburst;

    /// <summary>Shown instead of the dog while treasures pay twice.</summary>
    public GameObject? doubleRewardCanvasObj;

    // The older tutorial explains him in a plain dialog.
    public string dialogTitle = "ftue_zuv_title";
    public string dialogMsg = "zuv_dialog_msg";
    public Sprite? dialogImgSprite;
    public Sprite? doubleRewardDialogSprite;

    /// <summary>
    /// The level he stands on. Null makes the next MoveZuv a first arrival from above.
    /// </summary>
    private IMokuLevelNodeBase? currentNode;
    private CoroutineHandle? _zuvAnimCoro;

    public static ZuvIslandController? Inst => Sole<ZuvIslandController>.Inst;

    private RectTransform Place => GameObject.RectTransform;

    /// <summary>
    /// Without a node only his body is hidden and null is returned. Otherwise everything is done at
    /// once, so the handle is one that has already completed.
    /// </summary>
    public CoroutineHandle? Show(IMokuLevelNodeBase? levelNode)
    {
        if (levelNode == null)
        {
            Switch(animationPlayer.OrNull()?.GameObject, false);
            Log.Error("level node is null", this);
            return null;
        }
        ZuvsTreasure.Inst.OrNull()?.activeOnMap = true;
        // The anchored position set next is relative to the node, so he has to hang on it first.
        StandOn(levelNode, false);
        Place.AnchoredPosition = defaultPos;
        Switch(chest, true);
        if (IsLuckyZuvActive())
            UpdateVisualsForLuckyZuv();
        else
            UpdateVisualsForStandardZuv();
        Switch(starburst, true);
        return CoroutineHandle.COMPLETEDCOROUTINE;
    }

    public void Hide()
    {
        StopAndResetZuvAnimCoro();
        // The object may already be destroyed when this is called.
        if (this.Exists())
            GameObject.SetActive(false);
    }

    /// <summary>He tells about himself once.</summary>
    public CoroutineHandle? ShowFtue(Action? onComplete)
    {
        if (!ZuvsTreasurePlayerData.Inst.tutorialPopUpShown.Data)
            return UpdateMgr.Inst.StartSequence(ZuvsTreasureConfig.Inst.UseNewFtueTech ? ShowAndWaitForFtueV2(onComplete) : ShowFtueV1(onComplete));
        // Whoever has been told already gets the callback at once. The null handle then means that
        // there is nothing to wait for.
        onComplete?.Invoke();
        return null;
    }

    public void ShowZuvsTreasureDialog()
    {
        // Levels lie close together, and he may sit over the one that is next.
        if (TouchedButton.FindAll().Select(static button => button?.GetComponent<MokuLevelNodeBase>()).FirstOrDefault(level => level != null && level != currentNode) is { } covered
            && covered.GetComponent<BetterButton>()!.IsInteractable())
        {
            // The click goes on to the covered level and the dog stays silent. If that level's
            // button can't be used, he answers himself.
            covered.OnClick();
            return;
        }
        // Sent after the check above, so clicks passed on to a level aren't counted as clicks on
        // him.
        Services.Of<IZuvsTreasureAnalytics>().SendZuvClickedFromMapEvent();
        if (ZuvsTreasureConfig.Inst.UseNewFtueTech)
            ShowFtueV2(null);
        else
            ShowZuvGenericDialog();
    }

    public void ExitToWorldMap()
    {
        // Forgetting the node makes the next jump start from above again.
        currentNode = null;
        Switch(animationPlayer.OrNull()?.GameObject, false);
    }

    protected static void Switch(GameObject? part, bool on) => part.OrNull()?.SetActive(on);

    protected virtual void UpdateVisualsForLuckyZuv()
    {
        Switch(doubleRewardCanvasObj, true);
        Switch(animationPlayer.OrNull()?.GameObject, false);
        // The button stays on although his body is off, so the double reward display can still be
        // clicked.
        Switch(zuvBtn, true);
    }

    protected virtual void UpdateVisualsForStandardZuv()
    {
        Switch(doubleRewardCanvasObj, false);
        TurnOnStandardZuvVisuals();
    }

    protected void TurnOnStandardZuvVisuals()
    {
        Switch(animationPlayer.OrNull()?.GameObject, true);
        Switch(zuvBtn, true);
        // True when there is no sequence or it has finished. One that is still running is kept, so
        // a second Show doesn't start another beside it.
        if (_zuvAnimCoro is not { IsDone: false })
            _zuvAnimCoro = UpdateMgr.Inst.StartSequence(GameObject, LoopIdleAndRunAroundAnims());
        Jukebox.InstNoCreate?.PlaySFX(Chance.Range(0, 2) == 0 ? "SFX_dogBarkSlow" : "SFX_dogBarkFast");
    }

    protected override void OnCreated() => Sole<ZuvIslandController>.Claim(this);

    protected override void OnDestroyed() => Sole<ZuvIslandController>.Leave(this);

    private static IEnumerator ShowAndWaitForFtueV2(Action? onComplete)
    {
        ShowFtueV2(onComplete);
        // The panel loads in its own time, so its appearance is awaited first and its closing
        // after that. The limit keeps a load that never shows anything from holding up the caller:
        // after five seconds both loops are over.
        for (var end = Clock.Time + LongestLoad; !BottomHudFtueUIController.IsShowing && Clock.Time < end;)
            yield return null;
        while (BottomHudFtueUIController.IsShowing)
            yield return null;
    }

    /// <summary>Whoever has asked the dog himself needs no introduction either.</summary>
    private static void RememberTold()
    {
        // Set before anything is shown, so a tutorial that is broken off counts as told.
        ZuvsTreasurePlayerData.Inst.tutorialPopUpShown.Data = true;
        ZuvsTreasurePlayerData.Inst.Flush();
    }

    private static void ShowFtueV2(Action? onComplete)
    {
        RememberTold();
        Services.Of<IZuvsTreasureAnalytics>().SendZuvFtueEvent();
        BottomHudFtueUIController.LoadAndCall(dialog => dialog?.InitializeFtueAndShow(IsLuckyZuvActive() ? FtueType.FTUE_LUCKY_ZUV : FtueType.FTUE_ZUV, true, onComplete), true, true);
    }

    /// <summary>A finger points at him, then he explains himself.</summary>
    private IEnumerator ShowFtueV1(Action? onComplete)
    {
        const float rest = 2;
        RememberTold();
        var guide = LorvaneFtueSequenceController.Inst.OrNull();
        guide?.ShowArbitraryArrowLocalPos(Transform, Vector3.zero, new Vector3(2, 2, 1), Quaternion.identity);
        yield return rest;
        // Waits for the dialog. The arrow stays up through it and for two seconds afterwards, and
        // without a guide the dialog comes all the same.
        yield return ShowZuvGenericDialog();
        yield return rest;
        guide?.HideArrow();
        onComplete?.Invoke();
    }

    private CoroutineHandle? ShowZuvGenericDialog() => Services.Of<IGenericDialogManager>().Alert(IsLuckyZuvActive() ? "ftue_lucky_zuv_title" : dialogTitle,
        IsLuckyZuvActive() ? "lucky_zuv_msg" : dialogMsg, "ok", type: DialogType.DIALOG, sprite_: IsLuckyZuvActive() ? doubleRewardDialogSprite : dialogImgSprite);

    /// <summary>
    /// Asked afresh on each use, and false as long as there is no treasure instance.
    /// </summary>
    private static bool IsLuckyZuvActive() => ZuvsTreasure.Inst.OrNull()?.IsZuvDoubleRewardEligible(null) ?? false;

    private void StandOn(IMokuLevelNodeBase node, bool keepPlace)
    {
        GameObject.SetActive(true);
        // With keepPlace he stays where he is on the screen, which gives the jump its starting
        // point; Show passes false. Rotation and scale are set afterwards, because keeping the
        // place can change them.
        Transform.SetParent(node.GetRectTransform(), keepPlace);
        (Transform.LocalRotation, Transform.LocalScale) = (Quaternion.identity, defaultScaling);
        currentNode = node;
    }

    /// <summary>
    /// Runs through once and doesn't repeat: four seconds of running, then an idle animation drawn
    /// by chance.
    /// </summary>
    private IEnumerator LoopIdleAndRunAroundAnims()
    {
        BlendToIfExists("runAroundTreasure");
        yield return RunSeconds;
        BlendToIfExists($"idle{Chance.Range(1, 3)}");
    }

    private void BlendToIfExists(string name)
    {
        // A name that the player doesn't have leaves the present animation going.
        if (animationPlayer.OrNull()?.GetAnimationIfExists(name) is { } state)
            animationPlayer!.BlendTo(state);
    }

    private void StopAndResetZuvAnimCoro()
    {
        _zuvAnimCoro?.Stop();
        // Cleared so that the next standard display starts a new sequence.
        _zuvAnimCoro = null;
    }
}

public interface IZuvIslandControllerService
{
    IZuvIslandController? GetController();
}

public sealed class ZuvIslandControllerService : IZuvIslandControllerService
{
    public IZuvIslandController? GetController()
    {
        var version = ZuvsTreasureConfig.Inst.MapIndicatorVersion;
        if (version == 2)
            return ZuvIslandControllerV2.Inst;
        // An unknown version is logged and treated like version 1. Either instance may be null.
        if (version != 1)
            HOKU.Error("Unhandled map indicator version = {info1} ", HOKU.Topic.ZUVS_TREASURE, $"{version}");
        return ZuvIslandController.Inst;
    }
}
