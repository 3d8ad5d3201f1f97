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

    /// <summary>What the statistics call the moments of the dialog.</summary>
    protected virtual (string Shown, string Confirmed, string Cancelled) Words => ("show", "confirm", "cancel");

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

    public void OnClickConfirm()
    {
        Answer(true);
        Report(Words.Confirmed);
    }

    public void OnClickCancel()
    {
        Answer(false);
        Report(Words.Cancelled);
    }

    /// <summary>Tells the statistics.</summary>
    protected virtual void Report(string word)
    {
    }

    /// <summary>Who goes back to his game stays in it.</summary>
    protected override void LeaveWithoutButton() => OnClickConfirm();

    protected override void OnCreated()
    {
        base.OnCreated();
        MainCanvas?.WorldCamera = Camera.Main;
        title.Text = Text.Inst.TranslateIfContains(title.Text);
        desc.Text = Text.Inst.TranslateIfContains(desc.Text);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        Report(Words.Shown);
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

/// <summary>A member of the family, of which one may stand.</summary>
public abstract class LossAversionView<T> : LossAversionView where T : LossAversionView<T>
{
    public static T? Inst => Sole<T>.Inst;

    public static void Load(LossAversionCfg cfg, Action<bool>? callback) => Load(cfg, callback, null);

    /// <param name="prepare">Sets what this question has besides.</param>
    protected static void Load(LossAversionCfg cfg, Action<bool>? callback, Action<T>? prepare) => Sole<T>.Use(dialog =>
    {
        prepare?.Invoke(dialog!);
        dialog!.SetData(cfg, callback);
        dialog.Show();
    });

    protected override void OnCreated()
    {
        if (Sole<T>.Claim((T)this))
            base.OnCreated();
    }

    protected override void OnDestroyed()
    {
        Sole<T>.Leave((T)this);
        base.OnDestroyed();
    }
}
