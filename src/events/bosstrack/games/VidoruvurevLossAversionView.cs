/// <summary>Asks before a level of the boss track is given up, and reminds of the heart.</summary>
[CanUnloadPrefabInstance]
public class VidoruvurevLossAversionView : LossAversionView<VidoruvurevLossAversionView>
{
    public Label? footnoteText;

    public static void Load(LossAversionCfg cfg, Action<bool> callback, string footnote) => Load(cfg, callback, dialog => dialog.SetFootnoteText(footnote));

    public void SetFootnoteText(string footnote) => footnoteText!.Text = footnote;

    protected override void Report(string word) =>
        Services.Of<IVidoruvurevAnalytics>().SendLossAversionEvent(Enum.Parse<VidoruvurevAnalytics.DialogEventType>(word, true));
}
