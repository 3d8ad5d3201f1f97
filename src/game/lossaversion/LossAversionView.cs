/// <summary>
/// Asks whether the player really wants to give something up. The answer is true to go on, false to end. Each member of the family is a
/// dialog in a template of its own, which its Load brings when it is first needed.
/// </summary>
public abstract class LossAversionView : UIBaseModalDialogController
{
    public Label title = null!;
    public Label desc = null!;
    public Label confirm = null!;
    public Label cancel = null!;

    private Action<bool>? _callback;

    /// <summary>It is the player who leaves, so he is asked even while the guide speaks.</summary>
    protected LossAversionView() => defaultDialogType = DialogType.USER_INITIATED_DIALOG;

    public void SetData(LossAversionCfg cfg, Action<bool>? callback)
    {
        _callback = callback;
        SetText(cfg);
    }

    /// <summary>Without a title or a question of its own, the dialog keeps those of its template.</summary>
    public void SetText(LossAversionCfg cfg)
    {
        if (!string.IsNullOrEmpty(cfg.desc))
            desc.Text = cfg.desc;
        if (!string.IsNullOrEmpty(cfg.title))
            title.Text = cfg.title;
        confirm.Text = Text.Inst.TranslateIfContains(cfg.confirm);
        cancel.Text = Text.Inst.TranslateIfContains(cfg.cancel);
    }

    public virtual void OnClickConfirm() => Answer(true);

    public virtual void OnClickCancel() => Answer(false);

    protected static void LoadAndCall<T>(Func<T?> inst, Action<T> action, bool callOnFailure, bool activityIndicator) where T : LossAversionView =>
        PrefabInstance.UseType<T>(() => inst().Exists(), () => action(inst()!), callOnFailure, activityIndicator);

    protected override void OnCreated()
    {
        base.OnCreated();
        MainCanvas?.WorldCamera = Camera.Main;
        title.Text = Text.Inst.TranslateIfContains(title.Text);
        desc.Text = Text.Inst.TranslateIfContains(desc.Text);
    }

    /// <summary>The dialog is on its way out by then, so the answer may open another one.</summary>
    private void Answer(bool goesOn)
    {
        Hide();
        _callback?.Invoke(goesOn);
    }

    /// <summary>The texts of the dialog; the buttons' may be keys.</summary>
    public class LossAversionCfg
    {
        public string? desc;
        public string? title;
        public string confirm = "loss_aversion_default_continue";
        public string cancel = "loss_aversion_default_end";
    }
}
