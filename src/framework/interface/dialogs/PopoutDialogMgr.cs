using System.Collections;

/// <summary>
/// The queue through which every dialog shows. Alerts come before dialogs, each kind one at a time in the order of the requests; a dialog
/// opened from inside another one goes first. While a tutorial needs the screen, only what the player asked for opens.
/// </summary>
public partial class PopoutDialogMgr : Component
{
    private const string BackContext = "PopoutDialogMgr";

    private readonly Dictionary<DialogType, LinkedList<DialogQueueTicket>> _queueDict = [];
    private IHardwareEventUtils? hardwareEventUtils;

    public static PopoutDialogMgr? Inst { get; protected set; }

    /// <summary>Something shows or waits to.</summary>
    public bool HasDialogToShow => GetDialogQueue(DialogType.ALERT).Count > 0 || GetDialogQueue(DialogType.DIALOG).Count > 0;

    private IHardwareEventUtils HardwareEvents => hardwareEventUtils ??= Locator.Inst.GetRequiredService<IHardwareEventUtils>();

    public static bool IsBlockedByFtue(DialogType dialogType) =>
        dialogType is DialogType.DIALOG or DialogType.ALERT && LorvaneFtueView.Inst is { ShouldBlockGenericDialog: true } view && view.Exists();

    /// <summary>Runs a dialog's show routine when its turn has come. Stopping the answer takes the request back.</summary>
    /// <param name="dialog">Keeps its turn for as long as it shows; without one, the turn ends with the routine.</param>
    public CoroutineHandle? StartDialog(IEnumerator function, SequenceType seqType, bool syncStart, DialogType dialogType,
        IPopoutDialogController? dialog) => UpdateMgr.Inst.StartSequence(GameObject, DoStartDialog(function, dialogType, dialog));

    public LinkedList<DialogQueueTicket> GetDialogQueue(DialogType type) =>
        _queueDict.TryGetValue(type, out var queue) ? queue : _queueDict[type] = [];

    protected override void OnCreated()
    {
        SingleInstance.Replace(Inst, this);
        Inst = this;
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }

    private IEnumerator DoStartDialog(IEnumerator function, DialogType dialogType, IPopoutDialogController? dialog)
    {
        var ticket = new DialogQueueTicket(dialog);
        var (alerts, dialogs) = (GetDialogQueue(DialogType.ALERT), GetDialogQueue(DialogType.DIALOG));
        var isAlert = dialogType is DialogType.ALERT or DialogType.USER_INITIATED_ALERT;
        VexoApplication.HardwareBackPressedHandler? hideDialog = null;
        // However the request ends, the next one gets its turn.
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            if (hideDialog != null)
                HardwareEvents.UnregisterBackButtonEvent(BackContext, hideDialog);
            (isAlert ? alerts : dialogs).Remove(ticket);
        });
        switch (dialogType)
        {
            case DialogType.ALERT or DialogType.USER_INITIATED_ALERT:
                alerts.AddLast(ticket);
                while (alerts.First!.Value != ticket || IsBlockedByFtue(dialogType))
                    yield return null;
                break;
            case DialogType.DIALOG or DialogType.USER_INITIATED_DIALOG:
                dialogs.AddLast(ticket);
                while (alerts.Count > 0 || dialogs.First!.Value != ticket || IsBlockedByFtue(dialogType))
                    yield return null;
                break;
            case DialogType.SUB_DIALOG:
                while (alerts.Count > 0)
                    yield return null;
                dialogs.AddFirst(ticket);
                break;
            default:
                HOKU.Error("Dialog Type is not supported!", HOKU.Topic.POPUP);
                yield break;
        }
        var showing = UpdateMgr.Inst.StartCoroutine(function);
        if (dialog != null)
            HardwareEvents.RegisterBackButtonEvent(BackContext, hideDialog = dialog.HideDialog);
        yield return showing;
        while (dialog.Exists() && dialog.IsShowing)
            yield return null;
    }

    /// <summary>A place in the queue.</summary>
    public sealed class DialogQueueTicket(IPopoutDialogController? dialog)
    {
        private static int nextTicketNum = 1;

        public readonly IPopoutDialogController? dialog = dialog;
        public readonly int ticketNum = nextTicketNum++;
    }
}
