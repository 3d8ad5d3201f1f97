/// <summary>Asks before a game is given up, and with it the entries that were bet.</summary>
[CanUnloadPrefabInstance]
public class BetupV2LossAversionView : LossAversionView
{
    public static void Load(LossAversionCfg cfg, Action<bool> callback) => Load<BetupV2LossAversionView>(cfg, callback);

    public override void OnClickConfirm()
    {
        base.OnClickConfirm();
        Report("continue");
    }

    public override void OnClickCancel()
    {
        base.OnClickCancel();
        Report("quit");
    }

    protected static void Load<T>(LossAversionCfg cfg, Action<bool> callback) where T : BetupV2LossAversionView => Sole<T>.Use(dialog =>
    {
        dialog!.SetData(cfg, callback);
        dialog.Show();
    });

    protected override void OnCreated()
    {
        if (Claim())
            base.OnCreated();
    }

    protected override void OnDestroyed()
    {
        Leave();
        base.OnDestroyed();
    }

    protected virtual bool Claim() => Sole<BetupV2LossAversionView>.Claim(this);

    protected virtual void Leave() => Sole<BetupV2LossAversionView>.Leave(this);

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        Report("show");
    }

    private static void Report(string what) =>
        UIAnalyticHelper.SendLegacyUIEvent("betupv2", "loss_aversion", Services.Of<IBetUpService>().GetBetUpV2()?.GetCurEventFromCalendar()?.Id, what, "");
}

/// <summary>The same in the animals' sanctuary.</summary>
[CanUnloadPrefabInstance]
public sealed class BetupV2AnimalSanctuaryLossAversionView : BetupV2LossAversionView
{
    public static new void Load(LossAversionCfg cfg, Action<bool> callback) => Load<BetupV2AnimalSanctuaryLossAversionView>(cfg, callback);

    protected override bool Claim() => Sole<BetupV2AnimalSanctuaryLossAversionView>.Claim(this);

    protected override void Leave() => Sole<BetupV2AnimalSanctuaryLossAversionView>.Leave(this);
}
