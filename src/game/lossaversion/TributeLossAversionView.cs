/// <summary>Asks before the tributes of a game are given up.</summary>
public class TributeLossAversionView : LossAversionView<TributeLossAversionView>
{
    protected override (string Shown, string Confirmed, string Cancelled) Words => ("show_dialog", "continue_game", "end_game");

    protected override void Report(string word) => UIAnalyticHelper.SendLegacyUIEvent("tribute_game_confirm", word);
}
