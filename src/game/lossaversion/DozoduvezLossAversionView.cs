/// <summary>Asks before a streak of the whack-a-win event is given up.</summary>
public class DozoduvezLossAversionView : LossAversionView<DozoduvezLossAversionView>
{
    public Label streakText = null!;

    protected override (string Shown, string Confirmed, string Cancelled) Words => ("show_dialog", "continue_game", "end_game");

    public static void Load(LossAversionCfg cfg, Action<bool>? callback, string text) => Load(cfg, callback, dialog => dialog.SetStreakText(text));

    public void SetStreakText(string text) => streakText.Text = text;

    protected override void Report(string word) => UIAnalyticHelper.SendLegacyUIEvent("whack-a-win_game_confirm", word);
}
