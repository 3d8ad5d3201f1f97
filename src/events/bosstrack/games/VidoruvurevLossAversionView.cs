using static VidoruvurevAnalytics;

/// <summary>Asks before a level of the boss track is given up, and reminds of the heart.</summary>
[CanUnloadPrefabInstance]
public class VidoruvurevLossAversionView : LossAversionView
{
    public Label? footnoteText;

    public static void Load(LossAversionCfg cfg, Action<bool> callback, string footnote)
    {
        Sole<VidoruvurevLossAversionView>.Use(dialog =>
        {
            dialog!.SetFootnoteText(footnote);
            dialog.SetData(cfg, callback);
            dialog.Show();
        });
        Report(DialogEventType.Show);
    }

    public void SetFootnoteText(string footnote) => footnoteText!.Text = footnote;

    public override void OnClickConfirm()
    {
        base.OnClickConfirm();
        Report(DialogEventType.Confirm);
    }

    public override void OnClickCancel()
    {
        base.OnClickCancel();
        Report(DialogEventType.Cancel);
    }

    protected override void OnCreated()
    {
        if (!Sole<VidoruvurevLossAversionView>.Claim(this))
            return;
        base.OnCreated();
    }

    protected override void OnDestroyed()
    {
        Sole<VidoruvurevLossAversionView>.Leave(this);
        base.OnDestroyed();
    }

    private static void Report(DialogEventType type) => Services.Of<IVidoruvurevAnalytics>().SendLossAversionEvent(type);
}
