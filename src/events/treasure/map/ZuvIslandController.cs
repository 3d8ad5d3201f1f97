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

    public Vector3 defaultScaling = Vector3.one;
    public Vector3 defaultPos;

    /// <summary>Its object is the dog's body.</summary>
    public AnimationPlayer? animationPlayer;
    public GameObject? zuvBtn;
    public GameObject? chest;
    public GameObject? starburst;

    /// <summary>Shown instead of the dog while treasures pay twice.</summary>
    public GameObject? doubleRewardCanvasObj;

    private IMokuLevelNodeBase? currentNode;
    private CoroutineHandle? _zuvAnimCoro;

    public static ZuvIslandController? Inst { get; protected set; }

    private RectTransform Place => GameObject.RectTransform;

    public CoroutineHandle? Show(IMokuLevelNodeBase? levelNode)
    {
        if (levelNode == null)
        {
            Switch(animationPlayer.OrNull()?.GameObject, false);
            Log.Error("level node is null", this);
            return null;
        }
        ZuvsTreasure.Inst.OrNull()?.activeOnMap = true;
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
        if (this.Exists())
            GameObject.SetActive(false);
    }

    /// <summary>He tells about himself once.</summary>
    public CoroutineHandle? ShowFtue(Action? onComplete)
    {
        var player = ZuvsTreasurePlayerData.Inst;
        if (player.tutorialPopUpShown.Data)
        {
            onComplete?.Invoke();
            return null;
        }
        player.tutorialPopUpShown.Data = true;
        player.Flush();
        return UpdateMgr.Inst.StartSequence(DoShow());

        IEnumerator DoShow()
        {
            while (IslandController.Inst.OrNull() is { } map && !map.IsIdle())
                yield return null;
            ShowFtueV2(onComplete);
        }
    }

    public void ShowZuvsTreasureDialog()
    {
        Services.Of<IZuvsTreasureAnalytics>().SendZuvClickedFromMapEvent();
        ShowFtueV2(null);
    }

    public void ExitToWorldMap()
    {
        currentNode = null;
        Switch(animationPlayer.OrNull()?.GameObject, false);
    }

    protected static void Switch(GameObject? part, bool on) => part.OrNull()?.SetActive(on);

    protected virtual void UpdateVisualsForLuckyZuv()
    {
        Switch(doubleRewardCanvasObj, true);
        Switch(animationPlayer.OrNull()?.GameObject, false);
        Switch(zuvBtn, true);
    }

    protected virtual void UpdateVisualsForStandardZuv()
    {
        Switch(doubleRewardCanvasObj, false);
        Switch(animationPlayer.OrNull()?.GameObject, true);
        Switch(zuvBtn, true);
        if (_zuvAnimCoro is not { IsDone: false })
            _zuvAnimCoro = UpdateMgr.Inst.StartSequence(GameObject, LoopIdleAndRunAroundAnims());
        Jukebox.InstNoCreate?.PlaySFX(Chance.Range(0, 2) == 0 ? "SFX_dogBarkSlow" : "SFX_dogBarkFast");
    }

    protected override void OnCreated()
    {
        if (Inst.Exists())
            Log.Warning("There is already an instance of Zuv Island Controller!", this);
        else
            Inst = this;
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }

    private static void ShowFtueV2(Action? onComplete)
    {
        Services.Of<IZuvsTreasureAnalytics>().SendZuvFtueEvent();
        BottomHudFtueUIController.LoadAndCall(dialog => dialog?.InitializeFtueAndShow(IsLuckyZuvActive() ? FtueType.FTUE_LUCKY_ZUV : FtueType.FTUE_ZUV, true, onComplete), true, true);
    }

    private static bool IsLuckyZuvActive() => ZuvsTreasure.Inst.OrNull()?.IsZuvDoubleRewardEligible(null) ?? false;

    private void StandOn(IMokuLevelNodeBase node, bool keepPlace)
    {
        GameObject.SetActive(true);
        Transform.SetParent(node.GetRectTransform(), keepPlace);
        (Transform.LocalRotation, Transform.LocalScale) = (Quaternion.identity, defaultScaling);
        currentNode = node;
    }

    private IEnumerator LoopIdleAndRunAroundAnims()
    {
        BlendToIfExists("runAroundTreasure");
        yield return RunSeconds;
        BlendToIfExists($"idle{Chance.Range(1, 3)}");
    }

    private void BlendToIfExists(string name)
    {
        if (animationPlayer.OrNull()?.GetAnimationIfExists(name) is { } state)
            animationPlayer!.BlendTo(state);
    }

    private void StopAndResetZuvAnimCoro()
    {
        _zuvAnimCoro?.Stop();
        _zuvAnimCoro = null;
    }
}

[GameService]
public interface IZuvIslandControllerService
{
    IZuvIslandController? GetController();
}

public sealed class ZuvIslandControllerService : IZuvIslandControllerService
{
    public IZuvIslandController? GetController() => ZuvIslandController.Inst.OrNull();
}
