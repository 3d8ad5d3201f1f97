using System.Collections;

/// <summary>Shows and hides the undo and the wild button.</summary>
public class LorvaneWildUI : Component
{
    [NotStored]
    public Vector3 uiAnchorPosition;

    /// <summary>Degrees that the camera may turn before the anchor is worked out anew.</summary>
    public float camAngleDiffBeforeUpdate = 0.25f;

    public static LorvaneWildUI? Inst { get; protected set; }

    private static HudBottomController? Bar => HudBottomController.Inst.OrNull();

    public Vector3 GetUndoButtonPosition() => Bar?.undoGrp.Transform.Position ?? Vector3.zero;

    public CoroutineHandle Hide()
    {
        return UpdateMgr.Inst.StartSequence(DoHide(), SequenceType.RealTime);

        IEnumerator DoHide()
        {
            HideUndoUI();
            Bar?.wildGrp.Hide();
            yield return null;
        }
    }

    public void ShowUndoUI()
    {
        if (Bar is { undoGrp.IsShowing: false } bar)
            bar.undoGrp.Show();
    }

    public void HideUndoUI()
    {
        if (Bar is not { undoGrp.IsShowing: true } bar)
            return;
        bar.undoGrp.Hide();
        bar.wildGrp.Refresh();
    }

    protected override void OnCreated()
    {
        if (!Inst.Exists())
            Inst = this;
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }
}
