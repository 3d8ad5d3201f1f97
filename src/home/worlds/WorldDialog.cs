using System.Collections;

/// <summary>A dialog about one world. It waits for its turn, and gives all back that it took when it goes.</summary>
public abstract class WorldDialog : Component, IPopoutDialogController
{
    private const string HideState = "unlockNow_hide";
    private const float Pulse = 0.1f;

    public LorvaneWorldPurchaseDialog.WorldPurchaseDialogInfo?[] worldPurchaseDialogInfos = [];

    [NotStored]
    public LorvaneWorldPurchaseConfig? wConfig;

    private ModalHold? hold;

    public bool IsShowing { get; private set; }

    protected abstract Animator? PanelAnimator { get; }

    public abstract void HideDialog();

    public LorvaneWorldPurchaseDialog.WorldPurchaseDialogInfo? GetWorldPurchaseDialogInfoByTrack(int trackId) =>
        Array.Find(worldPurchaseDialogInfos, info => info?.trackId == trackId);

    protected CoroutineHandle? Queue(string name, IEnumerator dialog)
    {
        if (IsShowing)
        {
            HOKU.Warn($"do not show {name} bc it's already showing", HOKU.Topic.WORLD_PURCHASE);
            return null;
        }
        if (!PopoutDialogMgr.Inst.Exists())
            return null;
        IsShowing = true;
        return PopoutDialogMgr.Inst.StartDialog(dialog, SequenceType.Normal, true, DialogType.DIALOG, this);
    }

    /// <summary>Keeps all other touches from the game.</summary>
    protected void TakeInput() => hold ??= new ModalHold(Transform, GetType().Name);

    protected void Close()
    {
        IsShowing = false;
        hold?.Release();
        hold = null;
    }

    /// <summary>Shows the objects of the world, and stays until somebody closes the dialog.</summary>
    protected IEnumerator DoStay(int trackId, Action refresh)
    {
        PanelAnimator.OrNull()?.GameObject.SetActive(true);
        foreach (var info in worldPurchaseDialogInfos)
        {
            info?.EnableGOs(info.trackId == trackId);
            if (info?.trackId == trackId)
                AnimatorHelper.PlayAnimation(PanelAnimator, info.showAnimKey);
        }
        while (IsShowing)
        {
            refresh();
            yield return Pulse;
        }
    }

    protected IEnumerator DoHide()
    {
        Close();
        yield return AnimatorHelper.PlayAnimation(PanelAnimator, HideState);
        yield return null;
        while (AnimatorHelper.IsAnimationPlaying(PanelAnimator, HideState))
            yield return null;
        PrefabInstance.UnloadInstance(this);
    }

    protected override void OnDestroyed() => Close();
}
