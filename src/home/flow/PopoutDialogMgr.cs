using System.Collections;

/// <summary>Lets one dialog show at a time, alerts first.</summary>
[NotBuilt]
public partial class PopoutDialogMgr : Component
{
    public static PopoutDialogMgr? Inst { get; protected set; }

    public bool HasDialogToShow => false;

    public CoroutineHandle? StartDialog(IEnumerator function, SequenceType seqType, bool syncStart, DialogType dialogType,
        IPopoutDialogController? dialog) => null;

    public static bool IsBlockedByFtue(DialogType dialogType) => false;
}
