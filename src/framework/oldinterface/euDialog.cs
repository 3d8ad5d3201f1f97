/*
 * Shows alerts and questions through one shared set of fields. Alert and Confirm each start a Show
 * sequence, which waits for its turn, fills in the texts, and sleeps until PressYES or PressNO
 * changes the state. It then hides the dialog, reports the answer and frees the turn.
 */
using System.Collections;

namespace Jorn.V1_0;

/// <summary>An alert or a question in the older interface; one after the other.</summary>
public class euDialog : Component
{
    private const float SecondsToHide = 1;

    public TextField? textTitle;
    public TextField? textMessage;
    public TextField? textOk;
    public TextField? textYes;
    public TextField? textNo;
    public EventStates? dialogState;
    public EventStates? buttonState;

    private bool isShowing;
    /// <summary>
    /// Reset to WAITING when a dialog opens, so an earlier press can't answer it.
    /// </summary>
    private State state;

    public enum State
    {
        WAITING = 0,
        YES = 1,
        NO = 2,
    }

    public static euDialog? Inst => Jorn.V1_1.Sole<euDialog>.Inst;

    /// <summary>
    /// The callback runs whichever press ended the alert.
    /// </summary>
    public CoroutineHandle Alert(string title, string message, string btnText, Action? callback) =>
        Begin(Show(title, message, "Alert", "show1btn", _ => callback?.Invoke(), (textOk, btnText)));

    public CoroutineHandle Confirm(string title, string message, string btnYesText, string btnNoText, Action<bool>? callback) =>
        Begin(Show(title, message, "Confirm", "show2btn", callback, (textYes, btnYesText), (textNo, btnNoText)));

    public void PressYES(Dispatcher sender) => state = State.YES;

    public void PressNO(Dispatcher sender) => state = State.NO;

    protected override void OnCreated() => Jorn.V1_1.Sole<euDialog>.Claim(this);

    protected override void OnDestroyed() => Jorn.V1_1.Sole<euDialog>.Leave(this);

    private CoroutineHandle Begin(IEnumerator dialog) => UpdateMgr.Inst.StartSequence(GameObject, dialog, SequenceType.RealTime);

    private IEnumerator Show(string title, string message, string kind, string buttons, Action<bool>? callback,
        params (TextField? Field, string Text)[] captions)
    {
        // Nothing yields between the end of this wait and setting the flag, so two waiting dialogs
        // can't both pass.
        while (isShowing)
            yield return null;
        (isShowing, state) = (true, State.WAITING);
        foreach (var (field, text) in captions.Prepend((textMessage, message)).Prepend((textTitle, title)))
            field.OrNull()?.DrawLocalizedText(text, true);
        dialogState?.ChangeStateTo("show");
        buttonState?.ChangeStateTo(buttons);
        while (state == State.WAITING)
            yield return null;
        dialogState?.ChangeStateTo("hide");
        buttonState?.ChangeStateTo($"hide{kind}");
        // The turn is still taken here, so a dialog opened by the callback appears after this one
        // has had its time to hide.
        callback?.Invoke(state == State.YES);
        yield return SecondsToHide;
        isShowing = false;
    }
}
