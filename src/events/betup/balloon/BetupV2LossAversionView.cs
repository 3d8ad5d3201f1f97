/// <summary>Asks before a game is given up, and with it the entries that were bet.</summary>
public abstract class BetupV2LossAversionView<T> : LossAversionView<T> where T : BetupV2LossAversionView<T>
{
    protected override (string Shown, string Confirmed, string Cancelled) Words => ("show", "continue", "quit");

    protected override void Report(string word) =>
        UIAnalyticHelper.SendLegacyUIEvent("betupv2", "loss_aversion", Services.Of<IBetUpService>().GetBetUpV2()?.GetCurEventFromCalendar()?.Id, word, "");
}

[CanUnloadPrefabInstance]
public sealed class BetupV2LossAversionView : BetupV2LossAversionView<BetupV2LossAversionView>;

/// <summary>The same in the animals' sanctuary.</summary>
[CanUnloadPrefabInstance]
public sealed class BetupV2AnimalSanctuaryLossAversionView : BetupV2LossAversionView<BetupV2AnimalSanctuaryLossAversionView>;
