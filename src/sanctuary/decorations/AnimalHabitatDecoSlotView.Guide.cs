/// <summary>What the guide points at.</summary>
public partial class AnimalHabitatDecoSlotView
{
    private GameObject? _highlightObj;
    private FtueFingerTapManager? _ftueFinger;

    public void CreateHighlightObj()
    {
        // Renames only the decoration standing now; one created later doesn't get this name until
        // the method runs again.
        DecoView?.GameObject.Name = "highlight_deco_3d_button";
        _highlightObj = GuideMark.Create("highlight_deco_slot", root, new Vector2(50, 200));
        _ftueFinger = GuideMark.Point(ftueFingerTemplate, ftueFingerLocator, "ftue_finger_deco_slot");
    }

    /// <summary>
    /// Hands both fields over by reference, so the helper can reset them.
    /// </summary>
    public void DestroyHighlightObj()
    {
        DecoView?.GameObject.Name = "deco_3d_button";
        GuideMark.Remove(ref _highlightObj, ref _ftueFinger);
    }
}
