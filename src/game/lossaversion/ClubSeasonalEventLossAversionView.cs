using LossAversionState = ClubSeasonalEventAnalytics.LossAversionState;

/// <summary>Asks before a game of the club's season is given up: a win multiplies its points.</summary>
[CanUnloadPrefabInstance]
public class ClubSeasonalEventLossAversionView : LossAversionView<ClubSeasonalEventLossAversionView>
{
    public Label multiplierText = null!;

    protected override (string Shown, string Confirmed, string Cancelled) Words =>
        (nameof(LossAversionState.Show), nameof(LossAversionState.Continue), nameof(LossAversionState.Quit));

    public static void Load(LossAversionCfg cfg, Action<bool>? callback, int multiplier) =>
        Load(cfg, callback, dialog => dialog.multiplierText.Text = $"{multiplier}<size=90%>X");

    protected override void Report(string word) =>
        Services.Of<IClubSeasonalEventAnalytics>().SendLossAversionEvent(Enum.Parse<LossAversionState>(word));
}

/// <summary>The same while a doubler is at stake.</summary>
[CanUnloadPrefabInstance]
public class ClubSeasonalEventLossAversionTicketView : LossAversionView<ClubSeasonalEventLossAversionTicketView>
{
    protected override (string Shown, string Confirmed, string Cancelled) Words =>
        (nameof(LossAversionState.Show), nameof(LossAversionState.Continue), nameof(LossAversionState.Quit));

    protected override void Report(string word) =>
        Services.Of<IClubSeasonalEventAnalytics>().SendLossAversionTicketEvent(Enum.Parse<LossAversionState>(word));
}
