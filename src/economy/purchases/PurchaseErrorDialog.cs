using System.Collections;

namespace NewIAP;

/// <summary>Explains how to set up an account for the store. Scripts open it.</summary>
[CanUnloadPrefabInstance]
public class PurchaseErrorDialog : UIBaseModalDialogController
{
    private const string Store = "Google Play";

    public Label? msgTxt;
    public Label? btnTxt;

    public static PurchaseErrorDialog? Inst { get; private set; }

    public static void LoadAndCall(Action<PurchaseErrorDialog?>? action, bool callOnFailure, bool activityIndicator) =>
        PrefabInstance.UseType<PurchaseErrorDialog>(static () => Inst.Exists(), () => action?.Invoke(Inst.OrNull()), callOnFailure, activityIndicator);

    /// <summary>Lasts as long as what the action begins.</summary>
    public static IEnumerator DoLoadAndCall(Func<PurchaseErrorDialog?, CoroutineHandle?> action, bool callOnFailure, bool activityIndicator)
    {
        var (isDone, started) = (false, (CoroutineHandle?)null);
        LoadAndCall(dialog =>
        {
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
        Application.OpenUrl(DeploymentSettings.Inst.storeAccountPage);
        Hide();
    }

    public void OnClickClose() => Hide();

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Inst.Exists())
        {
            Log.Error("Multiple instance of PurchaseErrorDialog...");
            Destroy(GameObject);
            return;
        }
        Inst = this;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (Inst == this)
            Inst = null;
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        msgTxt?.Text = string.Format(Text.Inst.TranslateIfContains("setup_purchase_account"), Store);
        btnTxt?.Text = string.Format(Text.Inst.TranslateIfContains("button_setup_purchase_account"), "GOOGLE");
    }
}
