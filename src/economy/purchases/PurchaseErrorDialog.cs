/*
 * Shows a modal dialog whose buttons open the feedback form or the store's account page, or just
 * close it; each of them hides it. OnCreated claims the single instance that Inst and the loading
 * methods go through, and the texts are filled in when showing starts. DoLoadAndCall wraps the
 * callback of LoadAndCall for use in a coroutine.
 */
using System.Collections;

namespace NewIAP;

/// <summary>Explains how to set up an account for the store. Scripts open it.</summary>
[CanUnloadPrefabInstance]
public class PurchaseErrorDialog : UIBaseModalDialogController
{
    private const string Store = "Google Play";

    public Label? msgTxt;
    public Label? btnTxt;

    public static PurchaseErrorDialog? Inst => Sole<PurchaseErrorDialog>.Inst;

    public static void LoadAndCall(Action<PurchaseErrorDialog?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<PurchaseErrorDialog>.Use(action, callOnFailure, activityIndicator);

    /// <summary>Lasts as long as what the action begins.</summary>
    public static IEnumerator DoLoadAndCall(Func<PurchaseErrorDialog?, CoroutineHandle?> action, bool callOnFailure, bool activityIndicator)
    {
        var (isDone, started) = (false, (CoroutineHandle?)null);
        LoadAndCall(dialog =>
        {
            // The loader is told to call back on failure as well, whatever the caller chose, or
            // the loop below would never end. The caller's choice is applied here instead.
            if (dialog != null || callOnFailure)
                started = action(dialog);
            isDone = true;
        }, callOnFailure: true, activityIndicator);
        while (!isDone)
            yield return null;
        yield return started;
    }

    public void OnClickHelp()
    {
        Services.Of<IPlayerServices>().ShowFeedbackWithoutFAQ("purchase-error");
        Hide();
    }

    public void OnClickSetUpGooglePlay()
    {
        WebPages.Open(DeploymentSettings.Inst.storeAccountPage);
        Hide();
    }

    public void OnClickClose() => Hide();

    protected override void OnCreated()
    {
        base.OnCreated();
        Sole<PurchaseErrorDialog>.Claim(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        // The store's name is put in after translation. A label that is null is skipped.
        msgTxt?.Text = string.Format(Text.Inst.TranslateIfContains("setup_purchase_account"), Store);
        btnTxt?.Text = string.Format(Text.Inst.TranslateIfContains("button_setup_purchase_account"), "GOOGLE");
    }
}
